import { Platform } from 'react-native';
import { GridLayout } from '../../../core/common/GridLayout';
import type { ApiErrorEntry } from '../../../core/common/types/ApiError';
import type { Country, CountryViewData } from '../../../core/common/types/Configuration';
import { APOLOGY_CODE, readStatus } from '../../logic/readErrors';
import { SignInMethod, type SignInMethodCode } from '../../logic/SignInMethod';

export const isShowFbLogin = (countryCode: string) => countryCode !== 'CN';

export function isShowMobileNumberLogin(country?: Country | CountryViewData | null): boolean {
  if (!country) {
    return false;
  }
  return Boolean(
    'IsoCode' in country ? country.MobileRegistrationEnabled : country.mobileRegistrationEnabled,
  );
}

/** In China people sign in with their mobile number, even where they can't register with it. */
export function getFirstMethod(country: Country | null, loginView: boolean): SignInMethodCode {
  const isMobileFirst =
    country?.IsoCode === 'CN' && (loginView || isShowMobileNumberLogin(country));
  return isMobileFirst ? SignInMethod.mobile : SignInMethod.email;
}

/** The server counts registrations by the kind of device, which it takes as the invitation's code. */
export function getInviteCode(): string {
  return `${Platform.OS === 'ios' ? 'ios' : 'android'}-${GridLayout.isTablet ? 'tablet' : 'phone'}`;
}

const SIGN_IN_CODES = ['ATH-1000', 'ATH-1002', 'ATH-1010', 'ATH-1013', 'ATH-1014', 'PRO-1017'];
const REGISTRATION_CODES = ['PRO-1000', 'PRO-1037', 'PRO-1052', 'ATH-1002'];
const REGISTRATION_FIELDS = [
  'profile.FirstName',
  'profile.LastName',
  'profile.CountryIsoCode',
  'profile.EmailAddress',
  'profile.Password',
  'profile.MobileNumber',
  'request.PhoneNumber.Number',
];

/** Only these of the server's messages are written for shoppers. */
export function getShownErrors(errors: ApiErrorEntry[], loginView: boolean): ApiErrorEntry[] {
  const codes = [APOLOGY_CODE, ...(loginView ? SIGN_IN_CODES : REGISTRATION_CODES)];
  return errors.filter(
    ({ Code, Field = '' }) =>
      codes.includes(Code) || (!loginView && REGISTRATION_FIELDS.includes(Field)),
  );
}

/** The one-time code that was to prove the number no longer does. */
export const isCodeExpired = (errors: ApiErrorEntry[]) => errors[0]?.Code === 'PRO-1036';

/** The server refuses the check of an unknown address. A failure of any other kind says nothing. */
export function isUnknownAddress(failure: unknown): boolean {
  const status = readStatus(failure);
  return status >= 400 && status < 500 && status !== 401;
}
