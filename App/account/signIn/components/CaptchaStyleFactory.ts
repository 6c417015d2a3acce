/*
 * Sizes the captcha: a fixed box, a background filling it, and the piece.
 */
import { StyleSheet } from 'react-native';

const box = { width: 300, height: 76 };

const base = {
  box,
  background: { ...StyleSheet.absoluteFill, ...box },
  piece: { width: 58, height: 58 },
} as const;

export const CaptchaStyleFactory = {
  getStyle: () => base,
};
