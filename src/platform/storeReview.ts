import * as StoreReview from 'expo-store-review';

/** Asks for a rating in the app store, if the device can. The system decides whether the user gets to see it. */
export async function requestStoreReview(): Promise<void> {
  try {
    if (await StoreReview.isAvailableAsync()) return await StoreReview.requestReview();
  } catch (error) {
    console.log(error);
  }
  console.log('Store review unavailable!');
}

/** Whether the device can ask for a rating. Browsers can't. */
export const isStoreReviewAvailable = (): Promise<boolean> => StoreReview.isAvailableAsync().catch(() => false);
