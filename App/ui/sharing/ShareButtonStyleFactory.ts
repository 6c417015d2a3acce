import { Colors, Texts } from '../../core/common/styleTokens';

const base = {
  /** As large as a finger, in bars that are lower than that. */
  styles: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    minWidth: 44,
    minHeight: 44,
    marginVertical: -2,
  },
  text: { styles: { ...Colors.black, ...Texts.Lato_14_400 } },
} as const;

export const ShareButtonStyleFactory = {
  getStyle: () => base,
};
