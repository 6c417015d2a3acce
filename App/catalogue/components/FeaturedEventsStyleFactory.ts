/*
 * Styles the block of sale event cards and the two forms of the button below them, as one constant
 * table.
 */
import { Colors, Texts } from '../../core/common/styleTokens';

/**
 * The side padding of 20 leaves 335 for a row in a window 375 wide; narrower cards share a row.
 */
const base = {
  styles: { ...Colors._white, paddingTop: 20 },
  cards: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'space-between',
    paddingHorizontal: 20,
  },
  more: {
    styles: { ...Colors._white, height: 125, alignItems: 'center', justifyContent: 'center' },
    text: { ...Colors.pureBlack, ...Texts.Lato_12_900, letterSpacing: 1, marginBottom: 10 },
  },
  all: {
    styles: { paddingHorizontal: 15, paddingBottom: 50 },
    button: { ...Colors._pureBlack, borderColor: Colors.pureBlack.color },
    text: Colors.white,
  },
} as const;

export const FeaturedEventsStyleFactory = {
  getStyle: () => base,
};
