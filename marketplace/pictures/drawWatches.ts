/*
 * Draws a watch from the front, centred at 400, 400 on the stage, in one of three kinds that share
 * a single routine. drawWatch makes the choices and paints from the bottom up: strap, shadow, lugs
 * and crown, case, dial, marks, hands and last the reflection of the glass. Case, rim and dial are
 * one outline at different sizes, so a change of outline carries through all of them. The random
 * choices come from one source in a fixed order, and an added or moved one alters the later
 * details of a seed.
 */
import type { Canvas } from './Canvas';
import type { DrawnLook } from './drawBags';
import { METALS, buildTone } from './tones';

/**
 * Any dial can meet any metal, so ink, marks and hands are chosen by the brightness of the dial
 * picked here.
 */
const DIALS = [
  '#f5f1e8',
  '#14161b',
  '#1d2f52',
  '#20443a',
  '#e9e4dc',
  '#6d1c26',
  '#c9ccd0',
] as const;

/**
 * `half` is half the strap's width at the case, and `caseHalf` half the height of the case. The
 * loop paints the piece above the watch and then the one below.
 */
function drawStrap(
  canvas: Canvas,
  look: DrawnLook,
  half: number,
  caseHalf: number,
  bracelet: boolean,
): void {
  const foot = half * 0.8;
  for (const side of [-1, 1]) {
    // The strap begins 12 inside the case, which is painted later and hides the join. It ends at
    // 48 and 752, and drawStill uses the latter as the foot of a watch.
    const near = 400 + side * (caseHalf - 12);
    const far = 400 + side * 352;
    const d = `M${400 - half} ${near}L${400 - foot} ${far}Q400 ${far + side * 6} ${400 + foot} ${far}L${400 + half} ${near}z`;
    canvas.add(
      `<path d="${d}" transform="translate(13 16)" fill="#3a2a1e" opacity=".26" ${canvas.blur(12)}/>`,
    );
    if (!bracelet) {
      canvas.part(d, { ...look, edge: 15 });
      canvas.stitch(
        `M${400 - half + 9} ${near + side * 12}L${400 - foot + 9} ${far}M${400 + half - 9} ${near + side * 12}L${400 + foot - 9} ${far}`,
        look.tone,
      );
      continue;
    }
    canvas.part(d, { tone: METALS[look.metal], edge: 13, gloss: 0.9 });
    const step = 27;
    const tone = METALS[look.metal];
    // Whole links that fit, with one more drawn by the loop to fill the rest. A case half of 140
    // gives near = 528 and 224 / 27, so count is 8 and nine links are drawn, the last cut off at
    // the strap's end. Count must not be 0, since the width below divides by it.
    const count = Math.floor(Math.abs(far - near) / step);
    canvas.within(d, () => {
      for (let i = 0; i <= count; i += 1) {
        const y = near + side * i * step;
        const w = half - ((half - foot) * i) / count;
        // The upper piece is built upwards, so there `y` is the lower edge of a link and its top
        // lies one step higher.
        const top = side < 0 ? y - step : y;
        const shiny = canvas.linear(
          [
            [0, tone.dark],
            [0.25, tone.light],
            [0.5, tone.shine],
            [0.75, tone.light],
            [1, tone.dark],
          ],
          'x1="0" y1="0" x2="0" y2="1"',
        );
        canvas.add(
          `<rect x="${(400 - w * 0.42).toFixed(1)}" y="${top + 1}" width="${(w * 0.84).toFixed(1)}" height="${step - 2}" rx="4" fill="${shiny}" stroke="${tone.deep}" stroke-width="1.2"/>`,
        );
        // The middle links take 84% of the width. These lines mark the joints of the narrow links
        // on both sides, and the pale line just below gives each joint a lit edge.
        canvas.add(
          `<path d="M${400 - half} ${top + step / 2}H${(400 - w * 0.42).toFixed(1)}M${(400 + w * 0.42).toFixed(1)} ${top + step / 2}H${400 + half}" stroke="${tone.deep}" stroke-width="2.4" opacity=".75"/>`,
        );
        canvas.add(
          `<path d="M${400 - half} ${top + step / 2 + 2.4}H${(400 - w * 0.42).toFixed(1)}M${(400 + w * 0.42).toFixed(1)} ${top + step / 2 + 2.4}H${400 + half}" stroke="${tone.shine}" stroke-width="1.6" opacity=".6"/>`,
        );
      }
      canvas.streak(`M${400 - half + 4} ${near}L${400 - foot + 4} ${far}`, tone.deep, 14, 0.4, 7);
      canvas.streak(`M${400 + half - 4} ${near}L${400 + foot - 4} ${far}`, tone.deep, 16, 0.5, 7);
    });
  }
}

/**
 * Angles run clockwise in degrees from twelve o'clock, hence the 90 taken off. The result is a
 * pair ready for an SVG path: polar(90, 100) gives "500.0 400.0".
 */
const polar = (angle: number, r: number) => {
  const a = ((angle - 90) * Math.PI) / 180;
  return `${(400 + Math.cos(a) * r).toFixed(1)} ${(400 + Math.sin(a) * r).toFixed(1)}`;
};

/** Ten past ten, as every shop window shows it: the hands frame the maker's name. */
function drawHands(canvas: Canvas, r: number, colour: string, second: boolean): void {
  // Each hand reaches a tenth of `r` past the centre on the far side, and its shadow is painted
  // first, moved by 2 and 4.
  const hand = (angle: number, length: number, width: number) =>
    `<path d="M${polar(angle + 180, r * 0.1)}L${polar(angle, length)}" transform="translate(2 4)" stroke="#000" stroke-width="${width}" stroke-linecap="round" opacity=".3"/><path d="M${polar(angle + 180, r * 0.1)}L${polar(angle, length)}" stroke="${colour}" stroke-width="${width}" stroke-linecap="round"/>`;
  // 54 degrees is nine minutes, and the hour hand at 304 stands just past the ten at 300, as it
  // does at that time.
  canvas.add(hand(304, r * 0.52, 7) + hand(54, r * 0.78, 5.2));
  if (second) {
    canvas.add(hand(188, r * 0.8, 1.6));
  }
  canvas.add(
    `<circle cx="400" cy="400" r="6.500" fill="${colour}"/><circle cx="400" cy="400" r="2.200" fill="#2b2620"/>`
      .replace('6.500', '6.5')
      .replace('2.200', '2.2'),
  );
}

function drawWatch(
  canvas: Canvas,
  look: DrawnLook,
  kind: 'round' | 'square' | 'chronograph',
): void {
  const { random } = canvas;
  const tone = METALS[look.metal];
  // A metal or ceramic case gets a bracelet, as does a look without material. The chance is asked
  // only for a chronograph of another material, so other watches use up no random number here.
  const bracelet =
    !look.material ||
    ['steel', 'gold', 'platinum', 'ceramic'].includes(look.material) ||
    (kind === 'chronograph' && random.chance(0.5));
  const dial = random.pick(DIALS);
  const dialTone = buildTone(dial);
  const ink = dialTone.brightness > 0.5 ? '#2a2521' : '#f3ece0';
  // Pale silver marks would be lost on a bright dial, so that pair gets dark grey; otherwise the
  // marks take the light tone of the metal.
  const marks = dialTone.brightness > 0.5 && look.metal === 'silver' ? '#3a3f47' : tone.light;
  // Half the width of the watch without its outer case. The rings below are this number plus or
  // minus a few units.
  const r = kind === 'square' ? 122 : random.int(134, 148);
  // A rectangle with rounded corners, `h` being half its width; its height is 1.14 times as much.
  const square = (h: number, corner: number, tall = 1.14) =>
    `M${400 - h + corner} ${400 - h * tall}H${400 + h - corner}Q${400 + h} ${400 - h * tall} ${400 + h} ${400 - h * tall + corner}V${400 + h * tall - corner}Q${400 + h} ${400 + h * tall} ${400 + h - corner} ${400 + h * tall}H${400 - h + corner}Q${400 - h} ${400 + h * tall} ${400 - h} ${400 + h * tall - corner}V${400 - h * tall + corner}Q${400 - h} ${400 - h * tall} ${400 - h + corner} ${400 - h * tall}z`;
  // The arc stops at 399.9, because one that ends exactly where it starts would not be drawn.
  const disc = (h: number) => `M400 ${400 - h}A${h} ${h} 0 1 1 399.9 ${400 - h}z`;
  const outline = kind === 'square' ? (h: number) => square(h, 24) : disc;

  drawStrap(canvas, look, kind === 'square' ? 78 : 74, kind === 'square' ? r * 1.14 : r, bracelet);
  canvas.add(
    `<path d="${outline(r + 14)}" transform="translate(13 18)" fill="#2a1b10" opacity=".34" ${canvas.blur(12)}/>`,
  );
  // Four lugs at the corners. They start inside the case, which covers their inner ends when it is
  // painted over them.
  for (const side of [-1, 1]) {
    for (const x of [-1, 1]) {
      canvas.tube(
        `M${400 + x * 84} ${400 + side * (r - 20)}L${400 + x * 82} ${400 + side * (r + (kind === 'square' ? 34 : 20))}`,
        24,
        tone,
        1,
      );
    }
  }
  canvas.plate(`M${400 + r + 8} 386h20v28h-20z`, look.metal);
  if (kind === 'chronograph') {
    // Two pushers, 28 degrees above and below the crown at 90.
    for (const angle of [62, 118]) {
      canvas.tube(`M${polar(angle, r + 4)}L${polar(angle, r + 26)}`, 17, tone, 1);
    }
  }
  const steel = canvas.linear([
    [0, tone.shine],
    [0.2, tone.base],
    [0.42, tone.light],
    [0.58, tone.dark],
    [0.8, tone.light],
    [1, tone.dark],
  ]);
  canvas.add(`<path d="${outline(r + 14)}" fill="${steel}" stroke="${tone.deep}"/>`);
  const turned = canvas.linear([
    [0, tone.dark],
    [0.3, tone.light],
    [0.6, tone.base],
    [1, tone.shine],
  ]);
  canvas.add(
    `<path d="${outline(r + 4)}" fill="${turned}" stroke="${tone.deep}" stroke-width=".8"/>`,
  );
  // Half the width of the dial. A ring with minute marks takes up more of the rim: with r = 140
  // the dial shrinks from 134 to 122.
  let face = r - 6;
  if (kind === 'chronograph' || (kind === 'round' && random.chance(0.3))) {
    const ring = random.chance(0.6) ? '#17181b' : dialTone.dark;
    canvas.add(`<path d="${disc(r + 2)}" fill="${ring}"/>`);
    // One mark every 6 degrees. Every fifth has no remainder and becomes the longer, thicker one.
    for (let i = 0; i < 60; i += 1) {
      canvas.add(
        `<path d="M${polar(i * 6, r - 2)}L${polar(i * 6, r - (i % 5 ? 7 : 14))}" stroke="#efe8da" stroke-width="${i % 5 ? 1 : 2.6}" opacity=".85"/>`,
      );
    }
    face = r - 18;
  }
  const ground = canvas.radial(
    [
      [0, dialTone.light],
      [0.55, dialTone.base],
      [1, dialTone.dark],
    ],
    'cx=".4" cy=".32" r=".85"',
  );
  canvas.add(
    `<path d="${outline(face)}" fill="${ground}" stroke="${tone.deep}" stroke-width="1.6"/>`,
  );
  // The sunburst of a brushed dial.
  canvas.within(outline(face), () => {
    // Twelve rays, 11 degrees wide and 30 apart, with four strengths that repeat three times
    // around. They reach 230, beyond any dial drawn here, and are cut to its outline.
    for (let i = 0; i < 12; i += 1) {
      canvas.add(
        `<path d="M400 400L${polar(i * 30, 230)}L${polar(i * 30 + 11, 230)}z" fill="#fff" opacity="${[0.07, 0.02, 0.1, 0.03][i % 4]}"/>`,
      );
    }
  });
  if (kind === 'chronograph') {
    for (const [x, y] of [
      [-46, 2],
      [46, 2],
      [0, 48],
    ] as const) {
      // The small dials scale with the face but their centres don't: a face of 122 gives a radius
      // of 30.5.
      const s = face * 0.25;
      canvas.add(
        `<circle cx="${400 + x}" cy="${400 + y}" r="${s}" fill="${dialTone.dark}" stroke="${marks}" stroke-width="1.600"/>`.replace(
          '1.600',
          '1.6',
        ),
      );
      for (let i = 0; i < 12; i += 1) {
        const a = (i / 6) * Math.PI;
        canvas.add(
          `<path d="M${(400 + x + Math.cos(a) * s * 0.72).toFixed(1)} ${(400 + y + Math.sin(a) * s * 0.72).toFixed(1)}L${(400 + x + Math.cos(a) * s * 0.9).toFixed(1)} ${(400 + y + Math.sin(a) * s * 0.9).toFixed(1)}" stroke="${ink}" stroke-width="1.1" opacity=".8"/>`,
        );
      }
      canvas.add(
        `<path d="M${400 + x} ${400 + y}l${s * 0.4} ${-s * 0.6}" stroke="${marks}" stroke-width="2" stroke-linecap="round"/>`,
      );
    }
  }
  const roman = kind === 'square' && random.chance(0.6);
  for (let i = 0; i < 12; i += 1) {
    const angle = i * 30;
    if (kind === 'square') {
      const a = ((angle - 90) * Math.PI) / 180;
      // The distance from the centre to a rectangle 16 inside the dial, in the direction of the
      // mark: the nearer of the side and the top or bottom. With face = 116 it is 100 at three
      // o'clock, 114 at twelve and about 132 at one. Where a divisor is zero that term becomes
      // infinite and the other one wins.
      const reach = Math.min(
        Math.abs((face - 16) / Math.cos(a)),
        Math.abs(((face - 16) * 1.14) / Math.sin(a)),
      );
      canvas.add(
        `<path d="M${polar(angle, reach)}L${polar(angle, reach * (roman ? 0.8 : 0.88))}" stroke="${roman ? ink : marks}" stroke-width="${roman ? (i % 3 ? 5 : 8) : 4}"/>`,
      );
    } else {
      // The dark bar is one unit longer at each end and wider than the mark on it, which leaves a
      // thin rim. Twelve, three, six and nine are longer and thicker.
      canvas.add(
        `<path d="M${polar(angle, face - 9)}L${polar(angle, face - (i % 3 ? 24 : 32))}" stroke="${tone.deep}" stroke-width="${i % 3 ? 5.4 : 8}" opacity=".6"/><path d="M${polar(angle, face - 10)}L${polar(angle, face - (i % 3 ? 23 : 31))}" stroke="${marks}" stroke-width="${i % 3 ? 3.6 : 6}"/>`,
      );
    }
  }
  canvas.add(
    `<path d="M382 ${400 - face * 0.4}h36M389 ${400 - face * 0.4 + 7}h22" stroke="${ink}" stroke-width="2.4" opacity=".6"/>`,
  );
  // A date window beside three o'clock, for round watches only.
  if (kind === 'round' && random.chance(0.6)) {
    canvas.add(
      `<path d="M${400 + face - 52} 390h22v20h-22z" fill="#f8f5ee" stroke="${marks}" stroke-width="1.6"/><path d="M${400 + face - 45} 400h8" stroke="#2a2521" stroke-width="6"/>`,
    );
  }
  drawHands(canvas, face, dialTone.brightness > 0.5 ? '#33302c' : marks, kind !== 'square');
  // The reflection lies over the hands as well, so it has to stay the last thing painted.
  canvas.within(outline(face), () => {
    canvas.add(
      `<path d="M250 240L380 240L300 560L170 560z" fill="#fff" opacity=".09"/><path d="M400 240L420 240L340 560L320 560z" fill="#fff" opacity=".07"/>`,
    );
  });
}

/**
 * drawStill merges these into its table, where the keys must match the picture shapes.
 */
export const watchDrawers = {
  round: (canvas: Canvas, look: DrawnLook) => drawWatch(canvas, look, 'round'),
  square: (canvas: Canvas, look: DrawnLook) => drawWatch(canvas, look, 'square'),
  chronograph: (canvas: Canvas, look: DrawnLook) => drawWatch(canvas, look, 'chronograph'),
};
