/*
 * Answers an uploaded picture with the products whose colour comes nearest to that of the piece in
 * it. The picture is shrunk to 16 by 16 pixels, its piece is parted from the ground, and the
 * piece's middle tone is measured against the tone of each known colour. The products of the
 * winner, the most popular first, are then narrowed by kind and cut into pages.
 */
import type { FastifyInstance } from 'fastify';
import sharp from 'sharp';
import { ApiFailure } from '../apiFailure';
import { COLOURS, type Colour } from '../data/categories';
import { SHOPS } from '../data/countries';
import { buildProductRow } from '../data/productRows';
import { PRODUCTS } from '../data/products';
import { getTone } from '../pictures/tones';
import { getOrigin } from '../site';

const PAGE_SIZE = 24;
const LARGEST_PICTURE = 20 * 1024 * 1024;

/**
 * Sorts a copy, since sort works in place and would reorder PRODUCTS for its other users.
 */
const popular = [...PRODUCTS].sort((a, b) => b.popularity - a.popularity);

function getDistance(one: number[], other: number[]): number {
  return Math.hypot(...one.map((value, channel) => value - other[channel]!));
}

/** What differs from the ground in the picture's corner is the piece; its middle tone counts. */
async function readPieceColour(picture: Buffer): Promise<number[]> {
  // flatten drops transparency and sRGB leaves three channels, so the raw buffer has 256 * 3 = 768
  // bytes, as the slicing below expects.
  const image = sharp(picture).resize(16, 16, { fit: 'fill' }).flatten().toColourspace('srgb');
  const bytes = [...(await image.raw().toBuffer())];
  const ground = bytes.slice(0, 3);
  const pixels = Array.from({ length: 256 }, (_, i) => bytes.slice(i * 3, i * 3 + 3));
  const piece = pixels.filter((pixel) => getDistance(pixel, ground) > 40);
  return ground.map((value, channel) => {
    const tones = piece.map((pixel) => pixel[channel]!).sort((a, b) => a - b);
    // Takes the median of each channel. If no pixel differs enough from the corner, the list is
    // empty and the ground's own value is used.
    return tones[tones.length >> 1] ?? value;
  });
}

/** The shop's own colour that comes nearest. */
async function findColour(picture: Buffer): Promise<Colour> {
  const seen = await readPieceColour(picture);
  const getDifference = (colour: Colour) => {
    const { base } = getTone(colour.picture);
    // A base such as #6c1f2c becomes [108, 31, 44].
    return getDistance(seen, [...Buffer.from(base.slice(1), 'hex')]);
  };
  return COLOURS.reduce((best, one) => (getDifference(one) < getDifference(best) ? one : best));
}

/** Finds the pieces in the colour of a picture: enough to see the app's image search at work. */
export function registerVisualSearchRoutes(server: FastifyInstance) {
  server.addContentTypeParser(
    /^(image\/|application\/octet-stream)/,
    { parseAs: 'buffer', bodyLimit: LARGEST_PICTURE },
    (_request, body, done) => done(null, body),
  );

  server.post('/visual-search', async (request) => {
    const { type = 'all', page = '1', country = '' } = request.query as Record<string, string>;
    const colour = await findColour(request.body as Buffer).catch(() => {
      throw new ApiFailure(400, 'InvalidPicture', 'The picture could not be read.');
    });
    const site = {
      shop: SHOPS.get(country.toLowerCase()) ?? SHOPS.get('sg')!,
      origin: getOrigin(request),
    };
    const similar = popular.filter((product) => product.colour === colour);
    const found = similar.filter(({ category }) => type === 'all' || category.name === type);
    // Pages count from 1: page 2 starts at index 24.
    const start = (Number(page) - 1) * PAGE_SIZE;
    const products = found.slice(start, start + PAGE_SIZE).map((product) => {
      const { Title, Url, ImageUrl, Price, StrikethroughPrice } = buildProductRow(product, site);
      return {
        product_url: `${site.origin}/${site.shop.locale}${Url}`,
        im_url: ImageUrl,
        price: StrikethroughPrice || Price,
        discounted_price: Price,
        title: Title,
        category: product.category.name,
      };
    });
    // The kinds are gathered before the type filter, so asking for Shoes still lists Bags; the
    // count is that after the filter, over its pages together.
    return [products, [...new Set(similar.map(({ category }) => category.name))], found.length];
  });
}
