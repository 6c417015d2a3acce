import { getEntries } from '../../core/common/getEntries';
import type { StaticScreenItem } from '../requests/StaticScreenService';

/** The page of a short path; without a path the first one. */
export function findMarketingPage(
  items: StaticScreenItem[] | undefined,
  path: string | undefined,
): StaticScreenItem | undefined {
  const pages = getEntries(items);
  return path ? pages.find(({ Url }) => Url === path) : pages[0];
}
