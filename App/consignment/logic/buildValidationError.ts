import type { ApiError } from '../../core/common/types/ApiError';
import { LabelStore } from '../../localisation/LabelStore';

/** A check that failed on the device, in the shape of the server's refusals. */
export function buildValidationError(field: string, messageKey: string): ApiError {
  return {
    Errors: [{ Code: 'Validation', Field: field, Message: LabelStore.getLabelWithKey(messageKey) }],
  };
}

export function getFailedField(error: ApiError | undefined): string | undefined {
  return error?.Errors?.[0]?.Field;
}
