import { generateCrashlyticsAndBugsnagError } from '../platform/reporting';
import { settings } from '../platform/settings';

/** What the instalment provider's pages ask of the app. */
export interface PaceMessage {
  type: string;
  url?: string;
}

const PAYMENT_ERROR = -1000;

function isOnWidgetHost(address: string): boolean {
  try {
    return new URL(address).host === settings.payment.paceWidgetHost;
  } catch {
    return false;
  }
}

/**
 * Gives a message of the instalment widget, and null for everything else. Other pages could post
 * the same texts, so both the page that was opened and the one that posts must be the provider's.
 */
export function readPaceMessage(
  text: string,
  postingAddress: string,
  openedAddress: string,
): PaceMessage | null {
  if (!isOnWidgetHost(openedAddress) || !isOnWidgetHost(postingAddress)) {
    return null;
  }
  try {
    const message = JSON.parse(text) as PaceMessage | null;
    return message?.type ? message : null;
  } catch (error) {
    generateCrashlyticsAndBugsnagError(
      'Pace',
      'info',
      'Close pace learn more',
      error,
      PAYMENT_ERROR,
    );
    return null;
  }
}
