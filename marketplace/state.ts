import { createHash, randomUUID } from 'node:crypto';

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
  guaranteeMonths?: number;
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

/** What the checkout steps have chosen so far. */
export interface CheckoutChoices {
  shippingAddressId?: number;
  billingAddressId?: number;
  paymentMethodId?: string;
  tenure?: number;
  couponCode?: string;
  useCredits?: boolean;
  campaignId?: string;
  cardId?: string;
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
  memberType: string | null;
  credits: number;
  basketId: number;
  basket: BasketLine[];
  wishlist: { productId: number; variantId: number | null }[];
  addresses: AddressEntry[];
  notifications: NotificationEntry[];
  coupons: CouponEntry[];
  cards: SavedCard[];
  checkout: CheckoutChoices;
  orders: Order[];
  sales: SellBackSale[];
  inviteCode: string;
}

export interface OrderLine {
  id: number;
  productId: number;
  variantId: number;
  quantity: number;
  /** In the order's own currency. */
  listAmount: number;
  saleAmount: number;
  sellbackId: number;
  returnId?: number;
  saleId?: number;
  voucherAmount?: number;
}

export interface Order {
  id: string;
  createdAt: number;
  locale: string;
  status: string;
  itemTotal: number;
  shippingTotal: number;
  guaranteeTotal: number;
  creditsUsed: number;
  discounts: { Code: string; Description: string; Amount: number; IsHidden: boolean }[];
  grandTotal: number;
  shippingAddress?: AddressEntry;
  billingAddress?: AddressEntry;
  phone: string;
  payment: { type: string; description: string; tenure?: number };
  transfer?: { reference: string; initial: string };
  deliveredAt?: number;
  deliveryTimes: Record<string, string>;
  lines: OrderLine[];
  laybyPaid?: number;
}

export interface SellBackSale {
  id: number;
  type: 'SellBack' | 'SellToUs';
  status: 'Submitted' | 'Offered' | 'Accepted' | 'Cancelled' | 'Returning';
  sellbackId: number;
  productId: number;
  condition: string;
  credit: number;
  createdAt: number;
  shipmentType: string;
  addressId: number | null;
  date: string;
  time: string;
}

export function createAccount(fields: Partial<Account> = {}): Account {
  const id = fields.id ?? randomUUID();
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
    memberType: null,
    credits: 0,
    basketId: 1 + (createHash('sha256').update(id).digest().readUInt32BE(0) % 9_000_000),
    basket: [],
    wishlist: [],
    addresses: [],
    notifications: [],
    coupons: [],
    cards: [],
    checkout: {},
    orders: [],
    sales: [],
    inviteCode: id.replace(/\W/g, '').slice(0, 8).toUpperCase(),
    ...fields,
  };
}

/** Everything that changes while the marketplace runs. Each server has its own. */
export class MarketplaceState {
  private readonly accounts = new Map<string, Account>();
  private lastId = 50_000;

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
  getToken(account: Account): string {
    if (!account.isMember) return `visitor.${account.id}`;
    const seal = createHash('sha256').update(`${account.id}\n${account.password}`).digest('hex');
    return `member.${account.id}.${seal.slice(0, 32)}`;
  }

  /** Nothing for a token that is not, or no longer, valid. */
  findByToken(token: string, shop: Shop): Account | undefined {
    const [kind, id = ''] = token.split('.');
    const account = this.accounts.get(id);
    if (account) return this.getToken(account) === token ? account : undefined;
    return kind === 'visitor' && /^[\w-]{8,64}$/.test(id)
      ? this.add(createAccount({ id, locale: shop.locale }))
      : undefined;
  }

  /** What a visitor put into the bag comes along when signing in. */
  takeOverBasket(from: Account, to: Account) {
    if (from === to || from.isMember) return;
    for (const line of from.basket) {
      const known = to.basket.find(({ variantId }) => variantId === line.variantId);
      if (!known) to.basket.push(line);
    }
    from.basket = [];
  }
}

export function getHomeShop(account: Account): Shop {
  return SHOPS.get(account.locale) ?? SHOPS.get('sg')!;
}
