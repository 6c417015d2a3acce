/*
 * Gives the same constant spinner and backdrop styles on each call.
 */
import { Colors } from '../core/common/styleTokens';

const base = {
  styles: Colors._transparent,
  backdrop: { opacity: 0.4 },
  spinner: Colors.white,
} as const;

export const FullScreenSpinnerStyleFactory = {
  getStyle: () => base,
};
