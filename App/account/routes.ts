import type { Identifier } from '../core/common/types/Identifier';
import type { GiftVoucher } from '../core/common/types/Order';
import type { NoParameters, RouteName } from '../shell/routes/RouteProps';
import type { PhoneCountryChoice } from './logic/phoneCountries';

interface MobileNumberParameters {
  /** The national number. */
  phoneNumber: string;
  /** The dialling code without its plus sign. */
  phoneCountryCode: string;
  /** Of the number's country. */
  isoCode: string;
}

export interface AccountRoutes {
  login: {
    /** False opens the registration. */
    loginView?: boolean;
    /** Where closing leads. With it, nobody is invited to continue as a guest. */
    popTarget?: RouteName;
    /** Called when the screen has gone, if somebody signed in meanwhile. */
    onLoginSuccess?: () => void;
  };
  /** One of `SignInMethod`: anything but the e-mail's asks for a mobile number. */
  forgotPassword: { method?: number };
  setPassword: MobileNumberParameters & { Otp: string };
  verifyMobileNumber: MobileNumberParameters & {
    offersAndPromotions?: boolean;
    isResettingPassword?: boolean;
    /** The opener needs the verified code for a request of its own, and gets it by `updateOTP`. */
    shouldGoBackAndPresentOTP?: boolean;
    updateOTP?: (code: string) => void;
    /** A white page under a bar, instead of the sign-in's photograph. */
    fromProfileDetail?: boolean;
  };
  linkAccount: MobileNumberParameters & { Otp: string; offersAndPromotions?: boolean };
  mobileRegCompletion: {
    Otp: string;
    phoneCountry: PhoneCountryChoice;
    phoneNumber: string;
    offersAndPromotions?: boolean;
    email?: string;
  };

  profile: NoParameters;
  profileDetail: NoParameters;
  changePassword: Partial<MobileNumberParameters> & {
    /** Empty for members who came by Facebook or Apple. */
    loginMethod?: 'Email' | 'Phone' | '';
  };
  qrCode: {
    /** The member's external id; for a certificate, its QR code as a PNG in Base64. */
    code?: string;
  } & (
    | { isCertificate?: false }
    | {
        isCertificate: true;
        orderId: Identifier;
        orderMerchantId: Identifier;
        productId: Identifier;
        itemId: Identifier;
      }
  );

  credit: { isGiftCardAvailable?: boolean };
  giftCardDetail: {
    orderId: Identifier;
    /** The line of the order. */
    item: { Id?: Identifier };
    /** The value of one card. */
    listAmount?: number;
    orderDate?: string;
  };
  giftCardShare: {
    giftCard: GiftVoucher;
    /** Has the opener load its cards anew at its next focus. */
    updateLostFocusParent: () => void;
  };
}
