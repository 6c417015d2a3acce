/*
 * Holds the styles of the box that shows the rounds left.
 */
import { Colors, Texts } from '../../core/common/styleTokens';

/**
 * The last two hex digits of a colour are its opacity: 1a is 26 of 255, about a tenth.
 */
const base = {
  box: {
    position: 'absolute',
    width: 205,
    height: 79,
    borderRadius: 20,
    backgroundColor: '#ffffff1a',
    alignItems: 'center',
    justifyContent: 'center',
  },
  title: { ...Texts.Lato_14_900, ...Colors.white, textAlign: 'center' },
  row: { flexDirection: 'row', alignItems: 'center', marginTop: 8 },
  heart: { width: 24, height: 24 },
  count: { ...Texts.Lato_18_900, ...Colors.white },
  noCount: { color: '#ffffff80' },
} as const;

export const GameLifeStyleFactory = {
  getStyle: () => base,
};
