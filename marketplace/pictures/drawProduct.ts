import { Canvas } from './Canvas';
import { drawStill, getFocus } from './drawStill';
import { PRODUCT_PICTURE_SIZE, type DrawProduct } from './types';

/** The same for all: pictures that touch each other must read as one shop, without seams. */
const GROUND = { light: '#f8f6f3', shade: '#efebe6' };

/**
 * Draws a product on a studio ground. A close-up moves the camera, not the drawing, so that
 * every view of a product shows the same product.
 */
export const drawProduct: DrawProduct = (picture) => {
  const { seed, view = 'front' } = picture;
  const width = picture.width ?? PRODUCT_PICTURE_SIZE.width;
  const height = picture.height ?? PRODUCT_PICTURE_SIZE.height;
  const canvas = new Canvas(seed);

  // The 800 x 800 stage in the middle, with as much ground around it as the proportions ask.
  const wide = width >= height ? (800 * width) / height : 800;
  const high = width >= height ? 800 : (800 * height) / width;
  const left = 400 - wide / 2;
  const top = 400 - high / 2;
  const ground = canvas.linear(
    [
      [0, GROUND.light],
      [0.62, GROUND.light],
      [1, GROUND.shade],
    ],
    'x1="0" y1="0" x2="0" y2="1"',
  );
  canvas.add(`<rect x="${left}" y="${top}" width="${wide}" height="${high}" fill="${ground}"/>`);

  if (view === 'detail') {
    const zoom = 2.1;
    const [x, y] = getFocus(picture);
    canvas.group(`transform="translate(${400 - x * zoom} ${400 - y * zoom}) scale(${zoom})"`, () =>
      drawStill(canvas, picture),
    );
  } else if (view === 'side') {
    canvas.group('transform="translate(784 8) scale(-.96 .98)"', () => drawStill(canvas, picture));
  } else {
    drawStill(canvas, picture);
  }
  return canvas.toSvg(width, height, `${left} ${top} ${wide} ${high}`);
};
