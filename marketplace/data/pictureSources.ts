import { BOUTIQUES } from './boutiques';
import { EVENTS } from './events';
import { getProduct } from './products';

export interface PictureSize {
  width: number;
  height: number;
}

/** A picture that can be drawn in any proportion; `size` is the one it has by itself. */
export interface PictureSource {
  size: PictureSize;
  draw: (size: PictureSize) => string;
}

const SQUARE = { width: 800, height: 800 };
const WIDE = { width: 1600, height: 850 };

function drawPlain({ width, height }: PictureSize): string {
  return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${width} ${height}" width="${width}" height="${height}"><rect width="100%" height="100%" fill="#ece7df"/></svg>`;
}

const FINDERS: Record<string, (name: string, view: string) => PictureSource | undefined> = {
  products: (id) => (getProduct(id) ? { size: SQUARE, draw: drawPlain } : undefined),
  boutiques: (slug) =>
    BOUTIQUES.some((one) => one.slug === slug) ? { size: WIDE, draw: drawPlain } : undefined,
  events: (id) =>
    EVENTS.some((one) => one.id === id) ? { size: SQUARE, draw: drawPlain } : undefined,
  banners: () => ({ size: WIDE, draw: drawPlain }),
  promotions: () => ({ size: WIDE, draw: drawPlain }),
  circles: () => ({ size: SQUARE, draw: drawPlain }),
  vouchers: () => ({ size: WIDE, draw: drawPlain }),
  notifications: () => ({ size: SQUARE, draw: drawPlain }),
};

/** `path` is that of the address below "/images/", without its ending. */
export function findPicture(path: string): PictureSource | undefined {
  const [kind = '', name = '', view = ''] = path.split('/');
  return Object.hasOwn(FINDERS, kind) ? FINDERS[kind]!(name, view) : undefined;
}
