/*
 * Binds the label lookup to the prefix `profileScreen-`.
 */
import { labelsOf } from '../../../localisation/LabelStore';

export const getProfileLabel = labelsOf('profileScreen-');
