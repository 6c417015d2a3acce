import type { View } from 'react-native';

const FOCUSABLE = 'a[href], button, input, select, textarea, iframe, [tabindex]';

/** The open boxes, the newest last. Keys belong to the newest one that can be seen. */
const boxes: HTMLElement[] = [];

/** Where the focus was before each box, nearest first: a spinner may have come in between. */
const waysBack = new WeakMap<HTMLElement, HTMLElement[]>();

/** A box's own field may have taken the focus before the box is asked to. */
let focusCameFrom: EventTarget | null = null;
document.addEventListener('focusin', ({ relatedTarget }) => {
  focusCameFrom = relatedTarget;
});

// The second press of a double tap meets the box that the first has opened. Left to the browser, it
// would select the word there or, beside any word, the text of the whole page.
let boxAtFirstPress: HTMLElement | undefined;
document.addEventListener(
  'mousedown',
  (event) => {
    if (event.detail <= 1) {
      boxAtFirstPress = boxes.at(-1);
    } else if (boxes.at(-1) !== boxAtFirstPress) {
      event.preventDefault();
    }
  },
  true,
);

/** A screen that another one covers keeps its boxes open, hidden with it. */
const isVisible = (element: HTMLElement) => getComputedStyle(element).visibility === 'visible';

function getFocusables(box: HTMLElement): HTMLElement[] {
  return [...box.querySelectorAll<HTMLElement>(FOCUSABLE)].filter(
    (element) =>
      element.tabIndex >= 0 &&
      !element.matches(':disabled') &&
      element.getClientRects().length > 0 &&
      isVisible(element),
  );
}

/** Gives the tab key's next stop when it would leave the box. */
function getWrappedStop(box: HTMLElement, isBackwards: boolean): HTMLElement | null {
  const stops = getFocusables(box);
  const active = document.activeElement as HTMLElement | null;
  // A click may have put the focus on what is no stop itself, such as a picker's entry.
  const ahead = isBackwards ? Node.DOCUMENT_POSITION_PRECEDING : Node.DOCUMENT_POSITION_FOLLOWING;
  const isLeaving =
    !active ||
    active === box ||
    !box.contains(active) ||
    !stops.some((stop) => active.compareDocumentPosition(stop) & ahead);
  if (stops.length === 0) {
    return box;
  }
  return isLeaving ? (isBackwards ? stops[stops.length - 1] : stops[0]) : null;
}

/** A box with nothing in it to press takes Enter and Space as a tap, unless the key is still held. */
const dismissesNotice = (box: HTMLElement, { key, repeat }: KeyboardEvent) =>
  (key === 'Enter' || key === ' ') && !repeat && getFocusables(box).length === 0;

/**
 * Moves the focus into an open box and keeps the tab key there until the returned function is
 * called, which gives the focus back to where it was.
 */
export function keepFocusInside(view: View | null, onEscape: () => void): () => void {
  const box = view as unknown as HTMLElement | null;
  if (!box) {
    return () => {};
  }
  const hasFocus = box.contains(document.activeElement);
  const before = hasFocus ? focusCameFrom : document.activeElement;
  const previous = before instanceof HTMLElement ? before : null;
  const opener = boxes.findLast((other) => other.contains(previous));
  const wayBack = [previous ?? [], (opener && waysBack.get(opener)) ?? []].flat();
  waysBack.set(box, wayBack);
  if (!hasFocus) {
    box.focus({ preventScroll: true });
  }

  const onKeyDown = (event: KeyboardEvent) => {
    if (boxes.filter(isVisible).at(-1) !== box) {
      return;
    }
    if (event.key === 'Escape') {
      onEscape();
    } else if (dismissesNotice(box, event)) {
      // Else the key would also press the button that gets the focus back.
      event.preventDefault();
      onEscape();
    } else if (event.key === 'Tab') {
      const stop = getWrappedStop(box, event.shiftKey);
      if (stop) {
        event.preventDefault();
        stop.focus();
      }
    }
  };
  boxes.push(box);
  // Before the content gets it: text fields keep their keys to themselves.
  document.addEventListener('keydown', onKeyDown, true);

  return () => {
    boxes.splice(boxes.indexOf(box), 1);
    document.removeEventListener('keydown', onKeyDown, true);
    // A button that was disabled or replaced under the focus has left it to the page's body.
    const active = document.activeElement;
    if (box.contains(active) || active === document.body) {
      wayBack
        .find((element) => element.isConnected && !box.contains(element))
        ?.focus({ preventScroll: true });
    }
  };
}
