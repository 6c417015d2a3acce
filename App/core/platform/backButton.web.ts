/**
 * The browser's back button acts as a phone's. The app's pages are not the browser's: one entry of
 * our own lies on the history to catch the press, and is put back whenever a press was used up.
 */
export function addBackListener(listener: () => boolean): { remove: () => void } {
  const catchNextPress = () => window.history.pushState({ isCorvane: true }, '');
  const onPress = () => {
    if (listener()) {
      catchNextPress();
    } else {
      window.history.back();
    }
  };
  catchNextPress();
  window.addEventListener('popstate', onPress);
  return { remove: () => window.removeEventListener('popstate', onPress) };
}
