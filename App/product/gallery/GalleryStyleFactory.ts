import { Platform } from 'react-native';
import { Colors, Texts } from '../../core/common/styleTokens';

/** A pinch is meant for the picture; a browser would zoom the whole page with it. */
const ownGestures: object = Platform.OS === 'web' ? { touchAction: 'none' } : {};

const base = {
  styles: { ...Colors._white, flex: 1 },
  page: { ...ownGestures, flex: 1 },
  backButton: {
    position: 'absolute',
    top: 0,
    left: 0,
    width: 80,
    height: 80,
    paddingLeft: 15,
    paddingTop: Platform.OS === 'ios' ? 30 : 15,
  },
  pageNumber: {
    ...Colors.black,
    ...Texts.Lato_14_400,
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 20,
    textAlign: 'center',
    pointerEvents: 'none',
  },
} as const;

export const GalleryStyleFactory = {
  getStyle: () => base,
};
