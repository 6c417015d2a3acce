import { developmentLog } from './developmentLog';
import { loadVendor } from './vendors/loadVendor';

/** Outcome of each channel that a user id was set for or removed from. */
export interface ExternalUserIdResults {
  push?: { success: boolean };
  email?: { success: boolean };
}

export type PushEvent = 'received' | 'opened' | 'ids' | 'inAppMessageClicked';

/** What the app asks of its push service. */
export interface PushNotificationService {
  /** Never asks for the permission by itself, opens no address and shows what arrives in front. */
  start: (appId: string) => void;
  addListener: (event: PushEvent, listener: (details: unknown) => void) => { remove: () => void };
  setExternalUserId: (id: string, onDone: (results: ExternalUserIdResults) => void) => void;
  removeExternalUserId: (onDone: (results: ExternalUserIdResults) => void) => void;
  sendTags: (tags: Record<string, unknown>) => void;
  deleteTag: (name: string) => void;
  sendOutcome: (name: string, onDone: (result: unknown) => void) => void;
  sendOutcomeWithValue: (name: string, value: number, onDone: (result: unknown) => void) => void;
}

/** Builds without the service's SDK: nothing arrives, and nothing leaves the device. */
const withoutSdk: PushNotificationService = {
  start: () => developmentLog('Push', 'start'),
  addListener: () => ({ remove: () => undefined }),
  setExternalUserId(id, onDone) {
    developmentLog('Push', 'user', id);
    onDone({});
  },
  removeExternalUserId(onDone) {
    developmentLog('Push', 'no user');
    onDone({});
  },
  sendTags: (tags) => developmentLog('Push', 'tags', tags),
  deleteTag: (name) => developmentLog('Push', 'delete tag', name),
  sendOutcome(name, onDone) {
    developmentLog('Push', 'outcome', name);
    onDone({});
  },
  sendOutcomeWithValue(name, value, onDone) {
    developmentLog('Push', 'outcome', name, value);
    onDone({});
  },
};

export const PushNotifications = loadVendor('oneSignal')?.pushNotifications ?? withoutSdk;
