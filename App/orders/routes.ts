import type { NoParameters } from '../shell/routes/RouteProps';

export interface OrderRoutes {
  orderListing: NoParameters;
  orderDetail: NoParameters;
  order: NoParameters;
  trackOrderScreen: NoParameters;
  returnItem: NoParameters;
  refundMethod: NoParameters;
  arrangeCollection: NoParameters;
  returnResult: NoParameters;
  returnInvoice: NoParameters;
  productCertificate: NoParameters;
  scanQr: NoParameters;
}
