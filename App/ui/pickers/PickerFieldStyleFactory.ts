/*
 * Holds the fixed look of a picker field. PickerField lays _error and then _editing over the base
 * styles, so where both set a property, the editing look wins.
 */
import { Borders, Colors, Texts } from '../../core/common/styleTokens';

const base = {
  styles: {
    ...Colors._white,
    ...Borders.solid,
    borderColor: Colors.lightGrey.color,
    flexDirection: 'row',
    alignItems: 'center',
    padding: 12,
  },
  _error: { styles: { ...Colors._redError, borderColor: Colors.red.color } },
  _editing: { styles: Borders.solidLightBlack },
  text: { styles: { ...Colors.black, ...Texts.Lato_14_400, flexGrow: 1, flexShrink: 1 } },
  image: { styles: { width: 18, height: 18, justifyContent: 'center', alignItems: 'center' } },
} as const;

export const PickerFieldStyleFactory = {
  getStyle: () => base,
};
