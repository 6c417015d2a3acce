import { isLostConnection } from './connectionFailure';

type FaultReporter = (context: string, fault: Error) => void;

let tell: FaultReporter = () => undefined;
const reported = new WeakSet<Error>();

/** The crash reporter is given at start, so that the modules below it can use it. */
export function bindFaultReporter(reporter: FaultReporter): void {
  tell = reporter;
}

/**
 * For whatever catches everything: a fault of our own leaves a report, one however often it is
 * caught on its way. A server's refusal, a lost connection, a file of the app that didn't come and a
 * request that its user has left behind are none.
 */
export function reportFault(context: string, failure: unknown): void {
  if (
    failure instanceof Error &&
    !isLostConnection(failure) &&
    failure.name !== 'AsyncRequireError' &&
    !reported.has(failure)
  ) {
    reported.add(failure);
    tell(context, failure);
  }
}
