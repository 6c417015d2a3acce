/*
 * Styles for a page of centred texts and a button over a full-size picture. The background is
 * positioned absolutely, so it takes no room and the title starts at the top of the page. All
 * callers of getStyle share one object and must not change it.
 */
import { Colors, Texts } from '../../core/common/styleTokens';

const base = {
  styles: { flex: 1, backgroundColor: 'rgba(250,250,250,1)' },
  background: {
    styles: { position: 'absolute', top: 0, left: 0, width: '100%', height: '100%' },
  },
  title: {
    styles: {
      ...Colors.black,
      ...Texts.Lato_16_900,
      textAlign: 'center',
      marginTop: 40,
      marginHorizontal: 20,
    },
  },
  subtitle: {
    styles: {
      ...Colors.black,
      ...Texts.Lato_14_900,
      textAlign: 'center',
      marginVertical: 5,
      marginHorizontal: 20,
    },
  },
  change: {
    styles: {
      ...Colors.black,
      ...Texts.Lato_14_400,
      textAlign: 'center',
      lineHeight: 20,
      marginTop: 10,
      marginHorizontal: 40,
    },
  },
  button: { styles: { width: 212, alignSelf: 'center', marginTop: 20 } },
} as const;

export const ForceUpdateStyleFactory = {
  getStyle: () => base,
};
