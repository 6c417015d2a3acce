import { Colors, Texts } from '../../core/common/styleTokens';

const HEIGHT = 45;
const rightEdge = { position: 'absolute', top: 0, right: 0, height: HEIGHT } as const;

const base = {
  styles: { ...Colors._white, flexDirection: 'row' },
  input: {
    styles: {
      ...Texts.Lato_14_400,
      flexGrow: 1,
      flexShrink: 1,
      minWidth: 0,
      height: HEIGHT,
      margin: 0,
      paddingVertical: 0,
      paddingLeft: 15,
      // The box shows the focus; browsers would add a frame of their own within it.
      outlineStyle: 'solid',
      outlineWidth: 0,
    },
    /** Beside the placeholder's picture. */
    _withImage: { paddingLeft: 45 },
    _multiline: { paddingVertical: 5, textAlignVertical: 'top' },
  },
  _normal: { styles: Colors._white, text: Colors.black },
  _editing: {
    styles: { borderColor: Colors.black.color },
    /** Doubles the frame of a field that has one, so that nobody looks for the focus. */
    frame: { outlineColor: Colors.black.color, outlineStyle: 'solid', outlineWidth: 1 },
  },
  _error: {
    styles: Colors._red4,
    text: Colors.red,
    frame: { outlineColor: Colors.red.color },
  },
  clearButton: {
    styles: { ...rightEdge, width: 30, alignItems: 'flex-end', justifyContent: 'center' },
    /** As wide as a finger, where no other button stands beside it. */
    _wide: { width: 44 },
    image: { width: 14, height: 14, marginRight: 15 },
  },
  placeholderImage: {
    styles: {
      position: 'absolute',
      top: 0,
      left: 0,
      width: 44,
      height: HEIGHT,
      alignItems: 'center',
      justifyContent: 'center',
    },
    image: { width: 20, height: 20, marginLeft: 10 },
  },
  accessory: {
    styles: { ...rightEdge, ...Colors._transparent },
    _besideClearButton: { right: 30 },
  },
  maskButton: {
    styles: {
      ...rightEdge,
      ...Colors._transparent,
      right: 30,
      width: 50,
      alignItems: 'center',
      justifyContent: 'center',
    },
    text: { ...Colors.black, ...Texts.Lato_14_900 },
  },
} as const;

export const CvnTextInputStyleFactory = {
  getStyle: () => base,
};
