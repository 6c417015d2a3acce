import { getCurrencyCode } from '../common/AppConstants';

type Amount = number | string | null | undefined;

/** Groups the thousands of every number in the text; decimals stay as they are. */
export function numberWithCommas(value: number | string): string {
  return String(value).replace(/\d+(\.\d+)?/g, (number) => {
    const [whole, ...decimals] = number.split('.');
    return [whole.replace(/(\d)(?=(\d{3})+$)/g, '$1,'), ...decimals].join('.');
  });
}

/** Prices are written with the currency's code; only the yen and, where asked, SGD have a sign. */
export function getSymbolFromCurrency<Code>(code: Code, dollarForSgd = false): Code | string {
  if (typeof code !== 'string') {
    return code;
  }
  if (dollarForSgd && code === 'SGD') {
    return '$';
  }
  return code.toUpperCase() === 'JPY' ? '¥' : code;
}

/** Amounts in text form count up to their first character that is no digit. */
function getWholePart(amount: Amount): number {
  const whole = typeof amount === 'number' ? Math.trunc(amount) : parseInt(amount ?? '', 10);
  return Number.isFinite(whole) ? whole : 0;
}

/** "SGD 1,234". Cents are cut, not rounded, unless they are asked for. */
export function decorateNumber(amount: Amount, keepDecimals = false, dollarForSgd = false): string {
  const value = keepDecimals ? amount : getWholePart(amount);
  const shown = value && Number(value) ? value : 0;
  return `${getSymbolFromCurrency(getCurrencyCode(), dollarForSgd)} ${numberWithCommas(shown)}`;
}

export function decorateNumberWithoutCurrency(amount: Amount): string {
  return numberWithCommas(getWholePart(amount));
}

/** Half a product card, less its gap, at 8 points a character: a longer price needs its own line. */
export function isCannotSellOrRetailOneLine(
  width: number,
  product: { Price?: number; StrikethroughPrice?: number },
): boolean {
  const fitting = (width - 20 - 3) / 2 / 8;
  return [product.Price, product.StrikethroughPrice].some(
    (price) => decorateNumber(price).length > fitting,
  );
}
