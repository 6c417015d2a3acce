interface LatestOnly {
  /** Gives the promise's outcome, unless a newer one has been given: then it never settles. */
  <Value>(promise: Promise<Value>): Promise<Value>;
  /** Also tells the work itself whether it is still the latest, for steps with effects. */
  <Value>(work: (isLatest: () => boolean) => Promise<Value>): Promise<Value>;
}

/**
 * Answers can overtake each other: of the requests of one kind, only the latest may change what
 * the shopper sees. Each kind gets its own `createLatestOnly()`.
 */
export function createLatestOnly(): LatestOnly {
  let latest = 0;

  return <Value>(input: Promise<Value> | ((isLatest: () => boolean) => Promise<Value>)) => {
    const own = ++latest;
    const isLatest = () => own === latest;
    const promise = typeof input === 'function' ? input(isLatest) : input;
    return new Promise<Value>((resolve, reject) => {
      promise.then(
        (value) => isLatest() && resolve(value),
        (error) => isLatest() && reject(error),
      );
    });
  };
}
