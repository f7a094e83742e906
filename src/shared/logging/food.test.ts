/*
 * Checks which time `storeFood` sends when the same food is sent again after a failed upload. The
 * tests move the clock, let uploads fail with `lost`, and read the time from the newest entry in
 * `uploads.sent`.
 */
import { now } from '@/core/time';
import { answerWith, signIn } from '@/testing/backend';
import { lost, takeUploads } from '@/testing/foodUploads';
import { eachSignsOut } from '@/testing/person';
import { storeFood } from '.';

eachSignsOut();

test.each([
  ['a text', { caption: 'Soup' }],
  ['a photo', { photo: 'file:///camera.jpg' }],
])('%s that was not stored keeps its time when it is sent again for the same meal', async (_, food) => {
  answerWith({});
  signIn();
  const uploads = takeUploads();
  const timeOf = async (meal: string, hour: number, answer?: typeof lost) => {
    jest.setSystemTime(new Date(2021, 5, 10, hour));
    uploads.answer = answer;
    await storeFood({ ...food, meal, date: now() });
    // The upload carries UTC text, so this converts it back to the local hour set above.
    return new Date(uploads.sent.at(-1)?.time ?? '').getHours();
  };
  // The retry at 14 keeps 12. It succeeds, so the same food at 15 counts as new.
  expect([await timeOf('lunch', 12, lost), await timeOf('lunch', 14), await timeOf('lunch', 15)]).toEqual([12, 12, 15]);
  // Dinner is another meal, so it does not inherit 16 from the lost lunch.
  expect([await timeOf('lunch', 16, lost), await timeOf('dinner', 19)]).toEqual([16, 19]);
});

test('food that was stored without an answer is eaten once more when it is sent hours later', async () => {
  const { id } = signIn();
  const stored: object[] = [];
  answerWith({ [`data/user/${id}/days/2021-06-10/2021-06-10/food-item/`]: () => ({ food_items: stored }) });
  const uploads = takeUploads();
  uploads.answer = lost;
  const eat = async (clock: string, photo?: string) => {
    jest.setSystemTime(new Date(`2021-06-10T${clock}`));
    await storeFood({ caption: 'Coffee', photo, meal: 'lunch', date: now() });
    return uploads.sent.at(-1)?.time;
  };
  const [first, ofPhoto] = [await eat('12:40'), await eat('12:40', 'file:///cup.jpg')];
  // Only the text is listed as stored, so at 15:00 it gets a new time, while the photo keeps
  // 12:40.
  stored.push({ id: 'coffee', date: '2021-06-10', meal: 'lunch', caption: 'Coffee', time: first });
  expect(await eat('12:41')).toBe(first);
  expect(await eat('15:00')).toBe(now().toUtcText());
  expect(await eat('15:00', 'file:///cup.jpg')).toBe(ofPhoto);
});
