/*
 * Reads the label tables as files and checks what their type can't promise: form and order of the
 * keys, complete translations, placeholders and line breaks. English is read once and is the
 * measure for the other languages, which go through the same rules in turn. One test also scans
 * the app's code for literal keys and looks each up in English. Many checks collect what breaks a
 * rule and expect nothing, so a failure names the keys.
 */
import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import type { LabelTable } from './LabelStore';

/**
 * Lines are counted in the raw text because `JSON.parse` silently keeps the last of two equal
 * keys.
 */
function readTable(language: string): { table: LabelTable; lines: number } {
  const file = readFileSync(join(__dirname, 'tables', `${language}.json`), 'utf8');
  return { table: JSON.parse(file), lines: file.trimEnd().split('\n').length };
}

const { table: english, lines: englishLines } = readTable('en');
const englishKeys = Object.keys(english);

function count(text: string, part: string): number {
  return text.split(part).length - 1;
}

describe('English', () => {
  test('has well-formed keys, each once, a line each, in byte order', () => {
    expect(englishKeys.filter((key) => !/^\w+(-\w+)*$/.test(key))).toEqual([]);
    // The two further lines are the braces. A key written twice would add a line but no key.
    expect(englishLines).toBe(englishKeys.length + 2);
    // Without a comparer, `sort` goes by character code, which is byte order for keys of ASCII
    // letters, digits, underscores and hyphens.
    expect(englishKeys).toEqual([...englishKeys].sort());
  });

  test('has no key that is also the path towards others', () => {
    // For "a-b-c" the paths are "", "a" and "a-b". A text at "a-b" would have to be both text and
    // branch in a label group.
    const paths = new Set(
      englishKeys.flatMap((key) =>
        key.split('-').map((_, end, names) => names.slice(0, end).join('-')),
      ),
    );
    expect(englishKeys.filter((key) => paths.has(key))).toEqual([]);
  });

  test('is plain text with typographic quotation marks, broken by line feeds', () => {
    // Allows the line feed, the printable ASCII characters and four curly quotation marks, so a
    // tab or a carriage return fails.
    expect(englishKeys.filter((key) => !/^[\n -~‘’“”]*$/.test(english[key]))).toEqual([]);
  });

  test('is empty only where a country has no such note', () => {
    expect(englishKeys.filter((key) => english[key] === '')).toEqual([
      'WhiteGloveScreen-labels-form-AU-preferredPickUpDateComment',
      'WhiteGloveScreen-labels-form-AU-preferredPickUpTimeComment',
      'WhiteGloveScreen-labels-form-TW-preferredPickUpDateComment',
      'WhiteGloveScreen-labels-form-TW-preferredPickUpTimeComment',
      'WhiteGloveScreen-labels-howItWork-HK-comment',
      'WhiteGloveScreen-labels-howItWork-ID-comment',
      'WhiteGloveScreen-labels-howItWork-MY-comment',
    ]);
  });

  test('has every text that the code asks for', () => {
    const app = join(__dirname, '..');
    const missing = readdirSync(app, { recursive: true, encoding: 'utf8' })
      .filter((file) => /(?<!\.test)\.tsx?$/.test(file))
      .flatMap((file) => {
        // Only names written out in the call are matched; one that is held in a variable isn't
        // looked up.
        const code = readFileSync(join(app, file), 'utf8');
        // A name that ends in a hyphen is the start of a group or of a key built at run time.
        return [
          ...code.matchAll(
            /(?:labelsOf|getLabel(?:WithKey|Group))(?:<[^(]*>)?\(\s*['"`]([\w-]+)['"`]/g,
          ),
        ]
          .map(([, name]) => name)
          .filter((name) =>
            name.endsWith('-')
              ? !englishKeys.some((key) => key.startsWith(name))
              : !(name in english),
          )
          .map((name) => `${file}: ${name}`);
      });
    expect(missing).toEqual([]);
  });
});

const SCRIPTS: Record<string, RegExp> = {
  'zh-hant': /\p{Script=Han}/u,
  'zh-hans': /\p{Script=Han}/u,
  ja: /[\p{Script=Han}\p{Script=Hiragana}\p{Script=Katakana}]/u,
  th: /\p{Script=Thai}/u,
};

/** What may stand alone in Latin letters in every language. */
const NAMES =
  /\b(?:Corvane|Wardlyn|Dadidiv|Solitaire|Black|Affirm|WhatsApp|WeChat|LINE|Facebook|PayPal|Visa|MasterCard|American Express|Face ID|Android|iOS|CVV|QR|VIP|UK|RMA|SGD|NTD|HKD|AUD|MYR|RM|IDR)\b|\[drop_down_price\]/gi;

describe.each(Object.keys(SCRIPTS))('%s', (language) => {
  const { table, lines } = readTable(language);

  test('has the English keys in the English order, each once, a line each', () => {
    expect(englishKeys.filter((key) => !(key in table))).toEqual([]);
    // Missing keys are named by the check before. This one also finds keys that are extra or out
    // of place.
    expect(Object.keys(table)).toEqual(englishKeys);
    expect(lines).toBe(englishKeys.length + 2);
  });

  // Each rule gets the translated text and the English one. A text with a letter of its own script
  // passes the rule on names; otherwise the names are taken out and no two Latin letters may
  // remain together, so "PayPal" passes and "Pay now" fails.
  test.each<[string, (text: string, source: string) => boolean]>([
    ['is empty exactly where English is', (text, source) => (text === '') === (source === '')],
    [
      'has a placeholder for each value',
      (text, source) => count(text, '[*]') === count(source, '[*]'),
    ],
    ['breaks lines with carriage return and line feed', (text) => !/\r(?!\n)|(?<!\r)\n/.test(text)],
    [
      'keeps the break before a link that follows',
      (text, source) => text.endsWith('\n') === source.endsWith('\n'),
    ],
    [
      'leaves nothing in English but names',
      (text) => SCRIPTS[language].test(text) || !/[a-z]{2}/i.test(text.replace(NAMES, '')),
    ],
    ['is translated to the end', (text) => !/\b[a-z]+ [a-z]+ [a-z]+\b/.test(text)],
  ])('%s', (_rule, holds) => {
    const broken = Object.entries(table).filter(([key, text]) => !holds(text, english[key] ?? ''));
    expect(Object.fromEntries(broken)).toEqual({});
  });
});

test('Traditional Chinese says the whole rewards heading in its first half', () => {
  const { table } = readTable('zh-hant');
  // A space, because a switch would fill an empty text with the English one, and the rule on empty
  // texts would fail.
  expect(table['LoyaltyScreen-yourRewards']).toBe(' ');
});
