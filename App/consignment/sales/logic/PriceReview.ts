import { getNumber } from '../../../core/common/getNumber';
import type { Amount } from '../../routes';

const QUOTE_PAUSE_MS = 2000;
const NO_QUOTE = '-';

export interface PriceReviewState {
  /** What would be sent; none while the entry is no number. */
  newPrice?: number;
  /** Under the slider's thumb. */
  currentValue: number;
  takeBackValue: Amount;
  isCalculating: boolean;
}

interface PriceReviewInputs {
  sellingPrice?: number;
  /** The largest share by which the price may be lowered. */
  ratio?: number;
  /** Gives nothing when the answer holds no quote. */
  fetchQuote: (price: number) => Promise<Amount | undefined>;
  onChange: (state: PriceReviewState) => void;
}

/** A seller's search for a lower price: its bounds, and one quote for each pause in the typing. */
export class PriceReview {
  readonly maxPrice: number;
  readonly minPrice: number;
  state: PriceReviewState;

  private timer?: ReturnType<typeof setTimeout>;
  /** Counts the entries: a quote is heeded only while its entry is the latest. */
  private entry = 0;

  constructor(private readonly inputs: PriceReviewInputs) {
    const maxPrice = getNumber(inputs.sellingPrice);
    // In cents first: 700 less 0.7 of it is a hair more than 210 in floating point.
    const cents = Math.round((maxPrice - getNumber(inputs.ratio) * maxPrice) * 100);
    this.maxPrice = maxPrice;
    this.minPrice = Math.min(maxPrice, Math.max(0, Math.ceil(cents / 100)));
    this.state = {
      newPrice: maxPrice,
      currentValue: maxPrice,
      takeBackValue: NO_QUOTE,
      isCalculating: true,
    };
  }

  enter(number: number): void {
    this.stop();
    if (Number.isNaN(number) || number < this.minPrice) {
      const newPrice = Number.isNaN(number) ? undefined : number;
      this.change({
        newPrice,
        currentValue: this.minPrice,
        takeBackValue: NO_QUOTE,
        isCalculating: false,
      });
      return;
    }
    const price = Math.min(number, this.maxPrice);
    const kept = price !== 0 && price === this.state.newPrice ? this.state.takeBackValue : NO_QUOTE;
    this.change({ newPrice: price, currentValue: price, takeBackValue: kept, isCalculating: true });
    this.timer = setTimeout(() => void this.settle(price, kept), QUOTE_PAUSE_MS);
  }

  /** While the thumb moves only its label follows. */
  slide(value: number): void {
    this.change({ currentValue: Math.trunc(value) });
  }

  /** The current price itself is refused: the new one has to be lower. */
  getValidPrice(): number | undefined {
    const { newPrice } = this.state;
    return newPrice && newPrice >= this.minPrice && newPrice < this.maxPrice ? newPrice : undefined;
  }

  stop(): void {
    clearTimeout(this.timer);
    this.entry++;
  }

  private async settle(price: number, kept: Amount) {
    const { entry } = this;
    const quote =
      kept === NO_QUOTE ? await this.inputs.fetchQuote(price).catch(() => undefined) : kept;
    if (entry === this.entry) {
      this.change({ takeBackValue: quote ?? NO_QUOTE, isCalculating: false });
    }
  }

  private change(changes: Partial<PriceReviewState>) {
    this.state = { ...this.state, ...changes };
    this.inputs.onChange(this.state);
  }
}
