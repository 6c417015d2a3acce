import { keyValueStorage } from '../platform/keyValueStorage';
import { GlobalAppEmitter, GlobalAppEvent } from './GlobalAppEmitter';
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
}

/**
 * Keeps the wishlist on the device until its member has left; every other slice is loaded anew at
 * each start.
 */
export function createPersistor(store: PersistedStore): StorePersistor {
  let saved = store.getState().wishlist;
  let writing: Promise<void> = Promise.resolve();
  let timer: ReturnType<typeof setTimeout> | undefined;
  let isRestored = false;
  let isForgotten = false;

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
      if (text && !isForgotten) {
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

  GlobalAppEmitter.addListener(GlobalAppEvent.MEMBER_LEFT, () => {
    isForgotten = true;
    clearTimeout(timer);
    timer = undefined;
    saved = store.getState().wishlist;
    void write(() => keyValueStorage.removeItem(RECORD_KEY));
  });

  return { whenRestored: restore(), isRestored: () => isRestored };
}
