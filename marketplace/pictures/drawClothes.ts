/*
 * Draws garments as layered vector shapes in a frame whose middle is x = 400. Many outlines are
 * written for the right half: flip mirrors a separate piece such as a sleeve or lapel, while
 * reverse walks a half outline back to its start so that both halves form one closed path. Sleeves
 * go down before the body and details after it, clipped to it or laid on top, and this order
 * decides what covers what. Variety comes from canvas.random, so the order of its calls shapes the
 * result as well.
 */
import type { Canvas } from './Canvas';
import type { DrawnLook } from './drawBags';
import type { Tone } from './tones';

/** The other half of a garment. The path may only hold absolute "x y" pairs. */
const flip = (d: string) =>
  d.replace(
    /(-?[\d.]+) (-?[\d.]+)/g,
    (_, x: string, y: string) => `${Math.round((800 - Number(x)) * 10) / 10} ${y}`,
  );

/** A garment has no floor to stand on: it hangs before the wall and shades it. */
function drawWallShadow(canvas: Canvas, d: string): void {
  // The shadow has to be added before the garment itself, which then covers all but the strip
  // showing to the right and below.
  canvas.add(
    `<path d="${d}" transform="translate(14 18)" fill="#3a2a1e" opacity=".2" ${canvas.blur(16)}/>`,
  );
}

function drawButton(canvas: Canvas, x: number, y: number, tone: Tone, r = 7): void {
  canvas.add(
    `<circle cx="${x + 1}" cy="${y + 2}" r="${r}" fill="#120c08" opacity=".4"/><circle cx="${x}" cy="${y}" r="${r}" fill="${tone.dark}" stroke="${tone.deep}"/><circle cx="${x}" cy="${y}" r="${r * 0.66}" fill="none" stroke="${tone.light}" stroke-width=".9" opacity=".7"/><circle cx="${x - 1.6}" cy="${y}" r="1" fill="${tone.deep}"/><circle cx="${x + 1.6}" cy="${y}" r="1" fill="${tone.deep}"/>`,
  );
}

/**
 * Spreads count pairs of dark and light streaks evenly across a garment. Here spread is the half
 * width at the top and foot the half width at the bottom, both around x = 400: with count 5,
 * spread 105 and foot 125 the first fold runs from x = 316 to 300 before its jitter. The streaks
 * are not clipped here, so callers wrap the call in canvas.within.
 */
function drawFolds(
  canvas: Canvas,
  from: number,
  to: number,
  spread: number,
  foot: number,
  count: number,
  look: DrawnLook,
): void {
  // A gloss set in the look wins, even 0, because ?? falls back only on null or undefined.
  const gloss = look.gloss ?? (look.material === 'silk' ? 0.8 : 0.25);
  for (let i = 0; i < count; i += 1) {
    const at = (i + 0.5) / count - 0.5 + (canvas.random.next() - 0.5) * 0.05;
    const x = 400 + at * 2 * spread;
    const end = 400 + at * 2 * foot;
    const start = from + canvas.random.int(0, 50);
    const d = `M${x.toFixed(1)} ${start}C${x.toFixed(1)} ${start + (to - start) * 0.4} ${end.toFixed(1)} ${start + (to - start) * 0.6} ${end.toFixed(1)} ${to}`;
    canvas.streak(d, look.tone.deep, 15, 0.26, 7);
    canvas.group(`transform="translate(-15 0)"`, () =>
      canvas.streak(d, look.tone.shine, 11, 0.08 + gloss * 0.26, 6),
    );
  }
}

/** Sleeves hang slightly away from the body; `cuff` is the height of the wrist. */
function drawSleeves(
  canvas: Canvas,
  look: DrawnLook,
  shoulder: number,
  cuff: number,
  width = 1,
): string[] {
  const drop = cuff - shoulder;
  // Only x values depend on width: it pushes the outer edge out and the inner cuff corner in. The
  // cuff spans 560 to 620 at width 1 and 556 to 632 at the knit's width 3.
  const right = `M514 ${shoulder - 8}C552 ${shoulder - 2} 574 ${shoulder + 26} ${583 + 2 * width} ${shoulder + 84}C${592 + 3 * width} ${shoulder + drop * 0.5} ${604 + 4 * width} ${shoulder + drop * 0.75} ${614 + 6 * width} ${cuff - 8}C600 ${cuff + 4} 580 ${cuff + 8} ${562 - 2 * width} ${cuff + 3}C550 ${cuff - 120} 540 ${shoulder + 210} 526 ${shoulder + 150}z`;
  const sleeves = [flip(right), right];
  // Both shadows go down before either sleeve, so neither can darken the cloth of the other.
  for (const sleeve of sleeves) {
    drawWallShadow(canvas, sleeve);
  }
  sleeves.forEach((sleeve, index) => {
    canvas.part(sleeve, { ...look, edge: 22 });
    // The streaks below are written for the right sleeve. Index 0 is the left one, so its paths
    // are flipped.
    const side = (d: string) => (index ? d : flip(d));
    canvas.within(sleeve, () => {
      canvas.streak(
        side(`M550 ${shoulder + 50}C566 ${shoulder + 160} 578 ${cuff - 120} 584 ${cuff - 20}`),
        look.tone.shine,
        15,
        0.16,
        8,
      );
      canvas.streak(
        side(
          `M544 ${shoulder + 194}C562 ${shoulder + 208} 582 ${shoulder + 202} 600 ${shoulder + 188}`,
        ),
        look.tone.deep,
        9,
        0.3,
        5,
      );
      canvas.streak(
        side(
          `M552 ${shoulder + 240}C570 ${shoulder + 250} 588 ${shoulder + 244} 604 ${shoulder + 230}`,
        ),
        look.tone.deep,
        8,
        0.24,
        5,
      );
    });
  });
  // The order is left, then right; drawShirt relies on it to place its cuff seams.
  return sleeves;
}

function drawDress(canvas: Canvas, look: DrawnLook): void {
  const { random } = canvas;
  const cut = random.int(0, 2);
  const hem = random.int(600, 720);
  const foot = random.int(112, 205);
  const waist = 352;
  const neck = random.int(0, 1);
  // Cut 0 has a lower bodice that hangs from thin straps rising to top - 58 = 110. The other cuts
  // run out to a shoulder, at x = 506 for cut 1 and 534 for cut 2, which has the cap sleeves.
  const top = cut === 0 ? 168 : 132;
  const dip = neck ? 250 : 190;
  if (cut === 2) {
    const cap = 'M500 130C544 140 574 178 588 240C572 256 552 262 530 262C520 232 504 214 480 210z';
    for (const sleeve of [flip(cap), cap]) {
      drawWallShadow(canvas, sleeve);
      canvas.part(sleeve, { ...look, edge: 16 });
    }
  }
  const shoulder =
    cut === 0
      ? `L452 ${top - 58}L462 ${top - 58}L478 ${top + 12}`
      : `L452 ${top - 2}L${cut === 2 ? 534 : 506} ${top + 20}`;
  // The half outline starts at the neckline and ends at the hem, both at x = 400. Those ends have
  // to stay on the centre line, otherwise the mirrored half would not join without a step.
  const right = `M400 ${dip}C424 ${dip - 8} 442 ${top + 40} 450 ${top}${shoulder}C490 ${top + 66} 496 ${top + 100} 494 ${top + 122}C482 300 470 330 466 ${waist}C478 400 ${400 + foot * 0.9} 470 ${400 + foot} ${hem}C${400 + foot * 0.5} ${hem + 16} 420 ${hem + 18} 400 ${hem + 18}`;
  const whole = `${right}${reverse(right)}z`;
  drawWallShadow(canvas, whole);
  // The inside of the back, in the dark tone. It reaches 20 below the neckline, and the dress
  // drawn afterwards covers that lower part, so it shows in the opening.
  canvas.part(
    `M349 ${top - 2}C370 ${top + 14} 430 ${top + 14} 451 ${top - 2}L470 ${dip + 20}H330z`,
    {
      tone: { ...look.tone, light: look.tone.dark, base: look.tone.dark },
      edge: 10,
      gloss: 0,
      outline: false,
    },
  );
  canvas.part(whole, { ...look, edge: 26 });
  canvas.within(whole, () => {
    // A wider hem gets more folds: foot 112 gives 5 and 205 gives 10. They run to hem + 20, just
    // past the lowest point of the outline at hem + 18, and the clip trims them.
    drawFolds(canvas, waist + 6, hem + 20, 62, foot * 0.96, Math.round(foot / 21), look);
    canvas.streak(`M352 ${top + 90}C364 260 372 310 368 ${waist}`, look.tone.shine, 20, 0.2, 10);
    canvas.streak(`M450 ${top + 100}C444 270 436 320 440 ${waist}`, look.tone.deep, 16, 0.26, 8);
  });
  if (random.chance(0.6)) {
    canvas.part(
      `M335 ${waist - 14}C370 ${waist - 4} 430 ${waist - 4} 465 ${waist - 14}L467 ${waist + 8}C430 ${waist + 18} 370 ${waist + 18} 333 ${waist + 8}z`,
      { ...look, edge: 6 },
    );
    if (random.chance(0.5)) {
      canvas.plate(`M388 ${waist - 12}h26v28h-26zM394 ${waist - 6}v16h14v-16z`, look.metal);
    }
  } else {
    canvas.seam(`M334 ${waist}Q400 ${waist + 12} 466 ${waist}`, look.tone);
  }
}

/** Runs the right half of an outline backwards down the left side. */
function reverse(right: string): string {
  // Pairs and command letters are read separately and matched up by count, so the outline may hold
  // only M, L and C with absolute "x y" pairs. An H or V would be skipped without notice.
  const numbers = (right.match(/-?[\d.]+ -?[\d.]+/g) ?? []).map(
    (pair) => pair.split(' ').map(Number) as [number, number],
  );
  const kinds = right.match(/[MLC]/g) ?? [];
  const segments: { kind: string; points: [number, number][] }[] = [];
  let at = 0;
  for (const kind of kinds) {
    const size = kind === 'C' ? 3 : 1;
    segments.push({ kind, points: numbers.slice(at, at + size) });
    at += size;
  }
  let d = '';
  // Walks from the last segment down to the second, drawing each towards the end point of the one
  // before it; a curve also swaps its two control points. "M400 140L452 122L508 137" returns "L348
  // 122L400 140". There is no M in the result, because it continues from where the right half
  // ended.
  for (let i = segments.length - 1; i > 0; i -= 1) {
    const { kind, points } = segments[i]!;
    const before = segments[i - 1]!.points.at(-1)!;
    const back = kind === 'C' ? [points[1]!, points[0]!, before] : [before];
    d += kind + back.map(([x, y]) => `${Math.round((800 - x) * 10) / 10} ${y}`).join(' ');
  }
  return d;
}

/**
 * Serves both blazer and coat, and hem alone decides the length: above 660 it counts as long, with
 * lower cuffs, folds, three rows of buttons and perhaps a belt. Body, front seam, lining, lapels
 * and buttons follow in that order, so that later layers overlap earlier ones.
 */
function drawJacket(canvas: Canvas, look: DrawnLook, hem: number, double: boolean): void {
  const { random } = canvas;
  const long = hem > 660;
  drawSleeves(canvas, look, 154, long ? 580 : 566);
  const right = `M400 140L452 122L508 137C526 142 536 156 537 178C532 230 534 290 540 330C530 390 534 ${hem - 200} ${long ? 570 : 552} ${hem - 12}C500 ${hem + 8} 440 ${hem + 8} 400 ${hem + 4}`;
  const whole = `${right}${reverse(right)}z`;
  // The height where the fronts meet. Lapel tips, lining and buttons are all measured from it, so
  // they move together: a short single-breasted jacket closes at 384 and has its first button at
  // 400.
  const close = long ? 320 : double ? 350 : 384;
  drawWallShadow(canvas, whole);
  canvas.part(whole, { ...look, edge: 26 });
  canvas.within(whole, () => {
    canvas.streak(`M300 200C312 300 316 360 306 ${hem - 60}`, look.tone.shine, 26, 0.15, 13);
    canvas.streak(`M504 210C496 320 492 380 506 ${hem - 20}`, look.tone.deep, 24, 0.26, 12);
    if (long) {
      drawFolds(canvas, 440, hem + 10, 110, 150, 5, look);
    }
  });
  const edge = double ? 446 : 404;
  canvas.seam(
    `M402 ${close - 4}L${edge} ${close + 22}C${edge + 2} ${close + 80} ${edge + 2} ${hem - 80} ${edge - (long ? 0 : 10)} ${hem + 4}`,
    look.tone,
    2.4,
  );
  // What shows in the opening: a silk lining at the back of the neck, a plain top below it.
  canvas.part(`M352 124C370 140 430 140 448 124L403 ${close}L398 ${close}z`, {
    tone: look.trim,
    edge: 14,
    gloss: 0.2,
    outline: false,
  });
  const collar = `M452 120C462 132 470 148 474 168L508 176L486 206L404 ${close + 4}C404 ${close - 60} 430 210 446 122z`;
  // The right lapel comes last and its tip reaches x = 404, past the centre, so it lies over the
  // left one.
  for (const lapel of [flip(collar), collar]) {
    canvas.add(
      `<path d="${lapel}" transform="translate(2 7)" fill="#120a06" opacity=".34" ${canvas.blur(5)}/>`,
    );
    canvas.part(lapel, { ...look, edge: 9 });
  }
  canvas.seam('M474 168L442 178', look.tone);
  canvas.seam('M326 168L358 178', look.tone);
  const buttons = double
    ? [close + 44, close + 100, ...(long ? [close + 156] : [])]
    : long
      ? [close + 20, close + 80, close + 140]
      : [close + 16, ...(random.chance(0.6) ? [close + 66] : [])];
  const buttonTone = random.chance(0.25) ? { ...look.trim } : look.tone;
  for (const y of buttons) {
    // A double-breasted front gets two columns, at 428 and 372, equally far from the centre; a
    // single row sits at 396.
    drawButton(canvas, double ? edge - 18 : edge - 8, y, buttonTone, 8);
    if (double) {
      drawButton(canvas, 372, y, buttonTone, 8);
    }
  }
  const pocket = long ? hem - 210 : hem - 108;
  for (const flap of [`M462 ${pocket}L538 ${pocket - 6}L540 ${pocket + 20}L464 ${pocket + 26}z`]) {
    canvas.part(flap, { ...look, edge: 6 });
    canvas.part(flip(flap), { ...look, edge: 6 });
  }
  if (!long) {
    canvas.seam('M466 256L514 250', look.tone, 3);
  }
  if (long && random.chance(0.6)) {
    canvas.part('M264 398C340 412 460 412 536 398L538 430C460 444 340 444 262 430z', {
      ...look,
      edge: 8,
    });
    canvas.plate(
      'M380 400h42v42h-42zM389 409v24h24v-24z',
      random.chance(0.5) ? 'black' : look.metal,
    );
  }
}

function drawShirt(canvas: Canvas, look: DrawnLook): void {
  const { random } = canvas;
  const cuff = 560;
  const sleeves = drawSleeves(canvas, look, 158, cuff);
  sleeves.forEach((sleeve, index) => {
    const side = (d: string) => (index ? d : flip(d));
    canvas.within(sleeve, () => canvas.seam(side(`M544 ${cuff - 44}L640 ${cuff - 56}`), look.tone));
  });
  const right =
    'M400 158L448 130L508 143C526 148 535 160 535 182C530 230 532 290 538 330C532 400 536 470 546 580C530 610 480 632 400 634';
  const whole = `${right}${reverse(right)}z`;
  drawWallShadow(canvas, whole);
  canvas.part(whole, { ...look, edge: 26 });
  canvas.within(whole, () => {
    drawFolds(canvas, 250, 640, 105, 125, 5, look);
    if (random.chance(0.3)) {
      for (let x = 262; x < 546; x += 15) {
        canvas.add(
          `<path d="M${x} 120V650" stroke="${look.trim.base}" stroke-width="2" opacity=".34"/>`,
        );
      }
    }
  });
  canvas.part('M386 160H414V634H386z', { ...look, edge: 5 });
  for (let y = 214; y < 610; y += 64) {
    drawButton(canvas, 400, y, { ...look.trim, dark: '#e9e4da', deep: '#8f877c' }, 5);
  }
  canvas.part('M352 128C370 146 430 146 448 128L446 150L400 176L354 150z', {
    tone: { ...look.tone, base: look.tone.dark },
    edge: 8,
    outline: false,
  });
  const collar = 'M450 122C462 134 468 148 470 160L436 208L400 166C424 158 442 142 450 122z';
  for (const wing of [flip(collar), collar]) {
    canvas.add(
      `<path d="${wing}" transform="translate(1 5)" fill="#120a06" opacity=".28" ${canvas.blur(4)}/>`,
    );
    canvas.part(wing, { ...look, edge: 7 });
  }
  if (random.chance(0.55)) {
    canvas.part('M446 262H510V324L478 338L446 324z', { ...look, edge: 5 });
  }
}

function drawKnit(canvas: Canvas, look: DrawnLook): void {
  const { random } = canvas;
  const roll = random.chance(0.4);
  const cable = random.chance(0.4);
  const { tone } = look;
  // The overrides have to follow the spread, or a material or gloss from the look would win.
  const wool = { ...look, material: undefined, gloss: 0.06 };
  // The key contains tone.deep because that colour is written into the pattern. The replace
  // shortens padded decimals, such as 3.500 to 3.5 and 1.600 to 1.6.
  const stitches = canvas.define(`knit${tone.deep}`, (id) =>
    `<pattern id="${id}" width="11" height="10" patternUnits="userSpaceOnUse"><path d="M1 1L5.5 7L10 1" fill="none" stroke="${tone.deep}" stroke-width="2" opacity=".3"/><path d="M1 3.500L5.500 9.500L10 3.500" fill="none" stroke="${tone.shine}" stroke-width="1.600" opacity=".26"/></pattern>`.replace(
      /(\.\d)00/g,
      '$1',
    ),
  );
  const knit = (d: string) => canvas.add(`<path d="${d}" fill="url(#${stitches})"/>`);
  // The range from and to should reach past both sides of the path, since the lines are clipped to
  // it. It is not mirrored along with the path, so the left cuff passes its own 160 to 256.
  const rib = (d: string, from: number, to: number, top: number, bottom: number) => {
    canvas.part(d, { ...wool, edge: 8 });
    canvas.within(d, () => {
      for (let x = from; x < to; x += 9) {
        canvas.add(
          `<path d="M${x} ${top}V${bottom}" stroke="${tone.deep}" stroke-width="3" opacity=".26"/>`,
        );
      }
    });
  };
  const sleeves = drawSleeves(canvas, wool, 166, 540, 3);
  sleeves.forEach(knit);
  for (const cuff of ['M548 496L630 486L636 534C612 548 580 550 554 544z']) {
    rib(cuff, 546, 640, 476, 560);
    rib(flip(cuff), 160, 256, 476, 560);
  }
  const right =
    'M400 172C424 168 444 154 452 138L506 149C526 155 537 168 537 190C532 230 534 290 542 340C540 420 544 500 546 570C500 582 440 584 400 584';
  const whole = `${right}${reverse(right)}z`;
  drawWallShadow(canvas, whole);
  canvas.part(whole, { ...wool, edge: 32 });
  knit(whole);
  canvas.within(whole, () => {
    if (cable) {
      for (const x of [318, 400, 482]) {
        // Two strands, each the mirror of the other about x, swap sides every 120 units and so
        // read as a plait.
        canvas.tube(
          `M${x - 9} 170C${x + 30} 210 ${x - 30} 250 ${x + 9} 290S${x - 30} 370 ${x + 9} 410S${x - 30} 490 ${x + 9} 530`,
          15,
          tone,
          0.1,
        );
        canvas.tube(
          `M${x + 9} 170C${x - 30} 210 ${x + 30} 250 ${x - 9} 290S${x + 30} 370 ${x - 9} 410S${x + 30} 490 ${x - 9} 530`,
          15,
          tone,
          0.1,
        );
      }
    } else {
      canvas.streak('M330 240C340 340 330 440 322 540', tone.shine, 28, 0.14, 14);
      canvas.streak('M490 300C476 380 484 470 500 560', tone.deep, 22, 0.2, 12);
    }
  });
  rib('M254 562C330 582 470 582 546 562L542 606C470 622 330 622 258 606z', 256, 548, 550, 630);
  if (roll) {
    canvas.part('M344 140H456L440 184H360z', {
      ...wool,
      tone: { ...tone, base: tone.dark, light: tone.dark },
      outline: false,
    });
    rib(
      'M344 142C340 112 350 92 362 88C386 98 414 98 438 88C450 92 460 112 456 142C440 172 360 172 344 142z',
      344,
      460,
      80,
      180,
    );
  } else {
    canvas.part('M352 136C370 156 430 156 448 136L446 158C430 172 370 172 354 158z', {
      tone: { ...tone, base: tone.deep, light: tone.deep },
      edge: 8,
      gloss: 0,
      outline: false,
    });
    canvas.tube('M349 138C356 182 444 182 451 138', 17, tone, 0.1);
  }
}

export const clothesDrawers = {
  dress: drawDress,
  // Arguments are evaluated left to right, so the hem is drawn from random before the
  // double-breasted choice. A hem of 570 to 610 stays below the 660 that would make the jacket
  // long.
  blazer: (canvas: Canvas, look: DrawnLook) =>
    drawJacket(canvas, look, canvas.random.int(570, 610), canvas.random.chance(0.35)),
  // The shift of 64 keeps the scaled coat centred: 400 * .84 + 64 = 400.
  coat: (canvas: Canvas, look: DrawnLook) => {
    // A long coat is narrower in the frame than a jacket.
    canvas.group('transform="translate(64 -16) scale(.84 1)"', () =>
      drawJacket(canvas, look, canvas.random.int(720, 770), canvas.random.chance(0.5)),
    );
  },
  shirt: drawShirt,
  knit: drawKnit,
};
