import { AccessibilityInfo, type View } from 'react-native';

/** Phones have no focus to keep but the screen reader's, which is taken into the box. */
export function keepFocusInside(box: View | null, _onEscape: () => void): () => void {
  if (box) {
    AccessibilityInfo.sendAccessibilityEvent(box, 'focus');
  }
  return () => {};
}
