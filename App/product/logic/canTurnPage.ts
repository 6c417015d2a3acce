export interface Zoom {
  scale: number;
  /** How far the picture is moved from the middle, in points of the screen. */
  translationX: number;
  width: number;
}

const THRESHOLD_SHARE = 0.15;

/** A zoomed picture is panned first: the page turns once it has been moved far enough that way. */
export function canTurnPage(travel: number, zoom?: Zoom): boolean {
  if (!zoom || zoom.scale <= 1 || travel === 0) {
    return true;
  }
  return zoom.translationX * Math.sign(travel) > THRESHOLD_SHARE * zoom.width * (zoom.scale - 1);
}
