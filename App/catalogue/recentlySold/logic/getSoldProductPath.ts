import { findProductPath } from '../../../core/utils/links';

/** "/sg/" or "zh-tw/" in a storefront address; the in-app path follows it. */
const LOCALE = /(?:\/[a-z]{2}|[a-z]{2}-[a-z]{2})\/([^?\\]+)/;

/** The in-app path of a sold product's web address; one that tells none stays whole. */
export function getSoldProductPath(url: string): string {
  const afterLocale = LOCALE.exec(url)?.[1];
  const path = afterLocale ? '/' + afterLocale : url;
  return findProductPath(path) ?? path;
}
