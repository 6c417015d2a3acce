/*
 * Tells the tag manager, the push service, the crash reporter and the attribution service who the
 * user is at start, sign-up and sign-in. These three events build an Identification and hand it to
 * one shared function, which derives the user and platform records from the profile and passes
 * them to the services in turn. Sign-out goes its own way: it sends the initial user properties
 * and calls the push and crash services without a user.
 */
import { CorvaneCrashlytics, setCrashReportUser } from '../platform/reporting';
import { AnalyticsDataHelper, type PlatformRecord, type UserRecord } from './AnalyticsDataHelper';
import type { AnalyticsHandlers } from './AnalyticsManager';
import { ANALYTICS_EVENTS, type AnalyticsPayload, type AnalyticsProfile } from './analyticsEvents';
import { AppsFlyer } from './AppsFlyer';
import { Gtm, type EventRecord } from './Gtm';
import { need } from './need';
import { OS } from './OS';
import { OS_OUTCOME } from './osOutcome';
import { pushToGtm } from './outputs';

/** What fits into one user property of the digest; the rest goes into a second one. */
const SHA256_FIRST_PART = 36;

/**
 * One property is set for each field, except that the e-mail digest becomes two: a text of 64
 * characters is split into 36 and 28. The second part starts where the first ends, so joining both
 * gives the digest back.
 */
function setUserPropertiesToGtm(record: UserRecord | PlatformRecord): void {
  for (const [field, value] of Object.entries(record)) {
    if (field === 'emailSha256') {
      Gtm.setUserProperty('emailSha256_1', value.slice(0, SHA256_FIRST_PART));
      Gtm.setUserProperty('emailSha256_2', value.slice(SHA256_FIRST_PART));
    } else {
      Gtm.setUserProperty(field === 'gender' ? 'memberGender' : field, value);
    }
  }
}

/** Crash reports name their user by an id alone, never by e-mail or name. */
function setCrashReportsUser(profile?: AnalyticsProfile): void {
  // A missing profile and a profile without an ExternalId are treated alike: the crash report user
  // is then set with no arguments.
  const id = profile?.ExternalId;
  if (id) {
    setCrashReportUser(id, '-', '-');
  } else {
    setCrashReportUser();
  }
  CorvaneCrashlytics.setUserId(id || '');
  // Custom values are written just when there is a profile to read them from, so the call at
  // sign-out skips this step.
  if (profile) {
    CorvaneCrashlytics.setCustomValue(AnalyticsDataHelper.setCrashReportObject(profile));
  }
}

interface Identification {
  event: 'startUp' | 'signUp' | 'signIn';
  /** The push's `user`. */
  user: EventRecord;
  /** What the push service counts. */
  outcome?: string;
  /** What the attribution service is told. */
  attribution?: [event: string, values: EventRecord];
}

/** Tells every service who the user is from now on. */
function identify(profile: AnalyticsProfile, identification: Identification): void {
  const { event, user, outcome, attribution } = identification;
  const isSignUp = event === 'signUp';
  // Both records are built before the first service is called. If the profile can't be turned into
  // them, the error comes before anything has been sent.
  const userRecord = AnalyticsDataHelper.setUserObject(profile, isSignUp);
  const platformRecord = AnalyticsDataHelper.setPlatformObject(profile);

  setUserPropertiesToGtm(userRecord);
  setUserPropertiesToGtm(platformRecord);
  pushToGtm({ event, user });
  // The registration's answer holds no checked date of birth, so a new member has no birth month.
  OS.setUserData(userRecord, platformRecord, isSignUp ? undefined : profile);
  // A start names neither an outcome nor an attribution event, because it is not a deed of the
  // user. It still reaches the last call, which gives the attribution service the user's id.
  if (outcome) {
    OS.trackOutcome(outcome);
  }
  setCrashReportsUser(profile);
  if (attribution) {
    AppsFlyer.trackEvent(...attribution);
  }
  AppsFlyer.setUserId(userRecord.identifier);
}

/**
 * Guards against a missing profile alone; the cast does not check which fields the profile holds.
 */
const getProfile = (payload: AnalyticsPayload) => need(payload.profile) as AnalyticsProfile;

export const identityHandlers: AnalyticsHandlers = {
  [ANALYTICS_EVENTS.START_UP](payload) {
    const profile = getProfile(payload);
    // Any other status, a missing one included, is reported as not logged in. The method is added
    // just when the profile names one.
    const isSignedIn = profile.AuthenticationStatus === 'Authenticated';
    const signInMethod = profile.SignInMethod;
    identify(profile, {
      event: 'startUp',
      user: {
        signInBefore: isSignedIn ? 'Yes' : 'No',
        signInStatus: isSignedIn ? 'logged in' : 'not logged in',
        ...(signInMethod && { signInMethod }),
      },
    });
  },

  [ANALYTICS_EVENTS.SIGN_UP](payload) {
    const profile = getProfile(payload);
    identify(profile, {
      event: 'signUp',
      user: { signInStatus: 'logged in' },
      outcome: OS_OUTCOME.SIGNUP_COMPLETE,
      attribution: ['af_complete_registration', { af_registration_method: profile.SignUpMethod }],
    });
  },

  [ANALYTICS_EVENTS.SIGN_IN](payload) {
    const profile = getProfile(payload);
    const signInMethod = profile.SignInMethod;
    identify(profile, {
      event: 'signIn',
      user: { signInMethod, signInStatus: 'logged in' },
      outcome: OS_OUTCOME.SIGNIN,
      attribution: ['af_login', { af_login_method: signInMethod }],
    });
  },

  [ANALYTICS_EVENTS.SIGN_OUT]() {
    setUserPropertiesToGtm(AnalyticsDataHelper.getInitUserObject());
    pushToGtm({ event: 'signOut', user: { signInStatus: 'not logged in' } });
    OS.setUserData();
    setCrashReportsUser();
  },
};
