/** The languages with a label table, in the order of whatever lists a text for each. */
const LANGUAGES = ['en', 'zh-hant', 'zh-hans', 'ja', 'th'] as const;

export type Language = (typeof LANGUAGES)[number];

/** Whole codes as the profile carries them; "zh-hk" is none of them and reads English. */
const CODES = new Map<string, Language>([
  ['ypt', 'zh-hant'],
  ['zh-tw', 'zh-hant'],
  ['zh-cht', 'zh-hant'],
  ['zh-cn', 'zh-hans'],
  ['zh-chs', 'zh-hans'],
  ['ja', 'ja'],
  ['th', 'th'],
]);

export function findLanguage(code = 'en'): Language {
  return CODES.get(code.toLowerCase()) ?? 'en';
}

export function pickByLanguage(texts: readonly string[], code?: string): string {
  return texts[LANGUAGES.indexOf(findLanguage(code))];
}
