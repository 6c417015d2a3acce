import { readTexts } from '../common/readTexts';
import type { SaleEvent } from '../common/types/Listing';

const TEXTS = [
  'Title',
  'SubTitle',
  'Blurb',
  'Description',
  'GenericText',
  'BannerLabel',
  'BannerBackgroundColour',
  'PrimaryBannerUrl',
  'StartsAt',
  'EndsAt',
  'Url',
] as const;

/** A copy with texts in the texts' places: one odd event must not take the others from the page. */
export function readEvent(event: SaleEvent): SaleEvent {
  return readTexts(event, TEXTS);
}
