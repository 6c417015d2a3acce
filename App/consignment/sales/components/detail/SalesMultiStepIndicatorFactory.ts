/*
 * Holds the fixed styles of the step indicator; `_reached` and `_current` are laid over `title` in
 * that order.
 */
import { Colors, Texts } from '../../../../core/common/styleTokens';

const base = {
  icon: { width: 22, height: 22, marginHorizontal: 3 },
  lineColor: Colors.lightGrey.color,
  title: { ...Colors.grey, ...Texts.Lato_12_400 },
  _reached: Colors.black,
  _current: Texts.Lato_12_900,
} as const;

export const SalesMultiStepIndicatorFactory = {
  getStyle: () => base,
};
