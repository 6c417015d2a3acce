import { decorateNumber } from '../../../core/utils/money';
import { generateDynamicValue } from '../../../core/utils/texts';
import { LabelStore } from '../../../localisation/LabelStore';

/** Every placeholder in the giveaway's texts that is filled here stands for an amount of money. */
export function getReferralLabel(name: string, ...amounts: number[]): string {
  const values = amounts.map((amount) => decorateNumber(amount));
  return generateDynamicValue(LabelStore.getLabelWithKey('referralScreen-' + name), values);
}

export const getGiftingLabel = (name: string, ...amounts: number[]) =>
  getReferralLabel('socialGifting-' + name, ...amounts);

/** Fixed English texts, the same in every language. */
export const Common = { faqs: 'FAQ' } as const;
