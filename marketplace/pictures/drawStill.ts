/*
 * Turns the description of a product into a drawing: it settles the shape, works out colours, trim
 * and metal, and calls the matching drawer inside a scaled group. The shape is found without
 * random numbers, so drawStill, getFoot and getFocus agree on it for the same picture. The last
 * two repeat the scale and shift of drawStill in numbers, which lets callers place or enlarge a
 * product without measuring the drawing; a change to that transform has to be made in all three.
 */
import { bagDrawers, type DrawnLook } from './drawBags';
import type { Canvas } from './Canvas';
import { clothesDrawers } from './drawClothes';
import { jewelleryDrawers } from './drawJewellery';
import { shoeDrawers } from './drawShoes';
import { watchDrawers } from './drawWatches';
import { getTone, type Metal } from './tones';
import {
  PICTURE_SHAPES,
  type PictureCategory,
  type PictureColour,
  type PictureMaterial,
  type PictureShape,
  type ProductPicture,
} from './types';

/**
 * The Record type asks for a drawer for every shape, so a new shape without one doesn't compile.
 * Should two groups share a key, the later one would win.
 */
const DRAWERS: Record<PictureShape, (canvas: Canvas, look: DrawnLook) => void> = {
  ...bagDrawers,
  ...shoeDrawers,
  ...clothesDrawers,
  ...jewelleryDrawers,
  ...watchDrawers,
};

/** Words in a shop's category names that say which shape is meant. */
const WORDS: readonly (readonly [RegExp, PictureShape])[] = [
  [/tote|shopper|weekend|travel/, 'tote'],
  [/bucket|backpack|hobo/, 'bucket'],
  [/clutch|pouch|wallet|purse|evening/, 'clutch'],
  [/top.?handle|satchel|brief/, 'top-handle'],
  [/cross|shoulder|flap|bag|belt/, 'flap'],
  [/sneaker|trainer/, 'sneaker'],
  [/boot/, 'boot'],
  [/sandal|slide|espadrille/, 'sandal'],
  [/pump|heel|court/, 'pump'],
  [/loafer|flat|ballerina|lace|oxford|derby|driver/, 'loafer'],
  [/dress|skirt|jumpsuit|gown/, 'dress'],
  [/coat|outerwear|parka|trench/, 'coat'],
  [/jacket|blazer|suit|tailor/, 'blazer'],
  [/knit|sweater|cardigan|jumper|hood/, 'knit'],
  [/shirt|top|blouse|polo/, 'shirt'],
  [/necklace|pendant/, 'necklace'],
  [/bracelet|bangle|cuff/, 'bracelet'],
  [/earring|stud|hoop/, 'earrings'],
  [/ring/, 'ring'],
  [/chrono|sport|diver/, 'chronograph'],
  [/square|rect|dress watch/, 'square'],
  [/watch|round/, 'round'],
];

/**
 * Stands in for a missing material in the look only. findMetal reads the picture's own material,
 * so a watch without one isn't silver on account of the steel here.
 */
const DEFAULT_MATERIAL: Record<PictureCategory, PictureMaterial> = {
  bags: 'grained-leather',
  shoes: 'smooth-leather',
  clothes: 'wool',
  jewellery: 'gold',
  watches: 'steel',
};

/** How much of the 800 x 800 stage a shape fills, and how far it moves to stand in the middle. */
const FRAMES: Record<
  PictureShape,
  { scale: number; rise: number; focus: readonly [number, number] }
> = {
  tote: { scale: 1.2, rise: 6, focus: [400, 400] },
  flap: { scale: 1.2, rise: 0, focus: [400, 520] },
  bucket: { scale: 1.22, rise: 10, focus: [400, 430] },
  clutch: { scale: 1.18, rise: 110, focus: [400, 470] },
  'top-handle': { scale: 1.22, rise: 40, focus: [400, 480] },
  pump: { scale: 1.12, rise: 82, focus: [250, 560] },
  loafer: { scale: 1.12, rise: 116, focus: [310, 520] },
  sneaker: { scale: 1.12, rise: 100, focus: [330, 480] },
  boot: { scale: 1.1, rise: 0, focus: [480, 300] },
  sandal: { scale: 1.14, rise: 112, focus: [280, 560] },
  dress: { scale: 1.06, rise: 16, focus: [400, 300] },
  blazer: { scale: 1.18, rise: -38, focus: [400, 290] },
  coat: { scale: 1, rise: 20, focus: [400, 280] },
  shirt: { scale: 1.18, rise: -22, focus: [420, 230] },
  knit: { scale: 1.18, rise: -38, focus: [400, 240] },
  ring: { scale: 1.4, rise: 20, focus: [400, 330] },
  necklace: { scale: 1.14, rise: -10, focus: [400, 540] },
  bracelet: { scale: 1.24, rise: 40, focus: [400, 530] },
  earrings: { scale: 1.25, rise: -6, focus: [290, 420] },
  round: { scale: 1, rise: 0, focus: [400, 400] },
  square: { scale: 1, rise: 0, focus: [400, 400] },
  chronograph: { scale: 1, rise: 0, focus: [400, 400] },
};

/**
 * A given shape counts only if it belongs to the category; then the words of the subcategory
 * decide, and last the seed.
 */
function findShape({ category, subcategory, shape, seed }: ProductPicture): PictureShape {
  const shapes: readonly PictureShape[] = PICTURE_SHAPES[category];
  if (shape && shapes.includes(shape)) {
    return shape;
  }
  const name = subcategory?.toLowerCase() ?? '';
  // The first fitting row wins, so the order of WORDS matters: "earrings" also contains "ring" and
  // must meet its own row first. An empty name fits no pattern and goes on to the seed.
  const match = WORDS.find(([words, candidate]) => shapes.includes(candidate) && words.test(name));
  // The seed must be a whole number to hit an entry. With five shapes a seed of -7 gives 7 % 5,
  // the third one.
  return match?.[1] ?? shapes[Math.abs(seed) % shapes.length]!;
}

const METAL_COLOURS: readonly PictureColour[] = ['gold', 'silver', 'rose-gold'];

/**
 * A metal named as the colour comes before the material, and chance decides only when neither
 * settles it. A random number is used up in that last case alone.
 */
function findMetal(canvas: Canvas, { category, colour, material }: ProductPicture): Metal {
  if (colour === 'gold' || colour === 'silver' || colour === 'rose-gold') {
    return colour;
  }
  if (material === 'gold') {
    return 'gold';
  }
  if (material === 'steel' || material === 'platinum') {
    return 'silver';
  }
  if (material === 'ceramic') {
    return 'black';
  }
  return canvas.random.chance(category === 'watches' ? 0.5 : 0.68) ? 'gold' : 'silver';
}

function buildLook(canvas: Canvas, picture: ProductPicture): DrawnLook {
  const { category, colour } = picture;
  const material = picture.material ?? DEFAULT_MATERIAL[category];
  // On black clothes ivory takes the place of black as well, so the trim can't vanish into the
  // cloth.
  const trims: readonly PictureColour[] =
    category === 'shoes'
      ? ['camel', 'ivory', 'tan']
      : category === 'clothes'
        ? ['ivory', colour === 'black' ? 'ivory' : 'black', 'camel']
        : ['camel', 'burgundy', 'tan', 'ivory'];
  // The metal must be settled before the trim is picked, because both may draw from the same
  // random source. Swapping them would change the look of existing seeds.
  const metal = findMetal(canvas, picture);
  // A watch named after its metal still has a strap of some colour, should it be of leather.
  const strap = category === 'watches' && METAL_COLOURS.includes(colour) ? 'black' : colour;
  return { tone: getTone(strap), trim: getTone(canvas.random.pick(trims)), material, metal };
}

/** Draws the thing alone, without ground, on the 800 x 800 stage. */
export function drawStill(canvas: Canvas, picture: ProductPicture): void {
  const shape = findShape(picture);
  const { scale, rise } = FRAMES[shape];
  const look = buildLook(canvas, picture);
  // Scaling alone would push the thing away from the middle; this shift keeps 400 at 400. For a
  // tote at 1.2 it is -80, and 400 * 1.2 - 80 = 400. `rise` is given in unscaled units and
  // therefore multiplied by the scale.
  const shift = (400 * (1 - scale)).toFixed(1);
  canvas.group(
    `transform="translate(${shift} ${(400 * (1 - scale) - rise * scale).toFixed(1)}) scale(${scale})"`,
    () => DRAWERS[shape](canvas, look),
  );
}

/** Where on the stage a thing touches what it stands on. */
const FEET: Partial<Record<PictureShape, number>> = {
  clutch: 615,
  pump: 642,
  loafer: 642,
  sneaker: 642,
  boot: 642,
  sandal: 642,
  ring: 606,
  bracelet: 574,
  round: 752,
  square: 752,
  chronograph: 752,
};

/**
 * Puts the foot through the same transform as drawStill. A pump gives 400 + (642 - 82 - 400) *
 * 1.12, about 579. Shapes without an entry in FEET count as standing at 655.
 */
export function getFoot(picture: ProductPicture): number {
  const shape = findShape(picture);
  const { scale, rise } = FRAMES[shape];
  return 400 + ((FEET[shape] ?? 655) - rise - 400) * scale;
}

/** The point of the stage that a close-up shows: the clasp, the dial, the collar. */
export function getFocus(picture: ProductPicture): readonly [number, number] {
  // The focus is noted in the drawer's own coordinates and moved as drawStill moves the drawing:
  // for a loafer 310, 520 becomes about 299, 404.
  const { scale, rise, focus } = FRAMES[findShape(picture)];
  return [400 + (focus[0] - 400) * scale, 400 + (focus[1] - rise - 400) * scale];
}
