import { reportFault } from '../common/reportFault';
import type { AnalyticsEvent, AnalyticsPayload } from './analyticsEvents';

/** Reports one event. The base page name is the one that held when the event was sent. */
export type AnalyticsHandler = (payload: AnalyticsPayload, basePageName: string) => void;

export type AnalyticsHandlers = Partial<Record<AnalyticsEvent, AnalyticsHandler>>;

interface SentEvent {
  event: AnalyticsEvent;
  payload: AnalyticsPayload;
  basePageName: string;
}

/** More than a start sends; it only bounds the memory should the handlers never arrive. */
const MAX_WAITING = 200;

let basePageName = '';
let handlers: AnalyticsHandlers | undefined;
let waiting: SentEvent[] = [];

function handle({ event, payload, basePageName: base }: SentEvent): void {
  try {
    handlers?.[event]?.(payload, base);
  } catch (error) {
    // Whoever reports usage must never be disturbed by the reporting.
    reportFault('Analytics ' + event, error);
  }
}

/**
 * The one entry point for usage reports. It stays tiny since every screen imports it: the handlers
 * come with startAnalytics after the first drawing, and the events sent until then wait here.
 */
export const AnalyticsManager = {
  send(event: AnalyticsEvent, payload: AnalyticsPayload = {}): void {
    const sent = { event, payload: { ...payload }, basePageName };
    if (handlers) {
      handle(sent);
    } else if (waiting.length < MAX_WAITING) {
      waiting.push(sent);
    }
  },

  /** Page names begin with the profile's locale: "/sg/cart". */
  setBasePageName(locale?: string | null): void {
    basePageName = '/' + (locale || '');
  },

  /** Takes the handlers, then reports what has been waiting for them, in order. */
  start(table: AnalyticsHandlers): void {
    handlers = table;
    const events = waiting;
    waiting = [];
    events.forEach(handle);
  },
};
