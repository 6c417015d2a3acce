/*
 * Gives a country's flag in two forms: an emoji computed from its two-letter code, and a bundled
 * picture looked up in a table. The emoji map is built once, when the module loads, from a list of
 * upper-case codes. The two sets differ: AT and FR have a picture but no emoji here.
 */
import type { ImageSourcePropType } from 'react-native';

/** An emoji flag is the pair of regional-indicator symbols of the country's code. */
const REGIONAL_INDICATOR_A = 0x1f1e6;

/**
 * Moves each letter, by its distance from A, into the regional-indicator block. For 'SG', S is 18
 * after A and gives 0x1f1f8, G is 6 after A and gives 0x1f1ec. The code must be upper case: a
 * lower-case letter lies 32 further on and lands outside the block.
 */
function buildFlagEmoji(isoCode: string): string {
  const symbols = [...isoCode].map(
    (letter) => REGIONAL_INDICATOR_A + letter.charCodeAt(0) - 'A'.charCodeAt(0),
  );
  // These code points lie above 0xffff, where String.fromCharCode would cut them to 16 bits.
  return String.fromCodePoint(...symbols);
}

const EMOJI_COUNTRIES =
  'AR AU BN CA CN CO HK IN ID JP KR KW MO MY MX MM NZ PE PH QA SA SG TW TH AE GB US VN'.split(' ');

/**
 * Each path is a literal because the React Native bundler resolves require while it builds; a path
 * put together at run time would not be found. Keys are lower case to match the lookup in
 * getFlagImage.
 */
const flagImages: Record<string, ImageSourcePropType> = {
  ar: require('../../res/images/flags/ar.png'),
  au: require('../../res/images/flags/au.png'),
  at: require('../../res/images/flags/at.png'),
  be: require('../../res/images/flags/be.png'),
  bn: require('../../res/images/flags/bn.png'),
  ca: require('../../res/images/flags/ca.png'),
  cn: require('../../res/images/flags/cn.png'),
  co: require('../../res/images/flags/co.png'),
  dk: require('../../res/images/flags/dk.png'),
  fi: require('../../res/images/flags/fi.png'),
  fr: require('../../res/images/flags/fr.png'),
  de: require('../../res/images/flags/de.png'),
  hk: require('../../res/images/flags/hk.png'),
  is: require('../../res/images/flags/is.png'),
  in: require('../../res/images/flags/in.png'),
  id: require('../../res/images/flags/id.png'),
  ie: require('../../res/images/flags/ie.png'),
  it: require('../../res/images/flags/it.png'),
  jp: require('../../res/images/flags/jp.png'),
  kr: require('../../res/images/flags/kr.png'),
  kw: require('../../res/images/flags/kw.png'),
  lu: require('../../res/images/flags/lu.png'),
  mo: require('../../res/images/flags/mo.png'),
  my: require('../../res/images/flags/my.png'),
  mx: require('../../res/images/flags/mx.png'),
  mm: require('../../res/images/flags/mm.png'),
  nl: require('../../res/images/flags/nl.png'),
  nz: require('../../res/images/flags/nz.png'),
  no: require('../../res/images/flags/no.png'),
  pe: require('../../res/images/flags/pe.png'),
  ph: require('../../res/images/flags/ph.png'),
  qa: require('../../res/images/flags/qa.png'),
  sa: require('../../res/images/flags/sa.png'),
  sg: require('../../res/images/flags/sg.png'),
  es: require('../../res/images/flags/es.png'),
  se: require('../../res/images/flags/se.png'),
  ch: require('../../res/images/flags/ch.png'),
  tw: require('../../res/images/flags/tw.png'),
  th: require('../../res/images/flags/th.png'),
  ae: require('../../res/images/flags/ae.png'),
  gb: require('../../res/images/flags/gb.png'),
  us: require('../../res/images/flags/us.png'),
  vn: require('../../res/images/flags/vn.png'),
};

/**
 * Flags is read directly, so 'sg' finds nothing there, while getFlagImage takes either case.
 */
export const CountryFlags = {
  /** Emoji by upper-case ISO code. */
  Flags: Object.fromEntries(
    EMOJI_COUNTRIES.map((isoCode) => [isoCode, buildFlagEmoji(isoCode)]),
  ) as Partial<Record<string, string>>,

  /** The flag's picture, or null for a country that we have none of. */
  getFlagImage: (isoCode?: string | null): ImageSourcePropType | null =>
    flagImages[(isoCode ?? '').toLowerCase()] ?? null,
};
