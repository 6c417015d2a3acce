/**
 * The line drawings of the icon family, all on one 24 x 24 grid with 2 of clear space at the
 * edges. A glyph says only its geometry; the picture table gives it size, colour and stroke,
 * so that lines are equally thin however large an icon is shown.
 *
 * `{c}` stands for the icon's colour, `{g}` for its ground (for details cut out of a filled
 * shape). Everything else inherits: no fill, round caps and joins.
 */
const dot = (x, y, r = 0.9) => `<circle cx="${x}" cy="${y}" r="${r}" fill="{c}" stroke="none"/>`;
/**
 * `extra` is put into the tag as raw attributes. The coupon uses it for a dashed line, and the
 * loan for a heavier stroke that makes up for its shrunken dollar sign.
 */
const p = (d, extra = '') => `<path d="${d}"${extra ? ` ${extra}` : ''}/>`;
/**
 * The radius comes first and the centre after it, the reverse of dot, which takes x and y first.
 * The default circle spans 3 to 21, and its stroke reaches half a line width further out.
 */
const ring = (r = 9, cx = 12, cy = 12) => `<circle cx="${cx}" cy="${cy}" r="${r}"/>`;
/**
 * Without a stroke the radius is the true edge, so the default disc spans exactly 2 to 22.
 */
const disc = (r = 10, cx = 12, cy = 12) =>
  `<circle cx="${cx}" cy="${cy}" r="${r}" fill="{c}" stroke="none"/>`;
/**
 * Stroked as well as filled, so a filled icon has the same outer edge as the line icon of the same
 * path. With a fill alone it would look half a line width thinner all round when the two are
 * swapped, as with heart and heart-filled.
 */
const solid = (d) => `<path d="${d}" fill="{c}" stroke="{c}"/>`;
/**
 * Draws a line in the ground's colour, which looks like a gap in the shape below. It has to be
 * joined on after the disc or solid it cuts, since later markup paints over earlier.
 */
const cut = (d) => `<path d="${d}" stroke="{g}"/>`;

/**
 * Mirrored about x = 12: the sides are at 3.2 and 20.8, each 8.8 away. The left half uses absolute
 * coordinates and the right half relative ones, so an edit to one side needs its counterpart
 * worked out for the other.
 */
const HEART =
  'M12 20.2C7.2 16.9 3.2 13.6 3.2 9.3A4.6 4.6 0 0 1 12 7a4.6 4.6 0 0 1 8.8 2.3c0 4.3-4 7.6-8.8 10.9z';
/**
 * The rim runs from 5.3 to 18.7 at y 8.8, and the base from 4.2 to 19.8 at y 20.5. Handles, faces
 * and ticks in the bag glyphs are placed against these edges.
 */
const BAG = 'M5.3 8.8h13.4l1.1 11.7H4.2z';
/**
 * The ends hang to 11.4, below the rim at 8.8, so the straps lie on the front of the bag. On the
 * filled bag they would vanish into the fill, so bag-filled stops its handle at the rim and cuts
 * the strap ends out in the ground colour.
 */
const HANDLE = 'M8.4 11.4V7.2a3.6 3.6 0 0 1 7.2 0v4.2';
/**
 * The hook ends at 12, 9.8, exactly where HANGER begins. The two are kept apart because
 * hanger-filled fills the body but leaves the hook a line; move one and the other has to follow.
 */
const HANGER_HOOK = 'M9.9 6.1A2.1 2.1 0 1 1 12 8.2v1.6';
const HANGER = 'M12 9.8l8.6 6.1c1 .7.5 2.3-.7 2.3H4.1c-1.2 0-1.7-1.6-.7-2.3z';
/**
 * The hole is not part of the outline, because it differs by style: a ring at 16, 7.8 in the line
 * glyphs, a ground-coloured circle in tag-filled.
 */
const TAG = 'M3.6 12.9 12.5 4h7.3v7.3l-8.9 8.9z';
/**
 * Centred on 12, 12, with the bar from 5.8 to 18.2, to suit the full ring or disc. Coin and loan
 * shrink it with a transform that must bring that centre onto their own ring: for coin, .6 + .77 x
 * 12 = 9.84 and 2.4 + .8 x 12 = 12, against a ring at 9.8, 12.
 */
const DOLLAR =
  'M14.9 9.3c-.3-1.2-1.4-1.9-2.9-1.9-1.7 0-2.9.9-2.9 2.2 0 3.1 5.9 1.5 5.9 4.7 0 1.4-1.3 2.3-3 2.3s-2.8-.8-3.1-2.1M12 5.8v12.4';
/**
 * Serves the ring through p and the disc through cut, so it has to stay clear of both edges. Its
 * points run from 7.6 to 16.5 across.
 */
const TICK = 'M7.6 12.4l3 3 5.9-6.4';
/**
 * Both strokes run between 8.6 and 15.4, so they meet at 12, 12, the centre of the ring or disc
 * around them.
 */
const CROSS = 'M8.6 8.6l6.8 6.8M15.4 8.6l-6.8 6.8';
/**
 * A six-sided outline followed by the three inner edges, which meet at 12, 11.4 and give the look
 * of a solid box.
 */
const BOX = 'M12 3.4l8 4v9.2l-8 4-8-4V7.4zM4 7.4l8 4 8-4M12 11.4v9.2';
/**
 * Finished markup rather than path data, so it is added with + and never passed to p. The truck
 * bodies leave gaps for it: the rear wheel spans 5.3 to 9.3 in a gap from 5 to 9.6, the front one
 * 15.5 to 19.5 in a gap from 15.3 to 19.7.
 */
const WHEELS = `${ring(2, 7.3, 17)}${ring(2, 17.5, 17)}`;
/**
 * Pairs such as v5-6 go down and straight back up. That draws the line between two fingers and
 * carries on to the next fingertip in one stroke: from 5.2 down to 10.2, then up to 4.2.
 */
const GLOVE =
  'M8.2 20.5V16c-1.9-1.7-3-3.5-3.9-5.4-.6-1.4 1.2-2.2 2-1l1.9 2.7V5.2a1.2 1.2 0 0 1 2.4 0v5-6a1.2 1.2 0 0 1 2.4 0v6-5a1.2 1.2 0 0 1 2.4 0v5.4-3.4a1.1 1.1 0 0 1 2.3 0v5c0 2.1-.6 3-1.3 4.1v4.2zM8.2 18h8.2';
/**
 * The head is a half circle of radius 6.2 about 12, 10, which is where the pin glyph puts its
 * inner ring.
 */
const PIN = 'M12 21c-3.9-4.6-6.2-7.8-6.2-11a6.2 6.2 0 0 1 12.4 0c0 3.2-2.3 6.4-6.2 11z';
/**
 * Outline, stripe and short line are three subpaths of one string, so a single p draws the card.
 */
const CARD = 'M3 6.200h18v11.600H3zM3 9.600h18M6 14.600h4';
const SMILE = 'M8.3 14.2c1 1.4 2.2 2 3.7 2s2.7-.6 3.7-2';
/**
 * The heading line is at 9.8 and the page ends at 19.8. The dots, tick and figure that other
 * glyphs add have to fit between the two.
 */
const CALENDAR = 'M4 5.800h16v14H4zM4 9.800h16M8 3.600v3.600M16 3.600v3.6';
/**
 * Finished markup, like WHEELS. The handle starts at 15.1, 15.1, about 6.4 from the lens's centre,
 * so it begins at the rim of radius 6 and does not run into the glass.
 */
const MAGNIFIER = `${ring(6, 10.6, 10.6)}${p('M15.1 15.1l5 5')}`;
const DIAMOND = 'M7 5h10l4 5-9 9.600L3 10zM3 10h18M9 10l3 9.600L15 10l-3-5z';
/**
 * The flap is a separate subpath whose point lies at 12, 13.1, on the middle line. The
 * envelope-disc glyph takes this drawing over as well.
 */
const ENVELOPE = 'M3 5.800h18v12.600H3zM3.2 6.200l8.8 6.9 8.8-6.9';
const CROWN = 'M4 17.5 2.8 8l5 3.700L12 5.200l4.2 6.5 5-3.700L20 17.500zM4.2 20.200h15.6';
/**
 * The ear pieces end at 7.2 and begin again at 16.8. The star of service-star, from 8.7 to 15.3,
 * sits in the space between them.
 */
const HEADSET =
  'M4.6 15v-3a7.4 7.4 0 0 1 14.8 0v3M4.6 12.800h2.600v5H5.600a1 1 0 0 1-1-1zM19.4 12.800h-2.600v5h1.600a1 1 0 0 0 1-1zM18.4 17.800c0 1.7-1.7 2.7-4.6 2.7';
/**
 * The body ends at 16.2 and only the tail reaches 20.2, so whatever is put inside is centred
 * higher than the middle of the grid.
 */
const BUBBLE = 'M3.4 4.800h17.200v11.400h-8.400l-4.4 4v-4H3.400z';
/**
 * Used for both gift and mystery, so an edit changes the two icons together.
 */
const GIFT =
  'M3.8 8.600h16.400v3.600H3.800zM5 12.200h14v8H5zM12 8.600v11.600M12 8.600c-4.8 0-5.6-4.8-3-4.8 1.9 0 3 4.8 3 4.800zM12 8.600c4.8 0 5.6-4.8 3-4.8-1.9 0-3 4.8-3 4.800z';
/**
 * Used for both return and two-weeks, so an edit changes the two icons together.
 */
const RETURN = 'M8.2 5 4 9.200l4.2 4.200M4.2 9.200h10.200a5.3 5.3 0 0 1 0 10.600H8';
/**
 * The hands meet at 12, 12 and therefore suit a ring with the default centre. Layby draws smaller
 * hands of its own, lower down on its bag.
 */
const CLOCK_HANDS = 'M12 6.800V12l3.6 2.2';
const SHIELD = 'M12 3.200l7.6 2.600v5.800c0 4.4-3 7.5-7.6 9.2-4.6-1.7-7.6-4.8-7.6-9.200V5.800z';
/**
 * Finished markup with an empty coin. The loan glyph adds the dollar sign, scaled by .485 and
 * shifted so that its centre falls at about 12, 8.4, the centre of this ring.
 */
const HANDSHAKE_COIN = `${ring(5.2, 12, 8.4)}${p('M3 17.200c2.4-2 4.8-1.9 7 0h3.600c1.6 0 1.6 2.2 0 2.200h-3.200M13.8 18.600l5-2.400c1.6-.7 2.6 1 1.2 2l-6 3.200H8.600L6.4 20.2')}`;

/**
 * The values are bare fragments without an svg element, and their placeholders are still to be
 * filled in. In each sum the parts are painted from left to right, which is why cuts and
 * ground-coloured details follow the shape they lie on.
 */
export const glyphs = {
  home: p('M3.8 10.4 12 3.700l8.2 6.700v10h-5.700v-5.800h-5v5.800H3.800z'),
  'home-filled': solid('M3.8 10.4 12 3.700l8.2 6.700v10h-5.700v-5.800h-5v5.800H3.800z'),
  hanger: p(HANGER_HOOK) + p(HANGER),
  'hanger-filled': p(HANGER_HOOK) + solid(HANGER),
  bag: p(BAG) + p(HANDLE),
  'bag-filled': solid(BAG) + p('M8.4 8.800V7.200a3.6 3.6 0 0 1 7.2 0v1.6') + cut('M8.4 9.500v2.200M15.6 9.500v2.2'),
  tag: p(TAG) + ring(1.3, 16, 7.8),
  'tag-filled': solid(TAG) + `<circle cx="16" cy="7.8" r="1.5" fill="{g}" stroke="none"/>`,
  heart: p(HEART),
  'heart-filled': solid(HEART),
  profile: ring(3.9, 12, 8) + p('M4.2 20.400c.6-4 3.7-6.2 7.8-6.200s7.2 2.2 7.8 6.200z'),
  'profile-filled':
    `<circle cx="12" cy="8" r="3.9" fill="{c}"/>` +
    solid('M4.2 20.400c.6-4 3.7-6.2 7.8-6.200s7.2 2.2 7.8 6.200z'),

  search: MAGNIFIER,
  left: p('M15.3 4.5 7.8 12l7.5 7.5'),
  right: p('M8.7 4.500l7.5 7.5-7.5 7.5'),
  down: p('M4.5 8.7 12 16.200l7.5-7.5'),
  up: p('M4.5 15.3 12 7.800l7.5 7.5'),
  'arrow-left': p('M20.5 12h-17M10 5.5 3.5 12l6.5 6.5'),
  'arrow-right': p('M3.5 12h17M14 5.500l6.5 6.5-6.5 6.5'),
  'triangle-down': `<path d="M5 8.800h14L12 16.600z" fill="{c}" stroke="{c}"/>`,
  'triangle-up': `<path d="M5 15.200h14L12 7.400z" fill="{c}" stroke="{c}"/>`,
  close: p('M4.5 4.500l15 15M19.5 4.500l-15 15'),
  plus: p('M12 4v16M4 12h16'),
  bell: p('M6 17V11a6 6 0 0 1 12 0v6l1.8 1.700H4.200zM9.8 18.900a2.25 2.25 0 0 0 4.4 0M12 5V3.4'),
  coupon:
    p('M2.8 6.600h18.400v3.300a2.1 2.1 0 0 0 0 4.200v3.300H2.800v-3.300a2.1 2.1 0 0 0 0-4.200z') +
    p('M15 7.500v9', 'stroke-dasharray="1.4 1.9"') +
    p('M7 14.300l4-4.6') + dot(7.2, 10.2, 0.8) + dot(10.8, 13.8, 0.8),
  refresh: p('M19.7 12a7.7 7.7 0 1 1-2.3-5.500l2 2M19.6 4.200v4.400h-4.4'),
  share: p('M12 15.200V3.400M8 7.200l4-4 4 4M7.8 10.400H5v10.200h14V10.400h-2.8'),
  'share-nodes':
    ring(2.6, 6, 12) + ring(2.6, 17.4, 5.8) + ring(2.6, 17.4, 18.2) +
    p('M8.3 10.800l6.8-3.700M8.3 13.200l6.8 3.7'),
  more: dot(5, 12, 1.5) + dot(12, 12, 1.5) + dot(19, 12, 1.5),

  tick: p('M4 12.800l5.2 5.200L20 6.6'),
  question:
    ring() + p('M9.4 9.700a2.65 2.65 0 1 1 3.9 2.500c-.9.5-1.3 1-1.3 1.9') + dot(12, 16.7, 0.9),
  info: ring() + p('M12 11v5.6') + dot(12, 7.9, 0.95),
  exclamation: ring() + p('M12 7v6.4') + dot(12, 16.5, 0.95),
  'exclamation-filled':
    disc() + cut('M12 6.800v6.6') + `<circle cx="12" cy="16.7" r="1.1" fill="{g}" stroke="none"/>`,
  'tick-circle': ring() + p(TICK),
  'tick-disc': disc() + cut(TICK),
  'cross-circle': ring() + p(CROSS),
  'cross-disc': disc() + cut(CROSS),
  'lock-disc': disc() + cut('M8.2 11.200h7.600v5.600H8.200zM9.7 11.200V9.400a2.3 2.3 0 0 1 4.6 0v1.8'),
  lock: p('M5.2 10.600h13.600v9.800H5.200zM8 10.600V7.800a4 4 0 0 1 8 0v2.800M12 14.400v2.4'),
  clock: ring() + p(CLOCK_HANDS),
  'clock-tick': p('M20.7 10.600A9 9 0 1 0 17 19.5') + p(CLOCK_HANDS) + p('M15.6 17.400l2 2 3.6-3.8'),
  radio: ring(8),
  'radio-checked': ring(8) + disc(4.6),
  checkbox: p('M4 4h16v16H4z'),
  'checkbox-ticked': p('M4 4h16v16H4z') + p('M7.4 12.200l3.2 3.3 6-7'),
  'checkbox-solid': solid('M4 4h16v16H4z') + cut('M7.4 12.200l3.2 3.3 6-7'),
  dot: disc(),

  dollar: ring() + p(DOLLAR),
  'dollar-disc': disc() + cut(DOLLAR),
  coin:
    ring(7.6, 9.8, 12) + p('M14 5.600a7.6 7.6 0 0 1 0 12.8') +
    `<g transform="translate(.6 2.4) scale(.77 .8)">${p(DOLLAR)}</g>`,
  card: p(CARD),
  wallet: p('M3.4 7.200h15.400v12H3.400zM3.4 7.200l12-3v3M13.8 11.200h6.800v4h-6.800z') + dot(16.3, 13.2, 0.7),
  bank: p('M3.4 9.2 12 4l8.6 5.200zM5.6 9.200v8M10 9.200v8M14 9.200v8M18.4 9.200v8M3.4 20h17.200M4.6 17.200h14.8'),
  instalments:
    p(CALENDAR) + p('M8.2 15.900l7.6-2.4') + dot(9, 13.2, 0.85) + dot(15, 16.4, 0.85),
  layby: p('M5.3 8.800h13.400l1.1 11.700H4.200zM8.4 8.800V7.200a3.6 3.6 0 0 1 7.2 0v1.600M12 12.200v2.900l2 1.2'),
  loan: HANDSHAKE_COIN + `<g transform="translate(6.2 2.6) scale(.485)">${p(DOLLAR, 'stroke-width="2.3"')}</g>`,

  pin: p(PIN) + ring(2.3, 12, 10),
  truck: p('M2.8 6.200h11.400v10.600H9.600M5 16.800H2.800V6.200M14.2 9.600h4l3 3.600v3.600h-1.500M15.3 16.800h-1.1') + WHEELS,
  parcel: p(BOX) + p('M8 5.400l8 4'),
  envelope: p(ENVELOPE),
  phone: p('M7 2.800h10v18.400H7zM10.6 18.300h2.8'),
  trash: p('M4 6.400h16M9 6.400V3.600h6v2.800M5.8 6.400l1 14.200h10.400l1-14.200M10 10.200l.3 6.800M14 10.200l-.3 6.8'),
  pencil: p('M4 20l1-4.600L16.4 4l3.6 3.600L8.6 19zM14 6.400l3.6 3.6'),
  camera: p('M3 7.400h4.200L9 4.600h6l1.8 2.800H21v11.800H3z') + ring(3.9, 12, 13),
  'camera-flip':
    p('M4 9V7h3.800l1.5-2.400h5.400L16.2 7H20v3M20 15v3.600H4V14M8.2 12.400a3.9 3.9 0 0 1 7.5-.8M15.8 13.800a3.9 3.9 0 0 1-7.5.8M15.9 9.300v2.400h-2.300M8.1 17v-2.500h2.3'),
  flash: p('M13.4 2.8 5.4 13.600h5.400l-1 7.6 8.8-11.400h-5.800z'),
  'flash-off': p('M13.4 2.8 5.4 13.600h5.400l-1 7.6 8.8-11.400h-5.800z') + p('M4 4l16.5 16.5'),
  'flash-auto':
    p('M9.4 2.8 2.8 12.600h4.600l-.8 7.2 7.6-10.600H9z') + p('M15.2 20.200l2.9-8 2.9 8M16.2 17.600h3.8'),
  qr: p('M4 4h6v6H4zM14 4h6v6h-6zM4 14h6v6H4zM14 14h2.600v2.600M20 14v2M14 20v-1.500M17.3 20H20v-1.8') +
    dot(7, 7, 0.9) + dot(17, 7, 0.9) + dot(7, 17, 0.9),
  fingerprint:
    p('M5 8.400a8.4 8.4 0 0 1 14 0M3.8 13.200a8.2 8.2 0 0 1 16.4 0c0 1.7-.1 3.2-.4 4.600M6.6 18.600c.6-1.7.8-3.5.8-5.400a4.6 4.6 0 0 1 9.2 0c0 2.7-.3 5-1 7M9.8 20.600c.8-2.3 1.2-4.8 1.2-7.400a1 1 0 0 1 2 0c0 2.9-.3 5.5-1.1 8'),
  link: p('M10.2 13.800a4 4 0 0 0 5.7 0l3.2-3.200a4 4 0 0 0-5.7-5.700l-1.6 1.600M13.8 10.200a4 4 0 0 0-5.7 0l-3.2 3.200a4 4 0 0 0 5.7 5.700l1.6-1.6'),
  sort: p('M4 6.500h16M4 12h11M4 17.500h6'),
  'bag-sad': p(BAG) + p('M8.4 8.800V7.200a3.6 3.6 0 0 1 7.2 0v1.6') + dot(9.4, 12.7, 0.75) +
    dot(14.6, 12.7, 0.75) + p('M9.2 17.200c.6-1.1 1.6-1.7 2.8-1.700s2.2.6 2.8 1.7'),
  'bag-tick': p(BAG) + p('M8.4 8.800V7.200a3.6 3.6 0 0 1 7.2 0v1.6') + p('M8.7 14.800l2.4 2.4 4.4-4.8'),
  message: p('M3 5.800h18v8.400M3 5.800v12.600h9.600M3.2 6.200l8.8 6.9 8.8-6.9') + p('M14.6 18.200l2.2 2.2 4.2-4.5'),
  bubble: p(BUBBLE) + p('M8 9h8M8 12.200h5'),
  'bubble-heart': p(BUBBLE) +
    p('M12 13.600c-2-1.3-3.2-2.4-3.2-3.900a1.7 1.7 0 0 1 3.2-.8 1.7 1.7 0 0 1 3.2.8c0 1.5-1.2 2.6-3.2 3.900z'),
  star: p('M12 3.400l2.6 5.7 6.2.7-4.6 4.2 1.3 6.100L12 17l-5.5 3.1 1.3-6.1-4.6-4.2 6.2-.7z'),

  order: p(BOX),
  'address-book': p('M3.8 10.4 12 3.700l8.2 6.700v10H3.800z') +
    p('M12 18.200c-2.1-2.5-3.3-4-3.3-5.700a3.3 3.3 0 0 1 6.6 0c0 1.7-1.2 3.2-3.3 5.700z') + dot(12, 12.5, 0.8),
  glove: p(GLOVE),
  'tag-return': p('M3.6 12.9 12.5 4h7.3v7.3l-3 3') + ring(1.3, 16, 7.8) + p('M3.6 12.900l4 4M15.5 17.600h-6.700M11.4 14.900l-2.7 2.7 2.7 2.7'),

  verify: p('M5 3.400h9.400L18.6 7.600v4M5 3.400v17.200h5.400M14.4 3.400v4.200h4.200M8 10.600h5M8 14h2.6') +
    ring(3.4, 15.4, 16) + p('M17.9 18.500l2.5 2.5'),
  return: p(RETURN),
  collect: p('M12 3.400l7 3.500v8.100l-7 3.5-7-3.500V6.900zM5 6.900l7 3.5 7-3.500M12 10.400v8.1') + p('M3 21h18'),
  review: p('M4 3.400h12v17.200H4zM7 7.600h6M7 11h6M7 14.400h3') + p('M19.8 7.400v9.400l-1.2 2.6-1.2-2.600V7.400z'),
  'on-sale': p(TAG) + ring(1.3, 16, 7.8) + p('M9.2 14.900l3.8-3.8') ,
  listing: p('M4 5h16v11.400H4zM9 20h6M12 16.400V20M7.4 13l2.9-3.4 2.3 2.3 1.9-1.8 2.2 2.9'),
  megaphone: p('M4 9.800v4.400h3.600l9.4 4.600V5.200L7.6 9.800zM7.6 14.200l1.2 5.400h2.600l-1-4M19.6 9.600a3.4 3.4 0 0 1 0 4.8'),
  shield: p(SHIELD) + p('M8.4 11.800l2.6 2.7 4.7-5.2'),
  calendar: p(CALENDAR) + dot(8.4, 13.2, 0.75) + dot(12, 13.2, 0.75) + dot(15.6, 13.2, 0.75) + dot(8.4, 16.6, 0.75) + dot(12, 16.6, 0.75),
  'calendar-tick': p(CALENDAR) + p('M8.6 14.600l2.5 2.5 4.5-4.8'),
  peace: ring() + dot(8.8, 9.9, 0.85) + dot(15.2, 9.9, 0.85) + p(SMILE),

  gift: p(GIFT),
  crown: p(CROWN),
  diamond: p(DIAMOND),
  percent: ring() + p('M8.6 15.400l6.8-6.8') + `${ring(1.3, 9, 9)}${ring(1.3, 15, 15)}`,
  eye: p('M2.6 12c2.6-4.3 5.7-6.4 9.4-6.400s6.8 2.1 9.4 6.400c-2.6 4.3-5.7 6.4-9.4 6.400S5.2 16.3 2.6 12z') + ring(2.9),
  key: ring(4.3, 8, 15.8) + p('M11.1 12.8 19.8 4.200M16 8l3 3M13.4 10.600l2 2'),
  cake: p('M4 20.400v-8.200h16v8.200zM4 15.600c1.4 1.3 2.6 1.3 4 0 1.4 1.3 2.6 1.3 4 0 1.4 1.3 2.6 1.3 4 0 1.4 1.3 2.6 1.3 4 0M12 12.200V8.600M12 6.600c-1.3-1-.7-2.3 0-3.2.7.9 1.3 2.2 0 3.200zM2.8 20.400h18.4'),
  'first-flag': p('M5.6 21V3.600h12.800l-3 4.3 3 4.300H5.6'),
  headset: p(HEADSET),
  'private-viewing': p('M4 3.800h16M5.4 3.800c0 7 .8 12-2 16.400h6.400c1.6-5 1.4-10.6 1.4-16.400M18.6 3.800c0 7-.8 12 2 16.400h-6.400c-1.6-5-1.4-10.6-1.4-16.4'),
  'event-person': p(CALENDAR) + ring(1.7, 12, 13.2) + p('M8.6 18.400c.4-1.8 1.6-2.7 3.4-2.700s3 .9 3.4 2.7'),
  queue: ring(2.3, 6, 7.2) + ring(1.9, 13, 8) + ring(1.6, 19, 8.6) + p('M2.8 18.600c0-4.2 1.1-6.3 3.2-6.300s3.2 2.1 3.2 6.300zM11.4 18.600h4c0-3.8-.8-5.9-2.4-5.9-.8 0-1.3.4-1.7 1M17.6 18.600h3.600c0-3.5-.7-5.3-2.2-5.3-.6 0-1.1.3-1.5.8'),
  group: `${ring(3, 8.8, 8.6)}${ring(2.4, 16.6, 9.4)}${p('M3 19c.3-3.7 2.5-5.6 5.8-5.600s5.5 1.9 5.8 5.600zM16 14.200c2.9-.2 4.7 1.4 5 4.800h-4')}`,
  'service-star': p(HEADSET) + p('M12 9.200l1 2.1 2.3.3-1.7 1.6.4 2.3-2-1.1-2 1.1.4-2.3-1.7-1.6 2.3-.3z'),
  'next-day': p('M2.6 6.200h11.400v10.600H9.600M5 16.800H2.600V6.200M14 9.600h4.200l3 3.600v3.600h-1.500M15.3 16.800H14') + WHEELS + p('M6.4 9.400h4M6.4 12.200h2.4'),
  'news-bag': p(BAG) + p('M8.4 8.800V7.200a3.6 3.6 0 0 1 7.2 0v1.6') + p('M12 12l1 2 2.2.3-1.6 1.5.4 2.2-2-1-2 1 .4-2.2-1.6-1.5 2.2-.3z'),
  'two-weeks': p(RETURN),
  ask: p(BUBBLE) + p('M10 8.800a2.1 2.1 0 1 1 3.1 2c-.8.4-1.1.8-1.1 1.5') + dot(12, 14, 0.75),
  'share-people': `${ring(2.7, 12, 6.2)}${ring(2.2, 5, 15.6)}${ring(2.2, 19, 15.6)}${p('M9.8 8.4 6.3 13.600M14.2 8.400l3.5 5.200M7.6 16h8.8')}`,
  mystery: p(GIFT),
  condition: p('M6 3.400h12v17.200H6zM9.4 3.400v2.400h5.200V3.4') + p('M8.8 10l1 1 1.8-2M13.4 10h2.200M8.8 14.600l1 1 1.8-2M13.4 14.600h2.2'),
  catalogue: p('M12 6.400C9.4 4.6 6.6 4.2 3.2 4.600v13.600c3.4-.4 6.2 0 8.8 1.8 2.6-1.8 5.4-2.2 8.8-1.800V4.600c-3.4-.4-6.2 0-8.8 1.800zM12 6.400V20') + p('M6 8.400c1.2 0 2.2.1 3.2.5M6 11.600c1.2 0 2.2.1 3.2.5'),
  'sound-on': p('M3.6 9.400v5.200H7l5.4 4.200V5.200L7 9.400zM15.4 9a4.3 4.3 0 0 1 0 6M17.8 6.400a8 8 0 0 1 0 11.2'),
  'sound-off': p('M3.6 9.400v5.200H7l5.4 4.200V5.200L7 9.400zM15.6 9.400l5.2 5.200M20.8 9.400l-5.2 5.2'),
};

/**
 * Puts a smaller copy of a glyph in the middle of a disc. Size 12.5 gives an offset of 5.75 and a
 * scale of about .52, so it spans 5.75 to 18.25. `{c}` becomes `{g}` because the disc below
 * already has the icon's colour and the copy would not show. `{w}` is the stroke width, and it is
 * scaled down along with the drawing.
 */
const scaled = (size, markup) =>
  `<g transform="translate(${12 - size / 2} ${12 - size / 2}) scale(${size / 24})" stroke="{g}" stroke-width="{w}">${markup.replaceAll('{c}', '{g}')}</g>`;

// A second step, because some of these reuse finished glyphs (camera-flip, envelope, more), and an
// object literal cannot read its own entries while it is being built. The exported object itself
// is extended, so importers find both groups in it. A name used in both would silently replace the
// first drawing.
Object.assign(glyphs, {
  'scroll-top':
    `<circle cx="12" cy="12" r="11" fill="{g}" fill-opacity=".92" stroke="{c}"/>` + p('M7.6 13.8 12 9.400l4.4 4.4'),
  'tag-tick': p(TAG) + ring(1.3, 16, 7.8) + p('M8.2 12.700l2.2 2.2 3.6-4'),
  'history-mark': ring(8) + p('M12 8v7.400M8.9 12.600l3.1 3.1 3.1-3.1'),
  'dot-small': disc(2.6),
  shutter: ring(11) + `<circle cx="12" cy="12" r="9.4" fill="{c}" stroke="none"/>`,
  'camera-flip-disc': `<circle cx="12" cy="12" r="11.4" fill="#ffffff" fill-opacity=".14" stroke="none"/>
    <g transform="translate(5.5 5.5) scale(.54)" stroke-width="{w2}">${glyphs['camera-flip']}</g>`,
  'envelope-disc': disc(12) + scaled(12.5, glyphs.envelope),
  'more-disc': disc(12) + scaled(12.5, glyphs.more),
});
