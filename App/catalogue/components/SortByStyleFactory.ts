/*
 * Holds the sort sheet's styles in one shared object; the height of 240 has room for five rows of
 * 48, the title's included.
 */
import { Colors, Texts } from '../../core/common/styleTokens';

const base = {
  styles: { ...Colors._white, height: 240 },
  row: {
    height: 48,
    justifyContent: 'center',
    borderBottomWidth: 1,
    borderColor: Colors.lineGrey.color,
  },
  text: { ...Texts.Lato_14_400, ...Colors.black, marginLeft: 20 },
  chosenText: Texts.Lato_14_900,
  icon: { position: 'absolute', right: 20, bottom: 16 },
} as const;

export const SortByStyleFactory = {
  getStyle: () => base,
};
