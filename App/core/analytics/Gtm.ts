import { FirebaseTagManagerModule } from '../platform/tagManager';
import { flexObject } from './flexObject';

export type EventRecord = Record<string, unknown>;

/** A lost event is no reason to lose those that follow it. */
function quietly(send: () => void): void {
  try {
    send();
  } catch {
    // Nobody waits for the result.
  }
}

/** The tag manager, and the analytics SDK behind the same native module. */
export const Gtm = {
  kFIRConstant: FirebaseTagManagerModule.kFIRConstant,

  push(record?: EventRecord): void {
    if (record) {
      const name = typeof record.event === 'string' ? record.event : '';
      quietly(() => FirebaseTagManagerModule.push(name, flexObject(record, '', {}, '_')));
    }
  },

  setUserProperty(name: string, value: unknown): void {
    FirebaseTagManagerModule.setUserProperty(name, value);
  },

  /** The analytics SDK takes its own events as they are, with lists such as `items`. */
  pushFirebaseEvent(name: string, parameters: EventRecord): void {
    if (name) {
      quietly(() => FirebaseTagManagerModule.push(name, parameters));
    }
  },
};
