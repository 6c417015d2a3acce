import { createHash, randomUUID } from 'node:crypto';
import type { SaleStatusCode } from './data/saleStatuses';
import type { Shop } from './data/countries';
import { SHOPS } from './data/countries';
import { createKnownMembers } from './data/members';

export interface PhoneNumber {
  Number: string;
  CountryCode: string;
  CountryIsoCode?: string;
}

export interface BasketLine {
  id: number;
  productId: number;
  variantId: number;
  quantity: number;
  eventId: string | null;
  /** Months of the sell-back guarantee bought for this line. */
  guaranteePeriod?: string;
}

export interface AddressEntry {
  Id: number;
  Name: string;
  Line1: string;
  Line2: string;
  Line3: string;
  TownOrCity: string;
  StateOrCounty: string;
  PostalCode: string;
  IdentityNumber: string;
  CountryId: number;
  ContactNumber: PhoneNumber;
}

export interface NotificationEntry {
  Title: string;
  Description: string;
  LinkText: string;
  /** How long ago it came when the marketplace opened. */
  hoursAgo: number;
  BannerUrl: string;
  Read: boolean;
  /** Listed under the bell once: no longer counted, though still unread. */
  isSeen?: boolean;
  MobileUrlLink: string;
}

export interface CouponEntry {
  code: string;
  description: string;
  percentOff: number;
  /** In Singapore dollars. */
  minimum: number;
  expiresInDays: number;
  isExclusive: boolean;
}

export interface SavedCard {
  Id: string;
  BinNumber: string;
  CardLastFourDigits: string;
  ExpiryMonth: string;
  ExpiryYear: string;
  PaymentMethodId: string;
}

export interface CreditMove {
  type: 'used' | 'earned' | 'expired';
  /** Singapore dollars, always positive. */
  points: number;
  daysAgo: number;
  description: string;
  /** Earned before, and spent on an order that came to nothing: they expire when they would have. */
  isReturned?: boolean;
}

export interface GiftVoucher {
  id: number;
  code: string;
  amount: number;
  status: 'Pending' | 'Redeemed' | 'Shared';
  share?: { Email: string; Message: string };
}

/** What the checkout steps have chosen so far. */
export interface CheckoutChoices {
  shippingAddressId?: number;
  billingAddressId?: number;
  couponCode?: string;
  useCredits?: boolean;
  payment?: PaymentChoice;
}

/** A card, saved or to be used once, or another way of paying. */
export interface PaymentChoice {
  card?: SavedCard;
  methodId?: string;
  tenure?: number;
}

/** Somebody who followed a member's invitation link. */
export interface Friend {
  id: string;
  name: string;
  at: number;
}

/** In Singapore dollars. Without a friend, it is the reward for joining. */
export interface GiveawayReward {
  amount: number;
  at: number;
  friend?: Friend;
  isSpent?: boolean;
}

/** How a player stands in the timer game; winnings in Singapore dollars. */
interface CampaignStanding {
  attempts: number;
  winnings: { amount: number; time: number; wonAt: number }[];
  /** Each earned the player a round. */
  friends?: Friend[];
  spent: number;
  isApplied: boolean;
}

/** A visitor or member. All amounts are in Singapore dollars. */
export interface Account {
  id: string;
  isMember: boolean;
  email: string;
  password: string;
  firstName: string;
  lastName: string;
  gender: string | null;
  dateOfBirth: string | null;
  identityNumber: string;
  phone: PhoneNumber | null;
  isPhoneVerified: boolean;
  isEmailVerified: boolean;
  locale: string;
  /** Their tokens are good no longer. */
  endedSessions: number;
  /** A tier above the ordinary one. The app asks for a restart when a sign-in brings one. */
  memberType: string | null;
  permissions?: string[];
  /** The sum of `creditMoves`, kept by `moveCredits`. */
  credits: number;
  basketId: number;
  basket: BasketLine[];
  wishlist: { productId: number; variantId: number | null }[];
  addresses: AddressEntry[];
  notifications: NotificationEntry[];
  coupons: CouponEntry[];
  cards: SavedCard[];
  /** Newest first. */
  creditMoves: CreditMove[];
  campaign: CampaignStanding;
  giveaway: GiveawayReward[];
  checkout: CheckoutChoices;
  orders: Order[];
  returns: ReturnEntry[];
  sales: SellBackSale[];
  inviteCode: string;
}

export interface OrderLine {
  id: number;
  productId: number;
  variantId: number;
  quantity: number;
  listAmount: number;
  saleAmount: number;
  /** Its shares of the coupon and of the credits that the order has used. */
  discount: number;
  creditsUsed: number;
  returnId?: number;
  /** The e-gift cards that the line brought. */
  vouchers?: GiftVoucher[];
}

export type OrderStatus =
  | 'PaymentTaken'
  | 'PaymentPending'
  | 'PaymentFailed'
  | 'PaymentCancelled'
  | 'PaymentPartiallyTaken'
  | 'FraudPending'
  | 'Shipped'
  | 'OnDelivery'
  | 'PartiallyDelivered'
  | 'Delivered'
  | 'ReturnPending'
  | 'RefundApproved';

/** Amounts are in the currency of the shop where the order was placed. */
export interface Order {
  id: string;
  createdAt: number;
  locale: string;
  status: OrderStatus;
  /** The buyer is still on a payment page: the goods stay in the bag until the order is paid. */
  isOpen?: boolean;
  itemTotal: number;
  shippingTotal: number;
  guaranteeTotal: number;
  earnedCredits: number;
  creditsUsed: number;
  /** The same in Singapore dollars, to be given back. */
  creditsHeld: number;
  discounts: { Code: string; Description: string; Amount: number; IsHidden: boolean }[];
  /** Of the timer game, in Singapore dollars: spent once the order is paid. */
  winningsUsed?: number;
  grandTotal: number;
  shippingAddress?: AddressEntry;
  billingAddress?: AddressEntry;
  phone: string;
  payment: {
    type: string;
    description: string;
    tenure?: number;
    provider?: string;
    /** The last four. */
    cardDigits?: string;
    /** Set when the processor Stripe has charged the card. */
    intentId?: string;
  };
  transfer?: { reference: string; initial: string };
  deliveries: { boutiqueId: number; time?: string; instructions?: string }[];
  lines: OrderLine[];
  /** Instalments already paid of a lay-by order. */
  instalmentsPaid?: number;
}

export interface ReturnEntry {
  id: number;
  orderId: string;
  merchantOrderId: string;
  itemIds: number[];
  collectionType: string;
  date: string;
  time: string;
  phone: string;
  addressId: number | null;
  reason: string;
  createdAt: number;
}

export interface SellBackSale {
  id: number;
  type: 'Sellback' | 'SellToUs';
  statusCode: SaleStatusCode;
  sellbackId: string;
  productId: number;
  variant: string;
  /** Singapore dollars. */
  credit: number;
  originalCredit: number;
  createdAt: number;
  shipment: { Type: string; Address: string; ContactNumber: string; Date: string; Time: string };
}

/** What is known of somebody at first. The credits follow from their history. */
export type AccountSeed = Partial<Omit<Account, 'credits'>>;

export function createAccount(fields: AccountSeed = {}): Account {
  const { id = randomUUID(), creditMoves = [] } = fields;
  return {
    id,
    isMember: false,
    email: '',
    password: '',
    firstName: '',
    lastName: '',
    gender: null,
    dateOfBirth: null,
    identityNumber: '',
    phone: null,
    isPhoneVerified: false,
    isEmailVerified: false,
    locale: 'sg',
    endedSessions: 0,
    memberType: null,
    credits: creditMoves.reduce(
      (sum, { type, points }) => sum + (type === 'earned' ? points : -points),
      0,
    ),
    basketId: 1 + (createHash('sha256').update(id).digest().readUInt32BE(0) % 9_000_000),
    basket: [],
    wishlist: [],
    addresses: [],
    notifications: [],
    coupons: [],
    cards: [],
    creditMoves,
    campaign: { attempts: 3, winnings: [], spent: 0, isApplied: false },
    giveaway: [],
    checkout: {},
    orders: [],
    returns: [],
    sales: [],
    inviteCode: id.replace(/\W/g, '').slice(0, 8).toUpperCase(),
    ...fields,
  };
}

/** Everything that changes while the marketplace runs. Each server has its own. */
export class MarketplaceState {
  private readonly accounts = new Map<string, Account>();
  private lastId = 50_000;
  /** Cards that nobody bought: to try the redemption with. */
  private readonly promotionalVouchers: GiftVoucher[] = [
    { id: 1, code: 'CORVA-NEGIF-T0100', amount: 100, status: 'Pending' },
    { id: 2, code: 'CORVA-NEGIF-T0500', amount: 500, status: 'Pending' },
  ];

  constructor() {
    createKnownMembers().forEach((fields) => this.add(createAccount(fields)));
  }

  createId(): number {
    this.lastId += 1;
    return this.lastId;
  }

  add(account: Account): Account {
    this.accounts.set(account.id, account);
    return account;
  }

  /** Kept only once the visitor comes back with the token: see `findByToken`. */
  createVisitor(shop: Shop): Account {
    return createAccount({ locale: shop.locale });
  }

  findMember(isWanted: (member: Account) => boolean): Account | undefined {
    return [...this.accounts.values()].find((account) => account.isMember && isWanted(account));
  }

  findByEmail(email: unknown): Account | undefined {
    const wanted = String(email ?? '')
      .trim()
      .toLowerCase();
    return wanted ? this.findMember((member) => member.email.toLowerCase() === wanted) : undefined;
  }

  findByPhone(countryCode: unknown, number: unknown): Account | undefined {
    const wanted = `${String(countryCode ?? '')}${String(number ?? '')}`.replace(/\D/g, '');
    return wanted
      ? this.findMember(({ phone }) => phone != null && phone.CountryCode + phone.Number === wanted)
      : undefined;
  }

  /**
   * A visitor's token holds its id, so that a bag can be started anew after the marketplace was
   * restarted. A member's token follows from the password: changing it ends the other sessions.
   */
  getToken({ id, isMember, password, endedSessions }: Account): string {
    if (!isMember) {
      return `visitor.${id}` + (endedSessions ? `.${endedSessions}` : '');
    }
    const seal = createHash('sha256').update(`${id}\n${password}\n${endedSessions}`).digest('hex');
    return `member.${id}.${seal.slice(0, 32)}`;
  }

  /** As after some weeks: the token is good no longer, and its user has to sign in anew. */
  endSession(token: string): void {
    const account = this.accounts.get(token.split('.')[1] ?? '');
    if (account) {
      account.endedSessions += 1;
    }
  }

  /** Nothing for a token that is not, or no longer, valid. */
  findByToken(token: string, shop: Shop): Account | undefined {
    const [kind, id = ''] = token.split('.');
    const account = this.accounts.get(id);
    if (account) {
      return this.getToken(account) === token ? account : undefined;
    }
    return kind === 'visitor' && /^[\w-]{8,64}$/.test(id)
      ? this.add(createAccount({ id, locale: shop.locale }))
      : undefined;
  }

  findOrder(id: string): { account: Account; order: Order } | undefined {
    for (const account of this.accounts.values()) {
      const order = account.orders.find((entry) => entry.id.toLowerCase() === id.toLowerCase());
      if (order) {
        return { account, order };
      }
    }
    return undefined;
  }

  findVoucher(code: string): GiftVoucher | undefined {
    const wanted = code.replace(/-/g, '').toUpperCase();
    const isWanted = (voucher: GiftVoucher) => voucher.code.replace(/-/g, '') === wanted;
    const bought = [...this.accounts.values()]
      .flatMap(({ orders }) => orders)
      .flatMap(({ lines }) => lines)
      .flatMap(({ vouchers }) => vouchers ?? []);
    return [...this.promotionalVouchers, ...bought].find(isWanted);
  }

  /** What a visitor put into the bag comes along when signing in. */
  takeOverBasket(from: Account, to: Account) {
    if (from === to || from.isMember) {
      return;
    }
    for (const line of from.basket) {
      const known = to.basket.find(({ variantId }) => variantId === line.variantId);
      if (!known) {
        to.basket.push(line);
      }
    }
    from.basket = [];
  }
}

export function getHomeShop(account: Account): Shop {
  return SHOPS.get(account.locale) ?? SHOPS.get('sg')!;
}

/** Changes the balance and notes it in the history; a negative amount spends. */
export function moveCredits(
  account: Account,
  amount: number,
  description: string,
  isReturned = false,
) {
  if (amount === 0) {
    return;
  }
  account.credits += amount;
  account.creditMoves.unshift({
    type: amount < 0 ? 'used' : 'earned',
    points: Math.abs(amount),
    daysAgo: 0,
    description,
    isReturned,
  });
}

export const MOST_WINNINGS = 200;

/** What a player may still spend, in Singapore dollars. */
export function getWinnings({ campaign }: Account): number {
  const won = campaign.winnings.reduce((sum, { amount }) => sum + amount, 0);
  return Math.min(MOST_WINNINGS, won) - campaign.spent;
}
