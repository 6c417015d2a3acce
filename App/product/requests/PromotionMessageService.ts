import { ApiClient } from '../../core/api/ApiClient';

/** The instalment provider's estimate for a price. */
export interface PromotionMessage {
  /** The amount per month. */
  payment_string?: string;
  /** The provider's terms. */
  disclosure?: string;
}

interface Estimate {
  decimalApproximation?: number;
  amountInCents: number;
  terms?: number;
}

export const PromotionMessageService = {
  /** Goes past ApiClient, whose headers would hand the member's token to the provider. */
  async getPromotionMessage({
    decimalApproximation = 0.1,
    amountInCents,
    terms = 12,
  }: Estimate): Promise<PromotionMessage> {
    const response = await fetch(
      `${ApiClient.buildAffirmCalculatorUrl()}${decimalApproximation}/${amountInCents}/${terms}`,
      { headers: { Accept: 'application/json' } },
    );
    if (response.status < 200 || response.status >= 300) {
      // Without `status`: the provider's 401 is no reason to ask the shopper to sign in.
      throw new Error('No instalment estimate: ' + response.status);
    }
    return JSON.parse(await response.text());
  },
};
