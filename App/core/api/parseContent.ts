import type { HtmlContent } from '../common/types/Product';

/** Instalment plans and size tables come as JSON text inside `Html`; null when it holds no record. */
export function parseContent<Content extends object>(answer?: HtmlContent | null): Content | null {
  try {
    const content: Content | null = JSON.parse(answer?.Html ?? '');
    return typeof content === 'object' ? content : null;
  } catch {
    return null;
  }
}
