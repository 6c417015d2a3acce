import { StyleSheet } from 'react-native';

const base = {
  styles: { flex: 1, justifyContent: 'center', alignItems: 'center' },
  fill: StyleSheet.absoluteFill,
  /** With a size of its own the picture keeps it; otherwise it takes what its parent has. */
  frame: { flexGrow: 1, flexShrink: 1, overflow: 'hidden' },
  _sized: { flexBasis: 'auto' },
  _unsized: { flexBasis: 0, alignSelf: 'stretch' },
} as const;

export const PlaceholderImageStyleFactory = {
  getStyle: () => base,
};
