import { getRandomValues } from 'expo-crypto';
import { SdkConfig } from './SdkConfig';

export type PlainCard = Record<
  'number' | 'cvc' | 'holderName' | 'expiryMonth' | 'expiryYear' | 'generationtime',
  string
>;

/**
 * The processor's library looks for a source of randomness once, as it loads, and silently makes its
 * keys of the clock where it finds none. Phones have none until they are given one.
 */
function loadLibrary() {
  if (!globalThis.crypto?.getRandomValues) {
    Object.assign(globalThis, { crypto: { ...globalThis.crypto, getRandomValues } });
  }
  return import('adyen-cse-js');
}

/**
 * Enciphers a card for the processor Adyen. Null for one that it refuses. Whatever else goes wrong is
 * no fault of the shopper's, and is told without the library's own words, which might quote the card.
 */
export async function encryptCard(card: PlainCard): Promise<string | null> {
  const { createEncryption } = await loadLibrary();
  try {
    return createEncryption(SdkConfig.adyenPublicKey, {}).encrypt(card) || null;
  } catch {
    throw new Error('No card can be enciphered: is adyenPublicKey right?');
  }
}
