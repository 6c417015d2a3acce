/*
 * Runs the thunk against a fake server with the enciphering mocked, and checks that SaveCard
 * reaches the one PUT request as the shopper set it, be it true or false.
 */
import { PaymentProviderName } from '../../../core/common/AppConstants';
import * as cardEncryption from '../../../core/platform/cardEncryption';
import { fakeServer } from '../../../core/testing/fakeServer';
import { createShopperStore } from '../../shopper.testing';
import { EMPTY_CARD } from '../logic/cardEntry';
import { savePaymentChoice } from './savePaymentChoice';

it.each([true, false])('saves a new card for later only if asked to: %s', async (SaveCard) => {
  const { dispatch } = await createShopperStore();
  const requests = fakeServer({ 'PUT sg/checkout/savecard': {} });
  // Any truthy text will do; a falsy one would end the thunk with false before a request is sent.
  jest.spyOn(cardEncryption, 'encryptCard').mockResolvedValue('enciphered');
  const selectedGroup = { Provider: PaymentProviderName.adyen, Type: 'CreditCard' };
  await dispatch(savePaymentChoice({ selectedGroup, creditCardData: { ...EMPTY_CARD, SaveCard } }));
  expect(requests).toMatchObject([{ method: 'PUT', body: { SaveCard } }]);
});
