import { Deferred } from '../common/Deferred';

/** Browsers offer none to a page that came without encryption. */
const locks = navigator.locks as LockManager | undefined;

/** Gives what ends the lock; with its tab it ends by itself. */
export function holdTabLock(name: string): () => void {
  const work = new Deferred();
  locks?.request(name, () => work.promise).catch(() => undefined);
  return work.resolve;
}

/** The names of all that are held, in this tab or another. */
export async function findTabLocks(): Promise<string[]> {
  const state = await locks?.query().catch(() => undefined);
  return (state?.held ?? []).map(({ name = '' }) => name);
}
