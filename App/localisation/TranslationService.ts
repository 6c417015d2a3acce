import { keepTrying } from '../core/common/keepTrying';
import { ENGLISH_TABLE, type LabelTable } from './LabelStore';
import { findLanguage, type Language } from './languages';

type TableLoader = () => Promise<{ default: LabelTable }>;

// Each import is a file of its own, fetched when its language is first chosen and kept from then on.
const LOADERS: Record<Language, TableLoader | null> = {
  en: null,
  'zh-hant': () => import('./tables/zh-hant.json'),
  'zh-hans': () => import('./tables/zh-hans.json'),
  ja: () => import('./tables/ja.json'),
  th: () => import('./tables/th.json'),
};

interface TranslationOptions {
  language?: string;
  /** The table for every language that has none of its own. */
  textJson?: LabelTable;
}

export const TranslationService = {
  /** Gives the language's shared table itself, not a copy. */
  async fetch({
    language,
    textJson = ENGLISH_TABLE,
  }: TranslationOptions = {}): Promise<LabelTable> {
    const load = LOADERS[findLanguage(language)];
    return load ? (await keepTrying(load)).default : textJson;
  },
};
