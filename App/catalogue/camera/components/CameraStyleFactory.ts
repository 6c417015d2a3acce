/*
 * Holds the styles of the camera screen, its live picture and the scanner's frame. All but one are
 * constants that getStyle returns as the same object each time; the frame around the picture
 * depends on the window and is worked out by getFrameStyle.
 */
import { Colors, Texts } from '../../../core/common/styleTokens';

/**
 * Space left on each side of the square frame.
 */
const MARGIN = 12;
const fill = { position: 'absolute', top: 0, right: 0, bottom: 0, left: 0 } as const;
const centred = { alignItems: 'center', justifyContent: 'center' } as const;

/**
 * Some sizes depend on each other. The round shapes have half their side as radius (62 and 31, 75
 * and 37.5), and the top buttons, 44 high in a row of 22, are moved up by (44 - 22) / 2 = 11 to
 * stay centred on it.
 */
const base = {
  styles: { ...Colors._pureBlack, flex: 1, justifyContent: 'space-between' },
  backdrop: { ...fill, ...centred, ...Colors._black },
  top: {
    row: { flexDirection: 'row', justifyContent: 'space-between', height: 22, marginTop: 30 },
    button: { ...centred, width: 62, height: 44, marginTop: -11 },
    title: { ...Texts.Lato_14_400, ...Colors.white, textAlign: 'center', marginTop: 15 },
  },
  bottom: {
    row: { flexDirection: 'row', justifyContent: 'space-between', height: 75, marginBottom: 32 },
    side: { width: 62, marginHorizontal: 30, justifyContent: 'center' },
    round: { ...centred, width: 62, height: 62, borderRadius: 31, overflow: 'hidden' },
    /** Shows where the gallery button is while it has no photo, as always in browsers. */
    _outlined: { ...Colors._grey, borderWidth: 1, borderColor: Colors.white.color },
    picture: { width: 62, height: 62 },
    capture: {
      ...Colors._white,
      width: 75,
      height: 75,
      borderRadius: 37.5,
      borderWidth: 6,
      borderColor: Colors.grey.color,
    },
  },
  liveView: { flex: 1 },
  scanner: {
    frame: { justifyContent: 'center', borderWidth: 1 },
    holder: { ...fill, justifyContent: 'center', pointerEvents: 'none' },
    laser: { height: 2 },
  },
} as const;

export const CameraStyleFactory = {
  getStyle: () => base,

  /** The square fits the window's shorter side, however the device is held. */
  getFrameStyle({ width, height }: { width: number; height: number }) {
    // A window of 390 by 844 gives 390 - 24 = 366, and so does the same window turned on its side.
    const side = Math.min(width, height) - 2 * MARGIN;
    return {
      width: side,
      height: side,
      borderWidth: 3,
      borderColor: Colors.lightGold.color,
      overflow: 'hidden',
    } as const;
  },
};
