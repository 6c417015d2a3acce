/*
 * Checks the queue in front of the handlers: order, copied payloads, remembered base page names,
 * and survival of a handler that throws.
 */
import { AnalyticsManager } from './AnalyticsManager';
import { ANALYTICS_EVENTS } from './analyticsEvents';

test('events wait for the handlers and keep the values of their moment', () => {
  const reports: unknown[] = [];
  const payload = { orderId: 1 };

  AnalyticsManager.send(ANALYTICS_EVENTS.HOME);
  AnalyticsManager.setBasePageName('sg');
  AnalyticsManager.send(ANALYTICS_EVENTS.ORDER_DETAIL, payload);
  AnalyticsManager.send(ANALYTICS_EVENTS.SELL);
  // Changed after sending, yet the report below still has order 1 and "/sg", because `send` copies
  // both.
  payload.orderId = 2;
  AnalyticsManager.setBasePageName('');

  AnalyticsManager.start({
    [ANALYTICS_EVENTS.HOME]: (_payload, base) => reports.push(['home', base]),
    [ANALYTICS_EVENTS.ORDER_DETAIL]: ({ orderId }, base) => reports.push([orderId, base]),
    [ANALYTICS_EVENTS.SELL]: () => {
      throw new Error('a handler that fails');
    },
  });
  AnalyticsManager.send(ANALYTICS_EVENTS.SELL);
  // This event has no handler in the table, so it passes without a report.
  AnalyticsManager.send(ANALYTICS_EVENTS.PRODUCT_FILTER);
  AnalyticsManager.send(ANALYTICS_EVENTS.HOME);

  expect(reports).toEqual([
    ['home', ''],
    [1, '/sg'],
    ['home', '/'],
  ]);
});
