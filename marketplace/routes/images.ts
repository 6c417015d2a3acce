import type { FastifyInstance } from 'fastify';
import sharp from 'sharp';

import { buildNotFound } from '../apiFailure';
import { type PictureSize, type PictureSource, findPicture } from '../data/pictureSources';
import { PictureCache } from '../pictureCache';

const CACHE_BYTES = 256 * 1024 * 1024;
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
  if (width > 0) return { width, height: height > 0 ? height : Math.round(width / ratio) };
  return height > 0 ? { width: Math.round(height * ratio), height } : natural;
}

function render(source: PictureSource, size: PictureSize): Promise<Buffer> {
  return sharp(Buffer.from(source.draw(size)))
    .resize(size.width, size.height, { fit: 'cover' })
    .webp({ quality: 84, effort: 1 })
    .toBuffer();
}

/**
 * Pictures at the size that the client asks for. They go out as WebP: a browser draws twenty of
 * them much sooner than the vectors they are made from.
 */
export function registerImageRoutes(server: FastifyInstance) {
  const cache = new PictureCache(CACHE_BYTES);

  server.get('/images/*', async (request, reply) => {
    const [address = '', ...parameters] = (request.params as { '*': string })['*'].split(';');
    const path = address.replace(/\.\w+$/, '');
    const source = findPicture(path);
    if (!source) throw buildNotFound('This picture');
    const size = readSize(parameters, source.size);
    const key = `${path} ${size.width} ${size.height}`;
    const picture = await cache.get(key, () => render(source, size));
    return reply.type('image/webp').header('cache-control', 'public, max-age=3600').send(picture);
  });
}
