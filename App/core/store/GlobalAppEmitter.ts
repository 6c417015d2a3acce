export const GlobalAppEvent = {
  NEEDLOGIN: 'NEEDLOGIN',
  GLOBALERROR: 'GLOBALERROR',
  WISHLISTCHANGE: 'WISHLISTCHANGE',
  LOAD_PROFILE_ERROR: 'LOAD_PROFILE_ERROR',
  APP_RESTART: 'APP_RESTART',
  /** Raised by `forgetMember` alone. */
  MEMBER_LEFT: 'MEMBER_LEFT',
  NETWORK_REQUEST_FAILED: 'NETWORK_REQUEST_FAILED',
  PICKER_DOWN: 'PICKER_DOWN',
} as const;

export type GlobalAppEventName = (typeof GlobalAppEvent)[keyof typeof GlobalAppEvent];

type Listener = () => void;

export interface GlobalAppSubscription {
  remove: () => void;
}

interface Entry {
  event: GlobalAppEventName;
  listener: Listener;
}

let entries: Entry[] = [];

/** Lets parts of the app that don't know each other cooperate. Listeners run inside `emit`. */
export const GlobalAppEmitter = {
  addListener(event: GlobalAppEventName, listener: Listener): GlobalAppSubscription {
    const entry = { event, listener };
    entries = [...entries, entry];
    return {
      remove: () => {
        entries = entries.filter((other) => other !== entry);
      },
    };
  },

  emit(event: GlobalAppEventName): void {
    for (const entry of entries) {
      // A listener may have unmounted the owner of a later one.
      if (entry.event === event && entries.includes(entry)) {
        entry.listener();
      }
    }
  },
};
