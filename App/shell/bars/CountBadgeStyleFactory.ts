import { Colors, Texts } from '../../core/common/styleTokens';

const base = {
  styles: { alignItems: 'center', justifyContent: 'center', borderWidth: 2 },
  /** Digits have no descenders: one point up they look centred. */
  text: { ...Colors.white, ...Texts.Lato_10_900, top: -1 },
} as const;

export const CountBadgeStyleFactory = {
  getStyle: () => base,
};
