/**
 * Renders the drawings of `artwork/` into the app's picture files, one for each pixel density.
 *
 *   npx tsx scripts/render-artwork.mjs            everything
 *   npx tsx scripts/render-artwork.mjs icon-nav   only names that contain the text
 */
import { mkdir, readFile, writeFile } from 'node:fs/promises';
import os from 'node:os';
import path from 'node:path';
import { fileURLToPath } from 'node:url';
import sharp from 'sharp';
import { pictures } from '../artwork/pictures.mjs';

const root = path.resolve(path.dirname(fileURLToPath(import.meta.url)), '..');
const only = process.argv[2];

/** Tablets' pictures get no third density: no tablet has it. */
function getDensities({ single, width }) {
  if (single) {
    return [1];
  }
  return width > 420 ? [1, 2] : [1, 2, 3];
}

async function renderPicture(picture, density) {
  const width = Math.round(picture.width * density);
  const height = Math.round(picture.height * density);
  const source = Buffer.from(picture.svg());
  // Librsvg draws at 72 dots per inch; asking for more draws sharp lines instead of scaling up.
  const drawn = await sharp(source).metadata();
  const dpi = Math.min(100_000, Math.max(1, (72 * width) / drawn.width));
  let image = sharp(source, { density: dpi, limitInputPixels: false }).resize(width, height, {
    fit: 'fill',
  });
  if (picture.type === 'jpg') {
    return image.flatten({ background: '#ffffff' }).jpeg({ quality: 78, mozjpeg: true }).toBuffer();
  }
  if (picture.opaque) {
    image = image.flatten({ background: '#000000' });
  }
  return image.png({ palette: true, quality: 90, effort: 10, compressionLevel: 9 }).toBuffer();
}

async function writeIfChanged(file, data) {
  const before = await readFile(file).catch(() => undefined);
  if (!before?.equals(data)) {
    await writeFile(file, data);
  }
}

const queue = pictures
  .filter(({ name }) => !only || name.includes(only))
  .flatMap((picture) => getDensities(picture).map((density) => ({ picture, density })));
let bytes = 0;

async function work() {
  for (let job = queue.shift(); job; job = queue.shift()) {
    const { picture, density } = job;
    const file = path.join(
      root,
      picture.folder,
      `${picture.name}${density === 1 ? '' : `@${density}x`}.${picture.type}`,
    );
    await mkdir(path.dirname(file), { recursive: true });
    const data = await renderPicture(picture, density);
    bytes += data.length;
    await writeIfChanged(file, data);
  }
}

const total = queue.length;
await Promise.all(Array.from({ length: Math.min(6, os.cpus().length) }, work));
console.log(`${total} files, ${(bytes / 1024).toFixed(0)} KB`);
