/*
 * Fixed styles for both ways to show steps: the horizontal indicator and the numbered rows.
 */
import { Colors, Shapes } from '../../core/common/styleTokens';

/**
 * Sets both the rail and the icon, so the texts line up even in a row without an icon, and the
 * line runs down from the number's middle.
 */
const NUMBER_SIZE = 25;

const base = {
  indicator: {
    styles: {
      ...Colors._white,
      ...Shapes.topBottomGreyBorder,
      flexDirection: 'row',
      paddingTop: 18,
      paddingBottom: 14,
    },
    step: { flex: 1 },
    track: { flexDirection: 'row', alignItems: 'center' },
    line: { flex: 1, height: 2, overflow: 'hidden' },
    /** iOS dots only a border that goes all around, so all but its top is cut away. */
    dots: { height: 8, marginHorizontal: -2, borderWidth: 2, borderStyle: 'dotted' },
    title: { textAlign: 'center', marginTop: 4 },
  },
  row: {
    styles: { flexDirection: 'row', gap: 12 },
    rail: { width: NUMBER_SIZE, alignItems: 'center' },
    icon: { width: NUMBER_SIZE, height: NUMBER_SIZE },
    line: { ...Colors._lightGrey, width: 1, flex: 1 },
    body: { flex: 1, gap: 10, paddingTop: 2 },
    _followed: { paddingBottom: 20 },
  },
} as const;

export const StepsStyleFactory = {
  getStyle: () => base,
};
