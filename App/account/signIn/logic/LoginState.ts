/*
 * Describes the state behind the sign-in and registration views and builds its first value from
 * the country and the configuration. The first phone country goes into both forms, while the first
 * method depends on the country and on the view that opens.
 */
import type { ApiErrorEntry } from '../../../core/common/types/ApiError';
import type { Country, CountryViewData } from '../../../core/common/types/Configuration';
import type { FormState } from '../../components/FormScreen';
import { getFirstPhoneCountry } from '../../logic/phoneCountries';
import type { SignInMethodCode } from '../../logic/SignInMethod';
import { buildLoginData, buildSignUpData, type LoginData, type SignUpData } from './loginForms';
import { getFirstMethod } from './signInRules';

interface Opening {
  /**
   * Left out, it means the sign-in view.
   */
  loginView?: boolean;
  country: Country | null;
  countryName: string;
  countries: CountryViewData[];
  /**
   * While this is set, the offers start unticked, whatever the country says.
   */
  isConfigurationLoading?: boolean;
}

export interface LoginState extends FormState {
  loginView: boolean;
  activeMethod: SignInMethodCode;
  loginData: LoginData;
  signUpData: SignUpData;
  errors: ApiErrorEntry[];
  isOfferAndPromotions: boolean;
  isCaptchaPassed: boolean;
  /** Its solution has paid for a text message. */
  isCaptchaSpent?: boolean;
  /** Outlasts the captcha itself, which goes with every change of view. */
  captchaInitialPosition?: number;
  emailAddressVerification: string;
}

export function buildFirstState(props: Opening): LoginState {
  const { loginView = true, country, countryName, countries } = props;
  // Both builders copy these two fields into a record of their own, so the forms start with the
  // same phone country and an empty number but can be changed separately.
  const phone = { phoneCountry: getFirstPhoneCountry(countryName, countries), mobileNumber: '' };
  return {
    loginView,
    activeMethod: getFirstMethod(country, loginView),
    loginData: buildLoginData(phone),
    signUpData: buildSignUpData(phone),
    errors: [],
    isModalSpinnerVisible: false,
    isOfferAndPromotions:
      !props.isConfigurationLoading && Boolean(country?.ReceiveNotificationEnabled),
    isCaptchaPassed: false,
    emailAddressVerification: '',
  };
}
