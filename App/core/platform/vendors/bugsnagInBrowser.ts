import { inBackground } from '../../common/inBackground';
import { keepTrying } from '../../common/keepTrying';
import type { CrashReporter } from '../reporting';

/** Long enough for the first page to stand. */
const DELAY_MS = 3000;
const MOST_WAITING_CALLS = 200;

type Call = (client: CrashReporter) => void;

/**
 * The browser's client is downloaded after the first page, or at the first error. What the app
 * tells it until then waits, and so do the errors that nobody caught.
 */
export function createBrowserCrashReporter(): CrashReporter {
  let client: CrashReporter | undefined;
  let waiting: Call[] = [];
  let loading: Promise<void> | undefined;

  const tell = (call: Call) => {
    if (client) {
      call(client);
    } else {
      waiting = [...waiting, call].slice(-MOST_WAITING_CALLS);
    }
  };

  const load = () => {
    loading ??= keepTrying(() => import('./startBrowserClient')).then(({ startBrowserClient }) => {
      client = startBrowserClient();
      window.removeEventListener('error', onUncaught);
      window.removeEventListener('unhandledrejection', onUncaught);
      waiting.splice(0).forEach(tell);
    });
    inBackground(loading);
  };

  const notify: CrashReporter['notify'] = (...report) => {
    tell((started) => started.notify(...report));
    load();
  };

  const onUncaught = (event: ErrorEvent | PromiseRejectionEvent) => {
    const failure: unknown = 'reason' in event ? event.reason : event.error;
    if (failure instanceof Error) {
      notify(failure, { context: 'Start', severity: 'error' });
    }
  };

  window.addEventListener('error', onUncaught);
  window.addEventListener('unhandledrejection', onUncaught);
  setTimeout(load, DELAY_MS);

  return {
    leaveBreadcrumb: (...breadcrumb) => tell((started) => started.leaveBreadcrumb(...breadcrumb)),
    notify,
    setUser: (...user) => tell((started) => started.setUser(...user)),
  };
}
