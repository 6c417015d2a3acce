import { SellRequestService } from '../../../core/api/SellRequestService';
import { getEntries } from '../../../core/common/getEntries';
import { getNumber } from '../../../core/common/getNumber';
import { getText } from '../../../core/common/getText';
import { reportFault } from '../../../core/common/reportFault';
import type { Identifier } from '../../../core/common/types/Identifier';
import type { Profile } from '../../../core/common/types/Profile';
import type { LatestPaymentDetails } from '../../../core/common/types/SellRequest';
import { pickLabel } from '../../logic/pickLabel';
import { hasOptions, type Payout, readPayoutOptions } from '../logic/payoutChoice';
import type { ReturnMethod } from '../logic/returnRules';
import { ActionCode } from '../logic/workflowCodes';
import { type ChangeOutcome, explainOutcome, readFailure, readOutcome } from './sellRequestActions';

const PAGE_SIZE = 10;

/** The back office's calls that pass the store by: their callers show the failures. */
export const SalesService = {
  async fetchPage(profile: Profile | undefined, page: number) {
    const answer = await SellRequestService.getAllRequests(profile?.ExternalId, page, PAGE_SIZE);
    if (!Array.isArray(answer.sell_requests)) {
      throw new Error('A page of sell requests without its list');
    }
    return {
      rows: getEntries(answer.sell_requests).filter(({ id }) => getText(id)),
      total: getNumber(answer.total_record),
    };
  },

  /** A failure gives no options; there is a problem whenever there are none. */
  async fetchPayoutOptions(profile: Profile | undefined, id: Identifier) {
    const country = profile?.CountryIsoCode?.toUpperCase();
    try {
      const answer = await SellRequestService.getPaymentOptions(profile?.ExternalId, country, id);
      const options = readPayoutOptions(answer.payment_options);
      const outcome = { isDone: hasOptions(options), problem: getText(answer.error_msg) };
      return { options, problem: explainOutcome(outcome) };
    } catch (error) {
      const { problem } = readFailure(error);
      return { options: readPayoutOptions([]), problem };
    }
  },

  /** It only spares the seller some typing, so a failure is as good as no earlier payout. */
  async fetchLastPayout(profile: Profile | undefined): Promise<LatestPaymentDetails> {
    return (
      (await SellRequestService.getLatestPaymentDetails(profile?.ExternalId).catch(
        (error: unknown) => reportFault('Last payout', error),
      )) ?? {}
    );
  },

  async sendPayout(
    profile: Profile | undefined,
    id: Identifier,
    payout: Payout,
  ): Promise<ChangeOutcome> {
    // prettier-ignore
    const sent = SellRequestService.updateRequest(
      profile?.ExternalId, profile?.CountryIsoCode, undefined, id, ActionCode.selectPayment,
      undefined, undefined, undefined, // no shipment
      null, null, null, null, null, // no address
      null, null, null, null, // no offer
      payout.mode, payout.information, null, payout.identityNumber,
    );
    return sent.then(readOutcome, readFailure);
  },

  async fetchReturnMethods(profile: Profile | undefined): Promise<ReturnMethod[]> {
    const { sellTypeSellRequest, fromCorvane } = SellRequestService;
    const answer = await SellRequestService.getShipmentType(
      profile?.ExternalId,
      profile?.CountryIsoCode,
      sellTypeSellRequest,
      fromCorvane,
    );
    return getEntries(answer.shipment_types).map(({ code, labels, remarks }) => ({
      code: getText(code),
      name: pickLabel(labels, 'name', profile?.CorvaneLanguage),
      remarks: getText(remarks),
    }));
  },
};
