/*
 * Checks through the back end's own API that mood answers are grouped by the clock hour of the
 * user's time zone. It signs in with a clock it controls, answers "Sad", moves the clock, answers
 * "Happy" and reads the score from the feed.
 */
import { createBackend } from '../app';
import { type ResponseBody, signIn } from '../testing';

afterEach(() => jest.restoreAllMocks());

// Both Kolkata cases would fail with UTC hours: 08:20 and 08:40 share one but are 13:50 and 14:10
// locally, while 08:41 and 09:20 don't, though both fall after 14:00.
test.each([
  ['1:50 and 2:10 pm in New York are two surveys', 300, '18:50', '19:10', 'good'],
  ['1:50 and 2:10 pm in Kolkata are two surveys', -330, '08:20', '08:40', 'good'],
  ['2:10 and 2:50 pm in Kolkata are one', -330, '08:41', '09:20', 'mixed'],
])('answers of %s', async (_, minutesToUtc, first, second, expected) => {
  jest.spyOn(Date.prototype, 'getTimezoneOffset').mockReturnValue(minutesToUtc);
  // The back end reads this variable through its clock function, so moveTo also affects the
  // signed-in session.
  let time = 0;
  const moveTo = (clock: string) => {
    time = Date.parse(`2026-11-04T${clock}:00Z`);
  };
  moveTo(first);
  const me = await signIn(
    'noah',
    createBackend(() => time),
  );
  const answer = (trait: string) => me.post('v1/create/mood/', { results: { [trait]: { value: true } } });
  await answer('Sad');
  moveTo(second);
  await answer('Happy');
  const { items } = await me.get('noah/ai/feed/latest/');
  const { happiness } = items.find(({ slug }: ResponseBody) => slug === 'mood_score').data.mood;
  // 65 is the score without any answers.
  expect(happiness > 65 ? 'good' : 'mixed').toBe(expected);
});
