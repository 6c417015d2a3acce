/*
 * Builds the bag that the app shows from the lines stored in the account. Each line becomes a
 * product or a gift card of the same shape, with its discounts and credits still at zero.
 * `buildBasket` adds up these untouched lines, works out coupon, winnings, shipping and credits
 * from the sums, and only then writes each line's share back into it. That order matters, since
 * `getDue` reads the very fields that the shares change. The account itself is only read, so each
 * call starts afresh.
 */
import type { Discount } from '../../App/core/common/types/Basket';
import type { Site } from '../site';
import { type Account, type BasketLine, type CouponEntry, getWinnings } from '../state';
import { convertBalance, convertPrice } from './countries';
import { PUBLIC_COUPONS } from './coupons';
import { getTier } from './loyalty';
import {
  buildBuyBackPromise,
  canExtendPromise,
  getDelivery,
  takesCoupons,
} from './productPromises';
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

/**
 * Both are in the currency of the product prices and go through `convertPrice` before they are
 * compared or charged.
 */
const FREE_SHIPPING_FROM = 500;
const SHIPPING = 30;

/**
 * Compares as text, so an id matches whether it comes as a number or as a string.
 */
export function findDenomination(productId: unknown) {
  return DENOMINATIONS.find((entry) => String(entry.productId) === String(productId));
}

/**
 * The account's own coupons come first and win over a public one with the same code. Only the
 * typed code is changed, " save10 " to "SAVE10", so stored codes have to be in capitals to be
 * found.
 */
export function findCoupon(account: Account, code: string): CouponEntry | undefined {
  const wanted = code.trim().toUpperCase();
  return [...account.coupons, ...PUBLIC_COUPONS].find((coupon) => coupon.code === wanted);
}

/**
 * Prices the periods that can be bought for a line: at a price of 1000 they cost 30 and 50, and at
 * 10 the rounded 0 is lifted to 1. `Amount` is for a single piece, and it is 0 when no period was
 * chosen or the product no longer offers any.
 */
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

/**
 * The discount and credit fields start empty here and are filled in by `buildBasket`, which
 * changes the line in place. `Price` is the retail price when the product is reduced, while
 * `PayablePrice` is the one that all sums use.
 */
function buildProductLine(line: BasketLine, product: Product, account: Account, site: Site) {
  const price = convertPrice(product.price, site.shop);
  // A variant that is no longer there counts as none left, so its line gets the message about
  // being sold.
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
    Variants: buildVariants(product, account, site),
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
    LoyaltyCreditsAwarded: 0,
    EarnedCreditsTotal: 0,
    CreditsAttached: 0,
    CreditsApplied: 0,
    NoCredits: false,
    NoDiscounts: !takesCoupons(product),
    SellbackInsurance: buildGuarantee(line, product, site),
    ...buildBuyBackPromise(product, site),
    ValidationMessages: left < line.quantity ? ['This piece has just been sold.'] : [],
  };
}

/**
 * Gift cards have to match this shape too, so the sums and shares can treat both kinds alike. A
 * field added to product lines must be added to `buildVoucherLine` as well.
 */
type ProductLine = ReturnType<typeof buildProductLine>;

/**
 * Gives undefined when the id belongs to no gift card. `NoDiscounts` and `NoCredits` are set
 * because neither a coupon nor credits may pay for one.
 */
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
    NoDiscounts: true,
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

/**
 * Looks for a product first and for a gift card second. A line that is neither yields an empty
 * list, which `flatMap` drops, so it is missing from the bag without an error.
 */
function buildLines(account: Account, site: Site): ProductLine[] {
  return account.basket.flatMap((line) => {
    const product = getProduct(line.productId);
    return product
      ? buildProductLine(line, product, account, site)
      : (buildVoucherLine(line, site) ?? []);
  });
}

/** What is left to pay for a line, and for several. */
const getDue = (line: ProductLine) =>
  line.PayablePrice * line.QuantityInBasket - line.DiscountTotal - line.CreditsApplied;
/**
 * The result depends on when it is called: before the shares are written it is the full price,
 * afterwards what they leave of it.
 */
const addDue = (lines: ProductLine[]) => lines.reduce((sum, line) => sum + getDue(line), 0);

/**
 * A map keeps the order of insertion, so boutiques appear in the order of their first line. The
 * first item can speak for its whole group, because gift cards have a boutique id of their own.
 */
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

/** What the coupon is taken off: nothing while that is less than the coupon asks for. */
function getDiscountable(coupon: CouponEntry, lines: ProductLine[], { shop }: Site): number {
  // Lines that take no coupons don't help to reach the minimum either. With a minimum of 500, a
  // bag of 400 in ordinary goods and 300 in gift cards gets nothing.
  const total = addDue(lines.filter(({ NoDiscounts }) => !NoDiscounts));
  return total < convertPrice(coupon.minimum, shop) ? 0 : total;
}

/**
 * Builds new lines for the question, so whatever is already applied to the bag has no influence on
 * the answer.
 */
export function canUseCoupon(coupon: CouponEntry, account: Account, site: Site): boolean {
  return getDiscountable(coupon, buildLines(account, site), site) > 0;
}

/**
 * Returns a list of one discount or none, which is why `buildBasket` reads the first entry. A code
 * that is unknown or falls short of its minimum gives none; 10 percent off 1254 gives 125.
 */
function buildCouponDiscount(account: Account, lines: ProductLine[], site: Site) {
  const coupon = account.checkout.couponCode && findCoupon(account, account.checkout.couponCode);
  const total = coupon ? getDiscountable(coupon, lines, site) : 0;
  if (!coupon || total === 0) {
    return [];
  }
  return [
    {
      Code: coupon.code,
      Description: coupon.description,
      Amount: Math.round((total * coupon.percentOff) / 100),
      IsHidden: false,
    },
  ];
}

/** Game winnings come off the goods, as far as there are any. */
function buildCampaigns(account: Account, goodsTotal: number, { shop }: Site) {
  // Capped at the value of the goods: winnings of 80 against goods of 50 give 50. The campaign is
  // listed even when it isn't applied, and only `Applied` tells whether the amount is taken off.
  const amount = Math.min(goodsTotal, convertBalance(getWinnings(account), shop));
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

/** Splits an amount by what is due for each line; the last one takes what rounding leaves. */
function shareOut(
  amount: number,
  lines: ProductLine[],
  take: (line: ProductLine, share: number) => void,
) {
  // Each step divides what is left by what is still due, so rounding errors don't add up. An
  // amount of 100 over three lines of 50 goes 33 of 150, then 34 (67 of 100), then the remaining
  // 33.
  let due = addDue(lines);
  let left = amount;
  for (const line of lines) {
    // Read before `take` runs, since `take` may change the line and with it what `getDue` returns.
    // `due` would then no longer match the sum taken at the start.
    const own = getDue(line);
    const share = due > 0 ? Math.round((left * own) / due) : 0;
    due -= own;
    left -= share;
    take(line, share);
  }
}

/**
 * Lines that refuse coupons get a message instead of a share. The others each get a copy of the
 * coupon with their own part as its amount, so the parts add up to the discount of the whole bag.
 */
function shareCoupon(coupon: Discount, lines: ProductLine[]) {
  const isLeftOut = ({ NoDiscounts }: ProductLine) => NoDiscounts;
  for (const line of lines.filter(isLeftOut)) {
    const kind = line.IsVoucherItem ? 'gift cards' : 'the outlet';
    line.NotApplicableDiscounts = [`${coupon.Code} does not apply to ${kind}`];
  }
  const others = lines.filter((line) => !isLeftOut(line));
  shareOut(coupon.Amount ?? 0, others, (line, share) => {
    line.DiscountTotal = share;
    line.Discounts = [{ ...coupon, Amount: share }];
  });
}

/** The bag in the shop's currency: prices are rounded first and added up after. */
export function buildBasket(account: Account, site: Site) {
  const { shop } = site;
  const lines = buildLines(account, site);
  const goods = lines.filter(({ IsVoucherItem }) => !IsVoucherItem);
  const isVoucherOnly = lines.length > 0 && goods.length === 0;
  // Both sums have to be taken before any share is written to the lines; later they would already
  // lack coupon and credits, which would then come off twice.
  const itemTotal = addDue(lines);
  const goodsTotal = addDue(goods);
  const guaranteeTotal = lines.reduce(
    (sum, line) => sum + line.SellbackInsurance.Amount * line.QuantityInBasket,
    0,
  );
  const coupons = buildCouponDiscount(account, lines, site);
  const campaigns = buildCampaigns(account, goodsTotal, site);
  const applied = campaigns.filter(({ Applied }) => Applied);
  const winnings = applied[0]?.Amount ?? 0;
  const discountTotal = winnings + (coupons[0]?.Amount ?? 0);
  // No goods means an empty bag or one of gift cards only, and neither has anything to ship. The
  // limit is compared with the goods before discounts, so a coupon doesn't bring shipping costs
  // back.
  const isFree =
    goodsTotal === 0 ||
    goodsTotal >= convertPrice(FREE_SHIPPING_FROM, shop) ||
    getTier(account).hasFreeDelivery;
  const shippingTotal = isFree ? 0 : convertPrice(SHIPPING, shop);
  const subTotal = itemTotal + guaranteeTotal + shippingTotal - discountTotal;
  const availableCredits = convertBalance(account.credits, shop);
  // Credits pay for goods only, after coupon and winnings: with goods of 300, discounts of 50 and
  // credits of 400, at most 250 can be used. Shipping, guarantees and gift cards stay to be paid.
  const maxCredits = Math.min(availableCredits, Math.max(0, goodsTotal - discountTotal));
  const creditsApplied = account.checkout.useCredits ? maxCredits : 0;
  // The coupon comes first, so that credits are then split by what it leaves of each line.
  // Winnings come last, because the loyalty credits are worked out in the same step from what
  // remains.
  coupons.forEach((coupon) => shareCoupon(coupon, lines));
  shareOut(creditsApplied, goods, (line, share) => (line.CreditsApplied = share));
  shareOut(winnings, goods, (line, share) => {
    // The share of the winnings isn't kept on the line, so it is subtracted here. A line of 1000
    // less 100 coupon, 50 credits and 40 winnings leaves 810; at 5 percent that earns 40, rounded
    // down. Gift cards earn nothing, as they aren't among the goods.
    const earned = Math.floor(((getDue(line) - share) * getTier(account).credits) / 100);
    Object.assign(line, { LoyaltyCreditsAwarded: earned, EarnedCreditsTotal: earned });
  });

  return {
    Id: account.basketId,
    ItemCount: lines.reduce((sum, { QuantityInBasket }) => sum + QuantityInBasket, 0),
    Boutiques: groupByBoutique(lines),
    // The bag draws a row of its own for the winnings, from the campaigns.
    Discounts: [
      ...coupons,
      ...applied.map(({ Name, Amount }) => ({
        Code: '',
        Description: Name,
        Amount,
        IsHidden: true,
      })),
    ],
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
