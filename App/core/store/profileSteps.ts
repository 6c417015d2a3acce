import type { Configuration } from '../common/types/Configuration';
import type { Profile } from '../common/types/Profile';
import type { AppDispatch } from './types';

/** Brings token, labels, bag badge and configuration into line with a freshly loaded profile. */
export type ProfileLoadStep = (dispatch: AppDispatch, profile: Profile) => Promise<Configuration>;

/** What follows a sign-in: loads the new user's profile and whatever depends on it. */
export type AfterLoginStep = (
  dispatch: AppDispatch,
  profileLoadStep: ProfileLoadStep,
) => Promise<Profile>;
