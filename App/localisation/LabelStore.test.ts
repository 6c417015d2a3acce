/*
 * Tries lookups, groups and the filling of defaults on a small table of edge cases, such as
 * prefixes that end inside a name and numbers beside words. The store is one for the whole module,
 * so the table is set again before each test and English is put back at the end.
 */
import { ENGLISH_TABLE, LabelStore } from './LabelStore';

const table = {
  'faq-SG-item1-title': 'How do I start?',
  'faq-SG-item10-title': 'When am I paid?',
  'faq-SG-item2-details-line1': ' Two\r\nlines ',
  'faq-SG-item2-title': 'What do you take?',
  'help-steps-0-text': 'Open the card',
  'help-steps-1-text': 'Enter the code',
  'help-steps-10-text': 'Enjoy',
  'help-steps-2-text': 'Redeem',
  'help-steps-last-text': 'Write to us',
  'order-orderID': 'ORDER ID',
  'orderItem-size': 'Size',
  'orderItem-status': '',
};

beforeEach(() => LabelStore.setLabel(table, 'en'));
afterAll(() => LabelStore.setLabel(ENGLISH_TABLE, 'en'));

test.each([
  ['a text as it stands', 'faq-SG-item2-details-line1', ' Two\r\nlines '],
  ['an empty text', 'orderItem-status', ''],
  ['an unknown key', 'orderItem-colour', ''],
  ['another letter case', 'orderitem-size', ''],
  ['a path towards texts', 'faq-SG-item2', ''],
  ['a text with a further part', 'order-orderID-title', ''],
])('looks up %s', (_case, key, text) => {
  expect(LabelStore.getLabelWithKey(key)).toBe(text);
});

describe('a label group', () => {
  test('nests the texts below its prefix, empty ones included', () => {
    // The prefix lacks its hyphen, so "order-orderID" leaves "-orderID", whose first part is
    // empty, and "orderItem-size" leaves "Item-size".
    expect(LabelStore.getLabelGroup('order')).toEqual({
      '': { orderID: 'ORDER ID' },
      Item: { size: 'Size', status: '' },
    });
    expect(LabelStore.getLabelGroup('checkout-')).toEqual({});
  });

  // JavaScript lists whole-number keys first and by value, so "10" comes after "2" although the
  // table has it before. "item10" is no number and keeps its place.
  test.each([
    ['names in table order', 'faq-SG-', ['item1', 'item10', 'item2']],
    ['whole numbers first, by value', 'help-steps-', ['0', '1', '2', '10', 'last']],
  ])('lists %s', (_case, prefix, names) => {
    expect(Object.keys(LabelStore.getLabelGroup(prefix))).toEqual(names);
  });

  test('belongs to its caller', () => {
    LabelStore.getLabelGroup<{ size: string }>('orderItem-').size = 'changed';
    expect(LabelStore.getLabelWithKey('orderItem-size')).toBe('Size');
  });
});

test('defaults stand in for absent and empty texts only, after the own entries', () => {
  const target = { own: 'own', blank: ' ', empty: '', bothEmpty: '' };
  LabelStore.preventNullLabels(target, {
    added: 'added',
    bothEmpty: '',
    empty: 'filled',
    blank: 'x',
  });
  // A blank counts as a text and stays. Filling an existing key keeps its position, so only
  // `added` comes last.
  expect(Object.entries(target)).toEqual([
    ['own', 'own'],
    ['blank', ' '],
    ['empty', 'filled'],
    ['bothEmpty', ''],
    ['added', 'added'],
  ]);
});
