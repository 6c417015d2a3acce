import { join } from 'node:path';
import { renderAsync } from '@resvg/resvg-js';
import type { FastifyInstance } from 'fastify';
import sharp from 'sharp';
import { buildNotFound } from '../apiFailure';
import { type PictureSize, findPicture } from '../data/pictureSources';
import { PictureCache } from '../pictureCache';

const CACHE_BYTES = 256 * 1024 * 1024;
const CACHE_DIRECTORY = join(__dirname, '..', '..', '.cache', 'pictures');
const LARGEST_SIDE = 2400;

/** ";width=375;height=0;quality=90": a side that is 0 or missing follows from the other. */
function readSize(parameters: string[], natural: PictureSize): PictureSize {
  const read = (name: string) => {
    const text = parameters.find((parameter) => parameter.startsWith(`${name}=`));
    return Math.min(LARGEST_SIDE, Math.floor(Number(text?.slice(name.length + 1)) || 0));
  };
  const width = read('width');
  const height = read('height');
  const ratio = natural.width / natural.height;
  if (width > 0) {
    return { width, height: height > 0 ? height : Math.round(width / ratio) };
  }
  return height > 0 ? { width: Math.round(height * ratio), height } : natural;
}

/** The drawings are full of soft shadows, which this renderer blurs much faster than sharp's. */
async function render(drawing: string, { width }: PictureSize): Promise<Buffer> {
  const rendered = await renderAsync(drawing, {
    fitTo: { mode: 'width', value: width },
    // Looking for fonts takes longer than drawing a small picture.
    font: { loadSystemFonts: drawing.includes('<text') },
  });
  const { pixels, width: columns, height: rows } = rendered;
  return sharp(pixels, { raw: { width: columns, height: rows, channels: 4 } })
    .webp({ quality: 84, effort: 1 })
    .toBuffer();
}

/**
 * Pictures at the size that the client asks for. They go out as WebP: a browser draws twenty of
 * them much sooner than the vectors they are made from.
 */
export function registerImageRoutes(server: FastifyInstance) {
  const cache = new PictureCache(CACHE_BYTES, CACHE_DIRECTORY);

  server.get('/images/*', async (request, reply) => {
    const [address = '', ...parameters] = (request.params as { '*': string })['*'].split(';');
    const source = findPicture(address.replace(/\.\w+$/, ''));
    if (!source) {
      throw buildNotFound('This picture');
    }
    const size = readSize(parameters, source.size);
    const drawing = source.draw(size);
    const key = `${size.width} ${size.height} ${drawing}`;
    const picture = await cache.get(key, () => render(drawing, size));
    return reply.type('image/webp').header('cache-control', 'public, max-age=3600').send(picture);
  });
}
