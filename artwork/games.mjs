/** The speed game's stop-watch: lamps, buttons, heart and dial, in cyan light on black. */
const svg = (width, height, inner, defs = '') =>
  `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${width} ${height}"><defs>${defs}</defs>${inner}</svg>`;
/**
 * The filter region reaches a full width and height beyond the shape on each side, because a
 * tighter one would cut the blur off in a straight edge. The id has to match the url(#...) in the
 * same drawing. Ids such as b, f and l come back in several drawings, so they are unique within
 * one svg only.
 */
const blur = (id, deviation) =>
  `<filter id="${id}" x="-100%" y="-100%" width="300%" height="300%"><feGaussianBlur stdDeviation="${deviation}"/></filter>`;

const CYAN = '#82fff5';
const RED = '#ff5468';

/**
 * The gradient's centre lies up and to the left, at .42 and .38 of the circle's box, so the lamp
 * seems lit from there. `core` is the opacity of the small white highlight: 0.9 for the cyan lamp,
 * 0.8 for the red one.
 */
const lamp = (colour, core) =>
  svg(
    14,
    14,
    `<circle cx="7" cy="7" r="5.2" fill="url(#l)"/><circle cx="5.6" cy="5.4" r="1.3" fill="#fff" opacity="${core}"/>`,
    `<radialGradient id="l" cx=".42" cy=".38" r=".7"><stop offset="0" stop-color="#fff"/><stop offset=".35" stop-color="${colour}"/><stop offset="1" stop-color="${colour}" stop-opacity=".75"/></radialGradient>`,
  );

/**
 * The halo's radius of 22 touches the edge of the 44 box, so its last gradient stop must have
 * opacity 0, or the glow would end in a visible rim. The lamp of radius 6 is painted over it.
 */
const glow = (colour) =>
  svg(
    44,
    44,
    `<circle cx="22" cy="22" r="22" fill="url(#h)"/><circle cx="22" cy="22" r="6" fill="url(#l)"/>`,
    `<radialGradient id="h"><stop offset="0" stop-color="${colour}" stop-opacity=".85"/><stop offset=".35" stop-color="${colour}" stop-opacity=".38"/><stop offset=".7" stop-color="${colour}" stop-opacity=".09"/><stop offset="1" stop-color="${colour}" stop-opacity="0"/></radialGradient><radialGradient id="l"><stop offset="0" stop-color="#fff"/><stop offset=".5" stop-color="#fff"/><stop offset="1" stop-color="${colour}"/></radialGradient>`,
  );

/**
 * Both states share the 75 box, so swapping the pictures moves nothing around them. Pressed drops
 * the outer glow, dims ring and sign, and turns the face's gradient from light above to dark
 * above, which makes the button look sunk.
 */
function button(colour, sign, pressed) {
  // The inner ring is drawn at r - 5, so it shrinks along with the face: 31 and 26 when raised, 29
  // and 24 when pressed.
  const r = pressed ? 29 : 31;
  return svg(
    75,
    75,
    `${pressed ? '' : `<circle cx="37.5" cy="37.5" r="32" fill="${colour}" opacity=".45" filter="url(#b)"/>`}
    <circle cx="37.5" cy="37.5" r="${r}" fill="url(#f)" stroke="${colour}" stroke-opacity="${pressed ? 0.45 : 1}" stroke-width="2"/>
    <circle cx="37.5" cy="37.5" r="${r - 5}" fill="none" stroke="${colour}" stroke-opacity=".25"/>
    <path d="${sign}" fill="${colour}" opacity="${pressed ? 0.5 : 1}" stroke="${colour}" stroke-linejoin="round" stroke-width="2"/>`,
    `${blur('b', 3)}<linearGradient id="f" x1="0" y1="0" x2="0" y2="1"><stop offset="0" stop-color="${pressed ? '#151d1d' : '#314444'}"/><stop offset="1" stop-color="${pressed ? '#1f2a2a' : '#141b1b'}"/></linearGradient>`,
  );
}
/**
 * The corners are at x 32, 49 and 32, whose mean is about 37.7. The triangle is thus balanced on
 * the button's centre of 37.5 by its weight and not by its box.
 */
const PLAY = 'M32 27l17 10.500L32 48z';
/**
 * A square of 17 from 29 to 46, so its middle is 37.5 both ways.
 */
const STOP = 'M29 29h17v17H29z';

/**
 * The same outline as HEART in glyphs.mjs, held here as a separate copy, so a change to one does
 * not reach the other.
 */
const HEART =
  'M12 20.200C7.2 16.9 3.2 13.6 3.2 9.300A4.6 4.6 0 0 1 12 7a4.6 4.6 0 0 1 8.8 2.300c0 4.3-4 7.6-8.8 10.900z';
/**
 * The dim heart is the blurred shape alone. The other lays a solid heart and a white highlight
 * over its blur, in that order.
 */
const heart = (dim) =>
  svg(
    24,
    24,
    dim
      ? `<path d="${HEART}" fill="${CYAN}" opacity=".3" filter="url(#b)"/>`
      : `<path d="${HEART}" fill="${CYAN}" opacity=".5" filter="url(#b)"/><path d="${HEART}" fill="${CYAN}"/><path d="M6 9.500c0-1.4.9-2.3 2-2.4" fill="none" stroke="#fff" stroke-width="1.1" stroke-linecap="round"/>`,
    blur('b', dim ? 1.3 : 1.1),
  );

/**
 * The drawing uses a 24 grid while the table shows it at 22, so the stroke of 1.4 comes out at
 * about 1.28.
 */
const sign = (d) =>
  svg(24, 24, `<path d="${d}" fill="none" stroke="${CYAN}" stroke-width="1.4" stroke-linecap="round" stroke-linejoin="round"/>`);
/**
 * The outline is closed with z, so the waves or the cross can be appended as new subpaths that
 * begin with M.
 */
const SPEAKER = 'M3.6 9.400v5.200H7l5.4 4.200V5.200L7 9.400z';

/** The stopped dial: a metal ring, sixty dark lamps on a circle of 120, a quiet face. */
function drawDial() {
  let lamps = '';
  for (let i = 0; i < 60; i += 1) {
    // Each lamp is 6 degrees on from the last. Taking off 90 puts lamp 0 at the top, and because y
    // grows downwards in SVG the count runs clockwise: lamp 15 has angle 0 and lands at 270, 150.
    const angle = ((i * 6 - 90) * Math.PI) / 180;
    const x = (150 + 120 * Math.cos(angle)).toFixed(2);
    const y = (150 + 120 * Math.sin(angle)).toFixed(2);
    // Counting from 0, lamps 43 to 59 are red, 17 of the 60.
    const colour = i >= 43 ? RED : CYAN;
    lamps += `<circle cx="${x}" cy="${y}" r="4" fill="${colour}" opacity=".2"/><circle cx="${x}" cy="${y}" r="1.6" fill="${colour}" opacity=".5"/>`;
  }
  // The lamps come last so that they lie over the ring and the face. Their circle of 120 runs
  // between the face's edge at 103 and the outer ring at 138.
  return svg(
    300,
    300,
    `<circle cx="150" cy="150" r="138" fill="${CYAN}" opacity=".16" filter="url(#b)"/>
    <circle cx="150" cy="150" r="138" fill="url(#f)" stroke="url(#m)" stroke-width="2.5"/>
    <circle cx="150" cy="150" r="103" fill="url(#i)" stroke="${CYAN}" stroke-opacity=".22"/>${lamps}`,
    `${blur('b', 5)}<linearGradient id="m" x1="0" y1="0" x2="1" y2="1"><stop offset="0" stop-color="#9ff" stop-opacity=".9"/><stop offset=".5" stop-color="#3d5555"/><stop offset="1" stop-color="#8ee" stop-opacity=".6"/></linearGradient>
    <radialGradient id="f"><stop offset=".7" stop-color="#1b2323"/><stop offset="1" stop-color="#232f2f"/></radialGradient><radialGradient id="i" cx=".5" cy=".3" r=".9"><stop offset="0" stop-color="#243030"/><stop offset="1" stop-color="#151919"/></radialGradient>`,
  );
}

/**
 * `svg` is a function without arguments, so nothing is drawn until it is called. The markup
 * carries only a viewBox; the size to show it at is in width and height.
 */
export const games = [
  {
    name: 'neon-off', width: 14, height: 14, use: 'Lamp: off',
    // The inner svg is the helper at the top of the module: a property name creates no variable,
    // so the entry does not call itself.
    svg: () => svg(14, 14, `<circle cx="7" cy="7" r="4.8" fill="#243333" stroke="#3c5656"/><circle cx="5.8" cy="5.6" r="1.1" fill="#5d7f7f"/>`),
  },
  { name: 'neon-on', width: 14, height: 14, use: 'Lamp: lit', svg: () => lamp(CYAN, 0.9) },
  { name: 'neon-glow', width: 44, height: 44, use: 'Lamp: glowing, the one just reached', svg: () => glow(CYAN) },
  { name: 'neon-red-on', width: 14, height: 14, use: 'Lamp of the last seconds: lit', svg: () => lamp(RED, 0.8) },
  { name: 'neon-red-glow', width: 44, height: 44, use: 'Lamp of the last seconds: glowing', svg: () => glow(RED) },
  { name: 'button-play', width: 75, height: 75, use: 'Start button', svg: () => button(CYAN, PLAY, false) },
  { name: 'button-play-pressed', width: 75, height: 75, use: 'Start button: pressed or not possible', svg: () => button(CYAN, PLAY, true) },
  { name: 'button-stop', width: 75, height: 75, use: 'Stop button', svg: () => button(RED, STOP, false) },
  { name: 'button-stop-pressed', width: 75, height: 75, use: 'Stop button: pressed or not possible', svg: () => button(RED, STOP, true) },
  { name: 'icon-heart-cyan', width: 24, height: 24, use: 'Rounds left', svg: () => heart(false) },
  { name: 'icon-heart-cyan-blurred', width: 24, height: 24, use: 'No rounds left', svg: () => heart(true) },
  { name: 'button-back', width: 22, height: 22, ground: 'gamebar', use: 'Game bar: back', svg: () => sign('M15.3 4.5 7.8 12l7.5 7.5') },
  { name: 'button-sound-on', width: 22, height: 22, ground: 'gamebar', use: 'Game bar: sound is on', svg: () => sign(`${SPEAKER}M15.4 9a4.3 4.3 0 0 1 0 6M17.8 6.400a8 8 0 0 1 0 11.2`) },
  { name: 'button-sound-off', width: 22, height: 22, ground: 'gamebar', use: 'Game bar: sound is off', svg: () => sign(`${SPEAKER}M15.6 9.400l5.2 5.200M20.8 9.400l-5.2 5.2`) },
  { name: 'timer-stop-placeholder', width: 300, height: 300, use: 'Behind the texts of the game pages: the stopped dial', svg: drawDial },
];
