/**
 * Ids and codes come from links, QR codes and payment pages. Encoding them keeps a value from
 * changing which address is asked; ordinary ids stay as they are.
 */
export function pathPart(value: string | number): string {
  const text = String(value);
  if (text === '.' || text === '..') {
    throw new Error('Not an identifier: ' + text);
  }
  return encodeURIComponent(text);
}

export function queryValue(value: string | number | boolean): string {
  return encodeURIComponent(String(value));
}
