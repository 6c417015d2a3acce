/*
 * Builds what the checkout shows by laying the saved addresses, payment groups and saved cards
 * over the fields of the basket. The addresses are settled first, by the same function that others
 * can call for an order, so the marks in the list agree with it.
 */
import type { Site } from '../site';
import type { Account } from '../state';
import { buildAddress } from './addressView';
import { buildBasket } from './basketView';
import { buildPaymentGroups } from './paymentGroups';

/** As chosen, else the first; one that was deleted since is chosen no longer. */
export function findOrderAddresses({ addresses, checkout }: Account) {
  const find = (id: number | undefined) => addresses.find(({ Id }) => Id === id);
  // Billing falls back to the shipping address found here, not to the first one. An account
  // without addresses gets undefined for both.
  const shipping = find(checkout.shippingAddressId) ?? addresses[0];
  return { shipping, billing: find(checkout.billingAddressId) ?? shipping };
}

/** The bag with what is left to choose before it becomes an order. */
export function buildCheckout(account: Account, site: Site) {
  const basket = buildBasket(account, site);
  const { payment = {} } = account.checkout;
  const { shipping, billing } = findOrderAddresses(account);
  // An id that matches no saved card gives undefined, and the payment as entered goes to the
  // groups. When a card is found they get an empty payment instead.
  const savedCard = account.cards.find(({ Id }) => Id === payment.card?.Id);
  return {
    ...basket,
    SavedAddresses: account.addresses.map((entry) => ({
      ...buildAddress(entry),
      ShippingAddress: entry === shipping,
      BillingAddress: entry === billing,
    })),
    PaymentGroups: buildPaymentGroups(site, savedCard ? {} : payment, basket.Totals.Total),
    SavedCards: account.cards.map((card) => ({
      ...card,
      IsSelected: card === savedCard,
      Logo: `${site.origin}/images/payment/${card.PaymentMethodId}.webp`,
    })),
    EmailAddressRequired: account.email === '',
    CountryCheckoutMessage:
      site.shop.country.iso === 'ID' ? 'Duties and taxes are included in the prices shown.' : '',
    AllowedPaymentsMessage: '',
    RestrictedBinNumbers: [] as string[],
    RestrictedPaymentMethods: [] as string[],
  };
}
