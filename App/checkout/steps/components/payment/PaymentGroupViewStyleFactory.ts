/*
 * Holds the styles for a way of paying and its content, built from a few shared pieces. Names with
 * a leading underscore are variants that the components lay over the matching base style when a
 * condition holds, so they contain just the differences.
 */
import { Colors, Shapes, Texts } from '../../../../core/common/styleTokens';

const row = { flexDirection: 'row', alignItems: 'center' } as const;
const text = { ...Colors.black, ...Texts.Lato_14_400 } as const;
const note = { ...Colors.grey, ...Texts.Lato_13_400, lineHeight: 18 } as const;
const pink = { backgroundColor: '#fff1f2' } as const;
/**
 * Sets a colour without a width. Whoever spreads it adds the width of the one side that should
 * show a line.
 */
const divider = { borderColor: Colors.bgGrey.color } as const;

/**
 * Within a spread the later key wins, so colours and directions that override must come last. The
 * method's help text is set in by 40 to line up with the name above it: the tick's width of 16,
 * its margin of 18 and the row's gap of 6. Change one of these and the 40 has to follow.
 */
const base = {
  text,
  note,
  header: {
    styles: { ...row, ...Colors._grey2 },
    _selected: { ...divider, borderBottomWidth: 1 },
    _invalid: pink,
    target: { ...row, ...Shapes.linePadding, flex: 1, minHeight: 55 },
    icon: { width: 25, height: 25, marginRight: 20 },
    title: { ...text, flexShrink: 1 },
    help: { padding: 18 },
    helpIcon: { width: 16, height: 16 },
  },
  reason: { ...note, ...Colors._grey2, paddingHorizontal: 20, paddingBottom: 15 },
  accepted: {
    styles: { ...row, paddingHorizontal: 20, paddingVertical: 10, columnGap: 10 },
    _stacked: { flexDirection: 'column', alignItems: 'flex-start' },
    icons: { ...row, flexWrap: 'wrap', flexShrink: 1, gap: 5 },
    _lowered: { marginTop: 10 },
    icon: { width: 29, height: 19 },
  },
  savedCard: {
    styles: { ...Colors._grey2, ...Shapes.linePadding, alignItems: 'flex-start', gap: 8 },
    _invalid: pink,
    expired: { ...text, ...Colors.red, fontStyle: 'italic' },
    remove: { ...note, textDecorationLine: 'underline' },
  },
  instalments: { padding: 20, gap: 10 },
  helpBox: { ...note, marginTop: 5 },
  method: {
    styles: { padding: 10, paddingVertical: 14, paddingLeft: 25, paddingRight: 23 },
    _later: { ...divider, borderTopWidth: 1 },
    row: { ...row, gap: 6 },
    tick: { width: 16, height: 16, marginRight: 18 },
    name: { ...text, flex: 1 },
    _chosen: Texts.Lato_14_900,
    icon: { width: 35, height: 22 },
    help: { ...note, marginTop: 8, marginLeft: 40 },
  },
  pace: { height: 300 },
} as const;

/**
 * Returns the same object on every call, so it must be treated as read-only.
 */
export const PaymentGroupViewStyleFactory = {
  getStyle: () => base,
};
