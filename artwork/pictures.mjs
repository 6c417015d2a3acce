/**
 * The table of every picture that the app ships: name, size in points, drawing, ground and
 * use. The renderer and the contact sheet both read it.
 */
import { readFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import { brands } from './brands.mjs';
import { glyphs } from './glyphs.mjs';
import { icons } from './icons.mjs';
import { letter } from './lettering.mjs';
import { marks } from './marks.mjs';
import { games } from './games.mjs';
import { scenes } from './scenes/scenes.mjs';
import { colours, grounds } from './tokens.mjs';

/**
 * ES modules have no `require` of their own. This one lets drawFlag find the flag files by package
 * name, wherever the package is installed.
 */
const require = createRequire(import.meta.url);

/** Lines grow a little with the icon, far less than the icon does. */
function getStroke(size) {
  // The width is in points of the finished icon, not in units of the 24-unit grid; drawIcon
  // converts it.
  if (size <= 12) {
    return 1.15;
  }
  if (size <= 26) {
    return 1.25;
  }
  return size <= 40 ? 1.4 : 1.6;
}

// This adds to the shared `glyphs` table, so it must run before `pictures` looks its glyphs up.
// The `{c}` stays in the text until drawIcon puts the icon's colour there.
for (let n = 1; n <= 5; n += 1) {
  glyphs[`numeral-${n}`] =
    '<circle cx="12" cy="12" r="10.5"/>' +
    letter(String(n), { x: 12, y: 16.3, size: 12, face: 'sans', fill: '{c}' });
}

function drawIcon(glyph, size, colour, ground) {
  // Points become grid units: at size 10 the line is 1.15 * 24 / 10 = 2.76 units wide.
  const stroke = (getStroke(size) * 24) / size;
  // Thick lines on a small icon would touch the edge of the grid and be cut.
  const room = Math.max(0, stroke / 2 - 1.2);
  // The colour and ground must be keys in the tokens, because an unknown one would be written into
  // the drawing as the word "undefined".
  const inner = glyphs[glyph]
    .replaceAll('{c}', colours[colour])
    .replaceAll('{g}', grounds[ground])
    .replaceAll('{w2}', String(stroke / 0.54))
    .replaceAll('{w}', String((stroke * 24) / 12.5));
  // At size 10 `room` is 0.18, and the drawing shrinks about the centre of the grid to span 0.18
  // to 23.82. From size 12 up `room` is 0 and no transform is written.
  const fit = room ? ` transform="translate(${room} ${room}) scale(${1 - room / 12})"` : '';
  return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 24 24"><g fill="none" stroke="${colours[colour]}" stroke-width="${stroke}" stroke-linecap="round" stroke-linejoin="round"${fit}>${inner}</g></svg>`;
}

/**
 * Each code must match a file name in the 4x3 folder of flag-icons.
 */
const FLAGS =
  'ar au at be bn ca cn co dk fi fr de hk is in id ie it jp kr kw lu mo my mx mm nl nz no pe ph qa sa sg es se ch tw th ae gb us vn';

/** A hair-thin edge keeps white flags visible on white. */
const drawFlag = (code) =>
  readFileSync(require.resolve(`flag-icons/flags/4x3/${code}.svg`), 'utf8').replace(
    /<\/svg>\s*$/,
    '<path d="M0 0h640v480H0z" fill="none" stroke="#000" stroke-opacity=".2" stroke-width="24"/></svg>',
  );

const images = 'App/res/images';

/**
 * `svg` is a function, so building the table draws nothing. In the last three groups the entry is
 * spread last, so its own fields override the defaults.
 */
export const pictures = [
  ...icons.map(([name, size, glyph, colour, ground, use]) => {
    // A misspelt glyph stops the import and names the icon, before anything is rendered.
    if (!glyphs[glyph]) {
      throw new Error(`No glyph "${glyph}" for ${name}`);
    }
    return {
      section: 'Icons',
      folder: images,
      name,
      width: size,
      height: size,
      type: 'png',
      ground,
      use,
      svg: () => drawIcon(glyph, size, colour, ground),
    };
  }),
  ...brands.map(([name, size, drawing, ground, use]) => ({
    section: 'Marks of other companies',
    folder: images,
    name,
    width: size,
    height: size,
    type: 'png',
    ground,
    use,
    svg: () => `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 24 24">${drawing}</svg>`,
  })),
  ...FLAGS.split(' ').map((code) => ({
    section: 'Flags',
    folder: images,
    name: `flags/${code}`,
    width: 28,
    height: 21,
    type: 'png',
    ground: 'white',
    use: `Country pickers and phone fields: ${code.toUpperCase()}`,
    // The flag is read when it is drawn, so a missing file throws here and not at import.
    svg: () => drawFlag(code),
  })),
  ...marks.map((mark) => ({ section: 'Logos, ribbons and drawings', folder: images, type: 'png', ...mark })),
  ...games.map((game) => ({ section: 'Game (App/Games/assets)', folder: 'App/Games/assets', type: 'png', ground: 'game', ...game })),
  ...scenes.map((scene) => ({ section: 'Scenes and banners', folder: images, type: 'jpg', ground: 'white', ...scene })),
];
