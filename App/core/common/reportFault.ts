import { isLostConnection } from './connectionFailure';

type FaultReporter = (context: string, fault: Error) => void;

let tell: FaultReporter = () => undefined;
const reported = new WeakSet<Error>();

/** The crash reporter is given at start, so that the modules below it can use it. */
export function bindFaultReporter(reporter: FaultReporter): void {
  tell = reporter;
}

/**
 * A server's refusal, a lost connection, a file of the app that didn't come and a request that its
 * user has left behind are no faults of our own.
 */
export function isOwnFault(failure: unknown): failure is Error {
  return (
    failure instanceof Error && !isLostConnection(failure) && failure.name !== 'AsyncRequireError'
  );
}

/**
 * For whatever catches everything: a fault of our own leaves a report, one however often it is
 * caught on its way. Gives undefined, for a promise that then has no value.
 */
export function reportFault(context: string, failure: unknown): undefined {
  if (isOwnFault(failure) && !reported.has(failure)) {
    reported.add(failure);
    tell(context, failure);
  }
}
