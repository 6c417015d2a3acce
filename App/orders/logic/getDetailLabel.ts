import { LabelStore } from '../../localisation/LabelStore';

export function getDetailLabel(name: string): string {
  return LabelStore.getLabelWithKey('OrderDetailScreen-' + name);
}
