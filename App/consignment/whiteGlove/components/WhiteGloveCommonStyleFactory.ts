/*
 * Collects the styles shared by the white-glove components: texts, icon grid, footer, contact
 * block, dividers, FAQ row and FAQ accordion. Small fragments at the top are spread into larger
 * entries, so a change to one fragment reaches several places. Device-dependent sizes are settled
 * while the table is built, and components then read the finished table through getStyle.
 */
import { GridLayout } from '../../../core/common/GridLayout';
import { Colors, Shapes, Texts } from '../../../core/common/styleTokens';

/**
 * The root of the text styles: bold, centred and several FAQ entries start from it, so its line
 * height of 20 is their common starting point.
 */
const body = { ...Colors.black, ...Texts.Lato_14_400, lineHeight: 20 } as const;
const bold = { ...body, ...Texts.Lato_14_900 } as const;
const centred = { ...body, textAlign: 'center' } as const;
const heading = { ...Colors.black, ...Texts.Georgia_18_400, textAlign: 'center' } as const;
const box = { ...Colors._white, ...Shapes.topBottomGreyBorder, padding: 20 } as const;
/**
 * Serves the divider and its circle as well as the contact rows, all of which centre their
 * children along both axes.
 */
const row = { flexDirection: 'row', alignItems: 'center', justifyContent: 'center' } as const;
/**
 * Header and body cells both spread this, and the equal flex gives the columns equal widths.
 * Changing it for just one of them would put headers out of line with their cells.
 */
const cell = { flex: 1, justifyContent: 'center', padding: 8 } as const;
/**
 * The footer button uses it on all devices, the contact button on tablets alone; on phones the
 * latter adds no style of its own.
 */
const startButton = { width: 240, alignSelf: 'center' } as const;

/**
 * Evaluated once at module load, including each isTablet choice. The footer invitation, for
 * instance, starts 90 from the top and covers 46% of the width on the right of a tablet, but
 * starts at 24 and spans the full width on a phone. The divider circle is 25 high and at least 25
 * wide with a radius of 13, just over half, so a short word sits in a circle and a longer one
 * stretches it into a pill.
 */
const base = {
  text: { body, bold, centred, heading },
  grid: {
    styles: { ...Colors._white, padding: 20, gap: 24 },
    row: { flexDirection: 'row', alignItems: 'center', gap: 20 },
    texts: { flex: 1, gap: 4 },
    comment: { ...Colors.grey, ...Texts.Lato_12_400, lineHeight: 17 },
  },
  footer: {
    picture: { width: '100%', height: GridLayout.isTablet ? 340 : 300 },
    invitation: {
      position: 'absolute',
      top: GridLayout.isTablet ? 90 : 24,
      right: 0,
      width: GridLayout.isTablet ? '46%' : '100%',
      gap: 15,
    },
    button: startButton,
  },
  orBox: { ...box, gap: 12 },
  divider: {
    styles: row,
    line: { ...Colors._lineGrey, width: 53, height: 1 },
    _stretched: { flex: 1 },
    circle: {
      ...Colors._grey,
      ...row,
      minWidth: 25,
      paddingHorizontal: 5,
      height: 25,
      borderRadius: 13,
      marginHorizontal: 8,
    },
    text: { ...Colors.white, ...Texts.Lato_10_900 },
  },
  contact: {
    styles: { ...box, paddingVertical: 30, gap: 18 },
    channel: { alignItems: 'center', gap: 10 },
    row: { ...row, gap: 8 },
    compact: { ...row, flexWrap: 'wrap', columnGap: 4 },
    compactBlock: { alignSelf: 'stretch', gap: 15 },
    lineLogo: { width: 124, maxWidth: 130, height: 40 },
    dividerLine: GridLayout.isTablet ? { width: 130 } : { flex: 1 },
    button: GridLayout.isTablet ? startButton : {},
  },
  faqRow: {
    styles: {
      ...Colors._white,
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'center',
      paddingVertical: 15,
      paddingHorizontal: 20,
      gap: 15,
    },
    picture: { width: 50, height: 50 },
    _phoneText: { flex: 1 },
    link: { ...Colors.gold, ...Texts.Lato_14_900 },
    arrow: { width: 10, height: 10 },
  },
  faq: {
    title: { ...bold, letterSpacing: 0, paddingVertical: 12 },
    titleColumn: { flex: 1 },
    arrowColumn: { flexGrow: 0, flexShrink: 0, flexBasis: 25 },
    content: { ...Colors._white, paddingHorizontal: 20, paddingBottom: 20, gap: 10 },
    bullet: { flexDirection: 'row', gap: 8 },
    bulletText: { ...body, flex: 1 },
    link: { ...body, ...Colors.gold },
    picture: { width: '100%', maxWidth: 335, height: 200, alignSelf: 'center' },
    tableRow: { flexDirection: 'row' },
    headerCell: { ...cell, ...Colors._bgGrey },
    headerText: { ...bold, textAlign: 'center' },
    cell: { ...cell, ...Colors._white, ...Shapes.bottomGreyBorder },
  },
} as const;

export const WhiteGloveCommonStyleFactory = {
  // The table is shared and not copied, so variations belong in a style array at the place of use,
  // as FaqRow does with _phoneText.
  getStyle: () => base,
};
