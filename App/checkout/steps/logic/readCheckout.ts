/*
 * Brings the server's checkout into a shape that the steps can use without checking each list, and
 * answers small questions about it. readCheckout comes first; the helpers below take its result
 * and read addresses, totals and boutiques from it. isAwaitingServer looks at the store's request
 * flags instead.
 */
import { getEntries } from '../../../core/common/getEntries';
import { getText } from '../../../core/common/getText';
import type {
  Checkout,
  CheckoutBoutique,
  PaymentGroup,
  PaymentMethod,
} from '../../../core/common/types/Checkout';
import type { CheckoutState } from '../../../core/store/CheckoutActions';
import { getCountry } from '../../../core/store/StoreAccessors';
import { isHasUSExtraPolicy, isVoucherOnlyBoutique } from '../../../core/utils/productRules';

/**
 * Trims each text and then drops the empty ones, so [' VISA ', ' '] becomes ['VISA'].
 */
const readTextList = (list?: string[]) =>
  getEntries(list)
    .map((text) => getText(text).trim())
    .filter(Boolean);

const readMethod = (method: PaymentMethod): PaymentMethod => ({
  ...method,
  Name: getText(method.Name),
  Icons: readTextList(method.Icons),
  Tenures: getEntries(method.Tenures),
});

const readGroup = (group: PaymentGroup): PaymentGroup => ({
  ...group,
  Name: getText(group.Name),
  Message: getText(group.Message),
  GroupInfoMessage: getText(group.GroupInfoMessage),
  PaymentMethods: getEntries(group.PaymentMethods).map(readMethod),
});

/**
 * Keyed by the answer object itself, so the same answer gives the same result object and
 * comparisons by identity hold. The weak keys let an answer be freed once nothing else holds it.
 */
const alreadyRead = new WeakMap<Checkout, Checkout>();

/** The server's checkout with lists that are lists and texts that are texts, read once. */
export function readCheckout(answer: Checkout | null | undefined): Checkout | undefined {
  // Anything but an object, such as an error page's text, counts as no checkout.
  if (!answer || typeof answer !== 'object') {
    return undefined;
  }
  const checkout = alreadyRead.get(answer) ?? {
    ...answer,
    Boutiques: getEntries(answer.Boutiques).map((boutique) => ({
      ...boutique,
      Items: getEntries(boutique.Items),
    })),
    SavedAddresses: getEntries(answer.SavedAddresses),
    SavedCards: getEntries(answer.SavedCards),
    PaymentGroups: getEntries(answer.PaymentGroups).map(readGroup),
    CountryCheckoutMessage: getText(answer.CountryCheckoutMessage),
    AllowedPaymentsMessage: getText(answer.AllowedPaymentsMessage),
    RestrictedBinNumbers: readTextList(answer.RestrictedBinNumbers),
    RestrictedPaymentMethods: readTextList(answer.RestrictedPaymentMethods),
  };
  // Only the raw answer is a key: passing in a result of this function would make another copy.
  // Lists that are replaced in the raw answer later aren't seen, as the first reading is kept.
  alreadyRead.set(answer, checkout);
  return checkout;
}

export const getShippingAddress = ({ SavedAddresses }: Checkout) =>
  SavedAddresses?.find(({ ShippingAddress }) => ShippingAddress);

/**
 * The first address with the flag wins, and one address may serve for both billing and shipping.
 * Undefined if none has it.
 */
export const getBillingAddress = ({ SavedAddresses }: Checkout) =>
  SavedAddresses?.find(({ BillingAddress }) => BillingAddress);

/** False where credits and discounts cover everything. */
export const isPaymentRequired = ({ Totals }: Checkout) => Totals?.Total !== 0;

export const hasUSNotice = ({ Totals }: Checkout) =>
  isHasUSExtraPolicy(getCountry(), Totals?.SubTotal ?? 0);

/** A page that was left in mid-request may still be placing the order, or changing its address. */
export const isAwaitingServer = (slice: CheckoutState) =>
  slice.postCheckout.isPosting ||
  slice.confirmCheckout.isConfirming ||
  slice.setShippingAddress.isSetting ||
  slice.setBillingAddress.isSetting;

/**
 * Either permission is enough, but a boutique with nothing but vouchers is left out, whatever it
 * allows.
 */
export function takesDeliveryWishes(boutique: CheckoutBoutique): boolean {
  const isAsked = boutique.AllowDeliveryTimeslot || boutique.AllowDeliveryInstructions;
  return Boolean(isAsked) && !isVoucherOnlyBoutique(boutique.Items ?? []);
}
