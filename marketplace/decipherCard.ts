import { constants, createDecipheriv, privateDecrypt } from 'node:crypto';
import { ApiFailure } from './apiFailure';
import { TEST_CARD_KEY } from './data/testCardKey';

const KEY_BYTES = 32;
const NONCE_BYTES = 12;
const TAG_BYTES = 8;

/** Reads "version$key$card" as the card processor would: the key by RSA, the card by AES-CCM. */
export function decipherCard(text: unknown): { number: string } {
  try {
    const [, sealedKey, sealedCard] = String(text)
      .split('$')
      .map((part) => Buffer.from(part, 'base64'));
    // Node no longer takes this padding off by itself; the key is what follows it.
    const padded = { key: TEST_CARD_KEY, padding: constants.RSA_NO_PADDING };
    const key = privateDecrypt(padded, sealedKey).subarray(-KEY_BYTES);
    const decipher = createDecipheriv('aes-256-ccm', key, sealedCard.subarray(0, NONCE_BYTES), {
      authTagLength: TAG_BYTES,
    });
    decipher.setAuthTag(sealedCard.subarray(-TAG_BYTES));
    const plain = decipher.update(sealedCard.subarray(NONCE_BYTES, -TAG_BYTES));
    decipher.final();
    return JSON.parse(plain.toString()) as { number: string };
  } catch {
    throw new ApiFailure(400, 'Validation', 'We could not read this card.', 'checkout.Card');
  }
}
