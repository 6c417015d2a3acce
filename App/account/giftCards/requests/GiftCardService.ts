/*
 * Sends the gift card requests of the account pages: a look at what a code is worth, its
 * redemption, and sharing a card. Each call returns what the request helper gives and handles no
 * failure itself.
 */
import { get, post } from '../../../core/api/request';
import { pathPart } from '../../../core/api/urlParts';
import type { Identifier } from '../../../core/common/types/Identifier';
import type { GiftVoucher } from '../../../core/common/types/Order';

export const GiftCardService = {
  /** What the card of a code is worth. */
  checkVoucher: ({ code }: { code: string }) =>
    get<Pick<GiftVoucher, 'RedemptionValue'>>('vouchers/' + pathPart(code)),

  redeem: ({ code }: { code: string }) => post<unknown>('vouchers/redeem', { Code: code }),

  // The id may be undefined; it is passed on as it comes.
  share: ({ id, email, message }: { id?: Identifier; email: string; message: string }) =>
    post<unknown>('vouchers/share', { Id: id, Email: email, Message: message }),
};
