import { getText } from '../../core/common/getText';
import type { LabelsByLanguage } from '../../core/common/types/SellRequest';

/** A text of the back office in the shop's language, else in English, else the empty one. */
export function pickLabel<Field extends string>(
  labels: LabelsByLanguage<Field> | null | undefined,
  field: Field,
  language = 'en',
): string {
  return getText(labels?.[language]?.[field]) || getText(labels?.en?.[field]);
}
