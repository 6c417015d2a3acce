/*
 * Checks which table a language code selects and how a switch moves the label store and the slice
 * together, also when it fails or overlaps another. The test store has just the label slice and
 * the thunk middleware. The label store is shared by the module, so `setUp` puts English back
 * before each switch.
 */
import { applyMiddleware, combineReducers, legacy_createStore as createStore } from 'redux';
import { thunk } from 'redux-thunk';
import type { AppDispatch } from '../core/store/types';
import { ENGLISH_TABLE, LabelStore, type LabelTable } from './LabelStore';
import { TranslationActions } from './TranslationActions';
import { TranslationService } from './TranslationService';

const { fetchTranslation } = TranslationActions.ActionCreator;

function setUp() {
  LabelStore.setLabel(ENGLISH_TABLE, 'en');
  const store = createStore(
    combineReducers({ label: TranslationActions.Reducer }),
    applyMiddleware(thunk),
  );
  return { store, dispatch: store.dispatch as unknown as AppDispatch };
}

afterEach(() => jest.restoreAllMocks());

/**
 * Importing a module again gives the same object, so `toBe` can show that the service hands out
 * the shared table itself.
 */
const tables: Record<string, () => Promise<{ default: LabelTable }>> = {
  'Traditional Chinese': () => import('./tables/zh-hant.json'),
  'Simplified Chinese': () => import('./tables/zh-hans.json'),
  Japanese: () => import('./tables/ja.json'),
  Thai: () => import('./tables/th.json'),
  English: async () => ({ default: ENGLISH_TABLE }),
};

test.each([
  ['Traditional Chinese', ['YPT', 'zh-tw', 'Zh-Cht']],
  ['Simplified Chinese', ['ZH-CN', 'zh-chs']],
  ['Japanese', ['JA']],
  ['Thai', ['th']],
  ['English', ['en', 'zh-hk', 'zh_tw', 'ja-JP', ' th', '', undefined]],
])('%s is chosen by whole codes in any letter case', async (name, codes) => {
  const { default: table } = await tables[name]();
  // Codes are lower-cased and then matched whole: "Zh-Cht" is found, while "ja-JP", " th" and
  // "zh_tw" are not and read English.
  for (const language of codes) {
    expect(await TranslationService.fetch({ language })).toBe(table);
  }
});

test('a switch fills gaps from English and changes the texts before the slice', async () => {
  const { store, dispatch } = setUp();
  const table: LabelTable = { 'common-ok': '好', 'common-cancel': '' };
  jest.spyOn(TranslationService, 'fetch').mockResolvedValue(table);
  const seen: string[] = [];
  // Runs at each dispatch and pairs the flag with the text that a screen would read just then.
  // Were the slice changed before the texts, the second entry would still say "OK".
  store.subscribe(() => {
    const { isFetching } = store.getState().label;
    seen.push(`${isFetching} ${LabelStore.getLabelWithKey('common-ok')}`);
  });

  await dispatch(fetchTranslation('zh-TW', 'TW'));

  expect(seen).toEqual(['true OK', 'false 好']);
  expect(store.getState().label.data).toBe(table);
  expect(LabelStore.getLabel()).toBe(table);
  expect(LabelStore.getLanguage()).toBe('zh-TW');
  expect(LabelStore.getLabelWithKey('common-cancel')).toBe('CANCEL');
  // The gaps are filled in the fetched table itself, which began with two keys.
  expect(Object.keys(table)).toHaveLength(Object.keys(ENGLISH_TABLE).length);
});

test('a code that is no text fails: flag cleared, error kept, texts unchanged', async () => {
  const { store, dispatch } = setUp();
  // A default parameter stands in for undefined only, so null reaches `toLowerCase` and throws.
  // The switch catches that and dispatches the failure.
  await dispatch(fetchTranslation(null as unknown as string));
  expect(store.getState().label).toEqual({
    isFetching: false,
    data: ENGLISH_TABLE,
    error: expect.any(TypeError),
  });
  expect(LabelStore.getLabel()).toBe(ENGLISH_TABLE);
});

test('the latest choice stays, even when an earlier table arrives after it', async () => {
  const { store, dispatch } = setUp();
  let deliver: (table: LabelTable) => void = () => undefined;
  jest
    .spyOn(TranslationService, 'fetch')
    .mockReturnValueOnce(new Promise((resolve) => (deliver = resolve)));
  const slow = dispatch(fetchTranslation('ja'));
  // The mock holds back one call only, so this switch reads the real English table and finishes
  // first. The Japanese table then belongs to a lower switch number and is dropped.
  await dispatch(fetchTranslation('en'));
  deliver({ 'common-ok': 'はい' });
  await slow;
  expect(LabelStore.getLabelWithKey('common-ok')).toBe('OK');
  expect(store.getState().label).toEqual({ isFetching: false, data: ENGLISH_TABLE });
});
