/**
 * Gives back what an event can't be reported without. When it is missing, the reporting of that
 * event ends here; AnalyticsManager keeps the failure from the event's sender.
 */
export function need<Value>(value: Value | null | undefined): Value {
  if (value == null) {
    throw new Error('The event lacks what it reports on');
  }
  return value;
}
