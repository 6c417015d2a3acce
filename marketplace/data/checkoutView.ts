import type { Site } from '../site';
import type { Account } from '../state';
import { buildAddress } from './addressView';
import { buildBasket } from './basketView';
import { buildPaymentGroups } from './paymentGroups';

/** The bag with what is left to choose before it becomes an order. */
export function buildCheckout(account: Account, site: Site) {
  const basket = buildBasket(account, site);
  const { checkout } = account;
  const first = account.addresses[0]?.Id;
  const shippingId = checkout.shippingAddressId ?? first;
  const billingId = checkout.billingAddressId ?? shippingId;
  return {
    ...basket,
    SavedAddresses: account.addresses.map((entry) => ({
      ...buildAddress(entry),
      ShippingAddress: entry.Id === shippingId,
      BillingAddress: entry.Id === billingId,
    })),
    PaymentGroups: buildPaymentGroups(site, checkout, basket.Totals.Total),
    SavedCards: account.cards.map((card) => ({
      ...card,
      IsSelected: card.Id === checkout.card?.Id,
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
