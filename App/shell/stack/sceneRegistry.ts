/*
 * Finds the screen component for a route name, loading its code on first use. The type of SCENES
 * demands a loader for every route name, and a screen that asks for no prop its route lacks.
 * loadScene runs the loader and keeps the result in the loaded map, which findLoadedScene reads
 * without waiting, so a caller can draw a known screen at once and await the others. loadAllScenes
 * fills the same map ahead of need by way of loadScene.
 */
import type { JSXElementConstructor } from 'react';
import { HomeScreen } from '../../home/HomeScreen';
import type { RouteName, RouteProps } from '../routes/RouteProps';
import type { SceneProps, ScreenProps } from '../screen/SceneProps';

/**
 * The common type in which the screens of all routes are handed out. Which name belongs to which
 * component is no longer in the type, so the caller must pass the route whose name it loaded.
 */
export type Scene = JSXElementConstructor<RouteProps & SceneProps>;

/** A screen fits its route when it asks for nothing that the route doesn't carry. */
type Loader<Name extends RouteName> = () => Promise<JSXElementConstructor<ScreenProps<Name>>>;

/**
 * The screen of each route: the only place that imports screens. The first page comes with the app,
 * the others when they are first opened.
 */
const SCENES: { [Name in RouteName]: Loader<Name> } = {
  // Comes from the import at the top, so there is nothing to wait for; it is async to fit the type
  // of the other loaders. As the map below starts with home, loadScene doesn't get as far as
  // calling it.
  home: async () => HomeScreen,
  // The import starts when the loader is called, not when this table is built. It gives the whole
  // module, from which the component is picked by name. The path has to be a literal, since the
  // bundler finds the modules to include by reading it.
  notificationList: () =>
    import('../../home/NotificationListScreen').then((file) => file.NotificationListScreen),
  marketingStaticScreen: () =>
    import('../../home/MarketingStaticScreen').then((file) => file.MarketingStaticScreen),
  marketingWebScreen: () =>
    import('../../home/MarketingWebScreen').then((file) => file.MarketingWebScreen),
  browseScreen: () => import('../browser/BrowseScreen').then((file) => file.BrowseScreen),
  productListing: () =>
    import('../../catalogue/ProductListingScreen').then((file) => file.ProductListingScreen),
  genericLink: () =>
    import('../../catalogue/GenericLinkScreen').then((file) => file.GenericLinkScreen),

  eventListing: () =>
    import('../../catalogue/events/EventListingScreen').then((file) => file.EventListingScreen),
  eventDetail: () =>
    import('../../catalogue/events/EventDetailScreen').then((file) => file.EventDetailScreen),
  filter: () => import('../../catalogue/filter/FilterScreen').then((file) => file.FilterScreen),
  search: () => import('../../catalogue/search/SearchScreen').then((file) => file.SearchScreen),
  // The key has to be the route's name, while file and export may be called otherwise, as here:
  // boutiqueListing opens BoutiqueListScreen.
  boutiqueListing: () =>
    import('../../catalogue/boutiques/BoutiqueListScreen').then((file) => file.BoutiqueListScreen),
  boutiqueDetail: () =>
    import('../../catalogue/boutiques/BoutiqueDetailScreen').then(
      (file) => file.BoutiqueDetailScreen,
    ),
  designer: () =>
    import('../../catalogue/designers/DesignerScreen').then((file) => file.DesignerScreen),
  searchResult: () =>
    import('../../catalogue/search/SearchResultScreen').then((file) => file.SearchResultScreen),
  wishProductListing: () =>
    import('../../checkout/favourites/WishProductListingScreen').then(
      (file) => file.WishProductListingScreen,
    ),
  recentlySoldListScreen: () =>
    import('../../catalogue/recentlySold/RecentlySoldListScreen').then(
      (file) => file.RecentlySoldListScreen,
    ),
  cameraKit: () =>
    import('../../catalogue/camera/ImageSearchCameraScreen').then(
      (file) => file.ImageSearchCameraScreen,
    ),
  imageSearchResult: () =>
    import('../../catalogue/imageSearch/ImageSearchResultScreen').then(
      (file) => file.ImageSearchResultScreen,
    ),

  productDetail: () =>
    import('../../product/ProductDetailScreen').then((file) => file.ProductDetailScreen),
  gallery: () => import('../../product/GalleryScreen').then((file) => file.GalleryScreen),
  sizeChart: () => import('../../product/SizeChartScreen').then((file) => file.SizeChartScreen),

  login: () => import('../../account/signIn/LoginScreen').then((file) => file.LoginScreen),
  forgotPassword: () =>
    import('../../account/signIn/ForgotPasswordScreen').then((file) => file.ForgotPasswordScreen),
  profile: () => import('../../account/profile/ProfileScreen').then((file) => file.ProfileScreen),
  profileDetail: () =>
    import('../../account/profile/ProfileDetailScreen').then((file) => file.ProfileDetailScreen),
  changePassword: () =>
    import('../../account/profile/ChangePasswordScreen').then((file) => file.ChangePasswordScreen),
  credit: () => import('../../account/credits/CreditScreen').then((file) => file.CreditScreen),
  qrCode: () => import('../../account/profile/QrCodeScreen').then((file) => file.QrCodeScreen),
  verifyMobileNumber: () =>
    import('../../account/signIn/VerifyMobileNumberScreen').then(
      (file) => file.VerifyMobileNumberScreen,
    ),
  linkAccount: () =>
    import('../../account/signIn/LinkAccountScreen').then((file) => file.LinkAccountScreen),
  mobileRegCompletion: () =>
    import('../../account/signIn/MobileRegistrationCompletionScreen').then(
      (file) => file.MobileRegistrationCompletionScreen,
    ),
  setPassword: () =>
    import('../../account/signIn/SetPasswordScreen').then((file) => file.SetPasswordScreen),
  giftCardDetail: () =>
    import('../../account/giftCards/GiftCardDetailScreen').then(
      (file) => file.GiftCardDetailScreen,
    ),
  giftCardShare: () =>
    import('../../account/giftCards/GiftCardShareScreen').then((file) => file.GiftCardShareScreen),

  cart: () => import('../../checkout/bag/CartScreen').then((file) => file.CartScreen),

  // Two routes with one screen: addressBook and selectAddress load the same component, each under
  // its own key in the map. A change to that screen affects both, and its props have to fit what
  // either route carries.
  addressBook: () =>
    import('../../checkout/addresses/SelectAddressScreen').then((file) => file.SelectAddressScreen),
  selectAddress: () =>
    import('../../checkout/addresses/SelectAddressScreen').then((file) => file.SelectAddressScreen),
  editAddress: () =>
    import('../../checkout/addresses/EditAddressScreen').then((file) => file.EditAddressScreen),

  checkout: () => import('../../checkout/steps/CheckoutScreen').then((file) => file.CheckoutScreen),
  payment: async () => {
    // Takes the first result alone; the second is wanted for its effect, as loadScene stores it in
    // the map. When either fails, so does the whole, and payment is not stored. The loader of
    // paymentResult must not call loadScene for payment in turn: neither would be in the map yet,
    // and the calls would go round without end.
    const [file] = await Promise.all([
      import('../../checkout/payment/PaymentScreen'),
      // A payment must not end on a page that can't be had, should the connection go meanwhile.
      loadScene('paymentResult'),
    ]);
    return file.PaymentScreen;
  },
  paymentResult: () =>
    import('../../checkout/payment/PaymentResultScreen').then((file) => file.PaymentResultScreen),

  orderListing: () =>
    import('../../orders/OrderListingScreen').then((file) => file.OrderListingScreen),
  orderDetail: () =>
    import('../../orders/OrderDetailScreen').then((file) => file.OrderDetailScreen),
  order: () => import('../../orders/OrderScreen').then((file) => file.OrderScreen),
  trackOrderScreen: () =>
    import('../../orders/tracking/TrackOrderScreen').then((file) => file.TrackOrderScreen),
  returnItem: () =>
    import('../../orders/returns/ReturnItemScreen').then((file) => file.ReturnItemScreen),
  refundMethod: () =>
    import('../../orders/returns/RefundMethodScreen').then((file) => file.RefundMethodScreen),
  arrangeCollection: () =>
    import('../../orders/returns/ArrangeCollectionScreen').then(
      (file) => file.ArrangeCollectionScreen,
    ),
  returnResult: () =>
    import('../../orders/returns/ReturnResultScreen').then((file) => file.ReturnResultScreen),
  returnInvoice: () =>
    import('../../orders/returns/ReturnInvoiceScreen').then((file) => file.ReturnInvoiceScreen),
  productCertificate: () =>
    import('../../orders/certificate/ProductCertificateScreen').then(
      (file) => file.ProductCertificateScreen,
    ),
  scanQr: () => import('../../orders/certificate/ScanQrScreen').then((file) => file.ScanQrScreen),

  sellBack: () => import('../../sellback/hub/SellBackScreen').then((file) => file.SellBackScreen),
  sellBackRequest: () =>
    import('../../sellback/request/SellBackRequestScreen').then(
      (file) => file.SellBackRequestScreen,
    ),
  sellBackRequestConfirm: () =>
    import('../../sellback/request/SellBackRequestConfirmScreen').then(
      (file) => file.SellBackRequestConfirmScreen,
    ),
  sellBackDetail: () =>
    import('../../sellback/detail/SellBackDetailScreen').then((file) => file.SellBackDetailScreen),
  sellBackInfo: () =>
    import('../../sellback/landing/SellBackInfoScreen').then((file) => file.SellBackInfoScreen),
  sellBackCondition: () =>
    import('../../sellback/catalogue/SellBackConditionScreen').then(
      (file) => file.SellBackConditionScreen,
    ),
  // Spelled with a small b, unlike its neighbours; the key has to match the route name letter by
  // letter.
  sellbackCatalogListing: () =>
    import('../../sellback/catalogue/SellbackCatalogListingScreen').then(
      (file) => file.SellbackCatalogListingScreen,
    ),
  sellLanding: () =>
    import('../../sellback/landing/SellLandingScreen').then((file) => file.SellLandingScreen),
  sellCatalogLandingScreen: () =>
    import('../../sellback/landing/SellCatalogLandingScreen').then(
      (file) => file.SellCatalogLandingScreen,
    ),

  whiteGlove: () =>
    import('../../consignment/whiteGlove/WhiteGloveScreen').then((file) => file.WhiteGloveScreen),
  whiteGloveFaq: () =>
    import('../../consignment/whiteGlove/WhiteGloveFaqScreen').then(
      (file) => file.WhiteGloveFaqScreen,
    ),
  whiteGloveBenefit: () =>
    import('../../consignment/whiteGlove/WhiteGloveBenefitScreen').then(
      (file) => file.WhiteGloveBenefitScreen,
    ),
  whiteGloveHowWork: () =>
    import('../../consignment/whiteGlove/WhiteGloveHowWorkScreen').then(
      (file) => file.WhiteGloveHowWorkScreen,
    ),
  whiteGloveForm: () =>
    import('../../consignment/whiteGlove/WhiteGloveFormScreen').then(
      (file) => file.WhiteGloveFormScreen,
    ),
  brandAccept: () =>
    import('../../consignment/whiteGlove/BrandAcceptScreen').then((file) => file.BrandAcceptScreen),
  salesList: () =>
    import('../../consignment/sales/SalesListScreen').then((file) => file.SalesListScreen),
  salesDetail: () =>
    import('../../consignment/sales/SalesDetailScreen').then((file) => file.SalesDetailScreen),
  salesArrangeReturn: () =>
    import('../../consignment/sales/SalesArrangeReturnScreen').then(
      (file) => file.SalesArrangeReturnScreen,
    ),
  salesArrangeReturnResult: () =>
    import('../../consignment/sales/SalesArrangeReturnResultScreen').then(
      (file) => file.SalesArrangeReturnResultScreen,
    ),
  salesOffer: () =>
    import('../../consignment/sales/SalesOfferScreen').then((file) => file.SalesOfferScreen),
  salesChangePrice: () =>
    import('../../consignment/sales/SalesChangePriceScreen').then(
      (file) => file.SalesChangePriceScreen,
    ),
  salesPayment: () =>
    import('../../consignment/sales/SalesPaymentScreen').then((file) => file.SalesPaymentScreen),

  loyalty: () => import('../../loyalty/programme/LoyaltyScreen').then((file) => file.LoyaltyScreen),
  loyaltyFAQ: () =>
    import('../../loyalty/programme/LoyaltyFAQScreen').then((file) => file.LoyaltyFAQScreen),
  referralScreen: () =>
    import('../../loyalty/giveaway/ReferralScreen').then((file) => file.ReferralScreen),
  game: () => import('../../Games/GameScreen').then((file) => file.GameScreen),
  gameHome: () => import('../../Games/GameHomeScreen').then((file) => file.GameHomeScreen),
  gameHistory: () => import('../../Games/GameHistoryScreen').then((file) => file.GameHistoryScreen),
  gameShare: () => import('../../Games/GameShareScreen').then((file) => file.GameShareScreen),
};

/**
 * Screens whose code is here, by route name. Nothing is taken out again, so a screen once loaded
 * stays for as long as the app runs. Home is put in at the start, which lets findLoadedScene
 * answer for the first page before any loadScene has run.
 */
const loaded = new Map<RouteName, Scene>([['home', HomeScreen as Scene]]);

/** The screen when its code is here already. */
export function findLoadedScene(name: RouteName): Scene | null {
  // Null means not loaded yet, not that the route has no screen.
  return loaded.get(name) ?? null;
}

/**
 * Gives the screen from the map, or runs its loader and rejects when that fails. Calls that
 * overlap each run the loader, as the map is filled at the end, but import() gives them the same
 * module and so the same component.
 */
export async function loadScene(name: RouteName): Promise<Scene> {
  const known = loaded.get(name);
  if (known) {
    return known;
  }
  // The cast drops the props of the single screen, since the name may be any route here; that they
  // fit was checked in SCENES.
  const scene = (await SCENES[name]()) as Scene;
  // Reached after a success only: a failed loader throws on the line above and leaves no entry, so
  // the next call for the name tries again.
  loaded.set(name, scene);
  return scene;
}

/** Where most visits go from the first page. */
const MAIN_ROAD: RouteName[] = [
  'productListing',
  'productDetail',
  'search',
  'cart',
  'profile',
  'login',
  'sellLanding',
];

/**
 * One after the other, to leave the connection to whatever the user is doing. A screen that can't be
 * had now is asked for again when it is opened.
 */
export async function loadAllScenes(): Promise<void> {
  // The names of the main road come up twice, as the keys of SCENES hold them too. The second time
  // the map answers at once or, if the first try failed, the screen is asked for again: a cart
  // that failed early gets another try when the keys reach it.
  for (const name of [...MAIN_ROAD, ...(Object.keys(SCENES) as RouteName[])]) {
    // Awaited inside the loop, so that the next import starts when this one has ended. The catch
    // turns a failure into undefined: one screen that can't be had doesn't stop those after it,
    // nor does it make the promise of the whole function reject.
    await loadScene(name).catch(() => undefined);
  }
}
