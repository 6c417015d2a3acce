import type { CouponEntry } from '../state';

/** Some pieces name it on their pages. */
// prettier-ignore
export const SALON: CouponEntry =
  { code: 'SALON10', description: '10% off orders from SGD 300', percentOff: 10, minimum: 300, expiresInDays: 40, isExclusive: false };

/** Coupons that anybody may use. */
// prettier-ignore
export const PUBLIC_COUPONS: CouponEntry[] = [
  SALON,
  { code: 'GRAND25', description: '25% off orders from SGD 20,000', percentOff: 25, minimum: 20000, expiresInDays: 60, isExclusive: false },
];
