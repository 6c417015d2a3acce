import type { NoParameters } from '../shell/routes/RouteProps';

export interface CheckoutRoutes {
  cart: { isFromDeeplink?: boolean; nextDestination?: 'checkout' };

  addressBook: NoParameters;
  selectAddress: NoParameters;
  editAddress: NoParameters;

  checkout: NoParameters;
  payment: NoParameters;
  paymentResult: NoParameters;
}
