/*
 * Styles for a centred column of icon, title and description. Each call of getStyle returns the
 * same shared object, so callers must not change it.
 */
import { Colors, Texts } from '../../core/common/styleTokens';

const base = {
  styles: { flex: 1, alignItems: 'center', justifyContent: 'center', paddingHorizontal: 30 },
  icon: { width: 50, height: 50 },
  title: { ...Colors.black, ...Texts.Lato_14_900, letterSpacing: 1, marginTop: 15 },
  description: {
    ...Colors.black,
    ...Texts.Lato_14_400,
    lineHeight: 20,
    marginTop: 5,
    textAlign: 'center',
  },
} as const;

export const EmailVerifiedModalStyleFactory = {
  getStyle: () => base,
};
