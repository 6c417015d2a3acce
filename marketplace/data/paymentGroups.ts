/*
 * Holds the ways to pay and decides which of them a shop offers for a given sum. Two tests run
 * through everything: the country decides whether a group is listed, and its minimum whether it
 * can be used. The checkout, a product's page and the check of a shopper's choice share these
 * tests, so they agree with each other. Totals are expected in the shop's own money, while
 * minimums are kept in Singapore dollars and converted for each comparison.
 */
import type { PaymentGroup, PaymentMethod, SavedCard } from '../../App/core/common/types/Checkout';
import type { Site } from '../site';
import type { PaymentChoice } from '../state';
import { convertPrice, type Shop } from './countries';

interface MethodSeed {
  /**
   * Also the name of the icon's file, so a new code needs a picture as well.
   */
  code: string;
  name: string;
  /** What the order keeps as its kind of payment. */
  type: string;
  /**
   * Numbers of months to choose from; absent for methods that aren't split by a bank.
   */
  tenures?: number[];
  help?: string;
}

interface GroupSeed {
  /**
   * Not unique, as two groups are "CreditCard"; together with the provider it makes the id that
   * the clients get.
   */
  type: string;
  name: string;
  /**
   * For card groups this must be one of the names that getCardProvider returns, or saved cards
   * won't find their group.
   */
  provider: string;
  info?: string;
  /** Countries that offer it; all of them when absent. */
  countries?: string[];
  /** Singapore dollars. */
  minimum?: number;
  /** How paying in parts works, where a product's page explains it. */
  plan?: string[];
  methods: MethodSeed[];
}

/**
 * Both card groups share this list, so a brand's code alone doesn't tell which processor takes it.
 */
const BRANDS = [
  { code: 'visa', name: 'Visa', type: 'CreditCard' },
  { code: 'mc', name: 'Mastercard', type: 'CreditCard' },
  { code: 'amex', name: 'American Express', type: 'CreditCard' },
];

/**
 * The sequence counts: the checkout lists groups this way, and findChosenMethod and
 * findPaymentMethod take the first match.
 */
const GROUPS: GroupSeed[] = [
  {
    type: 'CreditCard',
    name: 'Credit or debit card',
    provider: 'Adyen',
    methods: BRANDS,
  },
  {
    type: 'CreditCard',
    name: 'Card on a secure page',
    provider: 'Stripe',
    info: 'Your card is asked for last. 1) Review your order. 2) Enter your card on the secure page. 3) Your bank may ask you to confirm.',
    methods: BRANDS,
  },
  {
    type: 'IPP',
    name: 'Instalments by your bank',
    provider: 'Fennick',
    countries: ['SG', 'MY', 'HK', 'TW', 'TH', 'ID'],
    minimum: 500,
    plan: [
      'Pay with a credit card of this bank. It is charged once, and the bank splits the amount from the next statement.',
    ],
    methods: [
      {
        code: 'merlion_ipp',
        name: 'Merlion Bank',
        type: 'IPP',
        tenures: [6, 12, 24],
        help: 'For credit cards of this bank, without interest.',
      },
      { code: 'straits_ipp', name: 'Straits & Orient Bank', type: 'IPP', tenures: [6, 12] },
    ],
  },
  {
    type: 'PayPal',
    name: 'PayPal',
    provider: 'Fennick',
    methods: [{ code: 'paypal', name: 'PayPal', type: 'PayPal' }],
  },
  {
    type: 'BankTransfer',
    name: 'Bank transfer',
    provider: 'Fennick',
    countries: ['SG', 'MY', 'HK', 'TW', 'ID', 'TH', 'AU'],
    methods: [
      {
        code: 'offline_transfer',
        name: 'Bank transfer',
        type: 'OfflineBankTransfer',
        help: 'You see our account after placing the order. Your pieces are kept for 48 hours.',
      },
    ],
  },
  {
    type: 'LayBy',
    name: 'Lay-by',
    provider: 'Fennick',
    countries: ['AU', 'NZ'],
    minimum: 300,
    plan: [
      'Pay a third at once, a third after thirty days and the rest after sixty.',
      'We send your piece after the last payment.',
    ],
    methods: [
      {
        code: 'layby_3',
        name: 'Lay-by in three payments',
        type: 'layby',
        help: 'Three payments in sixty days; we send your piece after the last one.',
      },
    ],
  },
  {
    type: 'Online',
    name: 'Wallets',
    provider: 'Adyen',
    countries: ['SG', 'MY'],
    methods: [{ code: 'grabpay', name: 'GrabPay', type: 'GrabPay' }],
  },
  {
    type: 'Pace',
    name: 'Pay in three with Pace',
    provider: 'Pace',
    countries: ['SG', 'MY', 'HK'],
    minimum: 250,
    methods: [{ code: 'pace', name: 'Pace', type: 'Pace' }],
  },
  {
    type: 'Rely',
    name: 'Pay later with Rely',
    provider: 'Rely',
    countries: ['SG'],
    methods: [{ code: 'rely', name: 'Rely', type: 'Rely' }],
  },
];

/** Of a lay-by, a month apart. */
export const LAYBY_PAYMENTS = 3;

/**
 * A group without a list of countries is offered everywhere.
 */
const getOffered = ({ country: { iso } }: Shop) =>
  GROUPS.filter(({ countries }) => !countries || countries.includes(iso));

/**
 * A total equal to the minimum is enough, and a group without one is open to any sum from 0.
 */
const isReached = ({ minimum = 0 }: GroupSeed, total: number, shop: Shop) =>
  total >= convertPrice(minimum, shop);

/** How a piece can be paid in parts at this shop's checkout, as its page says it. */
export function buildInstalments(price: number, { shop }: Site) {
  // The price goes through the same conversion as the minimums, so it must come in Singapore
  // dollars too.
  const total = convertPrice(price, shop);
  const groups = getOffered(shop).filter((group) => isReached(group, total, shop));
  // Rounded to whole units with separators: 1,000 in 12 parts reads 83, and 24,000 reads 2,000.
  const write = (parts: number) =>
    `${shop.country.currency} ${Math.round(total / parts).toLocaleString('en')}`;
  // Undefined if the shop has no such group or the price is below its minimum, and then no text is
  // built. Otherwise the longest plan that all banks share counts: one goes up to 24 months and
  // the other to 12, so the page says 12.
  const banks = groups.find(({ type }) => type === 'IPP')?.methods;
  // Every bank offers so many months.
  const months = Math.min(...(banks ?? []).map(({ tenures = [] }) => Math.max(...tenures)));
  const isLayby = groups.some(({ type }) => type === 'LayBy');
  const build = (text: string) => ({ DisplayText: text, IsAffirm: false });
  return {
    IppPrice: banks ? build(`or ${write(months)} a month for ${months} months`) : null,
    LaybyPrice: isLayby
      ? build(`or ${LAYBY_PAYMENTS} monthly payments of ${write(LAYBY_PAYMENTS)}`)
      : null,
  };
}

/** What the page explains of them: content that the clients receive as JSON text inside `Html`. */
export function buildInstalmentPlans({ shop }: Site) {
  // No price is known here, so minimums aren't tested but written into the first term. A group
  // with a plan therefore needs a minimum too. Groups without a plan add nothing, and the others
  // give one entry for each method.
  return {
    option: getOffered(shop).flatMap(({ name, methods, plan, minimum }) =>
      plan
        ? methods.map((method) => ({
            bankdisplay: method.name,
            terms: [
              `Choose "${name}" at the checkout, for orders from SGD ${minimum}.`,
              ...(method.tenures ? [`Choose ${method.tenures.join(', ')} months.`] : []),
              ...plan,
            ],
          }))
        : [],
    ),
  };
}

/**
 * Searches every group, whatever the country or sum, so it tells what a code means and not whether
 * it may be used. For that there is findChosenMethod.
 */
export function findPaymentMethod(code: string | undefined): MethodSeed | undefined {
  return GROUPS.flatMap(({ methods }) => methods).find((method) => method.code === code);
}

/**
 * Stripe's ids of payment methods begin with "pm_". All others, and cards without an id, belong to
 * Adyen.
 */
export const getCardProvider = ({ Id }: SavedCard) => (Id?.startsWith('pm_') ? 'Stripe' : 'Adyen');

function findInGroup(group: GroupSeed, { card, methodId }: PaymentChoice) {
  // Both card processors take the same brands.
  const isOfGroup = !card || getCardProvider(card) === group.provider;
  // A saved card goes before a chosen method: its brand is looked up, and only in the group of its
  // own processor.
  const wanted = card ? card.PaymentMethodId : methodId;
  return isOfGroup ? group.methods.find(({ code }) => code === wanted) : undefined;
}

/** What an order of this sum is paid with; nothing if the shop doesn't offer the choice for it. */
export function findChosenMethod(choice: PaymentChoice, total: number, shop: Shop) {
  // Country and minimum are tested again here, so a choice made for a larger basket yields
  // undefined once the total falls below the minimum.
  return getOffered(shop)
    .filter((group) => isReached(group, total, shop))
    .flatMap((group) => findInGroup(group, choice) ?? [])[0];
}

function buildMethod(
  method: MethodSeed,
  { provider }: GroupSeed,
  { shop, origin }: Site,
  choice: PaymentChoice | undefined,
): PaymentMethod {
  const icon = `${origin}/images/payment/${method.code}.webp`;
  // The help is filed under the country's code in small letters, such as "sg", and sent as JSON
  // text inside Remarks.
  const help = method.help && {
    DisplayInfoCustom: { CheckoutPayment: { [shop.country.iso.toLowerCase()]: method.help } },
  };
  // The choice is passed in only for the chosen method, so its mere presence marks this one as
  // selected; its tenure then marks the months.
  return {
    Code: method.code,
    Name: method.name,
    Provider: provider,
    PaymentTypeCode: method.type,
    Enabled: true,
    IsSelected: choice !== undefined,
    Icons: [icon],
    Logo: icon,
    DisplayInfo: { Name: method.name, Remarks: help ? JSON.stringify(help) : '' },
    IsOnline: method.type === 'IPP',
    Tenures: (method.tenures ?? []).map((months) => ({
      TenurePlan: months,
      IsSelected: choice?.tenure === months,
    })),
  };
}

export function buildPaymentGroups(
  site: Site,
  choice: PaymentChoice,
  total: number,
): PaymentGroup[] {
  return getOffered(site.shop).map((group) => {
    const isEnabled = isReached(group, total, site.shop);
    // A group below its minimum stays in the list, disabled and with a message, but can't hold the
    // choice. findInGroup returns the very object from the group's methods, which is why the
    // comparison by identity below works.
    const chosen = isEnabled ? findInGroup(group, choice) : undefined;
    // The two card groups become "creditcard-adyen" and "creditcard-stripe".
    return {
      Id: `${group.type}-${group.provider}`.toLowerCase(),
      Type: group.type,
      Provider: group.provider,
      Name: group.name,
      Enabled: isEnabled,
      Message: isEnabled ? '' : `For orders from SGD ${group.minimum}.`,
      IsSelected: chosen !== undefined,
      GroupInfoMessage: group.info ?? '',
      InlineCreditCardPayment: false,
      PaymentMethods: group.methods.map((method) =>
        buildMethod(method, group, site, method === chosen ? choice : undefined),
      ),
    };
  });
}
