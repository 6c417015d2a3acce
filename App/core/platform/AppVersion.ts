import * as Application from 'expo-application';
import Constants from 'expo-constants';
import { getUpdateMetadata } from './overTheAir';

interface LoadedVersion {
  appVersion?: string;
  label?: string;
}

let appVersion: string | undefined;
let label: string | undefined;

/** The installed version and the over-the-air update that runs, both absent until loaded. */
export const AppVersion = {
  getAppVersion: (): string | undefined => appVersion,

  setAppVersion(version?: string): void {
    appVersion = version;
  },

  getLabel: (): string | undefined => label,

  setLabel(updateLabel?: string): void {
    label = updateLabel;
  },

  async loadAppVersionFromCodePush(): Promise<LoadedVersion> {
    const metadata = await getUpdateMetadata();
    // A browser has no installed version, only the one that the page was built as.
    AppVersion.setAppVersion(
      Application.nativeApplicationVersion ?? Constants.expoConfig?.version ?? undefined,
    );
    if (metadata?.label) {
      AppVersion.setLabel(metadata.label);
    }
    return { appVersion, label };
  },
};
