/*
 * Checks three outcomes of encryptCard: enciphered text, null for a refused card, an error for an
 * unusable key. The library loads only inside the first call, after navigator has been set.
 */
import { encryptCard } from './cardEncryption';
import { SdkConfig } from './SdkConfig';

// As React Native has it.
Object.assign(globalThis, { navigator: { product: 'ReactNative' } });

const card = {
  number: '5555 5555 5555 4444',
  cvc: '737',
  holderName: 'Clara Tan',
  expiryMonth: '12',
  expiryYear: '2039',
  generationtime: '2026-12-26T08:00:00.000Z',
};

test('a card is enciphered or refused, and a wrong key is not held against it', async () => {
  expect(await encryptCard(card)).toMatch(/^adyenjs_[^$]+\$[^$]+\$[^$]+$/);
  // The last digit breaks the Luhn checksum: the sum falls from 60 to 56, no multiple of ten.
  expect(await encryptCard({ ...card, number: '5555 5555 5555 4440' })).toBeNull();

  jest.replaceProperty(SdkConfig, 'adyenPublicKey', '10001');
  const failure: unknown = await encryptCard(card).catch((error: unknown) => error);
  expect(failure).toEqual(new Error('No card can be enciphered: is adyenPublicKey right?'));
});
