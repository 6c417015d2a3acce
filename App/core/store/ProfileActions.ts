import { AnalyticsManager } from '../analytics/AnalyticsManager';
import { ApiClient, DEFAULT_LOCALE } from '../api/ApiClient';
import { Session } from '../api/Session';
import { isLocale } from '../api/urlParts';
import { UserService, type UpdateProfileInput } from '../api/UserService';
import { setCurrencyCode } from '../common/AppConstants';
import { isSameId } from '../common/isSameId';
import { readError } from '../common/readError';
import type { ApiError } from '../common/types/ApiError';
import type { Configuration, ContactInfo, Country } from '../common/types/Configuration';
import type { Coupon, InboxNotification, Profile, ProfileViewData } from '../common/types/Profile';
import { DeviceStore } from '../platform/DeviceStore';
import { logOut as logOutOfFacebook } from '../platform/facebookLogin';
import { AuthStatus } from './AuthStatus';
import { buildProfileViewData, emptyProfileViewData } from './buildProfileViewData';
import { changeAction } from './change';
import { forgetMember } from './forgetMember';
import { GlobalAppEmitter, GlobalAppEvent } from './GlobalAppEmitter';
import { keepShopFields } from './keepShopFields';
import type { ProfileLoadStep } from './profileSteps';
import { requestAction, type SuccessAction } from './requestAction';
import type { AppAction, AppThunk } from './types';

interface NotificationList {
  isFetching: boolean;
  notifications?: InboxNotification[];
  error?: ApiError;
}

export interface ProfileState {
  isFetching?: boolean;
  data?: Profile;
  viewData: ProfileViewData;
  /** Customer care of the current country, or of the first one when the profile's isn't found. */
  contactInfo?: ContactInfo;
  currentCountry?: Country;
  fetchNotifications: NotificationList;
  fetchNotificationsUnread: NotificationList;
  fetchCoupon: { isFetching: boolean; exclusiveCoupon?: Coupon[]; error?: ApiError };
  error?: ApiError;
}

const ActionType = {
  FETCHING_PROFILE: 'FETCHING_PROFILE',
  FETCH_PROFILE_SUCCESS: 'FETCH_PROFILE_SUCCESS',
  FETCH_PROFILE_FAILURE: 'FETCH_PROFILE_FAILURE',
  FETCH_PROFILE_NOTIFICATIONS_UNREAD_COUNT_SUCCESS:
    'FETCH_PROFILE_NOTIFICATIONS_UNREAD_COUNT_SUCCESS',
  FETCH_PROFILE_NOTIFICATIONS_UNREAD_COUNT_FAILURE:
    'FETCH_PROFILE_NOTIFICATIONS_UNREAD_COUNT_FAILURE',
  UPDATING_PROFILE: 'UPDATING_PROFILE',
  UPDATE_PROFILE_SUCCESS: 'UPDATE_PROFILE_SUCCESS',
  UPDATE_PROFILE_FAILURE: 'UPDATE_PROFILE_FAILURE',
  UPDATE_CREDITS: 'UPDATE_CREDITS',
  CLEAR_UNREAD_NOTIFICATION_COUNT: 'CLEAR_UNREAD_NOTIFICATION_COUNT',
  FETCHING_NOTIFICATIONS: 'FETCHING_NOTIFICATIONS',
  FETCH_NOTIFICATIONS_SUCCESS: 'FETCHING_NOTIFICATIONS_SUCCESS',
  FETCH_NOTIFICATIONS_FAILURE: 'FETCHING_NOTIFICATIONS_FAILURE',
  FETCHING_NOTIFICATIONS_UNREAD: 'FETCHING_NOTIFICATIONS_UNREAD',
  FETCH_NOTIFICATIONS_UNREAD_SUCCESS: 'FETCHING_NOTIFICATIONS_UNREAD_SUCCESS',
  FETCH_NOTIFICATIONS_UNREAD_FAILURE: 'FETCHING_NOTIFICATIONS_UNREAD_FAILURE',
  FETCHING_EXCLUSIVE_COUPON: 'FETCHING_EXCLUSIVE_COUPON',
  FETCH_EXCLUSIVE_COUPON_SUCCESS: 'FETCHING_EXCLUSIVE_COUPON_SUCCESS',
  FETCH_EXCLUSIVE_COUPON_FAILURE: 'FETCHING_EXCLUSIVE_COUPON_FAILURE',
} as const;

/** A shop that has closed would keep its users out at every start: the default one knows theirs. */
async function fetchProfile(): Promise<Profile> {
  try {
    return await UserService.getProfile();
  } catch (error) {
    const locale = ApiClient.getProfileLocale() ?? DEFAULT_LOCALE;
    if (readError(error).status !== 404 || locale === DEFAULT_LOCALE) {
      throw error;
    }
    ApiClient.setProfileLocale(DEFAULT_LOCALE);
    return UserService.getProfile();
  }
}

/** Whether the profile is that of a guest or another member, in the place of the member `before`. */
function hasMemberLeft(before: Profile | null | undefined, profile: Profile): boolean {
  if (!before || !AuthStatus.isAuthenticated(before)) {
    return false;
  }
  if (!AuthStatus.isAuthenticated(profile)) {
    return true;
  }
  if (before.ExternalId && profile.ExternalId) {
    return before.ExternalId !== profile.ExternalId;
  }
  // Members change their address and number themselves, so these tell apart only who signs in.
  return (
    !Session.isIdentified() &&
    (before.Email !== profile.Email || before.PhoneNumber?.Number !== profile.PhoneNumber?.Number)
  );
}

/** Whether screens built for the previous user would now show another shop or other prices. */
function isOtherShopOrTier(profile: Profile, { Locale, MemberType }: Profile): boolean {
  return (
    (Boolean(Locale) && Locale !== profile.Locale) ||
    (MemberType ?? null) !== (profile.MemberType ?? null)
  );
}

function findCountry({ Countries }: Configuration, { CountryId }: Profile) {
  if (!Countries?.length) {
    throw new Error('The configuration names no country');
  }
  const currentCountry = Countries.find(({ Id }) => isSameId(Id, CountryId));
  return { currentCountry, contactInfo: (currentCountry ?? Countries[0]).ContactInfo };
}

function adoptProfile(profile: Profile): void {
  ApiClient.setProfileLocale(profile.Locale);
  if (!profile.Permissions?.includes('CmsPreview')) {
    void DeviceStore.setCMSPreviewDisplay(false);
  }
  AnalyticsManager.setBasePageName(profile.Locale);
  setCurrencyCode(profile.CurrencyIsoCode);
  void DeviceStore.saveUser(profile);
}

/**
 * Completes with the profile of whoever is the user by then: a load that a sign-in or a sign-out
 * overtakes drops what it has and begins again, since its caller can't go on without a profile.
 */
function loadProfile(profileLoadStep: ProfileLoadStep): AppThunk<Promise<Profile>> {
  return async (dispatch, getState) => {
    let askedIn = Session.getCount();
    const isOvertaken = () => askedIn !== Session.getCount();
    async function forSameUser<Value>(step: Promise<Value>): Promise<Value> {
      const value = await step;
      if (isOvertaken()) {
        throw new Error('The user has changed');
      }
      return value;
    }

    dispatch({ type: ActionType.FETCHING_PROFILE });
    try {
      const savedUser = await forSameUser(DeviceStore.loadUser());
      if (isLocale(savedUser?.Locale)) {
        ApiClient.setProfileLocale(savedUser.Locale);
      }
      const previous = { Locale: ApiClient.getProfileLocale(), MemberType: savedUser?.MemberType };

      let lastUser = getState().profile.data ?? savedUser;
      /** Before anything of the new user is shown or sent. */
      const forgetOther = (user: Profile) => {
        if (hasMemberLeft(lastUser, user)) {
          lastUser = null;
          dispatch(forgetMember());
          askedIn = Session.getCount();
        }
      };

      let profile: Profile;
      try {
        profile = await forSameUser(fetchProfile());
      } catch (error) {
        if (readError(error).status !== 401) {
          throw error;
        }
        // A refused token would keep the user out at every start: ask as a visitor instead.
        ApiClient.clearAPIToken();
        Session.begin();
        askedIn = Session.getCount();
        if (savedUser) {
          void DeviceStore.saveUser(keepShopFields(savedUser));
        }
        forgetOther({});
        profile = await forSameUser(fetchProfile());
      }
      forgetOther(profile);
      Session.identify(AuthStatus.isAuthenticated(profile));
      adoptProfile(profile);

      const configuration = await forSameUser(profileLoadStep(dispatch, profile));
      dispatch({
        type: ActionType.FETCH_PROFILE_SUCCESS,
        data: profile,
        ...findCountry(configuration, profile),
      });
      if (!AuthStatus.isAuthenticated(profile)) {
        logOutOfFacebook();
        void DeviceStore.setLoginMethod('');
      }
      if (isOtherShopOrTier(profile, previous)) {
        GlobalAppEmitter.emit(GlobalAppEvent.APP_RESTART);
      }
      return profile;
    } catch (error) {
      if (isOvertaken()) {
        return dispatch(loadProfile(profileLoadStep));
      }
      // The alert that answers this event offers nothing but a restart, so the slice stays busy.
      GlobalAppEmitter.emit(GlobalAppEvent.LOAD_PROFILE_ERROR);
      throw error;
    }
  };
}

/**
 * Guests have no inbox and no coupons of their own: the server's 401 means an empty list then, and
 * nobody is sent to the sign-in. For a member it means that the session has ended, as anywhere.
 */
function memberListAction<Entry>(
  types: { started: string; success: string; failure: string },
  fetchList: () => Promise<Entry[]>,
): AppThunk<Promise<SuccessAction<Entry[]>>> {
  return (dispatch, getState) =>
    dispatch(
      requestAction({
        ...types,
        call: async () => {
          try {
            return await fetchList();
          } catch (error) {
            const isGuest = !AuthStatus.isAuthenticated(getState().profile.data);
            if (isGuest && readError(error).status === 401) {
              return [];
            }
            throw error;
          }
        },
      }),
    );
}

const ActionCreator = {
  /** Every caller passes `dispatchLoadProfileAction`. */
  loadProfile,

  /**
   * Refreshes the unread count without the rest of the profile load, unless the member has left. What
   * shows the profile stands meanwhile, so the store hears nothing of the beginning.
   */
  loadProfileNotificationsUnread:
    (profileLoadStep: ProfileLoadStep): AppThunk<Promise<SuccessAction<Profile>>> =>
    (dispatch, getState) =>
      dispatch(
        requestAction({
          success: ActionType.FETCH_PROFILE_NOTIFICATIONS_UNREAD_COUNT_SUCCESS,
          failure: ActionType.FETCH_PROFILE_NOTIFICATIONS_UNREAD_COUNT_FAILURE,
          call: async () => {
            const profile = await UserService.getMemberProfile();
            return hasMemberLeft(getState().profile.data, profile)
              ? dispatch(loadProfile(profileLoadStep))
              : profile;
          },
        }),
      ),

  /**
   * Whoever leaves the sign-in that the server has asked for goes on as whom it takes them for: where
   * their token was refused that is a guest, as at a start. False when it couldn't be asked.
   */
  goOnWithoutSignIn:
    (profileLoadStep: ProfileLoadStep): AppThunk<Promise<boolean>> =>
    async (dispatch, getState) => {
      try {
        if (!hasMemberLeft(getState().profile.data, await UserService.getProfile())) {
          return true;
        }
      } catch (error) {
        if (readError(error).status !== 401) {
          return false;
        }
      }
      // A load that fails tells of it itself.
      return dispatch(loadProfile(profileLoadStep)).then(
        () => true,
        () => false,
      );
    },

  updateProfile:
    (input: UpdateProfileInput, profileLoadStep: ProfileLoadStep): AppThunk<Promise<void>> =>
    async (dispatch) => {
      await dispatch(
        changeAction({
          started: ActionType.UPDATING_PROFILE,
          success: ActionType.UPDATE_PROFILE_SUCCESS,
          failure: ActionType.UPDATE_PROFILE_FAILURE,
          call: () => UserService.updateProfile(input),
        }),
      );
      // The change was made, whatever becomes of the load, which tells of its own failure.
      await dispatch(loadProfile(profileLoadStep)).catch(() => undefined);
    },

  updateCredits: (credits?: number): AppAction => ({
    type: ActionType.UPDATE_CREDITS,
    data: { credits },
  }),

  /** The member has looked: the badge goes until the next profile brings the server's count. */
  clearUnreadNotificationCount: (): AppAction => ({
    type: ActionType.CLEAR_UNREAD_NOTIFICATION_COUNT,
  }),

  loadNotifications: () =>
    memberListAction(
      {
        started: ActionType.FETCHING_NOTIFICATIONS,
        success: ActionType.FETCH_NOTIFICATIONS_SUCCESS,
        failure: ActionType.FETCH_NOTIFICATIONS_FAILURE,
      },
      UserService.getNotifications,
    ),

  loadNotificationsUnread: () =>
    memberListAction(
      {
        started: ActionType.FETCHING_NOTIFICATIONS_UNREAD,
        success: ActionType.FETCH_NOTIFICATIONS_UNREAD_SUCCESS,
        failure: ActionType.FETCH_NOTIFICATIONS_UNREAD_FAILURE,
      },
      UserService.getNotificationsUnread,
    ),

  loadExclusiveCoupon: () =>
    memberListAction(
      {
        started: ActionType.FETCHING_EXCLUSIVE_COUPON,
        success: ActionType.FETCH_EXCLUSIVE_COUPON_SUCCESS,
        failure: ActionType.FETCH_EXCLUSIVE_COUPON_FAILURE,
      },
      UserService.getExclusiveCoupon,
    ),
};

const initialState: ProfileState = {
  viewData: emptyProfileViewData,
  fetchNotifications: { isFetching: false, notifications: [] },
  fetchNotificationsUnread: { isFetching: false, notifications: [] },
  fetchCoupon: { isFetching: false, exclusiveCoupon: [] },
};

function Reducer(state: ProfileState = initialState, action: AppAction): ProfileState {
  const error = action.error;
  const notifications = action.data as InboxNotification[];
  switch (action.type) {
    case ActionType.FETCHING_PROFILE:
    case ActionType.UPDATING_PROFILE:
      return { ...state, isFetching: true, error: undefined };
    case ActionType.FETCH_PROFILE_SUCCESS: {
      const data = action.data as Profile;
      return {
        ...state,
        isFetching: false,
        data,
        viewData: buildProfileViewData(data),
        contactInfo: action.contactInfo as ContactInfo | undefined,
        currentCountry: action.currentCountry as Country | undefined,
        error: undefined,
      };
    }
    case ActionType.FETCH_PROFILE_NOTIFICATIONS_UNREAD_COUNT_SUCCESS:
      return { ...state, isFetching: false, data: action.data as Profile, error: undefined };
    case ActionType.UPDATE_PROFILE_SUCCESS:
      return { ...state, isFetching: false, error: undefined };
    case ActionType.FETCH_PROFILE_FAILURE:
    case ActionType.FETCH_PROFILE_NOTIFICATIONS_UNREAD_COUNT_FAILURE:
    case ActionType.UPDATE_PROFILE_FAILURE:
      return { ...state, isFetching: false, error };
    case ActionType.UPDATE_CREDITS: {
      const { credits } = action.data as { credits?: number | null };
      // An answer that leaves the balance out says nothing about it.
      return credits == null
        ? state
        : { ...state, data: { ...state.data, CreditsBalance: credits } };
    }

    case ActionType.CLEAR_UNREAD_NOTIFICATION_COUNT:
      return state.data ? { ...state, data: { ...state.data, UnreadNotificationCount: 0 } } : state;

    case ActionType.FETCHING_NOTIFICATIONS:
      return { ...state, fetchNotifications: { isFetching: true } };
    case ActionType.FETCH_NOTIFICATIONS_SUCCESS:
      return { ...state, fetchNotifications: { isFetching: false, notifications } };
    case ActionType.FETCH_NOTIFICATIONS_FAILURE:
      return { ...state, fetchNotifications: { isFetching: false, notifications: [], error } };

    case ActionType.FETCHING_NOTIFICATIONS_UNREAD:
      return { ...state, fetchNotificationsUnread: { isFetching: true } };
    case ActionType.FETCH_NOTIFICATIONS_UNREAD_SUCCESS:
      return { ...state, fetchNotificationsUnread: { isFetching: false, notifications } };
    case ActionType.FETCH_NOTIFICATIONS_UNREAD_FAILURE:
      return {
        ...state,
        fetchNotificationsUnread: { isFetching: false, notifications: [], error },
      };

    case ActionType.FETCHING_EXCLUSIVE_COUPON:
      return { ...state, fetchCoupon: { isFetching: true } };
    case ActionType.FETCH_EXCLUSIVE_COUPON_SUCCESS:
      return {
        ...state,
        fetchCoupon: { isFetching: false, exclusiveCoupon: action.data as Coupon[] },
      };
    case ActionType.FETCH_EXCLUSIVE_COUPON_FAILURE:
      return { ...state, fetchCoupon: { isFetching: false, exclusiveCoupon: [], error } };

    default:
      return state;
  }
}

/** The current user: a signed-in member, or the visitor that the server also answers for. */
export const ProfileActions = { ActionType, ActionCreator, Reducer };
