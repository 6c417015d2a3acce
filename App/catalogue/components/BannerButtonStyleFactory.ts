/*
 * Gives banner buttons one constant style table: a bordered box, 33 high and centred in its
 * parent, and a spaced, centred label.
 */
import { Colors, Texts } from '../../core/common/styleTokens';

const base = {
  styles: {
    height: 33,
    paddingHorizontal: 15,
    paddingVertical: 9,
    alignSelf: 'center',
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderColor: Colors.pureBlack.color,
  },
  text: { ...Texts.Lato_12_900, letterSpacing: 1, textAlign: 'center' },
} as const;

export const BannerButtonStyleFactory = {
  getStyle: () => base,
};
