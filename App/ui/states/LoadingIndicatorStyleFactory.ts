/*
 * Fixed styles of the loading row, with the spinner's colour beside its style.
 */
import { Colors } from '../../core/common/styleTokens';

const base = {
  styles: { ...Colors._transparent, height: 40, justifyContent: 'center', alignItems: 'center' },
  spinner: { styles: { height: 20 }, ...Colors.grey },
} as const;

export const LoadingIndicatorStyleFactory = {
  getStyle: () => base,
};
