import NetInfo, { type NetInfoState } from '@react-native-community/netinfo';
import { generateCrashlyticsAndBugsnagError } from './reporting';

export interface NetworkStateRecord {
  type: string;
  /** Null while the platform doesn't know yet. */
  isReachable: boolean | null;
}

let current: NetworkStateRecord | undefined;
let isSubscribed = false;

function keep({ type, isInternetReachable }: NetInfoState): void {
  current = { type, isReachable: isInternetReachable };
}

function getRecord(): NetworkStateRecord | undefined {
  if (!isSubscribed) {
    isSubscribed = true;
    NetInfo.addEventListener(keep);
  }
  return current;
}

/** The latest report on the connection; absent before the first one. */
export const NetworkState = {
  getNetworkState: getRecord,

  isWifi: (): boolean => getRecord()?.type === 'wifi',

  isReachable(): boolean | null {
    const record = getRecord();
    return record ? record.isReachable : false;
  },

  /** Returns at once; the record follows when the platform has answered. */
  forceUpdateConnectionInfo(): void {
    NetInfo.fetch().then(keep, (error: unknown) =>
      generateCrashlyticsAndBugsnagError(
        'Network Connection',
        'info',
        'Force update connection info',
        error,
        -996,
      ),
    );
  },
};
