/*
 * Decides whether the order is posted before the payment page or by it, and builds the route to
 * that page. Both depend on the provider that `getProvider` reads from the choice.
 * `buildPaymentRoute` lays down the common fields, then adds one of three endings: a gateway's
 * form, an address to open, or the data for 3DS and the Stripe form.
 */
import { PaymentProviderName } from '../../../core/common/AppConstants';
import { getText } from '../../../core/common/getText';
import type { Checkout, PostCheckoutResponse } from '../../../core/common/types/Checkout';
import { decorateNumber } from '../../../core/utils/money';
import type { RouteProps } from '../../../shell/routes/RouteProps';
import { buildGatewayParameters } from '../../payment/logic/buildGatewayParameters';
import { buildOrderRef } from '../../payment/logic/paymentOutcome';
import type { PaymentParameters, StripeFormData } from '../../payment/parameters';
import { getCardProvider, isSavedCard, type PaymentChoice } from './paymentChoice';
import { getBillingAddress, isPaymentRequired } from './readCheckout';

const { adyen, stripe, pace, rely } = PaymentProviderName;

/** Banks that share a gateway are known to the payment page by the gateway's name. */
const BANK_GATEWAYS = [
  ['dokupay_on', 'dokupay'],
  ['pd_on', 'paydollar'],
  ['ht_on', 'hitrust'],
  ['gw_on', 'greenworld'],
];

/**
 * A saved card names its provider itself or through `getCardProvider`; the chosen method counts
 * only for other groups, and Adyen stands in when it names none.
 */
function getProvider({ selectedGroup: group, selectedMethod }: PaymentChoice): string {
  return group && isSavedCard(group)
    ? group.Provider || getCardProvider(group)
    : selectedMethod?.Provider || adyen;
}

/** The card is typed on the payment page, which then posts the order itself. */
export function isOrderPostedLater(choice: PaymentChoice, checkout: Checkout): boolean {
  return (
    isPaymentRequired(checkout) &&
    getProvider(choice) === stripe &&
    !isSavedCard(choice.selectedGroup)
  );
}

function buildStripeFormData({ selectedGroup: group }: PaymentChoice, checkout: Checkout) {
  // One icon or null per method; a missing or empty list becomes null.
  const icons = group?.PaymentMethods?.map(({ Icons }) => Icons?.[0] ?? null);
  return {
    accepted_cards: icons?.length ? icons : null,
    total: decorateNumber(checkout.Totals?.Total, true),
    is_saved_cards: isSavedCard(group),
    payment_method_id: isSavedCard(group) ? getText(group?.Id) : null,
    payer_name: getBillingAddress(checkout)?.Name,
  } satisfies StripeFormData;
}

/** `answer` is that to the order's post; without one the page asks for a new card first. */
export function buildPaymentRoute(
  choice: PaymentChoice,
  checkout: Checkout,
  given: PaymentParameters,
  answer?: PostCheckoutResponse,
): RouteProps<'payment'> {
  const { selectedGroup, selectedMethod, selectedIppBank } = choice;
  const provider = getProvider(choice);
  const bank = selectedIppBank && getText(selectedIppBank.Code);
  const methodType = getText(selectedMethod?.PaymentTypeCode || selectedMethod?.Code);
  // `given` comes first, so the fields worked out here win over it. A bank code is searched for
  // the parts in `BANK_GATEWAYS`: `x_pd_on_y` contains `pd_on` and becomes `paydollar`, while a
  // code without a match goes on unchanged.
  const route = {
    ...given,
    name: 'payment',
    paymentResult: answer ? buildOrderRef(answer) : null,
    isUseLoadingHandler: !/grab[ _]?pay/i.test(methodType),
    selectedPaymentGroupType: selectedGroup?.Type,
    selectedBankCode: BANK_GATEWAYS.find(([part]) => bank?.includes(part))?.[1] ?? bank,
  } as const;
  // A form outranks the provider, unless the answer asks for 3DS.
  if (answer?.FennickForm && !answer.RedirectFor3DS) {
    return { ...route, ...buildGatewayParameters(answer) };
  }
  if (answer && (provider === pace || provider === rely)) {
    return { ...route, provider, url: answer.FennickUrl || answer.PaymentRedirectUrl };
  }
  // With no answer yet, a bare `RedirectFor3DS` takes its place.
  return {
    ...route,
    provider,
    ThreeDSData: answer ?? { RedirectFor3DS: true },
    stripeFormData: buildStripeFormData(choice, checkout),
  };
}
