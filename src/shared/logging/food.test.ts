import { DateTime, now } from '@/core/time';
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
    return new Date(uploads.sent.at(-1)?.time ?? '').getHours();
  };
  expect([await timeOf('lunch', 12, lost), await timeOf('lunch', 14), await timeOf('lunch', 15)]).toEqual([12, 12, 15]);
  expect([await timeOf('lunch', 16, lost), await timeOf('dinner', 19)]).toEqual([16, 19]);
});

test('a second helping is not taken for the first one that is sent again', async () => {
  const { id } = signIn();
  const stored: object[] = [];
  answerWith({ [`data/user/${id}/days/2021-06-10/2021-06-10/food-item/`]: () => ({ food_items: stored }) });
  const uploads = takeUploads();
  const eat = async (clock: string, time?: DateTime) => {
    jest.setSystemTime(new Date(`2021-06-10T${clock}`));
    await storeFood({ caption: 'Coffee', meal: 'lunch', date: now(), time });
    return uploads.sent.at(-1)?.time;
  };
  const noon = DateTime.at(Date.parse('2021-06-10T12:00'));
  expect(await eat('12:30', noon)).not.toBe(await eat('12:31', noon));

  uploads.answer = lost;
  const first = await eat('12:40');
  stored.push({ id: 'coffee', date: '2021-06-10', meal: 'lunch', caption: 'Coffee', time: first });
  expect(await eat('12:41')).toBe(first);
  expect(await eat('15:00')).toBe(DateTime.at(Date.parse('2021-06-10T15:00')).toUtcText());
});
