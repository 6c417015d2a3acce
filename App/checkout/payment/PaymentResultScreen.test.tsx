import { fireEvent, render, screen } from '@testing-library/react-native';
import { AnalyticsManager } from '../../core/analytics/AnalyticsManager';
import { ANALYTICS_EVENTS } from '../../core/analytics/analyticsEvents';
import { createTestStore } from '../../core/testing/createTestStore';
import { renderScreen } from '../../shell/screen/renderScreen.testing';
import { isShown, press } from '../shopper.testing';
import { PaymentRemarksView } from './components/PaymentRemarksView';
import type { PaymentResultParameters } from './parameters';
import { PaymentResultScreen } from './PaymentResultScreen';

const remarks = { DisplayInfo: { BankTransferInfo: { BankName: 'Merlion Bank' } } };
const { ORDER_COMPLETE, ORDER_FAILED } = ANALYTICS_EVENTS;

it.each<[string, PaymentResultParameters, string | RegExp, boolean]>([
  ['PaymentTaken', {}, 'THANK YOU FOR YOUR ORDER', true],
  ['PaymentPartiallyTaken', {}, '(PENDING PAYMENT)', true],
  ['FraudPending', {}, 'PROCESSING PAYMENT', true],
  ['Unheard', {}, 'OOPS!', true],
  ['PaymentFailed', {}, 'Something went wrong.', false],
  ['PaymentPending', { confirmError: true, confirmErrorCode: 'CHK-1016' }, /not successful/, false],
])('shows and reports %s with %j', async (Status, route, banner, isOrdered) => {
  const send = jest.spyOn(AnalyticsManager, 'send').mockClear();
  const testStore = createTestStore();
  const data = {
    Status,
    Payments: [{ Description: 'Visa' }],
    PaymentInstructions: { Remarks: JSON.stringify(remarks) },
  };
  testStore.dispatch({ type: 'CONFIRM_CHECKOUT_SUCCESS', data });
  const { focus } = renderScreen(
    PaymentResultScreen,
    { name: 'paymentResult', paymentResult: { orderId: 9001 }, ...route },
    testStore,
  );
  await focus();
  expect([banner, '#9001', 'TRACK ORDER', 'Visa'].map(isShown)).toEqual([
    true,
    true,
    isOrdered,
    isOrdered,
  ]);
  // After a failed confirmation the store's result is that of an earlier order.
  expect(isShown('Merlion Bank')).toBe(!route.confirmError);
  expect(send.mock.calls.map(([event]) => event)).toEqual([
    isOrdered ? ORDER_COMPLETE : ORDER_FAILED,
  ]);
});

it('confirms a transfer only with both entries', async () => {
  const onConfirmTransferPress = jest.fn();
  jest.useFakeTimers();
  render(
    <PaymentRemarksView
      remarks={remarks}
      paymentType="OfflineBankTransfer"
      confirmTransferProps={{ payment: { PayerInitial: 'CW' }, onConfirmTransferPress }}
    />,
  );
  await press('CONFIRM TRANSFER');
  expect(screen.getAllByText('This field is required')).toHaveLength(1);
  fireEvent.changeText(screen.getByLabelText('Bank Transfer Reference Number'), 'R1');
  jest.advanceTimersByTime(2000);
  await press('CONFIRM TRANSFER');
  jest.useRealTimers();
  expect(onConfirmTransferPress.mock.calls).toEqual([
    [{ referenceNumber: 'R1', payerInitial: 'CW' }],
  ]);
});
