import { Canvas } from './Canvas';
import { drawPlinth, drawSet, drawSilk, placeProduct, type SetLook } from './drawSet';
import { mix } from './tones';
import type { BannerTheme, DrawBanner, PictureColour, ProductPicture } from './types';

type Piece = Omit<ProductPicture, 'seed'>;

interface Scene {
  walls: readonly string[];
  lights: readonly SetLook['light'][];
  /** The main piece first; the others stand beside it where there is room. */
  pieces: readonly Piece[];
  silk?: string;
}

const bag = (
  shape: Piece['shape'],
  colour: PictureColour,
  material: Piece['material'] = 'grained-leather',
): Piece => ({
  category: 'bags',
  shape,
  colour,
  material,
});
const shoe = (
  shape: Piece['shape'],
  colour: PictureColour,
  material: Piece['material'] = 'smooth-leather',
): Piece => ({
  category: 'shoes',
  shape,
  colour,
  material,
});
const watch = (
  shape: Piece['shape'],
  colour: PictureColour,
  material: Piece['material'],
): Piece => ({
  category: 'watches',
  shape,
  colour,
  material,
});
const jewel = (shape: Piece['shape'], colour: PictureColour): Piece => ({
  category: 'jewellery',
  shape,
  colour,
});

const SCENES: Record<BannerTheme, Scene> = {
  'new-season': {
    walls: ['#d9c3a5', '#cfc6b8', '#c7a58a'],
    lights: ['window', 'leaves'],
    pieces: [
      bag('top-handle', 'camel'),
      shoe('pump', 'ivory'),
      bag('flap', 'tan', 'smooth-leather'),
    ],
  },
  bags: {
    walls: ['#c9b8a4', '#b7a894', '#9d8f80'],
    lights: ['arch', 'window'],
    pieces: [
      bag('flap', 'burgundy', 'quilted-leather'),
      bag('tote', 'ivory'),
      bag('bucket', 'forest'),
    ],
  },
  shoes: {
    walls: ['#cdb3a8', '#bfb4a3', '#d4c4b1'],
    lights: ['spot', 'leaves'],
    pieces: [shoe('pump', 'red', 'suede'), shoe('sandal', 'gold'), shoe('loafer', 'black')],
  },
  watches: {
    walls: ['#3b4148', '#4a4037', '#2f3a3a'],
    lights: ['spot'],
    pieces: [
      watch('round', 'gold', 'croc-leather'),
      watch('chronograph', 'silver', 'steel'),
      watch('square', 'gold', 'gold'),
    ],
  },
  jewellery: {
    walls: ['#d8c3b8', '#4b2a2f', '#c9bfae'],
    lights: ['spot'],
    pieces: [jewel('ring', 'gold'), jewel('earrings', 'gold'), jewel('bracelet', 'rose-gold')],
    silk: '#b98f83',
  },
  women: {
    walls: ['#d3b9ac', '#cdbfae', '#b89a8b'],
    lights: ['window', 'arch'],
    pieces: [
      bag('flap', 'blush', 'quilted-leather'),
      shoe('pump', 'black'),
      bag('clutch', 'burgundy', 'smooth-leather'),
    ],
  },
  men: {
    walls: ['#8d8477', '#6d6a64', '#a3917a'],
    lights: ['window', 'spot'],
    pieces: [
      bag('top-handle', 'chocolate', 'smooth-leather'),
      shoe('loafer', 'tan'),
      watch('chronograph', 'silver', 'steel'),
    ],
  },
  sale: {
    walls: ['#7a1e24', '#8c2a2a', '#5f1b22'],
    lights: ['spot', 'window'],
    pieces: [
      bag('tote', 'red'),
      shoe('pump', 'black', 'suede'),
      bag('flap', 'ivory', 'quilted-leather'),
    ],
  },
  'pre-owned': {
    walls: ['#b39e84', '#a89d8d', '#8f7d68'],
    lights: ['leaves', 'window'],
    pieces: [
      bag('flap', 'black', 'quilted-leather'),
      bag('bucket', 'tan', 'smooth-leather'),
      watch('round', 'gold', 'gold'),
    ],
  },
  sell: {
    walls: ['#cbbda8', '#b9ab98'],
    lights: ['window'],
    pieces: [
      bag('top-handle', 'black', 'croc-leather'),
      bag('clutch', 'gold', 'smooth-leather'),
      shoe('boot', 'chocolate'),
    ],
  },
  'white-glove': {
    walls: ['#e2dbd0', '#d4ccbf'],
    lights: ['window', 'spot'],
    pieces: [bag('top-handle', 'ivory', 'croc-leather'), jewel('bracelet', 'gold')],
    silk: '#efe9df',
  },
  event: {
    walls: ['#26221f', '#2d2620', '#232a33'],
    lights: ['spot'],
    pieces: [
      bag('clutch', 'gold', 'smooth-leather'),
      shoe('sandal', 'gold'),
      jewel('ring', 'gold'),
    ],
  },
};

/**
 * Draws a banner in any proportion. Wide ones keep their left third free for words; upright
 * ones keep the lower third free, and so do cards, which may be wide.
 */
export const drawBanner: DrawBanner = ({ theme, seed, width, height, layout }) => {
  const scene = SCENES[theme];
  const canvas = new Canvas(seed * 977 + theme.length);
  const { random } = canvas;
  const wall = random.pick(scene.walls);
  const light = random.pick(scene.lights);
  const ratio = width / height;
  const isCard = layout === 'card';
  const wide = ratio > 1.15 && !isCard;
  const h = 1000;
  const w = Math.round(h * ratio);
  const x = wide ? w * 0.61 : w * 0.5;
  const horizon = isCard ? 0.5 : wide ? 0.78 : 0.68;
  drawSet(canvas, w, h, { wall, light, horizon, at: x / w });
  const size = wide ? Math.min(h * 0.86, w * 0.46) : Math.min(w * 0.86, h * (isCard ? 0.64 : 0.62));
  const floor = h * (horizon + 0.1);
  const [main, second, third] = scene.pieces;
  const place = (piece: Piece, at: number, foot: number, side: number) =>
    // A watch leans a little, as on its cushion.
    placeProduct(
      canvas,
      { ...piece, seed: seed + side },
      at,
      foot,
      side,
      piece.category === 'watches' ? 7 : 0,
    );
  const stone = mix(wall, '#f4ede2', 0.45);
  if (scene.silk) {
    drawSilk(canvas, w, h, h * horizon, scene.silk);
  }
  if (third && (ratio > 1.9 || isCard)) {
    place(third, x - size * 0.98, floor - h * 0.02, size * 0.56);
  }
  if (second && (wide || ratio > 0.9)) {
    const at = Math.min(x + size * 0.62, w - size * 0.25);
    const top = scene.silk
      ? floor
      : drawPlinth(canvas, at, floor - h * 0.03, size * 0.5, h * 0.13, stone, random.chance(0.6));
    place(second, at, top, size * 0.56);
  }
  const top = scene.silk
    ? floor + h * 0.03
    : drawPlinth(
        canvas,
        x - (wide ? size * 0.08 : 0),
        floor + h * 0.07,
        size * 0.86,
        h * 0.12,
        stone,
      );
  place(main!, x - (wide ? size * 0.08 : 0), top, size * 0.94);
  canvas.add(
    `<rect width="${w}" height="${h}" fill="${canvas.radial(
      [
        [0.55, '#140c07', 0],
        [1, '#140c07', 0.26],
      ],
      'cx=".5" cy=".46" r=".78"',
    )}"/>`,
  );
  return canvas.toSvg(width, height, `0 0 ${w} ${h}`);
};
