/*
 * Builds the accounts that exist from the start: a demo member with something on every page, a
 * second member with a campaign and credits, and a third who has only a phone number. Addresses,
 * notifications, coupons and the two wishlist pools are set up once when the module loads, and the
 * builders put them together into seeds. In the demo member, orders come first, because sales,
 * returns and credits are all worked out from them.
 */
import type { AccountSeed, AddressEntry, CouponEntry, NotificationEntry } from '../state';
import { buildKnownCredits, THANKS } from './knownCredits';
import { buildKnownOrders, buildKnownReturns } from './knownOrders';
import { buildKnownSales } from './knownSales';
import { PRODUCTS, isInStock } from './products';

/**
 * Also the base for OFFICE and for both addresses of the member "black", so a field changed here
 * changes there too unless they override it.
 */
const HOME: AddressEntry = {
  Id: 9001,
  Name: 'Clara Whitmore',
  Line1: '18 Nassim Crescent',
  Line2: '#07-02',
  Line3: '',
  TownOrCity: 'Singapore',
  StateOrCounty: '',
  PostalCode: '258421',
  IdentityNumber: '',
  CountryId: 1,
  ContactNumber: { Number: '81234567', CountryCode: '65' },
};

/**
 * The spread has to come first, because the fields after it replace those of HOME. Name, city,
 * country and phone stay the same.
 */
const OFFICE: AddressEntry = {
  ...HOME,
  Id: 9002,
  Line1: '5 Battery Walk',
  Line2: 'Level 21',
  PostalCode: '049910',
};

// prettier-ignore
const NOTIFICATIONS: NotificationEntry[] = [
  { Title: 'Order: shipped today', Description: 'Your parcel has left the boutique.', LinkText: 'View', hoursAgo: 2, BannerUrl: 'parcel.webp', Read: false, MobileUrlLink: '/account/orders' },
  { Title: 'The Icons Edit: now open', Description: 'Handbags that outlast every season.', LinkText: 'Shop now', hoursAgo: 7, BannerUrl: 'icons.webp', Read: false, MobileUrlLink: '/events/the-icons-edit' },
  { Title: 'Credits: SGD 120 added to your account', Description: 'With our thanks.', LinkText: 'See credits', hoursAgo: 26, BannerUrl: 'credits.webp', Read: false, MobileUrlLink: '/account/credits' },
  { Title: 'New arrivals from Valmorane', Description: 'Twelve bags, three colours.', LinkText: 'Discover', hoursAgo: 74, BannerUrl: 'valmorane.webp', Read: true, MobileUrlLink: '/designers/valmorane' },
  { Title: 'Wishlist: a piece you love costs less', Description: 'See what changed.', LinkText: 'View', hoursAgo: 140, BannerUrl: 'wishlist.webp', Read: true, MobileUrlLink: '/account/wishlist' },
];

// prettier-ignore
const COUPONS: CouponEntry[] = [
  { code: 'CLARA15', description: '15% off your next order from SGD 500', percentOff: 15, minimum: 500, expiresInDays: 21, isExclusive: true },
  { code: 'ATELIER20', description: '20% off one order from SGD 1,000', percentOff: 20, minimum: 1000, expiresInDays: 12, isExclusive: true },
];

/**
 * The wishlists take pieces by position: 3 to 8 for the demo member and 20 to 23 for "black".
 * Reordering PRODUCTS or selling out a bag therefore changes what they hold, and a shorter list
 * simply gives fewer wishes.
 */
const BAGS = PRODUCTS.filter((product) => product.category.id === 10 && isInStock(product));
/**
 * At least three variants must be in stock. The demo wishlist reads the first two entries without
 * a check, so PRODUCTS has to keep two such shoes, or building the member throws.
 */
const SHOES = PRODUCTS.filter(
  ({ category, variants }) =>
    category.id === 11 && variants.filter(({ quantity }) => quantity > 0).length > 2,
);
/**
 * A null variant is a wish without a chosen size; the demo member's last wish names one that is in
 * stock.
 */
const toWish = ({ id }: { id: number }) => ({ productId: id, variantId: null });

/** The member with something on every page. Each `copy` above 0 has its own address and orders. */
export function buildDemoMember(copy = 0): AccountSeed {
  const id = copy > 0 ? `demo${copy}` : 'demo';
  // The second argument keeps copies apart: it is 0 for the plain member and 20,000 for copy 2.
  const orders = buildKnownOrders(HOME, copy * 10_000);
  // Sales refer to the orders just built, and the credits below need both, so this sequence can't
  // be swapped.
  const sales = buildKnownSales(orders);
  return {
    id,
    isMember: true,
    email: `${id}@corvane.test`,
    password: 'corvane',
    firstName: 'Clara',
    lastName: 'Whitmore',
    gender: 'Female',
    dateOfBirth: '1988-05-14T00:00:00',
    phone: { Number: String(81234567 + copy), CountryCode: '65', CountryIsoCode: 'SG' },
    isPhoneVerified: true,
    isEmailVerified: true,
    wishlist: [
      ...BAGS.slice(3, 9).map(toWish),
      toWish(SHOES[0]!),
      { productId: SHOES[1]!.id, variantId: SHOES[1]!.variants.find((one) => one.quantity)!.id },
    ],
    addresses: [{ ...HOME }, { ...OFFICE }],
    notifications: NOTIFICATIONS.map((entry) => ({ ...entry })),
    coupons: COUPONS,
    creditMoves: buildKnownCredits(orders, sales),
    orders,
    returns: buildKnownReturns(orders),
    sales,
    cards: [
      {
        Id: '8315900000000001',
        BinNumber: '411111',
        CardLastFourDigits: '1111',
        ExpiryMonth: '03',
        ExpiryYear: '2030',
        PaymentMethodId: 'visa',
      },
    ],
  };
}

/** People who can sign in from the start; the password of all of them is "corvane". */
export function createKnownMembers(): AccountSeed[] {
  // Each call builds the list anew, so the campaign win of "black" is dated at the moment of the
  // call, while notifications and credits count back in hours or days.
  return [
    buildDemoMember(),
    {
      id: 'black',
      isMember: true,
      email: 'black@corvane.test',
      password: 'corvane',
      firstName: 'Edmund',
      lastName: 'Harcastle',
      gender: 'Male',
      dateOfBirth: '1975-11-02T00:00:00',
      isEmailVerified: true,
      memberType: 'Black',
      wishlist: BAGS.slice(20, 24).map(toWish),
      addresses: [
        { ...HOME, Id: 9003, Name: 'Edmund Harcastle', Line1: '2 Cluny Rise' },
        {
          ...HOME,
          Id: 9004,
          Name: 'Edmund Harcastle',
          Line1: 'The Boathouse, 14 Ocean Drive, Sentosa Cove',
          Line2: '',
        },
      ],
      campaign: {
        attempts: 2,
        winnings: [{ amount: 40, time: 9_864, wonAt: Date.now() }],
        spent: 0,
        isApplied: false,
      },
      notifications: NOTIFICATIONS.slice(1, 3).map((entry) => ({ ...entry })),
      coupons: COUPONS.slice(0, 1),
      creditMoves: [
        THANKS,
        { type: 'earned', points: 500, daysAgo: 45, description: 'E-gift card' },
        { type: 'earned', points: 2000, daysAgo: 340, description: 'E-gift card' },
      ],
    },
    {
      id: 'phone',
      isMember: true,
      password: 'corvane',
      firstName: 'Mei',
      lastName: 'Tanaka',
      phone: { Number: '91234567', CountryCode: '65', CountryIsoCode: 'SG' },
      isPhoneVerified: true,
    },
  ];
}
