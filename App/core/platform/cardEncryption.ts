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
function loadLibrary(): typeof import('adyen-cse-js') {
  if (!globalThis.crypto?.getRandomValues) {
    Object.assign(globalThis, { crypto: { ...globalThis.crypto, getRandomValues } });
  }
  return require('adyen-cse-js');
}

/** Enciphers a card for the processor Adyen. Null for one that it refuses; nothing is logged. */
export function encryptCard(card: PlainCard): string | null {
  try {
    return loadLibrary().createEncryption(SdkConfig.adyenPublicKey, {}).encrypt(card) || null;
  } catch {
    return null;
  }
}
