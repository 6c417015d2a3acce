export function padWithZero(value: number | string, width: number): string {
  return String(value).padStart(width, '0');
}

/** Fills the placeholders of a label from the left. Those without a value stay visible. */
export function generateDynamicValue(
  text: string,
  values: readonly (string | number)[] = [],
  index = 0,
  placeholder = '[*]',
): string {
  let filled = text;
  for (let next = index; next < values.length && filled.includes(placeholder); next++) {
    filled = filled.replace(placeholder, () => String(values[next]));
  }
  return filled;
}

export function regExpEscape(text: string): string {
  return text.replace(/[-/\\^$*+?.()|[\]{}]/g, '\\$&');
}

const GROUP_LENGTH = 5;
const CODE_LENGTH = 15;

/** Groups a gift-voucher code while it is being typed: "ABCDE-FGHIJ-KLMNO". */
export function generateVoucherCode(code: string): string {
  if (code.length <= GROUP_LENGTH) {
    return code;
  }
  const bare = code.replace(/-/g, '');
  if (bare.length <= GROUP_LENGTH) {
    return bare;
  }
  // The "-" after a full group comes by itself: one more was typed, or that one is being deleted.
  const hasSurplusDash = code.includes('-') && code.split('-').length > bare.length / GROUP_LENGTH;
  if (bare.length % GROUP_LENGTH === 0 && hasSurplusDash) {
    return code.slice(0, -1);
  }
  let grouped = '';
  for (let start = 0; start < bare.length; start += GROUP_LENGTH) {
    const end = start + GROUP_LENGTH;
    grouped += bare.slice(start, end);
    grouped += end <= bare.length && end !== CODE_LENGTH ? '-' : '';
  }
  return grouped;
}

/** Content texts hold their line breaks as a backslash and an "n". */
export function decodeLumenTitleOrDescriptionFromLinebreak(text?: string | null): string {
  return (text ?? '').replace(/\\n/g, '\n');
}

export function decodeLumenTitleOrDescriptionFromAmp(text?: string | null): string {
  return (text ?? '').replace(/&amp;/g, '&');
}

export function isStringEmpty(text?: string | null): boolean {
  return !text?.trim();
}

export function isStringHasWhiteSpace(text?: string | null): boolean {
  return /\s/.test(text ?? '');
}
