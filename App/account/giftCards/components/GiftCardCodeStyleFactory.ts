/*
 * Holds the fixed styles of the code block and its form. They depend on neither window nor props,
 * so `getStyle` returns the same object at every call.
 */
import { Colors, Shapes, Texts } from '../../../core/common/styleTokens';

const centred = { ...Colors.black, textAlign: 'center' } as const;

const base = {
  block: { ...Colors._white, padding: 20 },
  title: { ...centred, ...Texts.Lato_14_900, letterSpacing: 1 },
  description: { ...centred, ...Texts.Lato_14_400, marginTop: 4, marginBottom: 15 },
  divider: { ...Colors._bgGrey, ...Shapes.topBottomGreyBorder, height: 10 },
  field: { marginBottom: 10 },
  helpIcon: { width: 16, height: 16 },
  button: { height: 33 },
} as const;

export const GiftCardCodeStyleFactory = {
  getStyle: () => base,
};
