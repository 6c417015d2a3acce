/*
 * Keeps the alert box's look in one constant table, the same object on every call.
 * SystemDialogHost lists the stacked and last-button styles after the plain ones, so they override
 * them.
 */
import { Colors, Texts } from '../../core/common/styleTokens';

/**
 * The side margins leave 272 of the box's 320 for a line of text.
 */
const text = { ...Colors.black, textAlign: 'center', marginHorizontal: 24 } as const;

/**
 * In a row, a basis of 0 with equal growth gives two buttons 160 each, whatever their texts; in a
 * column the basis is a height, hence auto there.
 */
const base = {
  styles: { width: 320, paddingTop: 28 },
  title: { styles: { ...text, ...Texts.Lato_14_900, letterSpacing: 1, lineHeight: 20 } },
  message: { styles: { ...text, ...Texts.Lato_14_400, lineHeight: 20, marginTop: 8 } },
  buttons: {
    styles: {
      flexDirection: 'row',
      marginTop: 28,
      borderTopWidth: 1,
      borderColor: Colors.lineGrey.color,
    },
    /** More than two don't fit side by side. */
    _stacked: { styles: { flexDirection: 'column' }, button: { flexBasis: 'auto' } },
  },
  button: {
    styles: {
      flexGrow: 1,
      flexShrink: 1,
      flexBasis: 0,
      minHeight: 48,
      paddingHorizontal: 8,
      paddingVertical: 12,
      justifyContent: 'center',
      alignItems: 'center',
    },
    text: { ...Colors.black, ...Texts.Lato_14_900, letterSpacing: 1, textAlign: 'center' },
    /** The last one is what the alert suggests. */
    _last: { styles: Colors._pureBlack, text: Colors.white },
  },
} as const;

export const SystemDialogHostStyleFactory = {
  getStyle: () => base,
};
