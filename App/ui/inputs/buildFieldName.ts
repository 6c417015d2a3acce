/**
 * What screen readers say for a field that shows its choice: its title, then the choice. Undefined
 * leaves it to the text that stands in the field.
 */
export function buildFieldName(title?: string, choice?: string): string | undefined {
  return title && title !== choice ? [title, choice].filter(Boolean).join(', ') : undefined;
}
