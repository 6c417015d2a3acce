/*
 * Builds the line of text that names the app, its version and its update, ending in a mark for the
 * state of the update.
 */
import { Platform } from 'react-native';
import { AppVersion } from '../../../core/platform/AppVersion';
import type { SyncStatus } from '../../../core/platform/overTheAir';
import { getProfileLabel } from './getProfileLabel';

/** Tells the customer care how far the update over the air has come. */
const MARKS: Partial<Record<SyncStatus, string>> = {
  CHECKING_FOR_UPDATE: '(?)',
  DOWNLOADING_PACKAGE: '(d)',
  INSTALLING_UPDATE: '(i)',
  UPDATE_INSTALLED: '(i)',
  UNKNOWN_ERROR: '(e)',
  UP_TO_DATE: '(*)',
};

/**
 * Empty when neither version nor update is known. Version 5.1 with the label v3 ends in `5.1
 * v3(d)` while downloading; null or a status without a mark adds nothing.
 */
export function buildVersionLine(status: SyncStatus | null): string {
  const version = AppVersion.getAppVersion() ?? '';
  const update = AppVersion.getLabel() ?? '';
  if (!version && !update) {
    return '';
  }
  const app = getProfileLabel(Platform.OS === 'ios' ? 'CorvaneForIOS' : 'CorvaneForAndroid');
  return `${app} ${getProfileLabel('Version')} ${version} ${update}${(status && MARKS[status]) ?? ''}`;
}
