/**
 * The countries that the marketplace serves. Prices are kept in Singapore dollars; `rate` is what
 * one of them buys in the country's currency, `step` the amount to which prices are rounded there.
 */
export interface Language {
  IsoCode: string;
  Name: string;
  /**
   * As made by `buildLocale`, and so a key of SHOPS.
   */
  UrlLocale: string;
}

/**
 * The optional flags are set to true or left out, never written as false, so undefined has to be
 * read as no.
 */
export interface CountrySeed {
  id: number;
  name: string;
  iso: string;
  /**
   * Does not identify a country: the United States and Myanmar both use USD.
   */
  currency: string;
  /**
   * Has to be above zero, because `convertToSingaporeDollars` divides by it.
   */
  rate: number;
  /**
   * In the country's own currency. `convertPrice` uses a tenth of it for amounts under 200
   * Singapore dollars, though never less than 1: 10 becomes 1, and so does 5.
   */
  step: number;
  dial: string;
  /** The first language is the default one; its locale is the bare country code. */
  languages: (keyof typeof LANGUAGES)[];
  city: string;
  states?: string[];
  identityNumber?: boolean;
  noPostCode?: boolean;
  phoneSignUp?: boolean;
  giftVouchers?: boolean;
  /** We buy back, for credits, what was bought here. */
  buysBack?: boolean;
  /** Pieces can be given to us to sell. */
  whiteGlove?: boolean;
}

/**
 * The `shop` and `labels` codes are kept apart because they can differ: 'zh-cn' has the labels
 * 'zh-chs'. The name is for display only, as 'zh-hk' and 'zh-tw' have the same one.
 */
export const LANGUAGES = {
  en: { name: 'English', shop: 'en', labels: 'en' },
  'zh-cn': { name: '简体中文', shop: 'zh-cn', labels: 'zh-chs' },
  'zh-hk': { name: '繁體中文', shop: 'zh-hk', labels: 'zh-cht' },
  'zh-tw': { name: '繁體中文', shop: 'zh-tw', labels: 'zh-tw' },
  ja: { name: '日本語', shop: 'ja', labels: 'ja' },
  th: { name: 'ภาษาไทย', shop: 'th', labels: 'th' },
} as const;

const MALAYSIAN_STATES = [
  'Johor',
  'Kedah',
  'Kelantan',
  'Kuala Lumpur',
  'Melaka',
  'Negeri Sembilan',
  'Pahang',
  'Penang',
  'Perak',
  'Sabah',
  'Sarawak',
  'Selangor',
];
const AUSTRALIAN_STATES = ['ACT', 'NSW', 'NT', 'QLD', 'SA', 'TAS', 'VIC', 'WA'];
const AMERICAN_STATES = [
  'Arizona',
  'California',
  'Colorado',
  'Florida',
  'Georgia',
  'Illinois',
  'Massachusetts',
  'Nevada',
  'New Jersey',
  'New York',
  'Oregon',
  'Texas',
  'Virginia',
  'Washington',
];

// prettier-ignore
export const COUNTRIES: CountrySeed[] = [
  { id: 1, name: 'Singapore', iso: 'SG', currency: 'SGD', rate: 1, step: 10, dial: '65', languages: ['en', 'zh-cn'], city: 'Singapore', phoneSignUp: true, giftVouchers: true, buysBack: true, whiteGlove: true },
  { id: 2, name: 'Malaysia', iso: 'MY', currency: 'MYR', rate: 3.31, step: 10, dial: '60', languages: ['en', 'zh-cn'], city: 'Kuala Lumpur', states: MALAYSIAN_STATES, phoneSignUp: true, giftVouchers: true, buysBack: true, whiteGlove: true },
  { id: 3, name: 'Hong Kong', iso: 'HK', currency: 'HKD', rate: 5.84, step: 50, dial: '852', languages: ['en', 'zh-hk'], city: 'Central', noPostCode: true, phoneSignUp: true, giftVouchers: true, buysBack: true, whiteGlove: true },
  { id: 4, name: 'Taiwan', iso: 'TW', currency: 'TWD', rate: 24.3, step: 100, dial: '886', languages: ['zh-tw', 'en'], city: 'Taipei', identityNumber: true, phoneSignUp: true, buysBack: true, whiteGlove: true },
  { id: 5, name: 'Australia', iso: 'AU', currency: 'AUD', rate: 1.15, step: 10, dial: '61', languages: ['en', 'zh-cn'], city: 'Sydney', states: AUSTRALIAN_STATES, giftVouchers: true, buysBack: true, whiteGlove: true },
  { id: 6, name: 'Indonesia', iso: 'ID', currency: 'IDR', rate: 12100, step: 50000, dial: '62', languages: ['en'], city: 'Jakarta', phoneSignUp: true, giftVouchers: true },
  { id: 7, name: 'Thailand', iso: 'TH', currency: 'THB', rate: 26.1, step: 100, dial: '66', languages: ['en', 'th'], city: 'Bangkok', phoneSignUp: true, buysBack: true },
  { id: 8, name: 'United States', iso: 'US', currency: 'USD', rate: 0.76, step: 5, dial: '1', languages: ['en'], city: 'New York', states: AMERICAN_STATES, buysBack: true },
  { id: 9, name: 'United Arab Emirates', iso: 'AE', currency: 'AED', rate: 2.79, step: 10, dial: '971', languages: ['en'], city: 'Dubai', noPostCode: true, buysBack: true },
  { id: 10, name: 'Saudi Arabia', iso: 'SA', currency: 'SAR', rate: 2.85, step: 10, dial: '966', languages: ['en'], city: 'Riyadh', buysBack: true },
  { id: 11, name: 'Kuwait', iso: 'KW', currency: 'KWD', rate: 0.233, step: 5, dial: '965', languages: ['en'], city: 'Kuwait City', buysBack: true },
  { id: 12, name: 'Qatar', iso: 'QA', currency: 'QAR', rate: 2.77, step: 10, dial: '974', languages: ['en'], city: 'Doha', noPostCode: true, buysBack: true },
  { id: 13, name: 'Japan', iso: 'JP', currency: 'JPY', rate: 114, step: 500, dial: '81', languages: ['ja', 'en'], city: 'Tokyo' },
  { id: 14, name: 'China', iso: 'CN', currency: 'CNY', rate: 5.42, step: 50, dial: '86', languages: ['zh-cn', 'en'], city: 'Shanghai', identityNumber: true },
  { id: 15, name: 'Macau', iso: 'MO', currency: 'MOP', rate: 6.02, step: 50, dial: '853', languages: ['en', 'zh-hk'], city: 'Macau', noPostCode: true },
  { id: 16, name: 'South Korea', iso: 'KR', currency: 'KRW', rate: 1070, step: 5000, dial: '82', languages: ['en'], city: 'Seoul', identityNumber: true },
  { id: 17, name: 'New Zealand', iso: 'NZ', currency: 'NZD', rate: 1.31, step: 10, dial: '64', languages: ['en'], city: 'Auckland' },
  { id: 18, name: 'United Kingdom', iso: 'GB', currency: 'GBP', rate: 0.58, step: 5, dial: '44', languages: ['en'], city: 'London' },
  { id: 19, name: 'Philippines', iso: 'PH', currency: 'PHP', rate: 43.5, step: 100, dial: '63', languages: ['en'], city: 'Makati' },
  { id: 20, name: 'Vietnam', iso: 'VN', currency: 'VND', rate: 19600, step: 50000, dial: '84', languages: ['en'], city: 'Ho Chi Minh City' },
  { id: 21, name: 'Brunei', iso: 'BN', currency: 'BND', rate: 1, step: 10, dial: '673', languages: ['en'], city: 'Bandar Seri Begawan' },
  { id: 22, name: 'India', iso: 'IN', currency: 'INR', rate: 65, step: 100, dial: '91', languages: ['en'], city: 'Mumbai' },
  { id: 23, name: 'Canada', iso: 'CA', currency: 'CAD', rate: 1.05, step: 10, dial: '1', languages: ['en'], city: 'Toronto' },
  { id: 24, name: 'Myanmar', iso: 'MM', currency: 'USD', rate: 0.76, step: 5, dial: '95', languages: ['en'], city: 'Yangon' },
];

/**
 * The match is exact and in lower case: 'sg' is known, 'SG' is not. SHOPS is declared further
 * down, so this can't be called until the module has loaded.
 */
export function isKnownLocale(locale: string): boolean {
  return SHOPS.has(locale);
}

/** A country seen in one of its languages: what the locale in an address stands for. */
export interface Shop {
  locale: string;
  /**
   * The same object as in COUNTRIES, shared by the shops of all its languages, and so to be read
   * but not changed.
   */
  country: CountrySeed;
  language: keyof typeof LANGUAGES;
}

/**
 * The default language gets the bare country code, another one its first two letters in front.
 * Taiwan lists 'zh-tw' first, which gives 'tw' and 'en-tw'; Singapore's 'zh-cn' gives 'zh-sg'.
 * Reordering a country's languages therefore changes its addresses.
 */
function buildLocale(country: CountrySeed, language: keyof typeof LANGUAGES): string {
  const iso = country.iso.toLowerCase();
  return language === country.languages[0] ? iso : `${language.slice(0, 2)}-${iso}`;
}

export function buildLanguage(country: CountrySeed, language: keyof typeof LANGUAGES): Language {
  return {
    IsoCode: language,
    Name: LANGUAGES[language].name,
    UrlLocale: buildLocale(country, language),
  };
}

/**
 * One entry for each pair of country and language. Locales must differ, as a later entry replaces
 * an earlier one with the same key: two further languages of one country that begin with the same
 * two letters, such as 'zh-hk' and 'zh-tw', would collide.
 */
export const SHOPS = new Map<string, Shop>(
  COUNTRIES.flatMap((country) =>
    country.languages.map((language): [string, Shop] => {
      const locale = buildLocale(country, language);
      return [locale, { locale, country, language }];
    }),
  ),
);

/** A price as a shop in that country would write it. */
export function convertPrice(singaporeDollars: number, shop: Shop): number {
  // What is free has to stay free: the minimum of one step below would otherwise turn 0 into a
  // price.
  if (singaporeDollars <= 0) {
    return 0;
  }
  const { rate, step } = shop.country;
  // Small amounts would vanish in the rounding made for handbags.
  const fineStep = singaporeDollars < 200 ? Math.max(1, step / 10) : step;
  // For 620 in Malaysia, 620 × 3.31 = 2052.2, which is 205.22 steps of 10 and gives 2050. The
  // outer maximum keeps a tiny price from rounding to nothing: 2 in Kuwait is 0.466, which rounds
  // to 0 and is raised to 1.
  return Math.max(fineStep, Math.round((singaporeDollars * rate) / fineStep) * fineStep);
}

/**
 * Texts are written for Singapore: "from SGD 500" becomes "from MYR 1,660" for Malaysia. The sums
 * are those of `convertPrice`, by which the rules behind the texts go.
 */
export function translateMoney(text: string, shop: Shop): string {
  const { currency } = shop.country;
  // Singapore's texts are returned as written, without the rounding. The test is on the currency,
  // so Brunei, whose rate is also 1, still gets its own currency code.
  if (currency === 'SGD') {
    return text;
  }
  // Amounts in the texts need their commas: 'SGD 20,000' is matched whole, but of 'SGD 20000' only
  // 'SGD 200' would be, leaving the last two zeros behind the converted price.
  return text.replace(/SGD (\d{1,3}(?:,\d{3})*)/g, (_text, amount: string) => {
    // The commas must go first, since Number('20,000') is NaN.
    const price = convertPrice(Number(amount.replaceAll(',', '')), shop);
    // The fixed 'en' writes the thousands with commas whatever the locale of the machine.
    return `${currency} ${price.toLocaleString('en')}`;
  });
}

/** Credits and winnings, to the smallest whole unit: what is promised is what is paid. */
export function convertBalance(singaporeDollars: number, shop: Shop): number {
  // Floating-point products can fall just short of a whole number, and the floor would then take a
  // full unit away. 100 × 1.15 comes out as 114.99999999999999, and the small addition makes it
  // 115 instead of 114.
  return Math.floor(singaporeDollars * shop.country.rate + 1e-6);
}

/**
 * Undoes the rate but not the rounding of `convertPrice`: 620 becomes MYR 2,050, which comes back
 * as about 619.34. The result is neither rounded nor fit for an exact comparison with the price it
 * came from.
 */
export function convertToSingaporeDollars(amount: number, shop: Shop): number {
  return amount / shop.country.rate;
}
