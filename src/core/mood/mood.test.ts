/*
 * Checks how answers change a score, how the store groups results into hourly surveys and lists
 * them for a period, and how a request fills it. Some tests call MoodScoring directly with plain
 * objects. The others send results through MoodActions or a request and read them back from
 * MoodStore, which is shared by all tests.
 */
import { parseLocalTime } from '@/core/tarrow/sampleRecords';
import { answerWith, offline } from '@/testing/backend';
import { MoodActionCreators } from './MoodActionCreators';
import { MoodActions } from './MoodActions';
import { MoodScoring } from './MoodScoring';
import { MoodStore } from './MoodStore';
import type { MoodResult } from './records';

const happy = (id: string, clock: string, more: Partial<MoodResult> = {}): MoodResult => ({
  id,
  trait: 'Happy',
  value: 'true',
  createdTime: parseLocalTime(clock),
  ...more,
});
const times = (scores: { time?: ReturnType<typeof parseLocalTime> }[]) =>
  scores.map(({ time }) => time?.format('D HH:mm'));

// Without the logout, the store would still know IDs such as 'a' and 'b' from an earlier test and
// skip new results that reuse them.
beforeEach(() => MoodActions.receiveUserLogout());

// The last column is the factor applied to the start score of 65. A yes to 'Happy' starts at 1.2;
// a speed of 2.5 adds 0.01 and a decision 4000 ms faster than the limit of 5000 adds 0.024, which
// makes 1.234. A no starts at 0.92 and moves down: 0.02 for a speed capped at 5 and 0.03 for no
// delay give 0.87. Times of 7000 and 12,000 ms change nothing, and -50 counts as 0.
test.each<[string, MoodResult, 'happiness' | 'energy' | 'social' | 'wellness', number]>([
  [
    'a quick and friendly yes',
    { trait: 'Happy', value: 'true', velocity: 2.5, timeToDecide: 1000 },
    'happiness',
    1.234,
  ],
  ['an instant, forceful no', { trait: 'Happy', value: 'false', velocity: -7, timeToDecide: 0 }, 'happiness', 0.87],
  ['a late yes', { trait: 'Tired', value: 'true', timeToDecide: 12_000 }, 'energy', 0.7 * 0.8],
  ['a hesitant yes', { trait: 'Tired', value: 'true', timeToDecide: 7000 }, 'energy', 0.7 * 0.8],
  ['a time before the card came', { trait: 'Angry', value: 'true', timeToDecide: -50 }, 'social', 0.67],
  ['any other text, which is a no', { trait: 'Safe', value: 'True' }, 'wellness', 0.92],
  ['an unknown trait', { trait: 'constructor', value: 'true', velocity: 5 }, 'wellness', 1],
])('%s changes the score of its dimension', (_, result, dimension, factor) => {
  const score = MoodScoring.addResultToScore(result, MoodScoring.getEmptyBaseScore());
  expect(score[dimension]).toBeCloseTo(65 * factor, 10);
  expect(score.results).toEqual([result]);
});

// Happiness and energy weigh 1.5 each, the other two 1, and the sum is divided by 5. The 120
// counts as 100: (150 + 120 + 65 + 50) / 5 = 77.
test.each([
  [65, 65, 65, 65, 65],
  [120, 80, 65, 50, 77],
])('the total of %d, %d, %d and %d is %d', (happiness, energy, social, wellness, total) => {
  const score = { ...MoodScoring.getEmptyBaseScore(), happiness, energy, social, wellness };
  expect(MoodScoring.calculateTotal(score).total).toBe(total);
});

test('the results of one hour are one survey, and each is scored once, in order of time', () => {
  // The first batch is sorted by time, so 'b' is scored before 'c'. In the second, 'b' is skipped
  // as known and 'a' is scored last, although it is older than 'c': the order holds within a
  // batch, not across batches.
  MoodActions.receiveMoods([happy('c', '2024-03-05 14:52', { trait: 'Sad' }), happy('b', '2024-03-05 14:05')]);
  MoodActions.receiveMoods([happy('b', '2024-03-05 14:05'), happy('a', '2024-03-05 14:05', { trait: 'Amused' })]);
  const between = (from: string, to: string) =>
    MoodStore.getMoodForDaysBetween(parseLocalTime(from), parseLocalTime(to));
  const [score] = between('2024-03-05 13:59', '2024-03-05 15:00');
  expect(score).toMatchObject({ key: '2024-03-05-14:03:00', emojis: '😃😔😝' });
  expect(score?.time?.format('HH:mm')).toBe('14:05');
  expect(score?.happiness).toBeCloseTo(65 * 1.2 * 0.7 * 1.2);
  expect(score?.total).toBeCloseTo((1.5 * 65.52 + 1.5 * 65 + 130) / 5);
  // The survey's hour is 14:00, and both ranges miss it: it isn't later than a `from` of 14:00,
  // and `to` is reduced by 1 ms before the search.
  expect(between('2024-03-05 14:00', '2024-03-05 15:00')).toEqual([]);
  expect(between('2024-03-05 13:00', '2024-03-05 14:00')).toEqual([]);
});

test('surveys are listed newest first, but by day with the oldest day first', () => {
  MoodActions.receiveMoods([happy('a', '2024-03-07 09:00'), happy('b', '2024-03-05 22:10')]);
  MoodActions.receiveMoods([happy('c', '2024-03-05 08:00'), happy('d', '2024-03-04 08:00')]);
  const [from, to] = [parseLocalTime('2024-03-04 23:59'), parseLocalTime('2024-03-08 12:00')];
  expect(times(MoodStore.getMoodForDaysBetween(from, to))).toEqual(['7 09:00', '5 22:10', '5 08:00']);
  const days = (fill?: boolean) =>
    MoodStore.getMoodByDayBetween(from, to, fill).map(({ key, data }) => [key, ...times(data)]);
  const [tuesday, thursday] = [
    ['2024-03-05', '5 22:10', '5 08:00'],
    ['2024-03-07', '7 09:00'],
  ];
  expect(days()).toEqual([tuesday, thursday]);
  // 4 March is filled in as an empty day, although it has a survey, because that one began before
  // `from`. The days of both limits belong to the range.
  expect(days(true)).toEqual([['2024-03-04'], tuesday, ['2024-03-06'], thursday, ['2024-03-08']]);
});

test('how often each card got a yes', () => {
  const yes = (trait: string) => ({ trait, value: 'true' });
  const no = (trait: string) => ({ trait, value: 'false' });
  // The last two entries lack a value or a trait and aren't counted, so 'Sad' was requested once.
  // 'Late' got 1 yes out of 3, rounded to 33.
  const results = [no('Sad'), yes('Late'), no('Late'), no('Late'), yes('Calm'), { trait: 'Sad' }, { value: 'true' }];
  expect(MoodScoring.getFrequency([{ ...MoodScoring.getEmptyBaseScore(), results }])).toEqual([
    { card: 'Calm', yes: 1, no: 0, requested: 1, percentage: 100 },
    { card: 'Late', yes: 1, no: 2, requested: 3, percentage: 33 },
    { card: 'Sad', yes: 0, no: 1, requested: 1, percentage: 0 },
  ]);
});

test('moods are fetched, and count as fetched after a failed request, too', async () => {
  const done = jest.fn();
  const address = 'data/user/ann/days/2024-03-05/2024-03-05/mood/';
  const fetch = () => MoodActionCreators.fetchMoodsForDays('ann', '2024-03-05', '2024-03-05', true, done);
  answerWith({ [address]: offline });
  await fetch();
  expect(MoodStore.getMoodFetched()).toBe(true);
  answerWith({
    [address]: { mood: [{ id: 'a', trait: 'Happy', value: 'true', created_time: '2024-03-05T13:30:00Z' }] },
  });
  await fetch();
  expect(done).toHaveBeenCalledTimes(2);
  expect(
    MoodStore.getMoodForDaysBetween(parseLocalTime('2024-03-05 00:00'), parseLocalTime('2024-03-06 00:00')),
  ).toHaveLength(1);
});
