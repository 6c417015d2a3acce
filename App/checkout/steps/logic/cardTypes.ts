import { getText } from '../../../core/common/getText';
import { padWithZero } from '../../../core/utils/texts';

export interface CardType {
  /** The `Code` of the brand's payment method. */
  code: string;
  /** Ascending. */
  lengths: number[];
  prefixes: string[];
}

const range = (first: number, last: number) =>
  Array.from({ length: last - first + 1 }, (_, index) => first + index);

const buildType = (code: string, lengths: number[], prefixes: number[]): CardType => ({
  code,
  lengths,
  prefixes: prefixes.map(String),
});

const CARD_TYPES = [
  buildType('mc', [16], [...range(51, 55), ...range(22, 27)]),
  buildType('visa', [13, 16], range(40, 49)),
  buildType('amex', [15], [34, 37]),
  buildType('diners', [14], [...range(300, 305), 36, 38]),
  buildType('discover', [16], [6011, ...range(644, 649), 65]),
  buildType('jcb', [16, 19], [3528, 3529, ...range(353, 358)]),
  buildType('cup', range(14, 19), [62, 81]),
  buildType('maestro', range(12, 19), [50, ...range(56, 58), 6]),
];

export const getLargestLength = ({ lengths }: CardType): number => lengths[lengths.length - 1];

/**
 * The longest prefix of two digits or more wins, and of equal ones the later; else the first type
 * that the number could still become. Answers are not kept: their keys would be card numbers.
 */
export function findCardType(digits: string): CardType | undefined {
  let best: { type?: CardType; length: number } = { length: 2 };
  for (const type of CARD_TYPES) {
    for (const prefix of type.prefixes) {
      if (prefix.length >= best.length && digits.startsWith(prefix)) {
        best = { type, length: prefix.length };
      }
    }
  }
  const agrees = (prefix: string) => digits.startsWith(prefix) || prefix.startsWith(digits);
  return (
    best.type ??
    CARD_TYPES.find((type) => type.prefixes.some(agrees) && getLargestLength(type) >= digits.length)
  );
}

function hasRightCheckDigit(digits: string): boolean {
  const sum = [...digits].reverse().reduce((total, digit, index) => {
    const value = Number(digit) * (index % 2 === 0 ? 1 : 2);
    return total + (value > 9 ? value - 9 : value);
  }, 0);
  return sum % 10 === 0;
}

export function isNumberOfType(digits: string, type: CardType): boolean {
  return (
    type.lengths.includes(digits.length) &&
    type.prefixes.some((prefix) => digits.startsWith(prefix)) &&
    hasRightCheckDigit(digits)
  );
}

export interface CardFace {
  BinNumber?: string;
  CardLastFourDigits?: string;
  ExpiryMonth?: string;
  ExpiryYear?: string;
}

/** The last group is as long as the one on the card: three digits of fifteen, two of fourteen. */
export function maskCardNumber({ BinNumber, CardLastFourDigits }: CardFace): string {
  const type = getText(BinNumber) ? findCardType(getText(BinNumber)) : undefined;
  const shown = (type && getLargestLength(type) % 4) || 4;
  return ` •••• •••• •••• ${getText(CardLastFourDigits).slice(-shown)} `;
}

export function formatExpiry({ ExpiryMonth, ExpiryYear }: CardFace): string {
  return `${padWithZero(getText(ExpiryMonth), 2)}/${getText(ExpiryYear).slice(-2)}`;
}

/** A card is good through the last day of its month. */
export function isCardExpired({ ExpiryMonth, ExpiryYear }: CardFace, now = new Date()): boolean {
  return new Date(Number(ExpiryYear), Number(ExpiryMonth), 1) <= now;
}
