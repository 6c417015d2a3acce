import { getText } from '../../core/common/getText';
import type { BasketItem } from '../../core/common/types/Basket';
import { LabelStore } from '../../localisation/LabelStore';

/** When the line, and those that are sent with it, will arrive; empty if the server doesn't say. */
export function getEstimateText({ EstimatedDelivery }: BasketItem): string {
  const time = getText(EstimatedDelivery);
  return time && `${LabelStore.getLabelWithKey('cartScreen-estimatedDelivery')}:\u00a0${time}`;
}
