/** The script face of our two-part headings knows no Chinese and no Japanese. */
const PLAIN_LANGUAGES = ['zh-cn', 'zh-hk', 'zh-tw', 'ja'];

/** Takes a profile's shop language. */
export function hasPlainHeadings(corvaneLanguage = ''): boolean {
  return PLAIN_LANGUAGES.includes(corvaneLanguage.toLowerCase());
}
