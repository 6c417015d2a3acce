let unwind: (() => void) | undefined;

/**
 * Pages seen in a frame stay in the browser's history when the frame has gone, and each would
 * swallow a press of the back button. Called by a frame that closes.
 */
export function dropFrameHistory(): void {
  setTimeout(() => unwind?.());
}

/**
 * The browser's back button acts as a phone's. The app's pages are not the browser's: one entry of
 * our own lies on the history to catch the press, and is put back whenever a press was used up.
 */
export function addBackListener(listener: () => boolean): { remove: () => void } {
  // After a reload the entry is still there.
  let isCatching = Boolean(window.history.state?.isCorvane);
  /** Of the history when our entry was its last one. */
  let caughtLength = window.history.length;
  let isUnwinding = false;

  const catchNextPress = () => {
    if (!isCatching) {
      isCatching = true;
      window.history.pushState({ isCorvane: true }, '');
      caughtLength = window.history.length;
    }
  };
  unwind = () => {
    if (isCatching && !isUnwinding) {
      isUnwinding = true;
      // A new entry is the last one, which tells how far it is to the one below ours.
      window.history.pushState({ isCorvane: true }, '');
      window.history.go(-1 - Math.max(0, window.history.length - caughtLength));
    }
  };
  const onHistoryMove = () => {
    if (isUnwinding) {
      isUnwinding = false;
      isCatching = false;
      catchNextPress();
      return;
    }
    if (!isCatching) {
      // The forward button, pressed where nothing lies behind the app.
      isCatching = true;
      return;
    }
    isCatching = false;
    if (listener()) {
      catchNextPress();
    } else {
      window.history.back();
    }
  };

  catchNextPress();
  window.addEventListener('popstate', onHistoryMove);
  // Whoever goes on using the app had no page to leave it for.
  window.addEventListener('pointerdown', catchNextPress);
  return {
    remove: () => {
      unwind = undefined;
      window.removeEventListener('popstate', onHistoryMove);
      window.removeEventListener('pointerdown', catchNextPress);
    },
  };
}
