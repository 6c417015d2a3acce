import type { StaticScreenItem } from '../requests/StaticScreenService';

/** The page of a short path; without a path the first one. */
export function findMarketingPage(
  items: StaticScreenItem[] | undefined,
  path: string | undefined,
): StaticScreenItem | undefined {
  return path ? items?.find(({ Url }) => Url === path) : items?.[0];
}
