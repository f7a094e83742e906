/*
 * Lays the fields of a row over a shared day, has `TextUtils.describeDay` write the summary and
 * compares the whole text. Non-breaking spaces are turned into tildes first, so the expected texts
 * show where a line must not break.
 */
import { type DescribedDay, TextUtils } from './TextUtils';

/**
 * At 60 percent the day is past the morning greeting, which needs 11 to 43. The last visit has no
 * city, so Oslo is taken from the one before.
 */
const DAY: DescribedDay = {
  title: 'today',
  percent: 60,
  viewer: { firstName: 'Mira' },
  steps: { count: 12_345 },
  visits: [{ city: 'Oslo' }, {}],
};
/**
 * A score above 90 reads as a good sleep, and 900 seconds become 15 minutes.
 */
const RESTED = { sleep: { score: { total: 95 } }, mindfulness: { duration: 900 } };

test.each<[Partial<DescribedDay>, string, boolean, string]>([
  [{ percent: 30 }, 'today', false, 'Good morning, Mira'],
  [
    { sleep: { missing: true }, sleepAi: { duration: 9 } },
    'today',
    false,
    'New sleep detected! Save or adjust to add it to~your history.',
  ],
  [{}, 'today', false, 'You walked 12,345~steps in Oslo. '],
  [{ runs: [1], steps: null }, 'yesterday', true, 'Yesterday Mira walked 0~steps and worked out. '],
  [
    { runs: [1], gyms: [1], ...RESTED },
    'today',
    false,
    'You walked 12,345~steps and did 2~workouts. You slept~well! You~meditated for 15~minutes.',
  ],
  [
    { visits: [], sleep: { score: { total: 59 } } },
    'today',
    true,
    'Mira walked 12,345~steps. Mira~didn’t get enough~rest so try to sleep early~tonight. ',
  ],
  [
    { visits: [], sleep: { score: { total: 59 } } },
    'Friday',
    false,
    'You walked 12,345~steps. You~didn’t get enough~rest. ',
  ],
])('a day with %p', (day, relativeDay, useFirstName, expected) => {
  const text = TextUtils.describeDay({ ...DAY, ...day }, relativeDay, useFirstName);
  expect(text.replaceAll('\u00a0', '~')).toBe(expected);
});
