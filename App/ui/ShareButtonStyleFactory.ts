import { Colors, Texts } from '../core/common/styleTokens';

const base = {
  /** As wide as a finger, and as high as the lowest navigation bar. */
  styles: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    minWidth: 44,
    minHeight: 40,
  },
  _pressed: { opacity: 0.2 },
  text: { styles: { ...Colors.black, ...Texts.Lato_14_400 } },
} as const;

export const ShareButtonStyleFactory = {
  getStyle: () => base,
};
