import { AnalyticsManager } from '../../core/analytics/AnalyticsManager';
import { ANALYTICS_EVENTS } from '../../core/analytics/analyticsEvents';
import { renderScreen } from '../../shell/screen/renderScreen.testing';
import { SellBackRequestConfirmScreen } from './SellBackRequestConfirmScreen';

afterEach(() => jest.restoreAllMocks());

test.each([
  ['bought pieces', {}, 0, 1],
  ['catalogue picks', { fromSellbackCatalog: true, totalCreditAmount: 700 }, 700, 3],
])('%s are reported once, however often it opens', (_name, mode, CreditAmount, screenMode) => {
  const send = jest.spyOn(AnalyticsManager, 'send').mockImplementation(() => undefined);
  const Items = [101, 102].map((Id) => ({ Id, CreditAmount: 350 }));
  const returnResult = { data: { Resource: { Items } } };
  const route = { name: 'sellBackRequestConfirm', returnResult, ...mode } as const;
  renderScreen(SellBackRequestConfirmScreen, route);
  renderScreen(SellBackRequestConfirmScreen, route);
  expect(send.mock.calls).toEqual([
    [ANALYTICS_EVENTS.SELL_BACK_CONFIRM, { product: { CreditAmount, Id: '101,102' }, screenMode }],
  ]);
});
