/*
 * Finds what a member may sell back, values it, and builds the answers for offers and for sales
 * already made. Bought pieces and catalogue pieces are first brought into one common shape, from
 * which the item answer is built, so both kinds share the later steps. A stored sale takes a
 * separate path, but searches the bought pieces again to decide whether it can be resubmitted.
 * Amounts stay in Singapore dollars until an answer is built, and are converted there for the
 * site's shop.
 */
import type {
  SellBackItem,
  SellBackSale as SaleAnswer,
} from '../../App/core/common/types/SellBack';
import type { Site } from '../site';
import type { Account, OrderLine, SellBackSale } from '../state';
import { buildAddress } from './addressView';
import { buildCollectionDates, nameDay } from './buildCollectionDates';
import { convertBalance } from './countries';
import { FULL_PRICE_DAYS } from './productPromises';
import { buildProductImage } from './productRows';
import { CONDITIONS, type Product, getProduct } from './products';
import { SALE_STATUSES, isCalledOff } from './saleStatuses';
import { DAY, writeDay } from './time';

/**
 * A slot's position becomes part of its `CompositeId`, so reordering this list changes what an id
 * refers to.
 */
export const TIMES = ['10am - 1pm', '1pm - 4pm', '4pm - 7pm'];
export const DROP_OFF = 'Corvane Client Care, 12 Larkhill Arcade, Level 4, Singapore 104111';

/** Something that the member may sell: a bought piece, or a piece of the catalogue by condition. */
interface Entitlement {
  /**
   * The order line's id as text for a bought piece, or product id and condition, as in
   * "1200001-Mint", for a catalogue piece.
   */
  sellbackId: string;
  type: SellBackSale['type'];
  product: Product;
  variant: string;
  condition: string;
  /** Singapore dollars. */
  credit: number;
  /**
   * Milliseconds from which the offer's dates are counted: the order's creation for a bought
   * piece, the present for a catalogue piece.
   */
  since: number;
}

/** The sale under which a bought piece goes, or went, back to us. */
export function findSaleOf(member: Account, line: OrderLine): SellBackSale | undefined {
  // Called-off sales are passed over, which frees the line to be sold again. Line ids are turned
  // into text because sales store them so.
  return member.sales.find(
    ({ sellbackId, statusCode }) => sellbackId === String(line.id) && !isCalledOff(statusCode),
  );
}

export function findBoughtPieces(member: Account): Entitlement[] {
  return member.orders
    .filter(({ status }) => status === 'Delivered')
    .flatMap((order) => order.lines.map((line) => ({ order, line })))
    .flatMap(({ order, line }) => {
      const product = getProduct(line.productId);
      // Leaves out lines whose product is unknown or has no buy-back price, lines with a return,
      // and lines with a sale that is running or finished.
      if (!product || product.sellBackPrice === 0 || line.returnId || findSaleOf(member, line)) {
        return [];
      }
      // Bought pieces are all treated as 'Mint' and credited with the full buy-back price; no
      // grade lowers it.
      return {
        sellbackId: String(line.id),
        type: 'Sellback' as const,
        product,
        variant: product.variants.find(({ id }) => id === line.variantId)?.size ?? '',
        condition: 'Mint',
        credit: product.sellBackPrice,
        since: order.createdAt,
      };
    });
}

/** "1200001-Mint": a piece of the catalogue needs no order to be sold. */
export function findCataloguePiece(sellbackId: string): Entitlement | undefined {
  // Only the first two parts count, and case is ignored in the condition. An id without a
  // condition matches no grade and ends in undefined.
  const [productId, condition = ''] = sellbackId.split('-');
  const product = getProduct(productId);
  const grade = CONDITIONS.find(({ Name }) => Name.toLowerCase() === condition.toLowerCase());
  // The grade with value 1 is for new pieces, so it is refused here.
  if (!product || product.sellBackPrice === 0 || !grade || grade.value === 1) {
    return undefined;
  }
  // The grade's value is raised by 0.15, so 'Unused' earns the full buy-back price. With a price
  // of 1000, 'Mint' earns 1000 × 0.79 = 790.
  return {
    sellbackId,
    type: 'SellToUs',
    product,
    variant: '',
    condition: grade.Name,
    credit: Math.round(product.sellBackPrice * (grade.value + 0.15)),
    since: Date.now(),
  };
}

export function buildSellBackItem(piece: Entitlement, { shop, origin }: Site): SellBackItem {
  const getDate = (days: number) => new Date(piece.since + days * DAY);
  const isBought = piece.type === 'Sellback';
  // Every other bought piece has a guarantee, under which its value falls once before it ends.
  const isGuaranteed = isBought && Number(piece.sellbackId) % 2 === 0;
  // A guaranteed piece with a credit of 1000 is offered 1000 at first and 900 from day 90, until
  // the guarantee ends on day 365. Bought pieces without a guarantee also expire after 365 days
  // but have no second amount; catalogue offers last two days.
  return {
    SellbackId: piece.sellbackId,
    CreditAmount: convertBalance(piece.credit, shop),
    ExtraPercentage: isGuaranteed ? 10 : 0,
    CreditExpiryDate: getDate(isBought ? 365 : 2).toISOString(),
    ...(isGuaranteed && {
      NextCreditActiveDate: writeDay(piece.since + FULL_PRICE_DAYS * DAY),
      NextCreditAmount: convertBalance(piece.credit * 0.9, shop),
      SellbackGuaranteeExpiresOn: getDate(365).toISOString(),
    }),
    Variant: piece.variant,
    Item: {
      ProductId: piece.product.id,
      ImageUrl: buildProductImage(piece.product, origin),
      Designer: { Name: piece.product.designer.name },
      Title: piece.product.title,
      Variant: piece.variant,
      Condition: piece.condition,
    },
  };
}

/** The house has a counter and couriers in Singapore; from elsewhere pieces come by post. */
function buildShipping({ shop }: Site) {
  const sendIn = { ShipmentType: 'send_in' };
  if (shop.country.iso !== 'SG') {
    return [sendIn];
  }
  // Each slot's id joins date and index, so the second slot of a day ends in `_1`. Drop-off and
  // pick-up share this one list.
  const dates = buildCollectionDates().map((date) => ({
    Date: nameDay(date),
    Times: TIMES.map((time, index) => ({ Time: time, CompositeId: `${date}_${index}` })),
  }));
  return [
    { ShipmentType: 'drop_off', Address: DROP_OFF, CollectionDates: dates },
    { ShipmentType: 'pick_up', Label: 'Complimentary Pick Up', CollectionDates: dates },
    sendIn,
  ];
}

/**
 * The member's first address serves as the default; without one the field is null.
 */
export function buildInitialisation(member: Account, pieces: Entitlement[], site: Site) {
  const [address] = member.addresses;
  return {
    Shipping: buildShipping(site),
    DefaultAddress: address ? buildAddress(address) : null,
    Items: pieces.map((piece) => buildSellBackItem(piece, site)),
  };
}

export function buildSale(member: Account, sale: SellBackSale, { shop, origin }: Site): SaleAnswer {
  // The sale's product must still be in the catalogue; otherwise reading its designer below
  // throws.
  const product = getProduct(sale.productId)!;
  const { text, icons } = SALE_STATUSES[sale.statusCode];
  // A catalogue piece can be offered at any time. A bought one must turn up among the sellable
  // pieces again, which fails while another sale of the same line is open, so a called-off sale
  // can't be resubmitted beside its successor.
  const isStillOffered =
    sale.type === 'SellToUs' ||
    findBoughtPieces(member).some(({ sellbackId }) => sellbackId === sale.sellbackId);
  const credit = convertBalance(sale.credit, shop);
  const originalCredit = convertBalance(sale.originalCredit, shop);
  const buildEntry = (days: number, Initiator: string, SellValue: number) => ({
    CreatedAt: new Date(sale.createdAt + days * DAY).toISOString(),
    Initiator,
    SellValue,
  });
  // The history has a second entry, dated two days after the first, only if the credit differs
  // from the original once both are converted. An original 1000 lowered to 900 gives two entries,
  // an unchanged 1000 just one. Cancelling is possible only before collection, in the first
  // status.
  return {
    Id: sale.id,
    Type: sale.type,
    Status: text,
    StatusCode: sale.statusCode,
    Icons: icons,
    CanCancel: sale.statusCode === 'st_submitted',
    CanResubmit: isCalledOff(sale.statusCode) && isStillOffered,
    SellbackId: sale.sellbackId,
    Shipment: sale.shipment,
    Item: {
      Id: sale.id,
      CreditAmount: credit,
      ImageUrl: buildProductImage(product, origin),
      Designer: { Name: product.designer.name },
      Title: product.title,
      Variant: sale.variant,
    },
    History: [
      buildEntry(0, 'Seller', originalCredit),
      ...(credit === originalCredit ? [] : [buildEntry(2, 'Dadidiv', credit)]),
    ],
    CreatedAt: new Date(sale.createdAt).toISOString(),
    CreditAmount: credit,
    OriginalCreditAmount: originalCredit,
  };
}
