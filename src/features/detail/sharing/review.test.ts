/*
 * Runs through the schedule of review prompts, one row for each stored due day, including none,
 * and checks both the prompt and the day stored afterwards.
 */
import { deviceStore } from '@/platform/deviceStore';
import * as store from '@/platform/storeReview';
import { askForReview } from './review';

test.each([
  [undefined, 100, 1, '7'],
  ['7', 6.9, 0, '7'],
  ['7', 100, 1, '215'],
  ['215', 366.5, 1, '367'],
  ['367', 400.25, 1, '522'],
])(
  'due on day %s and asked on day %d, the prompt shows %i times and is next due on %s',
  async (due, days, shown, next) => {
    jest.spyOn(store, 'isStoreReviewAvailable').mockResolvedValue(true);
    const prompt = jest.spyOn(store, 'requestStoreReview').mockReset().mockResolvedValue();
    // Without a due day the store is emptied, as on a first request. The prompt then shows, and 7
    // is stored even on day 100.
    await (due ? deviceStore.set('nextTimeAskForReview', due) : deviceStore.clear());
    await askForReview(days);
    expect([prompt.mock.calls.length, await deviceStore.get('nextTimeAskForReview')]).toEqual([shown, next]);
  },
);
