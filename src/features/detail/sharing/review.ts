/*
 * Shows the store's review prompt on iOS once the due day kept on the device has come, then stores
 * the next one.
 */
import { deviceStore } from '@/platform/deviceStore';
import { isIos } from '@/platform/os';
import { isStoreReviewAvailable, requestStoreReview } from '@/platform/storeReview';

const KEY = 'nextTimeAskForReview';
/** Days since signing up. Apple shows its prompt three times a year at most. */
const DAYS_TO_ASK = [7, 95, 215, 367];

/**
 * The comparison is strict, so day 7 leads to 95. From day 367 on, 122 days are added: 400 gives
 * 522.
 */
const nextDayToAskForReview = (days: number): number => DAYS_TO_ASK.find((day) => days < day) ?? days + 122;

export async function askForReview(daysSinceSignup = 0): Promise<void> {
  if (!isIos || !(await isStoreReviewAvailable())) return;
  const days = Math.floor(daysSinceSignup);
  try {
    const due = await deviceStore.get(KEY);
    if (due && Number(due) > days) return;
    requestStoreReview();
    // Without a stored day, counting starts from 0, so the next request is due on day 7.
    await deviceStore.set(KEY, String(nextDayToAskForReview(due ? days : 0)));
  } catch (error) {
    console.log('The day of the next review prompt is not known', error);
  }
}
