import type { View } from 'react-native';

/** On phones the system keeps a dialog's focus; only browsers leave it to the page. */
export function keepFocusInside(_box: View | null, _onEscape: () => void): () => void {
  return () => {};
}
