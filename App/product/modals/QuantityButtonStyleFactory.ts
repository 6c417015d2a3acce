/*
 * Holds the quantity row's styles as one constant object, which getStyle returns on every call.
 */
import { Colors, Shapes, Texts } from '../../core/common/styleTokens';

const SIDE = 45;
const centred = { height: SIDE, justifyContent: 'center', alignItems: 'center' } as const;
/**
 * Taken out of the flow, so that the two bars of the plus lie across each other. Having no
 * offsets, they are placed by the button's own centring.
 */
const stroke = { ...Colors._black, position: 'absolute' } as const;

const base = {
  row: { flexDirection: 'row' },
  button: {
    styles: { ...centred, ...Shapes.allGreyBorder, width: SIDE },
    _disabled: Colors._grayf5,
    across: { ...stroke, width: 13, height: 1 },
    upright: { ...stroke, width: 1, height: 13 },
    disabledStroke: Colors._lightGrey,
  },
  value: {
    styles: { ...centred, ...Shapes.topBottomGreyBorder, flex: 1 },
    text: { ...Colors.black, ...Texts.Lato_16_900 },
  },
  outOfStock: { ...Colors.red, ...Texts.Lato_13_400, marginTop: 10 },
} as const;

export const QuantityButtonStyleFactory = {
  getStyle: () => base,
};
