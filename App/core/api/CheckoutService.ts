/*
 * Carries the steps of a checkout to the server: discounts, campaign, credits, insurance,
 * addresses, card, payment method, and finally the order and its confirmation. No state is kept
 * here, so each call changes or reads the checkout that the server holds. Campaign, credit and
 * insurance changes answer with the new bag and are refused when empty, whereas coupon, address
 * and card changes promise no particular answer. An order goes through `placeOrder`, possibly a
 * second time with the bank's answer, and `confirmCheckout` asks for the payment result.
 */
import { PaymentProviderName } from '../common/AppConstants';
import { getEntries } from '../common/getEntries';
import type { Basket } from '../common/types/Basket';
import type {
  CardRecord,
  Checkout,
  Checkout3DSInput,
  CheckoutCoupon,
  CheckoutOrderInput,
  PaymentResult,
  PostCheckoutResponse,
} from '../common/types/Checkout';
import type { Identifier } from '../common/types/Identifier';
import { rejectEmptyAnswer } from './rejectEmptyAnswer';
import { get, getInTime, post, postRepeatable, put, remove } from './request';
import { pathPart, queryValue } from './urlParts';

/**
 * The fields have the server's spelling because `applySellBackInsurance` sends the object
 * unchanged as the body. Renaming one would change the request.
 */
export interface SellbackInsuranceChoice {
  Period: string;
  BasketItemId: Identifier;
}

/**
 * Both posts of an order share these fields, so a change here reaches the first post and the one
 * after the bank's check. Missing instructions become an empty object.
 */
function orderBody(input: CheckoutOrderInput) {
  return {
    PhoneNumber: input.contactNumber,
    Channel: input.channel,
    DeliveryInstructions: input.deliveryInstructions ?? {},
    IdentityNumber: input.identityNumber,
  };
}

/**
 * `send` is the only difference in transport between the two posts: plain `post` by default,
 * `postRepeatable` for the second one. Either way the answer has to name an order or ask for one
 * of the two redirects to count as an order placed.
 */
async function placeOrder(body: object, send = post): Promise<PostCheckoutResponse> {
  return rejectEmptyAnswer(
    await send<PostCheckoutResponse>('checkout', body),
    (answer) => answer.OrderId || answer.RedirectFor3DS || answer.RedirectForPayment,
  );
}

/** One checkout per bag, kept by the server. */
export const CheckoutService = {
  getCheckout: () => getInTime<Checkout>('checkout'),

  async listDiscounts() {
    const answer = await get<{ Discounts?: CheckoutCoupon[] }>('checkout/coupons');
    // The other fields of the answer are kept, and `Discounts` is replaced by a list that callers
    // can walk through even when the server sent none.
    return { ...answer, Discounts: getEntries(answer.Discounts) };
  },

  applyDiscount: ({ discountCode }: { discountCode: string | null }) =>
    put<unknown>('checkout/coupons', { Code: discountCode }),

  removeDiscount: () => remove<unknown>('checkout/coupons'),

  applyCampaign: (campaignId: Identifier) =>
    put<Basket>('checkout/campaign', { CampaignId: campaignId }).then(rejectEmptyAnswer),

  removeCampaign: (campaignId: Identifier) =>
    remove<Basket>('checkout/campaign/' + pathPart(campaignId)).then(rejectEmptyAnswer),

  applyCredits: () => put<Basket>('checkout/credits', {}).then(rejectEmptyAnswer),

  removeCredits: () => remove<Basket>('checkout/credits').then(rejectEmptyAnswer),

  applySellBackInsurance: (choice: SellbackInsuranceChoice) =>
    put<Basket>('checkout/insurance', choice).then(rejectEmptyAnswer),

  removeSellBackInsurance: (line: { BasketItemId: Identifier }) =>
    put<Basket>('checkout/insurance/remove', line).then(rejectEmptyAnswer),

  setShippingAddress: ({ id }: { id: Identifier }) =>
    put<unknown>('checkout/shippingaddress', { AddressId: id }),

  setBillingAddress: ({ id }: { id: Identifier }) =>
    put<unknown>('checkout/billingaddress', { AddressId: id }),

  /** Only cards of Adyen go to `savecard`; the cards of every other provider share one path. */
  setPaymentCard: (card: CardRecord, provider: string) =>
    put<unknown>(
      provider === PaymentProviderName.adyen ? 'checkout/savecard' : 'checkout/savestripecard',
      card,
    ),

  // The card is named in the data given to `remove`, together with its provider, and not in the
  // path as a campaign is.
  removePaymentCard: (cardId: string, provider: string) =>
    remove<unknown>('checkout/card', { CardId: cardId, PaymentProvider: provider }),

  setPaymentMethod: ({ code }: { code: string }) =>
    put<unknown>('checkout/paymentmethod', { PaymentMethodId: code }),

  /** `length` is a number of months. */
  setTenurePlan: ({ length }: { length: number }) =>
    put<unknown>('checkout/tenureplan', { TenurePlanLength: length }),

  // Goes out through plain `post`, since this body has no order id yet by which a repeated copy
  // could be matched to the same order.
  postCheckout: (input: CheckoutOrderInput) => placeOrder(orderBody(input)),

  /**
   * The second post of the same order, with what the bank or the card processor answered. The
   * order's id keeps it to one payment, however often it is sent.
   */
  postCheckout3DS: (input: Checkout3DSInput) =>
    placeOrder(
      {
        ...orderBody(input),
        Card3DSResponse: input.card3DSResponse ?? null,
        Card3DSHash: input.card3DSHash ?? null,
        Card3DSId: input.card3DSId ?? null,
        OrderId: input.orderId ?? null,
      },
      postRepeatable,
    ),

  // The transaction number is optional, and its parameter is left out when it is missing: order 12
  // with "T9" asks for `checkout/confirmation?orderId=12&transactionNo=T9`.
  confirmCheckout: (payment: { orderId: Identifier; transactionNumber?: string | null }) =>
    getInTime<PaymentResult>(
      'checkout/confirmation?orderId=' +
        queryValue(payment.orderId) +
        (payment.transactionNumber
          ? '&transactionNo=' + queryValue(payment.transactionNumber)
          : ''),
    ).then((result) => rejectEmptyAnswer(result)),
};
