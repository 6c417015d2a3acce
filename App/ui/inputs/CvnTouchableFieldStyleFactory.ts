/*
 * Holds the look of a bordered, pressable row that is 45 high, with separate entries for its
 * editing, active and disabled states.
 */
import { Borders, Colors, Texts } from '../../core/common/styleTokens';

const base = {
  styles: {
    ...Colors._white,
    ...Borders.solid,
    borderColor: Colors.lightGrey.color,
    flexDirection: 'row',
    height: 45,
    paddingHorizontal: 15,
    paddingVertical: 12,
  },
  _editing: { styles: Borders.solidLightBlack },
  _active: { styles: { opacity: 0.2 } },
  _disabled: { styles: { ...Colors._gray95, borderColor: Colors.lineGrey.color } },
  text: {
    styles: { ...Colors.black, ...Texts.Lato_14_400, flexGrow: 1, flexShrink: 1 },
    _disabled: Colors.lightGrey,
  },
  image: { styles: { alignSelf: 'center' }, _disabled: { opacity: 0.3 } },
} as const;

export const CvnTouchableFieldStyleFactory = {
  // The copy is shallow: replacing a whole entry stays with the caller, changing inside one
  // reaches every field.
  getStyle: () => ({ ...base }),
};
