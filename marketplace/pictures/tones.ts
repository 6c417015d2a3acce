/*
 * Turns one hex colour into five graded tones and a brightness, for drawing a surface with shadow
 * and gloss. buildTone mixes the colour with a dark and a light end; getTone does this once for a
 * named colour and keeps the result. METALS stands apart: its tones are written out by hand and
 * don't pass through buildTone, so its gold differs from the gold in HEX.
 */
import type { PictureColour } from './types';

/** One colour under studio light: from its deepest shadow to its brightest gloss. */
export interface Tone {
  deep: string;
  dark: string;
  base: string;
  light: string;
  shine: string;
  /** Light things need softer shadows and darker seams than dark ones. */
  brightness: number;
}

const HEX: Record<PictureColour, string> = {
  black: '#2b2927',
  ivory: '#ece3d3',
  camel: '#c0925f',
  tan: '#a86f41',
  chocolate: '#583a2a',
  burgundy: '#6c1f2c',
  red: '#b5242a',
  blush: '#e3bdb2',
  navy: '#25304a',
  sky: '#9db8cf',
  forest: '#2b4a3b',
  sage: '#a3ad93',
  grey: '#8d8b88',
  gold: '#c9a461',
  silver: '#c3c6c9',
  'rose-gold': '#d3a08a',
};

/**
 * Expects a hash and six digits. A short form is misread: '#fff' would give 0, 15, 255.
 */
function parse(hex: string): [number, number, number] {
  const value = parseInt(hex.slice(1), 16);
  return [value >> 16, (value >> 8) & 255, value & 255];
}

/** `share` of the second colour in the first. */
export function mix(first: string, second: string, share: number): string {
  const a = parse(first);
  const b = parse(second);
  // Share 0 gives the first colour and 1 the second. Padding keeps two digits per channel: 10
  // becomes 0a.
  const channel = (i: 0 | 1 | 2) =>
    Math.round(a[i] + (b[i] - a[i]) * share)
      .toString(16)
      .padStart(2, '0');
  return `#${channel(0)}${channel(1)}${channel(2)}`;
}

export function buildTone(hex: string): Tone {
  const [r, g, b] = parse(hex);
  // The weights add up to 1, so this runs from 0 to 1: black (43, 41, 39) gives about 0.16, ivory
  // about 0.89. The share of shadow in deep is then about 0.72 for black and 0.50 for ivory.
  const brightness = (0.3 * r + 0.59 * g + 0.11 * b) / 255;
  // Shadows lean to a warm brown-black, lights to a warm white: the studio's lamps are warm.
  const shade = (share: number) => mix(hex, '#140d0a', share * (0.55 + 0.35 * (1 - brightness)));
  const lit = (share: number) => mix(hex, '#fffaf2', share);
  return {
    deep: shade(0.85),
    dark: shade(0.42),
    base: hex,
    light: lit(0.1 + 0.14 * brightness),
    shine: lit(0.34 + 0.4 * brightness),
    brightness,
  };
}

const tones = new Map<PictureColour, Tone>();

export function getTone(colour: PictureColour): Tone {
  let tone = tones.get(colour);
  if (!tone) {
    tone = buildTone(HEX[colour]);
    // Callers share this one object, so changing a field of it would change the colour for later
    // callers too.
    tones.set(colour, tone);
  }
  return tone;
}

export type Metal = 'gold' | 'silver' | 'rose-gold' | 'black';

export const METALS: Record<Metal, Tone> = {
  gold: {
    deep: '#5d3f12',
    dark: '#96702c',
    base: '#cfa755',
    light: '#efd699',
    shine: '#fffaea',
    brightness: 0.65,
  },
  silver: {
    deep: '#45484b',
    dark: '#7b8084',
    base: '#b9bec2',
    light: '#e2e5e8',
    shine: '#ffffff',
    brightness: 0.72,
  },
  'rose-gold': {
    deep: '#623527',
    dark: '#a06652',
    base: '#d59c86',
    light: '#f1cdbd',
    shine: '#fff6f1',
    brightness: 0.65,
  },
  black: {
    deep: '#08080a',
    dark: '#1d1d20',
    base: '#38383c',
    light: '#6a6a70',
    shine: '#c9c9d2',
    brightness: 0.2,
  },
};
