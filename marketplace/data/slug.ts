/** "Maison Tiverelle, No. 9" becomes "maison-tiverelle-no-9". */
export function buildSlug(text: string): string {
  // NFD splits "é" into "e" and an accent, so the letter survives the replacements.
  return text
    .normalize('NFD')
    .replace(/[\u0300-\u036f]/g, '')
    .toLowerCase()
    .replace(/&/g, ' and ')
    .replace(/[^a-z0-9]+/g, '-')
    .replace(/^-|-$/g, '');
}
