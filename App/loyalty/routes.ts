/*
 * Declares the parameters of the loyalty routes; the referral screen alone accepts any.
 */
import type { CampaignLink } from '../Games/routes';
import type { NoParameters } from '../shell/routes/RouteProps';

export interface LoyaltyRoutes {
  loyalty: NoParameters;
  loyaltyFAQ: NoParameters;
  referralScreen: { info?: Partial<CampaignLink> };
}
