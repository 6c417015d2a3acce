const SEPARATOR = ': ';

/** "Order: shipped" begins with a bold "Order: "; a title with more such places has no such part. */
export function splitNotificationTitle(title?: string | null): { bold: string; regular: string } {
  const parts = (title ?? '').split(SEPARATOR);
  return parts.length === 2
    ? { bold: parts[0] + SEPARATOR, regular: parts[1] }
    : { bold: '', regular: title ?? '' };
}
