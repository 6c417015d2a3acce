/*
 * Gives the ticker its constant styles: a see-through white box at the picture's right edge, with
 * columns 44 wide.
 */
import { Colors, TabularDigits, Texts } from '../../core/common/styleTokens';

/**
 * The keys of colors must match the valueColor and captionColor names that buildTicker puts in its
 * columns.
 */
const base = {
  styles: {
    position: 'absolute',
    top: 0,
    bottom: 0,
    right: 0,
    justifyContent: 'center',
  },
  box: {
    backgroundColor: 'rgba(255, 255, 255, 0.7)',
    flexDirection: 'row',
    paddingVertical: 8,
  },
  column: {
    styles: { width: 44, alignItems: 'center' },
    divider: { borderLeftWidth: 1, borderColor: Colors.lightGrey.color },
    value: { ...Texts.Lato_20_900, ...TabularDigits },
    caption: { ...Texts.Lato_9_400, letterSpacing: 1 },
  },
  colors: { black: Colors.black, grey: Colors.grey, red: Colors.red3 },
} as const;

export const EventTickerStyleFactory = {
  getStyle: () => base,
};
