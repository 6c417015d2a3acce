import type { NoParameters } from '../shell/routes/RouteProps';

export interface ConsignmentRoutes {
  whiteGlove: NoParameters;
  whiteGloveFaq: NoParameters;
  whiteGloveBenefit: NoParameters;
  whiteGloveHowWork: NoParameters;
  whiteGloveForm: NoParameters;
  brandAccept: NoParameters;
  salesList: NoParameters;
  salesDetail: NoParameters;
  salesArrangeReturn: NoParameters;
  salesArrangeReturnResult: NoParameters;
  salesOffer: NoParameters;
  salesChangePrice: NoParameters;
  salesPayment: NoParameters;
}
