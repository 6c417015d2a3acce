/** Texts of the server may be missing or be no text at all, which can't be drawn. */
export function getText(value: unknown): string {
  return typeof value === 'string' || typeof value === 'number' ? String(value) : '';
}
