import { isAvailableAsync, requestReview } from 'expo-store-review';

/** Opens the app store's own rating prompt, and tells whether it could. Browsers have none. */
export async function askForStoreReview(): Promise<boolean> {
  try {
    if (!(await isAvailableAsync())) {
      return false;
    }
    await requestReview();
    return true;
  } catch {
    return false;
  }
}
