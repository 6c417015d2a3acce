/*
 * Holds the styles of an item in the list of requests: `card` and its parts for phones, `row` and
 * `_selected` for tablets, and texts shared by both.
 */
import { Colors, Shapes, Texts } from '../../../../core/common/styleTokens';

const text = { ...Colors.black, ...Texts.Lato_14_400, lineHeight: 20 } as const;
/**
 * The width of the black edge, which `_selected` takes off its left padding: 3 of border and 17 of
 * padding make the 20 of a plain row, so the text doesn't move when selected.
 */
const EDGE = 3;

const base = {
  card: {
    ...Colors._white,
    ...Shapes.allGreyBorder,
    borderTopWidth: EDGE,
    borderTopColor: Colors.pureBlack.color,
    marginHorizontal: 12,
    marginTop: 12,
  },
  upper: { ...Shapes.bottomGreyBorder, flexDirection: 'row', alignItems: 'center', padding: 15 },
  lines: { flexGrow: 1, flexShrink: 1, gap: 2 },
  lower: { flexDirection: 'row', alignItems: 'center', padding: 15, gap: 15 },
  thumbnail: { width: 60, height: 90 },
  item: { flex: 1, alignItems: 'flex-start', gap: 2 },
  row: {
    ...Colors._bgGrey,
    ...Shapes.bottomGreyBorder,
    paddingVertical: 15,
    paddingLeft: 20,
    paddingRight: 10,
  },
  _selected: {
    ...Colors._white,
    borderLeftWidth: EDGE,
    borderLeftColor: Colors.pureBlack.color,
    paddingLeft: 20 - EDGE,
  },
  text,
  bold: { ...text, ...Texts.Lato_14_900 },
} as const;

export const SalesItemStyleFactory = {
  getStyle: () => base,
};
