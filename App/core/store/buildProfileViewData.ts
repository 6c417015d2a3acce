/*
 * Turns the server's profile into the flat record that screens read, with defaults for absent
 * fields.
 */
import dayjs from 'dayjs';
import type { Profile, ProfileViewData } from '../common/types/Profile';

/**
 * Female is 0, so look-ups have to fall back with `??`; `||` would turn it into null.
 */
const genderList = [
  { label: 'Female', value: 0 },
  { label: 'Male', value: 1 },
];

export const emptyProfileViewData: ProfileViewData = {
  email: '',
  firstname: '',
  lastname: '',
  dateOfBirth: null,
  genderIndex: null,
  genderList,
  wishlistCount: 0,
  countryName: '',
  isCMSPreview: false,
  memberType: null,
};

function buildDateOfBirth(date: Profile['DateOfBirth']): string | null {
  // dayjs reads undefined as the present moment, so an absent date must not reach it.
  const day = date ? dayjs(date) : null;
  return day?.isValid() ? day.format('YYYY-MM-DD') : null;
}

export function buildProfileViewData(profile: Profile): ProfileViewData {
  // Country code '65' and number '81234567' give '+65 81234567'; without a phone both phone fields
  // are ''.
  const phone = profile.PhoneNumber;
  return {
    email: profile.Email || '',
    firstname: profile.FirstName || '',
    lastname: profile.LastName || '',
    dateOfBirth: buildDateOfBirth(profile.DateOfBirth),
    genderIndex: genderList.find(({ label }) => label === profile.Gender)?.value ?? null,
    genderList,
    wishlistCount: profile.WishlistCount || 0,
    language: profile.Language,
    telephoneNumber: phone ? `+${phone.CountryCode} ${phone.Number}` : '',
    phoneNumber: phone || '',
    followingBoutiqueCount: profile.FollowingBoutiqueCount || 0,
    countryId: profile.CountryId || null,
    countryName: profile.CountryName || '',
    identityNumber: profile.IdentityNumber,
    isCMSPreview: profile.Permissions?.includes('CmsPreview') ?? false,
    memberType: profile.MemberType ?? null,
  };
}
