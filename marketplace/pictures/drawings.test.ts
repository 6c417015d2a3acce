/*
 * Draws products, banners and boutiques in many combinations and searches the text of each SVG for
 * faults, without comparing it to stored pictures. Both sweeps rely on findFaults, where an empty
 * list means that nothing was found. The last test instead compares two drawings with each other.
 */
import { drawBanner } from './drawBanner';
import { drawBoutique } from './drawBoutique';
import { drawProduct } from './drawProduct';
import {
  BANNER_THEMES,
  PICTURE_COLOURS,
  PICTURE_MATERIALS,
  PICTURE_SHAPES,
  PICTURE_VIEWS,
  type PictureCategory,
} from './types';

/** What a browser would draw wrongly without a word: bad numbers and links to nothing. */
function findFaults(svg: string): string[] {
  // The space before id keeps attributes that merely end in those letters from counting as
  // targets.
  const ids = new Set([...svg.matchAll(/ id="([^"]+)"/g)].map((match) => match[1]));
  const lost = [...svg.matchAll(/url\(#([^)]+)\)/g)].filter((match) => !ids.has(match[1]));
  return [...(svg.match(/NaN|undefined|Infinity/g) ?? []), ...lost.map((match) => match[0])];
}

const categories = Object.keys(PICTURE_SHAPES) as PictureCategory[];

describe('drawn pictures', () => {
  it.each(categories)('%s: every shape in every material, colour and view is sound', (category) => {
    for (const shape of PICTURE_SHAPES[category]) {
      PICTURE_MATERIALS.forEach((material, index) => {
        // Each material meets one colour, five places further on each time: index 3 gives colour
        // 15, and index 4 wraps from 20 to 4.
        const colour = PICTURE_COLOURS[(index * 5) % PICTURE_COLOURS.length]!;
        for (const view of PICTURE_VIEWS) {
          const picture = { category, shape, colour, material, view, seed: index * 7919 };
          const svg = drawProduct(picture);
          // The picture stands on both sides so that a failure shows which combination caused it.
          expect({ picture, faults: findFaults(svg) }).toEqual({ picture, faults: [] });
          // A second drawing must match character for character, so no state may carry over from
          // the first.
          expect(drawProduct(picture)).toBe(svg);
        }
      });
    }
  });

  it('banners and boutiques are sound in any proportion', () => {
    for (const [width, height] of [
      [1600, 400],
      [750, 400],
      [400, 600],
    ] as const) {
      for (const theme of BANNER_THEMES) {
        expect(findFaults(drawBanner({ theme, seed: 3, width, height }))).toEqual([]);
      }
      expect(findFaults(drawBoutique({ name: 'A & B <c>', seed: 5, width, height }))).toEqual([]);
    }
  });

  it('chooses the shape that a category name means', () => {
    const draw = (subcategory: string, shape?: 'boot') =>
      drawProduct({ category: 'shoes', subcategory, shape, colour: 'black', seed: 4 });
    expect(draw('Ankle Boots')).toBe(draw('', 'boot'));
  });
});
