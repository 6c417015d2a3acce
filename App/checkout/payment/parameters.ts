import type { ApiError } from '../../core/common/types/ApiError';
import type {
  Checkout,
  Checkout3DSInput,
  DeliveryInstruction,
  PostCheckoutResponse,
} from '../../core/common/types/Checkout';
import type { Identifier } from '../../core/common/types/Identifier';
import type { RootState } from '../../core/store/types';

/** The order that is being paid. */
export interface PaymentOrderRef {
  orderId?: Identifier;
  redirectForThree3ds?: boolean;
  redirectForPayment?: boolean;
  isOfflinePayment?: boolean;
  paidInFullWithCredits?: boolean;
}

/** What is known of a payment before the server is asked how that stands, and mostly told to it. */
export interface PaymentEvidence {
  /** The bank's answer about the card holder, or the id of a charge that the app has made. */
  check?: Checkout3DSInput;
  /** Of the provider on whose page it was paid. */
  transactionNumber?: string;
  /** That provider has told the shopper that nothing was paid. */
  isDeclined?: boolean;
}

/** What is posted to the hosted gateway at `url`; `buildGatewayParameters` makes it of an answer. */
export interface GatewayParameters {
  bu_code?: string;
  country_code?: string;
  datetime?: string;
  platform_name?: string;
  txn_ref_no?: string;
  signature?: string;
  /** The gateway, or the page of an instalment provider. */
  url?: string;
}

/** What the app's own card pages show and confirm. */
export interface StripeFormData {
  accepted_cards: (string | null)[] | null;
  /** As a money text. */
  total: string;
  is_saved_cards: boolean;
  payment_method_id: string | null;
  payer_name?: string;
}

export interface PaymentParameters extends GatewayParameters {
  /** One of PaymentProviderName; absent for the hosted gateway. */
  provider?: string;
  /** The answer to the order's post. A new Stripe card has no order yet, only `RedirectFor3DS`. */
  ThreeDSData?: PostCheckoutResponse;
  paymentResult?: PaymentOrderRef | null;
  stripeFormData?: StripeFormData;
  /** Contact number, channel, delivery wishes and identity number, for posting the order here. */
  phoneNumber?: string;
  platform?: string;
  instruction?: DeliveryInstruction[];
  idNumber?: string;
  /** The bag as it stood at checkout, for the result's usage report. */
  cartData?: RootState['cart'];
  /** As the shopper has agreed to pay for it. */
  checkout?: Checkout;
  /** iOS keeps the spinner over pages that only pass on to the next one. */
  isUseLoadingHandler?: boolean;
  selectedPaymentGroupType?: string;
  selectedBankCode?: string;
  on3DSPaymentError?: (message: string) => void;
  onConfirmCheckoutError?: (message: string) => void;
  onStartCheckoutError?: (error: ApiError) => void;
  onSetPaymentError?: (error: ApiError) => void;
  /** Marks a later instalment of an order: nothing is confirmed, the opener reloads the order. */
  onLaybyPaymentCompleted?: (isDeclined?: boolean) => void;
}

export interface PaymentResultParameters {
  paymentResult?: PaymentOrderRef | null;
  cartData?: RootState['cart'];
  /** The server has refused to confirm the order. */
  confirmError?: boolean;
  /** Its reason. */
  confirmErrorCode?: string;
  /** Nobody knows yet whether the order was paid: the page asks, with this, until somebody does. */
  evidence?: PaymentEvidence;
}
