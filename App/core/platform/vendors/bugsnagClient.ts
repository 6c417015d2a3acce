import type * as InBrowser from '@bugsnag/browser';
import type * as OnPhone from '@bugsnag/expo';
import Constants from 'expo-constants';
import { hideSecrets } from '../../common/hideSecrets';
import type { CrashReporter } from '../reporting';
import { SdkConfig } from '../SdkConfig';

/** A browser's report names the page's address, which is the launch link with its tokens. */
function hideSecretsOfReport(report: InBrowser.Event | OnPhone.Event): void {
  report.context &&= hideSecrets(report.context);
  report.request.url &&= hideSecrets(report.request.url);
  for (const error of report.errors) {
    error.errorMessage = hideSecrets(error.errorMessage);
    error.stacktrace.forEach((frame) => (frame.file &&= hideSecrets(frame.file)));
  }
}

/** What the clients of phones and browsers are both started with. */
export function buildClientOptions() {
  const { bugsnagApiKey, bugsnagUrl, environment } = SdkConfig;
  return {
    apiKey: bugsnagApiKey,
    appVersion: Constants.expoConfig?.version,
    releaseStage: environment,
    ...(bugsnagUrl && { endpoints: { notify: bugsnagUrl, sessions: bugsnagUrl + '/sessions' } }),
    // The client's own breadcrumbs hold whole addresses and the texts of what was tapped, gift
    // codes among them. The app leaves its own, with the secrets taken out.
    enabledBreadcrumbTypes: [],
    onError: hideSecretsOfReport,
  };
}

export function adaptClient(client: InBrowser.Client | OnPhone.Client): CrashReporter {
  return {
    leaveBreadcrumb: (name, metadata, type) => client.leaveBreadcrumb(name, metadata, type),
    notify: (error, details) =>
      client.notify(error, (report: InBrowser.Event | OnPhone.Event) => {
        Object.assign(report, details);
      }),
    setUser: (id, email, name) => client.setUser(id, email, name),
  };
}
