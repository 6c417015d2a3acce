/*
 * Flattens profiles and payment results into records with fixed field names, and gathers the
 * product, list and e-commerce builders under the same object so that handlers need one import.
 * Most absent values become empty texts or zeros here, while some optional fields stay undefined
 * or are left out. The functions keep no state and can be called in any order. The user record
 * made here is also what OS.setUserData reads to decide whether somebody is signed in.
 */
import dayjs from 'dayjs';
import type { PaymentResult } from '../common/types/Checkout';
import type { Identifier } from '../common/types/Identifier';
import type { Profile } from '../common/types/Profile';
import { AppVersion } from '../platform/AppVersion';
import { md5, sha256 } from '../platform/digest';
import type { AnalyticsProfile } from './analyticsEvents';
import { setEnhancedEcommerceOrder, setEnhancedEcommerceProduct } from './ecommerce';
import { getFirst3Products, getListProduct, getListProductForDY } from './listRecord';
import { getProductObject } from './productRecord';

export interface UserRecord {
  identifier: string | number;
  countryCode?: string;
  countryName?: string;
  email: string;
  emailMd5: string;
  emailSha256: string;
  gender: string;
  firstName: string;
  lastName: string;
  membershipType?: string | null;
  inviteCode: string;
  ip?: string;
  segment: string;
  segmentABC?: string;
  signUpMethod?: string;
}

export interface PlatformRecord {
  countryCode?: string;
  countryName?: string;
  languageCode?: string;
  currencyCode?: string;
}

export interface OrderRecord {
  id?: Identifier;
  date: string;
  time: string;
  couponCode: string;
  couponValue: number | '';
  shipping?: number;
  credit: number;
  paymentMethod?: string;
  value?: number;
  valueCents: number;
  sgdValue?: number;
}

/** Turns the app's records into the flat ones that the outside services are told. */
export const AnalyticsDataHelper = {
  /** A visitor who isn't signed in. */
  getInitUserObject(): UserRecord {
    // Identifier 0 is falsy, and OS.setUserData relies on that to remove the external user id.
    return {
      identifier: 0,
      countryCode: '',
      countryName: '',
      email: '',
      emailMd5: '',
      emailSha256: '',
      gender: '',
      firstName: '',
      lastName: '',
      membershipType: '',
      inviteCode: '',
      ip: '',
      segment: '',
    };
  },

  // `signUpMethod` becomes a key only when it is asked for: spreading `false` adds nothing.
  setUserObject(profile: AnalyticsProfile, withSignUpMethod = false): UserRecord {
    const email = profile.Email;
    const segment = profile.Tags?.Segment ?? '';
    // `||` turns an empty or missing id into 0, the mark of a visitor who isn't signed in. The
    // address itself goes out as stored; only the SHA-256 input is trimmed and lowercased.
    return {
      identifier: profile.ExternalId || 0,
      countryCode: profile.CountryIsoCode,
      countryName: profile.CountryName,
      email: email ?? '',
      // The two services that match by digest want different forms of the address.
      emailMd5: email ? md5(email) : '',
      emailSha256: email ? sha256(email.trim().toLowerCase()) : '',
      gender: profile.Gender ?? '',
      firstName: profile.FirstName ?? '',
      lastName: profile.LastName ?? '',
      membershipType: profile.MemberType,
      inviteCode: profile.InviteCode ?? '',
      ip: profile.ClientIPAddress,
      segment,
      segmentABC: segment,
      ...(withSignUpMethod && { signUpMethod: profile.SignUpMethod }),
    };
  },

  setPlatformObject(profile: Profile): PlatformRecord {
    return {
      countryCode: profile.CountryIsoCode,
      countryName: profile.CountryName,
      languageCode: profile.Language,
      currencyCode: profile.CurrencyIsoCode,
    };
  },

  setCrashReportObject(profile: Profile): Record<string, unknown> {
    // Without a selected language the `language_active` key is absent altogether, since spreading
    // a missing value adds nothing.
    return {
      timezone: profile.Timezone,
      locale: profile.Locale,
      codepush: AppVersion.getLabel() ?? '',
      ...(profile.SelectedLanguage && { language_active: profile.SelectedLanguage.IsoCode }),
    };
  },

  setOrderObject(result?: PaymentResult | null): OrderRecord | Record<string, never> {
    if (!result) {
      // Callers read fields of this empty record without checking: `order.credit > 0` is then
      // false and `order.sgdValue` is undefined.
      return {};
    }
    // The first discount is the campaign's; a coupon comes after it.
    const coupon = result.Discounts?.[1];
    // A coupon amount of 0 stays 0, as `??` replaces only null and undefined. An empty payment
    // list leaves `paymentMethod` out, and a missing total counts as 0 cents, while 2.5 gives 250.
    return {
      id: result.Id,
      date: AnalyticsDataHelper.formatAnalyticsDateString(result.CreatedAt),
      time: AnalyticsDataHelper.formatAnalyticsTimeString(result.CreatedAt),
      couponCode: coupon?.Code ?? '',
      couponValue: coupon?.Amount ?? '',
      shipping: result.ShippingTotal,
      credit: result.Credits?.Total ?? 0,
      ...(result.Payments?.length && { paymentMethod: result.Payments[0].PaymentType }),
      value: result.GrandTotal,
      valueCents: 100 * (result.GrandTotal ?? 0),
      sgdValue: result.SgdOrderTotal,
    };
  },

  getProductObject,
  getListProduct,
  getFirst3Products,
  setEnhancedEcommerceProduct,
  setEnhancedEcommerceOrder,
  getListProductForDY,

  // The check matters because dayjs(undefined) means the current moment: an order without a time
  // would be dated today. The time function below needs it for the same reason.
  formatAnalyticsDateString(time?: string): string {
    return time ? dayjs(time).format('YYYY-MM-DD') : '';
  },

  /** On the 12-hour clock without its half of the day: the reports have always been built on it. */
  formatAnalyticsTimeString(time?: string): string {
    // `hh` runs from 01 to 12: 14:05:09 becomes 02:05:09, and half past midnight becomes 12:30:00.
    return time ? dayjs(time).format('hh:mm:ss') : '';
  },
};
