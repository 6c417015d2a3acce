/*
 * Paints the surroundings of a product picture onto a shared Canvas: a lit wall with its floor, a
 * block to stand on and a cloth in folds, and sets the product itself among them. Each function
 * adds SVG in the order it is called and later pieces cover earlier ones, so the wall has to come
 * first and the product after whatever it stands on. Sizes are mostly taken from the shorter side
 * of the picture, which keeps the light and the folds in proportion in wide and tall formats. The
 * height that drawPlinth returns can serve as the `foot` of placeProduct.
 */
import type { Canvas } from './Canvas';
import { drawStill, getFoot } from './drawStill';
import { mix } from './tones';
import type { ProductPicture } from './types';

/** A place to photograph in: its wall, its floor and what the light does there. */
export interface SetLook {
  wall: string;
  light: 'window' | 'leaves' | 'spot' | 'arch' | 'none';
  /** Height of the line between wall and floor, in parts of the picture's height. */
  horizon?: number;
  /** Where the light falls, in parts of the picture's width. */
  at?: number;
}

/**
 * Wall, floor and light are laid over each other in this order. With a height of 1000 and the
 * default horizon of 0.76 the floor starts at 760 and is 240 high.
 */
export function drawSet(canvas: Canvas, width: number, height: number, look: SetLook): void {
  const { wall, light, horizon = 0.76, at = 0.64 } = look;
  const bright = mix(wall, '#ffffff', 0.3);
  const dark = mix(wall, '#1d120b', 0.34);
  const ground = horizon * height;
  const unit = Math.min(height, width);
  canvas.add(
    `<rect width="${width}" height="${height}" fill="${canvas.radial(
      [
        [0, bright],
        [0.5, wall],
        [1, dark],
      ],
      `cx="${at}" cy=".36" r=".95"`,
    )}"/>`,
  );
  // A horizon of 1 or more leaves no floor to draw, and the height of the rectangle would be zero
  // or negative. The second rectangle is a blurred dark band along the line, wider than the
  // picture so that its soft ends stay outside.
  if (horizon < 1) {
    canvas.add(
      `<rect y="${ground}" width="${width}" height="${height - ground}" fill="${canvas.linear(
        [
          [0, mix(wall, '#1d120b', 0.2)],
          [0.25, mix(wall, '#ffffff', 0.1)],
          [1, mix(wall, '#1d120b', 0.16)],
        ],
        'x1="0" y1="0" x2="0" y2="1"',
      )}"/><rect x="${-width * 0.1}" y="${ground - unit * 0.02}" width="${width * 1.2}" height="${unit * 0.035}" fill="${dark}" opacity=".3" ${canvas.blur(Math.round(unit * 0.014) + 1)}/>`,
    );
  }
  const x = at * width;
  const soft = canvas.blur(Math.round(unit * 0.012) + 1);
  if (light === 'window') {
    // Late sun through a window with bars, falling slantwise on the wall.
    const w = unit * 0.3;
    const h = unit * 0.34;
    // Six panes in two columns and three rows. A row steps down by 1.06 of a pane's height and a
    // column across by 1.08 of its width, and what is left over between the panes reads as the
    // bars.
    for (const [column, row] of [
      [0, 0],
      [1, 0],
      [0, 1],
      [1, 1],
      [0, 2],
      [1, 2],
    ] as const) {
      // Each row slides left by 0.24 of the pane's height, close to the slant of the pane's own
      // sides, so the rows line up along one beam. The first row begins above the picture's upper
      // edge.
      const left = x - w * 1.3 + column * w * 1.08 - row * h * 0.24;
      const top = -h * 0.2 + row * h * 1.06 + column * w * 0.2;
      canvas.add(
        `<path d="M${left} ${top}l${w} ${w * 0.2} ${-h * 0.22} ${h} ${-w} ${-w * 0.2}z" fill="#fff6e3" opacity=".3" ${soft}/>`,
      );
    }
  } else if (light === 'leaves') {
    // This group is opened by hand and closed by the last add of the branch. Both must stay, or
    // the rest of the picture would end up inside the faded group.
    canvas.add(`<g opacity=".26" ${canvas.blur(Math.round(unit * 0.014) + 1)}>`);
    for (const [stemX, stemY, turn, size] of [
      [x + unit * 0.55, unit * -0.05, 118, 1],
      [x - unit * 1.05, unit * -0.12, 64, 0.72],
    ] as const) {
      let leaf = '';
      // Ten pairs of leaflets along a stem. The sine makes them longest near the middle: before
      // `size` they measure about 0.15 of the unit at i = 1, 0.30 at i = 5 and 0.09 at i = 10.
      for (let i = 1; i < 11; i += 1) {
        const from = i * 0.075 * unit * size;
        const length = Math.sin((i / 11) * Math.PI * 0.9 + 0.25) * unit * 0.3 * size;
        for (const side of [-1, 1]) {
          leaf += `M${from} 0Q${from + length * 0.55} ${side * length * 0.3} ${from + length * 0.8} ${side * length}Q${from + length * 0.3} ${side * length * 0.55} ${from} 0z`;
        }
      }
      canvas.add(
        `<path transform="translate(${stemX} ${stemY}) rotate(${turn})" d="${leaf}" fill="${mix(wall, '#140c07', 0.7)}"/>`,
      );
    }
    canvas.add('</g>');
  } else if (light === 'spot') {
    // The last stop has no opacity left, so the glow fades out before the ellipse ends and shows
    // no rim.
    const glow = mix(wall, '#fff3dc', 0.6);
    canvas.add(
      `<ellipse cx="${x}" cy="${height * 0.42}" rx="${unit * 0.95}" ry="${unit * 0.78}" fill="${canvas.radial(
        [
          [0, glow, 0.62],
          [0.35, glow, 0.4],
          [0.7, glow, 0.1],
          [1, glow, 0],
        ],
      )}"/>`,
    );
  } else if (light === 'arch') {
    // A doorway 0.62 of the unit wide and 0.68 high. With a unit of 1000 and the floor at 760 the
    // crown is at 80 and the straight sides end at 390, where the half circle begins.
    const r = unit * 0.31;
    const top = ground - unit * 0.68;
    const arch = `M${x - r} ${ground}V${top + r}A${r} ${r} 0 0 1 ${x + r} ${top + r}V${ground}z`;
    canvas.part(arch, {
      tone: {
        deep: mix(wall, '#140c07', 0.62),
        dark: mix(wall, '#140c07', 0.24),
        base: mix(wall, '#140c07', 0.13),
        light: mix(wall, '#140c07', 0.3),
        shine: bright,
        brightness: 0.6,
      },
      edge: Math.max(6, unit * 0.035),
      gloss: 0,
      outline: false,
    });
  }
}

/** A round or square block of stone; gives the height of its top. */
export function drawPlinth(
  canvas: Canvas,
  x: number,
  foot: number,
  width: number,
  height: number,
  colour: string,
  round = true,
): number {
  // A round block shows its top as a flat ellipse, with `tilt` as the half height, and its lower
  // edge bulges by the same amount. A square block has no tilt and gets a narrowing top face
  // instead.
  const half = width / 2;
  const tilt = round ? width * 0.085 : 0;
  const top = foot - height;
  const side = canvas.linear(
    [
      [0, mix(colour, '#1d120b', 0.16)],
      [0.28, mix(colour, '#ffffff', 0.3)],
      [0.6, colour],
      [1, mix(colour, '#1d120b', 0.42)],
    ],
    'x1="0" y1="0" x2="1" y2="0"',
  );
  const soft = canvas.blur(Math.round(width * 0.03) + 1);
  canvas.add(
    `<ellipse cx="${x + half * 0.25}" cy="${foot + tilt * 0.4}" rx="${half * 1.2}" ry="${width * 0.07}" fill="#1d120b" opacity=".34" ${soft}/>`,
  );
  if (round) {
    canvas.add(
      `<path d="M${x - half} ${top}V${foot}A${half} ${tilt} 0 0 0 ${x + half} ${foot}V${top}z" fill="${side}"/><ellipse cx="${x}" cy="${top}" rx="${half}" ry="${tilt}" fill="${mix(colour, '#ffffff', 0.42)}"/>`,
    );
  } else {
    // The top face goes back by this much and loses the same at both sides, which gives it
    // slanting corners.
    const edge = height * 0.12;
    canvas.add(
      `<path d="M${x - half} ${top}h${width}v${height}h${-width}z" fill="${side}"/><path d="M${x - half} ${top}h${width}l${-edge} ${-edge}h${-width + edge * 2}z" fill="${mix(colour, '#ffffff', 0.45)}"/>`,
    );
  }
  // A product stands on the top face, not on its outline. A round block 200 wide and 100 high with
  // its foot at 700 gives about 606, a little in front of the ellipse's centre at 600; a square
  // one gives 597, just behind the front edge.
  return top + (round ? tilt * 0.35 : -height * 0.03);
}

/** Stands a product on the height `foot`; `size` is the side of its 800 x 800 stage. */
export function placeProduct(
  canvas: Canvas,
  picture: ProductPicture,
  x: number,
  foot: number,
  size: number,
  turn = 0,
): void {
  // SVG applies the transforms from right to left: the product's foot goes to the origin, is
  // scaled and turned there, and then moves to its place. So `turn` swings the product around its
  // foot, and no scale lifts it off the ground. A size of 400 gives a scale of 0.5.
  const scale = size / 800;
  canvas.group(
    `transform="translate(${x} ${foot}) rotate(${turn}) scale(${scale.toFixed(4)}) translate(-400 ${-getFoot(picture)})"`,
    () => drawStill(canvas, picture),
  );
}

/** Silk laid in long folds across the picture, from the height `top` down. */
export function drawSilk(
  canvas: Canvas,
  width: number,
  height: number,
  top: number,
  colour: string,
  folds = 9,
): void {
  const { random } = canvas;
  const deep = mix(colour, '#140a06', 0.5);
  const light = mix(colour, '#fffaf2', 0.5);
  const unit = Math.min(width, height);
  let edge = `M0 ${height}V${top + unit * 0.1}`;
  const waves = 3;
  for (let i = 0; i < waves; i += 1) {
    const from = (i / waves) * width;
    const step = width / waves;
    // The three waves end at different depths, 0.04, 0.18 and 0.11 of the unit below `top`, so the
    // edge doesn't repeat.
    const y = top + unit * (0.04 + 0.07 * ((i * 2) % 3));
    edge += `C${from + step * 0.35} ${y - unit * 0.1} ${from + step * 0.6} ${y + unit * 0.12} ${from + step} ${y}`;
  }
  const cloth = `${edge}V${height}z`;
  canvas.add(
    `<path d="${cloth}" transform="translate(0 ${-unit * 0.012})" fill="#140a06" opacity=".3" ${canvas.blur(Math.round(unit * 0.02) + 1)}/><path d="${cloth}" fill="${canvas.linear(
      [
        [0, light],
        [0.4, colour],
        [1, deep],
      ],
    )}"/>`,
  );
  canvas.within(cloth, () => {
    for (let i = 0; i < folds; i += 1) {
      // The factor 1.15 spreads the folds past the lower edge. With nine folds the first sits
      // about 4% of the way down and the last at 106%, so the bottom isn't left bare.
      const y = top + ((i + 0.3) / folds) * (height - top) * 1.15;
      const sway = () => (random.next() - 0.5) * unit * 0.24;
      // Every fold takes five random numbers, first its thickness and then four heights. Another
      // order or count changes the folds of a given seed and whatever is drawn from the same
      // source later.
      const thick = unit * (0.018 + random.next() * 0.03);
      const a = [y + sway(), y + sway(), y + sway(), y + sway()] as const;
      // Shade and light are the same curve at two offsets, so they follow one fold. The ends lie a
      // tenth of the width outside the picture, where the blur can't show them.
      const ribbon = (lift: number, thickness: number) =>
        `M${-width * 0.1} ${a[0] + lift}C${width * 0.25} ${a[1] + lift - unit * 0.1} ${width * 0.6} ${a[2] + lift + unit * 0.12} ${width * 1.1} ${a[3] + lift}L${width * 1.1} ${a[3] + lift + thickness}C${width * 0.6} ${a[2] + lift + thickness * 2.4 + unit * 0.12} ${width * 0.25} ${a[1] + lift + thickness * 1.8 - unit * 0.1} ${-width * 0.1} ${a[0] + lift + thickness * 0.6}z`;
      const soft = canvas.blur(Math.round(thick * 0.55) + 1);
      canvas.add(
        `<path d="${ribbon(thick * 1.2, thick * 1.5)}" fill="${deep}" opacity=".42" ${soft}/><path d="${ribbon(-thick * 0.4, thick)}" fill="${light}" opacity=".6" ${soft}/>`,
      );
    }
  });
}
