/*
 * Holds the bar's fixed styles; getStyle returns the same shared object each time, so callers must
 * not change it.
 */
import { Colors, Shapes } from '../../core/common/styleTokens';

const base = {
  styles: {
    ...Colors._white,
    ...Shapes.topGreyBorder,
    height: 69,
    justifyContent: 'center',
    paddingHorizontal: 20,
  },
  button: { height: 44, width: '100%', maxWidth: 480, alignSelf: 'center' },
  _disabled: Colors._lightGrey,
} as const;

export const SubmitBarStyleFactory = {
  getStyle: () => base,
};
