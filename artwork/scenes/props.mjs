/** Things that stand beside the products: boxes, bows, glass, and the size diagrams. */
import { placeProduct } from '../../marketplace/pictures/drawSet.ts';
import { METALS, buildTone, getTone, mix } from '../../marketplace/pictures/tones.ts';
import { letter } from '../lettering.mjs';

function drawBow(canvas, x, y, size, tone) {
  // The bow is designed about its knot on a scale where `size` is 100. `at` turns such an offset
  // into a point of the picture: at size 250 the offset (-34, 62) lies 85 left and 155 below.
  const s = size / 100;
  const at = (dx, dy) => `${x + dx * s} ${y + dy * s}`;
  const look = { tone, edge: Math.max(4, size * 0.05), gloss: 0.8 };
  // The two tails go first, then the loops, then the knot, so that each layer hides the joins of
  // the one before.
  canvas.part(`M${at(-4, 4)}L${at(-34, 62)}L${at(-18, 58)}L${at(-12, 74)}L${at(6, 8)}z`, look);
  canvas.part(`M${at(4, 4)}L${at(34, 62)}L${at(18, 58)}L${at(12, 74)}L${at(-6, 8)}z`, look);
  // One outline serves both loops, with `side` mirroring its horizontal offsets.
  for (const side of [-1, 1]) {
    canvas.part(
      `M${at(0, 0)}C${at(side * 20, -44)} ${at(side * 62, -44)} ${at(side * 60, -8)}C${at(side * 58, 22)} ${at(side * 20, 20)} ${at(0, 0)}z`,
      look,
    );
    // A darker, half-transparent shape inside the loop suggests the hollow of the ribbon.
    canvas.add(
      `<path d="M${at(side * 6, -2)}C${at(side * 22, -22)} ${at(side * 40, -22)} ${at(side * 44, -8)}C${at(side * 36, 4)} ${at(side * 18, 4)} ${at(side * 6, -2)}z" fill="${tone.deep}" opacity=".5"/>`,
    );
  }
  canvas.part(`M${at(-9, -10)}L${at(9, -10)}L${at(10, 10)}L${at(-10, 10)}z`, look);
}

/** A wrapped box with a ribbon; `size` is its width. */
export function drawGift(canvas, x, foot, size, colour, ribbon) {
  const tone = buildTone(colour);
  // `ribbon` must be a key of METALS; band and bow share its tone.
  const band = METALS[ribbon];
  const half = size / 2;
  // The box is 78% as high as it is wide, so a size of 500 puts its top 390 above the foot.
  const top = foot - size * 0.78;
  canvas.add(
    `<ellipse cx="${x + size * 0.06}" cy="${foot}" rx="${half * 1.15}" ry="${size * 0.05}" fill="#000" opacity=".45" ${canvas.blur(Math.round(size * 0.04))}/>`,
  );
  canvas.part(`M${x - half} ${top}H${x + half}V${foot}H${x - half}z`, { tone, edge: size * 0.06, gloss: 0.3 });
  // The lid stands out 5% of half the width on either side and is painted over the body.
  canvas.part(`M${x - half * 1.05} ${top - size * 0.02}H${x + half * 1.05}V${top + size * 0.17}H${x - half * 1.05}z`, { tone, edge: size * 0.035, gloss: 0.4 });
  // The band has to follow both body and lid, because it runs over them from top to foot.
  canvas.part(`M${x - size * 0.06} ${top - size * 0.02}H${x + size * 0.06}V${foot}H${x - size * 0.06}z`, { tone: band, edge: size * 0.02, gloss: 0.9, outline: false });
  drawBow(canvas, x, top - size * 0.04, size * 0.62, band);
}
// The bow is also reached through drawGift, as the gift card scene needs it without a box.
drawGift.bow = drawBow;

/** A glass dome, as museums and good salesmen use it. */
export function drawGlass(canvas, x, foot, width, height) {
  const r = width / 2;
  // The walls are straight up to one radius below the top, so the height should be at least half
  // the width.
  const top = foot - height;
  const dome = `M${x - r} ${foot}V${top + r}C${x - r} ${top + r * 0.3} ${x - r * 0.6} ${top} ${x} ${top}C${x + r * 0.6} ${top} ${x + r} ${top + r * 0.3} ${x + r} ${top + r}V${foot}z`;
  // Adding 1 keeps the blur from rounding to zero on a small dome.
  const soft = canvas.blur(Math.round(width * 0.012) + 1);
  // The fill is almost clear in the middle and whiter at the sides, so what was drawn before shows
  // through. The knob rises about 6% of the width above `height`; allow for that under the top
  // edge.
  canvas.add(
    `<path d="${dome}" fill="${canvas.linear(
      [
        [0, '#ffffff', 0.34],
        [0.14, '#ffffff', 0.04],
        [0.8, '#ffffff', 0.02],
        [1, '#ffffff', 0.26],
      ],
      'x1="0" y1="0" x2="1" y2="0"',
    )}" stroke="#fff" stroke-opacity=".75" stroke-width="${width * 0.007}"/>` +
      `<path d="M${x - r * 0.8} ${foot - height * 0.12}V${top + r * 1.05}C${x - r * 0.78} ${top + r * 0.6} ${x - r * 0.6} ${top + r * 0.35} ${x - r * 0.4} ${top + r * 0.22}" fill="none" stroke="#fff" stroke-width="${width * 0.03}" stroke-linecap="round" opacity=".5"/>` +
      `<ellipse cx="${x}" cy="${foot}" rx="${r}" ry="${r * 0.07}" fill="none" stroke="#fff" stroke-opacity=".7" stroke-width="${width * 0.008}" ${soft}/>` +
      `<circle cx="${x}" cy="${top - width * 0.03}" r="${width * 0.032}" fill="#fff" fill-opacity=".6" stroke="#fff"/>`,
  );
}

/** The expert's magnifying glass. */
drawGlass.loupe = (canvas, x, y, r) => {
  canvas.add(
    `<circle cx="${x + r * 0.1}" cy="${y + r * 0.16}" r="${r * 1.06}" fill="#140c07" opacity=".34" ${canvas.blur(Math.round(r * 0.08))}/>`,
  );
  // The handle starts about 1.05 radii from the centre, and the gold rim painted later covers that
  // end.
  canvas.metal(`M${x + r * 0.74} ${y + r * 0.74}L${x + r * 1.7} ${y + r * 1.7}`, r * 0.24, 'black');
  canvas.add(
    `<circle cx="${x}" cy="${y}" r="${r}" fill="${canvas.radial([
      [0, '#ffffff', 0.3],
      [0.75, '#ffffff', 0.08],
      [1, '#ffffff', 0.4],
    ])}"/>`,
  );
  // The rim is a path, so the circle is made of four curves, whose handles of 0.55 of the radius
  // come very close to a true arc.
  canvas.metal(`M${x} ${y - r}C${x + r * 0.55} ${y - r} ${x + r} ${y - r * 0.55} ${x + r} ${y}C${x + r} ${y + r * 0.55} ${x + r * 0.55} ${y + r} ${x} ${y + r}C${x - r * 0.55} ${y + r} ${x - r} ${y + r * 0.55} ${x - r} ${y}C${x - r} ${y - r * 0.55} ${x - r * 0.55} ${y - r} ${x} ${y - r}z`, r * 0.16, 'gold');
};

/** A bag that leaves in the house's box, in tissue paper. */
export function drawBoxedBag(canvas, x, foot, size, piece) {
  const w = size * 1.25;
  const box = buildTone('#2a2623');
  const paper = buildTone('#f4eee5');
  // `top` is the level of the opening. The calls build from back to front: shadow, inside, bag,
  // paper, front panel, lettering.
  const top = foot - size * 0.42;
  canvas.add(
    `<ellipse cx="${x + size * 0.06}" cy="${foot}" rx="${w * 0.58}" ry="${size * 0.045}" fill="#1d120b" opacity=".5" ${canvas.blur(Math.round(size * 0.03))}/>`,
  );
  // The inside takes the box's deepest shade for its light and base tones too, so it looks unlit.
  canvas.part(`M${x - w * 0.46} ${top - size * 0.1}H${x + w * 0.46}L${x + w / 2} ${top + 20}H${x - w / 2}z`, { tone: { ...box, light: box.deep, base: box.deep }, edge: size * 0.02, gloss: 0 });
  // The bag's foot is below the opening, where the front panel painted later hides it.
  placeProduct(canvas, piece, x, top + size * 0.2, size * 1.1);
  let edge = `M${x - w * 0.49} ${top + size * 0.12}L${x - w * 0.47} ${top - size * 0.02}`;
  for (let i = 1; i <= 9; i += 1) {
    const px = x - w * 0.47 + (i / 9) * w * 0.94;
    // Odd points dip and even ones rise, and each third point sits a little higher still, so the
    // paper does not look like a regular zigzag. The ninth ends at the right side, 0.47 of the
    // width from the middle.
    edge += `L${px} ${top + (i % 2 ? size * 0.045 : -size * 0.035) - (i % 3 ? 0 : size * 0.02)}`;
  }
  // The paper's lower edge lies 0.12 of the size below the opening and the front panel begins at
  // 0.06, so the straight edge stays hidden.
  canvas.part(`${edge}L${x + w * 0.49} ${top + size * 0.12}z`, { tone: paper, edge: size * 0.025, gloss: 0.1 });
  canvas.part(`M${x - w / 2} ${top + size * 0.06}H${x + w / 2}V${foot}H${x - w / 2}z`, { tone: box, edge: size * 0.05, gloss: 0.3 });
  canvas.add(letter('CORVANE', { x, y: top + size * 0.275, size: size * 0.075, spacing: 0.3, fill: '#d9bb84' }));
}

function drawMeasure(canvas, x1, y1, x2, y2, text) {
  // A level line gets upright ticks; any other, the slanted depth line included, gets level ones.
  const flat = y1 === y2;
  const tick = flat ? `M${x1} ${y1 - 16}v32M${x2} ${y2 - 16}v32` : `M${x1 - 12} ${y1}h24M${x2 - 12} ${y2}h24`;
  const x = (x1 + x2) / 2;
  const y = (y1 + y2) / 2;
  // The white disc follows the line in the same drawing, so it interrupts it behind the letter.
  canvas.add(
    `<path d="M${x1} ${y1}L${x2} ${y2}${tick}" fill="none" stroke="#987a52" stroke-width="4"/><circle cx="${x}" cy="${y}" r="34" fill="#fff" stroke="#987a52" stroke-width="4"/>` +
      letter(text, { x, y: y + 14, size: 38, face: 'sans', fill: '#222222' }),
  );
}

/** Width, height and depth of a bag, and the drop of its handle. */
export function drawMeasures(canvas, w, h) {
  canvas.add(`<rect width="${w}" height="${h}" fill="#ffffff"/>`);
  const piece = { category: 'bags', shape: 'tote', colour: 'camel', material: 'smooth-leather', seed: 9 };
  placeProduct(canvas, piece, w / 2 - 40, h * 0.84, 1060);
  // These offsets are fitted by hand to a tote of size 1060 whose middle is 40 left of centre; the
  // width line shares that middle, (-370 + 290) / 2 = -40. Move or resize the bag and they must
  // change too.
  drawMeasure(canvas, w / 2 - 370, h * 0.93, w / 2 + 290, h * 0.93, 'W');
  drawMeasure(canvas, w / 2 - 440, h * 0.35, w / 2 - 440, h * 0.84, 'H');
  drawMeasure(canvas, w / 2 + 320, h * 0.87, w / 2 + 440, h * 0.74, 'D');
}

/** A long wallet, or a folded one, with its width and height. */
export function drawWallet(canvas, w, h, long) {
  canvas.add(`<rect width="${w}" height="${h}" fill="#ffffff"/>`);
  const tone = getTone(long ? 'burgundy' : 'chocolate');
  const material = long ? 'grained-leather' : 'smooth-leather';
  const half = long ? 400 : 270;
  const high = long ? 400 : 420;
  // The wallet sits 20 units right of centre because the height line takes up space on its left.
  const x = w / 2 + 20;
  const top = h * 0.42 - high / 2 + 20;
  const foot = top + high;
  // A rectangle with rounded corners, given by its four edges. `r` must not exceed half of either
  // side, or the outline crosses itself.
  const body = (left, right, y1, y2, r = 26) =>
    `M${left + r} ${y1}L${right - r} ${y1}Q${right} ${y1} ${right} ${y1 + r}L${right} ${y2 - r}Q${right} ${y2} ${right - r} ${y2}L${left + r} ${y2}Q${left} ${y2} ${left} ${y2 - r}L${left} ${y1 + r}Q${left} ${y1} ${left + r} ${y1}z`;
  canvas.add(
    `<path d="${body(x - half, x + half, top, foot)}" transform="translate(14 22)" fill="#3a2a1e" opacity=".3" ${canvas.blur(18)}/>`,
  );
  // The folded wallet shows a darker leaf behind, 12 units out to the right, so it must be painted
  // before the front.
  if (!long) {
    canvas.part(body(x - half + 10, x + half + 12, top + 8, foot - 6), { tone: { ...tone, base: tone.dark, light: tone.dark }, edge: 12, gloss: 0.1 });
  }
  canvas.part(body(x - half, x + half, top, foot), { tone, material, edge: 24 });
  // The stitches run 16 units inside the edge, with a smaller corner radius to follow the outline.
  canvas.stitch(body(x - half + 16, x + half - 16, top + 16, foot - 16, 18), tone, 9);
  if (long) {
    canvas.metal(`M${x - half + 40} ${top + 4}L${x + half - 30} ${top + 4}`, 13, 'gold');
    canvas.plate(`M${x + half - 44} ${top - 4}h26v74h-26z`, 'gold');
  }
  canvas.add(letter('CORVANE', { x, y: foot - 66, size: 30, spacing: 0.34, fill: mix(tone.shine, '#d9bb84', 0.7) }));
  // Both measures use the wallet's own edges, so they follow a change of its proportions.
  drawMeasure(canvas, x - half, foot + 110, x + half, foot + 110, 'W');
  drawMeasure(canvas, x - half - 90, top, x - half - 90, foot, 'H');
}
