/*
 * Forwards events and the user's id, as text, to the platform's attribution module.
 */
import { Attribution } from '../platform/attribution';

export const AppsFlyer = {
  trackEvent(name: string, values: Record<string, unknown> = {}): void {
    Attribution.trackEvent(name, values);
  },

  setUserId(id: string | number): void {
    Attribution.setCustomerUserId(String(id));
  },
};
