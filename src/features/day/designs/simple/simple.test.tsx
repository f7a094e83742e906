/*
 * Checks the rows as text and the screen by its buttons. The table of cases runs real stats
 * through the real row builders and compares the whole list, so an unexpected extra row makes a
 * case fail too. The last test renders the component and compares what a guest and the owner can
 * press.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { visit } from '@/core/places/sampleRecords';
import { sport } from '@/core/tarrow/sampleRecords';
import type { ComputerDay } from '@/core/tarrow/summaries';
import { DateTime } from '@/core/time';
import { DaySimple } from './DaySimple';
import { rowsOf } from './rows';
import { getRenderStats, type SimpleDayProps } from './stats';

const date = DateTime.local(2024, 2, 13);
/**
 * Three in the afternoon, the moment from which the samples count back.
 */
const NOW = date.add(15, 'hours');
// Stops the clock at `NOW`; otherwise texts such as "5 min ago" would change with the time of the
// run.
beforeEach(() => jest.useFakeTimers({ now: NOW.valueOf() }));
afterEach(() => jest.useRealTimers());

const HOUR = 3600;
/**
 * Mood is hidden by default, because a day titled 'today' without a mood would add a MOOD row to
 * each case.
 */
const base: SimpleDayProps = { viewer: { firstName: 'Ann' }, title: 'today', date, hideMood: true };
/**
 * `total` is in seconds, and `latestTime` lies 5 minutes back, which the expected "Synced 5 min
 * ago" relies on.
 */
const online = (total: number): ComputerDay => ({
  date: '2024-03-13',
  total,
  productivity: total,
  unproductive: 0,
  ratio: '0.58',
  productiveApps: [],
  unproductiveApps: [],
  latestTime: NOW.subtract(5, 'minutes'),
});
/**
 * Energy and wellness lie above 100 on purpose, so that the cases reach both limits: 120 is shown
 * as 100% energy, and 101 as 1% stressed.
 */
const mood = (minutesAgo: number) => ({
  key: '',
  results: [],
  emojis: '',
  total: 79.6,
  energy: 120,
  happiness: 70.4,
  wellness: 101,
  social: 0,
  time: NOW.subtract(minutesAgo, 'minutes'),
});
/**
 * Two days old, which is past the day and a half from which the row tells the weight's age.
 */
const weight = { id: 'w', time: NOW.subtract(2, 'days'), pounds: 150 };
const nutrients = { totalCalories: 1800, totalCarbs: 200, totalFat: 60, totalProtein: 90 };
const heart = { latest: { id: 'h', time: NOW, bpm: 62, service: 'oura' } };
const glucoseOf = (glucose: number) => ({ id: `${glucose}`, time: NOW, glucose, service: 'oura' });
/**
 * The case lists them as high, then low, and names the service of the highest reading.
 */
const [low, high] = [glucoseOf(82), glucoseOf(191)];
const meditation = (minutes: number) => ({ duration: minutes * 60, longest: { source: 'Quorvel' } });

/** Each row as a single text. */
const read = (day: Partial<SimpleDayProps>) => {
  const props = { ...base, ...day };
  return rowsOf(props, getRenderStats(props)).map(({ title, value = '', units = '', details, extra }) =>
    [title, `${value}${units}`, ...details, extra].filter(Boolean).join(' | ').replaceAll('\u00a0', ' '),
  );
};

// Several cases sit right at a limit: 600 and 601 seconds online, moods 20 and 31 minutes old
// around the half hour, and body fat of exactly 28, which must not show.
test.each<[string, Partial<SimpleDayProps>, string[]]>([
  [
    'a recorded night wins over a detected one',
    { sleep: { duration: 7.5 * HOUR, missing: true, service: 'user', startTime: date }, sleepAi: { duration: HOUR } },
    ['SLEEP | 7.5 hours | Slept at 12:00 am | From Dadez OV'],
  ],
  [
    'a long night that was guessed',
    { sleep: { duration: 9.5 * HOUR, service: 'predicted' } },
    ['SLEEP | >9 hours | From Predicted'],
  ],
  [
    'a detected night',
    { sleep: { missing: true }, sleepAi: { duration: 8 * HOUR, startTime: date.subtract(1, 'hour') } },
    ['DADEZ OV | 8 hours | Detected sleep around 11 pm | saveSleep'],
  ],
  ['a detected night without length', { sleep: { missing: true }, sleepAi: { duration: 0 } }, []],
  ['ten minutes online', { computer: online(600) }, []],
  ['a little more online', { computer: online(601) }, ['ONLINE | 0.2 hours | Synced 5 min ago | 58% productive']],
  ['no mood yet', { hideMood: false }, ['MOOD | checkMood']],
  ['no mood on a day that is over', { hideMood: false, title: 'yesterday' }, []],
  [
    'a fresh mood',
    { hideMood: false, moods: [mood(20)] },
    ['MOOD | 80% | 100% energy · 70% happy · 1% stressed | Tracked in app 20 min ago'],
  ],
  [
    'an old mood in large letters',
    { hideMood: false, multiplier: 1.2, moods: [mood(31)] },
    ['MOOD | 80% | Tracked in app 31 min ago | checkMood'],
  ],
  [
    'a heart with meditation',
    { heart, mindfulness: meditation(10) },
    ['HEART | 62 bpm | Synced Just now | From Oura | 10 minutes of mindfulness today!'],
  ],
  ['meditation alone', { mindfulness: meditation(120) }, ['MIND | 0:120 meditation | From Quorvel']],
  [
    'a weight with food',
    { weight, nutrients, bodyfat: { ...weight, fatPercent: 28 } },
    ['WEIGHT | 150.0 lbs | 2 days ago | Ate 1,800 calories · 200g of carbs'],
  ],
  [
    'food without the weight that is hidden',
    { weight, nutrients, viewer: { displayPreferences: { hideWeight: true } } },
    ['FOOD | 1,800 calories | 200g carbs · 60g fat · 90g protein'],
  ],
  [
    'a weight in kilograms',
    { weight, viewer: { displayPreferences: { units: 'british' } } },
    ['WEIGHT | 68.0 kg | 2 days ago'],
  ],
  [
    'the glucose of a day that is over',
    { title: 'yesterday', bloodsugar: { latest: low, min: low, max: high, items: [high, low] } },
    ['GLUCOSE | 82–191 mg/dL | 2 measurements from Oura'],
  ],
  [
    'being at home',
    {
      visits: [visit('v', '2024-03-13 09:00', '2024-03-13 14:00', { name: 'Home', endTime: NOW.subtract(1, 'hour') })],
    },
    ['PLACES | Home | Synced an hour ago | Welcome home, Ann 👋'],
  ],
])('%s', (_, day, expected) => {
  expect(read(day)).toEqual(expected);
});

test('on another user’s day, only workouts can be opened', () => {
  const [handleDayPress, handleWorkoutPress] = [jest.fn(), jest.fn()];
  // Five runs, one more than the panel shows, so the limit of 4 is tested along with the presses.
  const runs = [1, 2, 3, 4, 5].map((n) => sport(`${n}`, '2024-03-13 07:00', '2024-03-13 07:30', { duration: 1800 }));
  const day = { ...base, heart, runs, handleDayPress, handleWorkoutPress, hideMood: false };
  // Mood isn't hidden in this day, yet a guest gets no button for it, and the heart row is a plain
  // view. That leaves the four runs as the only buttons.
  render(<DaySimple {...day} guest />);
  const buttons = screen.getAllByRole('button');
  expect(buttons).toHaveLength(4);
  for (const button of buttons) fireEvent.press(button);
  // Buttons are pressed from top to bottom, so the last call must carry the fourth run; the fifth
  // was cut off.
  expect(handleWorkoutPress).toHaveBeenLastCalledWith(runs[3], 'run');
  // Clears the guest's view, so the query below searches the owner's alone.
  screen.unmount();

  render(<DaySimple {...day} />);
  // The name is the label that `StatRow` builds from title, value and units. Pressing it must pass
  // on the row's section, not its title.
  fireEvent.press(screen.getByRole('button', { name: 'HEART, 62 bpm' }));
  expect(handleDayPress).toHaveBeenCalledWith('heart');
});
