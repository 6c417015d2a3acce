/*
 * Holds the fixed styles of the QR code page: a black page with a white square in the middle, in a
 * smaller member form and a larger certificate form. Both forms have the same shape, so the screen
 * can pick one and use it without further cases.
 */
import { Platform } from 'react-native';
import { Colors, Texts } from '../../../core/common/styleTokens';

const centred = { alignItems: 'center', justifyContent: 'center' } as const;
/**
 * Placed absolutely, so the caption takes no room and the picture stays centred in the square.
 */
const caption = {
  ...Colors.black,
  ...Texts.Lato_18_400,
  position: 'absolute',
  left: 0,
  right: 0,
  textAlign: 'center',
} as const;
/**
 * Each mark is a 67 by 67 box with borders on its two outer sides only, which makes an L shape.
 */
const corner = {
  position: 'absolute',
  width: 67,
  height: 67,
  borderColor: Colors.pureBlack.color,
} as const;

/**
 * The picture is centred, so the white margin is half the difference: (250 - 230) / 2 = 10 for a
 * member, and (315 - 260) / 2 = 27.5 for a certificate.
 */
const buildForm = (side: number, imageSide: number, captionBottom: number) => ({
  square: { ...Colors._white, ...centred, width: side, height: side },
  image: { width: imageSide, height: imageSide },
  caption: { ...caption, bottom: captionBottom },
});

const base = {
  page: { ...Colors._pureBlack, ...centred, flex: 1 },
  member: buildForm(250, 230, 3),
  certificate: buildForm(315, 260, 13),
  corners: [
    {
      ...corner,
      top: 20,
      left: 20,
      borderTopWidth: 10,
      borderLeftWidth: 10,
      borderTopLeftRadius: 5,
    },
    {
      ...corner,
      top: 20,
      right: 20,
      borderTopWidth: 10,
      borderRightWidth: 10,
      borderTopRightRadius: 5,
    },
    {
      ...corner,
      bottom: 20,
      left: 20,
      borderBottomWidth: 10,
      borderLeftWidth: 10,
      borderBottomLeftRadius: 5,
    },
    {
      ...corner,
      bottom: 20,
      right: 20,
      borderBottomWidth: 10,
      borderRightWidth: 10,
      borderBottomRightRadius: 5,
    },
  ],
  button: { width: 315, height: 44, marginTop: 10 },
  close: { position: 'absolute', top: Platform.OS === 'ios' ? 15 : 0, left: 0, padding: 15 },
} as const;

export const QrCodeStyleFactory = {
  getStyle: () => base,
};
