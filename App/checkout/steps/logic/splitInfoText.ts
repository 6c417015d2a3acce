/** "1)" to "9)", also with the wide bracket of East Asian scripts, but not the end of "12)". */
const MARKER = /(^|\D)([1-9][)\uff09])/g;

/** Takes a text apart at its numbered points, each of which keeps its number. */
export function splitInfoText(text: string): { lead: string; points: string[] } {
  const starts = [...text.matchAll(MARKER)].map((match) => match.index + match[1].length);
  return {
    lead: text.slice(0, starts[0]).trim(),
    points: starts.map((start, index) => text.slice(start, starts[index + 1]).trim()),
  };
}
