/*
 * Holds the circle and text styles of the step markers, with one colour for steps reached and
 * another for those ahead.
 */
import { Colors, Texts } from '../../../core/common/styleTokens';

const base = {
  circle: {
    width: 22,
    height: 22,
    borderRadius: 11,
    borderWidth: 2,
    alignItems: 'center',
    justifyContent: 'center',
  },
  number: Texts.Lato_12_900,
  title: Texts.Lato_14_900,
  reached: Colors.gold.color,
  ahead: Colors.lightGrey.color,
} as const;

export const MultiStepIndicatorFactory = {
  getStyle: () => base,
};
