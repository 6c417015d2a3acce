let isFresh = false;
let focusCount = 0;

/**
 * Whether anything was pressed since the page in front has come. It tells who asks the server: the
 * page by itself, or somebody who waits for an answer.
 */
export const LastPress = {
  note: (): void => {
    isFresh = true;
  },

  /** Another page is on its way to the front, and may load already. */
  forget: (): void => {
    isFresh = false;
  },

  /** It stands there, and loads what it shows. What is pressed from now on is no second tap. */
  endWithFocus: (): void => {
    isFresh = false;
    focusCount += 1;
  },

  isFresh: (): boolean => isFresh,

  getFocusCount: (): number => focusCount,
};
