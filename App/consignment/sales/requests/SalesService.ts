/*
 * Wraps the back office's calls for the list of sell requests, the payout and the return, and
 * turns their loose answers into plain values for the screens. Reading calls return their result
 * straight to the caller and leave nothing in the store. The payout is the exception in form:
 * sendPayout gives a thunk that has to be dispatched, since it runs through change.
 */
import { SellRequestService } from '../../../core/api/SellRequestService';
import { getEntries } from '../../../core/common/getEntries';
import { getNumber } from '../../../core/common/getNumber';
import { getText } from '../../../core/common/getText';
import { reportFault } from '../../../core/common/reportFault';
import type { Identifier } from '../../../core/common/types/Identifier';
import type { Profile } from '../../../core/common/types/Profile';
import type { LatestPaymentDetails } from '../../../core/common/types/SellRequest';
import { change } from '../../../core/store/change';
import type { AppThunk } from '../../../core/store/types';
import { LabelStore } from '../../../localisation/LabelStore';
import { failInWords, getUntoldText } from '../../../ui/boxes/failureMessages';
import { pickLabel } from '../../logic/pickLabel';
import { hasOptions, type Payout, readPayoutOptions } from '../logic/payoutChoice';
import type { ReturnMethod } from '../logic/returnRules';
import { ActionCode } from '../logic/workflowCodes';
import { rejectRefusal } from './sellRequestActions';

const PAGE_SIZE = 10;

/** The back office's calls that pass the store by: their callers show the failures. */
export const SalesService = {
  async fetchPage(profile: Profile | undefined, page: number) {
    const answer = await SellRequestService.getAllRequests(profile?.ExternalId, page, PAGE_SIZE);
    // Without a list the page counts as failed, so that it can't pass for a seller who has no
    // requests.
    if (!Array.isArray(answer.sell_requests)) {
      throw new Error('A page of sell requests without its list');
    }
    // Rows without an id are dropped, while total stays as the back office counted it. A page can
    // therefore hold fewer rows than PAGE_SIZE and still not be the last one.
    return {
      rows: getEntries(answer.sell_requests).filter(({ id }) => getText(id)),
      total: getNumber(answer.total_record),
    };
  },

  /** A failure gives no options; there is a problem whenever there are none. */
  async fetchPayoutOptions(profile: Profile | undefined, id: Identifier) {
    // Upper-cased for this call alone; the others send the code as the profile has it.
    const country = profile?.CountryIsoCode?.toUpperCase();
    try {
      const answer = await SellRequestService.getPaymentOptions(
        profile?.ExternalId,
        country,
        id,
      ).catch(failInWords);
      const options = readPayoutOptions(answer.payment_options);
      // The back office's own words come first and the general label fills in. With options to
      // offer, the message is dropped even if the answer has one.
      const reason = getText(answer.error_msg) || LabelStore.getLabelWithKey('common-error500');
      return { options, problem: hasOptions(options) ? '' : reason };
    } catch (error) {
      return { options: readPayoutOptions([]), problem: getUntoldText(error) };
    }
  },

  /** It only spares the seller some typing, so a failure is as good as no earlier payout. */
  async fetchLastPayout(profile: Profile | undefined): Promise<LatestPaymentDetails> {
    // A null answer and a reported failure both end as an empty object, so the caller can read its
    // fields without a check.
    return (
      (await SellRequestService.getLatestPaymentDetails(profile?.ExternalId).catch(
        (error: unknown) => reportFault('Last payout', error),
      )) ?? {}
    );
  },

  // The request takes its values by position, so each undefined or null has to stay: leaving one
  // out would shift the payout into another field.
  sendPayout(
    profile: Profile | undefined,
    id: Identifier,
    payout: Payout,
  ): AppThunk<Promise<void>> {
    // prettier-ignore
    const send = () => SellRequestService.updateRequest(
      profile?.ExternalId, profile?.CountryIsoCode, undefined, id, ActionCode.selectPayment,
      undefined, undefined, undefined, // no shipment
      null, null, null, null, null, // no address
      null, null, null, null, // no offer
      payout.mode, payout.information, null, payout.identityNumber,
    );
    // Both handlers stand in one then, so failInWords gets only a failure of the call itself. A
    // refusal thrown by rejectRefusal passes it by and keeps its own message.
    return change(() => send().then(rejectRefusal, failInWords));
  },

  async fetchReturnMethods(profile: Profile | undefined): Promise<ReturnMethod[]> {
    // These two are values that the service defines and that go back to it as arguments.
    const { sellTypeSellRequest, fromCorvane } = SellRequestService;
    const answer = await SellRequestService.getShipmentType(
      profile?.ExternalId,
      profile?.CountryIsoCode,
      sellTypeSellRequest,
      fromCorvane,
    ).catch(failInWords);
    return getEntries(answer.shipment_types).map(({ code, labels, remarks }) => ({
      code: getText(code),
      name: pickLabel(labels, 'name', profile?.CorvaneLanguage),
      remarks: getText(remarks),
    }));
  },
};
