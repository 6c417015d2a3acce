import { isSameId } from '../common/isSameId';
import type { Address } from '../common/types/Address';
import type {
  AddressValidity,
  Country,
  SellCatalogueMessage,
  ShippingCountry,
} from '../common/types/Configuration';
import { LabelStore } from '../../localisation/LabelStore';
import { settings } from '../platform/settings';
import type { RootState } from './types';

/*
 * What any code may ask about the current country, its contacts and the configuration. Each
 * function reads the store when it is called. The store itself is handed over at start, so that
 * modules below the store can import this file.
 */

let readState: (() => RootState) | undefined;

export function bindStore(store: { getState: () => RootState }): void {
  readState = store.getState;
}

function select<Value>(selector: (state: RootState) => Value): Value | undefined {
  return readState && selector(readState());
}

/** Base address of the storefront web site, or an empty text before the configuration is there. */
export function getBaseUrl(): string {
  return select((state) => state.configuration.data?.BaseUrl) ?? '';
}

/** Upper-case ISO code of the current country, or an empty text before the first profile load. */
export function getCountry(): string {
  return getCountryObj()?.IsoCode ?? '';
}

export function getCountryObj(): Country | null {
  return select((state) => state.profile.currentCountry) ?? null;
}

/** The whole profile slice. */
export function getProfile(): RootState['profile'] | undefined {
  return select((state) => state.profile);
}

export function getProfileLocale(): string | undefined {
  return getProfile()?.data?.Locale;
}

export function getCorvanePhoneNumber(): string {
  const contacts = getProfile()?.contactInfo;
  return contacts?.PhoneNumber1 || contacts?.PhoneNumber2 || '';
}

export function getCorvaneWhatsAppNumber(): string {
  // Kuwait is served by a number of its own, whatever its contacts say.
  if (getCountry().toUpperCase() === 'KW') {
    return settings.chat.whatsAppNumberKuwait;
  }
  return getProfile()?.contactInfo?.WhatsAppNumber || '';
}

export function getCorvaneWechatUrl(): string {
  return getProfile()?.contactInfo?.WechatUrl || '';
}

export function getCorvaneLineID(): string {
  return getProfile()?.contactInfo?.LineUrl || '';
}

export function getCorvaneEmail(): string {
  return getProfile()?.contactInfo?.EmailAddress || '';
}

export function getSellBackCatalogMessage(): SellCatalogueMessage | undefined {
  return select((state) => state.configuration.data?.SellCatalogueMessage);
}

export function isStoreClosed(): boolean {
  const country = getCountry();
  const closedStores = select((state) => state.app.closedStores);
  return country !== '' && Array.isArray(closedStores) && closedStores.includes(country);
}

function getShippingCountry(): ShippingCountry | undefined {
  const shippingCountries = select((state) => state.configuration.data?.ShippingCountries) ?? [];
  const current = getCountryObj();
  return (
    shippingCountries.find(({ CountryId }) => current && isSameId(CountryId, current.Id)) ??
    shippingCountries[0]
  );
}

export function isStateRequired(): boolean {
  return Boolean(getShippingCountry()?.StateRequired);
}

/** Whether an address may be used; addresses saved before the rules changed have to be edited. */
export function isAddressValid(address?: Address | null): AddressValidity {
  const shippingCountry = getShippingCountry();
  if (shippingCountry) {
    const isValid =
      address?.IsAddressValid === true &&
      (!shippingCountry.StateRequired || address.IsStateValid === true);
    if (!isValid) {
      return {
        status: false,
        errorMessage: LabelStore.getLabelWithKey('OrderDetailScreen-ThisIsAnOldAddress'),
        errorDescription: null,
      };
    }
  }
  if (/\s/.test(address?.ContactNumber?.Number ?? '')) {
    return {
      status: false,
      errorMessage: LabelStore.getLabelWithKey('OrderDetailScreen-ThisIsAnOldAddress'),
      errorDescription: LabelStore.getLabelWithKey('OrderDetailScreen-KindlyReenterPhoneNumber'),
    };
  }
  return { status: true, errorMessage: null, errorDescription: null };
}
