import type { NoParameters } from '../shell/routes/RouteProps';

export interface LoyaltyRoutes {
  loyalty: NoParameters;
  loyaltyFAQ: NoParameters;
  referralScreen: NoParameters;
}
