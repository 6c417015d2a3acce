/*
 * Runs readProfile on small answers and compares whole profiles: guest and numeric ids, dates cut
 * to the written day, null and missing fields.
 */
import { readProfile } from './readProfile';

test.each([
  [{ ExternalId: 0 }, { ExternalId: undefined }],
  [{ ExternalId: 7 }, { ExternalId: '7' }],
  [{ DateOfBirth: '1988-05-14T00:00:00Z' }, { DateOfBirth: '1988-05-14' }],
  [{ DateOfBirth: '1988-05-14T23:30:00-08:00' }, { DateOfBirth: '1988-05-14' }],
  [{ DateOfBirth: null }, { DateOfBirth: null }],
  [{}, {}],
])('the answer %j gives the profile %j', (answer, profile) => {
  expect(readProfile(answer as object)).toEqual(profile);
});
