import type { Address } from '../core/common/types/Address';
import type { PaymentParameters, PaymentResultParameters } from './payment/parameters';
import type { CheckoutParameters } from './steps/parameters';

/** Why the addresses are open; the list hands this on to the editor. */
interface AddressPurpose {
  /** An address is being chosen (the default); false: the address book is being managed. */
  isSelectingView?: boolean;
  /** A new address becomes the checkout's at once. */
  isFromCheckout?: boolean;
  /** The checkout's billing address is meant, not its shipping address. */
  billing?: boolean;
}

interface AddressListParameters extends AddressPurpose {
  /** Ticked at first, and handed back when the list doesn't hold the choice. */
  selectedAddress?: Address;
  /** Takes the choice instead of the checkout. */
  onAddressSelected?: (address: Address | undefined) => void;
}

export interface CheckoutRoutes {
  cart: { isFromDeeplink?: boolean; nextDestination?: 'checkout' };

  addressBook: AddressListParameters;
  selectAddress: AddressListParameters;
  editAddress: AddressPurpose & {
    /** The address to change; without one a new address is entered. */
    address?: Address;
  };

  checkout: CheckoutParameters;
  payment: PaymentParameters;
  paymentResult: PaymentResultParameters;
}
