import { getEntries } from '../../../core/common/getEntries';
import { getText } from '../../../core/common/getText';
import { isSameId } from '../../../core/common/isSameId';
import type { OrderLineItem, ReturnResult } from '../../../core/common/types/Order';

/** As the server's record spells them; requests leave the blank out. */
export const RecordedType = { sendIn: 'Send In', dropOff: 'Drop Off', pickUp: 'Pick Up' } as const;

const CONDITION_WITH_WAYBILL = 5;
const CATEGORIES_WITHOUT_WAYBILL = [4, 7, 132];

function travelsWithoutWaybill({ Condition, Tracking }: OrderLineItem): boolean {
  return (
    !isSameId(Condition?.Id, CONDITION_WITH_WAYBILL) &&
    CATEGORIES_WITHOUT_WAYBILL.some((id) => isSameId(id, Tracking?.ParentCategoryId))
  );
}

/** Some goods that we buy back are collected without papers; one other item and they are needed. */
export function isWithoutAirWaybill(
  result: ReturnResult,
  item: OrderLineItem | OrderLineItem[] | undefined,
): boolean {
  const items = getEntries([item].flat());
  return Boolean(result.IsBuyBackReturn) && items.length > 0 && items.every(travelsWithoutWaybill);
}

/** Only a parcel that travels with a courier needs the authorisation number. */
export function hasRmaNumber(result: ReturnResult): boolean {
  const isCollectedAbroad = result.CollectionType === RecordedType.pickUp && !result.IsLocalReturn;
  return isCollectedAbroad || getText(result.TrackingNumber) !== '';
}

/** Names the folder of a return's documents. The server's text must not lead anywhere else. */
export function getDocumentName({ ReferenceNumber, Id }: ReturnResult): string {
  const names = [getText(ReferenceNumber).replace('RTN', ''), getText(Id)];
  return names.map((name) => name.replace(/[^\w-]/g, '')).find(Boolean) ?? '0';
}
