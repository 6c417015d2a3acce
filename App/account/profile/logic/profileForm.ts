/*
 * Carries the profile between the server's shape and the edit form. `buildProfileForm` fills the
 * form, `fillFormOfGuest` merges it with what was typed before a sign-in, `checkNames` finds a
 * missing name, and `buildProfileUpdate` turns the form back into a request. A one-time code
 * travels beside the form as a `PhoneProof` and counts only while the form holds the number it
 * belongs to.
 */
import type { UpdateProfileInput } from '../../../core/api/UserService';
import { getText } from '../../../core/common/getText';
import type { ApiErrorEntry } from '../../../core/common/types/ApiError';
import type { CountryViewData } from '../../../core/common/types/Configuration';
import type { Profile, ProfileViewData } from '../../../core/common/types/Profile';
import { clientValidation } from '../../../core/utils/validation';
import { labelsOf } from '../../../localisation/LabelStore';
import { getFirstPhoneCountry, type PhoneCountryChoice } from '../../logic/phoneCountries';

export interface ProfileForm extends Pick<
  ProfileViewData,
  'firstname' | 'lastname' | 'genderIndex' | 'language' | 'dateOfBirth' | 'identityNumber'
> {
  emailAddress: string;
  telephoneNumber?: string;
  phoneCountry: PhoneCountryChoice;
}

/** A one-time code, and the one number that it proves. */
export interface PhoneProof {
  Otp: string;
  telpCountry: string;
  telephoneNumber?: string;
}

/** How the server's errors name the fields. */
export const ProfileField = {
  phone: 'profile.PhoneNumber.Number',
  email: 'request.EmailAddress',
  firstname: 'profile.FirstName',
  lastname: 'profile.LastName',
  dateOfBirth: 'profile.DateOfBirth',
} as const;

/** The server takes a new number only with the code that it has just sent there. */
export const NUMBER_NEEDS_CODE = 'PRO-1042';

export const isShownInBox = (error?: ApiErrorEntry) => error?.Code === 'PRO-1041';

/** What neither a field, the box nor the code's screen would tell. */
export function findUnplacedMessages(errors: ApiErrorEntry[]): string {
  // Only the first error is looked at here. If it has one of these two codes, the messages of the
  // others are dropped as well.
  if (isShownInBox(errors[0]) || errors[0]?.Code === NUMBER_NEEDS_CODE) {
    return '';
  }
  const fields: unknown[] = Object.values(ProfileField);
  // An error without a `Field` counts as unplaced too. Of two errors for `profile.IdentityNumber`
  // and `profile.FirstName`, only the first one's message is returned, since the other has its own
  // place in the form.
  const unplaced = errors.filter(({ Field }) => !fields.includes(Field));
  return unplaced
    .map(({ Message }) => Message)
    .filter(Boolean)
    .join('\n');
}

export const getEditLabel = labelsOf('editProfileScreen-');

export function buildProfileForm(
  profile: Profile | undefined,
  viewData: ProfileViewData,
  countries: CountryViewData[],
): ProfileForm {
  const { genderIndex, language, dateOfBirth, identityNumber } = viewData;
  const phone = profile?.PhoneNumber;
  return {
    firstname: getText(viewData.firstname),
    lastname: getText(viewData.lastname),
    emailAddress: getText(viewData.email),
    genderIndex,
    language,
    dateOfBirth,
    identityNumber,
    telephoneNumber: phone?.Number,
    phoneCountry:
      phone?.CountryCode && getText(phone.CountryIsoCode)
        ? { isoCode: getText(phone.CountryIsoCode), telpCountry: phone.CountryCode }
        : getFirstPhoneCountry(profile?.CountryName, countries, phone?.CountryCode),
  };
}

/** What a guest has entered stays, after the sign-in, only where the member's own form is empty. */
export function fillFormOfGuest(entered: ProfileForm, member: ProfileForm): ProfileForm {
  // Only null, undefined and empty text count as gaps. A `genderIndex` of 0 is a value and wins
  // over the guest's.
  const known = Object.entries(member).filter(([, value]) => value != null && value !== '');
  // The country follows the number. A member's form has a phone country even without a number, so
  // without this line a guest's number would end up under the member's dialling code.
  const { phoneCountry } = member.telephoneNumber ? member : entered;
  return { ...entered, ...Object.fromEntries(known), phoneCountry };
}

/** The first name that is missing. */
export function checkNames(form: ProfileForm): ApiErrorEntry | undefined {
  const checks = [
    { key: ProfileField.firstname, data: form.firstname, label: 'error-firstName' },
    { key: ProfileField.lastname, data: form.lastname, label: 'error-lastName' },
  ].map(({ key, data, label }) => ({
    key,
    data,
    Mandatory: true,
    error: { Code: 'Validation', Field: key, Message: getEditLabel(label) },
  }));
  // Stops at the first failure, so a form with both names empty reports only the first name.
  return checks.find((check) => !clientValidation(check))?.error;
}

/**
 * Number and dialling code must both match: 9111 under 65 is not 9111 under 60.
 */
function holdsNumber(form: ProfileForm, dialling: unknown, number: unknown): boolean {
  return (
    getText(form.telephoneNumber) === getText(number) &&
    getText(form.phoneCountry.telpCountry) === getText(dialling)
  );
}

/** The code of the number that the form holds now. Another number needs a code of its own. */
function findCode(form: ProfileForm, proof?: PhoneProof): string | undefined {
  return proof && holdsNumber(form, proof.telpCountry, proof.telephoneNumber)
    ? proof.Otp
    : undefined;
}

export function isPhoneVerified(form: ProfileForm, profile?: Profile, proof?: PhoneProof): boolean {
  const saved = profile?.PhoneNumber;
  // Without a saved dialling code the form's own is compared with itself, so the number alone
  // decides.
  const isSaved = holdsNumber(
    form,
    saved?.CountryCode ?? form.phoneCountry.telpCountry,
    saved?.Number,
  );
  return findCode(form, proof) !== undefined || (isSaved && profile?.PhoneNumberVerified === true);
}

export function buildProfileUpdate(
  form: ProfileForm,
  genderList: ProfileViewData['genderList'],
  proof?: PhoneProof,
): UpdateProfileInput {
  // These three are taken out because the request names them differently. No gender index becomes
  // -1, which finds no entry, so the gender is sent as null.
  const { genderIndex, telephoneNumber, phoneCountry, ...fields } = form;
  return {
    ...fields,
    gender: genderList[genderIndex ?? -1]?.label ?? null,
    phoneNumber: telephoneNumber,
    phoneCountryCode: phoneCountry.telpCountry,
    Otp: findCode(form, proof),
  };
}
