import { ApiClient } from '../api/ApiClient';
import { requestAction } from './requestAction';
import { HomeContentService } from '../api/HomeContentService';

const ActionCreator = {
  /** The content goes to the caller alone; the store keeps none of it. */
  fetchHomeScreen: (countryCode?: string | null) =>
    requestAction({
      success: 'FETCH_HOMESCREEN_SUCCESS',
      failure: 'FETCH_HOMESCREEN_FAIL',
      call: () =>
        HomeContentService.listContent({ countryCode, isCMSPreview: ApiClient.isCMSPreview() }),
    }),
};

export const HomeActions = { ActionCreator };
