import { PaymentProviderName } from '../../../core/common/AppConstants';
import { getText } from '../../../core/common/getText';
import type { CardRecord, Checkout3DSInput } from '../../../core/common/types/Checkout';

/** What the bank or the card processor says about the card holder. */
export type CardCheck = Pick<Checkout3DSInput, 'card3DSResponse' | 'card3DSHash' | 'card3DSId'>;

export type PaymentMessage =
  /** Without a reason the general words are shown. */
  | { kind: 'refused'; reason?: string }
  | { kind: 'newCard'; card: CardRecord & { CardId: string } }
  | { kind: 'checked'; check: CardCheck };

interface PostedRecord {
  error?: { type?: string; message?: string };
  responseCode?: string;
  paymentMethod?: {
    id?: string;
    card?: { brand?: string; last4?: string; exp_month?: string; exp_year?: string };
    billing_details?: { name?: string };
  };
  is_saving_card?: boolean;
  paymentIntent?: { id?: string; status?: string };
}

function readAdyenMessage(text: string): PaymentMessage | null {
  const [response, hash] = text.split('___');
  if (hash === undefined) {
    return null;
  }
  try {
    const card3DSResponse = decodeURIComponent(decodeURIComponent(response));
    return { kind: 'checked', check: { card3DSResponse, card3DSHash: hash } };
  } catch {
    return { kind: 'refused' };
  }
}

function readNewCard({ paymentMethod, is_saving_card }: PostedRecord): PaymentMessage | null {
  const { id, card, billing_details } = paymentMethod ?? {};
  if (!id) {
    return null;
  }
  return {
    kind: 'newCard',
    card: {
      CardId: id,
      // The processor doesn't tell the first digits; the server takes the last ones in their place.
      CardBinNumber: card?.last4,
      CardLastFourDigits: card?.last4,
      CardName: billing_details?.name,
      ExpiryMonth: card?.exp_month,
      ExpiryYear: card?.exp_year,
      SaveCard: is_saving_card,
      PaymentMethodId: card?.brand === 'mastercard' ? 'mc' : card?.brand || '-',
    },
  };
}

/** What a card page or a 3-D Secure page has posted; null for whatever asks nothing of the app. */
export function readPaymentMessage(text: string, provider?: string): PaymentMessage | null {
  if (provider === PaymentProviderName.adyen) {
    return readAdyenMessage(text);
  }
  let record: PostedRecord | null;
  try {
    record = text === 'go_back' ? null : (JSON.parse(text) as PostedRecord | null);
  } catch {
    return null;
  }
  if (record === null) {
    return { kind: 'refused' };
  }
  if (typeof record !== 'object' || Array.isArray(record)) {
    return null;
  }
  if (record.error) {
    // A mistyped field is shown by the page, where it can be corrected.
    const { type, message } = record.error;
    return type && type !== 'validation_error'
      ? { kind: 'refused', reason: getText(message) }
      : null;
  }
  if (record.responseCode === 'create_payment_method') {
    return readNewCard(record);
  }
  const { id, status } = record.paymentIntent ?? {};
  return provider === PaymentProviderName.stripe && !(id && status === 'succeeded')
    ? null
    : { kind: 'checked', check: { card3DSId: id } };
}
