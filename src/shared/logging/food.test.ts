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
    return new Date(uploads.sent.at(-1)?.time ?? '').getHours();
  };
  expect([await timeOf('lunch', 12, lost), await timeOf('lunch', 14), await timeOf('lunch', 15)]).toEqual([12, 12, 15]);
  expect([await timeOf('lunch', 16, lost), await timeOf('dinner', 19)]).toEqual([16, 19]);
});
