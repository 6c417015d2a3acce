import type { SellCatalogueContact } from '../common/types/Configuration';

const SELL_BACK = ['SG', 'HK', 'TW', 'MY', 'AU', 'US', 'TH', 'QA', 'AE', 'SA', 'KW'];
const WHITE_GLOVES = ['SG', 'HK', 'MY', 'TW', 'AU'];
const SELL_TAB = ['SG', 'MY', 'HK', 'TW', 'AU'];
const SELL_CATALOG = ['SG', 'MY', 'AU', 'ID', 'HK', 'TW'];
const WARDLYN = ['SG', 'HK', 'MY', 'TW', 'ID'];
const WECHAT = ['SG', 'HK', 'MY', 'AU', 'ID'];

/** What a country is offered. Codes are upper case, as `getCountry` gives them. */
export const FeatureFlags = {
  /** Callers pass the profile's `IsMacauUser` as `isDisabled`. */
  isShowSellBack: (country: string, isDisabled: boolean | undefined = false): boolean =>
    SELL_BACK.includes(country) && isDisabled !== true,

  isShowWhiteGloves: (country: string): boolean => WHITE_GLOVES.includes(country),

  isCanSubmitWhiteGloves: (country: string): boolean => country === 'SG',

  /** The sister app for private sellers. */
  isShowWardlyn: (country: string): boolean => WARDLYN.includes(country),

  /** The instalment calculator is switched off everywhere for now. */
  isShowAffirm: (_country: string): boolean => false,

  /** The fourth tab is sell; elsewhere it is favourites. */
  isShowSellTab: (country: string): boolean => SELL_TAB.includes(country),

  isShowSellCatalog: (country: string): boolean => SELL_CATALOG.includes(country),

  isShowWeChat: (country: string, contacts?: SellCatalogueContact[] | null): boolean =>
    WECHAT.includes(country) && Array.isArray(contacts) && contacts.length > 0,
};
