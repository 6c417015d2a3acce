/*
 * Makes up a history of sales to the marketplace from a table of seeds. Some concern a line of a
 * delivered order, found by its position in the orders passed in, and the rest take a bag from the
 * catalogue. Each seed is then given a price, an id and a shipment, unless its piece cannot be
 * bought back.
 */
import type { Order, OrderLine, SellBackSale } from '../state';
import { PRODUCTS, getProduct } from './products';
import type { SaleStatusCode } from './saleStatuses';
import { DROP_OFF } from './sellBackView';
import { DAY } from './time';

interface Seed {
  statusCode: SaleStatusCode;
  daysAgo: number;
  shipment: string;
  /** The inspection offered less than was quoted. */
  isLowered?: boolean;
  /** What was bought here and is sold back; a piece of the catalogue otherwise. */
  line?: OrderLine;
}

const HOME = '18 Nassim Crescent, #07-02, Singapore 258421';

const CATALOGUE = PRODUCTS.filter(
  ({ category, sellBackPrice }) => category.id === 10 && sellBackPrice > 0,
);

/**
 * The date is three days after the sale was made: one made yesterday is fetched in two days. It is
 * the UTC day, as `toISOString` gives it. A piece sent in by post has neither date nor time.
 */
function buildShipment({ shipment, daysAgo }: Seed): SellBackSale['shipment'] {
  const isPosted = shipment === 'send_in';
  return {
    Type: shipment,
    Address: shipment === 'pick_up' || shipment === 'return' ? HOME : DROP_OFF,
    ContactNumber: '+65 81234567',
    Date: isPosted ? '' : new Date(Date.now() + (3 - daysAgo) * DAY).toISOString().slice(0, 10),
    Time: isPosted ? '' : '1pm - 4pm',
  };
}

/** Sales in every status, newest first. The pieces of the latest delivery can still be sold. */
export function buildKnownSales(orders: Order[]): SellBackSale[] {
  // Expects the orders newest first, as buildKnownOrders returns them. Without delivered orders
  // these names are undefined, and their seeds fall back to the catalogue.
  const [latest, ...earlier] = orders.filter(({ status }) => status === 'Delivered');
  const [offered, paid] = earlier.flatMap((order) => order.lines);
  // prettier-ignore
  const seeds: Seed[] = [
    { statusCode: 'st_submitted', daysAgo: 1, shipment: 'pick_up' },
    { statusCode: 'st_sell_back_pending_price_change', daysAgo: 5, shipment: 'drop_off', isLowered: true, line: offered },
    { statusCode: 'st_collected', daysAgo: 6, shipment: 'drop_off' },
    { statusCode: 'st_cancelled', daysAgo: 7, shipment: 'pick_up', line: latest?.lines[0] },
    { statusCode: 'st_verifying', daysAgo: 8, shipment: 'send_in' },
    { statusCode: 'st_verified', daysAgo: 11, shipment: 'pick_up', isLowered: true },
    { statusCode: 'st_offer_rejected', daysAgo: 14, shipment: 'drop_off', isLowered: true },
    { statusCode: 'st_verification_failed', daysAgo: 17, shipment: 'send_in' },
    { statusCode: 'st_returning', daysAgo: 21, shipment: 'return' },
    { statusCode: 'st_returned', daysAgo: 58, shipment: 'self_collect' },
    { statusCode: 'st_seller_cancelled', daysAgo: 80, shipment: 'drop_off' },
    { statusCode: 'st_paid', daysAgo: 345, shipment: 'drop_off', line: paid },
  ];
  return seeds.flatMap((seed, index) => {
    const { line } = seed;
    // Steps of seven spread the picks over the catalogue: index 2 takes position 14.
    const product = line ? getProduct(line.productId) : CATALOGUE[index * 7];
    // A missing product and a buy-back price of zero both drop the sale. The others keep their
    // ids, which are counted from the seed's index.
    if (!product?.sellBackPrice) {
      return [];
    }
    // Ids fall as sales get older: with twelve seeds the first is 30012 and the last 30001. A
    // lowered offer is 85 percent of the quote, so 2,000 becomes 1,700 while `originalCredit`
    // stays at 2,000.
    return {
      id: 30_000 + seeds.length - index,
      type: line ? 'Sellback' : 'SellToUs',
      statusCode: seed.statusCode,
      sellbackId: line ? String(line.id) : `${product.id}-Mint`,
      productId: product.id,
      variant: product.variants.find(({ id }) => id === line?.variantId)?.size ?? '',
      credit: Math.round(product.sellBackPrice * (seed.isLowered ? 0.85 : 1)),
      originalCredit: product.sellBackPrice,
      createdAt: Date.now() - seed.daysAgo * DAY,
      shipment: buildShipment(seed),
    };
  });
}
