/** A promise together with the functions that settle it. */
export class Deferred<Value = void> {
  readonly promise: Promise<Value>;
  readonly resolve: (value: Value | PromiseLike<Value>) => void;
  readonly reject: (error: unknown) => void;

  constructor() {
    let resolve!: (value: Value | PromiseLike<Value>) => void;
    let reject!: (error: unknown) => void;
    // The executor runs at once, inside the constructor, so both variables are set before they are
    // read below; the `!` on their declarations relies on that.
    this.promise = new Promise<Value>((onValue, onError) => {
      resolve = onValue;
      reject = onError;
    });
    this.resolve = resolve;
    this.reject = reject;
    Object.freeze(this);
  }
}
