/*
 * Binds a label lookup to the key prefix of order detail texts.
 */
import { labelsOf } from '../../localisation/LabelStore';

export const getDetailLabel = labelsOf('OrderDetailScreen-');
