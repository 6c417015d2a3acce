import { getBrandMark } from './getBrandMark';

interface PaymentMark {
  mark: string;
  colour: string;
  /** Width of the mark on the card; wide lettering needs more than a round sign. */
  size: number;
}

const MARKS: Record<string, PaymentMark> = {
  visa: { mark: 'visa', colour: '#1a1f71', size: 104 },
  mc: { mark: 'mastercard', colour: '#d0301f', size: 76 },
  amex: { mark: 'americanexpress', colour: '#2e77bc', size: 76 },
  paypal: { mark: 'paypal', colour: '#003087', size: 58 },
};

export const PAYMENT_MARK_SIZE = { width: 140, height: 88 } as const;

/** What stands on the little white card of a payment method, when its company has a known mark. */
export function drawPaymentMark(code: string): string | undefined {
  const known = Object.hasOwn(MARKS, code) ? MARKS[code] : undefined;
  if (!known) {
    return undefined;
  }
  const { mark, colour, size } = known;
  const { width, height } = PAYMENT_MARK_SIZE;
  return (
    `<rect x="1" y="1" width="${width - 2}" height="${height - 2}" rx="8" fill="#fff" stroke="#d5d4d5" stroke-width="2"/>` +
    `<path transform="translate(${(width - size) / 2} ${(height - size) / 2}) scale(${size / 24})" d="${getBrandMark(mark)}" fill="${colour}"/>`
  );
}
