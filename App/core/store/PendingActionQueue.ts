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
  /** A repeated entry keeps its place in the line, and the later choice (of a size, say) counts. */
  push<Args>(entry: PendingAction<Args>) {
    const index = entries.findIndex(
      ({ actionType, args }) => actionType === entry.actionType && args === entry.args,
    );
    entries[index < 0 ? entries.length : index] = entry as PendingAction;
    return PendingActionQueue;
  },

  get: (): PendingAction[] => entries,

  clean(): void {
    entries = [];
  },
};
