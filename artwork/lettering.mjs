import { readFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import opentype from 'opentype.js';

const require = createRequire(import.meta.url);
const files = {
  display: '@expo-google-fonts/bodoni-moda/400Regular/BodoniModa_400Regular.ttf',
  sans: '@expo-google-fonts/lato/400Regular/Lato_400Regular.ttf',
  heavy: '@expo-google-fonts/lato/900Black/Lato_900Black.ttf',
};
const fonts = new Map();

function getFont(face) {
  if (!fonts.has(face)) {
    const data = readFileSync(require.resolve(files[face]));
    fonts.set(
      face,
      opentype.parse(data.buffer.slice(data.byteOffset, data.byteOffset + data.byteLength)),
    );
  }
  return fonts.get(face);
}

/**
 * Text as an outline, so that a drawing looks the same on a machine without the font.
 * `spacing` is in parts of the size; `anchor` is start, middle or end.
 */
export function letter(text, { x, y, size, face = 'display', spacing = 0, anchor = 'middle', fill }) {
  const font = getFont(face);
  let width = 0;
  const glyphs = [...text].map((character, index, all) => {
    const glyph = font.charToGlyph(character);
    const at = width;
    width += (glyph.advanceWidth / font.unitsPerEm) * size;
    if (index < all.length - 1) {
      width += spacing * size;
      width += (font.getKerningValue(glyph, font.charToGlyph(all[index + 1])) / font.unitsPerEm) * size;
    }
    return { glyph, at };
  });
  const start = x - { start: 0, middle: width / 2, end: width }[anchor];
  const d = glyphs
    .map(({ glyph, at }) => glyph.getPath(start + at, y, size).toPathData(3))
    .join('');
  return `<path d="${d}" fill="${fill}" stroke="none"/>`;
}
