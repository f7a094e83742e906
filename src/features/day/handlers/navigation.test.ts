/*
 * Checks what the navigation handlers hand to the navigator or to the screen's state for different
 * sections, owners and meals. Each case builds the handlers over a small fake day, presses once
 * and compares the call.
 */
import { sport } from '@/core/tarrow/sampleRecords';
import { parseDay } from '@/core/time';
import type { DisplayedDay } from '../displayedDay';
import { navigationHandlers } from './navigation';

const navigate = jest.fn();
/**
 * The first argument overrides the day's data, the second the fields next to it, such as guest or
 * set. The cast is needed because the fake has only a few fields of a DisplayedDay.
 */
const actionsOn = (data: object, more: object = {}) =>
  navigationHandlers(
    () =>
      ({
        date: parseDay('2024-03-05'),
        data: { title: 'March 05', viewer: { id: 'ann' }, ...data },
        navigation: { navigate },
        ...more,
      }) as unknown as DisplayedDay,
  );

// 'constructor' is a name that plain objects inherit, so this case shows that the layout lookup
// finds only real entries.
test.each([
  ['core', 1, { section: 'overview', layout: 'weight_latest', title: 'yesterday' }],
  ['places', 0, { section: 'overview', layout: 'map1', title: 'today' }],
  ['music', 3, { section: 'music', layout: '', title: 'March 5, 2024' }],
  ['constructor', 3, { section: 'constructor', layout: '' }],
])('the part %s of a day %d days ago', (section, daysAgo, details) => {
  actionsOn({ daysAgo }).handleDayPress(section);
  expect(navigate).toHaveBeenLastCalledWith('Details', expect.objectContaining({ period: 'day', ...details }));
});

test.each(['food', 'meals'])('%s opens the day’s food tab', (section) => {
  const set = jest.fn();
  actionsOn({ daysAgo: 1 }, { set }).handleDayPress(section);
  expect(set).toHaveBeenCalledWith({ tab: 'food' });
});

test.each([{}, { guest: { id: 'ben' } }])('a workout of a day with %j opens with the right owner', (more) => {
  const item = sport('r1', '2024-03-05 07:00', '2024-03-05 07:30');
  actionsOn({}, more).handleWorkoutPress(item, 'run');
  const details = { section: 'sport', period: 'event', item, date: item.startTime, sportType: 'run', ...more };
  expect(navigate).toHaveBeenLastCalledWith('Details', expect.objectContaining(details));
});

test.each([
  ['snack', {}, {}, 'lunch'],
  ['dinner', {}, {}, 'dinner'],
  ['dinner', { coach: true }, { guest: { id: 'ben' } }, 'dinner'],
  ['dinner', { coach: false }, { guest: { id: 'ben' } }, undefined],
])('the meal %s with %j on a day with %j', (meal, data, more, opened) => {
  // The calls are compared as a whole list, so those of earlier tests must go first. A refused
  // press then leaves an empty list.
  navigate.mockClear();
  actionsOn(data, more).handleMealPress(meal);
  expect(navigate.mock.calls.map(([route, params]) => [route, params.meal])).toEqual(opened ? [['Meal', opened]] : []);
});
