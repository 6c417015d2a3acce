/*
 * Starts the browser's Bugsnag client with the shared options, without collecting IP addresses or
 * tracking inline scripts.
 */
import Bugsnag from '@bugsnag/browser';
import type { CrashReporter } from '../reporting';
import { adaptClient, buildClientOptions } from './bugsnagClient';

export function startBrowserClient(): CrashReporter {
  return adaptClient(
    Bugsnag.start({ ...buildClientOptions(), collectUserIp: false, trackInlineScripts: false }),
  );
}
