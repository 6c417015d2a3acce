/*
 * Checks the store accessors by dispatching plain actions to a test store and then asking the
 * accessors or reading the app slice. The accessors read whichever store was bound last, so a new
 * one is bound before each test. The last test covers the switches and flags that depend on a
 * country code.
 */
import type { Address } from '../common/types/Address';
import { settings } from '../platform/settings';
import { createTestStore } from '../testing/createTestStore';
import { AppActions } from './AppActions';
import { CountryFlags } from './CountryFlags';
import { FeatureFlags } from './FeatureFlags';
import {
  bindStore,
  getBaseUrl,
  getCorvanePhoneNumber,
  getCorvaneWhatsAppNumber,
  getCountry,
  getCountryObj,
  isAddressValid,
  isStoreClosed,
} from './StoreAccessors';

const { forceAppUpdate, setAppConfiguration } = AppActions.ActionCreator;

let store: ReturnType<typeof createTestStore>;

beforeEach(() => {
  store = createTestStore();
  bindStore(store);
});

/**
 * Acts as a successful profile load, which sets the current country and its contacts. The Id stays
 * 2 whatever the code, and the address cases below rely on that.
 */
function enterCountry(IsoCode: string, contactInfo: object = {}): void {
  const currentCountry = { Id: 2, IsoCode };
  store.dispatch({ type: 'FETCH_PROFILE_SUCCESS', data: {}, currentCountry, contactInfo });
}

test('an empty store has no country, no contacts and no closed shop', () => {
  expect([getBaseUrl(), getCountry(), getCorvanePhoneNumber(), getCorvaneWhatsAppNumber()]).toEqual(
    ['', '', '', ''],
  );
  expect(getCountryObj()).toBeNull();
  expect(isStoreClosed()).toBe(false);
  // No shipping countries are loaded, so the server's verdict is not consulted, and a missing
  // address has no phone number to hold a blank.
  expect(isAddressValid().status).toBe(true);
});

test('contacts and closed shops follow the current country', () => {
  store.dispatch(forceAppUpdate({ closedStores: ['SG'], ctaLink: '/a' }));
  enterCountry('SG', { PhoneNumber2: '2', WhatsAppNumber: '3' });
  expect([getCorvanePhoneNumber(), getCorvaneWhatsAppNumber()]).toEqual(['2', '3']);
  expect(isStoreClosed()).toBe(true);

  // The contacts offer '3', but for KW the number from the settings has to win.
  enterCountry('KW', { WhatsAppNumber: '3' });
  expect(getCorvaneWhatsAppNumber()).toBe(settings.chat.whatsAppNumberKuwait);
  expect(isStoreClosed()).toBe(false);

  // An update without fields must clear what the earlier one set, or SG would stay closed.
  store.dispatch(forceAppUpdate({}));
  expect(store.getState().app).toMatchObject({ closedStores: [], shouldForceUpdateApp: false });
  expect(store.getState().app.ctaLink).toBeUndefined();
});

test('unreadable update settings change none of the switches', () => {
  const switches = { isWAShare: true, showPDPSellCatalogInfo: true, blockedPickUpReturnDate: '{}' };
  // The text 'null' parses as JSON but holds no settings, so it has to throw like the broken ones.
  for (const codepushConfig of ['', 'null', '{mode']) {
    expect(() => store.dispatch(setAppConfiguration({ ...switches, codepushConfig }))).toThrow();
  }
  expect(store.getState().app).toMatchObject({
    isWAShare: false,
    codepushConfig: { mode: 'hidden' },
  });
  store.dispatch(setAppConfiguration({ ...switches, codepushConfig: '{"mode":"force"}' }));
  expect(store.getState().app).toMatchObject({ ...switches, codepushConfig: { mode: 'force' } });
});

describe('an address', () => {
  const anywhere = { CountryId: 1 };
  // This id is a text and the country's Id is the number 2, so the match needs isSameId. Listed
  // second, it still wins over the first entry, which is only the fallback when no id matches.
  const withStates = { CountryId: '2', StateRequired: true };
  const phone = { Number: '812 345' };

  test.each<[string, object[], Address | undefined, boolean]>([
    ['absent', [anywhere], undefined, false],
    [
      'accepted by the server, where no state is asked for',
      [anywhere],
      { IsAddressValid: true },
      true,
    ],
    ['never checked', [anywhere], {}, false],
    ['without its state', [anywhere, withStates], { IsAddressValid: true }, false],
    ['with its state', [anywhere, withStates], { IsAddressValid: true, IsStateValid: true }, true],
    ['with a blank in the phone number', [], { ContactNumber: phone }, false],
  ])('%s', (_case, ShippingCountries, address, isValid) => {
    enterCountry('MY');
    const data = { Countries: [], ShippingCountries };
    store.dispatch({ type: 'FETCH_CONFIGURATION_SUCCESS', data });
    const { status, errorMessage } = isAddressValid(address);
    expect(status).toBe(isValid);
    // A message is present exactly when the address is refused.
    expect(Boolean(errorMessage)).toBe(!isValid);
  });
});

test('countries have their switches and flags', () => {
  expect(FeatureFlags.isShowSellBack('SG')).toBe(true);
  expect(FeatureFlags.isShowSellBack('SG', true)).toBe(false);
  expect(FeatureFlags.isShowSellBack('')).toBe(false);
  expect(FeatureFlags.isShowWeChat('SG', [])).toBe(false);
  expect(FeatureFlags.isShowWeChat('SG', [{ Type: 'WeChat', Value: 'x' }])).toBe(true);

  expect(CountryFlags.Flags.SG).toBe('🇸🇬');
  expect(CountryFlags.Flags.FR).toBeUndefined();
  // The lookup accepts mixed case, and a code without an image gives null.
  expect(CountryFlags.getFlagImage('Sg')).toBeTruthy();
  expect(CountryFlags.getFlagImage('ru')).toBeNull();
});
