/**
 * Writes a page that shows every picture at the size and on the ground that its screen uses.
 *
 *   npx tsx scripts/contact-sheet.mjs [FILE]      default: in the system's temporary folder
 */
import { writeFileSync } from 'node:fs';
import os from 'node:os';
import path from 'node:path';
import { fileURLToPath, pathToFileURL } from 'node:url';
import { pictures } from '../artwork/pictures.mjs';
import { grounds } from '../artwork/tokens.mjs';

const root = path.resolve(path.dirname(fileURLToPath(import.meta.url)), '..');
const target = path.resolve(
  process.argv[2] ?? path.join(os.tmpdir(), 'corvane-contact-sheet.html'),
);
const address = (picture, density) =>
  pathToFileURL(
    path.join(
      root,
      picture.folder,
      `${picture.name}${density === 1 ? '' : `@${density}x`}.${picture.type}`,
    ),
  ).href;

/** App icons and the like are drawn large; a sheet needs to show them, not to be filled by them. */
const getShownWidth = ({ single, width }) => (single ? Math.min(width, 120) : width);

const sections = new Map();
for (const picture of pictures) {
  sections.set(picture.section, [...(sections.get(picture.section) ?? []), picture]);
}

const html = [...sections]
  .map(
    ([title, list]) =>
      `<h2>${title}</h2><div class="row">${list
        .map((picture) => {
          const width = getShownWidth(picture);
          const dense = picture.single ? '' : `srcset="${address(picture, 2)} 2x"`;
          return `<figure title="${picture.use.replaceAll('"', '&quot;')}" style="max-width:${Math.max(width + 16, 92)}px"><div style="background:${grounds[picture.ground]}"><img src="${address(picture, 1)}" ${dense} width="${width}" height="${(width / picture.width) * picture.height}"></div><figcaption>${picture.name}</figcaption></figure>`;
        })
        .join('')}</div>`,
  )
  .join('');

writeFileSync(
  target,
  `<!doctype html><meta charset="utf-8"><title>Contact sheet</title><style>
body{font:11px/1.3 sans-serif;margin:20px;color:#444;background:#fff}h2{font-size:15px;margin:26px 0 8px}
.row{display:flex;flex-wrap:wrap;gap:10px;align-items:flex-end}figure{margin:0}
figure div{padding:8px;display:flex;justify-content:center;outline:1px solid #eee}figcaption{word-break:break-all;padding-top:3px;font-size:9px}
</style>${html}`,
);
console.log(target);
