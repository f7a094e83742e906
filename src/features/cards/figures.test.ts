/*
 * Checks the figures, wording and colours that cards derive from their data, mostly at the values
 * where the result changes. Each test calls exported functions directly and renders nothing. The
 * tests of days and nights share DAY, its midnight `date`, and `night`, which builds a sleep that
 * starts an hour before that midnight.
 */
import { parseLocalTime, sport } from '@/core/tarrow/sampleRecords';
import type { CardData } from './CardProps';
import { activityLabels } from './day/ActivityTimeline';
import { glucosePercentFromTop } from './day/glucose';
import { axisRangeOfHelixSleep } from './day/helix';
import { dedupeContiguous } from './day/places';
import { headlinesOf } from './day/StackedDayCards';
import { photoTextColor } from './frame/palette';
import { summarizeDay } from './month/MonthCalendar';
import { hrvMarkers } from './parts/HrvMarkers';
import { sleepPeriodsOf } from './parts/timeline';
import { dotStyles } from './range/dots';
import { paragraphsOf } from './range/report';
import { appWithTime, listApps } from './texts/apps';
import { weightChangeTitles } from './texts/changes';
import { dateRange, glassesOfWater } from './texts/figures';

const DAY = '2024-03-05';
const date = parseLocalTime(`${DAY} 00:00`);
/**
 * The start is fixed on the evening before, so a test chooses only the time of waking on DAY.
 */
const night = (until: string) => ({
  startTime: parseLocalTime('2024-03-04 23:00'),
  endTime: parseLocalTime(`${DAY} ${until}`),
});

// The two rows with a ratio of 0.60 differ only in their total, so they show that the ratio alone
// doesn't decide the colour.
test.each<[CardData, string]>([
  [{ steps: { count: 2999 } }, 'red'],
  [{ steps: { count: 8000 } }, 'green'],
  [{ sleep: { duration: 5.5 * 3600 } }, 'yellow'],
  [{ computer: { total: 500, ratio: '0.60' } }, 'yellow'],
  [{ computer: { total: 700, ratio: '0.60' } }, 'green'],
  [{ computer: { total: 9000, ratio: '0.10' } }, 'red'],
])('the card of %j is %s', (data, color) => {
  // toMatchObject also compares the length of an array, so each row must lead to exactly one
  // headline.
  expect(headlinesOf(data)).toMatchObject([{ color }]);
});

test('a night that began the evening before starts at midnight, or is left out if it ended soon after', () => {
  // Positions are percentages of the day. 23:00 is one hour before midnight, and 1/24 is about 4.2
  // percent, hence -4.2 for the night until 00:40. The night until 01:00 is cut at midnight, and
  // the one until 00:20 has no range.
  expect(
    ['00:20', '00:40', '01:00'].map((until) => axisRangeOfHelixSleep(night(until), date)?.start.toFixed(1)),
  ).toEqual([undefined, '-4.2', '0.0']);
  // Here the night until 03:30 is too short for a label. 06:00 is 6/24 of the day, so the other
  // label ends at 25.
  expect(['03:30', '06:00'].map((until) => activityLabels({ date, sleep: night(until) }))).toMatchObject([
    [],
    [{ start: 0, end: 25 }],
  ]);
});

test('the time in bed does not count as sleep, unless nothing else is known of the night', () => {
  const inBed = { ...night('07:00'), sleepType: 'InBed' };
  const asleep = night('06:00');
  // The time in bed is dropped beside a real sleep, and kept when it is the only period.
  expect([sleepPeriodsOf({ items: [inBed, asleep] }), sleepPeriodsOf({ items: [inBed] })]).toEqual([[asleep], [inBed]]);
  // From 23:00 to 07:00 is 8 hours, but the label must give the recorded duration of 7.
  expect(activityLabels({ date, sleep: { ...night('07:00'), duration: 7 * 3600 } })).toMatchObject([
    { duration: '7 hours' },
  ]);
});

test('a short class at a studio is marked under the heart chart', () => {
  // Noon is half of the day, so the label is expected to start at 50.
  const gyms = [sport('g', `${DAY} 12:00`, `${DAY} 12:10`, { categoryName: 'Yoga Studio' })];
  expect(activityLabels({ date, gyms })).toMatchObject([{ title: 'YOGA', start: 50, duration: '10 min' }]);
});

// The last column is the depth in percent. In the third row the readings are 120 apart, the same
// as the display range, so the lower one is at the bottom. In the last row both readings are
// equal, which must give 0 and not a division by zero.
test.each([
  [70, 95, 40, 71.4],
  [50, 70, 40, 100],
  [80, 200, 120, 100],
  [55, 55, 40, 0],
])('the position of the lower reading of blood sugar, from %d to %d', (low, high, displayRange, depth) => {
  expect(glucosePercentFromTop(low, { min: { glucose: low }, max: { glucose: high }, displayRange })).toBeCloseTo(
    depth,
    1,
  );
});

test('readings of variability have labels until the chart is crowded, and the labels never overlap', () => {
  // Puts `count` readings on a chart of one day. With `hoursApart` at 0 they all fall on the same
  // spot.
  const markers = (count: number, hoursApart: number) =>
    hrvMarkers({
      chart: 'day',
      hrv: Array.from({ length: count }, (_, i) => ({ id: `${i}`, hrv: 230, time: date.add(i * hoursApart, 'hours') })),
      ...{ start: date, end: date.add(1, 'day'), frame: { top: 0, height: 100, left: 0, right: 0 } },
    });
  const labelled = (count: number, hoursApart: number) =>
    markers(count, hoursApart).filter(({ label }) => label).length;
  // Five readings spread over the day all keep their labels, five on one spot share a single
  // label, and 21 readings have none.
  expect([labelled(5, 4), labelled(5, 0), labelled(21, 1)]).toEqual([5, 1, 0]);
  // The second reading is 12 hours into a chart of 24, so x is 50.
  expect(markers(2, 12)[1]).toMatchObject({ x: 50, y: 24 });
});

// Minutes are rounded down: 3959 seconds are 65.98 minutes and read as 65. One second more makes
// 66 minutes, which is written as 1.1 hours. Exactly 600 seconds still have no time behind the
// name.
test.each([
  [239, ''],
  [600, 'Mail'],
  [601, 'Mail (10 min)'],
  [3959, 'Mail (65 min)'],
  [3960, 'Mail (1.1 hrs)'],
])('%d seconds in an app read "%s"', (seconds, text) => {
  expect(listApps([{ activity: 'mail', seconds }], appWithTime)).toBe(text);
});

test('glasses and date ranges', () => {
  // Whole numbers have no decimals, and the second date repeats the month only if it differs.
  expect([480, 1000, 2376].map(glassesOfWater)).toEqual(['2', '4.2', '10']);
  expect(['03-10', '04-03'].map((end) => dateRange({ date, end: parseLocalTime(`2024-${end} 00:00`) }))).toEqual([
    'MAR 5–10',
    'MAR 5–APR 3',
  ]);
});

test('a visit that was recorded in parts is listed once, also without a name', () => {
  // The blank name and the missing name count as the same visit, so only the first of them stays.
  // The last "Home" stays too, because another visit lies between it and the earlier ones.
  const visits = [{ name: 'Home' }, { name: 'Home' }, { name: ' ' }, {}, { name: 'Home' }];
  expect(dedupeContiguous(visits)).toEqual([visits[0], visits[2], visits[4]]);
});

// The change is in pounds whatever the units: -0.9 pounds are 0.41 kg and read as 0.4. A change of
// -0.1 pounds rounds to 0.0 kg, and the weekly title then falls back to "Bodyweight", while the
// other weight titles do show a zero.
test.each([
  ['weight_week', 'imperial', 0, 'Bodyweight'],
  ['weight_week', 'canada', 2.4, 'You gained 2 lbs'],
  ['weight_week', 'metric', -0.1, 'Bodyweight'],
  ['weight_week', 'metric', -0.9, 'You lost 0.4 kg'],
  ['weight_month', 'british', 0, 'GAINED 0 KG'],
  ['weight_year', 'metric', -4.4, 'Lost 2 kg'],
  ['weightOfBoth', 'imperial', 0, 'You gained 0 pounds'],
  ['bodyfat_week', 'imperial', undefined, 'You gained 0.0% bodyfat'],
  ['bodyfat_month', 'imperial', -0.456, 'LOST 0.46% BODYFAT'],
] as const)('%s in %s units with a change of %s', (name, units, delta, title) => {
  const card = {
    viewer: { displayPreferences: { units } },
    weightsData: { poundsDelta: delta },
    bodyfatsData: { fatDelta: delta },
  };
  // A string pattern replaces only the first match, so this copes with one non-breaking space in a
  // title.
  expect(weightChangeTitles[name](card).replace('\u00A0', ' ')).toBe(title);
});

test.each([
  [6000, ['steps', 'online']],
  [4000, ['online', 'places']],
])('a report with %d steps has paragraphs about %j', (count, topics) => {
  // Both rows use the same places and computer data. Only the steps differ, and with 6000 of them
  // the paragraph about steps appears while the one about places doesn't.
  const place = {
    ...night('01:00'),
    id: '',
    latitude: 0,
    longitude: 0,
    duration: 0,
    count: 1,
    time: 0,
    firstSeen: date,
    lastSeen: date,
  };
  const productiveApps = ['a', 'b', 'c'].map((activity) => ({ activity, seconds: 1 }));
  const paragraphs = paragraphsOf({
    steps: { count },
    computer: { total: 20_000, productiveApps },
    places: [place, place],
  });
  expect(paragraphs.map(({ topic }) => topic)).toEqual(topics);
});

// Only the listed properties are compared. Zero steps get a small, faint dot in a colour of their
// own, not the red of a low count.
test.each([
  ['monthSteps', 7500, { color: '#3a6a7e' }],
  ['steps', 3000, { color: '#cf3f2f' }],
  ['steps', 0, { color: '#3a6a7e', scale: 0.1, opacity: 0.75 }],
  ['bikes', 5000, { color: '#3f9470', scale: 0.3 }],
  ['gyms', 2, { color: '#3bcc75', scale: 1 }],
] as const)('the dot for %s at %d', (purpose, value, look) => {
  expect(dotStyles[purpose](value)).toMatchObject(look);
});

test('a day without productive time is not a day without data', () => {
  // A ratio of zero gets the red of a low value, and null gets the colour that zero steps have.
  expect([dotStyles.computer({ total: 60, ratio: '0.00' }).color, dotStyles.computer(null).color]).toEqual([
    '#cf3f2f',
    '#3a6a7e',
  ]);
});

test('the intensity of a day grows with its steps and its heart rate', () => {
  // The steps stay at 18,000, so the heart rate alone causes the differences below.
  const intensity = (bpm: number) =>
    summarizeDay(DAY, { stepsMonth: { [DAY]: 18_000 }, heartMonth: { [DAY]: { max: { id: '', time: date, bpm } } } })
      .intensity;
  expect([150, 155, 185].map(intensity)).toEqual([0, 1, 2]);
});

test('on photo layouts only, a text gets the first colour of the photo that is readable', () => {
  // Ten nearly white colours, none readable on white. The last digit is the index, so a result
  // shows which entry was chosen.
  const light = Array.from({ length: 10 }, (_, index) => `#eeeee${index}`);
  const colorOf = (layout: 'sport_photo1' | 'sport_map2', colors: string[]) =>
    photoTextColor({ layout, image: { colors } }, [2], '#fff');
  // The search starts at index 2 and passes #777777, whose contrast with white is about 4.48, just
  // under the usual limit of 4.5. #767676 reaches about 4.54. `with` returns a copy, so `light` is
  // unchanged for the next check.
  expect(colorOf('sport_photo1', light.with(4, '#777777').with(5, '#767676'))).toBe('#767676');
  // If no colour is readable, the search ends at index 9 and returns that one anyway.
  expect([colorOf('sport_photo1', light), colorOf('sport_photo1', []), colorOf('sport_map2', light)]).toEqual([
    '#eeeee9',
    undefined,
    undefined,
  ]);
});
