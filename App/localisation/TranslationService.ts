import { keepTrying } from '../core/common/keepTrying';
import { ENGLISH_TABLE, type LabelTable } from './LabelStore';

type TableLoader = () => Promise<{ default: LabelTable }>;

// Each import is a file of its own, fetched when its language is first chosen and kept from then on.
const traditionalChinese: TableLoader = () => import('./tables/zh-hant.json');
const simplifiedChinese: TableLoader = () => import('./tables/zh-hans.json');
const japanese: TableLoader = () => import('./tables/ja.json');
const thai: TableLoader = () => import('./tables/th.json');

/** Whole codes as the profile carries them; "zh-hk" is none of them and reads English. */
const LOADERS = new Map<string, TableLoader>([
  ['ypt', traditionalChinese],
  ['zh-tw', traditionalChinese],
  ['zh-cht', traditionalChinese],
  ['zh-cn', simplifiedChinese],
  ['zh-chs', simplifiedChinese],
  ['ja', japanese],
  ['th', thai],
]);

interface TranslationOptions {
  language?: string;
  /** The table for every language that has none of its own. */
  textJson?: LabelTable;
}

export const TranslationService = {
  /** Gives the language's shared table itself, not a copy. */
  async fetch({
    language = 'en',
    textJson = ENGLISH_TABLE,
  }: TranslationOptions = {}): Promise<LabelTable> {
    const load = LOADERS.get(language.toLowerCase());
    return load ? (await keepTrying(load)).default : textJson;
  },
};
