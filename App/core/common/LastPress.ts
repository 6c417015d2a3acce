/** Where and when the screen was last touched. */
export interface Touch {
  x: number;
  y: number;
  at: number;
  /** It pressed Back, whose arrows stand in one place on all pages. */
  isBack: boolean;
}

let isFresh = false;
let focusCount = 0;
let touch: Touch | undefined;

/**
 * Whether anything was pressed since the page in front has come. It tells who asks the server: the
 * page by itself, or somebody who waits for an answer.
 */
export const LastPress = {
  /** Keys and screen readers press without touching any place. */
  note: (place: { pageX?: number; pageY?: number } = {}, isBack = false): void => {
    const { pageX: x, pageY: y } = place;
    isFresh = true;
    touch = x && y ? { x, y, at: Date.now(), isBack } : undefined;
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

  getTouch: (): Touch | undefined => touch,
};
