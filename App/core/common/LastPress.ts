let isFresh = false;

/**
 * Whether anything was pressed since the page in front has come. It tells who asks the server: the
 * page by itself, or somebody who waits for an answer.
 */
export const LastPress = {
  note: (): void => {
    isFresh = true;
  },

  /** A page has come to the front, and loads what it shows. */
  forget: (): void => {
    isFresh = false;
  },

  isFresh: (): boolean => isFresh,
};
