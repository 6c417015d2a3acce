/**
 * What a drawn picture shows. The functions that draw them are in `drawProduct.ts`,
 * `drawBanner.ts` and `drawBoutique.ts`; each gives the text of one SVG file, the same
 * text for the same input.
 */
export type PictureCategory = 'bags' | 'shoes' | 'clothes' | 'jewellery' | 'watches';

export const PICTURE_SHAPES = {
  bags: ['tote', 'flap', 'bucket', 'clutch', 'top-handle'],
  shoes: ['pump', 'loafer', 'sneaker', 'boot', 'sandal'],
  clothes: ['dress', 'blazer', 'coat', 'shirt', 'knit'],
  jewellery: ['ring', 'necklace', 'bracelet', 'earrings'],
  watches: ['round', 'square', 'chronograph'],
} as const satisfies Record<PictureCategory, readonly string[]>;

export type PictureShape = (typeof PICTURE_SHAPES)[PictureCategory][number];

export const PICTURE_COLOURS = [
  'black',
  'ivory',
  'camel',
  'tan',
  'chocolate',
  'burgundy',
  'red',
  'blush',
  'navy',
  'sky',
  'forest',
  'sage',
  'grey',
  'gold',
  'silver',
  'rose-gold',
] as const;

export type PictureColour = (typeof PICTURE_COLOURS)[number];

export const PICTURE_MATERIALS = [
  'smooth-leather',
  'grained-leather',
  'quilted-leather',
  'croc-leather',
  'suede',
  'canvas',
  'wool',
  'silk',
  'cotton',
  'denim',
  'steel',
  'gold',
  'platinum',
  'ceramic',
] as const;

export type PictureMaterial = (typeof PICTURE_MATERIALS)[number];

/** `front` is the picture of lists; the others follow it in a product's gallery. */
export const PICTURE_VIEWS = ['front', 'side', 'detail'] as const;

export type PictureView = (typeof PICTURE_VIEWS)[number];

export interface ProductPicture {
  category: PictureCategory;
  /** The shop's own name for the kind ("Crossbody"); used to choose a shape when none is given. */
  subcategory?: string;
  shape?: PictureShape;
  colour: PictureColour;
  material?: PictureMaterial;
  /** Any whole number, such as the product's id: settles proportions, hardware and light. */
  seed: number;
  view?: PictureView;
  /**
   * The proportions to draw for (lists show squares, bag rows 2:3). The product keeps its
   * shape and stands whole in the middle; only the studio ground around it changes.
   */
  width?: number;
  height?: number;
}

export const BANNER_THEMES = [
  'new-season',
  'bags',
  'shoes',
  'watches',
  'jewellery',
  'women',
  'men',
  'sale',
  'pre-owned',
  'sell',
  'white-glove',
  'event',
] as const;

export type BannerTheme = (typeof BANNER_THEMES)[number];

export interface BannerPicture {
  theme: BannerTheme;
  seed: number;
  width: number;
  height: number;
  /** Cards have their words below the pieces, whatever their proportion. */
  layout?: 'card';
}

interface BoutiquePicture {
  /** The boutique's name; its initials stand on the sign. */
  name: string;
  seed: number;
  width: number;
  height: number;
}

/** The size of a product picture when none is asked for. */
export const PRODUCT_PICTURE_SIZE = { width: 800, height: 800 } as const;

export type DrawProduct = (picture: ProductPicture) => string;
export type DrawBanner = (picture: BannerPicture) => string;
export type DrawBoutique = (picture: BoutiquePicture) => string;
