import type { NoParameters } from '../shell/routes/RouteProps';

export interface AccountRoutes {
  login: { onLoginSuccess?: () => void };
  forgotPassword: NoParameters;
  setPassword: NoParameters;
  verifyMobileNumber: NoParameters;
  linkAccount: NoParameters;
  mobileRegCompletion: NoParameters;
  profile: NoParameters;
  profileDetail: NoParameters;
  changePassword: NoParameters;
  qrCode: NoParameters;
  credit: NoParameters;
  giftCardDetail: NoParameters;
  giftCardShare: NoParameters;
}
