import { regExpEscape } from '../../../core/utils/texts';

/** The path under which the sell catalogue is searched. */
export const SELL_PATH = '/sell';

/** A "%" that begins no escape of a printable or white-space character of Latin-1. */
const STRAY_PERCENT =
  /%(?!0[89aAdD]|[2-6][\da-fA-F]|7[\da-eA-E]|[aA][235-7B-D]|[bB][0-5b-dB-DfF]|[cCeEfF][\da-fA-F]|[dD][0-689a-fA-F])/g;

function decode(text: string): string | undefined {
  try {
    return decodeURIComponent(text);
  } catch {
    return undefined;
  }
}

/** Links bring their text encoded and typing doesn't; what can't be decoded stays as it came. */
export function decodeDisplayText(text = ''): string {
  return decode(text) ?? decode(text.replace(STRAY_PERCENT, '')) ?? text;
}

/** The name in pieces: every second one is the search text, in the name's own case. */
export function splitAtMatches(name: string, searchText?: string): string[] {
  return searchText ? name.split(new RegExp(`(${regExpEscape(searchText)})`, 'i')) : [name];
}
