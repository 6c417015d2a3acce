/*
 * Fixed styles for the spinner's white square; the backdrop's opacity and the spinner's colour are
 * read as plain values.
 */
import { Colors, Unselectable } from '../../core/common/styleTokens';

const base = {
  styles: {
    ...Colors._white,
    ...Unselectable,
    width: 72,
    height: 72,
    borderRadius: 10,
    justifyContent: 'center',
    alignItems: 'center',
  },
  backdrop: { opacity: 0.2 },
  spinner: Colors.black,
} as const;

export const FullScreenSpinnerStyleFactory = {
  getStyle: () => base,
};
