/*
 * Lists the invented houses as short rows and turns them into designers when the module loads,
 * adding an id from the row's place and a slug from its name. Most of what sets a house apart is
 * in its row: how dear it is, which categories it works in and what its lines are called. The
 * category lists are shared constants, in which repeats serve as weights.
 */
import { buildSlug } from './slug';

/** An invented house. `level` multiplies the price of a piece; `makes` holds category ids. */
export interface Designer {
  /**
   * Boutiques refer to designers by this id in `designerIds`, so a change of id has to be made
   * there too.
   */
  id: number;
  name: string;
  slug: string;
  /**
   * A factor around 1, the middling house for which the prices of the categories are given: at 2.4
   * a bag of 3200 comes to 7680 before any rounding.
   */
  level: number;
  /**
   * Top-level category ids, such as 10 for bags, not those of subcategories. An id may be
   * repeated.
   */
  makes: number[];
  /** Names of its lines, the first part of a product's title. */
  lines: string[];
}

/**
 * Bags fill three of six places, so an even pick over the list gives them half the time, and
 * shoes, small leather goods and clothing one time in six each. Houses with this list share one
 * array, so it must not be changed in place.
 */
const HOUSE = [10, 10, 10, 11, 12, 15];
/**
 * Weighted likewise: bags two times in three, small leather goods once.
 */
const LEATHER = [10, 10, 12];
const SHOES = [11];
const TIME = [13];
const JEWELS = [14];
/**
 * Has no repeats, so clothing, small leather goods and shoes are equally likely in an even pick.
 */
const CLOTHES = [15, 12, 11];

// prettier-ignore
const SEEDS: [string, number, number[], string[]][] = [
  ['Valmorane', 2.4, HOUSE, ['Isolde', 'Reine', 'Cavalière', 'Sillage']],
  ['Maison Tiverelle', 2.1, HOUSE, ['Aurore', 'Lunette', 'Carrousel', 'Dame']],
  ['Ostrelle', 1.9, HOUSE, ['Ondine', 'Corolle', 'Pliage', 'Nuit']],
  ['Castellorso', 1.7, HOUSE, ['Bettina', 'Arco', 'Piazza', 'Fiamma']],
  ['Velluccio', 1.5, HOUSE, ['Nodo', 'Serena', 'Intreccio', 'Luce']],
  ['Halden & Rook', 1.3, HOUSE, ['Marlow', 'Pembridge', 'Archer', 'Fenwick']],
  ['Oriane Delvaise', 1.6, LEATHER, ['Brillance', 'Tempo', 'Madeleine', 'Pin']],
  ['Kestrelle', 1.1, HOUSE, ['Plume', 'Vesper', 'Harrier', 'Dove']],
  ['Montrevaux', 1.8, HOUSE, ['Faubourg', 'Écurie', 'Sellier', 'Bride']],
  ['Noemi Vargane', 1, HOUSE, ['Lake', 'Fold', 'Mira', 'Ark']],
  ['Pellegrosa', 1.2, LEATHER, ['Sacca', 'Via', 'Cesta', 'Giro']],
  ['Sorrentelle', 1, HOUSE, ['Limone', 'Marina', 'Onda', 'Sole']],
  ['Linnet & Vane', 0.8, HOUSE, ['Willow', 'Thistle', 'Bramble', 'Heath']],
  ['Saint Ombrel', 1.4, HOUSE, ['Rive', 'Minuit', 'Loulette', 'Kaia']],
  ['Belmarque', 1.2, HOUSE, ['Cabas', 'Romy', 'Tuileries', 'Opéra']],
  ['Cordovelle', 1.1, LEATHER, ['Puzzle Fold', 'Gate', 'Cubo', 'Flama']],
  ['Zephyrine', 0.9, HOUSE, ['Breeze', 'Sirocco', 'Mistral', 'Halo']],
  ['Merisier', 1, LEATHER, ['Noyer', 'Bois', 'Rosier', 'Tilleul']],
  ['Ardmorrow', 0.8, HOUSE, ['Ridge', 'Loch', 'Tarn', 'Glen']],
  ['Quillfeather', 0.7, LEATHER, ['Penny', 'Scribe', 'Folio', 'Sonnet']],
  ['Cassanelle', 0.9, HOUSE, ['Triade', 'Wave', 'Palio', 'Ava']],
  ['Hanae Morisawa', 1.3, CLOTHES, ['Kasumi', 'Hana', 'Yoru', 'Ori']],
  ['Junpei Asakuro', 1.1, CLOTHES, ['Sumi', 'Kaze', 'Kumo', 'Tsuki']],
  ['Seo Hanuel', 0.8, CLOTHES, ['Dal', 'Byeol', 'Noeul', 'Sup']],
  ['Elske Vandoorne', 0.9, CLOTHES, ['Duin', 'Noord', 'Linnen', 'Zee']],
  ['Petra Lindqvall', 0.8, CLOTHES, ['Fjäll', 'Björk', 'Vinter', 'Sjö']],
  ['Osmund & Fell', 0.9, CLOTHES, ['Carter', 'Weaver', 'Mill', 'Fold']],
  ['Tarquin Halewood', 1.2, CLOTHES, ['Savoy', 'Regent', 'Mayfield', 'Crown']],
  ['Fiorenza Alarice', 1.3, SHOES, ['Bella', 'Stiletta', 'Danza', 'Rosa']],
  ['Lysandre Corbeil', 1.4, SHOES, ['Sō', 'Pigalle Noir', 'Follette', 'Reinette']],
  ['Strand & Tyde', 0.6, SHOES, ['Runner One', 'Court', 'Harbour', 'Tidal']],
  ['Volta Novena', 0.7, SHOES, ['Pulse', 'Meteor', 'Track Nine', 'Arc']],
  ['Calzanova', 0.9, SHOES, ['Passo', 'Corsa', 'Lido', 'Duca']],
  ['Kronauer & Voss', 2.2, TIME, ['Mariner', 'Explorateur', 'Datum', 'Reserve']],
  ['Meridian Sohne', 1.7, TIME, ['Nordpol', 'Regulator', 'Sternzeit', 'Klassik']],
  ['Haverstock Time', 0.9, TIME, ['Pilot', 'Greenway', 'Tide', 'Field']],
  ['Orlogetti', 1.2, TIME, ['Tempo', 'Lago', 'Corsa', 'Quadro']],
  ['Belle Heurette', 1.4, TIME, ['Panthéa', 'Ruban', 'Baigneuse', 'Minute']],
  ['Lunairelle', 1.6, JEWELS, ['Clou', 'Étoile', 'Croissant', 'Trinité']],
  ["Perle d'Aubrelle", 1.2, JEWELS, ['Goutte', 'Nacre', 'Collier', 'Rosée']],
  ['Gemma Rossarelli', 0.9, JEWELS, ['Fiore', 'Catena', 'Stella', 'Luna']],
  ['Ines Calvarro', 0.6, JEWELS, ['Sol', 'Cadena', 'Mar', 'Oro']],
  ['Sable & Thornley', 0.7, HOUSE, ['Briar', 'Dusk', 'Raven', 'Ember']],
  ['Duskwater', 0.6, HOUSE, ['Eddy', 'Lowtide', 'Delta', 'Reed']],
  ['Tomas Wierzan', 0.7, CLOTHES, ['Linia', 'Most', 'Forma', 'Szary']],
  ['Vespertilla', 1, HOUSE, ['Notte', 'Ala', 'Sera', 'Ombra']],
  ['Rosalba Nerinetti', 1.1, HOUSE, ['Camelia', 'Nastro', 'Rosetta', 'Perla']],
  ['1908 Workshop', 0.8, LEATHER, ['Satchel', 'Courier', 'Ledger', 'Saddle']],
];

/**
 * Ids run from 401 in the order of the rows. A row put in or taken out above others shifts their
 * ids, and the boutiques' `designerIds` would then mean other houses, so new rows belong at the
 * end. Names of lines can recur between houses, as 'Tempo' and 'Corsa' do, and don't identify a
 * designer.
 */
export const DESIGNERS: Designer[] = SEEDS.map(([name, level, makes, lines], index) => ({
  id: 401 + index,
  name,
  slug: buildSlug(name),
  level,
  makes,
  lines,
}));
