/** The piece moves on a scale from 0 to this. */
export const CAPTCHA_SCALE = 10;

/** Where the pictures have their slot. */
export const CAPTCHA_TARGET = 7.5;

export const drawStartPosition = () => Math.floor(5 * Math.random()) + 1;

export function isInSlot(position: number, threshold: number): boolean {
  return position > CAPTCHA_TARGET * (1 - threshold) && position < CAPTCHA_TARGET * (1 + threshold);
}
