/** "Faster search;New sizes;" gives two lines; a text without ";" stays one. */
export function splitChanges(changes = ''): string[] {
  const lines = changes.split(';');
  return lines.length > 1 ? lines.filter(Boolean) : lines;
}
