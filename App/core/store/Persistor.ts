import { keyValueStorage } from '../platform/keyValueStorage';
import { PersistAction } from './PersistAction';
import type { AppAction, RootState } from './types';

const RECORD_KEY = 'root';

/** Several changes in a row, such as a tapped heart and its answer, are written once. */
const WRITE_DELAY = 100;

interface PersistedStore {
  getState: () => RootState;
  dispatch: (action: AppAction) => unknown;
  subscribe: (listener: () => void) => () => void;
}

export interface StorePersistor {
  /** The app draws nothing before this: hearts would change under the shopper's eyes. */
  whenRestored: Promise<void>;
  isRestored: () => boolean;
  /** Empties the wishlist in the store and on the device. */
  purge: () => Promise<void>;
}

/** Keeps the wishlist on the device; every other slice is loaded anew at each start. */
export function createPersistor(store: PersistedStore): StorePersistor {
  let saved = store.getState().wishlist;
  let writing: Promise<void> = Promise.resolve();
  let timer: ReturnType<typeof setTimeout> | undefined;
  let isRestored = false;
  let isPurged = false;

  function write(operation: () => Promise<void>): Promise<void> {
    // A full or missing storage costs the copy, nothing else.
    writing = writing.then(operation).catch(() => undefined);
    return writing;
  }

  function save(): void {
    timer = undefined;
    const { wishlist } = store.getState();
    saved = wishlist;
    void write(() => keyValueStorage.setItem(RECORD_KEY, JSON.stringify({ wishlist })));
  }

  async function restore(): Promise<void> {
    try {
      const text = await keyValueStorage.getItem(RECORD_KEY);
      if (text && !isPurged) {
        store.dispatch({ type: PersistAction.RESTORE, data: JSON.parse(text) });
      }
    } catch {
      // An unreadable record is no record.
    }
    saved = store.getState().wishlist;
    isRestored = true;
    store.subscribe(() => {
      if (store.getState().wishlist !== saved) {
        timer ??= setTimeout(save, WRITE_DELAY);
      }
    });
  }

  return {
    whenRestored: restore(),

    isRestored: () => isRestored,

    purge() {
      isPurged = true;
      store.dispatch({ type: PersistAction.PURGE });
      clearTimeout(timer);
      timer = undefined;
      saved = store.getState().wishlist;
      return write(() => keyValueStorage.removeItem(RECORD_KEY));
    },
  };
}
