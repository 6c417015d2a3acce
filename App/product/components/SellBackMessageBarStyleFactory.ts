/*
 * Keeps the fixed styles of the promotion bar in one shared object; the bar adds height and
 * colours itself.
 */
import { Texts } from '../../core/common/styleTokens';

const base = {
  styles: { justifyContent: 'center', alignItems: 'center', paddingHorizontal: 20 },
  text: { ...Texts.Lato_12_900, lineHeight: 17, textAlign: 'center' },
  link: { textDecorationLine: 'underline' },
} as const;

export const SellBackMessageBarStyleFactory = {
  getStyle: () => base,
};
