import { PriceTyping } from './PriceTyping';

/** Key by key into a field that redraws the number it holds; "<" deletes. */
function type(keys: string): string {
  const typing = new PriceTyping();
  return [...keys].reduce((shown, key) => {
    const price = typing.read(shown, key === '<' ? shown.slice(0, -1) : shown + key);
    return price === null ? shown : String(price || '');
  }, '');
}

test.each([
  ['12.50', '12'],
  ['1,200', '1200'],
  ['1,200.75', '1200'],
  ['12.5<34', '134'],
  ['.5', '5'],
  ['7abc', '7'],
])('typing %s gives %s', (keys, price) => {
  expect(type(keys)).toBe(price);
});
