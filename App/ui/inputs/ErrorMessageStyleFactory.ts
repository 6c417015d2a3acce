/*
 * Gives error messages their look: small, red, italic lines at the container's start.
 */
import { Colors, Texts } from '../../core/common/styleTokens';

const base = {
  styles: { alignSelf: 'flex-start' },
  text: { styles: { ...Colors.lightRed, ...Texts.Georgia_13_400, fontStyle: 'italic' } },
} as const;

export const ErrorMessageStyleFactory = {
  getStyle: () => base,
};
