type Attributes = Record<string, unknown>;

/**
 * The crash log takes text only, so the attributes become part of the line. Texts and `true`
 * are what tells lines apart; numbers and everything empty stay out to keep them short.
 */
export function foldAttributes(line: string, attributes: Attributes, owner = ''): string {
  return Object.entries(attributes).reduce((folded, [key, value]) => {
    if (value && typeof value === 'object') {
      return foldAttributes(folded, value as Attributes, key + '_');
    }
    if (value === true || (typeof value === 'string' && value !== '')) {
      return `${folded}${folded.includes('|') ? '&' : ' | '}${owner}${key}=${value}`;
    }
    return folded;
  }, line);
}
