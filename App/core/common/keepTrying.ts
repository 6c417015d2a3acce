const FIRST_PAUSE_MS = 1000;
const LONGEST_PAUSE_MS = 15000;

/** For what must come in the end: a part of the app that is loaded later, or word of a payment. */
export async function keepTrying<Value>(load: () => Promise<Value>): Promise<Value> {
  for (let pause = FIRST_PAUSE_MS; ; pause = Math.min(pause * 2, LONGEST_PAUSE_MS)) {
    try {
      return await load();
    } catch {
      await new Promise((resolve) => setTimeout(resolve, pause));
    }
  }
}
