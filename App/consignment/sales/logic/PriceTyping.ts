/**
 * Reads what is typed into a field for whole prices. The field redraws the number without its
 * decimal point, so that the cents of "12.50" would come as more digits and make it 1250: they
 * are dropped until the field is edited in another way. A comma only groups the thousands.
 */
export class PriceTyping {
  private isAfterPoint = false;

  /** NaN for a text that begins with no number; null for a key that is to change nothing. */
  read(shown: string, text: string): number | null {
    if (this.isAfterPoint && text.slice(0, -1) === shown) {
      return null;
    }
    const price = parseInt(text.replaceAll(',', ''), 10);
    this.isAfterPoint = /[1-9][\d,]*\.|^0\.$/.test(text);
    return Number.isSafeInteger(price) ? price : NaN;
  }

  reset(): void {
    this.isAfterPoint = false;
  }
}
