/** Logos, ribbon ends, diagrams and other drawings that are not on the icon grid. */
import { getBrandMark } from '../marketplace/pictures/getBrandMark.ts';
import { letter } from './lettering.mjs';
import { colours } from './tokens.mjs';

/**
 * The viewBox alone sets the coordinates; the size to show a picture at is kept in its table
 * entry. `defs` takes gradients, filters and clip paths, which the drawing refers to by id.
 */
const svg = (width, height, inner, defs = '') =>
  `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${width} ${height}"><defs>${defs}</defs>${inner}</svg>`;

/** The house's name: wide capitals, set to fill the width exactly. */
function drawWordmark(width, height, fill, { inset = 0 } = {}) {
  // 6.02 serves as the width of the whole word in parts of the letter size, six gaps of 0.17
  // included. It holds only for this word, face and spacing, so a change to any of them needs a
  // new divisor. A width of 116 gives a size of about 19.3.
  const size = (width - 2 * inset) / 6.02;
  // `y` is the baseline, not the middle. Lowering it by 0.35 of the size brings the capitals to
  // about the middle of the height: for 116 by 20 it lies near 16.7.
  return letter('CORVANE', {
    x: width / 2,
    y: height / 2 + size * 0.35,
    size,
    spacing: 0.17,
    fill,
  });
}

/** The monogram: an open ring, the C, with a fine serif, around a raven-black point of gold. */
function drawMonogram(x, y, size, fill, accent) {
  // x and y mean the centre, and every part is a share of `size`, so the mark keeps its
  // proportions from 34 to 700. At 34 the baseline is 11.9 below the centre, and the point sits
  // 2.7 to its right with a radius of 1.5.
  return (
    letter('C', { x, y: y + size * 0.35, size, fill }) +
    `<circle cx="${x + size * 0.08}" cy="${y}" r="${size * 0.045}" fill="${accent}"/>`
  );
}

/**
 * 24 x 1.583 is 38, so with the shift of 1 the logo fills 1 to 39 of the 40 high box. The word is
 * anchored at its start, 8 to the right of the logo.
 */
const drawLineLogo = () =>
  svg(
    124,
    40,
    `<path transform="translate(1 1) scale(1.583)" d="${getBrandMark('line')}" fill="#06c755"/>${letter('LINE', { x: 47, y: 30.5, size: 29, face: 'heavy', anchor: 'start', fill: '#06c755' })}`,
  );

/**
 * Each row is the base of the file name, the fill, and the word used in the description.
 */
const RIBBONS = [
  ['preowned-popup-unused', '#a49d91', 'unused'],
  ['preowned-popup-pristine', '#c4b4a0', 'pristine'],
  ['preowned-popup-mint', '#d8cec1', 'mint'],
  ['preowned-popup-good', '#e6e0d8', 'good'],
  ['preorder-popup', '#eeeeee', 'pre-order'],
];

/**
 * Every row gives two entries, and flatMap joins them into one flat list of ten, which is then
 * spread into the marks table.
 */
const ribbons = RIBBONS.flatMap(([name, fill, grade]) => [
  {
    name: `${name}-left`,
    width: 10,
    height: 20,
    ground: 'white',
    use: `Condition ribbon, ${grade}: left end`,
    // The straight side is at x = 10 and the notch is cut 5 deep into the left. The other end is
    // its mirror image, with the straight side at x = 0.
    svg: () => svg(10, 20, `<path d="M10 0H0l5 10-5 10h10z" fill="${fill}"/>`),
  },
  {
    name: `${name}-right`,
    width: 10,
    height: 20,
    ground: 'white',
    use: `Condition ribbon, ${grade}: right end`,
    svg: () => svg(10, 20, `<path d="M0 0h10L5 10l5 10H0z" fill="${fill}"/>`),
  },
]);

/**
 * Bare attributes, to be placed inside a g tag so that the paths in that group inherit them.
 */
const line = `fill="none" stroke="${colours.black}" stroke-width="1.3" stroke-linecap="round" stroke-linejoin="round"`;
const thin = `fill="none" stroke="${colours.light}" stroke-width="1" stroke-linecap="round"`;

/** A measuring line with end ticks and its number or letter on a white disc. */
function measure(x1, y1, x2, y2, text, at = 0.5) {
  // The two points must differ: a length of 0 would turn the end ticks into NaN.
  const length = Math.hypot(x2 - x1, y2 - y1);
  // nx and ny form a vector 4 long at right angles to the line, and each tick runs that far to
  // both sides. The sleeve line from 244, 72 to 264, 186 gives about -3.9 and 0.7, so its ticks
  // lean with it.
  const nx = (-(y2 - y1) / length) * 4;
  const ny = ((x2 - x1) / length) * 4;
  // `at` is the share of the way from the first point to the second. The shoulder line of the
  // women's chart, 78 to 202 at 0.22, has its disc at about 105 and not in the middle at 140.
  const x = x1 + (x2 - x1) * at;
  const y = y1 + (y2 - y1) * at;
  // The order matters: the white disc hides the stretch of line behind it, and the text goes on
  // top. The baseline is 3.9 below the disc's centre, which centres characters of size 11 by eye.
  return `<path d="M${x1} ${y1}L${x2} ${y2}M${x1 + nx} ${y1 + ny}L${x1 - nx} ${y1 - ny}M${x2 + nx} ${y2 + ny}L${x2 - nx} ${y2 - ny}" fill="none" stroke="${colours.gold}" stroke-width="1.1"/>
    <circle cx="${x}" cy="${y}" r="9" fill="#fff" stroke="${colours.gold}" stroke-width="1.1"/>
    ${letter(text, { x, y: y + 3.9, size: 11, face: 'sans', fill: colours.gold })}`;
}

/**
 * The numbers on the measuring lines are explained only in the `use` text of the chart's entry in
 * marks, so the two have to be changed together. The lines follow the figure in the markup and
 * therefore lie over it.
 */
function drawWomenChart() {
  return svg(
    280,
    360,
    `<g ${line}>
      <path d="M110 34c2 12 1 20-4 26-9 4-26 6-31 14-6 22-10 48-14 74l16 4c4-16 8-34 13-48 3 12 4 22 2 34-4 14-12 26-14 42-4 34-8 90-12 138h148c-4-48-8-104-12-138-2-16-10-28-14-42-2-12-1-22 2-34 5 14 9 32 13 48l16-4c-4-26-8-52-14-74-5-8-22-10-31-14-5-6-6-14-4-26"/>
      <path d="M106 60c8 16 20 26 34 26s26-10 34-26M92 138c30 6 66 6 96 0"/>
    </g>
    <g ${thin}><path d="M100 180c-6 40-12 90-14 134M140 176v140M180 180c6 40 12 90 14 134"/></g>
    ${measure(78, 66, 202, 66, '1', 0.22)}
    ${measure(92, 112, 188, 112, '2')}
    ${measure(93, 146, 187, 146, '3', 0.3)}
    ${measure(78, 188, 202, 188, '4')}
    ${measure(238, 62, 238, 318, '5')}`,
  );
}

/**
 * Numbered separately from the women's chart: here 1 is the neck and 4 the sleeve. The buttons are
 * 40 apart, 6 to the right of the front edge at x = 140.
 */
function drawMenChart() {
  return svg(
    280,
    320,
    `<g ${line}>
      <path d="M112 34 76 48C62 56 54 68 50 86L30 190l26 6 20-80v168h128V116l20 80 26-6L230 86c-4-18-12-30-26-38l-36-14"/>
      <path d="M112 34c8 6 18 9 28 9s20-3 28-9l6 16-22 18-12-18-12 18-22-18zM140 50v234"/>
    </g>
    <g fill="${colours.black}"><circle cx="146" cy="84" r="1.6"/><circle cx="146" cy="124" r="1.6"/><circle cx="146" cy="164" r="1.6"/><circle cx="146" cy="204" r="1.6"/><circle cx="146" cy="244" r="1.6"/></g>
    ${measure(112, 24, 168, 24, '1')}
    ${measure(74, 62, 206, 62, '2', 0.2)}
    ${measure(76, 128, 204, 128, '3', 0.35)}
    ${measure(244, 72, 264, 186, '4')}
    ${measure(190, 62, 190, 284, '5', 0.72)}`,
  );
}

/**
 * The card is inset by .75 so that its border of 1, half of which falls outside the rectangle, is
 * not cut off by the viewBox. The red ellipse has the same x of 154 as the digits; if one moves,
 * the other has to go with it.
 */
function drawCardBack() {
  return svg(
    194,
    122,
    `<rect x=".75" y=".75" width="192.5" height="120.5" rx="9" fill="#f8f8f8" stroke="${colours.light}"/>
    <rect x="1" y="16" width="192" height="24" fill="${colours.black}"/>
    <rect x="14" y="54" width="118" height="22" fill="#fff" stroke="${colours.line}"/>
    <path d="M20 67c8-8 12 6 20-1s12 6 20 0 12 5 20-1 10 4 16 1" fill="none" stroke="${colours.grey}" stroke-width="1"/>
    ${letter('123', { x: 154, y: 69.5, size: 14, face: 'heavy', spacing: 0.08, fill: colours.black })}
    <ellipse cx="154" cy="65" rx="23" ry="15" fill="none" stroke="${colours.red}" stroke-width="1.6"/>
    <path d="M14 92h74M14 102h50" stroke="${colours.line}" stroke-width="3"/>`,
  );
}

/**
 * letter sets one glyph for each character, spaces included, so the double spaces in the number
 * really do widen the gaps between the groups. The four digits and the red ellipse share x = 218.
 */
function drawCardFront() {
  return svg(
    261,
    164,
    `<rect x=".75" y=".75" width="259.5" height="162.5" rx="11" fill="#f8f8f8" stroke="${colours.light}"/>
    <rect x="20" y="52" width="34" height="26" rx="4" fill="#e6d9c6" stroke="${colours.gold}"/>
    <path d="M20 61h11v8H20M54 61H43v8h11M31 52v26M43 52v26" fill="none" stroke="${colours.gold}"/>
    ${letter('3700  000000  00000', { x: 20, y: 108, size: 19, face: 'sans', anchor: 'start', spacing: 0.05, fill: colours.black })}
    ${letter('1234', { x: 218, y: 74, size: 15, face: 'heavy', spacing: 0.08, fill: colours.black })}
    <ellipse cx="218" cy="69" rx="29" ry="16" fill="none" stroke="${colours.red}" stroke-width="1.6"/>
    <path d="M20 134h96M20 145h60" stroke="${colours.line}" stroke-width="3.4"/>`,
  );
}

/**
 * The slot stands where the slider's thumb (58 wide on a track of 300) is at the value 7.5:
 * its left edge is at 7.5 / 10 x (300 - 58) = 181.5. Change both together.
 */
const SLOT = 181.5;
/**
 * Drawn in a 58 by 58 box: a body from 10 to 44 across and 18 to 52 down, with a knob 9 high on
 * top and another on the right. The replacement only shortens numbers, 12.500 to 12.5 and 4.500 to
 * 4.5, without changing their value.
 */
const PIECE = 'M10 18h12.500c-2.5-3.5-1-9 4.5-9s7 5.5 4.5 9H44v12c3.5-2.5 9-1 9 4.500s-5.5 7-9 4.500V52H10z'.replaceAll('500', '5');

/**
 * `id` names a blur filter that the surrounding svg has to define; drawCaptcha passes soft and
 * defines it in its defs. `passed` picks the green tints instead of the tan ones, while the folds
 * keep their shape.
 */
function drawSilk(id, passed) {
  const folds = [
    ['M0 60C60 20 110 74 170 40S260 8 300 30V76H0z', passed ? '#8fae97' : '#a98d68', 0.55],
    ['M0 44C50 66 100 14 160 26s90 40 140 8v42H0z', passed ? '#5f8a6b' : '#7f6544', 0.5],
    ['M0 66c70-26 120 8 180-8s80-26 120-12v30H0z', passed ? '#dfeadf' : '#e9dac3', 0.5],
    ['M0 20C60-6 110 34 170 12S260 0 300 14V0H0z', passed ? '#eef4ee' : '#f4eadb', 0.6],
  ];
  // The folds are painted in list order over the plain ground. Their blur spreads past the
  // rectangle, and the clip path in drawCaptcha trims it.
  return (
    `<rect width="300" height="76" rx="4" fill="${passed ? '#b9cfbd' : '#cdb591'}"/>` +
    folds
      .map(([d, fill, opacity]) => `<path d="${d}" fill="${fill}" opacity="${opacity}" filter="url(#${id})"/>`)
      .join('')
  );
}

function drawCaptcha(passed) {
  // Left as an open tag on purpose: each branch below adds its own fill and closes it. The offset
  // of 9 centres the 58 high piece in the 76 high picture, (76 - 58) / 2.
  const slot = `<path transform="translate(${SLOT} 9)" d="${PIECE}"`;
  // The slot stands outside the clipped group, so it stays sharp over the blurred silk. When
  // passed, the tick is moved by the same offset as the slot and so stays inside the piece.
  return svg(
    300,
    76,
    `<g clip-path="url(#box)">${drawSilk('soft', passed)}</g>` +
      (passed
        ? `${slot} fill="#ffffff" fill-opacity=".92"/><path transform="translate(${SLOT} 9)" d="M19 35l7 7 12-13" fill="none" stroke="${colours.green}" stroke-width="2.6" stroke-linecap="round" stroke-linejoin="round"/>`
        : `${slot} fill="#2b2118" fill-opacity=".5" stroke="#fff" stroke-opacity=".75" stroke-width="1.1"/>`),
    `<clipPath id="box"><rect width="300" height="76" rx="4"/></clipPath><filter id="soft" x="-10%" y="-50%" width="120%" height="200%"><feGaussianBlur stdDeviation="3.5"/></filter>`,
  );
}

/**
 * Uses PIECE at its natural size in a 58 box, the thumb's width in the slot's sum, so the piece
 * covers the slot exactly at the right slider value. The shadow is painted first, 1.5 lower, and
 * shows only around the edge.
 */
const drawPiece = () =>
  svg(
    58,
    58,
    `<path d="${PIECE}" fill="#2b2118" opacity=".35" transform="translate(0 1.5)" filter="url(#s)"/><path d="${PIECE}" fill="url(#f)" stroke="#fff" stroke-width="1.4"/><path d="M22 35h14M31 30l5 5-5 5" fill="none" stroke="#fff" stroke-width="1.6" stroke-linecap="round" stroke-linejoin="round"/>`,
    `<filter id="s" x="-30%" y="-30%" width="160%" height="160%"><feGaussianBlur stdDeviation="1.6"/></filter><linearGradient id="f" x1="0" y1="0" x2="1" y2="1"><stop offset="0" stop-color="#c2a578"/><stop offset="1" stop-color="#987a52"/></linearGradient>`,
  );

/**
 * The app icon's rectangle refers to the id r, so this has to be passed as the `defs` of the same
 * svg.
 */
const appGround = `<radialGradient id="r" cx=".5" cy=".36" r=".8"><stop offset="0" stop-color="#343230"/><stop offset="1" stop-color="#0c0c0c"/></radialGradient>`;

/**
 * `svg` is a function to be called without arguments. letter loads its font at the first call for
 * a face, so importing this table reads no font file; that happens when a picture with lettering
 * is drawn.
 */
export const marks = [
  { name: 'corvane', width: 116, height: 20, ground: 'bar', use: 'Home bar: the logo', svg: () => svg(116, 20, drawWordmark(116, 20, '#ffffff')) },
  { name: 'corvane-black', width: 91, height: 20, ground: 'white', use: 'Gift card (91 by 20) and return slip: the logo', svg: () => svg(91, 20, drawWordmark(91, 20, colours.black)) },
  ...[
    ['atelier-logo', 120, 'phones'],
    ['atelier-logo-small', 72, 'tablets'],
  ].map(([name, width, where]) => ({
    name,
    width,
    height: width / 2,
    ground: 'white',
    use: `Sell page footer on ${where}: the ateliers' logo`,
    // Both widths share one 120 by 60 drawing, which the viewBox scales. The height is half the
    // width, 36 for a width of 72, and keeps that ratio.
    svg: () =>
      svg(120, 60, drawMonogram(60, 18, 34, colours.black, colours.gold) + `<path d="M24 40h72" stroke="${colours.gold}" stroke-width=".7"/>` + letter('ATELIER', { x: 60, y: 55, size: 12, spacing: 0.36, fill: colours.black })),
  })),
  {
    name: 'placeholder', width: 200, height: 200, ground: 'page', use: 'Any product picture that is absent or still loading',
    // Calls letter directly, because drawWordmark would fill the width and fix the spacing at
    // 0.17. The monogram's baseline is at about 114, which leaves room above the name at 146.
    svg: () => svg(200, 200, drawMonogram(100, 88, 74, '#d4d4d4', '#d9cdbb') + letter('CORVANE', { x: 100, y: 146, size: 12, spacing: 0.34, fill: '#cfcfcf' })),
  },
  ...ribbons,
  {
    name: 'line-icon-tw',
    width: 124,
    height: 40,
    ground: 'white',
    use: 'White glove contact: LINE (40 high)',
    svg: drawLineLogo,
  },
  { name: 'chart-clothes-women', width: 280, height: 360, ground: 'white', use: "Women's size chart: 1 shoulders, 2 bust, 3 waist, 4 hips, 5 length", svg: drawWomenChart },
  { name: 'chart-top-men', width: 280, height: 320, ground: 'white', use: "Men's size chart: 1 neck, 2 shoulders, 3 chest, 4 sleeve, 5 length", svg: drawMenChart },
  { name: 'image-cvv', width: 194, height: 122, ground: 'white', use: 'Security code help: back of a card (194 wide)', svg: drawCardBack },
  { name: 'cvv-amex', width: 261, height: 164, ground: 'white', use: 'Security code help: front of a card (261 wide)', svg: drawCardFront },
  { name: 'captcha/captcha-bg', width: 300, height: 76, ground: 'photo', use: 'Captcha, unsolved; the slot is at the slider value 7.5 of 10', svg: () => drawCaptcha(false) },
  { name: 'captcha/captcha-bg-passed', width: 300, height: 76, ground: 'photo', use: 'Captcha, solved', svg: () => drawCaptcha(true) },
  { name: 'captcha/puzzle-piece', width: 58, height: 58, ground: 'photo', use: "Captcha: the slider's thumb", svg: drawPiece },
  { name: 'app-icon', width: 1024, height: 1024, single: true, opaque: true, ground: 'white', use: 'App icon', svg: () => svg(1024, 1024, `<rect width="1024" height="1024" fill="url(#r)"/>${drawMonogram(512, 512, 700, '#f7f3ec', '#c9a46c')}`, appGround) },
  { name: 'app-icon-foreground', width: 1024, height: 1024, single: true, ground: 'bar', use: 'App icon on Android: the movable foreground', svg: () => svg(1024, 1024, drawMonogram(512, 512, 430, '#f7f3ec', '#c9a46c')) },
  { name: 'favicon', width: 48, height: 48, single: true, ground: 'white', use: 'Browser tab', svg: () => svg(48, 48, `<rect width="48" height="48" rx="10" fill="#141414"/>${drawMonogram(24, 24, 38, '#ffffff', '#e0b276')}`) },
  { name: 'splash', width: 1242, height: 1242, single: true, ground: 'bar', use: 'Start-up picture, contained on black', svg: () => svg(1242, 1242, drawMonogram(621, 560, 300, '#f7f3ec', '#c9a46c') + letter('CORVANE', { x: 621, y: 830, size: 74, spacing: 0.34, fill: '#f7f3ec' })) },
];
