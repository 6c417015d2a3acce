let isFresh = false;
let round = 0;
let isHeld = false;

/**
 * Whether anything was pressed since the page in front has come. It tells who asks the server: the
 * page by itself, or somebody who waits for an answer.
 */
export const LastPress = {
  note: (): void => {
    isFresh = true;
  },

  /** A finger has come down: a press, or the start of a scroll. */
  hold: (): void => {
    isFresh = true;
    isHeld = true;
  },

  release: (): void => {
    isHeld = false;
  },

  /** Whether a finger is down. Browsers don't tell. */
  isHeld: (): boolean => isHeld,

  /** Another page is on its way to the front, and may load already. */
  forget: (): void => {
    isFresh = false;
  },

  /** It stands there, and loads what it shows. What is pressed from now on is no second tap. */
  endWithFocus: (): void => {
    isFresh = false;
    round += 1;
  },

  isFresh: (): boolean => isFresh,

  /** Somebody has read why their press came to nothing: the next one is no second tap either. */
  endWithBox: (): void => {
    round += 1;
  },

  /** Only within one can a press be the second half of a double tap. */
  getRound: (): number => round,
};
