/**
 * Ids and codes come from links, QR codes and payment pages. Encoding them keeps a value from
 * changing which address is asked; ordinary ids stay as they are.
 */
export function pathPart(value: string | number): string {
  return encodeURIComponent(value);
}

export function queryValue(value: string | number | boolean): string {
  return encodeURIComponent(value);
}
