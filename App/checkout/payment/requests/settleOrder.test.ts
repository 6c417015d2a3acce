/*
 * Runs the following of charges against a fake server, with charges saved on the device beforehand
 * or kept during the test. What counts is when a charge is forgotten, whether its tab lock is
 * released, and that following leaves the store's checkout alone. Every test uses its own member
 * id, which keeps their saved charges apart.
 */
import { DeviceStore } from '../../../core/platform/DeviceStore';
import * as tabLocks from '../../../core/platform/tabLocks';
import { PendingCharges } from '../../../core/store/PendingCharges';
import { fakeServer, reply } from '../../../core/testing/fakeServer';
import { createShopperStore } from '../../shopper.testing';
import { followOrder } from './settleOrder';

test('all charges that were cut off are followed, beside the purchase that is being made', async () => {
  await DeviceStore.saveCharge('CV-1', { orderId: 8, intentId: 'pi_8' });
  await DeviceStore.saveCharge('CV-1', { orderId: 9, intentId: 'pi_9' });
  const { store, dispatch } = await createShopperStore({ ExternalId: 'CV-1' });
  fakeServer({
    'GET sg/checkout': {},
    'POST sg/checkout': ({ body }: { body: { OrderId: number } }) => ({ OrderId: body.OrderId }),
    'GET sg/checkout/confirmation?orderId=8': { Status: 'PaymentTaken' },
    'GET sg/checkout/confirmation?orderId=9': { Status: 'FraudPending' },
  });
  const { checkout } = store.getState();
  const watch = jest.fn();
  // Records whether the checkout is still the same object after every change of the store, so one
  // `false` means that following has touched it.
  store.subscribe(() => watch(store.getState().checkout === checkout));

  const latest = await dispatch(PendingCharges.findCutOff());
  expect(latest).toMatchObject({ orderId: 9 });
  const evidence = { check: { orderId: 9, card3DSId: 'pi_9' } };
  // Only order 9 is passed in. Order 8 is found by `followOrder` itself and followed without being
  // awaited.
  const outcome = await dispatch(followOrder({ orderId: 9 }, evidence, () => true));
  expect(outcome).toMatchObject({ kind: 'paid', confirmation: { Status: 'FraudPending' } });
  // Gives the following of order 8, and the removal of both charges, time to end.
  await new Promise((resolve) => setTimeout(resolve, 20));
  expect(await DeviceStore.loadCharges('CV-1')).toEqual([]);
  expect(watch).not.toHaveBeenCalledWith(false);
});

test('a second try to pay for an order is kept from other tabs like the first', async () => {
  const held: string[] = [];
  // Stands in for the lock with a list: holding adds the name, and the returned function takes it
  // out again.
  jest.spyOn(tabLocks, 'holdTabLock').mockImplementation((name) => {
    held.push(name);
    return () => void held.splice(held.indexOf(name), 1);
  });
  const { dispatch } = await createShopperStore({ ExternalId: 'CV-3' });
  // Both rounds use order 6, so the second shows that forgetting the first charge doesn't keep the
  // next one from being locked.
  for (const intentId of ['pi_1', 'pi_2']) {
    await dispatch(PendingCharges.keep({ orderId: 6, intentId }));
    expect(held).toHaveLength(1);
    await dispatch(PendingCharges.forget(6));
    expect(held).toEqual([]);
  }
});

test('a charge is remembered until the server has repeated that it was not made', async () => {
  jest.useFakeTimers();
  const charge = { orderId: 7, intentId: 'pi_7' };
  await DeviceStore.saveCharge('CV-2', charge);
  const { dispatch } = await createShopperStore({ ExternalId: 'CV-2' });
  // Each question is refused in the same way. As the evidence carries a charge's id, the first
  // four refusals only lead to another question, and the fifth counts.
  fakeServer({ 'POST sg/checkout': reply(400, { Errors: [{ Code: 'CHK-1032' }] }) });
  void dispatch(
    followOrder({ orderId: 7 }, { check: { orderId: 7, card3DSId: 'pi_7' } }, () => true),
  );
  // At 14 seconds the fifth question is still to come; one second later it has been answered and
  // the charge is gone.
  await jest.advanceTimersByTimeAsync(14000);
  expect(await DeviceStore.loadCharges('CV-2')).toEqual([charge]);
  await jest.advanceTimersByTimeAsync(1000);
  expect(await DeviceStore.loadCharges('CV-2')).toEqual([]);
  jest.useRealTimers();
});
