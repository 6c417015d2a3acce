import type { SellBackSale } from '../../../core/common/types/SellBack';
import { labelsOf } from '../../../localisation/LabelStore';
import { isSendIn } from '../../logic/sellCodes';

export interface NextStep {
  text: string;
  isImportant?: boolean;
  /** The appointment stands under the text. */
  card?: { hasContactNumber: boolean };
}

/** Here sellers post their parcel themselves; elsewhere the customer care arranges it. */
const POSTING_COUNTRIES = ['au', 'id'];
/** Here couriers need papers on the parcel, and a number to call. */
const WAYBILL_COUNTRIES = ['us', 'hk'];

const getLabel = labelsOf('SellBackRequestConfirmScreen-');

/** What follows a submitted request. The country is in lower case. */
export function buildNextSteps(
  shipment: SellBackSale['Shipment'],
  country: string,
  ids: string[],
): NextStep[] {
  if (isSendIn(shipment?.Type)) {
    return POSTING_COUNTRIES.includes(country)
      ? [
          { text: `${getLabel('sendInStep1AuId')}#${ids.join(',')}` },
          { text: `${getLabel('sendInStep2AuId')}\n${shipment?.Address ?? ''}` },
        ]
      : [{ text: getLabel('sendInStep1') }, { text: getLabel('sendInStep2') }];
  }
  const needsWaybill = WAYBILL_COUNTRIES.includes(country);
  return [
    ...(needsWaybill ? [{ text: getLabel('sendInStep1Us'), isImportant: true }] : []),
    { text: getLabel('collectionDetail'), card: { hasContactNumber: needsWaybill } },
    { text: getLabel('processPayout') },
  ];
}
