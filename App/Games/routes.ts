import type { Identifier } from '../core/common/types/Identifier';
import type { NoParameters } from '../shell/routes/RouteProps';

/** A campaign, and the token of the friend whose link led to it. */
export interface CampaignLink {
  id: string;
  token?: string;
}

export interface GameRoutes {
  gameHome: { type: string; info: CampaignLink };
  game: { campaignId: Identifier };
  gameHistory: NoParameters;
  gameShare: NoParameters;
}
