import { createRandom, type Random } from '../data/random';
import { METALS, type Metal, type Tone } from './tones';
import type { PictureMaterial } from './types';

export interface PartLook {
  tone: Tone;
  material?: PictureMaterial;
  /** How far the rounding at the edges reaches, in points of the 800 x 800 stage. */
  edge?: number;
  /** 0 for wool, 1 for patent leather. */
  gloss?: number;
  /** Without an outline a part melts into its neighbour of the same colour. */
  outline?: boolean;
}

const GLOSS: Partial<Record<PictureMaterial, number>> = {
  'smooth-leather': 0.62,
  'grained-leather': 0.4,
  'quilted-leather': 0.5,
  'croc-leather': 0.85,
  suede: 0.1,
  canvas: 0.12,
  wool: 0.06,
  silk: 0.75,
  cotton: 0.12,
  denim: 0.1,
};

const round = (value: number) => Math.round(value * 10) / 10;

/** The box around a path of absolute points, in steps of 20 so that neighbours share a filter. */
function getReach(d: string, margin: number): [number, number, number, number] {
  if (/[HVa-y]/.test(d)) {
    return [0, 0, 800, 800];
  }
  const numbers = (d.match(/-?[\d.]+/g) ?? []).map(Number);
  const xs = numbers.filter((_, index) => index % 2 === 0);
  const ys = numbers.filter((_, index) => index % 2 === 1);
  const x = Math.floor((Math.min(...xs) - margin) / 20) * 20;
  const y = Math.floor((Math.min(...ys) - margin) / 20) * 20;
  const reach = (list: number[], from: number) =>
    Math.ceil((Math.max(...list) + margin - from) / 20) * 20;
  return [x, y, reach(xs, x), reach(ys, y)];
}

/** Offset, colour and opacity of each colour of a gradient. */
type Stops = readonly (readonly [number, string, number?])[];

function drawStops(stops: Stops): string {
  return stops
    .map(
      ([at, colour, opacity]) =>
        `<stop offset="${at}" stop-color="${colour}"${opacity === undefined ? '' : ` stop-opacity="${opacity}"`}/>`,
    )
    .join('');
}

/**
 * Collects the drawing of one picture. Everything is shaded the same way, so that a shop full
 * of drawn things looks photographed in one studio: a lamp at the upper left, soft shadows to
 * the lower right, a thin light along the upper edges.
 */
export class Canvas {
  readonly random: Random;
  private readonly definitions: string[] = [];
  private readonly known = new Map<string, string>();
  private body = '';
  private count = 0;

  constructor(seed: number) {
    this.random = createRandom(seed);
  }

  add(markup: string): this {
    this.body += markup;
    return this;
  }

  /** Adds a definition once and gives its id; the same key gives the same id. */
  define(key: string, build: (id: string) => string): string {
    let id = this.known.get(key);
    if (!id) {
      id = `d${this.known.size}`;
      this.known.set(key, id);
      this.definitions.push(build(id));
    }
    return id;
  }

  /** Draws what `draw` adds inside a group. */
  group(attributes: string, draw: () => void): this {
    this.body += `<g ${attributes}>`;
    draw();
    this.body += '</g>';
    return this;
  }

  blur(deviation: number): string {
    const id = this.define(
      `blur${deviation}`,
      (name) =>
        `<filter id="${name}" x="-40%" y="-40%" width="180%" height="180%"><feGaussianBlur stdDeviation="${deviation}"/></filter>`,
    );
    return `filter="url(#${id})"`;
  }

  linear(stops: Stops, direction = 'x1="0" y1="0" x2="1" y2="1"'): string {
    const inner = drawStops(stops);
    const id = this.define(
      direction + inner,
      (name) => `<linearGradient id="${name}" ${direction}>${inner}</linearGradient>`,
    );
    return `url(#${id})`;
  }

  radial(stops: Stops, place = 'cx=".5" cy=".5" r=".5"'): string {
    const inner = drawStops(stops);
    const id = this.define(
      place + inner,
      (name) => `<radialGradient id="${name}" ${place}>${inner}</radialGradient>`,
    );
    return `url(#${id})`;
  }

  /** A closed shape with volume: light from the upper left, shade along the edges, texture. */
  part(d: string, look: PartLook): this {
    const { tone, material, edge = 16, outline = true } = look;
    const gloss = look.gloss ?? (material ? (GLOSS[material] ?? 0.3) : 0.4);
    const clip = `c${(this.count += 1)}`;
    this.definitions.push(`<clipPath id="${clip}"><path d="${d}"/></clipPath>`);
    const fill = this.linear([
      [0, tone.light],
      [0.45, tone.base],
      [1, tone.dark],
    ]);
    const texture = material ? this.texture(material, tone) : '';
    const bright = tone.brightness;
    this.add(
      `<path d="${d}" fill="${fill}"/><g clip-path="url(#${clip})">` +
        (texture ? `<path d="${d}" fill="${texture}"/>` : '') +
        `<path d="${d}" fill="none" stroke="${tone.deep}" stroke-width="${edge * 1.5}" opacity="${round(0.62 - 0.22 * bright)}" ${this.blur(round(edge * 0.62))}/>` +
        `<path d="${d}" transform="translate(${round(edge * 0.3)} ${round(edge * 0.36)})" fill="none" stroke="${tone.shine}" stroke-width="${round(edge * 0.22)}" opacity="${round(0.18 + gloss * 0.62)}" ${this.blur(round(edge * 0.11 + 0.6))}/>` +
        `</g>` +
        (outline
          ? `<path d="${d}" fill="none" stroke="${tone.deep}" stroke-width="1.1" opacity="${round(0.3 + 0.3 * bright)}"/>`
          : ''),
    );
    return this;
  }

  /** A soft streak of light or shade inside a shape: a fold, a dent, a reflection. */
  streak(d: string, colour: string, width: number, opacity: number, softness = width * 0.55): this {
    // A line may have no height, so its filter needs a region of its own; a small one draws fast.
    const [x, y, w, h] = getReach(d, width / 2 + softness * 2.6);
    const id = this.define(
      `long${round(softness)} ${x} ${y} ${w} ${h}`,
      (name) =>
        `<filter id="${name}" filterUnits="userSpaceOnUse" x="${x}" y="${y}" width="${w}" height="${h}"><feGaussianBlur stdDeviation="${round(softness)}"/></filter>`,
    );
    return this.add(
      `<path d="${d}" fill="none" stroke="${colour}" stroke-width="${round(width)}" stroke-linecap="round" opacity="${opacity}" filter="url(#${id})"/>`,
    );
  }

  /** Keeps what `draw` adds inside a shape. */
  within(d: string, draw: () => void): this {
    const clip = `c${(this.count += 1)}`;
    this.definitions.push(`<clipPath id="${clip}"><path d="${d}"/></clipPath>`);
    return this.group(`clip-path="url(#${clip})"`, draw);
  }

  /** A seam: thread lit from above in its own little groove. */
  stitch(d: string, tone: Tone, length = 7): this {
    const thread = tone.brightness > 0.5 ? tone.dark : tone.shine;
    return this.add(
      `<path d="${d}" fill="none" stroke="${tone.deep}" stroke-width="2.6" opacity=".28"/>` +
        `<path d="${d}" fill="none" stroke="${thread}" stroke-width="1.5" stroke-dasharray="${length} ${round(length * 0.55)}" stroke-linecap="round" opacity=".62"/>`,
    );
  }

  /** A crease or the line where two pieces meet. */
  seam(d: string, tone: Tone, width = 1.8): this {
    return this.add(
      `<path d="${d}" transform="translate(.8 1.4)" fill="none" stroke="${tone.shine}" stroke-width="${width}" opacity=".35"/>` +
        `<path d="${d}" fill="none" stroke="${tone.deep}" stroke-width="${width}" opacity=".62"/>`,
    );
  }

  /** A round bar of leather or metal along a line. */
  tube(d: string, width: number, tone: Tone, gloss = 0.5): this {
    const line = (colour: string, share: number, opacity: number, shift = 0) =>
      `<path d="${d}" ${shift ? `transform="translate(${round(-width * shift)} ${round(-width * shift)})" ` : ''}fill="none" stroke="${colour}" stroke-width="${round(width * share)}" stroke-linecap="round" stroke-linejoin="round" opacity="${opacity}"/>`;
    return this.add(
      line(tone.deep, 1, 1) +
        line(tone.dark, 0.86, 1, 0.03) +
        line(tone.base, 0.62, 1, 0.07) +
        line(tone.light, 0.32, 0.8, 0.12) +
        line(tone.shine, 0.12, round(0.25 + gloss * 0.7), 0.16),
    );
  }

  metal(d: string, width: number, metal: Metal): this {
    return this.tube(d, width, METALS[metal], 1);
  }

  /** Flat metal: buckles, plates, clasps. */
  plate(d: string, metal: Metal): this {
    const tone = METALS[metal];
    const fill = this.linear([
      [0, tone.light],
      [0.22, tone.base],
      [0.42, tone.shine],
      [0.56, tone.base],
      [0.8, tone.dark],
      [1, tone.light],
    ]);
    return this.add(
      `<path d="${d}" transform="translate(2 4)" fill="#1a0f08" opacity=".34" ${this.blur(3)}/>` +
        `<path d="${d}" fill="${fill}" stroke="${tone.deep}" stroke-width="1" stroke-opacity=".7" fill-rule="evenodd"/>` +
        `<path d="${d}" transform="translate(1 1.2)" fill="none" stroke="${tone.shine}" stroke-width=".9" opacity=".6"/>`,
    );
  }

  /** Links, seen alternately from the front and from the side. */
  chain(d: string, width: number, metal: Metal): this {
    const tone = METALS[metal];
    const step = width * 1.5;
    const links = (colour: string, thick: number, opacity: number, shift = 0) =>
      `<path d="${d}" transform="translate(${-shift} ${-shift})" fill="none" stroke="${colour}" stroke-width="${round(thick)}" stroke-linecap="round" stroke-dasharray="${round(step * 0.42)} ${round(step * 0.58)}" opacity="${opacity}"/>`;
    return this.add(
      `<path d="${d}" transform="translate(3 5)" fill="none" stroke="#1a0f08" stroke-width="${round(width * 0.7)}" opacity=".16"/>` +
        `<path d="${d}" fill="none" stroke="${tone.deep}" stroke-width="${round(width * 0.42)}"/>` +
        `<path d="${d}" transform="translate(-.6 -.8)" fill="none" stroke="${tone.base}" stroke-width="${round(width * 0.24)}"/>` +
        links(tone.deep, width, 1) +
        links(tone.base, width * 0.8, 1, 0.5) +
        links(tone.light, width * 0.42, 1, width * 0.1) +
        links(tone.deep, width * 0.2, 0.75),
    );
  }

  /** The shadow under a thing that stands at `y`. */
  ground(x: number, y: number, halfWidth: number, strength = 1): this {
    return this.add(
      `<ellipse cx="${x + halfWidth * 0.12}" cy="${y + 4}" rx="${halfWidth * 1.12}" ry="${round(halfWidth * 0.13)}" fill="#3a2a1e" opacity="${round(0.2 * strength)}" ${this.blur(16)}/>` +
        `<ellipse cx="${x + 6}" cy="${y}" rx="${halfWidth * 0.97}" ry="${round(halfWidth * 0.045 + 3)}" fill="#21150d" opacity="${round(0.5 * strength)}" ${this.blur(5)}/>`,
    );
  }

  /** The fill that lies over a part to show its material; empty when it is smooth. */
  private texture(material: PictureMaterial, tone: Tone): string {
    const dark = tone.deep;
    const light = tone.shine;
    const pattern = (size: number, inner: string, turn = 0, height = size) =>
      `url(#${this.define(`${material}${dark}`, (id) => `<pattern id="${id}" width="${size}" height="${height}" patternUnits="userSpaceOnUse"${turn ? ` patternTransform="rotate(${turn})"` : ''}>${inner}</pattern>`)})`;
    const stroke = (d: string, colour: string, width: number, opacity: number) =>
      `<path d="${d}" fill="none" stroke="${colour}" stroke-width="${width}" opacity="${opacity}"/>`;
    switch (material) {
      case 'grained-leather': {
        const grain =
          'M0 4c3-3 5 1 8-1s4-4 7-1 5-1 9 1M3 11c2-2 5-3 7 0s5 1 7-1 4 0 7 1M0 18c4 1 5-3 8-1s4 2 7 0 5-2 9 1M6 0c-1 3 2 4 1 7s-2 4 0 7 0 6-1 10M15 0c2 3-1 5 1 8s1 5-1 8 1 5 0 8M21 3c1 3-2 5 0 9s0 6 1 10';
        return pattern(
          24,
          stroke(grain, dark, 1, 0.24) +
            `<g transform="translate(.9 1)">${stroke(grain, light, 0.8, 0.2)}</g>`,
        );
      }
      case 'quilted-leather':
        return pattern(
          62,
          `<rect width="62" height="62" fill="${this.radial(
            [
              [0, light, 0.3],
              [0.55, light, 0.05],
              [0.8, dark, 0.12],
              [1, dark, 0.45],
            ],
            'cx=".42" cy=".4" r=".66"',
          )}"/>` +
            stroke('M0 0H62M0 0V62', dark, 2.6, 0.6) +
            `<path d="M1.6 1.6H62M1.6 1.6V62" fill="none" stroke="${light}" stroke-width="1.1" stroke-dasharray="5 3" opacity=".5"/>`,
          45,
        );
      case 'croc-leather': {
        const scale = (x: number, y: number, w: number, h: number) =>
          `<rect x="${x}" y="${y}" width="${w}" height="${h}" rx="${h * 0.42}" fill="${light}" fill-opacity=".1" stroke="${dark}" stroke-width="1.9" stroke-opacity=".5"/>` +
          `<path d="M${x + 7} ${y + h * 0.3}q${w * 0.25} -3 ${w * 0.5} 0" fill="none" stroke="${light}" stroke-width="2.4" stroke-linecap="round" opacity=".4"/>`;
        return pattern(
          78,
          scale(1, 1, 34, 20) +
            scale(36, 2, 41, 19) +
            scale(-20, 23, 42, 17) +
            scale(58, 23, 42, 17) +
            scale(23, 22, 34, 19),
          -4,
          42,
        );
      }
      case 'suede':
        return pattern(
          16,
          stroke(
            'M1 3l3 1M7 1l2 2M12 5l3-1M3 9l2 2M9 8l3 1M14 12l2-2M2 14l3-1M8 14l2 1',
            light,
            1.3,
            0.16,
          ) + stroke('M4 6l2 1M11 2l1 2M6 12l2-1M13 9l1 1', dark, 1.3, 0.18),
        );
      case 'canvas':
        return pattern(
          6,
          stroke('M0 1.5H6M0 4.5H6', dark, 1, 0.17) + stroke('M1.5 0V6M4.5 0V6', light, 1, 0.2),
        );
      case 'wool':
        return pattern(
          12,
          stroke('M0 12L6 0M6 12L12 0', dark, 1.6, 0.14) +
            stroke('M3 12L9 0M-3 12L3 0', light, 1.5, 0.13),
        );
      case 'denim':
        return pattern(
          6,
          stroke('M0 6L6 0', light, 1.3, 0.26) + stroke('M-3 6L3 0M3 6L9 0', dark, 1.2, 0.2),
        );
      case 'cotton':
        return pattern(5, stroke('M0 2.5H5', dark, 0.7, 0.08));
      default:
        return '';
    }
  }

  toSvg(width: number, height: number, viewBox: string): string {
    return `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" viewBox="${viewBox}"><defs>${this.definitions.join('')}</defs>${this.body}</svg>`;
  }
}
