/*
 * Finds the drawing that belongs to an image address. The first part of the path picks a finder,
 * which looks up the name and returns a size together with a function that draws; undefined means
 * that there is no such picture. Most drawings adapt to the size they are given, while those made
 * of fixed coordinates are scaled as a whole by drawFixed. Seeds come from ids, positions or
 * constants, so that a picture stays the same from one request to the next.
 */
import { toQR } from 'toqr';
import { drawBanner } from '../pictures/drawBanner';
import { drawBoutique } from '../pictures/drawBoutique';
import { PAYMENT_MARK_SIZE, drawPaymentMark } from '../pictures/drawPaymentMark';
import { drawProduct } from '../pictures/drawProduct';
import type { BannerPicture, BannerTheme, PictureView, ProductPicture } from '../pictures/types';
import { BANNER_THEMES, PICTURE_VIEWS } from '../pictures/types';
import { BOUTIQUES } from './boutiques';
import { EVENTS, type SaleEvent } from './events';
import { type Product, getProduct } from './products';
import { DENOMINATIONS } from './vouchers';

export interface PictureSize {
  width: number;
  height: number;
}

/** A picture that can be drawn in any proportion; `size` is the one it has by itself. */
interface PictureSource {
  size: PictureSize;
  draw: (size: PictureSize) => string;
}

/**
 * The medallion's coordinates rely on these 800 units.
 */
const SQUARE = { width: 800, height: 800 };
const WIDE = { width: 1600, height: 850 };
/**
 * The gift card's frame and texts are placed for exactly this size.
 */
const CARD = { width: 1000, height: 630 };

/** The drawn kinds; small leather goods are drawn as the clutches that they resemble. */
const PICTURE_CATEGORIES: Record<number, ProductPicture['category']> = {
  10: 'bags',
  11: 'shoes',
  12: 'bags',
  13: 'watches',
  14: 'jewellery',
  15: 'clothes',
};

function findProductPicture(
  product: Product | undefined,
  view = 'front',
): PictureSource | undefined {
  // The view comes from the address and may be any text. This test is what makes the cast to
  // PictureView below true. A missing view has already become "front".
  if (!product || !PICTURE_VIEWS.some((known) => known === view)) {
    return undefined;
  }
  return {
    size: SQUARE,
    // The id as seed ties all views and sizes of a product to the same drawing. Its category must
    // have an entry in PICTURE_CATEGORIES, as the lookup isn't checked.
    draw: (size) =>
      drawProduct({
        category: PICTURE_CATEGORIES[product.category.id]!,
        subcategory: product.subCategory.name,
        shape: product.subCategory.shape,
        colour: product.colour.picture,
        material: product.material.picture,
        seed: product.id,
        view: view as PictureView,
        ...size,
      }),
  };
}

function findBanner(
  theme: string,
  size: PictureSize,
  seed = 1,
  layout?: BannerPicture['layout'],
): PictureSource | undefined {
  // Unknown themes end here, so the cast below holds for whatever the address contains.
  if (!BANNER_THEMES.some((known) => known === theme)) {
    return undefined;
  }
  return {
    size,
    // Draws in the size asked for; the one stored above is only the default.
    draw: (asked) => drawBanner({ theme: theme as BannerTheme, seed, layout, ...asked }),
  };
}

const EVENT_THEMES: Record<number, BannerTheme> = {
  10: 'bags',
  11: 'shoes',
  12: 'sale',
  13: 'watches',
  14: 'jewellery',
  15: 'women',
};

/**
 * The tests go from special to general: a VIP event gets "event" even if its subtitle is
 * "Pre-owned". After the subtitles the first category decides, and an event without categories, or
 * with one that has no theme, falls back to "event".
 */
function getEventTheme({ categoryIds, isVip, subTitle }: SaleEvent): BannerTheme {
  if (isVip) {
    return 'event';
  }
  if (subTitle === 'Pre-owned') {
    return 'pre-owned';
  }
  if (subTitle === 'New season') {
    return 'new-season';
  }
  return EVENT_THEMES[categoryIds[0] ?? 0] ?? 'event';
}

/** Round shortcuts and small notices show one piece each. */
const PIECES: Record<string, Omit<ProductPicture, 'seed'>> = {
  women: { category: 'bags', shape: 'top-handle', colour: 'burgundy', material: 'smooth-leather' },
  men: { category: 'shoes', shape: 'loafer', colour: 'chocolate', material: 'smooth-leather' },
  'new-season': { category: 'bags', shape: 'bucket', colour: 'camel', material: 'grained-leather' },
  bags: { category: 'bags', shape: 'tote', colour: 'forest', material: 'grained-leather' },
  watches: { category: 'watches', shape: 'round', colour: 'gold', material: 'gold' },
  'pre-owned': { category: 'bags', shape: 'flap', colour: 'black', material: 'quilted-leather' },
  floating: { category: 'watches', shape: 'chronograph', colour: 'silver', material: 'steel' },
  parcel: { category: 'bags', shape: 'tote', colour: 'tan', material: 'smooth-leather' },
  icons: { category: 'bags', shape: 'flap', colour: 'red', material: 'quilted-leather' },
  credits: { category: 'jewellery', shape: 'ring', colour: 'gold', material: 'gold' },
  valmorane: { category: 'bags', shape: 'top-handle', colour: 'navy', material: 'croc-leather' },
  wishlist: { category: 'shoes', shape: 'pump', colour: 'red', material: 'suede' },
  welcome: { category: 'bags', shape: 'clutch', colour: 'blush', material: 'smooth-leather' },
};

/** The notice that floats over the home page: a medallion with nothing around it. */
function drawMedallion(picture: string): string {
  // Expects a picture drawn at 800 by 800. The ring has a radius of 386 and a stroke of 12, so its
  // outer edge lies at 392, just where the clip path cuts off the picture.
  return (
    `<clipPath id="round"><circle cx="400" cy="400" r="392"/></clipPath>` +
    `<g clip-path="url(#round)">${picture}` +
    `<rect y="560" width="800" height="240" fill="#1d1c1b"/>` +
    `<text x="400" y="640" text-anchor="middle" fill="#fff" font-family="Georgia, serif" ` +
    `font-weight="700" font-size="70" letter-spacing="6">SPEED</text>` +
    `<text x="400" y="714" text-anchor="middle" fill="#e0b276" font-family="Georgia, serif" ` +
    `font-weight="700" font-size="62" letter-spacing="6">DEALS</text></g>` +
    `<circle cx="400" cy="400" r="386" fill="none" stroke="#b9985a" stroke-width="12"/>`
  );
}

function findPiece(name: string): PictureSource | undefined {
  // The lettering has fixed places, so this piece is drawn once at 800 and then scaled, while the
  // others are drawn anew in the size asked for.
  if (name === 'floating') {
    const picture = drawProduct({ ...PIECES.floating!, seed: 7, ...SQUARE });
    return { size: SQUARE, draw: drawFixed(SQUARE, drawMedallion(picture)) };
  }
  // A plain lookup would also find inherited names such as "toString"; hasOwn admits only the
  // pieces listed.
  const piece = Object.hasOwn(PIECES, name) ? PIECES[name] : undefined;
  return piece && { size: SQUARE, draw: (size) => drawProduct({ ...piece, seed: 7, ...size }) };
}

/** Drawn at its own size and fitted into the one asked for. */
function drawFixed({ width, height }: PictureSize, content: string): PictureSource['draw'] {
  // The viewBox keeps the proportions and centres the content: a card of 1000 by 630 asked for at
  // 500 by 500 becomes 500 by 315, with 92.5 left empty above and below.
  return (size) =>
    `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${width} ${height}" ` +
    `width="${size.width}" height="${size.height}">${content}</svg>`;
}

function findVoucher(name: string): PictureSource | undefined {
  // The name must be the amount just as it is written: "0100" doesn't find 100.
  const denomination = DENOMINATIONS.find(({ amount }) => String(amount) === name);
  if (!denomination) {
    return undefined;
  }
  // From paper white to black: the dearer, the darker.
  const shade = ['#efe9df', '#d9c7a8', '#b9985a', '#5c1a26', '#1d1c1b'][
    DENOMINATIONS.indexOf(denomination)
  ];
  // The shade follows the position in DENOMINATIONS, but the ink follows the amount. Whoever
  // changes the amounts must keep them ascending, at most five, and with the dark shades above
  // 200, or the text won't stand out.
  const ink = denomination.amount > 200 ? '#fff' : '#1d1c1b';
  const text = `text-anchor="middle" fill="${ink}" font-family="Georgia, serif"`;
  return {
    size: CARD,
    draw: drawFixed(
      CARD,
      `<rect width="1000" height="630" fill="${shade}"/>` +
        `<rect x="30" y="30" width="940" height="570" fill="none" stroke="${ink}" stroke-opacity=".5"/>` +
        `<text x="500" y="310" font-size="84" letter-spacing="22" ${text}>CORVANE</text>` +
        `<path d="M450 355h100" stroke="${ink}" stroke-width="2"/>` +
        `<text x="500" y="420" font-size="34" font-style="italic" ${text}>a gift for you</text>`,
    ),
  };
}

/**
 * For methods without a drawn mark; the keys are the method codes of the payment groups.
 */
const PAYMENT_TEXTS: Record<string, [text: string, colour: string]> = {
  offline_transfer: ['BANK', '#3c5240'],
  merlion_ipp: ['MERLION', '#5c1a26'],
  straits_ipp: ['STRAITS', '#2f4866'],
  grabpay: ['WALLET', '#2f6648'],
  pace: ['PACE', '#222222'],
  rely: ['RELY', '#48356b'],
  layby_3: ['LAY-BY', '#6f4a2f'],
};

function findPaymentIcon(code: string): PictureSource | undefined {
  // A drawn mark goes first, so a text given for the same code wouldn't be used.
  const mark = drawPaymentMark(code);
  if (mark) {
    return { size: PAYMENT_MARK_SIZE, draw: drawFixed(PAYMENT_MARK_SIZE, mark) };
  }
  // For an unknown code the empty array leaves both names undefined, and the next test ends the
  // search.
  const [text, colour] = (Object.hasOwn(PAYMENT_TEXTS, code) && PAYMENT_TEXTS[code]) || [];
  if (!text) {
    return undefined;
  }
  const size = PAYMENT_MARK_SIZE;
  // The frame with its stroke fills 140 by 88. Texts of more than five letters are set smaller to
  // fit: "MERLION" at 24, "BANK" at 30.
  const content =
    `<rect x="1" y="1" width="138" height="86" rx="8" fill="#fff" stroke="#d5d4d5" stroke-width="2"/>` +
    `<text x="70" y="53" text-anchor="middle" font-family="DejaVu Sans, Arial, sans-serif" font-weight="700" ` +
    `font-size="${text.length > 5 ? 24 : 30}" fill="${colour}">${text}</text>`;
  return { size, draw: drawFixed(size, content) };
}

/**
 * Blank modules on each side, which scanners need to find the code's edge.
 */
const QUIET_ZONE = 4;

/** The member's code, to be shown at the counter. */
function findMemberCode(code: string): PictureSource {
  // The modules come as one flat list, row after row, so the root of its length is the side. A
  // list of 441 gives 21, and with the margin 29.
  const modules = toQR(code);
  const side = Math.sqrt(modules.length);
  const whole = side + QUIET_ZONE * 2;
  // Each dark module becomes a unit square. At a side of 21, index 22 lies in column 1 and row 1,
  // and the margin moves it to "M5 5".
  const dots = [...modules.keys()]
    .filter((index) => modules[index])
    .map(
      (index) => `M${(index % side) + QUIET_ZONE} ${Math.floor(index / side) + QUIET_ZONE}h1v1h-1z`,
    );
  // Without crispEdges, smoothing could leave fine lines between neighbouring squares.
  const content =
    `<rect width="${whole}" height="${whole}" fill="#fff"/>` +
    `<path d="${dots.join('')}" shape-rendering="crispEdges"/>`;
  return { size: SQUARE, draw: drawFixed({ width: whole, height: whole }, content) };
}

/**
 * The keys are the first part of the path, and each finder must return undefined for names that it
 * doesn't know.
 */
const FINDERS: Record<string, (name: string, view?: string) => PictureSource | undefined> = {
  products: (id, view) => findProductPicture(getProduct(id), view),
  // The consignment back office names its files "1200001-front".
  'white-glove': (name) => {
    // "1200001-front" splits into the product's id and the view; without a hyphen the view is
    // missing and becomes "front".
    const [id, view] = name.split('-');
    return findProductPicture(getProduct(id), view);
  },
  boutiques: (slug) => {
    const boutique = BOUTIQUES.find((one) => one.slug === slug);
    if (!boutique) {
      return undefined;
    }
    const { id: seed, name } = boutique;
    return { size: WIDE, draw: (size) => drawBoutique({ name, seed, ...size }) };
  },
  events: (id) => {
    // The position sets the seed, so the event at index 3 gets 103. Moving events around in the
    // list changes their pictures.
    const index = EVENTS.findIndex((one) => one.id === id);
    return index < 0 ? undefined : findBanner(getEventTheme(EVENTS[index]!), SQUARE, 100 + index);
  },
  banners: (theme) => findBanner(theme, WIDE),
  // Same themes as the banners, but another seed and the card layout, so the two don't look alike.
  promotions: (theme) => findBanner(theme, WIDE, 50, 'card'),
  circles: findPiece,
  notifications: findPiece,
  vouchers: findVoucher,
  payment: findPaymentIcon,
  // Here the third part of the path is the text to encode, not a view. Without it there is nothing
  // to draw.
  content: (kind, code) => (kind === 'member_qrcode' && code ? findMemberCode(code) : undefined),
};

/** `path` is that of the address below "/images/", without its ending. */
export function findPicture(path: string): PictureSource | undefined {
  // "products/1200001/front" gives kind, name and view; further parts are ignored. Missing parts
  // become empty texts, and hasOwn again keeps inherited names from being called as finders.
  const [kind = '', name = '', view] = path.split('/');
  return Object.hasOwn(FINDERS, kind) ? FINDERS[kind]!(name, view) : undefined;
}
