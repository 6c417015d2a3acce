import { StyleSheet } from 'react-native';

const box = { width: 300, height: 76 };
const piece = { width: 58, height: 58 };

const base = {
  box,
  background: { ...StyleSheet.absoluteFill, ...box },
  slider: { ...box, marginTop: 2 },
  piece: {
    ...piece,
    position: 'absolute',
    top: (box.height - piece.height) / 2,
    pointerEvents: 'none',
  },
  clear: '#00000000',
} as const;

export const CaptchaStyleFactory = {
  getStyle: () => base,
};
