/*
 * Joins the slice reducers into the one state of the store and decides what an action may touch
 * before a slice sees it. A failure that counts as abandoned leaves the whole state as it was. A
 * LOGOUT first has the state cut down to what outlives a member and is then reduced like
 * everything else. The slices know nothing of either step, so both rules hold for them without
 * code of their own.
 */
import { combineReducers, type Reducer } from 'redux';
import { type LabelState, TranslationActions } from '../../localisation/TranslationActions';
import { AddressBookActions, type AddressBookState } from './AddressBookActions';
import { isAbandoned } from '../api/Session';
import { AppActions, type AppState } from './AppActions';
import { buildProfileViewData } from './buildProfileViewData';
import { CampaignActions, type CampaignState } from './CampaignActions';
import { CartActions, type CartState } from './CartActions';
import { CheckoutActions, type CheckoutState } from './CheckoutActions';
import { ConfigurationActions, type ConfigurationState } from './ConfigurationActions';
import { keepShopFields } from './keepShopFields';
import { MainMenuActions, type MainMenuState } from './MainMenuActions';
import { OrderActions, type OrderState } from './OrderActions';
import { ProfileActions, type ProfileState } from './ProfileActions';
import { SalesActions, type SalesState } from './SalesActions';
import { SellBackActions, type SellBackState } from './SellBackActions';
import { SellLandingActions, type SellLandingState } from './SellLandingActions';
import type { AppAction } from './types';
import { UserActions, type UserState } from './UserActions';
import { ActionType } from './userActionTypes';
import { WishlistActions, type WishlistState } from './WishlistActions';

/**
 * The keys must be those of `reduceSlices`, and thunks read them by name, as in
 * `getState().profile`.
 */
export interface RootState {
  app: AppState;
  user: UserState;
  mainMenuList: MainMenuState;
  wishlist: WishlistState;
  cart: CartState;
  profile: ProfileState;
  order: OrderState;
  configuration: ConfigurationState;
  label: LabelState;
  checkout: CheckoutState;
  addressBook: AddressBookState;
  sellback: SellBackState;
  campaign: CampaignState;
  sales: SalesState;
  sellsLanding: SellLandingState;
}

/**
 * The `Partial` lets `startAnew` leave slices out: `combineReducers` hands `undefined` to the
 * reducer of a missing key, which then falls back on its initial state.
 */
const reduceSlices: Reducer<RootState, AppAction, Partial<RootState>> = combineReducers({
  app: AppActions.Reducer,
  user: UserActions.Reducer,
  mainMenuList: MainMenuActions.Reducer,
  wishlist: WishlistActions.Reducer,
  cart: CartActions.Reducer,
  profile: ProfileActions.Reducer,
  order: OrderActions.Reducer,
  configuration: ConfigurationActions.Reducer,
  label: TranslationActions.Reducer,
  checkout: CheckoutActions.Reducer,
  addressBook: AddressBookActions.Reducer,
  sellback: SellBackActions.Reducer,
  campaign: CampaignActions.Reducer,
  sales: SalesActions.Reducer,
  sellsLanding: SellLandingActions.Reducer,
});

/**
 * What stays when a member leaves: only what belongs to the build, the shop and its texts. Every
 * other slice, and so every new one, starts anew.
 */
function startAnew(state: RootState): Partial<RootState> {
  const { app, label, configuration, mainMenuList, sellsLanding, profile } = state;
  // Without a loaded profile this is undefined, and the spread below adds nothing: the empty view
  // data of the initial state stays.
  const data = profile.data && keepShopFields(profile.data);
  return {
    app,
    label,
    configuration,
    mainMenuList,
    sellsLanding,
    profile: {
      ...ProfileActions.Reducer(undefined, { type: '' }),
      // The next profile is on its way.
      isFetching: true,
      currentCountry: profile.currentCountry,
      contactInfo: profile.contactInfo,
      ...(data && { data, viewData: buildProfileViewData(data) }),
    },
  };
}

/**
 * `state` is undefined when the store is created, hence both checks of it: there is nothing yet to
 * keep or to cut down.
 */
export const RootReducer: Reducer<RootState, AppAction> = (state, action) => {
  if (state && isAbandoned(action.error)) {
    // It was asked for by a member who has left, and nothing of theirs is there to be changed.
    return state;
  }
  // The slices still get the LOGOUT itself, but on the state that was already cut down.
  return reduceSlices(
    state && action.type === ActionType.LOGOUT ? startAnew(state) : state,
    action,
  );
};
