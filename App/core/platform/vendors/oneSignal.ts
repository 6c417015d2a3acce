/*
 * Puts the app's push notification interface over the OneSignal SDK. Calls pass straight through,
 * while listeners go by way of a table that maps the app's event names to the SDK's emitters and
 * pairs each subscription with its removal.
 */
import { OneSignal } from 'react-native-onesignal';
import type { PushEvent, PushNotificationService } from '../pushNotifications';
import { toTexts } from './toTexts';

const { InAppMessages, Notifications, Session, User } = OneSignal;

/** Each gives the function that ends the listening. */
const LISTEN: Record<PushEvent, (listener: (details: unknown) => void) => () => void> = {
  received(listener) {
    Notifications.addEventListener('foregroundWillDisplay', listener);
    return () => Notifications.removeEventListener('foregroundWillDisplay', listener);
  },
  opened(listener) {
    Notifications.addEventListener('click', listener);
    return () => Notifications.removeEventListener('click', listener);
  },
  // Hears changes of the push subscription; subscribing doesn't itself report the present ids.
  ids(listener) {
    User.pushSubscription.addEventListener('change', listener);
    return () => User.pushSubscription.removeEventListener('change', listener);
  },
  inAppMessageClicked(listener) {
    InAppMessages.addEventListener('click', listener);
    return () => InAppMessages.removeEventListener('click', listener);
  },
};

/** The SDK doesn't tell how a change of user or an outcome went, so no `onDone` is ever called. */
export const pushNotifications: PushNotificationService = {
  start: (appId) => OneSignal.initialize(appId),
  // Listening begins while this object is built, and `remove` hands the SDK the same function, by
  // which it finds the listener.
  addListener: (event, listener) => ({ remove: LISTEN[event](listener) }),
  setExternalUserId: (id) => OneSignal.login(id),
  removeExternalUserId: () => OneSignal.logout(),
  // `{ visits: 3, city: undefined }` is sent as `{ visits: '3', city: '' }`.
  sendTags: (tags) => User.addTags(toTexts(tags)),
  deleteTag: (name) => User.removeTag(name),
  sendOutcome: (name) => Session.addOutcome(name),
  sendOutcomeWithValue: (name, value) => Session.addOutcomeWithValue(name, value),
};
