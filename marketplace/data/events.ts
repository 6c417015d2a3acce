/*
 * Turns a compact table of sales into SaleEvent objects once, when the module loads, and works out
 * on request when each one closes. A sale names its products indirectly, by category ids and by
 * designer ids picked on the designers' `level`. No closing time is stored: getEventEnd derives it
 * from the hour in which the module was loaded, and a sale of positive length gets a new round
 * whenever the last one is over.
 */
import { DESIGNERS } from './designers';
import { buildSlug } from './slug';
import { HOUR } from './time';

/** A sale that runs for a while on a choice of products. */
export interface SaleEvent {
  id: string;
  title: string;
  subTitle: string;
  blurb: string;
  description: string;
  label: string;
  labelColour: string;
  /** Hours from the start of the server; negative for one that has ended. */
  endsInHours: number;
  percentOff: number;
  isVip: boolean;
  categoryIds: number[];
  designerIds: number[];
}

/**
 * The two groups do not touch: a designer whose level is at least 1 but below 1.4 is in neither,
 * and is reached only through ALL.
 */
const HOUSES = DESIGNERS.filter(({ level }) => level >= 1.4).map(({ id }) => id);
const CONTEMPORARY = DESIGNERS.filter(({ level }) => level < 1).map(({ id }) => id);
const ALL = DESIGNERS.map(({ id }) => id);

// prettier-ignore
const SEEDS: [string, string, string, string, string, number, number, number[], number[], boolean?][] = [
  ['The Icons Edit', 'Collectors’ week', 'Handbags that outlast every season', 'UP TO 30% OFF', '#1d1c1b', 210, 30, [10], HOUSES],
  ['Fine Time', 'Watches', 'Steel, gold and a steady hand', 'CURATED', '#b9985a', 160, 15, [13], ALL],
  ['Little Leathers', 'Small leather goods', 'Wallets and pouches for every day', 'UP TO 25% OFF', '#6f4a2f', 96, 25, [12], ALL],
  ['Evening in Gold', 'Jewellery', 'Pieces to be inherited', 'NEW', '#b9985a', 260, 20, [14], ALL],
  ['First Light', 'New season', 'Soft totes and clean lines', 'JUST IN', '#8b8882', 300, 20, [10], CONTEMPORARY],
  ['The Black Salon', 'Members only', 'Reserved for our most loyal clients', 'BY INVITATION', '#1d1c1b', 120, 40, [10], HOUSES, true],
  ['Steps Ahead', 'Shoes', 'Pumps, loafers and everything between', 'UP TO 50% OFF', '#a8232a', 20, 50, [11], ALL],
  ['Wool and Silk', 'Ready to wear', 'Coats worth waiting for', 'UP TO 40% OFF', '#2f4866', 44, 40, [15], ALL],
  ['Once Loved, Twice Precious', 'Pre-owned', 'Authenticated pieces, graded by hand', 'PRE-OWNED', '#a49d91', 190, 35, [10], ALL],
  ['The Travel Cabinet', 'Bags', 'Totes and crossbody bags for long flights', 'UP TO 25% OFF', '#3c5240', 14, 25, [10], CONTEMPORARY],
  ['Sunday Silver', 'Jewellery', 'Earrings and rings for every day', 'UP TO 30% OFF', '#8b8882', 30, 30, [14], CONTEMPORARY],
  ['The Knitted Hour', 'Ready to wear', 'Cashmere, merino and quiet colours', 'UP TO 35% OFF', '#c9652b', 70, 35, [15], CONTEMPORARY],
  ['The Classic Hour', 'Shoes and watches', 'Pairs and timepieces to keep', 'UP TO 30% OFF', '#1b2438', 240, 30, [11, 13], HOUSES],
  ['The Last Pairs', 'Shoes', 'Ended', 'ENDED', '#8b8882', -30, 60, [], []],
];

/**
 * The fields after `percentOff` arrive in `rest` by position: categories, designers, then the
 * optional VIP flag. The id comes from the title, so a new title also changes the path under which
 * the sale is found.
 */
export const EVENTS: SaleEvent[] = SEEDS.map(
  ([title, subTitle, blurb, label, labelColour, endsInHours, percentOff, ...rest]) => ({
    id: buildSlug(title),
    title,
    subTitle,
    blurb,
    description:
      `${blurb}. Chosen piece by piece by our buyers and offered for a few days only. ` +
      'Quantities are small: most pieces exist once, in one size, in one colour. ' +
      'All of them come with our authenticity promise.',
    label,
    labelColour,
    endsInHours,
    percentOff,
    categoryIds: rest[0],
    designerIds: rest[1],
    isVip: rest[2] ?? false,
  }),
);

/**
 * Rounded down to the full hour, so that sales of whole hours also end on the hour.
 */
const OPENED_AT = Math.floor(Date.now() / HOUR) * HOUR;

/** An event that ends while the marketplace runs starts anew, so that the shop never empties. */
export function getEventEnd(event: SaleEvent, now = Date.now()): number {
  const length = event.endsInHours * HOUR;
  // A sale that has ended keeps one fixed end in the past: -30 hours gives 30 hours before
  // OPENED_AT. Leaving here also keeps a length of zero out of the division below.
  if (length <= 0) {
    return OPENED_AT + length;
  }
  // The extra millisecond puts the end strictly after `now`. For a sale of 20 hours asked about
  // exactly 20 hours after OPENED_AT, the quotient is just over 1, `rounds` is 2 and the end lies
  // at 40 hours. The minimum of 1 covers a `now` before OPENED_AT.
  const rounds = Math.max(1, Math.ceil((now + 1 - OPENED_AT) / length));
  return OPENED_AT + rounds * length;
}
