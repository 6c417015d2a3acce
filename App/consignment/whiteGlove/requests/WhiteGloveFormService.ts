import { ApiClient } from '../../../core/api/ApiClient';
import { buildFailure, getFailureMessages } from '../../../ui/boxes/failureMessages';
import { getWhiteGloveContent } from '../logic/whiteGloveContent';

/** In the order in which they are posted. */
const FIELDS = [
  'fullName',
  'contactNumber',
  'email',
  'preferredCallBackTime',
  'preferredPickUpDate',
  'preferredPickUpTime',
  'pickUpAddress',
  'description',
  'promoCode',
] as const;

/** Only Singapore's form knows these, so they are posted only when they are filled in. */
const DROP_OFF_FIELDS = ['preferredDropOffDate', 'preferredDropOffTime', 'dropOffAddress'] as const;

type FieldName = (typeof FIELDS)[number] | (typeof DROP_OFF_FIELDS)[number];

export type WhiteGloveRequestForm = { country: string } & Partial<Record<FieldName, string>>;

export const WhiteGloveFormService = {
  /**
   * Requests go to the country's hosted web form, not to the consumer API. The shell hears nothing
   * of a failure, which so always brings its own words.
   */
  async submitWhiteGloveForm(form: WhiteGloveRequestForm): Promise<{ status: number }> {
    const configuration = getWhiteGloveContent().form[form.country];
    if (!configuration) {
      throw new Error('No white-glove form for ' + form.country);
    }
    const { endpoint, fieldName } = configuration;
    const names = [...FIELDS, ...DROP_OFF_FIELDS.filter((name) => form[name])];
    const fields = Object.fromEntries(
      names.map((name) => [fieldName[name] ?? name, form[name] ?? '']),
    );
    return new Promise((resolve, reject) =>
      ApiClient.postToGoogleForm(endpoint, fields, resolve, (error) =>
        reject(buildFailure(getFailureMessages(error))),
      ),
    );
  },
};
