/*
 * On tablets the summary, with the two gift-card boxes under it, floats beside the lines. Where it
 * would run into what follows them, it docks at the foot of its column and scrolls with the page.
 */

export const GAP = 12;
const WISHLIST_GAP = 33;

/** A part that isn't there, or not measured yet, has none. */
export type Heights = Partial<
  Record<'lines' | 'summary' | 'redeem' | 'addGiftCard' | 'wishlist', number>
>;

const withGap = (height: number | undefined, gap = GAP) => (height ? height + gap : 0);

const getStackHeight = ({ summary, redeem, addGiftCard }: Heights) =>
  withGap(summary) + withGap(redeem) + withGap(addGiftCard);

/** How far the page scrolls until the lines end where the stack does; 0 or less beside few lines. */
export function getDockOffset(heights: Heights): number {
  return withGap(heights.lines) - getStackHeight(heights);
}

/** `room` is the window's height below the navigation bar. */
export function isFloatingAt(offset: number, heights: Heights, room: number, isFloating: boolean) {
  if (offset < 0 || offset + GAP <= getDockOffset(heights)) {
    return true;
  }
  const needed = GAP + getStackHeight(heights) + withGap(heights.wishlist, WISHLIST_GAP);
  return isFloating && needed <= room;
}
