export interface TextRun {
  text: string;
  isEmphasised: boolean;
}

const PLACEHOLDER = '[*]';
/** Japanese, Chinese and Thai have no blanks between words: there one ends at their next sign. */
const WORD_WITH_PLACEHOLDER =
  /([^ \u0e00-\u0e7f\u3000-\uffef]*\[\*\][^ \u0e00-\u0e7f\u3000-\uffef]*)/;
/** The readings that the rules are about: where the watch hides, and where the round is lost. */
const READINGS = /(07:000|10:000)/;

/**
 * Fills a label's placeholders in order, the last value serving for all further ones. The whole
 * word around a placeholder stands out.
 */
export function emphasiseValues(label: string, values: readonly string[]): TextRun[] {
  let next = 0;
  const takeValue = () => values[Math.min(next++, values.length - 1)];
  return label.split(WORD_WITH_PLACEHOLDER).map((piece) => ({
    text: piece.replaceAll(PLACEHOLDER, takeValue),
    isEmphasised: piece.includes(PLACEHOLDER),
  }));
}

export function emphasiseReadings(text: string): TextRun[] {
  return text.split(READINGS).map((piece) => ({ text: piece, isEmphasised: READINGS.test(piece) }));
}
