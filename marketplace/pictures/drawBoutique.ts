/*
 * Builds the SVG of a shop front from a name, a seed and a size. It paints from back to front:
 * wall and bricks, the front, the initials, the two windows with their goods, the door and last
 * the pavement, since later shapes cover earlier ones. Choices come from canvas.random in a fixed
 * order, so an added or moved draw changes the ones after it. Everything is laid out in a space
 * 1000 units high, which the view box in the last call maps to the size asked for.
 */
import { Canvas } from './Canvas';
import { placeProduct } from './drawSet';
import { buildTone, mix } from './tones';
import type { DrawBoutique, PictureColour, ProductPicture } from './types';

const FRONTS = [
  '#2b2723',
  '#33423a',
  '#3a2226',
  '#27313f',
  '#cfc4b2',
  '#8e7a62',
  '#e5dfd4',
] as const;
const WALLS = ['#cdbfa9', '#b9b1a5', '#d9cfc0', '#a89786', '#c3b6a8'] as const;
const COLOURS: readonly PictureColour[] = [
  'camel',
  'burgundy',
  'black',
  'ivory',
  'forest',
  'red',
  'navy',
  'blush',
];
const PIECES: readonly Omit<ProductPicture, 'seed' | 'colour'>[] = [
  { category: 'bags', shape: 'top-handle' },
  { category: 'bags', shape: 'flap', material: 'quilted-leather' },
  { category: 'bags', shape: 'tote' },
  { category: 'bags', shape: 'bucket' },
  { category: 'shoes', shape: 'pump' },
  { category: 'clothes', shape: 'dress', material: 'silk' },
  { category: 'clothes', shape: 'coat' },
];

/** A boutique seen from the pavement at dusk: its sign, two lit windows and the door. */
export const drawBoutique: DrawBoutique = ({ name, seed, width, height }) => {
  const canvas = new Canvas(seed * 613 + name.length);
  const { random } = canvas;
  const h = 1000;
  // The height stays 1000 and the width follows the picture's proportions: 1600 by 900 gives 1778.
  // A tall, narrow picture stops at 700, so that windows and door keep some room.
  const w = Math.max(700, Math.round((h * width) / height));
  const front = random.pick(FRONTS);
  const wall = random.pick(WALLS);
  const tone = buildTone(front);
  // Pale lettering on a dark front, dark lettering on a light one.
  const ink = tone.brightness > 0.5 ? '#3b2f22' : '#e7cf9f';
  canvas.add(
    `<rect width="${w}" height="${h}" fill="${canvas.linear(
      [
        [0, mix(wall, '#241a14', 0.18)],
        [1, wall],
      ],
      'x1="0" y1="0" x2="0" y2="1"',
    )}"/>`,
  );
  for (let y = 0; y < 200; y += 50) {
    // Even rows begin at x = -70 and odd ones at -140, which staggers the joints by half a brick.
    const shift = (y / 50) % 2 ? 0 : 70;
    for (let x = -140 + shift; x < w; x += 140) {
      canvas.add(
        `<path d="M${x} ${y}h140v50" fill="none" stroke="#241a14" stroke-width="2.5" opacity=".16"/>`,
      );
    }
  }
  const left = w * 0.04;
  const right = w * 0.96;
  canvas.part(`M${left} 165H${right}V930H${left}z`, { tone, edge: 22, gloss: 0.2 });
  canvas.part(`M${left - 14} 150H${right + 14}V172H${left - 14}z`, { tone, edge: 6 });
  canvas.part(`M${left + 24} 190H${right - 24}V296H${left + 24}z`, { tone, edge: 8, gloss: 0.3 });

  // Initials rather than the whole name: it stands in the app's own type beside the picture.
  const initials = name
    .split(/\s+/)
    .map((word) =>
      word
        .replace(/[^\p{L}\p{N}]/gu, '')
        .charAt(0)
        .toUpperCase(),
    )
    .filter(Boolean)
    .slice(0, 3)
    .join(' ');
  // Letters and digits alone survive in the initials, so characters such as & or < from the name
  // cannot reach this markup: "Maison & Fils" becomes "M F".
  canvas.add(
    `<text x="${w / 2}" y="268" text-anchor="middle" font-family="Georgia, 'Times New Roman', serif" font-size="74" letter-spacing="18" fill="${ink}">${initials}</text>` +
      `<path d="M${w / 2 - 330} 243h150M${w / 2 + 180} 243h150" stroke="${ink}" stroke-width="2" opacity=".7"/>`,
  );

  const doorWidth = Math.min(230, w * 0.2);
  const doorLeft = w / 2 - doorWidth / 2;
  const glow = canvas.radial(
    [
      [0, '#fff1cf'],
      [0.55, '#eccb94'],
      [1, '#a97c4d'],
    ],
    'cx=".5" cy=".3" r=".85"',
  );
  // The order makes the glass: glow, then the goods clipped to the pane, then slanted reflections
  // over them, then the frame, which covers the clipped edges.
  const pane = (x: number, y: number, paneWidth: number, paneHeight: number, draw?: () => void) => {
    const d = `M${x} ${y}H${x + paneWidth}V${y + paneHeight}H${x}z`;
    canvas.add(`<path d="${d}" fill="${glow}"/>`);
    if (draw) {
      canvas.within(d, draw);
    }
    canvas.within(d, () => {
      canvas.add(
        `<path d="M${x + paneWidth * 0.1} ${y}h${paneWidth * 0.2}l${-paneWidth * 0.34} ${paneHeight}h${-paneWidth * 0.2}z" fill="#fff" opacity=".13"/><path d="M${x + paneWidth * 0.36} ${y}h${paneWidth * 0.06}l${-paneWidth * 0.34} ${paneHeight}h${-paneWidth * 0.06}z" fill="#fff" opacity=".1"/>`,
      );
    });
    canvas.add(
      `<path d="${d}" fill="none" stroke="${tone.deep}" stroke-width="9"/><path d="${d}" fill="none" stroke="${ink}" stroke-width="1.6" opacity=".7"/>`,
    );
  };
  // This leaves 38 units of front on either side of a window. At w = 1000 the door starts at 400
  // and the front at 40, so each window is 284 wide.
  const windowWidth = doorLeft - left - 76;
  const pieces = random.sample(PIECES, 4);
  [left + 38, doorLeft + doorWidth + 38].forEach((x, index) => {
    pane(x, 326, windowWidth, 490, () => {
      canvas.add(
        `<rect x="${x}" y="742" width="${windowWidth}" height="80" fill="#8a6541"/><rect x="${x}" y="738" width="${windowWidth}" height="9" fill="#fff1cf" opacity=".6"/>`,
      );
      // A window is wider than 430 once w passes 1350.
      const count = windowWidth > 430 ? 2 : 1;
      for (let i = 0; i < count; i += 1) {
        // With two products per window the indexes are 0, 1 and 2, 3; with one they are 0 and 2,
        // so four samples are enough.
        const piece = {
          ...pieces[index * 2 + i]!,
          colour: random.pick(COLOURS),
          seed: seed + i + index,
        };
        const at = x + (windowWidth * (i + 0.5)) / count;
        const size = Math.min(430, (windowWidth / count) * 1.25);
        const hung = piece.category === 'clothes';
        placeProduct(canvas, piece, at, hung ? 700 : 770, size);
      }
    });
    canvas.part(`M${x} 840H${x + windowWidth}V908H${x}z`, { tone, edge: 7 });
  });
  pane(doorLeft, 326, doorWidth, 592);
  canvas.add(
    `<path d="M${w / 2} 326V918" stroke="${tone.deep}" stroke-width="9"/><path d="M${w / 2 - 16} 580v110M${w / 2 + 16} 580v110" stroke="${ink}" stroke-width="7" stroke-linecap="round"/>` +
      `<rect y="928" width="${w}" height="72" fill="${mix(wall, '#241a14', 0.5)}"/><rect y="926" width="${w}" height="7" fill="#241a14" opacity=".55"/>` +
      `<ellipse cx="${w / 2}" cy="950" rx="${w * 0.4}" ry="26" fill="#ffdf9f" opacity=".26" ${canvas.blur(16)}/>`,
  );
  return canvas.toSvg(width, height, `0 0 ${w} ${h}`);
};
