/*
 * Holds the fixed tables from which pieces are put together: a two-level tree of categories, and
 * the sizes, materials and colours that its leaves draw on. A subcategory does not contain its
 * sizes or materials but names a list in SIZES or MATERIALS, and the compiler checks those names.
 * Materials and colours pair the wording for a title with the key of a picture. Nothing here is
 * computed but the colour ids, which follow from the order of their list.
 */
import type { PictureColour, PictureMaterial, PictureShape } from '../pictures/types';

/**
 * What is sold, with the forms that titles, sizes and pictures are made of. Prices are those of a
 * middling designer in Singapore dollars.
 */
export interface Category {
  /**
   * Designers refer to categories by this id in their `makes`, so a category can't be renumbered
   * here alone. The ids of subcategories begin with that of their parent: 10 holds 101 to 106.
   */
  id: number;
  name: string;
  slug: string;
  /**
   * The tree ends here: a subcategory has no children of its own, and prices, sizes and materials
   * are found on that lower level only.
   */
  children: SubCategory[];
}

export interface SubCategory {
  id: number;
  name: string;
  slug: string;
  /** How one piece is called in a title. */
  noun: string;
  /**
   * In Singapore dollars, before the designer's level is applied. A coat at 2900 from a house of
   * level 0.8 comes to 2900 × 0.8 = 2320 by the level alone.
   */
  price: number;
  /**
   * May hold the same gender more than once, as BOTH does, so its length is not the number of
   * genders. Code that needs each gender once has to drop the duplicates.
   */
  genders: ('Women' | 'Men')[];
  /**
   * Left out for what has no sizes, such as bags and watches, so a reader must be ready for
   * undefined before looking into SIZES.
   */
  sizes?: keyof typeof SIZES;
  /**
   * Names a whole list in MATERIALS, not one material. Lists may overlap: 'leather' and 'footwear'
   * both offer Smooth Calfskin and Suede.
   */
  materials: MaterialKind;
  /**
   * Not unique to a subcategory: Clutches, Wallets and Pouches share 'clutch', and Shoulder Bags
   * and Crossbody Bags share 'flap'. The shape therefore can't be used to find the subcategory
   * again.
   */
  shape: PictureShape;
  /** Of a thousand products, how many are of this kind. */
  share: number;
}

/**
 * Left without a type annotation so that `keyof typeof SIZES` stays the union of these four names.
 * Declared as a record of strings, it would let a misspelt `sizes` in CATEGORIES compile.
 */
export const SIZES = {
  womenShoes: ['EU 35', 'EU 36', 'EU 37', 'EU 38', 'EU 39', 'EU 40', 'EU 41'],
  menShoes: ['EU 40', 'EU 41', 'EU 42', 'EU 43', 'EU 44', 'EU 45'],
  clothes: ['XS', 'S', 'M', 'L', 'XL'],
  rings: ['50', '52', '54', '56'],
};

/**
 * Several names may lead to one picture: Smooth Calfskin and Box Calf are both drawn as
 * 'smooth-leather', White Gold and Sterling Silver both as 'platinum'. Only the name tells such
 * materials apart.
 */
type Materials = { name: string; picture: PictureMaterial }[];

/**
 * MATERIALS is a Record over this union, so a kind added here doesn't compile until it has a list
 * there too.
 */
type MaterialKind = 'leather' | 'footwear' | 'totes' | 'cloth' | 'wool' | 'metal' | 'jewel';

// prettier-ignore
export const MATERIALS: Record<MaterialKind, Materials> = {
  leather: [
    { name: 'Grained Calfskin', picture: 'grained-leather' },
    { name: 'Smooth Calfskin', picture: 'smooth-leather' },
    { name: 'Quilted Lambskin', picture: 'quilted-leather' },
    { name: 'Box Calf', picture: 'smooth-leather' },
    { name: 'Suede', picture: 'suede' },
    { name: 'Croc-Effect Leather', picture: 'croc-leather' },
  ],
  footwear: [
    { name: 'Smooth Calfskin', picture: 'smooth-leather' },
    { name: 'Grained Leather', picture: 'grained-leather' },
    { name: 'Suede', picture: 'suede' },
  ],
  totes: [
    { name: 'Grained Calfskin', picture: 'grained-leather' },
    { name: 'Jacquard Canvas', picture: 'canvas' },
    { name: 'Coated Canvas', picture: 'canvas' },
    { name: 'Smooth Calfskin', picture: 'smooth-leather' },
  ],
  cloth: [
    { name: 'Silk Crepe', picture: 'silk' },
    { name: 'Virgin Wool', picture: 'wool' },
    { name: 'Cotton Poplin', picture: 'cotton' },
  ],
  wool: [
    { name: 'Virgin Wool', picture: 'wool' },
    { name: 'Cashmere', picture: 'wool' },
  ],
  metal: [
    { name: 'Stainless Steel', picture: 'steel' },
    { name: 'Yellow Gold', picture: 'gold' },
    { name: 'Rose Gold', picture: 'gold' },
    { name: 'Platinum', picture: 'platinum' },
  ],
  jewel: [
    { name: 'Yellow Gold', picture: 'gold' },
    { name: 'White Gold', picture: 'platinum' },
    { name: 'Rose Gold', picture: 'gold' },
    { name: 'Sterling Silver', picture: 'platinum' },
  ],
};

/**
 * The subcategories hold this very array and not copies of it, as with the two below, so changing
 * it in place would change each of them at once. The type is spelt out because a bare ['Women']
 * would be inferred as string[], which `genders` does not accept.
 */
const W: ('Women' | 'Men')[] = ['Women'];
const M: ('Women' | 'Men')[] = ['Men'];
/**
 * Women stands twice as a weight: a pick by even chance over the three places gives Women two
 * times in three and Men once. Removing the seeming duplicate would make it one in two.
 */
const BOTH: ('Women' | 'Men')[] = ['Women', 'Women', 'Men'];

// prettier-ignore
export const CATEGORIES: Category[] = [
  { id: 10, name: 'Bags', slug: 'bags', children: [
    { id: 101, name: 'Top Handle Bags', slug: 'top-handle-bags', noun: 'Top Handle Bag', price: 3200, genders: W, materials: 'leather', shape: 'top-handle', share: 90 },
    { id: 102, name: 'Shoulder Bags', slug: 'shoulder-bags', noun: 'Shoulder Bag', price: 2600, genders: W, materials: 'leather', shape: 'flap', share: 90 },
    { id: 103, name: 'Crossbody Bags', slug: 'crossbody-bags', noun: 'Crossbody Bag', price: 1900, genders: BOTH, materials: 'leather', shape: 'flap', share: 70 },
    { id: 104, name: 'Totes', slug: 'totes', noun: 'Tote', price: 2100, genders: BOTH, materials: 'totes', shape: 'tote', share: 75 },
    { id: 105, name: 'Clutches', slug: 'clutches', noun: 'Clutch', price: 1400, genders: W, materials: 'leather', shape: 'clutch', share: 40 },
    { id: 106, name: 'Bucket Bags', slug: 'bucket-bags', noun: 'Bucket Bag', price: 1800, genders: W, materials: 'leather', shape: 'bucket', share: 45 },
  ] },
  { id: 11, name: 'Shoes', slug: 'shoes', children: [
    { id: 111, name: 'Heels', slug: 'heels', noun: 'Pumps', price: 980, genders: W, sizes: 'womenShoes', materials: 'footwear', shape: 'pump', share: 55 },
    { id: 112, name: 'Sandals', slug: 'sandals', noun: 'Sandals', price: 820, genders: W, sizes: 'womenShoes', materials: 'footwear', shape: 'sandal', share: 35 },
    { id: 113, name: 'Sneakers', slug: 'sneakers', noun: 'Sneakers', price: 790, genders: BOTH, sizes: 'womenShoes', materials: 'footwear', shape: 'sneaker', share: 55 },
    { id: 114, name: 'Boots', slug: 'boots', noun: 'Ankle Boots', price: 1350, genders: BOTH, sizes: 'womenShoes', materials: 'footwear', shape: 'boot', share: 40 },
    { id: 115, name: 'Loafers', slug: 'loafers', noun: 'Loafers', price: 940, genders: M, sizes: 'menShoes', materials: 'footwear', shape: 'loafer', share: 45 },
  ] },
  { id: 12, name: 'Small Leather Goods', slug: 'small-leather-goods', children: [
    { id: 121, name: 'Wallets', slug: 'wallets', noun: 'Wallet', price: 620, genders: BOTH, materials: 'leather', shape: 'clutch', share: 30 },
    { id: 122, name: 'Pouches', slug: 'pouches', noun: 'Pouch', price: 560, genders: BOTH, materials: 'leather', shape: 'clutch', share: 30 },
  ] },
  { id: 13, name: 'Watches', slug: 'watches', children: [
    { id: 131, name: 'Dress Watches', slug: 'dress-watches', noun: 'Watch', price: 7800, genders: BOTH, materials: 'metal', shape: 'round', share: 30 },
    { id: 132, name: 'Square Watches', slug: 'square-watches', noun: 'Square Watch', price: 6900, genders: BOTH, materials: 'metal', shape: 'square', share: 20 },
    { id: 133, name: 'Chronographs', slug: 'chronographs', noun: 'Chronograph', price: 9600, genders: M, materials: 'metal', shape: 'chronograph', share: 25 },
  ] },
  { id: 14, name: 'Jewellery', slug: 'jewellery', children: [
    { id: 141, name: 'Necklaces', slug: 'necklaces', noun: 'Necklace', price: 1650, genders: W, materials: 'jewel', shape: 'necklace', share: 35 },
    { id: 142, name: 'Earrings', slug: 'earrings', noun: 'Earrings', price: 980, genders: W, materials: 'jewel', shape: 'earrings', share: 35 },
    { id: 143, name: 'Bracelets', slug: 'bracelets', noun: 'Bracelet', price: 1850, genders: BOTH, materials: 'jewel', shape: 'bracelet', share: 30 },
    { id: 144, name: 'Rings', slug: 'rings', noun: 'Ring', price: 1480, genders: BOTH, sizes: 'rings', materials: 'jewel', shape: 'ring', share: 30 },
  ] },
  { id: 15, name: 'Clothing', slug: 'clothing', children: [
    { id: 151, name: 'Coats', slug: 'coats', noun: 'Coat', price: 2900, genders: BOTH, sizes: 'clothes', materials: 'wool', shape: 'coat', share: 25 },
    { id: 152, name: 'Blazers', slug: 'blazers', noun: 'Blazer', price: 2200, genders: BOTH, sizes: 'clothes', materials: 'wool', shape: 'blazer', share: 25 },
    { id: 153, name: 'Dresses', slug: 'dresses', noun: 'Dress', price: 1900, genders: W, sizes: 'clothes', materials: 'cloth', shape: 'dress', share: 30 },
    { id: 154, name: 'Shirts', slug: 'shirts', noun: 'Shirt', price: 750, genders: BOTH, sizes: 'clothes', materials: 'cloth', shape: 'shirt', share: 20 },
    { id: 155, name: 'Knitwear', slug: 'knitwear', noun: 'Sweater', price: 1100, genders: BOTH, sizes: 'clothes', materials: 'wool', shape: 'knit', share: 20 },
  ] },
];

export interface Colour {
  /**
   * Taken from the place in COLOURS, starting at 1: Black is 1, Navy 7 and Rose Gold 16. Inserting
   * or moving a colour renumbers those after it and may change which are the first seven, so a new
   * one belongs at the end.
   */
  id: number;
  name: string;
  /**
   * The `as const` on the list below keeps each key a literal, as this type needs; without it the
   * keys would widen to plain strings and the list would not compile.
   */
  picture: PictureColour;
}

/** The first seven are what most pieces are made in. */
// prettier-ignore
export const COLOURS: Colour[] = (
  [
    ['Black', 'black'], ['Ivory', 'ivory'], ['Camel', 'camel'], ['Tan', 'tan'],
    ['Chocolate', 'chocolate'], ['Burgundy', 'burgundy'], ['Navy', 'navy'],
    ['Red', 'red'], ['Blush', 'blush'], ['Sky', 'sky'], ['Forest', 'forest'], ['Sage', 'sage'],
    ['Grey', 'grey'], ['Gold', 'gold'], ['Silver', 'silver'], ['Rose Gold', 'rose-gold'],
  ] as const
).map(([name, picture], index) => ({ id: index + 1, name, picture }));
