import { GridLayout } from '../../core/common/GridLayout';
import { Colors, Texts } from '../../core/common/styleTokens';

/** The words are low; the finger needs this much above and below them. */
const TOUCH_MARGIN = 14;

const base = {
  /** Laid out at its true width, but neither seen nor taking room. */
  _measuring: { styles: { position: 'absolute', left: 0, right: 0, opacity: 0 } },
  text: { styles: { ...Colors.black, ...Texts.Lato_14_400, lineHeight: 20, marginBottom: 15 } },
  toggle: {
    styles: {
      flexDirection: 'row',
      alignItems: 'center',
      alignSelf: 'flex-start',
      paddingVertical: TOUCH_MARGIN,
      marginTop: (GridLayout.isTablet ? 0 : 5) - TOUCH_MARGIN,
      marginBottom: (GridLayout.isTablet ? 10 : 20) - TOUCH_MARGIN,
    },
    _centred: { alignSelf: 'center' },
    text: { ...Colors.grey, ...Texts.Lato_14_400, textDecorationLine: 'underline' },
    image: { marginLeft: 3 },
  },
} as const;

export const ReadMoreTextStyleFactory = {
  getStyle: () => base,
};
