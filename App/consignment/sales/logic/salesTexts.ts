import { getText } from '../../../core/common/getText';
import type { VintageGrade } from '../../../core/common/types/SellRequest';
import { pickLabel } from '../../logic/pickLabel';
import type { Amount } from '../../routes';

/** Amounts stand as the back office wrote them. */
export function formatAmount(currencyCode: string, amount: Amount | null | undefined): string {
  return `${currencyCode} ${getText(amount) || '-'}`;
}

/** "SHOULDER BAGS" gives "Shoulder Bags". */
export function capitaliseWords(text: string): string {
  return text.replace(/\w\S*/g, (word) => word[0].toUpperCase() + word.slice(1).toLowerCase());
}

/** Empty for an item that has no grade. */
export function getGradeTitle(grade: VintageGrade | null | undefined, language?: string): string {
  const code = getText(grade?.code);
  return code && (pickLabel(grade?.labels, 'title', language) || code);
}
