import type { CountryViewData } from '../../../core/common/types/Configuration';
import type { LoginCredentials } from '../../../core/platform/DeviceStore';
import { splitPhoneNumber } from '../../../core/utils/validation';
import type { PhoneCountryChoice } from '../../logic/phoneCountries';

export interface LoginData {
  email: string;
  password: string;
  phoneCountry: PhoneCountryChoice;
  mobileNumber: string;
}

export interface SignUpData extends LoginData {
  firstName: string;
  lastName: string;
  /** The name of the chosen country; empty stands for the profile's. */
  country: string;
}

type Phone = Pick<LoginData, 'phoneCountry' | 'mobileNumber'>;

/** An emptied form keeps its phone number. */
export function buildLoginData({ phoneCountry, mobileNumber }: Phone): LoginData {
  return { email: '', password: '', phoneCountry, mobileNumber };
}

export function buildSignUpData(phone: Phone): SignUpData {
  return { ...buildLoginData(phone), firstName: '', lastName: '', country: '' };
}

/** The form as if the member had typed the stored credentials, so that typing can go on from them. */
export function fillLoginData(
  form: LoginData,
  { username, password }: LoginCredentials,
  countries: CountryViewData[],
): LoginData {
  const phone = splitPhoneNumber(username);
  if (!phone) {
    return { ...form, email: username, password };
  }
  const { telpCountry, mobileNumber } = phone;
  const country = countries.find((each) => String(each.telephoneCountryCode) === telpCountry);
  const isoCode = country?.isoCode ?? form.phoneCountry.isoCode;
  return { ...form, phoneCountry: { isoCode, telpCountry }, mobileNumber, password };
}

export function isMobileRegistrationValid({ mobileNumber }: Phone, isCaptchaPassed: boolean) {
  return isCaptchaPassed && mobileNumber.length > 4;
}
