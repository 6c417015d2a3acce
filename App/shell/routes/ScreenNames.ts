/**
 * Keeps the list of screen keys and derives from it both the types and the lookup table of route
 * names. The list is declared "as const" because ScreenKey is read from its literal values;
 * without that the type would widen to string. A new screen is added here, and also in the table
 * of renamed ones if its route name differs from its key.
 */
const names = [
  'home',
  'homeEx',
  'productListing',
  'productDetail',
  'eventListing',
  'eventDetail',
  'filter',
  'search',
  'login',
  'boutiqueListing',
  'boutiqueDetail',
  'designer',
  'cart',
  'profile',
  'profileDetail',
  'searchResult',
  'forgotPassword',
  'orderListing',
  'orderDetail',
  'wishProductListing',
  'recentlySoldListScreen',
  'changePassword',
  'browseScreen',
  'checkout',
  'addressBook',
  'selectAddress',
  'editAddress',
  'payment',
  'paymentResult',
  'credit',
  'genericLink',
  'gallery',
  'qrCode',
  'returnItem',
  'returnResult',
  'returnInvoice',
  'order',
  'sizeChart',
  'whiteGlove',
  'whiteGloveFaq',
  'whiteGloveBenefit',
  'whiteGloveHowWork',
  'whiteGloveForm',
  'brandAcceptScreen',
  'refundMethod',
  'arrangeCollection',
  'sellBack',
  'sellBackRequest',
  'sellBackRequestConfirm',
  'sellBackDetail',
  'sellBackInfo',
  'sellBackCondition',
  'salesArrangeReturn',
  'salesArrangeReturnResult',
  'salesOffer',
  'salesList',
  'salesDetail',
  'salesChangePrice',
  'salesPayment',
  'sellbackCatalogListing',
  'sellLanding',
  'loyalty',
  'loyaltyFAQ',
  'verifyMobileNumber',
  'linkAccount',
  'mobileRegistrationCompletionScreen',
  'setPassword',
  'notificationList',
  'marketingStaticScreen',
  'giftCardDetail',
  'giftCardShare',
  'cameraKit',
  'imageSearchResult',
  'albums',
  'referralScreen',
  'productCertificate',
  'scanQr',
  'game',
  'gameHome',
  'gameHistory',
  'gameShare',
  'trackOrderScreen',
  'marketingWebScreen',
  'sellCatalogLandingScreen',
] as const;

export type ScreenKey = (typeof names)[number];

/** Two routes are known by another name than their key; links and lists compare the name. */
const renamed = {
  brandAcceptScreen: 'brandAccept',
  mobileRegistrationCompletionScreen: 'mobileRegCompletion',
} as const;

type Renamed = typeof renamed;

/**
 * The renamed keys are taken out and their names put in: 'brandAccept' is a RouteName,
 * 'brandAcceptScreen' is not.
 */
export type RouteName =
  | Exclude<ScreenKey, keyof Renamed>
  | Renamed[keyof Renamed];

type ScreenNameTable = {
  readonly [Key in ScreenKey]: Key extends keyof Renamed ? Renamed[Key] : Key;
};

/**
 * The renamed pairs are spread last so that they replace the plain ones. Object.fromEntries loses
 * the literal keys, hence the cast, which the compiler does not check against the values.
 */
export const ScreenNames = {
  ...Object.fromEntries(names.map((name) => [name, name])),
  ...renamed,
} as ScreenNameTable;
