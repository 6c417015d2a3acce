import { StyleSheet } from 'react-native';
import { Colors, Unscrollable, Unselectable } from '../../core/common/styleTokens';

const base = {
  /** Over the scene with its bar, and below the picker sheets, which may serve a box's fields. */
  layer: {
    styles: { ...StyleSheet.absoluteFill, ...Unscrollable, zIndex: 100, alignItems: 'center' },
  },
  layerPosition: {
    top: { justifyContent: 'flex-start' },
    center: { justifyContent: 'center' },
    bottom: { justifyContent: 'flex-end' },
  },
  backdrop: { styles: { ...StyleSheet.absoluteFill, ...Colors._pureBlack, ...Unselectable } },
  styles: { ...Colors._white, maxWidth: '100%', maxHeight: '100%' },
  boxPosition: {
    top: { alignSelf: 'stretch' },
    center: {},
    bottom: { alignSelf: 'stretch' },
  },
} as const;

export const ModalBoxStyleFactory = {
  getStyle: () => base,
};
