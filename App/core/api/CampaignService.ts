import type { CampaignInfo, CampaignUserAction } from '../common/types/Campaign';
import type { Identifier } from '../common/types/Identifier';
import { get, post } from './request';
import { pathPart } from './urlParts';

export const CampaignService = {
  getCampaignInfo(campaignId: Identifier) {
    return get<CampaignInfo>('campaign/' + pathPart(campaignId));
  },

  /** Joins through a friend's invitation. */
  clickCampaignLink(campaignId: Identifier, token: string) {
    return post<CampaignInfo>(`campaign/${pathPart(campaignId)}/click`, { token });
  },

  /** Turns the winnings into credits. */
  redeem(campaignId: Identifier) {
    return post<CampaignInfo>(`campaign/${pathPart(campaignId)}/redeem`, { campaignId });
  },

  /** Reports a finished game. */
  userAction(campaignId: Identifier, metadata: CampaignUserAction['metadata']) {
    return post<CampaignInfo>(`campaign/${pathPart(campaignId)}/useraction`, { metadata });
  },
};
