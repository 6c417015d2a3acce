/*
 * Holds the frame, its two chosen variants and the tick's place for HighlightBox.
 */
import { Colors } from '../../core/common/styleTokens';

/**
 * HighlightBox lays it over its own `borderWidth`, so a chosen option goes from 2 to 3.
 */
const HIGHLIGHT_WIDTH = 3;

const base = {
  styles: { marginBottom: 5, padding: 6 },
  frame: {
    styles: { borderRadius: 3, borderColor: Colors.lineGrey.color },
    _highlight: { borderWidth: HIGHLIGHT_WIDTH, borderColor: Colors.gold.color },
    _error: { borderWidth: HIGHLIGHT_WIDTH, borderColor: Colors.red.color },
  },
  image: { styles: { position: 'absolute', top: 0, right: 0, width: 20, height: 20 } },
} as const;

export const HighlightBoxStyleFactory = {
  getStyle: () => base,
};
