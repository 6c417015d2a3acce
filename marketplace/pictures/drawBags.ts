import type { Canvas, PartLook } from './Canvas';
import { METALS, type Metal, type Tone } from './tones';

export interface DrawnLook extends PartLook {
  metal: Metal;
  /** A second colour for linings, soles and trims. */
  trim: Tone;
}

/** The bottom edge on which everything stands. */
const FLOOR = 655;

function drawClasp(canvas: Canvas, x: number, y: number, metal: Metal): void {
  const { random } = canvas;
  const tone = METALS[metal];
  const kind = random.int(0, 4);
  if (kind === 0) {
    canvas.plate(
      `M${x - 30} ${y - 17}h60a6 6 0 0 1 6 6v22a6 6 0 0 1-6 6h-60a6 6 0 0 1-6-6v-22a6 6 0 0 1 6-6z`,
      metal,
    );
    canvas.plate(`M${x - 6} ${y - 22}h12v44h-12z`, metal);
  } else if (kind === 1) {
    canvas.plate(`M${x} ${y - 26}a26 26 0 1 0 .1 0zM${x} ${y - 14}a14 14 0 1 1-.1 0z`, metal);
    canvas.plate(`M${x - 5} ${y - 20}h10v40h-10z`, metal);
  } else if (kind === 2) {
    canvas.plate(`M${x - 44} ${y - 8}h88a8 8 0 0 1 0 16h-88a8 8 0 0 1 0-16z`, metal);
    canvas.add(
      `<circle cx="${x - 40}" cy="${y}" r="2.4" fill="${tone.deep}"/><circle cx="${x + 40}" cy="${y}" r="2.4" fill="${tone.deep}"/>`,
    );
  } else if (kind === 3) {
    canvas.metal(`M${x - 9} ${y - 8}v-10a9 9 0 0 1 18 0v10`, 6, metal);
    canvas.plate(`M${x - 17} ${y - 8}h34v30a6 6 0 0 1-6 6h-22a6 6 0 0 1-6-6z`, metal);
    canvas.add(
      `<path d="M${x} ${y + 4}v9" stroke="${tone.deep}" stroke-width="4" stroke-linecap="round"/>`,
    );
  } else {
    canvas.plate(`M${x} ${y - 24}l24 24-24 24-24-24zM${x} ${y - 12}l-12 12 12 12 12-12z`, metal);
  }
}

/** A belt-like tab that holds a handle, with its stud. */
function drawTab(canvas: Canvas, x: number, y: number, length: number, look: DrawnLook): void {
  canvas.part(`M${x - 15} ${y}h30v${length - 12}a15 15 0 0 1-30 0z`, { ...look, edge: 7 });
  canvas.stitch(
    `M${x - 10} ${y + 6}v${length - 18}a10 10 0 0 0 20 0v-${length - 18}`,
    look.tone,
    5,
  );
  canvas.plate(`M${x} ${y + length - 20}a6 6 0 1 0 .1 0z`, look.metal);
}

function drawHandle(
  canvas: Canvas,
  left: number,
  right: number,
  foot: number,
  top: number,
  look: DrawnLook,
  width = 17,
): void {
  const d = `M${left} ${foot}C${left + 2} ${top - 20} ${right - 2} ${top - 20} ${right} ${foot}`;
  canvas.tube(d, width, look.tone, look.gloss ?? 0.45);
  canvas.add(
    `<path d="${d}" fill="none" stroke="${look.tone.shine}" stroke-width="1.1" stroke-dasharray="5 4" opacity=".4"/>`,
  );
}

/** The house's sign, stamped into the leather: it reads the same in the mirrored view. */
function drawStamp(canvas: Canvas, x: number, y: number, look: DrawnLook): void {
  const gilt = canvas.random.chance(0.6);
  const colour = gilt ? METALS[look.metal].light : look.tone.deep;
  canvas.add(
    `<path d="M${x} ${y - 5}l5 8-5 8-5-8z" fill="${colour}" opacity=".8"/>` +
      `<path d="M${x - 11} ${y + 3}h-24M${x + 11} ${y + 3}h24" stroke="${colour}" stroke-width="1.6" opacity=".8"/>`,
  );
}

function drawTote(canvas: Canvas, look: DrawnLook): void {
  const { random } = canvas;
  const half = random.int(208, 238);
  const foot = half - random.int(8, 48);
  const top = FLOOR - random.int(300, 345);
  const reach = random.int(78, 98);
  const peak = top - random.int(130, 175);
  canvas.ground(400, FLOOR, foot + 6);
  drawHandle(canvas, 400 - reach + 12, 400 + reach + 12, top + 4, peak - 14, {
    ...look,
    tone: { ...look.tone, base: look.tone.dark, light: look.tone.base },
  });
  canvas.part(
    `M${400 - half} ${top + 3}Q400 ${top - 20} ${400 + half} ${top + 3}L${400 + half - 6} ${top + 40}H${400 - half + 6}z`,
    { tone: { ...look.trim, light: look.trim.dark, base: look.trim.dark }, edge: 20, gloss: 0 },
  );
  const body = `M${400 - half} ${top}Q400 ${top + 20} ${400 + half} ${top}C${400 + half - 4} ${top + 120} ${400 + foot + 8} ${FLOOR - 70} ${400 + foot} ${FLOOR - 16}Q${400 + foot - 2} ${FLOOR} ${400 + foot - 20} ${FLOOR}H${400 - foot + 20}Q${400 - foot + 2} ${FLOOR} ${400 - foot} ${FLOOR - 16}C${400 - foot - 8} ${FLOOR - 70} ${400 - half + 4} ${top + 120} ${400 - half} ${top}z`;
  canvas.part(body, { ...look, edge: 26 });
  canvas.within(body, () => {
    canvas.streak(
      `M${400 - half * 0.55} ${top + 60}C${400 - half * 0.6} ${top + 150} ${400 - foot * 0.7} ${FLOOR - 90} ${400 - foot * 0.66} ${FLOOR - 30}`,
      look.tone.shine,
      44,
      0.16 + (look.gloss ?? 0.3) * 0.2,
    );
    canvas.streak(
      `M${400 + half * 0.8} ${top + 40}C${400 + half * 0.72} ${top + 160} ${400 + foot * 0.86} ${FLOOR - 80} ${400 + foot * 0.8} ${FLOOR}`,
      look.tone.deep,
      40,
      0.24,
    );
  });
  canvas.stitch(
    `M${400 - half + 8} ${top + 13}Q400 ${top + 32} ${400 + half - 8} ${top + 13}`,
    look.tone,
  );
  canvas.seam(`M${400 - foot - 2} ${FLOOR - 48}H${400 + foot + 2}`, look.tone);
  drawTab(canvas, 400 - reach, top + 4, 66, look);
  drawTab(canvas, 400 + reach, top + 4, 66, look);
  drawHandle(canvas, 400 - reach, 400 + reach, top + 16, peak, look);
  drawStamp(canvas, 400, top + 74, look);
  if (random.chance(0.4)) {
    const x = 400 + reach + 4;
    canvas.metal(`M${x} ${top + 20}v34`, 4, look.metal);
    canvas.part(`M${x - 15} ${top + 54}h30l5 58a4 4 0 0 1-4 4h-32a4 4 0 0 1-4-4z`, {
      ...look,
      edge: 8,
    });
  }
}

function drawFlap(canvas: Canvas, look: DrawnLook): void {
  const { random } = canvas;
  const half = random.int(196, 232);
  const height = random.int(235, 285);
  const top = FLOOR - height;
  const drop = height * (random.int(56, 70) / 100);
  const chained = random.chance(0.65);
  const peak = top - random.int(190, 240);
  const strap = `M${400 - half + 24} ${top + 16}C${400 - half + 60} ${peak} ${400 + half - 60} ${peak} ${400 + half - 24} ${top + 16}`;
  canvas.ground(400, FLOOR, half);
  if (chained) {
    canvas.chain(strap, 15, look.metal);
  } else {
    canvas.tube(strap, 15, look.tone, 0.4);
  }
  const r = random.int(12, 34);
  canvas.part(
    `M${400 - half + 10} ${top + 12}H${400 + half - 10}L${400 + half} ${FLOOR - r}Q${400 + half} ${FLOOR} ${400 + half - r} ${FLOOR}H${400 - half + r}Q${400 - half} ${FLOOR} ${400 - half} ${FLOOR - r}z`,
    { ...look, edge: 24 },
  );
  const kind = random.int(0, 2);
  const low = top + drop;
  const edge = [
    `L${400 + half + 3} ${low - r}Q${400 + half + 2} ${low} ${400 + half - r} ${low}H${400 - half + r}Q${400 - half - 2} ${low} ${400 - half - 3} ${low - r}`,
    `L${400 + half + 3} ${low - 56}C${400 + half - 30} ${low + 16} ${400 - half + 30} ${low + 16} ${400 - half - 3} ${low - 56}`,
    `L${400 + half + 3} ${low - 66}L${400 + 34} ${low + 8}Q400 ${low + 18} ${400 - 34} ${low + 8}L${400 - half - 3} ${low - 66}`,
  ][kind]!;
  const flap = `M${400 - half + 14} ${top}H${400 + half - 14}Q${400 + half + 2} ${top} ${400 + half + 3} ${top + 22}${edge}L${400 - half - 3} ${top + 22}Q${400 - half - 2} ${top} ${400 - half + 14} ${top}z`;
  canvas.add(
    `<path d="${flap}" transform="translate(3 9)" fill="#120a06" opacity=".42" ${canvas.blur(7)}/>`,
  );
  canvas.part(flap, { ...look, edge: 20 });
  canvas.within(flap, () => {
    canvas.streak(
      `M${400 - half} ${top + 40}Q400 ${top + 16} ${400 + half} ${top + 44}`,
      look.tone.shine,
      26,
      0.12 + (look.gloss ?? 0.3) * 0.26,
    );
  });
  if (look.material !== 'quilted-leather' && look.material !== 'croc-leather') {
    canvas.group(
      `transform="translate(${400 * 0.045} ${(top + drop / 2) * 0.07}) scale(.955 .93)"`,
      () => canvas.stitch(flap, look.tone),
    );
  }
  if (chained) {
    canvas.plate(
      `M${400 - half + 24} ${top + 6}a10 10 0 1 0 .1 0zm0 5a5 5 0 1 1-.1 0z`,
      look.metal,
    );
    canvas.plate(
      `M${400 + half - 24} ${top + 6}a10 10 0 1 0 .1 0zm0 5a5 5 0 1 1-.1 0z`,
      look.metal,
    );
  }
  drawClasp(canvas, 400, low - (kind === 0 ? 34 : 22), look.metal);
}

function drawBucket(canvas: Canvas, look: DrawnLook): void {
  const { random } = canvas;
  const half = random.int(150, 178);
  const mouth = half - random.int(2, 26);
  const top = FLOOR - random.int(300, 340);
  const peak = top - random.int(130, 170);
  canvas.ground(400, FLOOR, half);
  drawHandle(canvas, 400 - mouth + 14, 400 + mouth - 14, top + 40, peak, look, 16);
  canvas.part(
    `M${400 - mouth} ${top}C${400 - mouth * 0.5} ${top - 30} ${400 + mouth * 0.5} ${top - 30} ${400 + mouth} ${top}L${400 + mouth - 8} ${top + 40}H${400 - mouth + 8}z`,
    { tone: { ...look.trim, light: look.trim.dark, base: look.trim.dark }, edge: 20, gloss: 0 },
  );
  const wave = (y: number) =>
    `C${400 - mouth * 0.8} ${y + 24} ${400 - mouth * 0.62} ${y - 2} ${400 - mouth * 0.4} ${y + 18}S${400 - mouth * 0.1} ${y + 4} ${400 + mouth * 0.1} ${y + 20}S${400 + mouth * 0.5} ${y + 4} ${400 + mouth * 0.66} ${y + 16}S${400 + mouth * 0.92} ${y + 8} ${400 + mouth} ${y}`;
  const body = `M${400 - mouth} ${top}${wave(top)}C${400 + mouth - 14} ${top + 80} ${400 + half + 10} ${FLOOR - 150} ${400 + half} ${FLOOR - 26}Q${400 + half - 6} ${FLOOR} ${400 + half - 34} ${FLOOR}H${400 - half + 34}Q${400 - half + 6} ${FLOOR} ${400 - half} ${FLOOR - 26}C${400 - half - 10} ${FLOOR - 150} ${400 - mouth + 14} ${top + 80} ${400 - mouth} ${top}z`;
  canvas.part(body, { ...look, edge: 32 });
  const cord = top + 66;
  canvas.within(body, () => {
    for (let i = -4; i <= 4; i += 1) {
      const x = 400 + (i * mouth) / 4.6;
      const lean = i * 5;
      canvas.streak(
        `M${x} ${top + 12}C${x - 3} ${cord} ${x + lean} ${cord + 40} ${x + lean * 1.5} ${cord + random.int(70, 150)}`,
        look.tone.deep,
        11,
        0.34,
        5,
      );
      canvas.streak(
        `M${x + 14} ${top + 16}C${x + 12} ${cord} ${x + 14 + lean} ${cord + 30} ${x + 14 + lean} ${cord + random.int(50, 110)}`,
        look.tone.shine,
        8,
        0.2,
        4,
      );
    }
  });
  canvas.seam(
    `M${400 - half} ${FLOOR - 52}Q400 ${FLOOR - 36} ${400 + half} ${FLOOR - 52}`,
    look.tone,
  );
  canvas.stitch(
    `M${400 - half} ${FLOOR - 45}Q400 ${FLOOR - 29} ${400 + half} ${FLOOR - 45}`,
    look.tone,
  );
  canvas.tube(
    `M${400 - mouth + 10} ${cord - 6}Q400 ${cord + 20} ${400 + mouth - 10} ${cord - 6}`,
    8,
    look.tone,
    0.5,
  );
  for (const side of [-1, 1]) {
    const x = 400 + side * 17;
    const end = cord + random.int(80, 110);
    canvas.tube(
      `M${400 + side * 4} ${cord + 7}C${x} ${cord + 26} ${x + side * 10} ${cord + 50} ${x + side * 5} ${end}`,
      7,
      look.tone,
      0.5,
    );
    canvas.plate(`M${x + side * 5 - 7} ${end}h14v13h-14z`, look.metal);
    canvas.part(`M${x + side * 5 - 8} ${end + 13}h16l4 38h-24z`, { ...look, edge: 6 });
  }
  canvas.plate(`M388 ${cord}h24v17h-24z`, look.metal);
}

function drawClutch(canvas: Canvas, look: DrawnLook): void {
  const { random } = canvas;
  const half = random.int(226, 256);
  const height = random.int(190, 240);
  const top = FLOOR - 40 - height;
  const foot = FLOOR - 40;
  canvas.ground(400, foot, half);
  const framed = random.chance(0.5);
  const body = `M${400 - half + 24} ${top + 8}H${400 + half - 24}C${400 + half} ${top + 60} ${400 + half + 4} ${foot - 60} ${400 + half - 10} ${foot - 14}Q${400 + half - 20} ${foot} ${400 + half - 40} ${foot}H${400 - half + 40}Q${400 - half + 20} ${foot} ${400 - half + 10} ${foot - 14}C${400 - half - 4} ${foot - 60} ${400 - half} ${top + 60} ${400 - half + 24} ${top + 8}z`;
  if (framed && random.chance(0.6)) {
    canvas.chain(
      `M${400 + half - 34} ${top + 14}C${400 + half + 70} ${top - 90} ${400 + half + 60} ${foot + 10} ${400 + half - 150} ${foot + 22}`,
      9,
      look.metal,
    );
  }
  canvas.part(body, { ...look, edge: 34 });
  if (framed) {
    canvas.within(body, () => {
      for (let i = -5; i <= 5; i += 1) {
        const x = 400 + i * half * 0.15;
        canvas.streak(
          `M${x} ${top + 20}Q${x + i * 4} ${top + 70} ${x + i * 8} ${top + random.int(90, 170)}`,
          i % 2 ? look.tone.deep : look.tone.shine,
          12,
          i % 2 ? 0.3 : 0.26,
          6,
        );
      }
    });
    canvas.metal(
      `M${400 - half + 26} ${top + 30}Q${400 - half + 26} ${top + 4} ${400 - half + 54} ${top + 4}H${400 + half - 54}Q${400 + half - 26} ${top + 4} ${400 + half - 26} ${top + 30}`,
      15,
      look.metal,
    );
    canvas.plate(`M386 ${top - 18}a12 12 0 1 0 .1 0z`, look.metal);
    canvas.plate(`M412 ${top - 15}a12 12 0 1 0 .1 0z`, look.metal);
  } else {
    const low = top + height * 0.62;
    const flap = `M${400 - half + 20} ${top}H${400 + half - 20}Q${400 + half} ${top} ${400 + half - 4} ${top + 26}L426 ${low}Q400 ${low + 16} 374 ${low}L${400 - half + 4} ${top + 26}Q${400 - half} ${top} ${400 - half + 20} ${top}z`;
    canvas.add(
      `<path d="${flap}" transform="translate(2 8)" fill="#120a06" opacity=".4" ${canvas.blur(6)}/>`,
    );
    canvas.part(flap, { ...look, edge: 18 });
    drawClasp(canvas, 400, low - 26, look.metal);
  }
}

function drawTopHandle(canvas: Canvas, look: DrawnLook): void {
  const { random } = canvas;
  const foot = random.int(206, 232);
  const mouth = foot - random.int(24, 54);
  const top = FLOOR - random.int(262, 300);
  const reach = random.int(74, 96);
  canvas.ground(400, FLOOR, foot);
  drawHandle(
    canvas,
    400 - reach + 8,
    400 + reach + 8,
    top + 6,
    top - 128,
    { ...look, tone: { ...look.tone, base: look.tone.dark, light: look.tone.base } },
    18,
  );
  const body = `M${400 - mouth} ${top}H${400 + mouth}L${400 + foot} ${FLOOR - 14}Q${400 + foot + 1} ${FLOOR} ${400 + foot - 14} ${FLOOR}H${400 - foot + 14}Q${400 - foot - 1} ${FLOOR} ${400 - foot} ${FLOOR - 14}z`;
  canvas.part(body, { ...look, edge: 24 });
  canvas.within(body, () => {
    canvas.streak(
      `M${400 - mouth * 0.7} ${top + 90}L${400 - foot * 0.76} ${FLOOR - 24}`,
      look.tone.shine,
      50,
      0.14 + (look.gloss ?? 0.3) * 0.22,
    );
    canvas.streak(
      `M${400 + mouth * 0.9} ${top + 60}L${400 + foot * 0.9} ${FLOOR}`,
      look.tone.deep,
      46,
      0.26,
    );
  });
  const low = top + random.int(84, 112);
  const spread = mouth + (low - top) * ((foot - mouth) / (FLOOR - top));
  const flap = `M${400 - mouth - 3} ${top - 5}H${400 + mouth + 3}L${400 + spread + 4} ${low - 12}Q${400 + spread + 4} ${low} ${400 + spread - 10} ${low}H${400 - spread + 10}Q${400 - spread - 4} ${low} ${400 - spread - 4} ${low - 12}z`;
  canvas.add(
    `<path d="${flap}" transform="translate(2 8)" fill="#120a06" opacity=".42" ${canvas.blur(6)}/>`,
  );
  canvas.part(flap, { ...look, edge: 15 });
  canvas.stitch(
    `M${400 - mouth + 8} ${top + 6}L${400 - spread + 10} ${low - 10}H${400 + spread - 10}L${400 + mouth - 8} ${top + 6}`,
    look.tone,
  );
  const belt = low + random.int(-6, 12);
  const reachBelt = mouth + (belt + 12 - top) * ((foot - mouth) / (FLOOR - top));
  canvas.part(`M${400 - reachBelt} ${belt}H${400 + reachBelt}l3 26H${400 - reachBelt - 3}z`, {
    ...look,
    edge: 7,
  });
  for (const x of [-0.62, 0.62]) {
    canvas.plate(`M${400 + reachBelt * x - 13} ${belt - 4}h26v34h-26z`, look.metal);
  }
  drawClasp(canvas, 400, belt + 14, look.metal);
  for (const side of [-1, 1]) {
    drawTab(canvas, 400 + side * reach, top - 16, 56, look);
  }
  drawHandle(canvas, 400 - reach, 400 + reach, top - 8, top - 140, look, 19);
  for (const side of [-1, 1]) {
    canvas.plate(`M${400 + side * (foot - 30) - 8} ${FLOOR - 2}h16v7h-16z`, look.metal);
  }
}

export const bagDrawers = {
  tote: drawTote,
  flap: drawFlap,
  bucket: drawBucket,
  clutch: drawClutch,
  'top-handle': drawTopHandle,
};
