/**
 * Flattens nested records and lists into one level, since the tag manager takes no others:
 * { a: { b: [1] } } gives { "a.b.0": 1 }. Empty records and lists leave nothing behind.
 */
export function flexObject(
  record: object,
  prefix = '',
  target: Record<string, unknown> = {},
  separator = '.',
): Record<string, unknown> {
  for (const [field, value] of Object.entries(record)) {
    const name = prefix ? prefix + separator + field : field;
    if (value !== null && typeof value === 'object') {
      flexObject(value, name, target, separator);
    } else {
      target[name] = value;
    }
  }
  return target;
}
