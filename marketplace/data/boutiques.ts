/*
 * Builds the fixed list of merchants when the module loads. The seeds give only name and country;
 * the id, the messaging switch and the holiday notice follow from the position in the list, and
 * the description and the designers are drawn from one shared random generator. The order of the
 * seeds is therefore part of the data: put new ones at the end to leave the ids before them as
 * they are.
 */
import { DESIGNERS } from './designers';
import { createRandom } from './random';
import { buildSlug } from './slug';

/** A merchant that sells through the marketplace. */
export interface Boutique {
  /**
   * Counted from 801 by position. The bag uses 800 for its gift cards, so that number has to stay
   * free.
   */
  id: number;
  name: string;
  slug: string;
  country: string;
  description: string;
  /**
   * Ids from `DESIGNERS`. The first two boutiques ask for as many as there are, the others for a
   * number drawn with the bounds 10 and 18.
   */
  designerIds: number[];
  /**
   * Off for every seventh boutique, beginning with index 6, which has the id 807.
   */
  isMessagingEnabled: boolean;
  /**
   * Absent, rather than empty, for a boutique that is open; only index 16 has one.
   */
  holidayMessage?: string;
}

// prettier-ignore
const SEEDS: [string, string][] = [
  ['Corvane Outlet', 'Singapore'], ['Corvane Pre-Owned', 'Singapore'], ['Casa Brunetta', 'Italy'],
  ['The Lacquer Room', 'Hong Kong'], ['Maison Quatorze', 'France'], ['Galleria Ottanta', 'Italy'],
  ['Fitzroy Wardrobe', 'Australia'], ['Atelier Kinsei', 'Japan'], ['Via Sette', 'Italy'],
  ['The Second Season', 'Singapore'], ['Boutique Clairvue', 'France'], ['Marylebone Closet', 'United Kingdom'],
  ['Porta Vecchia', 'Italy'], ['Ginza Annex', 'Japan'], ['Emerald Hill Edit', 'Singapore'],
  ['Sala Bianca', 'Italy'], ['Rue Vieille', 'France'], ['Tai Ping Vintage', 'Hong Kong'],
  ['Bukit Row', 'Malaysia'], ['Hudson & Pearl', 'United States'], ['Torre Alta', 'Spain'],
  ['The Velvet Ledger', 'United Kingdom'], ['Dogana Moda', 'Italy'], ['Lumière Privée', 'France'],
  ['Orchard Archive', 'Singapore'], ['Piazza Piccola', 'Italy'], ['Nine Cabinets', 'Hong Kong'],
  ['Sonne und Seide', 'Germany'], ['Cannaregio Nove', 'Italy'], ['Pearl River Collectors', 'Hong Kong'],
  ['The Tailored Attic', 'United Kingdom'], ['Isola Moda', 'Italy'], ['Peninsula Watch Room', 'Singapore'],
  ['Chrono Salon', 'Switzerland'], ['Kuta Linen House', 'Indonesia'], ['Siam Silk Cabinet', 'Thailand'],
  ['Paddock Lane', 'Australia'], ['Corte Grande', 'Italy'], ['Daan Dressing Room', 'Taiwan'],
  ['Grand Armoire', 'France'], ['Gem & Carat Hall', 'Singapore'], ['Vicolo Stretto', 'Italy'],
];

/**
 * Each one continues a sentence that starts with the boutique's name, hence the small first
 * letter.
 */
const MANNERS = [
  'buys directly from the ateliers each season and ships within two days, boxed and ribboned.',
  'has dressed its city for three generations and keeps a quiet archive of discontinued pieces.',
  'collects rare leather goods in exceptional condition, each one examined by hand before it leaves.',
  'brings together young designers and great houses under one painted ceiling.',
  'is known for its handbags: small runs, unusual colours and sizes that sold out elsewhere.',
];

/**
 * Every boutique draws from this one generator in turn, so another draw, or a seed put in between,
 * shifts what the later ones get.
 */
const random = createRandom(7241);

export const BOUTIQUES: Boutique[] = SEEDS.map(([name, country], index) => ({
  id: 801 + index,
  name,
  slug: buildSlug(name),
  country,
  description:
    `${name} ${random.pick(MANNERS)} ` +
    `Every order from ${country} is covered by the marketplace's authenticity promise, ` +
    'and duties are settled before your parcel leaves.',
  designerIds: random
    .sample(DESIGNERS, index < 2 ? DESIGNERS.length : random.int(10, 18))
    .map(({ id }) => id),
  isMessagingEnabled: index % 7 !== 6,
  ...(index === 16 && { holidayMessage: 'We are closed for the summer and ship again soon.' }),
}));
