/*
 * Generates the whole catalogue in memory while the module loads, then answers lookups by id and
 * stock questions from it. Each product is drawn step by step: kind, maker, condition, seller,
 * event, prices, and finally sizes. All these draws, including those in the helpers, come from one
 * shared random source, so adding, removing or moving a single draw changes every value drawn
 * after it. The list has to be complete before the id map is built from it.
 */
import type { PictureMaterial } from '../pictures/types';
import type { Boutique } from './boutiques';
import { BOUTIQUES } from './boutiques';
import type { Category, Colour, SubCategory } from './categories';
import { CATEGORIES, COLOURS, MATERIALS, SIZES } from './categories';
import { SALON } from './coupons';
import type { Designer } from './designers';
import { DESIGNERS } from './designers';
import type { SaleEvent } from './events';
import { EVENTS } from './events';
import { createRandom } from './random';
import { buildSlug } from './slug';
import { DAY, HOUR } from './time';

const PRODUCT_COUNT = 6000;
/**
 * Ids run without gaps from 1200001 to 1206000, in the order of PRODUCTS.
 */
const FIRST_ID = 1200001;

/** Grades of a pre-owned piece, best first; `value` is what it keeps of its price. */
export const CONDITIONS = [
  { Id: 1, Name: 'Unused', UrlName: 'unused', value: 0.85 },
  { Id: 2, Name: 'Pristine', UrlName: 'pristine', value: 0.74 },
  { Id: 3, Name: 'Mint', UrlName: 'mint', value: 0.64 },
  { Id: 4, Name: 'Good', UrlName: 'good', value: 0.5 },
  { Id: 5, Name: 'Brand New', UrlName: 'brand-new', value: 1 },
] as const;

export const STRAP_TYPES = ['Chain', 'Leather', 'Detachable', 'No Strap'];

export interface ProductVariant {
  id: number;
  size: string;
  quantity: number;
}

export interface Product {
  id: number;
  title: string;
  slug: string;
  designer: Designer;
  category: Category;
  subCategory: SubCategory;
  gender: 'Women' | 'Men';
  colour: Colour;
  material: { name: string; picture: PictureMaterial };
  boutique: Boutique;
  condition: (typeof CONDITIONS)[number];
  isPreOwned: boolean;
  isPreOrder: boolean;
  isClearance: boolean;
  vintage?: string;
  strap?: string;
  event?: SaleEvent;
  /** Singapore dollars; `retail` is the price before the discount, equal to `price` without one. */
  price: number;
  retail: number;
  percentOff: number;
  /**
   * Set only on new pieces without a discount, so it never adds to `percentOff`.
   */
  promotion?: { PercentOff: number; Code: string };
  /**
   * Singapore dollars; 0 means that the piece can't be sold back, and other modules test for
   * exactly that.
   */
  sellBackPrice: number;
  createdAt: number;
  popularity: number;
  variants: ProductVariant[];
  /** Lower-case words that a search looks through. */
  searchText: string;
}

const random = createRandom(20210211);
/**
 * Rounded down to a whole day, so that restarts within one day give the same `createdAt` values.
 */
const openedAt = Math.floor(Date.now() / DAY) * DAY;

const kinds = CATEGORIES.flatMap((category) =>
  category.children.map((subCategory) => ({ category, subCategory })),
);
/**
 * The shares are weights relative to this sum, so they needn't add up to 1 or 100.
 */
const shares = kinds.reduce((sum, { subCategory }) => sum + subCategory.share, 0);

/**
 * A weighted draw: a random point below the sum is lowered by each share in turn, and the kind
 * that takes it below zero wins. With shares 5, 3 and 2 and a point of 6, the first leaves 1 and
 * the second gives -2, so the second is picked. The first kind is the fallback should rounding
 * leave no winner.
 */
function pickKind() {
  let rest = random.next() * shares;
  return kinds.find(({ subCategory }) => (rest -= subCategory.share) < 0) ?? kinds[0]!;
}

/**
 * Draws a case width for metal kinds, nothing for jewels, and a size for other kinds with an id
 * below 110. How many random numbers it uses therefore depends on the kind.
 */
function buildTitle(sub: SubCategory, line: string, material: string, colour: string): string {
  if (sub.materials === 'metal') {
    return `${line} ${random.pick([28, 34, 36, 38, 41])} mm ${sub.noun} in ${material}`;
  }
  if (sub.materials === 'jewel') {
    return `${line} ${sub.noun} in ${material}`;
  }
  const size = sub.id < 110 ? ` ${random.pick(['Mini', 'Small', '25', '28', '30', 'Medium'])}` : '';
  return `${line}${size} ${sub.noun} in ${colour} ${material}`;
}

/** Watches and jewellery have the colour of their metal. */
function pickColour(sub: SubCategory, material: string): Colour {
  if (sub.materials === 'metal' || sub.materials === 'jewel') {
    // 'Yellow Gold' is looked up as 'Gold', 'Rose Gold' as itself, and any other metal as
    // 'Silver'. COLOURS must contain all three names, or buildProduct fails when it reads the
    // colour's name.
    const metal = /Rose Gold|Yellow Gold/.exec(material)?.[0] ?? 'Silver';
    return COLOURS.find(({ name }) => name === metal.replace('Yellow ', ''))!;
  }
  // The order of COLOURS matters: the first seven share 65% of the draws, the next six the rest.
  return random.pick(random.chance(0.65) ? COLOURS.slice(0, 7) : COLOURS.slice(7, 13));
}

function buildVariants(id: number, sub: SubCategory, gender: string, isSingle: boolean) {
  // Men's pieces of a kind sized as women's shoes take the men's list. A kind without sizes gets
  // one variant with an empty size.
  const sizes = sub.sizes
    ? SIZES[sub.sizes === 'womenShoes' && gender === 'Men' ? 'menShoes' : sub.sizes]
    : [''];
  // A pre-owned piece exists once, in one size.
  const offered = isSingle ? [random.pick(sizes)] : sizes;
  // Drawn once for the whole product, so that a sold-out piece has no size left.
  const isSoldOut = random.chance(0.04);
  // Variant ids append the index to the product id: 1200001 gives 12000010, 12000011 and so on.
  // They stay unique only while a kind has at most ten sizes. A single size may run out by chance,
  // but a new piece without sizes gets 1 to 5 unless the product is sold out.
  return offered.map((size, index) => ({
    id: id * 10 + index,
    size,
    quantity: isSoldOut ? 0 : isSingle ? 1 : random.chance(0.2) && size ? 0 : random.int(1, 5),
  }));
}

/**
 * Steps of 10 below 1000 and of 50 from there on: 994 becomes 990, 1274 becomes 1250 and 1275
 * becomes 1300.
 */
function roundPrice(price: number): number {
  return price < 1000 ? Math.round(price / 10) * 10 : Math.round(price / 50) * 50;
}

/**
 * Grouped once, not for each product. Every category that can be drawn needs at least one designer
 * here, since picking from an empty list gives undefined.
 */
const makers = new Map(
  CATEGORIES.map(({ id }) => [id, DESIGNERS.filter(({ makes }) => makes.includes(id))]),
);

/**
 * The index decides only the id; the rest depends on how many draws came before. Call it once per
 * index, in rising order, to get the same shop again.
 */
function buildProduct(index: number): Product {
  const id = FIRST_ID + index;
  const { category, subCategory } = pickKind();
  const designer = random.pick(makers.get(category.id)!);
  const gender = random.pick(subCategory.genders);
  const isPreOwned = random.chance(category.id === 10 || category.id === 13 ? 0.38 : 0.15);
  // Relies on the order of CONDITIONS: the first four entries are grades for pre-owned pieces, the
  // fifth is for new ones.
  const condition = isPreOwned ? CONDITIONS[random.int(0, 3)]! : CONDITIONS[4];
  const material = random.pick(MATERIALS[subCategory.materials]);
  const colour = pickColour(subCategory, material.name);
  const title = buildTitle(subCategory, random.pick(designer.lines), material.name, colour.name);
  // The second boutique is left out because it takes pre-owned pieces only, through the next
  // statement. Each designer needs some other seller, or `boutique` may be undefined and reading
  // its id throws.
  const sellers = BOUTIQUES.filter(
    (seller) => seller !== BOUTIQUES[1] && seller.designerIds.includes(designer.id),
  );
  const boutique = isPreOwned && random.chance(0.5) ? BOUTIQUES[1]! : random.pick(sellers);
  // Each event that fits gets its own 45% chance, and the first to succeed is taken, so earlier
  // events are favoured. The chance is tested last, so events that don't fit use up no draw.
  const event = random.chance(0.35)
    ? EVENTS.find(
        ({ categoryIds, designerIds, title: name }) =>
          categoryIds.includes(category.id) &&
          designerIds.includes(designer.id) &&
          (!name.startsWith('Once Loved') || isPreOwned) &&
          random.chance(0.45),
      )
    : undefined;
  // The last factor lies between 0.75 and 1.5. A base of 2000, level 1.5, grade 0.64 and factor
  // 1.05 make 2016, which is rounded to 2000.
  const full = roundPrice(
    subCategory.price * designer.level * condition.value * (0.75 + random.next() * 0.75),
  );
  const isPreOrder = !isPreOwned && !event && random.chance(0.05);
  const isClearance = !isPreOrder && boutique.id === BOUTIQUES[0]!.id;
  // The first case that holds wins, so an event's discount overrides that of clearance. An event
  // of 30 gives 30, 25 or 20. Pre-orders get no discount.
  const percentOff = event
    ? event.percentOff - random.int(0, 2) * 5
    : isClearance
      ? random.pick([40, 50, 60])
      : !isPreOrder && random.chance(0.18)
        ? random.pick([10, 15, 20, 25, 30])
        : 0;
  // Rounded again after the discount, so the percentage is only approximate: 15% off 990 is 841.5,
  // sold at 840.
  const price = roundPrice((full * (100 - percentOff)) / 100);
  // The exponent favours recent pieces: a draw of 0.5 gives 131 days instead of 200. The highest
  // age is 399.
  const ageInDays = Math.floor(random.next() ** 1.6 * 400);
  // Draws inside this object run in the order of its properties, so moving a property can change
  // the catalogue. Optional fields are spread in, and are absent rather than undefined when their
  // condition fails. The buy-back price is 55% of the discounted price: 2000 gives 1100. Accents
  // are stripped from the search text, so that "é" is found as "e".
  return {
    id,
    title,
    slug: `${designer.slug}-${buildSlug(title)}-${id}`,
    designer,
    category,
    subCategory,
    gender,
    colour,
    material,
    boutique,
    condition,
    isPreOwned,
    isPreOrder,
    isClearance,
    ...(isPreOwned && random.chance(0.3) && { vintage: random.pick(['1980s', '1990s', '2000s']) }),
    ...(category.id === 10 && { strap: random.pick(STRAP_TYPES) }),
    ...(event && { event }),
    price,
    retail: full,
    percentOff,
    ...(percentOff === 0 &&
      !isPreOwned &&
      random.chance(0.06) &&
      price >= SALON.minimum && {
        promotion: { PercentOff: SALON.percentOff, Code: SALON.code },
      }),
    sellBackPrice: category.id === 10 || category.id === 13 ? roundPrice(price * 0.55) : 0,
    createdAt: openedAt - ageInDays * DAY - random.int(0, 20) * HOUR,
    // Dear pieces in good condition come first when sorted by popularity.
    popularity: random.next() * 60 + designer.level * 12 + (category.id === 10 ? 14 : 0),
    variants: buildVariants(id, subCategory, gender, isPreOwned),
    searchText: [
      designer.name,
      title,
      colour.name,
      category.name,
      subCategory.name,
      gender,
      condition.Name,
      isPreOwned ? 'pre-owned preowned' : 'new',
    ]
      .join(' ')
      .normalize('NFD')
      .replace(/[\u0300-\u036f]/g, '')
      .toLowerCase(),
  };
}

export const PRODUCTS: Product[] = Array.from({ length: PRODUCT_COUNT }, (_, index) =>
  buildProduct(index),
);

/** By id; an id from an address is text, so the keys are text too. */
const byId = new Map(PRODUCTS.map((product) => [String(product.id), product]));

/**
 * Takes a number or its text; an unknown id, or a missing one, gives undefined.
 */
export function getProduct(id: unknown): Product | undefined {
  return byId.get(String(id));
}

/**
 * One size with stock is enough.
 */
export function isInStock(product: Product): boolean {
  return product.variants.some(({ quantity }) => quantity > 0);
}
