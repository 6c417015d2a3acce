import { LabelStore } from '../../../localisation/LabelStore';

export const getProfileLabel = (name: string) =>
  LabelStore.getLabelWithKey('profileScreen-' + name);
