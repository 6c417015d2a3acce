import type {
  SellBackItem,
  SellBackSale as SaleAnswer,
} from '../../App/core/common/types/SellBack';
import type { Site } from '../site';
import type { Account, SellBackSale } from '../state';
import { buildAddress } from './addressView';
import { buildCollectionDates } from './buildCollectionDates';
import { convertPrice } from './countries';
import { buildProductImage } from './productRows';
import { CONDITIONS, type Product, getProduct } from './products';
import { DAY } from './time';

export const TIMES = ['10am - 1pm', '1pm - 4pm', '4pm - 7pm'];
export const DROP_OFF = 'Corvane Client Care, 12 Larkhill Arcade, Level 4, Singapore 104111';

const STATUS_TEXTS: Record<SellBackSale['statusCode'], string> = {
  st_submitted: 'Waiting for your piece',
  st_sell_back_pending_price_change: 'New offer',
  st_paid: 'Credits paid',
  st_seller_cancelled: 'Cancelled',
};

/** Something that the member may sell: a bought piece, or a piece of the catalogue by condition. */
interface Entitlement {
  sellbackId: string;
  type: SellBackSale['type'];
  product: Product;
  variant: string;
  condition: string;
  /** Singapore dollars. */
  credit: number;
  since: number;
}

export function findBoughtPieces(member: Account): Entitlement[] {
  const sold = new Set(
    member.sales
      .filter(({ statusCode }) => statusCode !== 'st_seller_cancelled')
      .map(({ sellbackId }) => sellbackId),
  );
  return member.orders
    .filter(({ status }) => status === 'Delivered')
    .flatMap((order) => order.lines.map((line) => ({ order, line })))
    .flatMap(({ order, line }) => {
      const product = getProduct(line.productId);
      if (!product || product.sellBackPrice === 0 || sold.has(String(line.id))) {
        return [];
      }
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
  const [productId, condition = ''] = sellbackId.split('-');
  const product = getProduct(productId);
  const grade = CONDITIONS.find(({ Name }) => Name.toLowerCase() === condition.toLowerCase());
  if (!product || product.sellBackPrice === 0 || !grade || grade.value === 1) {
    return undefined;
  }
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
  const formatDate = (days: number) => new Date(piece.since + days * DAY).toISOString();
  return {
    SellbackId: piece.sellbackId,
    CreditAmount: convertPrice(piece.credit, shop),
    ExtraPercentage: 0,
    CreditExpiryDate: formatDate(180),
    NextCreditActiveDate: formatDate(180),
    NextCreditAmount: convertPrice(piece.credit * 0.9, shop),
    SellbackGuaranteeExpiresOn: formatDate(365),
    Variant: piece.variant,
    Item: {
      ProductId: piece.product.id,
      ImageUrl: buildProductImage(piece.product, origin),
      Designer: { Name: piece.product.designer.name },
      Title: piece.product.title,
      Condition: piece.condition,
    },
  };
}

function buildShipping() {
  const dates = buildCollectionDates().map((date) => ({
    Date: date,
    Times: TIMES.map((time, index) => ({ Time: time, CompositeId: `${date}_${index}` })),
  }));
  return [
    { ShipmentType: 'drop_off', Address: DROP_OFF, CollectionDates: dates },
    { ShipmentType: 'pick_up', Label: 'We collect it free of charge', CollectionDates: dates },
  ];
}

export function buildInitialisation(member: Account, pieces: Entitlement[], site: Site) {
  const [address] = member.addresses;
  return {
    Shipping: buildShipping(),
    DefaultAddress: address ? buildAddress(address) : null,
    Items: pieces.map((piece) => buildSellBackItem(piece, site)),
  };
}

export function buildSale(sale: SellBackSale, { shop, origin }: Site): SaleAnswer {
  const product = getProduct(sale.productId)!;
  const isPaid = sale.statusCode === 'st_paid';
  const isOffer = sale.statusCode === 'st_sell_back_pending_price_change';
  const isCancelled = sale.statusCode === 'st_seller_cancelled';
  const credit = convertPrice(sale.credit, shop);
  return {
    Id: sale.id,
    Type: sale.type,
    Status: STATUS_TEXTS[sale.statusCode],
    StatusCode: sale.statusCode,
    Icons: {
      Collection: isCancelled ? 'failed' : isPaid || isOffer ? 'success' : 'in_progress',
      Verification: isPaid ? 'success' : isOffer ? 'in_progress' : '',
      ...(!isCancelled && { Payment: isPaid ? 'success' : '' }),
    },
    CanCancel: sale.statusCode === 'st_submitted',
    CanResubmit: isCancelled,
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
    History: isOffer
      ? [
          {
            CreatedAt: new Date(sale.createdAt + 2 * DAY).toISOString(),
            Initiator: 'Dadidiv',
            SellValue: credit,
          },
        ]
      : [],
    CreatedAt: new Date(sale.createdAt).toISOString(),
    CreditAmount: credit,
    OriginalCreditAmount: convertPrice(sale.originalCredit, shop),
  };
}
