/**
 * For whatever pays, submits, accepts, cancels or redeems: a call made while the one before is
 * still under way does nothing, however long the answer takes.
 */
export function oneAtATime<Inputs extends unknown[]>(
  work: (...inputs: Inputs) => Promise<unknown>,
): (...inputs: Inputs) => Promise<void> {
  let isRunning = false;
  return async (...inputs) => {
    if (isRunning) {
      return;
    }
    isRunning = true;
    try {
      await work(...inputs);
    } finally {
      isRunning = false;
    }
  };
}
