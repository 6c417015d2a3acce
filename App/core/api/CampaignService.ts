import type { CampaignInfo, CampaignUserAction } from '../common/types/Campaign';
import type { Identifier } from '../common/types/Identifier';
import { rejectEmptyAnswer } from './rejectEmptyAnswer';
import { get, post, postRepeatable } from './request';
import { pathPart } from './urlParts';

export const CampaignService = {
  getCampaignInfo(campaignId: Identifier) {
    return get<CampaignInfo>('campaign/' + pathPart(campaignId));
  },

  /** Joins through a friend's invitation. */
  clickCampaignLink(campaignId: Identifier, token: string) {
    return postRepeatable<CampaignInfo>(`campaign/${pathPart(campaignId)}/click`, { token });
  },

  /** Turns the winnings into credits. */
  async redeem(campaignId: Identifier) {
    const path = `campaign/${pathPart(campaignId)}/redeem`;
    return rejectEmptyAnswer(await post<CampaignInfo>(path, { campaignId }));
  },

  /** Reports a finished game. Only an answer with the campaign says that the round was counted. */
  async userAction(campaignId: Identifier, metadata: CampaignUserAction['metadata']) {
    const path = `campaign/${pathPart(campaignId)}/useraction`;
    const answer = await post<CampaignInfo>(path, { metadata });
    return rejectEmptyAnswer(answer, ({ Resource }) => Resource && typeof Resource === 'object');
  },
};
