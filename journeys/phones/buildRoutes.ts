/*
 * Builds one sample of props for each route of the app, so that every screen can be opened in
 * turn. The caller supplies an order, items to sell back and a sale; ids and nested records are
 * taken from these, and the rest is fixed sample data. A table keyed by route name is filled first
 * and then turned into a list in the same order.
 */
import type { Order } from '../../App/core/common/types/Order';
import type { SellBackItem, SellBackSale } from '../../App/core/common/types/SellBack';
import type { RouteName, RouteProps } from '../../App/shell/routes/RouteProps';

/**
 * Ties the table to the list of route names: a new route without an entry, or an entry that lacks
 * a required prop, fails to compile. `name` is left out because it is the key.
 */
type Parameters = { [Name in RouteName]: Omit<RouteProps<Name>, 'name'> };

interface Samples {
  /** Of which something can be returned. */
  order: Order;
  /**
   * Handed on whole to the request screen, whereas of the sale below just the id is used.
   */
  itemsToSellBack: SellBackItem[];
  sale: SellBackSale;
}

/** Every route with what its screen would be opened with. */
export function buildRoutes({ order, itemsToSellBack, sale }: Samples): RouteProps[] {
  // The assertions are for the compiler alone. The order needs a first boutique with a first
  // shipment that holds an item; without them this throws here, while a missing id would pass on
  // as undefined.
  const orderId = order.Id!;
  const shipment = order.Boutiques![0].Shipments![0];
  const item = shipment.Items![0];
  const merchantOrderId = shipment.MerchantOrderId!;
  // Shared by the screens that deal with a phone number; those that come after the code was
  // entered spread it and add `Otp`.
  const number = { phoneNumber: '91234567', phoneCountryCode: '65', isoCode: 'SG' };
  const certificate = {
    orderId,
    orderMerchantId: merchantOrderId,
    productId: item.ProductId!,
    itemId: item.Id!,
  };
  // Names the same order, shipment and item as `returnInfo`, so the return screens get data that
  // fit together.
  const requestReturnData = {
    id: orderId,
    merchantOrderId,
    numberOfPackages: 1,
    items: [{ ItemId: item.Id, ReasonId: 1 }],
  };
  // The same object goes to several return screens, not a copy to each. A screen that changed it
  // would change what the next one is opened with.
  const returnInfo = {
    MerchantOrderId: merchantOrderId,
    ShipmentId: shipment.ShipmentId,
    Items: shipment.Items,
    CanSendIn: true,
  };
  const refundMethod = { MethodName: 'Credits', DisplayMethodName: 'Credits', Items: [] };
  const women = { path: '/women' };
  // Stands in for the callbacks that some routes take among their props.
  const doNothing = () => {};
  const parameters: Parameters = {
    home: {},
    notificationList: { isOpenDirectly: true },
    marketingStaticScreen: {},
    marketingWebScreen: { shortUri: '/about-us', title: 'About Us' },
    browseScreen: { html: '<p>Terms</p>' },

    productListing: {},
    genericLink: { url: '/women', title: 'WOMEN' },
    eventListing: {},
    eventDetail: { event: { Url: 'new-season', Title: 'New Season' } },
    filter: { termName: 'designer', fetchOptions: women, onFacetApplied: doNothing },
    search: {},
    boutiqueListing: {},
    boutiqueDetail: { boutiqueName: 'Corvane Outlet', boutiqueUrl: '/boutique/corvane-outlet' },
    designer: {},
    searchResult: { searchBoxDisplayText: 'bag', fetchOptions: { path: '/search', query: 'bag' } },
    wishProductListing: {},
    recentlySoldListScreen: {},
    cameraKit: {},
    imageSearchResult: { image: 'file:///bag.jpg', boutiqueName: 'Bags' },

    productDetail: { productId: 1200196 },
    gallery: { images: ['a.jpg'], pixels: { width: 500, height: 500 }, initialPage: 0 },
    sizeChart: {},

    login: {},
    forgotPassword: {},
    profile: {},
    profileDetail: {},
    changePassword: { loginMethod: 'Email' },
    credit: {},
    qrCode: { code: '1234' },
    verifyMobileNumber: number,
    linkAccount: { ...number, Otp: '123456' },
    mobileRegCompletion: {
      Otp: '123456',
      phoneNumber: '91234567',
      phoneCountry: { isoCode: 'SG', telpCountry: '65' },
    },
    setPassword: { ...number, Otp: '123456' },
    giftCardDetail: { orderId, item },
    giftCardShare: { giftCard: { Id: 1, Code: 'A1' }, updateLostFocusParent: doNothing },

    cart: {},
    addressBook: { isSelectingView: false },
    selectAddress: {},
    editAddress: {},
    checkout: {},
    payment: {},
    paymentResult: { paymentResult: { orderId } },

    orderListing: {},
    orderDetail: { orderId },
    order: {},
    trackOrderScreen: { shipment },
    returnItem: { orderId, shipment, returnInfo },
    refundMethod: { returnInfo, requestReturnData, refundMethods: [refundMethod] },
    arrangeCollection: { returnInfo, requestReturnData, refundMethod },
    returnResult: { returnResult: { ReferenceNumber: 'RTN1', CollectionType: 'Send In' }, item },
    returnInvoice: { returnInvoice: { ReferenceNumber: 'RTN1' } },
    productCertificate: certificate,
    scanQr: {},

    sellBack: {},
    sellBackRequest: { items: itemsToSellBack },
    sellBackRequestConfirm: {},
    sellBackDetail: { resourceId: sale.Id! },
    sellBackInfo: {},
    sellBackCondition: {},
    sellbackCatalogListing: {},
    sellLanding: {},
    sellCatalogLandingScreen: {},

    whiteGlove: {},
    whiteGloveFaq: {},
    whiteGloveBenefit: {},
    whiteGloveHowWork: {},
    whiteGloveForm: {},
    brandAccept: {},
    salesList: {},
    salesDetail: { salesRequestId: 3001 },
    salesArrangeReturn: { salesRequestId: 3005 },
    salesArrangeReturnResult: {},
    salesOffer: {
      salesRequestId: 3001,
      currencyCode: 'SGD',
      consignmentSellingPrice: 900,
      takeBackValue: 700,
    },
    salesChangePrice: { salesRequestId: 3002, salesSellPrice: [{ selling_price: 900 }] },
    salesPayment: { salesRequestId: 3003, currencyCode: 'SGD', needRefreshDetail: doNothing },

    loyalty: {},
    loyaltyFAQ: {},
    referralScreen: { info: { id: 'mdg' } },
    gameHome: { type: 'speed', info: { id: 'speed' } },
    game: { campaignId: 'speed' },
    gameHistory: {},
    gameShare: {},
  };
  // `Object.entries` loses the tie between a name and its props, hence the cast; the table's type
  // has already checked each pair. An entry such as `home: {}` becomes `{ name: 'home' }`. The
  // values are spread after the name and would overwrite it, which the omitted `name` in the type
  // rules out.
  return Object.entries(parameters).map(([name, values]) => ({ name, ...values }) as RouteProps);
}
