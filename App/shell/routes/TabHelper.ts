/*
 * Decides from a route's name whether the tab bar is shown; a name that is not listed shows it.
 * The names are those of routes, not screen keys, as in 'mobileRegCompletion'.
 */
import { GridLayout } from '../../core/common/GridLayout';

const WITHOUT_TAB_BAR = [
  'checkout',
  'productDetail',
  'filter',
  'login',
  'forgotPassword',
  'payment',
  'paymentResult',
  'browseScreen',
  'selectAddress',
  'editAddress',
  'gallery',
  'qrCode',
  'returnItem',
  'returnResult',
  'returnInvoice',
  'sizeChart',
  'search',
  'refundMethod',
  'arrangeCollection',
  'salesArrangeReturn',
  'salesOffer',
  'salesChangePrice',
  'salesPayment',
  'salesArrangeReturnResult',
  'verifyMobileNumber',
  'linkAccount',
  'mobileRegCompletion',
  'setPassword',
  'whiteGloveForm',
  'marketingStaticScreen',
  'giftCardDetail',
  'cameraKit',
  'imageSearchResult',
  'referralScreen',
  'sellBackCondition',
  'productCertificate',
  'scanQr',
  'game',
  'gameHome',
  'gameHistory',
  'gameShare',
  'trackOrderScreen',
];

/**
 * Built once, when the module loads, so a later change of isTablet has no effect. Tablets keep the
 * tab bar on 'sellBackRequest' and 'sellBackDetail'.
 */
const screensWithoutMainTab = [
  ...WITHOUT_TAB_BAR,
  ...(GridLayout.isTablet
    ? ['sellBackRequestConfirm']
    : ['sellBackRequest', 'sellBackDetail', 'sellBackRequestConfirm']),
];

export const TabHelper = {
  screensWithoutMainTab,
  isShowTabBar: (routeName: string) => !screensWithoutMainTab.includes(routeName),
};
