/*
 * Starts the phone's Bugsnag client on import and exports it adapted.
 */
import Bugsnag from '@bugsnag/expo';
import { adaptClient, buildClientOptions } from './bugsnagClient';

export const crashReporter = adaptClient(Bugsnag.start(buildClientOptions()));
