/*
 * Holds the styles of the sharing block's header, copy row, ruled title and buttons. Nothing
 * depends on the window, so `getStyle` hands out one shared object.
 */
import { Colors, Shapes, Texts } from '../../../core/common/styleTokens';
import { GameColors } from '../GameColors';

/**
 * In `copy`, the link's 75% and the label cell's 25% fill the row, so a change to one width needs
 * the other adjusted.
 */
const base = {
  header: {
    ...Texts.Lato_14_400,
    ...Colors.black,
    lineHeight: 20,
    marginTop: 16,
    textAlign: 'center',
  },
  copy: {
    row: {
      ...Shapes.allGreyBorder,
      ...Colors._white,
      flexDirection: 'row',
      height: 40,
      marginTop: 16,
    },
    linkCell: { width: '75%', justifyContent: 'center', paddingHorizontal: 10 },
    link: { ...Texts.Lato_13_400, ...Colors.black },
    cell: {
      width: '25%',
      alignItems: 'center',
      justifyContent: 'center',
      backgroundColor: GameColors.teal,
    },
    text: { ...Texts.Lato_14_900, ...Colors.white },
  },
  separator: {
    row: { flexDirection: 'row', alignItems: 'center', gap: 12, marginTop: 16 },
    rule: { ...Colors._lightGrey, flex: 1, height: 1, opacity: 0.6 },
    title: { ...Texts.Lato_13_400, ...Colors.grey },
  },
  buttons: { flexDirection: 'row', justifyContent: 'center', gap: 8, marginTop: 16 },
  button: { width: 50, height: 50, marginVertical: 0 },
  icon: { width: 50, height: 50 },
} as const;

export const SharingStyleFactory = {
  // The same object on each call. `as const` guards it in the types alone, so callers must layer
  // styles over it, not write to it.
  getStyle: () => base,
};
