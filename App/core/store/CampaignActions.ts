/*
 * Sends three campaign requests and keeps the latest answer in one state slice, extended with a
 * link to share. Each creator has withLocale note the caller's locale on the server's answer; the
 * success action carries both to the reducer, where withShareLink builds the link. The requests
 * share one busy flag and one data field, so whichever answers last decides which campaign is
 * held.
 */
import { CampaignService } from '../api/CampaignService';
import type { ApiError } from '../common/types/ApiError';
import type { CampaignInfo, CampaignUserAction } from '../common/types/Campaign';
import type { Identifier } from '../common/types/Identifier';
import { ApiConfig } from '../platform/ApiConfig';
import { changeAction } from './change';
import { requestAction } from './requestAction';
import type { AppAction } from './types';

export interface CampaignState {
  isFetching: boolean;
  data?: CampaignInfo;
  error?: ApiError;
}

const initialState: CampaignState = { isFetching: false };

const ActionType = {
  GET_CAMPAIGN_INFO_FETCHING: 'GET_CAMPAIGN_INFO_FETCHING',
  GET_CAMPAIGN_INFO_SUCCESS: 'GET_CAMPAIGN_INFO_SUCCESS',
  GET_CAMPAIGN_INFO_FAILURE: 'GET_CAMPAIGN_INFO_FAILURE',
  CLICK_CAMPAIGN_LINK_FETCHING: 'CLICK_CAMPAIGN_LINK_FETCHING',
  CLICK_CAMPAIGN_LINK_SUCCESS: 'CLICK_CAMPAIGN_LINK_SUCCESS',
  CLICK_CAMPAIGN_LINK_FAILURE: 'CLICK_CAMPAIGN_LINK_FAILURE',
  USER_ACTION_POSTING: 'USER_ACTION_POSTING',
  USER_ACTION_POSTING_SUCCESS: 'USER_ACTION_POSTING_SUCCESS',
  USER_ACTION_POSTING_FAILURE: 'USER_ACTION_POSTING_FAILURE',
} as const;

/** The link that the player shares is for the country in which the campaign was asked for. */
async function withLocale(answer: Promise<CampaignInfo>, locale?: string): Promise<CampaignInfo> {
  // The caller's locale is spread last and so wins over one in the answer, even when undefined; a
  // rejected answer passes through as it is.
  return { ...(await answer), locale };
}

const ActionCreator = {
  getCampaignInfo: (campaignId: Identifier, locale?: string) =>
    requestAction({
      started: ActionType.GET_CAMPAIGN_INFO_FETCHING,
      success: ActionType.GET_CAMPAIGN_INFO_SUCCESS,
      failure: ActionType.GET_CAMPAIGN_INFO_FAILURE,
      // The locale doesn't go to the service; it just marks the answer for the reducer.
      call: () => withLocale(CampaignService.getCampaignInfo(campaignId), locale),
    }),

  clickCampaignLink: (campaignId: Identifier, token: string, locale?: string) =>
    requestAction({
      started: ActionType.CLICK_CAMPAIGN_LINK_FETCHING,
      success: ActionType.CLICK_CAMPAIGN_LINK_SUCCESS,
      failure: ActionType.CLICK_CAMPAIGN_LINK_FAILURE,
      call: () => withLocale(CampaignService.clickCampaignLink(campaignId, token), locale),
    }),

  // The answer to a user's action replaces the campaign in the state, as a fetch does, so it needs
  // the locale too: without it the link would fall back to sg.
  campaignUserAction: (
    campaignId: Identifier,
    metadata: CampaignUserAction['metadata'],
    locale?: string,
  ) =>
    changeAction({
      started: ActionType.USER_ACTION_POSTING,
      success: ActionType.USER_ACTION_POSTING_SUCCESS,
      failure: ActionType.USER_ACTION_POSTING_FAILURE,
      call: () => withLocale(CampaignService.userAction(campaignId, metadata), locale),
    }),
};

function withShareLink(info: CampaignInfo): CampaignInfo {
  const { Resource, locale } = info;
  if (!Resource) {
    return info;
  }
  // With `||` an empty locale counts as none. Campaign 12 without locale or token gives
  // /sg/game/12 and the query; hk with token T9 gives /hk/game/12/T9.
  const shareLink =
    `${ApiConfig.websiteDomain}/${locale || 'sg'}/game/${Resource.CampaignId}` +
    (Resource.UrlToken ? '/' + Resource.UrlToken : '') +
    '?utm_source=int-bf2019&utm_medium=app';
  // Both levels are copied, so the action's own data stays without the link.
  return { ...info, Resource: { ...Resource, shareLink } };
}

function Reducer(state: CampaignState = initialState, action: AppAction): CampaignState {
  switch (action.type) {
    case ActionType.GET_CAMPAIGN_INFO_FETCHING:
    case ActionType.CLICK_CAMPAIGN_LINK_FETCHING:
    case ActionType.USER_ACTION_POSTING:
      // The old campaign and the old error stay until an answer comes.
      return { ...state, isFetching: true };
    case ActionType.GET_CAMPAIGN_INFO_SUCCESS:
    case ActionType.CLICK_CAMPAIGN_LINK_SUCCESS:
    case ActionType.USER_ACTION_POSTING_SUCCESS:
      return {
        ...state,
        isFetching: false,
        data: withShareLink(action.data as CampaignInfo),
        error: undefined,
      };
    case ActionType.GET_CAMPAIGN_INFO_FAILURE:
    case ActionType.CLICK_CAMPAIGN_LINK_FAILURE:
    case ActionType.USER_ACTION_POSTING_FAILURE:
      // The last campaign, with its link, outlives a failed request.
      return { ...state, isFetching: false, error: action.error };
    default:
      return state;
  }
}

export const CampaignActions = { ActionType, ActionCreator, Reducer };
