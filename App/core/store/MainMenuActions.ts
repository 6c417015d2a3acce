/*
 * Loads the main menu and keeps it in a Redux slice. The thunk asks BrowseService for the data,
 * and successFields adds a list derived from the answer to the success action. The reducer stores
 * that list beside the data it came from.
 */
import { ApiClient } from '../api/ApiClient';
import { BrowseService } from '../api/BrowseService';
import type { ApiError } from '../common/types/ApiError';
import type { MainMenuData, MenuItem } from '../common/types/Product';
import { requestAction } from './requestAction';
import type { AppAction } from './types';

export interface MainMenuState {
  isFetching: boolean;
  menuList?: MenuItem[];
  data?: MainMenuData;
  error?: ApiError;
}

const initialState: MainMenuState = { isFetching: false };

const ActionType = {
  LOADING_MAINMENU: 'LOADING_MAINMENU',
  LOAD_MAINMENU_SUCCESS: 'LOAD_MAINMENU_SUCCESS',
  LOAD_MAINMENU_FAILURE: 'LOAD_MAINMENU_FAILURE',
} as const;

/**
 * Turns { Title: 'Bags', MobileLink: '/bags' } into { displayName: 'Bags', mobileLink: '/bags' }.
 * An answer without mainMenu gives an empty list, which replaces the old one.
 */
function buildMenuList({ mainMenu }: MainMenuData): MenuItem[] {
  return (mainMenu ?? []).map(({ Title, MobileLink }) => ({
    displayName: Title,
    mobileLink: MobileLink,
  }));
}

const ActionCreator = {
  loadMainMenu: () =>
    requestAction({
      started: ActionType.LOADING_MAINMENU,
      success: ActionType.LOAD_MAINMENU_SUCCESS,
      failure: ActionType.LOAD_MAINMENU_FAILURE,
      // The preview flag is read when the request is made, so a change to it counts from the next
      // load.
      call: () => BrowseService.listMainMenu({ isCMSPreview: ApiClient.isCMSPreview() }),
      successFields: (data) => ({ menuList: buildMenuList(data) }),
    }),
};

function Reducer(state: MainMenuState = initialState, action: AppAction): MainMenuState {
  switch (action.type) {
    case ActionType.LOADING_MAINMENU:
      // menuList and data are left alone, so the old menu can be shown while the new one loads.
      return { ...state, isFetching: true };
    case ActionType.LOAD_MAINMENU_SUCCESS:
      return {
        ...state,
        isFetching: false,
        menuList: (action.menuList as MenuItem[] | undefined) ?? [],
        data: action.data as MainMenuData,
      };
    case ActionType.LOAD_MAINMENU_FAILURE:
      // The menu of the last successful load stays usable.
      return { ...state, isFetching: false, error: action.error };
    default:
      return state;
  }
}

export const MainMenuActions = { ActionType, ActionCreator, Reducer };
