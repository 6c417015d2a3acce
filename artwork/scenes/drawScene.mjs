/**
 * Composes the app's banners from the same studio as the shop's products. Every scene is
 * drawn 1000 high and as wide as its proportions ask; `kind` names the composition.
 */
import { Canvas } from '../../marketplace/pictures/Canvas.ts';
import {
  drawPlinth,
  drawSet,
  drawSilk,
  placeProduct,
} from '../../marketplace/pictures/drawSet.ts';
import { drawStill, getFocus } from '../../marketplace/pictures/drawStill.ts';
import { METALS, buildTone, mix } from '../../marketplace/pictures/tones.ts';
import { drawBoxedBag, drawGift, drawGlass, drawMeasures, drawWallet } from './props.mjs';

/**
 * These helpers return plain descriptions, which placeProduct and drawStill take as their piece. A
 * bag without a material gets grained leather, a shoe smooth leather.
 */
const bag = (shape, colour, material = 'grained-leather', seed = 3) => ({
  category: 'bags',
  shape,
  colour,
  material,
  seed,
});
const shoe = (shape, colour, material = 'smooth-leather', seed = 3) => ({
  category: 'shoes',
  shape,
  colour,
  material,
  seed,
});
/**
 * The material has no default here, so callers must name one.
 */
const watch = (shape, colour, material, seed = 3) => ({
  category: 'watches',
  shape,
  colour,
  material,
  seed,
});
const jewel = (shape, colour, seed = 3) => ({ category: 'jewellery', shape, colour, seed });

/** A veil that lets words stand out: `from` and `to` are opacities along the direction. */
function veil(canvas, w, h, colour, stops, direction = 'x1="0" y1="0" x2="0" y2="1"') {
  // The rectangle covers the whole picture and SVG paints in order, so call this after whatever it
  // must tone down. Each stop is a pair of position and opacity, and the single colour is put
  // between them.
  canvas.add(
    `<rect width="${w}" height="${h}" fill="${canvas.linear(
      stops.map(([at, opacity]) => [at, colour, opacity]),
      direction,
    )}"/>`,
  );
}

/** A close-up that fills the picture, as if the camera had come near. */
function closeUp(canvas, w, h, piece, zoom, wall) {
  drawSet(canvas, w, h, { wall, light: 'none', horizon: 1, at: 0.5 });
  const [x, y] = getFocus(piece);
  // Pieces are treated as drawn on an 800-unit square, so zoom 1 would make that square as high as
  // the picture. With h at 1000, zoom 2.3 gives a scale of 2.875.
  const scale = (zoom * h) / 800;
  // The transform applies from right to left: the focus moves to the origin, is enlarged and
  // tilted there, then goes to the middle of the picture. In another order the focus would drift
  // off centre.
  canvas.group(
    `transform="translate(${w / 2} ${h / 2}) rotate(-9) scale(${scale}) translate(${-x} ${-y})"`,
    () => drawStill(canvas, piece),
  );
}

/** One piece at each side, the middle free for a title. */
function flank(canvas, w, h, setting, left, right) {
  drawSet(canvas, w, h, setting);
  // The smaller limit wins, so a wide banner is bound by its height and a narrow one by its width.
  // At 2000 by 1000 the size is min(950, 720) = 720.
  const size = Math.min(h * 0.95, w * 0.36);
  const foot = h * 0.9;
  // The limits based on size hold the pieces in from the sides. At w = 2000 and size 720 the left
  // one stands at max(302, 260) = 302 and the right one at min(1669, 1740) = 1669.
  placeProduct(canvas, left, Math.max(size * 0.42, w * 0.13), foot, size);
  placeProduct(canvas, right, Math.min(w - size * 0.46, w * 0.87), foot, size);
}

/**
 * The keys are the values that a scene gives as `kind`. Within a composition the order of calls is
 * the order of painting: the set first, then plinths and products, and a veil last.
 */
const kinds = {
  night(canvas, w, h) {
    drawSet(canvas, w, h, { wall: '#41362c', light: 'window', horizon: 0.8, at: 0.62 });
    const size = Math.min(w * 1.02, h * 0.5);
    // drawPlinth returns the height that the product then takes as its foot, so the plinth has to
    // be drawn first.
    const top = drawPlinth(canvas, w * 0.52, h * 0.94, size * 0.86, h * 0.05, '#6d5a49');
    placeProduct(canvas, bag('flap', 'burgundy', 'quilted-leather', 12), w * 0.52, top, size);
    veil(canvas, w, h, '#0d0907', [
      [0, 0.55],
      [0.45, 0.42],
      [1, 0.5],
    ]);
  },
  greeting(canvas, w, h) {
    drawSet(canvas, w, h, { wall: '#e9e0d4', light: 'window', horizon: 0.86, at: 0.3 });
    // Above 2.6 times as wide as high there is space for a product at each end. Narrower pictures
    // get silk along the bottom instead, and both kinds share the pale veil below.
    if (w > 2.6 * h) {
      placeProduct(canvas, bag('top-handle', 'camel', 'smooth-leather', 8), w * 0.14, h * 0.94, h * 0.86);
      placeProduct(canvas, shoe('pump', 'burgundy', 'suede', 5), w * 0.86, h * 0.94, h * 0.82);
    } else {
      drawSilk(canvas, w, h, h * 0.8, '#dccbb5', 4);
    }
    veil(canvas, w, h, '#fbf7f1', [
      [0, 0.35],
      [1, 0.1],
    ]);
  },
  silk(canvas, w, h) {
    drawSet(canvas, w, h, { wall: '#e6dac9', light: 'none', horizon: 1 });
    // The negative height starts the silk 100 units above the picture, where other scenes start it
    // part of the way down.
    drawSilk(canvas, w, h, -h * 0.1, '#e0d0ba', 9);
    veil(canvas, w, h, '#f7f1e8', [
      [0, 0.45],
      [1, 0.35],
    ]);
  },
  pause(canvas, w, h) {
    drawSet(canvas, w, h, { wall: '#eee8df', light: 'window', horizon: 0.84, at: 0.5 });
    const size = Math.min(w * 0.86, h * 0.42);
    const top = drawPlinth(canvas, w / 2, h * 0.93, size * 0.9, h * 0.07, '#ded3c3');
    placeProduct(canvas, bag('tote', 'camel', 'smooth-leather', 9), w / 2, top, size);
    // The veil is nearly opaque at the top and gone at 62% of the height. Below its last stop a
    // gradient keeps the last opacity, so the lower part stays clear.
    veil(canvas, w, h, '#fafafa', [
      [0, 0.92],
      [0.35, 0.55],
      [0.62, 0],
    ]);
  },
  mismatch(canvas, w, h) {
    drawSet(canvas, w, h, { wall: '#ddd1c2', light: 'window', horizon: 0.74, at: 0.74 });
    const size = Math.min(h * 0.6, w * 0.46);
    // Both shoes hang on this one x, so they move together. At 3000 by 1000 the size is 600 and x
    // is 2100, with the pump at 2040 and the loafer at 2196.
    const x = w > 2 * h ? w * 0.7 : w * 0.74;
    const top = drawPlinth(canvas, x - size * 0.1, h * 0.92, size * 0.8, h * 0.09, '#efe7db');
    placeProduct(canvas, shoe('pump', 'red', 'suede', 4), x - size * 0.1, top, size * 0.84);
    // The second plinth has its foot at half the height, and is painted after the pump, so it lies
    // in front wherever the two overlap.
    const high = drawPlinth(canvas, x + size * 0.16, h * 0.5, size * 0.62, h * 0.05, '#efe7db', false);
    placeProduct(canvas, shoe('loafer', 'forest', 'smooth-leather', 7), x + size * 0.16, high, size * 0.66);
  },
  'event-over'(canvas, w, h) {
    drawSet(canvas, w, h, { wall: '#3a322c', light: 'spot', horizon: 0.78, at: 0.76 });
    const size = Math.min(h * 0.84, w * 0.46);
    drawPlinth(canvas, w * 0.8, h * 0.94, size * 0.8, h * 0.12, '#7c6a58');
    // The watch has its own foot at 85% of the height and does not use the value drawPlinth
    // returns. If the plinth's height changes, this number must be changed by hand.
    placeProduct(canvas, watch('round', 'gold', 'croc-leather', 6), w * 0.8, h * 0.85, size, 7);
    // This veil runs from left to right in place of the default top to bottom. It is densest at
    // the left edge and down to about 0.21 at the watch, which stands at 80% of the width.
    veil(
      canvas,
      w,
      h,
      '#15100c',
      [
        [0, 0.62],
        [0.5, 0.4],
        [1, 0.08],
      ],
      'x1="0" y1="0" x2="1" y2="0"',
    );
  },
  // This scene, `outlet` and `sale` share the layout of flank and differ in wall, light and
  // pieces. A change in flank therefore moves the products in all three.
  event: (canvas, w, h) =>
    flank(
      canvas,
      w,
      h,
      { wall: '#ddd0c0', light: 'window', horizon: 0.78, at: 0.5 },
      bag('clutch', 'blush', 'smooth-leather', 4),
      shoe('sandal', 'gold', 'smooth-leather', 6),
    ),
  outlet: (canvas, w, h) =>
    flank(
      canvas,
      w,
      h,
      { wall: '#5d5145', light: 'window', horizon: 0.78, at: 0.5 },
      bag('tote', 'tan', 'grained-leather', 11),
      shoe('boot', 'black', 'smooth-leather', 5),
    ),
  sale: (canvas, w, h) =>
    flank(
      canvas,
      w,
      h,
      { wall: '#7d1f26', light: 'spot', horizon: 0.78, at: 0.5 },
      bag('flap', 'ivory', 'quilted-leather', 10),
      shoe('pump', 'black', 'suede', 3),
    ),
  vip(canvas, w, h) {
    drawSet(canvas, w, h, { wall: '#2f2823', light: 'spot', horizon: 0.58, at: 0.5 });
    const size = Math.min(w * 0.78, h * 0.58);
    const top = drawPlinth(canvas, w / 2, h * 0.66, size * 0.95, h * 0.08, '#5b4b3c');
    placeProduct(canvas, bag('clutch', 'gold', 'smooth-leather', 2), w / 2, top, size);
    // The veil stays at 0.1 down to 48% of the height, then darkens to 0.94 at the foot, so the
    // lower part can carry light words.
    veil(canvas, w, h, '#0e0a08', [
      [0, 0.1],
      [0.48, 0.1],
      [0.7, 0.82],
      [1, 0.94],
    ]);
  },
  membership(canvas, w, h) {
    // The test on the width is the same as for `x` on the next line. Keep the two in step, or the
    // spot of light and the jewels part company on one of the formats.
    drawSet(canvas, w, h, { wall: '#2b2521', light: 'spot', horizon: 1.01, at: w > 2 * h ? 0.27 : 0.5 });
    const x = w > 2 * h ? w * 0.27 : w * 0.5;
    const size = Math.min(h * 0.8, w * 0.7);
    drawSilk(canvas, w, h, h * 0.62, '#2a2320', 7);
    placeProduct(canvas, jewel('bracelet', 'gold', 6), x - size * 0.26, h * 0.7, size * 0.62);
    placeProduct(canvas, jewel('ring', 'gold', 11), x + size * 0.3, h * 0.72, size * 0.62);
    // The bottom edge ends in solid black, while the veil is fully clear at half height.
    veil(canvas, w, h, '#000000', [
      [0, 0.25],
      [0.5, 0],
      [0.76, 0.55],
      [1, 1],
    ]);
  },
  gifting(canvas, w, h) {
    drawSet(canvas, w, h, { wall: '#263030', light: 'spot', horizon: 0.8, at: 0.5 });
    // The size follows the height alone, so the boxes do not shrink in a narrow picture. At h =
    // 1000 the left box with its lid reaches about 986 units from the middle, so the whole group
    // needs a width near 1980.
    const size = h * 0.5;
    drawGift(canvas, w / 2 - size * 1.5, h * 0.9, size * 0.9, '#161c1c', 'silver');
    drawGift(canvas, w / 2 + size * 1.5, h * 0.9, size * 0.8, '#4d1c24', 'gold');
    // The largest box comes last and stands a little lower, which puts it in front of the other
    // two.
    drawGift(canvas, w / 2, h * 0.94, size * 1.25, '#c9a972', 'black');
  },
  credits(canvas, w, h) {
    drawSet(canvas, w, h, { wall: '#eee7dc', light: 'window', horizon: 1.01, at: 0.75 });
    drawSilk(canvas, w, h, h * 0.7, '#e3d5bf', 6);
    veil(canvas, w, h, '#fbf8f3', [
      [0, 0.5],
      [1, 0.2],
    ]);
  },
  'gift-card'(canvas, w, h) {
    drawSet(canvas, w, h, { wall: '#efe8dd', light: 'window', horizon: 1.01, at: 0.5 });
    const x = w > 2 * h ? w * 0.17 : w * 0.2;
    const ribbon = METALS.gold;
    // The ribbon is 68 units wide, centred on `x`, and runs 10 units past the top and bottom so
    // that no end shows. Its gradient goes across the width, dark at both edges, which makes the
    // band look rounded.
    canvas.add(
      `<rect x="${x - 34}" y="-10" width="68" height="${h + 20}" fill="${canvas.linear(
        [
          [0, ribbon.dark],
          [0.3, ribbon.light],
          [0.55, ribbon.base],
          [1, ribbon.dark],
        ],
        'x1="0" y1="0" x2="1" y2="0"',
      )}"/>`,
    );
    drawGift.bow(canvas, x, h * 0.42, 250, ribbon);
  },
  'sell-hub'(canvas, w, h) {
    drawSet(canvas, w, h, { wall: '#e6dccf', light: 'window', horizon: 0.82, at: 0.5 });
    const size = Math.min(h * 0.62, w * 0.32);
    // The outer terms keep a piece from running off the side when the banner is narrow. At w =
    // 2000 the size is 620: the bag stands at max(240, 186) = 240 and the shoe at min(1760, 1709)
    // = 1709.
    placeProduct(canvas, bag('bucket', 'tan', 'smooth-leather', 4), Math.max(w * 0.12, size * 0.3), h * 0.95, size);
    placeProduct(canvas, shoe('pump', 'black', 'suede', 6), Math.min(w * 0.88, w - size * 0.47), h * 0.95, size);
    veil(canvas, w, h, '#fbf7f1', [
      [0, 0.42],
      [1, 0.12],
    ]);
  },
  'sell-landing'(canvas, w, h) {
    drawSet(canvas, w, h, { wall: '#cfc0ab', light: 'leaves', horizon: 0.74, at: 0.5 });
    const foot = h * 0.92;
    const left = drawPlinth(canvas, w * 0.22, foot, w * 0.2, h * 0.2, '#e9dfd1');
    placeProduct(canvas, shoe('pump', 'burgundy', 'suede', 8), w * 0.22, left, h * 0.56);
    const right = drawPlinth(canvas, w * 0.79, foot, w * 0.2, h * 0.28, '#e9dfd1', false);
    placeProduct(canvas, bag('flap', 'black', 'quilted-leather', 14), w * 0.79, right, h * 0.6);
    // The middle plinth is painted last with its foot 40 units lower than its neighbours, so it
    // reads as nearest to the viewer.
    const middle = drawPlinth(canvas, w / 2, foot + h * 0.04, w * 0.29, h * 0.1, '#f1e9dd');
    placeProduct(canvas, bag('top-handle', 'camel', 'croc-leather', 5), w / 2, middle, h * 0.86);
  },
  'white-glove'(canvas, w, h) {
    drawSet(canvas, w, h, { wall: '#ddd4c7', light: 'window', horizon: 0.76, at: 0.5 });
    const size = Math.min(h * 0.82, w * 0.6);
    const top = drawPlinth(canvas, w / 2, h * 0.94, size * 1.02, h * 0.11, '#f3ede4');
    placeProduct(canvas, bag('top-handle', 'burgundy', 'croc-leather', 5), w / 2, top, size * 0.9);
    // The glass comes after the bag so that its reflections lie over it, and its foot is 12 units
    // below the bag's so that the rim rests in front.
    drawGlass(canvas, w / 2, top + h * 0.012, size * 0.84, size * 0.84);
  },
  'white-glove-box'(canvas, w, h) {
    drawSet(canvas, w, h, { wall: '#d9cebf', light: 'leaves', horizon: 0.74, at: 0.5 });
    drawBoxedBag(canvas, w / 2, h * 0.93, h * 0.72, bag('flap', 'tan', 'smooth-leather', 9));
  },
  'sell-catalog'(canvas, w, h) {
    drawSet(canvas, w, h, { wall: '#d2c3b0', light: 'window', horizon: 0.78, at: 0.5 });
    const pieces = [
      bag('flap', 'burgundy', 'quilted-leather', 12),
      bag('top-handle', 'black', 'smooth-leather', 5),
      bag('bucket', 'camel', 'grained-leather', 7),
      bag('tote', 'forest', 'grained-leather', 9),
      bag('clutch', 'gold', 'smooth-leather', 2),
    ];
    // One bag for each 500 units of width, but at least two and no more than the list holds: 1000
    // wide gives 2, 1900 gives 3, and 3000 would give 6 but stops at 5. Narrow banners take the
    // first pieces, so the order of the list matters.
    const count = Math.max(2, Math.min(pieces.length, Math.floor(w / (h * 0.5))));
    const step = w / (count + 0.15);
    const size = Math.min(h * 0.92, step * 1.4);
    for (let i = 0; i < count; i += 1) {
      // The offset is counted from the middle of the row, so any count stays centred. With five
      // bags at w = 3000 the step is about 583 and the offsets run from -2 to 2 steps, the first
      // bag standing near 335.
      placeProduct(canvas, pieces[i], w / 2 + (i - (count - 1) / 2) * step, h * 0.9, size);
    }
  },
  'sell-back'(canvas, w, h) {
    drawSet(canvas, w, h, { wall: '#c8b59c', light: 'arch', horizon: 0.8, at: 0.5 });
    // Size and spacing come from the height, so the shoe and the watch stay about 671 units from
    // the middle whatever the width. The bag is painted last, in front of them.
    const size = h * 0.86;
    placeProduct(canvas, shoe('loafer', 'chocolate', 'smooth-leather', 5), w / 2 - size * 0.78, h * 0.93, size * 0.6);
    placeProduct(canvas, watch('square', 'gold', 'gold', 6), w / 2 + size * 0.78, h * 0.94, size * 0.72, 7);
    const top = drawPlinth(canvas, w / 2, h * 0.97, size * 0.78, h * 0.09, '#eadfce');
    placeProduct(canvas, bag('flap', 'ivory', 'quilted-leather', 12), w / 2, top, size * 0.86);
  },
  'start-selling'(canvas, w, h) {
    const side = w > 2 * h;
    drawSet(canvas, w, h, { wall: '#e5dbcd', light: 'window', horizon: 0.82, at: side ? 0.3 : 0.5 });
    // A wide picture keeps its right side free and needs no veil, so it returns early. The narrow
    // one sets a smaller box low down and lightens the space above it.
    if (side) {
      drawBoxedBag(canvas, w * 0.27, h * 0.95, h * 0.72, bag('top-handle', 'burgundy', 'smooth-leather', 5));
      return;
    }
    drawBoxedBag(canvas, w / 2, h * 0.97, h * 0.46, bag('top-handle', 'burgundy', 'smooth-leather', 5));
    veil(canvas, w, h, '#faf6f0', [
      [0, 0.6],
      [0.55, 0.1],
      [0.6, 0],
    ]);
  },
  'atelier-leather': (canvas, w, h) =>
    closeUp(canvas, w, h, bag('flap', 'tan', 'grained-leather', 7), 2.3, '#8a5c36'),
  'atelier-jewellery': (canvas, w, h) =>
    closeUp(canvas, w, h, { ...jewel('ring', 'gold', 4) }, 1.9, '#3a2d2c'),
  'atelier-watch': (canvas, w, h) =>
    closeUp(canvas, w, h, watch('chronograph', 'gold', 'croc-leather', 5), 2.1, '#2f3338'),
  'atelier-expert'(canvas, w, h) {
    closeUp(canvas, w, h, bag('top-handle', 'burgundy', 'croc-leather', 5), 1.7, '#cbbca7');
    // The loupe is drawn outside the tilted group of closeUp, so its place and size are in picture
    // units and it does not turn with the bag.
    drawGlass.loupe(canvas, w * 0.6, h * 0.46, h * 0.33);
  },
};

/** The round shortcuts of the home page: one thing, cut out, no ground. */
const CIRCLES = {
  'circle-women': { category: 'clothes', shape: 'dress', colour: 'burgundy', material: 'silk', seed: 5 },
  'circle-men': { category: 'clothes', shape: 'blazer', colour: 'navy', material: 'wool', seed: 4 },
  'circle-new': bag('top-handle', 'camel', 'smooth-leather', 5),
  'circle-demand': bag('flap', 'black', 'quilted-leather', 12),
  'circle-sale': shoe('pump', 'red', 'suede', 4),
  'circle-preowned': watch('round', 'gold', 'croc-leather', 6),
};

function drawPriceSteps(canvas, w, h) {
  canvas.add(`<rect width="${w}" height="${h}" fill="#ffffff"/>`);
  const base = h * 0.84;
  // Four steps share 82% of the width, which leaves 9% free at either side.
  const step = (w * 0.82) / 4;
  const gold = buildTone('#987a52');
  for (let i = 0; i < 4; i += 1) {
    const x = w * 0.09 + i * step;
    // The steps go down evenly, 600, 480, 360 and 240 units at h = 1000, while the next line makes
    // each one paler than the last.
    const high = h * (0.6 - i * 0.12);
    const tone = buildTone(mix('#987a52', '#e6dccd', i * 0.24));
    // Taking 12 units off both sides leaves a gap of 24 between neighbouring steps.
    canvas.part(`M${x + 12} ${base - high}H${x + step - 12}V${base}H${x + 12}z`, { tone, edge: 10, gloss: 0.1, outline: false });
    // A price tag on each step, and as many points below as weeks have passed.
    const tx = x + step / 2;
    // The tag reaches 30 units above and below this point, so it floats 40 units over its step.
    const ty = base - high - 70;
    canvas.add(
      `<path d="M${tx - 46} ${ty}l28 -30h64v60h-64z" fill="#fff" stroke="#222" stroke-width="5" stroke-linejoin="round"/><circle cx="${tx - 12}" cy="${ty}" r="6" fill="none" stroke="#222" stroke-width="5"/><path d="M${tx + 8} ${ty}h24" stroke="#222" stroke-width="6" stroke-linecap="round"/>`,
    );
    // Step `i` gets `i + 1` points, centred under the tag: for i = 2 they sit at -26, 0 and 26
    // from its middle.
    for (let j = 0; j <= i; j += 1) {
      canvas.add(`<circle cx="${tx + (j - i / 2) * 26}" cy="${base + 56}" r="7" fill="${gold.base}"/>`);
    }
  }
  // The ground line is painted last so that it covers the lower edges of the steps.
  canvas.add(`<path d="M${w * 0.07} ${base}H${w * 0.93}" stroke="#222" stroke-width="5" stroke-linecap="round"/>`);
}

/**
 * Each entry takes the canvas, width and height, as drawScene calls them, and paints its own white
 * ground.
 */
const diagrams = {
  'size-bag': drawMeasures,
  'size-women-wallet': (canvas, w, h) => drawWallet(canvas, w, h, true),
  'size-men-wallet': (canvas, w, h) => drawWallet(canvas, w, h, false),
  'price-steps': drawPriceSteps,
};

export function drawScene({ name, width, height, kind, shade }) {
  // The number comes from the name's length and the width, so a scene gets the same one on every
  // run: `sale` at 750 wide gives 4 * 31 + 750 = 874.
  const canvas = new Canvas(name.length * 31 + width);
  const h = 1000;
  // Compositions work in units and not in pixels: a picture of 750 by 300 is composed on 2500 by
  // 1000.
  const w = Math.round((h * width) / height);
  if (CIRCLES[kind]) {
    const piece = CIRCLES[kind];
    // Bags and shoes are enlarged more than the clothes and the watch.
    const scale = piece.category === 'bags' || piece.category === 'shoes' ? 1.3 : 1.16;
    canvas.group(
      `transform="translate(${500 - 400 * scale} ${500 - 400 * scale}) scale(${scale})"`,
      () => drawStill(canvas, piece),
    );
  } else if (diagrams[kind]) {
    diagrams[kind](canvas, w, h);
  } else {
    // Any other kind must be a key of `kinds`, or this call throws. The shade below applies to
    // these scenes and not to circles or diagrams.
    kinds[kind](canvas, w, h);
    if (shade) {
      veil(canvas, w, h, '#120c08', [
        [0, 0.38],
        [1, 0.5],
      ]);
    }
  }
  // The viewBox keeps the composing units, and the width and height passed beside it are those of
  // the finished picture.
  return canvas.toSvg(width, height, `0 0 ${w} ${h}`);
}
