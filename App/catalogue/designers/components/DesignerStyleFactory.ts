/*
 * Holds the styles of the designer lists in one constant table, which `getStyle` hands out as it
 * is. The heights of `sectionHeader` and `row` are more than looks: SectionedList adds them up to
 * know where its lines stand, so both must stay fixed numbers.
 */
import { Colors, Shapes, Texts } from '../../../core/common/styleTokens';

/**
 * Its margin of 15 equals that of the row text and the padding of a cell, so titles and names
 * start on one edge.
 */
const title = { ...Texts.Lato_14_900, ...Colors.black, letterSpacing: 1, marginLeft: 15 } as const;
const name = { ...Texts.Lato_14_400, ...Colors.black } as const;

/**
 * `as const` keeps words such as 'row' and 'absolute' as literals; widened to string they wouldn't
 * fit the style types.
 */
const base = {
  fill: { flex: 1 },
  filter: {
    styles: {
      ...Colors._bgGrey,
      ...Shapes.bottomGreyBorder,
      height: 44,
      justifyContent: 'center',
      paddingHorizontal: 8,
    },
    field: { ...Colors._white, width: '100%', height: 28 },
  },
  sectionHeader: {
    styles: { ...Colors._bgGrey, height: 28, justifyContent: 'center' },
    text: title,
  },
  row: {
    styles: {
      ...Colors._white,
      ...Shapes.bottomGreyBorder,
      height: 48,
      justifyContent: 'center',
      marginRight: 15,
    },
    text: { ...name, marginLeft: 15 },
  },
  sideIndex: {
    styles: {
      position: 'absolute',
      top: 0,
      right: 0,
      bottom: 0,
      justifyContent: 'center',
      alignItems: 'flex-end',
      pointerEvents: 'box-none',
    },
    letter: { minWidth: 24, paddingLeft: 8, paddingRight: 2, paddingVertical: 1 },
    /** It reaches into the rows, whose lines would strike it out. */
    _word: { ...Colors._white, alignSelf: 'stretch', alignItems: 'flex-end', paddingRight: 8 },
    text: { ...Texts.Lato_11_400, ...Colors.grey, lineHeight: 14, textAlign: 'center' },
  },
  letterBar: {
    styles: {
      flexDirection: 'row',
      flexWrap: 'wrap',
      justifyContent: 'center',
      paddingVertical: 10,
    },
    letter: { paddingHorizontal: 6, paddingVertical: 10 },
    text: { ...Texts.Lato_14_400, ...Colors.grey },
  },
  groups: { paddingHorizontal: 15 },
  group: {
    band: { ...Colors._bgGrey, paddingVertical: 5 },
    title,
    pair: { flexDirection: 'row', columnGap: 18 },
    cell: { ...Colors._white, flex: 1, padding: 15 },
    _lined: Shapes.bottomGreyBorder,
    name,
  },
} as const;

/**
 * The same object comes back at each call, so a change made to it by one component would show in
 * the others.
 */
export const DesignerStyleFactory = {
  getStyle: () => base,
};
