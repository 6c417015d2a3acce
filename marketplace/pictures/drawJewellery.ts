/*
 * Draws jewellery from metal strokes, plates, chains, gems and pearls, around a centre line at x =
 * 400. The piece functions first pick a stone and a style, then lay shadows, metal and stones from
 * back to front. Stones that follow a necklace or bracelet get their places from getCurvePoint,
 * which is given the left half only; the right half is mirrored with 800 - x. The curve numbers
 * repeat those in the path strings, so the two have to be changed together.
 */
import type { Canvas } from './Canvas';
import type { DrawnLook } from './drawBags';
import { METALS } from './tones';

/**
 * The clear stone is listed three times to weight the choice: it fills 3 of the 7 places.
 */
const STONES = [
  '#f4f8fb',
  '#f4f8fb',
  '#f4f8fb',
  '#2f5fa8',
  '#1f7a55',
  '#b3202f',
  '#e8b7c0',
] as const;

type Curve = readonly [number, number, number, number, number, number, number, number];

/**
 * Gives the point on a cubic Bézier curve for t from 0 (start) to 1 (end), rounded to a tenth. At
 * t = 0.5 the four points weigh 1/8, 3/8, 3/8 and 1/8; the left half of the necklace line then
 * gives 279.3, 372.8.
 */
function getCurvePoint([ax, ay, bx, by, cx, cy, dx, dy]: Curve, t: number): [number, number] {
  const u = 1 - t;
  const along = (a: number, b: number, c: number, d: number) =>
    Math.round((u ** 3 * a + 3 * u * u * t * b + 3 * u * t * t * c + t ** 3 * d) * 10) / 10;
  return [along(ax, bx, cx, dx), along(ay, by, cy, dy)];
}

/** A brilliant cut from above: facets that alternate between light and dark around a table. */
function drawGem(canvas: Canvas, x: number, y: number, r: number, colour: string): void {
  // Strings compare by value, so all three clear entries match.
  const clear = colour === STONES[0];
  const dark = clear ? '#5f7385' : '#0b0b18';
  const at = (angle: number, radius: number) =>
    `${(x + Math.cos(angle) * radius).toFixed(1)} ${(y + Math.sin(angle) * radius).toFixed(1)}`;
  let facets = '';
  const count = 16;
  for (let i = 0; i < count; i += 1) {
    const a = (i / count) * Math.PI * 2;
    const b = ((i + 1) / count) * Math.PI * 2;
    // This peaks near 228 degrees, which is the upper left because y grows downwards. White facets
    // are strongest there and dark ones faintest, so the light seems to come from one side.
    const lit = Math.cos(a + 2.3) * 0.5 + 0.5;
    const shade = i % 2 ? 0.12 + lit * 0.5 : 0.05;
    facets += `<path d="M${at(a, r)}L${at(b, r)}L${at((a + b) / 2, r * 0.55)}z" fill="${i % 2 ? '#ffffff' : dark}" opacity="${(i % 2 ? shade + 0.2 : 0.3 - lit * 0.14).toFixed(2)}"/>`;
    // The inner facets vary by arithmetic: (i * 7) % 5 moves the opacity between 0.10 and 0.46. A
    // gem thus uses up no random draws, and the number of stones has no effect on later choices.
    facets += `<path d="M${at(a, r * 0.56)}L${at(b, r * 0.56)}L${x} ${y}z" fill="${(i + 1) % 3 ? '#ffffff' : dark}" opacity="${(0.1 + ((i * 7) % 5) * 0.09).toFixed(2)}"/>`;
  }
  const fill = canvas.linear([
    [0, clear ? '#ffffff' : colour],
    [0.6, clear ? '#dfe9f0' : colour],
    [1, clear ? '#9fb2c0' : dark],
  ]);
  canvas.add(
    `<circle cx="${x + r * 0.1}" cy="${y + r * 0.24}" r="${r}" fill="#1a0f08" opacity=".3" ${canvas.blur(Math.max(1.5, Math.round(r * 0.12)))}/>` +
      `<circle cx="${x}" cy="${y}" r="${r}" fill="${fill}" stroke="${dark}" stroke-width=".8"/>${facets}` +
      `<path d="M${x - r * 0.36} ${y - r * 0.62}l${r * 0.08} ${r * 0.26} ${r * 0.26} ${r * 0.08} ${-r * 0.26} ${r * 0.08} ${-r * 0.08} ${r * 0.26} ${-r * 0.08} ${-r * 0.26} ${-r * 0.26} ${-r * 0.08} ${r * 0.26} ${-r * 0.08}z" fill="#fff" opacity=".95"/>`,
  );
}

function drawPearl(canvas: Canvas, x: number, y: number, r: number): void {
  const fill = canvas.radial(
    [
      [0, '#ffffff'],
      [0.35, '#f6efe6'],
      [0.75, '#dccdbd'],
      [1, '#a99684'],
    ],
    'cx=".36" cy=".32" r=".75"',
  );
  canvas.add(
    `<ellipse cx="${x + r * 0.15}" cy="${y + r * 0.3}" rx="${r}" ry="${r}" fill="#1a0f08" opacity=".25" ${canvas.blur(Math.max(2, Math.round(r * 0.16)))}/><circle cx="${x}" cy="${y}" r="${r}" fill="${fill}"/>`,
  );
}

function drawRing(canvas: Canvas, look: DrawnLook): void {
  const { random } = canvas;
  const stone = random.pick(STONES);
  const style = random.int(0, 3);
  const band = random.int(18, 30);
  canvas.add(
    `<ellipse cx="416" cy="612" rx="150" ry="16" fill="#21150d" opacity=".42" ${canvas.blur(9)}/>`,
  );
  canvas.metal(
    'M400 340C300 340 268 420 268 470C268 550 330 602 400 602C470 602 532 550 532 470C532 420 500 340 400 340z',
    band,
    look.metal,
  );
  canvas.streak('M300 400C276 450 284 520 320 560', '#ffffff', 5, 0.8, 1.6);
  if (style === 0) {
    canvas.plate('M362 330L378 282H422L438 330L414 350H386z', look.metal);
    drawGem(canvas, 400, 266, random.int(48, 62), stone);
    // The claws come after the gem so that they grip over its edge.
    for (const x of [-38, 38]) {
      canvas.metal(`M${400 + x} 306L${400 + x * 0.9} 232`, 6, look.metal);
    }
  } else if (style === 1) {
    // Listed from the outside in, so the large middle stone overlaps its neighbours.
    for (const [x, y, r] of [
      [322, 356, 21],
      [478, 356, 21],
      [354, 326, 30],
      [446, 326, 30],
      [400, 304, 42],
    ] as const) {
      drawGem(canvas, x, y, r, stone);
    }
  } else if (style === 2) {
    canvas.plate(
      'M340 300C340 276 366 264 400 264C434 264 460 276 460 300V336C460 356 434 364 400 364C366 364 340 356 340 336z',
      look.metal,
    );
    canvas.add(
      `<path d="M372 314h56M400 290v48" stroke="${METALS[look.metal].deep}" stroke-width="2.4" opacity=".6"/>`,
    );
  } else {
    for (let i = -5; i <= 5; i += 1) {
      // Eleven stones spread up to 1.05 radians to each side of the top, where i = 0 gives 400,
      // 339, right on the band.
      const angle = (i / 5) * 1.05 - Math.PI / 2;
      drawGem(canvas, 400 + Math.cos(angle) * 133, 470 + Math.sin(angle) * 131, 12.5, stone);
    }
  }
}

function drawNecklace(canvas: Canvas, look: DrawnLook): void {
  const { random } = canvas;
  const stone = random.pick(STONES);
  const style = random.int(0, 3);
  const line = 'M196 96C216 330 330 470 400 486C470 470 584 330 604 96';
  canvas.add(
    `<path d="${line}" transform="translate(12 16)" fill="none" stroke="#3a2a1e" stroke-width="9" opacity=".22" ${canvas.blur(7)}/>`,
  );
  if (style === 0) {
    // Steps of 1/17 give 18 points. The limit 1.0001 leaves room for rounding in the repeated
    // addition, or the last pearl could be lost. That pearl lies on the centre line and is drawn
    // once, since its mirror image would fall on the same spot: 35 pearls in all.
    for (let t = 0; t <= 1.0001; t += 1 / 17) {
      const [x, y] = getCurvePoint([196, 96, 216, 330, 330, 470, 400, 486], t);
      const r = 13 + t * 8;
      drawPearl(canvas, x, y, r);
      if (t < 0.999) {
        drawPearl(canvas, 800 - x, y, r);
      }
    }
    return;
  }
  canvas.chain(line, random.int(8, 17), look.metal);
  canvas.metal('M400 484v22', 6, look.metal);
  if (style === 1) {
    // The arc ends .1 beside its start because SVG leaves out an arc whose two ends are the same
    // point.
    canvas.plate('M400 506a54 54 0 1 0 .1 0z', look.metal);
    canvas.add(
      `<circle cx="400" cy="560" r="43" fill="none" stroke="${METALS[look.metal].deep}" stroke-width="1.500" opacity=".6"/>`.replace(
        '500',
        '5',
      ),
    );
    drawGem(canvas, 400, 560, 19, stone);
  } else if (style === 2) {
    canvas.plate(
      'M400 504C436 546 448 572 448 594A48 48 0 0 1 352 594C352 572 364 546 400 504z',
      look.metal,
    );
    drawGem(canvas, 400, 592, 33, stone);
  } else {
    canvas.plate('M330 504h140a9 9 0 0 1 0 18h-140a9 9 0 0 1 0-18z', look.metal);
    for (let i = -3; i <= 3; i += 1) {
      drawGem(canvas, 400 + i * 20, 513, 7.5, stone);
    }
  }
}

function drawBracelet(canvas: Canvas, look: DrawnLook): void {
  const { random } = canvas;
  const stone = random.pick(STONES);
  const style = random.int(0, 2);
  const back = 'M178 426C190 338 300 296 400 296C500 296 610 338 622 426';
  const front = 'M178 426C186 526 300 572 400 572C500 572 614 526 622 426';
  /** A place on the front half, from its left end (0) to its right end (1). */
  const at = (share: number): [number, number] => {
    // Folds the share onto the left half: 0.25 and 0.75 both give t = 0.5, and the second is
    // mirrored. Equal shares are equal steps in t, not equal distances along the metal.
    const t = (share < 0.5 ? share : 1 - share) * 2;
    const [x, y] = getCurvePoint([178, 426, 186, 526, 300, 572, 400, 572], t);
    return [share < 0.5 ? x : 800 - x, y];
  };
  canvas.add(
    `<ellipse cx="412" cy="566" rx="214" ry="34" fill="#21150d" opacity=".4" ${canvas.blur(12)}/>`,
  );
  if (style === 0) {
    canvas.chain(back, 28, look.metal);
    canvas.chain(front, 34, look.metal);
    canvas.plate('M372 556h56v34h-56z', look.metal);
  } else if (style === 1) {
    canvas.metal(back, 24, look.metal);
    canvas.metal(front, 38, look.metal);
    for (let i = 0; i < 5; i += 1) {
      const [x, y] = at(0.24 + i * 0.13);
      drawGem(canvas, x, y, 13, stone);
    }
  } else {
    canvas.metal(back, 15, look.metal);
    canvas.metal(front, 24, look.metal);
    // The ends, 0 and 24, are left out, as the front meets the back there; 23 stones remain.
    for (let i = 1; i < 24; i += 1) {
      const [x, y] = at(i / 24);
      drawGem(canvas, x, y, 14, stone);
    }
  }
}

function drawEarrings(canvas: Canvas, look: DrawnLook): void {
  const { random } = canvas;
  const stone = random.pick(STONES);
  const style = random.int(0, 3);
  // Stone and style are chosen before the loop, which makes the two earrings a pair.
  for (const x of [284, 516]) {
    const shadow = (d: string) =>
      canvas.add(
        `<path d="${d}" transform="translate(14 18)" fill="none" stroke="#3a2a1e" stroke-width="20" opacity=".2" ${canvas.blur(8)}/>`,
      );
    if (style === 0) {
      const hoop = `M${x} 236C${x - 84} 246 ${x - 96} 340 ${x - 90} 410C${x - 82} 520 ${x + 82} 520 ${x + 90} 410C${x + 96} 340 ${x + 84} 246 ${x + 6} 236`;
      shadow(hoop);
      canvas.metal(hoop, 24, look.metal);
    } else if (style === 1) {
      shadow(`M${x} 300V500`);
      drawGem(canvas, x, 268, 27, stone);
      canvas.metal(`M${x} 296V370`, 5, look.metal);
      drawPearl(canvas, x, 432, 62);
    } else if (style === 2) {
      shadow(`M${x} 300V500`);
      drawGem(canvas, x, 250, 24, stone);
      canvas.chain(`M${x} 276V380`, 9, look.metal);
      canvas.plate(
        `M${x} 380C${x + 46} 430 ${x + 58} 462 ${x + 58} 488A58 58 0 0 1 ${x - 58} 488C${x - 58} 462 ${x - 46} 430 ${x} 380z`,
        look.metal,
      );
      drawGem(canvas, x, 486, 40, stone);
    } else {
      // Eight stones form a ring, and the large one follows last so that it covers their inner
      // edges.
      for (let i = 0; i < 8; i += 1) {
        const angle = (i / 8) * Math.PI * 2;
        drawGem(canvas, x + Math.cos(angle) * 56, 400 + Math.sin(angle) * 56, 21, stone);
      }
      drawGem(canvas, x, 400, 37, stone);
    }
  }
}

export const jewelleryDrawers = {
  ring: drawRing,
  necklace: drawNecklace,
  bracelet: drawBracelet,
  earrings: drawEarrings,
};
