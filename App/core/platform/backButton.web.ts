/**
 * The browser's back button acts as a phone's. The app's pages are not the browser's: one entry of
 * our own lies on the history to catch the press, and is put back whenever a press was used up.
 */
export function addBackListener(listener: () => boolean): { remove: () => void } {
  // After a reload the entry is still there.
  let isCatching = Boolean(window.history.state?.isCorvane);

  const catchNextPress = () => {
    if (!isCatching) {
      isCatching = true;
      window.history.pushState({ isCorvane: true }, '');
    }
  };
  const onHistoryMove = () => {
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
      window.removeEventListener('popstate', onHistoryMove);
      window.removeEventListener('pointerdown', catchNextPress);
    },
  };
}
