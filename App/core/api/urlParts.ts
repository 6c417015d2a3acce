/**
 * Ids and codes come from links, QR codes and payment pages. Encoding them keeps a value from
 * changing which address is asked; ordinary ids stay as they are.
 */
export function pathPart(value: string | number): string {
  return encodeURIComponent(value);
}

/** A locale becomes a part of every address as it stands, and a header. */
export function isLocale(value: unknown): value is string {
  return typeof value === 'string' && /^[a-z][\w-]{0,15}$/i.test(value);
}

export function queryValue(value: string | number | boolean): string {
  return encodeURIComponent(value);
}
