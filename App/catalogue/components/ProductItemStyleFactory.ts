/*
 * Holds the styles of product cells as one table: a constant base, and a few entries worked out
 * from the cell's width. The factory joins both and remembers the latest result, so cells of equal
 * width receive the very same object. A cell can therefore ask for its table on each render
 * without new styles being made.
 */
import { StyleSheet } from 'react-native';
import { Borders, Colors, Texts } from '../../core/common/styleTokens';

/**
 * Padding at both sides of the texts. The ribbon takes it back with a negative margin, so the two
 * change together.
 */
const SIDE = 10;
const HEART = 24;

/**
 * Shared by the button and its spinner: both take up the same room, and the cell doesn't jump when
 * one replaces the other.
 */
const buttonBox = { height: 33, marginTop: 20, marginHorizontal: SIDE } as const;
/**
 * Stands outside the base because emptyLine is computed from it: a line height of 15 and a margin
 * of 3 make 18. A change here keeps cells with and without a former price level.
 */
const formerPrice = {
  ...Texts.Lato_10_600,
  ...Colors.lightGrey,
  lineHeight: 15,
  marginTop: 3,
  textAlign: 'center',
  textDecorationLine: 'line-through',
} as const;
/**
 * Also spread into soldAt, where the larger font and the grey that follow it override its own
 * values.
 */
const price = { ...Texts.Lato_12_400, lineHeight: 17, textAlign: 'center' } as const;

/**
 * Independent of the width, and so built once. Where several tokens are spread into one entry the
 * later ones win, which makes their order matter.
 */
const base = {
  /** The spinner takes the heart's very place. */
  heart: {
    styles: { position: 'absolute', top: 0, right: 0, width: HEART, height: HEART },
    image: { width: HEART, height: HEART },
  },
  details: { paddingHorizontal: SIDE },
  /** Wider than the texts, so that narrow cells still hold the whole grade. */
  ribbon: { marginTop: 10, marginBottom: 8, marginHorizontal: -SIDE },
  designer: {
    styles: { ...Texts.Lato_10_900, ...Colors.black, lineHeight: 14, textAlign: 'center' },
    recentlySold: Texts.Lato_12_400,
  },
  title: {
    ...Texts.Georgia_11_400,
    ...Colors.black,
    fontStyle: 'italic',
    lineHeight: 15,
    marginTop: 2,
    marginBottom: 4,
    textAlign: 'center',
  },
  price: {
    styles: price,
    amount: Texts.Lato_12_900,
    /** The slanted word leans into the blank behind it. */
    from: { ...Texts.Lato_12_400, fontStyle: 'italic', letterSpacing: 0.6 },
    red: Colors.red,
    black: Colors.black,
    row: { flexDirection: 'row', alignItems: 'flex-start' },
    left: { flex: 1, textAlign: 'right', marginRight: 1.5 },
    right: { flex: 1, textAlign: 'left', marginLeft: 1.5, marginTop: 2 },
    soldAt: { ...price, ...Texts.Lato_14_400, ...Colors.lightGrey },
    soldAmount: { ...Texts.Lato_14_900, ...Colors.red },
  },
  formerPrice,
  /** The room of a second price line, for cells that have one only. */
  emptyLine: { height: formerPrice.lineHeight + formerPrice.marginTop },
  button: {
    styles: {
      ...buttonBox,
      ...Borders.solidLightBlack,
      justifyContent: 'center',
      alignItems: 'center',
    },
    disabled: { borderColor: Colors.lightGrey.color },
    text: { ...Texts.Lato_12_900, ...Colors.black, letterSpacing: 0.5 },
    disabledText: Colors.lightGrey,
    spinner: buttonBox,
  },
  soldOut: {
    styles: {
      ...StyleSheet.absoluteFill,
      backgroundColor: 'rgba(255, 255, 255, 0.7)',
    },
    line: { height: 0.5, marginHorizontal: 9, ...Colors._grey },
    text: {
      ...Texts.Lato_14_600,
      ...Colors.black,
      letterSpacing: 1,
      paddingVertical: 8,
      textAlign: 'center',
    },
  },
  catalogue: {
    card: { ...Colors._white, marginTop: 10 },
    firstRow: { marginTop: 0 },
    lastRow: { marginBottom: 12 },
    badgeRow: { alignItems: 'flex-end', marginTop: 10, marginHorizontal: SIDE },
    details: {
      borderTopWidth: 2,
      borderColor: Colors.bgGrey.color,
      paddingHorizontal: SIDE,
      paddingTop: 8,
      paddingBottom: 10,
    },
    text: { textAlign: 'left', marginBottom: 0 },
  },
} as const;

/**
 * Adds what depends on the width. For 175.5 the side is 175: the picture is requested as 175 by
 * 175, drawn 175.5 wide and 175 high, and the sold-out band is 175 high as well.
 */
function build(itemWidth: number) {
  // Rounded down and not to the nearest, so the square never becomes wider than its cell.
  const side = Math.floor(itemWidth);
  return {
    ...base,
    styles: { ...Colors._white, width: itemWidth, marginBottom: 40 },
    blank: { ...Colors._white, width: itemWidth, height: 10 },
    image: { width: side, height: side },
    /** The fraction that rounding takes away would shine through between two pictures. */
    fillingImage: { width: itemWidth, height: side },
    soldOutBand: { height: side, justifyContent: 'center' } as const,
  };
}

/**
 * Room for one table only. Two grids of different widths drawn in turn still get correct styles,
 * but each switch builds a new table.
 */
let latest: { itemWidth: number; style: ReturnType<typeof build> } | undefined;

export const ProductItemStyleFactory = {
  /** The cells of a grid share one width, and so one table. */
  getStyle(itemWidth: number) {
    // On the first call nothing is kept yet, so the comparison is with undefined and the table is
    // built.
    if (latest?.itemWidth !== itemWidth) {
      latest = { itemWidth, style: build(itemWidth) };
    }
    return latest.style;
  },
};
