/*
 * Checks the card functions against a table of days, and the visit list by rendering it. Each row
 * lays a few fields over a shared base day and names only the results that matter to it, because
 * `toMatchObject` ignores the others. Many rows sit right at a threshold, so moving a bound in the
 * card functions makes one of them fail.
 */
import { render, screen } from '@testing-library/react-native';
import { visit } from '@/core/places/sampleRecords';
import { sport } from '@/core/tarrow/sampleRecords';
import type { ComputerDay } from '@/core/tarrow/summaries';
import { DateTime } from '@/core/time';
import { loadDrawing } from '@/pictures';
import type { DayDesignProps } from '../types';
import { bodyCard, brainCard, heartCard, stepsCard } from './cardOf';
import { TintedDayCard } from './TintedDayCard';

beforeAll(() => loadDrawing('cards/card_dark.png'));

const HOUR = 3600;
/**
 * The month counts from zero, so 2 is March, as in the date strings further down. The weekday
 * matters, because `brainCard` makes weekends green.
 */
const tuesday = DateTime.local(2024, 2, 12);
const saturday = DateTime.local(2024, 2, 16);
const base: DayDesignProps = { viewer: {}, title: 'today', date: tuesday };
/**
 * Keeps the productive seconds and the ratio consistent: 3 hours at 0.3 give 10,800 seconds in
 * total and 3,240 productive ones. The cast allows the other fields to be left out.
 */
const online = (hours: number, ratio: number) => ({
  computer: { total: hours * HOUR, productivity: hours * HOUR * ratio, ratio: String(ratio) } as ComputerDay,
});
const asleep = (hours: number) => ({ sleep: { duration: hours * HOUR } });
/**
 * The latest sample is also the maximum, so one number drives both today's value and the upper end
 * of the range on other days.
 */
const heart = (bpm: number) => {
  const sample = { id: 'h', time: tuesday, bpm };
  return { heart: { latest: sample, min: { ...sample, bpm: 47 }, max: sample } };
};
const workout = (more = {}) => [sport('w', '2024-03-12 07:00', '2024-03-12 08:00', more)];
const weight = { id: 'w', time: tuesday, pounds: 150 };

// The first two rows differ only in the weekday: the same 3 hours are green on Saturday and orange
// on Tuesday. In the gym row, 5,000 steps and 2,500 for the workout make exactly 7,500, which is
// not yet green.
test.each<[typeof brainCard, Partial<DayDesignProps>, object]>([
  [
    brainCard,
    { ...online(3, 0.3), date: saturday },
    { title: '3.0', tint: 'green', units: 'hours online', icon: 'brain' },
  ],
  [brainCard, online(3, 0.3), { tint: 'orange' }],
  [brainCard, online(1.5, 0.3), { title: '1.5', tint: 'dark' }],
  [
    brainCard,
    { ...online(4, 0.9), ...asleep(8) },
    { title: '8.0', tint: 'green', icon: 'brainsleep', units: 'hours asleep' },
  ],
  [brainCard, { ...online(4, 0.9), ...asleep(4) }, { title: '4.0', units: 'hours online', icon: 'brainsleep' }],
  [brainCard, asleep(10), { title: '9+', icon: 'sleep' }],
  [brainCard, { mindfulness: { duration: 55 } }, { empty: true, tint: 'dark' }],
  [
    brainCard,
    { mindfulness: { duration: 56 } },
    { title: '0:01', units: 'mindful minutes ', tint: 'green', empty: false },
  ],
  [brainCard, { ...asleep(8), mindfulness: { duration: 600 } }, { title: '8.0', secondTitle: '10' }],
  [heartCard, heart(141), { title: '141', tint: 'red' }],
  [heartCard, heart(140), { tint: 'orange' }],
  [heartCard, heart(76), { tint: 'yellow' }],
  [heartCard, heart(75), { tint: 'green' }],
  [heartCard, { ...heart(141), title: 'yesterday' }, { title: '47–141', tint: 'dark' }],
  [
    bodyCard,
    { weight, viewer: { displayPreferences: { units: 'british' } } },
    { title: '68.0', units: 'kg', empty: false },
  ],
  [bodyCard, { nutrients: { totalCalories: 1800 } }, { title: '1,800', units: 'CAL', empty: true }],
  [stepsCard, { steps: { count: 7000 }, bikes: workout({ meters: 2000 }) }, { tint: 'green', extra: 'RIDE' }],
  [stepsCard, { steps: { count: 5000 }, gyms: workout() }, { tint: 'yellow', extra: 'GYM' }],
  [stepsCard, { steps: { count: 3000 }, title: 'yesterday' }, { tint: 'red', units: 'STEPS TAKEN' }],
  [stepsCard, { gyms: workout({ visit: { categoryName: 'Yoga' } }) }, { tint: 'dark', extra: 'YOGA', empty: true }],
])('%p of %j', (cardOf, day, expected) => {
  // The row's fields are spread last, so that they can replace the base title, date or viewer.
  expect(cardOf({ ...base, ...day })).toMatchObject(expected);
});

/**
 * The index serves as the id, which gives each rendered line its own key.
 */
const places = (...names: string[]) =>
  names.map((name, index) => visit(`${index}`, '2024-03-12 07:00', '2024-03-12 08:00', { name }));

// Seven names are cut to six. A blank name is dropped from a list of four but becomes
// "Unidentified" in a list of two.
test.each([
  [places('A', 'B', 'C', 'D', 'E', 'F', 'G'), ['A', 'B', 'C', 'D', 'E', 'F']],
  [places('A', ' ', 'C', 'D'), ['A', 'C', 'D']],
  [places('A', ' '), ['A', 'Unidentified']],
])('the last card names the latest places', (visits, expected) => {
  // With `old`, the card shows an arrow picture instead of a time, so the names are the only texts
  // that the query finds.
  render(<TintedDayCard icon="location" tint="dark" long old visits={visits} />);
  expect(screen.getAllByText(/./).map(({ props }) => props.children)).toEqual(expected);
});
