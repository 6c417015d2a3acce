/*
 * Holds the styles of the play field and the helper that places a box around a point. The styles
 * are one constant object, so drawing in each frame creates no new ones. Positions of entities are
 * centres, while styles need a corner: centreOn puts a box of 40 by 20 at the point (100, 200)
 * with left 80 and top 190.
 */
import { StyleSheet } from 'react-native';
import { TabularDigits, Texts, Unscrollable } from '../../core/common/styleTokens';
import { GameColors } from '../components/GameColors';
import type { Point, Size } from './engine/entities';

const centred = { alignItems: 'center', justifyContent: 'center' } as const;
/**
 * Digits of equal width, together with the fixed widths of the seconds and milliseconds below,
 * keep the colon still while the watch runs.
 */
const digits = { ...Texts.Lato_36_400, ...TabularDigits, color: GameColors.accent };

const base = {
  field: {
    flex: 1,
    backgroundColor: GameColors.ground,
    overflow: 'hidden',
    userSelect: 'none',
    ...Unscrollable,
  },
  layer: { ...StyleSheet.absoluteFill, pointerEvents: 'none' },
  digit: {
    row: { ...centred, flexDirection: 'row' },
    seconds: { ...digits, width: 50, textAlign: 'right' },
    colon: digits,
    milliseconds: { ...digits, width: 70 },
  },
  button: {
    box: { ...centred, cursor: 'pointer' },
    image: { width: 75, height: 75 },
    text: { ...Texts.Lato_14_900, color: GameColors.light, lineHeight: 16, letterSpacing: 1 },
  },
  footer: {
    block: { ...centred, position: 'absolute', bottom: 0, backgroundColor: '#ffffff4d' },
    text: { ...Texts.Lato_12_400, color: GameColors.light, lineHeight: 16, textAlign: 'center' },
    emphasis: { color: GameColors.accent },
  },
  confetto: { position: 'absolute', top: -20, width: 7, height: 12, borderRadius: 1 },
} as const;

export const PlayFieldStyleFactory = {
  getStyle: () => base,
};

/** A box of the size, with its centre at the point. */
export const centreOn = ({ x, y }: Point, { width, height }: Size) =>
  ({ position: 'absolute', left: x - width / 2, top: y - height / 2, width, height }) as const;
