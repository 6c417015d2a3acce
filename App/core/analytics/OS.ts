/*
 * Passes outcomes, the user's id and audience tags to the push service and logs what comes back.
 * The id and the tags follow the records given to setUserData, so a call for a signed-out visitor
 * also clears what an earlier user left.
 */
import dayjs from 'dayjs';
import type { Profile } from '../common/types/Profile';
import { PushNotifications, type ExternalUserIdResults } from '../platform/pushNotifications';
import { sendLog } from '../platform/reporting';
import type { PlatformRecord, UserRecord } from './AnalyticsDataHelper';

/**
 * Returns the callback for one action; the push and email lines are logged only for a channel that
 * reports success.
 */
const logUserIdResults = (action: string) => (results: ExternalUserIdResults) => {
  sendLog(`OS Results of ${action} external user id: ${JSON.stringify(results)}`);
  if (results.push?.success) {
    sendLog(`OS Results of ${action} external user id push status: ${results.push.success}`);
  }
  if (results.email?.success) {
    // Searches in the collected logs look for this spelling.
    const spelling = action === 'removing' ? 'removoing' : action;
    sendLog(`OS Results of ${spelling} external user id email status: ${results.email.success}`);
  }
};

/** The push service, which counts outcomes and picks its audience by tags. */
export const OS = {
  trackOutcome(name: string, value?: number): void {
    // A value of 0 or undefined takes the other branch and is counted as a plain outcome.
    if (value) {
      sendLog(`OS Try to send outcome: ${name} and value: ${value}`);
      PushNotifications.sendOutcomeWithValue(name, Number(value), (result) =>
        sendLog(`OS Result send outcome with value: ${result}`),
      );
    } else {
      sendLog(`OS Try to send outcome: ${name}`);
      PushNotifications.sendOutcome(name, (result) => sendLog(`OS Result send outcome: ${result}`));
    }
  },

  setUserData(
    user?: UserRecord | null,
    platform?: PlatformRecord | null,
    profile?: Profile | null,
  ): void {
    // Identifier 0 stands for a visitor who isn't signed in, so the id is removed instead of set
    // to "0".
    if (user?.identifier) {
      PushNotifications.setExternalUserId(String(user.identifier), logUserIdResults('setting'));
    } else {
      PushNotifications.removeExternalUserId(logUserIdResults('removing'));
    }
    if (platform) {
      PushNotifications.sendTags({ ...platform });
    }
    // Birthday messages go out by month.
    if (profile?.DateOfBirth) {
      PushNotifications.sendTags({ birthMonth: dayjs(profile.DateOfBirth).format('MMMM') });
    } else {
      // Without this the month sent for an earlier profile would stay on the device's tags.
      PushNotifications.deleteTag('birthMonth');
    }
  },
};
