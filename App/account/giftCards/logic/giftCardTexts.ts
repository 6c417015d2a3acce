import { getCurrencyCode } from '../../../core/common/AppConstants';
import { getText } from '../../../core/common/getText';
import type { GiftVoucher } from '../../../core/common/types/Order';
import { labelsOf, LabelStore } from '../../../localisation/LabelStore';
import { needsOwnBox } from '../../../ui/boxes/failureMessages';
import { readErrors } from '../../logic/readErrors';

/** Three groups of five characters, and the dashes between them. */
export const GIFT_CODE_LENGTH = 17;

export const getDetailLabel = labelsOf('giftCardDetailScreen-');

/** "SGD 100": a card keeps the currency that it was bought in, whoever looks at it. */
export function formatCardValue(value: GiftVoucher['RedemptionValue'], gap = ' '): string {
  const amount = getText(value?.Amount);
  return amount && (getText(value?.Currency) || getCurrencyCode()) + gap + amount;
}

/** The text of a failure's box; empty where it gets none. */
export function explainRefusedCard(failure?: unknown): string {
  if (!needsOwnBox(failure)) {
    return '';
  }
  return (
    readErrors(failure)[0]?.Message ||
    LabelStore.getLabelWithKey('productDetailScreen-giftCard-codeInvalid')
  );
}
