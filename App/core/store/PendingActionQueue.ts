import type { AppThunk } from './types';

/** An action that failed because nobody was signed in, to be started again after the sign-in. */
export interface PendingAction<Args = unknown> {
  /** Type of the action's started action: with `args` it tells entries apart. */
  actionType: string;
  action: (args: Args) => AppThunk;
  args: Args;
}

let entries: PendingAction[] = [];

export const PendingActionQueue = {
  push<Args>(entry: PendingAction<Args>) {
    const isQueued = entries.some(
      ({ actionType, args }) => actionType === entry.actionType && args === entry.args,
    );
    if (!isQueued) {
      entries.push(entry as PendingAction);
    }
    return PendingActionQueue;
  },

  get: (): PendingAction[] => entries,

  clean(): void {
    entries = [];
  },
};
