/** Missing parts count as 0; a version that can't be read is never older nor newer. */
export function isOlderVersion(version: string | undefined, latest: string): boolean {
  const current = parse(version);
  const newest = parse(latest);
  if (!current || !newest) {
    return false;
  }
  const different = current.findIndex((part, index) => part !== newest[index]);
  return different >= 0 && current[different] < newest[different];
}

function parse(version: string | undefined): number[] | null {
  const match = /^v?(\d+)(?:\.(\d+))?(?:\.(\d+))?/.exec(version?.trim() ?? '');
  return match && match.slice(1).map((part) => Number(part ?? 0));
}
