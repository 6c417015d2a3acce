import { readFileSync } from 'node:fs';

/** The outline of a company's mark, on a 24 x 24 grid. */
export function getBrandMark(name: string): string {
  const svg = readFileSync(require.resolve(`simple-icons/icons/${name}.svg`), 'utf8');
  return /<path d="([^"]+)"/.exec(svg)![1]!;
}
