/*
 * Fixed styles of the pill; its ground colour is added by `StatusPill`.
 */
import { Colors, Shapes, Texts } from '../../core/common/styleTokens';

const base = {
  styles: { ...Shapes.rectangleLabel, flexShrink: 1 },
  text: { ...Colors.white, ...Texts.Lato_12_900, textAlign: 'center' },
} as const;

export const StatusPillStyleFactory = {
  getStyle: () => base,
};
