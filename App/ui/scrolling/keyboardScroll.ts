/** Where a view lies in its parent, and where its top left corner is on the screen. */
export interface Frame {
  x: number;
  y: number;
  width: number;
  height: number;
  px: number;
  py: number;
}

/** Room between the focused field and the keyboard. */
export const FIELD_MARGIN = 50;
/** A field that ends this far above the keyboard is left alone. */
const FREE_DISTANCE = -5;

export function getSpaceBelow(container: Frame | null, screenHeight: number): number {
  return container ? screenHeight - container.py - container.height : 0;
}

/** How far the keyboard, and what stands on it, reaches over the field. */
export function getOverlap(field: Frame, screenHeight: number, keyboardHeight: number): number {
  return keyboardHeight - (screenHeight - field.py - field.height);
}

export function isCovered(overlap: number | null): overlap is number {
  return overlap !== null && overlap > FREE_DISTANCE;
}

interface ScrollBack {
  container: Frame;
  offset: number;
  contentHeight: number;
  /** The view was scrolled for the keyboard that now closes. */
  isAdjusted: boolean;
  lastOverlap: number | null;
}

/**
 * Where to scroll when the keyboard has closed, or null to stay: back from a scroll that was only
 * made for the keyboard, and never past the content's end.
 */
export function getScrollBackOffset(position: ScrollBack): number | null {
  const { container, offset, contentHeight, isAdjusted, lastOverlap } = position;
  const bottom = offset + container.height;
  if (bottom > contentHeight && isAdjusted) {
    return Math.max(0, offset - ((lastOverlap ?? 0) + FIELD_MARGIN));
  }
  if (contentHeight <= container.height) {
    return 0;
  }
  const tolerance = Math.max(0, container.py);
  return bottom > contentHeight + tolerance ? contentHeight - container.height : null;
}
