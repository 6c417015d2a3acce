import { combineReducers, type Reducer } from 'redux';
import { type LabelState, TranslationActions } from '../../localisation/TranslationActions';
import { AddressBookActions, type AddressBookState } from './AddressBookActions';
import { AppActions, type AppState } from './AppActions';
import { CampaignActions, type CampaignState } from './CampaignActions';
import { CartActions, type CartState } from './CartActions';
import { CheckoutActions, type CheckoutState } from './CheckoutActions';
import { ConfigurationActions, type ConfigurationState } from './ConfigurationActions';
import { MainMenuActions, type MainMenuState } from './MainMenuActions';
import { OrderActions, type OrderState } from './OrderActions';
import { ProfileActions, type ProfileState } from './ProfileActions';
import { SalesActions, type SalesState } from './SalesActions';
import { SellBackActions, type SellBackState } from './SellBackActions';
import { SellLandingActions, type SellLandingState } from './SellLandingActions';
import type { AppAction } from './types';
import { UserActions, type UserState } from './UserActions';
import { WishlistActions, type WishlistState } from './WishlistActions';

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

export const RootReducer: Reducer<RootState, AppAction> = combineReducers({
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
