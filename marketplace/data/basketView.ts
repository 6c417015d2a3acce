import type { Discount } from '../../App/core/common/types/Basket';
import type { Site } from '../site';
import { type Account, type BasketLine, type CouponEntry, getWinnings } from '../state';
import { convertBalance, convertPrice } from './countries';
import { PUBLIC_COUPONS } from './members';
import { buildBuyBackPromise, canExtendPromise, getDelivery } from './productPromises';
import { buildProductImage, buildTracking } from './productRows';
import { getProduct, type Product } from './products';
import { buildVariants } from './variants';
import {
  DENOMINATIONS,
  buildVoucherAmount,
  buildVoucherImage,
  buildVoucherProduct,
} from './vouchers';

/** Periods of the buy-back promise, and what it costs of the price. */
const GUARANTEES = [
  { period: 'SixMonths', share: 0.03 },
  { period: 'TwelveMonths', share: 0.05 },
];

const FREE_SHIPPING_FROM = 500;
const SHIPPING = 30;

export function findDenomination(productId: unknown) {
  return DENOMINATIONS.find((entry) => String(entry.productId) === String(productId));
}

export function findCoupon(account: Account, code: string): CouponEntry | undefined {
  const wanted = code.trim().toUpperCase();
  return [...account.coupons, ...PUBLIC_COUPONS].find((coupon) => coupon.code === wanted);
}

function buildGuarantee(line: BasketLine, product: Product, site: Site) {
  const { currency } = site.shop.country;
  const price = convertPrice(product.price, site.shop);
  const offered = canExtendPromise(product, site) ? GUARANTEES : [];
  const options = offered.map(({ period, share }) => ({
    Period: period,
    Cost: { Currency: currency, Amount: Math.max(1, Math.round(price * share)) },
    Savings: { Amount: buildBuyBackPromise(product, site).SellbackPrice },
    Selected: line.guaranteePeriod === period,
  }));
  return {
    Amount: options.find(({ Selected }) => Selected)?.Cost.Amount ?? 0,
    Applicable: offered.length > 0,
    IsNonSellbackGuaranteeRule: false,
    Options: options,
  };
}

function buildProductLine(line: BasketLine, product: Product, site: Site) {
  const price = convertPrice(product.price, site.shop);
  const left = product.variants.find(({ id }) => id === line.variantId)?.quantity ?? 0;
  return {
    Id: line.id,
    ProductId: product.id,
    VariantId: line.variantId,
    MerchantProductId: `CV-${product.boutique.id}-${product.id}`,
    BoutiqueId: product.boutique.id,
    BoutiqueName: product.boutique.name,
    QuantityInBasket: line.quantity,
    ProductTitle: product.title,
    Price: product.percentOff > 0 ? convertPrice(product.retail, site.shop) : price,
    PayablePrice: price,
    Designer: { Name: product.designer.name, UrlName: product.designer.slug },
    ImageUrl: buildProductImage(product, site.origin),
    Variants: buildVariants(product, site),
    IsVoucherItem: false,
    IsPreOwned: product.isPreOwned,
    Condition: product.condition,
    StockClassification: product.isPreOrder ? 'preorder' : 'Normal',
    EstimatedDelivery: getDelivery(product).text,
    CategoryPath: [product.category.name, product.subCategory.name],
    Tracking: buildTracking(product),
    Discounts: [] as Discount[],
    NotApplicableDiscounts: [] as string[],
    DiscountTotal: 0,
    RebateDiscounts: [],
    RebateTotal: 0,
    LoyaltyCreditsAwarded: Math.floor(price * 0.01),
    EarnedCreditsTotal: Math.floor(price * 0.01) * line.quantity,
    CreditsAttached: 0,
    CreditsApplied: 0,
    NoCredits: false,
    SellbackInsurance: buildGuarantee(line, product, site),
    ...buildBuyBackPromise(product, site),
    ValidationMessages: left < line.quantity ? ['This piece has just been sold.'] : [],
  };
}

type ProductLine = ReturnType<typeof buildProductLine>;

function buildVoucherLine(line: BasketLine, site: Site): ProductLine | undefined {
  const denomination = findDenomination(line.productId);
  if (!denomination) {
    return undefined;
  }
  const { Amount: price } = buildVoucherAmount(denomination, site);
  return {
    Id: line.id,
    ProductId: denomination.productId,
    VariantId: denomination.variantId,
    MerchantProductId: `CV-GIFT-${denomination.amount}`,
    BoutiqueId: 800,
    BoutiqueName: 'Corvane',
    QuantityInBasket: line.quantity,
    ProductTitle: 'Corvane E-Gift Card',
    Price: price,
    PayablePrice: price,
    Designer: { Name: 'Corvane', UrlName: 'corvane' },
    ImageUrl: buildVoucherImage(denomination, site),
    Variants: [],
    IsVoucherItem: true,
    IsPreOwned: false,
    Condition: { Id: 5, Name: 'Brand New', UrlName: 'brand-new', value: 1 },
    StockClassification: 'Normal',
    EstimatedDelivery: 'By e-mail within minutes',
    CategoryPath: ['Gift Vouchers'],
    Tracking: {
      ParentCategory: 'Gift Vouchers',
      ParentCategoryEn: 'Gift Vouchers',
      Category: 'Gift Vouchers',
      CategoryEn: 'Gift Vouchers',
      Gender: 'Women',
      Designer: 'Corvane',
    },
    Discounts: [],
    NotApplicableDiscounts: [],
    DiscountTotal: 0,
    RebateDiscounts: [],
    RebateTotal: 0,
    LoyaltyCreditsAwarded: 0,
    EarnedCreditsTotal: 0,
    CreditsAttached: 0,
    CreditsApplied: 0,
    NoCredits: true,
    SellbackInsurance: {
      Amount: 0,
      Applicable: false,
      IsNonSellbackGuaranteeRule: false,
      Options: [],
    },
    SellbackPrice: 0,
    SellbackNextPrice: 0,
    SellbackNextPriceDate: '',
    ValidationMessages: [],
  };
}

function buildLine(line: BasketLine, site: Site): ProductLine | undefined {
  const product = getProduct(line.productId);
  return product ? buildProductLine(line, product, site) : buildVoucherLine(line, site);
}

function groupByBoutique(lines: ProductLine[]) {
  const groups = new Map<number, ProductLine[]>();
  lines.forEach((line) =>
    groups.set(line.BoutiqueId, [...(groups.get(line.BoutiqueId) ?? []), line]),
  );
  return [...groups].map(([id, items]) => ({
    BoutiqueId: id,
    BoutiqueName: items[0]!.BoutiqueName,
    AllowDeliveryTimeslot: !items[0]!.IsVoucherItem,
    AllowDeliveryInstructions: !items[0]!.IsVoucherItem,
    Items: items,
  }));
}

function buildCouponDiscount(account: Account, goodsTotal: number, { shop }: Site) {
  const coupon = account.checkout.couponCode && findCoupon(account, account.checkout.couponCode);
  if (!coupon || goodsTotal < convertPrice(coupon.minimum, shop)) {
    return [];
  }
  return [
    {
      Code: coupon.code,
      Description: coupon.description,
      Amount: Math.round((goodsTotal * coupon.percentOff) / 100),
      IsHidden: false,
    },
  ];
}

/** Game winnings come off the goods, as far as there are any. */
function buildCampaigns(account: Account, goodsTotal: number, { shop }: Site) {
  const amount = Math.min(goodsTotal, convertPrice(getWinnings(account), shop));
  const { isApplied } = account.campaign;
  return amount > 0
    ? [
        {
          CampaignId: 'speeddeals',
          Name: 'Speed Deals winnings',
          Amount: amount,
          Applied: isApplied,
        },
      ]
    : [];
}

/** Each piece shows its share of the coupon and the credits; the last takes what rounding leaves. */
function shareOut(lines: ProductLine[], coupon: Discount | undefined, credits: number) {
  const getValue = (line: ProductLine) => line.PayablePrice * line.QuantityInBasket;
  const goods = lines.filter(({ IsVoucherItem }) => !IsVoucherItem);
  const left = {
    value: goods.reduce((sum, line) => sum + getValue(line), 0),
    discount: coupon?.Amount ?? 0,
    credits,
  };
  for (const line of lines) {
    if (line.IsVoucherItem) {
      line.NotApplicableDiscounts = coupon ? [`${coupon.Code} does not apply to gift cards`] : [];
      continue;
    }
    const share = getValue(line) / left.value;
    line.DiscountTotal = Math.round(left.discount * share);
    line.Discounts = coupon ? [{ ...coupon, Amount: line.DiscountTotal }] : [];
    line.CreditsApplied = Math.round(left.credits * share);
    left.value -= getValue(line);
    left.discount -= line.DiscountTotal;
    left.credits -= line.CreditsApplied;
  }
}

/** The bag in the shop's currency: prices are rounded first and added up after. */
export function buildBasket(account: Account, site: Site) {
  const { shop } = site;
  const lines = account.basket.flatMap((line) => buildLine(line, site) ?? []);
  const isVoucherOnly = lines.length > 0 && lines.every(({ IsVoucherItem }) => IsVoucherItem);
  const add = (getAmount: (line: ProductLine) => number) =>
    lines.reduce((sum, line) => sum + getAmount(line) * line.QuantityInBasket, 0);

  const itemTotal = add(({ PayablePrice }) => PayablePrice);
  const goodsTotal = add(({ IsVoucherItem, PayablePrice }) => (IsVoucherItem ? 0 : PayablePrice));
  const guaranteeTotal = add(({ SellbackInsurance }) => SellbackInsurance.Amount);
  const discounts = buildCouponDiscount(account, goodsTotal, site);
  const campaigns = buildCampaigns(account, goodsTotal, site);
  const discountTotal = [...discounts, ...campaigns.filter(({ Applied }) => Applied)].reduce(
    (sum, { Amount }) => sum + Amount,
    0,
  );
  const isFree = goodsTotal === 0 || goodsTotal >= convertPrice(FREE_SHIPPING_FROM, shop);
  const shippingTotal = isFree ? 0 : convertPrice(SHIPPING, shop);
  const subTotal = itemTotal + guaranteeTotal + shippingTotal - discountTotal;
  const availableCredits = convertBalance(account.credits, shop);
  const maxCredits = Math.min(availableCredits, Math.max(0, goodsTotal - discountTotal));
  const creditsApplied = account.checkout.useCredits ? maxCredits : 0;
  shareOut(lines, discounts[0], creditsApplied);

  return {
    Id: account.basketId,
    ItemCount: lines.reduce((sum, { QuantityInBasket }) => sum + QuantityInBasket, 0),
    Boutiques: groupByBoutique(lines),
    Discounts: discounts,
    RebateDiscounts: [],
    Totals: {
      ItemTotal: itemTotal,
      SubTotal: subTotal,
      ShippingTotal: shippingTotal,
      SellbackInsuranceTotal: guaranteeTotal,
      InsuranceTotal: 0,
      CreditsApplied: creditsApplied,
      EarnedCreditsTotal: lines.reduce((sum, line) => sum + line.EarnedCreditsTotal, 0),
      Total: subTotal - creditsApplied,
    },
    AvailableCredits: availableCredits,
    MaxCreditsApplicable: maxCredits,
    VoucherOnlyBasket: isVoucherOnly,
    GiftVouchers: shop.country.giftVouchers ? buildVoucherProduct(site) : null,
    AppliedCampaigns: campaigns,
    ValidationMessages: [],
  };
}
