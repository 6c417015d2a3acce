import { getText } from '../../../core/common/getText';
import type { SaleEvent } from '../../../core/common/types/Listing';

const TEXTS = [
  'Title',
  'SubTitle',
  'Blurb',
  'Description',
  'GenericText',
  'BannerLabel',
  'BannerBackgroundColour',
  'PrimaryBannerUrl',
  'Url',
] as const;

/** A copy with texts in the texts' places: one odd event must not take the others from the page. */
export function readEvent(event: SaleEvent): SaleEvent {
  const copy = { ...event };
  for (const name of TEXTS) {
    if (name in copy) {
      copy[name] = getText(copy[name]) || undefined;
    }
  }
  return copy;
}
