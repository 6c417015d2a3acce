import { getCurrencyCode } from '../../../core/common/AppConstants';
import { getText } from '../../../core/common/getText';
import type { GiftVoucher } from '../../../core/common/types/Order';
import { LabelStore } from '../../../localisation/LabelStore';
import { readFirstMessage } from '../../logic/readErrors';

/** Three groups of five characters, and the dashes between them. */
export const GIFT_CODE_LENGTH = 17;

export const getDetailLabel = (name: string) =>
  LabelStore.getLabelWithKey('giftCardDetailScreen-' + name);

/** "SGD 100": a card keeps the currency that it was bought in, whoever looks at it. */
export function formatCardValue(value: GiftVoucher['RedemptionValue'], gap = ' '): string {
  const amount = getText(value?.Amount);
  return amount && (getText(value?.Currency) || getCurrencyCode()) + gap + amount;
}

export function explainRefusedCard(failure?: unknown): string {
  return (
    readFirstMessage(failure) ||
    LabelStore.getLabelWithKey('productDetailScreen-giftCard-codeInvalid')
  );
}
