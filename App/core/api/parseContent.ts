import { parseJson } from '../common/parseJson';
import type { HtmlContent } from '../common/types/Product';

/** Instalment plans and size tables come as JSON text inside `Html`; null when it holds no record. */
export function parseContent<Content extends object>(answer?: HtmlContent | null): Content | null {
  const content = parseJson<Content>(answer?.Html);
  return typeof content === 'object' ? content : null;
}
