/*
 * Fills the real stores through their actions and checks what the builders make of them. `build`
 * merges all seven results as one day's state, so a test can look at any part of it. The cases
 * concentrate on limits: days without data, clock changes, the first and last hour of a day, and
 * the line between the viewer's data and another user's.
 */
import { InsightActions } from '@/core/insights/InsightActions';
import { MoodActions } from '@/core/mood/MoodActions';
import { SongActions } from '@/core/music/SongActions';
import { PlacesActions } from '@/core/places/PlacesActions';
import { visit } from '@/core/places/sampleRecords';
import { parseLocalTime } from '@/core/tarrow/sampleRecords';
import { TarrowActions } from '@/core/tarrow/TarrowActions';
import { type DateTime, now, parseDay } from '@/core/time';
import { Credentials } from '@/core/user/Credentials';
import { signIn } from '@/testing/backend';
import * as data from '.';

const DAY = '2024-03-05';
const day = parseDay(DAY) as DateTime;
const ben = { id: 'ben' };

/**
 * Where two builders return the same key, the later one wins.
 */
const build = (date: DateTime, guest?: data.Guest) => ({
  ...data.buildDayMainState(date, guest),
  ...data.buildDayPlacesState(date, guest),
  ...data.buildDaySleepState(date, guest),
  ...data.buildDayMoodState(date, guest),
  ...data.buildDayGoalState(date, guest),
  ...data.buildDayMusicState(date, guest),
  ...data.buildDayUserState(date, guest),
});

afterEach(() => {
  // One test sets the clock to a fixed time, and the stores are filled for a signed-in user. Both
  // are undone here, so that the next test starts with the real time and signed out.
  jest.useRealTimers();
  Credentials.logout();
});

test('a day without data', () => {
  signIn();
  const nothing = {
    ...{ fetched: false, computer: null, weight: null, bodyfat: null, sleepFetched: false },
    ...{ heart: {}, meals: {}, steps: {}, mindfulness: {}, bloodsugar: {}, ketones: {}, weather: {}, habitLogs: {} },
    ...{ visits: [], places: [], travels: [], mergedActivity: [], moods: [], songs: [], journalItems: [], runs: [] },
    ...{ runDistance: 0, workoutsCount: 0, unidentifiedCount: 0 },
  };
  // The same empty day differs only by its date: a past one lacks three meals, while today lacks
  // none yet.
  expect(build(day)).toMatchObject({ ...nothing, title: 'March 05', isToday: false, mealsMissing: 3 });
  expect(build(now())).toMatchObject({ ...nothing, title: 'Today', isToday: true, mealsMissing: 0 });
});

// In US time zones, March 10 had 23 hours in 2024 and November 3 had 25. Dividing the elapsed
// hours by 24 would give about 0.96 and 1.04, but both have to be exactly 1. The last row is a day
// ahead, hence negative.
test.each([
  ['2024-03-11T12:00', '2024-03-10', 1],
  ['2024-11-04T12:00', '2024-11-03', 1],
  ['2024-03-05T18:00', '2024-03-06', -1],
])('at %s, with the clocks changed or not, %s is %d days ago', (time, date, ago) => {
  jest.useFakeTimers({ now: new Date(time) });
  expect(data.buildDayMainState(parseDay(date) as DateTime).daysAgo).toBe(ago);
  // A time later than the day's start counts as negative: 15 of 24 hours make -0.625.
  expect(data.buildDayMainState(now().startOf('day').add(15, 'hours')).daysAgo).toBe(-0.625);
});

test('a day has the viewer’s own notes, moods, songs and habits, and no other user’s day has them', () => {
  const { id } = signIn();
  const item = (key: string, type: string, clock: string) => ({
    id: key,
    type,
    createdTime: parseLocalTime(`${DAY} ${clock}`),
  });
  // The notes arrive newest first and are expected oldest first. Of the two `habit1` items the one
  // from 09:00 has to remain, and the text item belongs to neither group.
  InsightActions.receiveFeedItems({
    ownerId: id,
    items: [
      item('note 2', 'journal', '20:00'),
      item('note 1', 'journal', '08:00'),
      item('first', 'habit1', '08:00'),
      item('again', 'habit1', '09:00'),
      item('chat', 'text', '10:00'),
    ],
  });
  // At 00:30 the mood falls into the day's first hour, the one that is lost if the range starts
  // exactly at midnight.
  MoodActions.receiveMoods([{ id: 'm', trait: 'happy', value: 'true', createdTime: day.add(30, 'minutes') }]);
  const song = (key: string, artist: string) => ({
    id: key,
    startTime: parseLocalTime(`${DAY} 1${key}:00`),
    name: key,
    artist: { name: artist },
  });
  // Two songs share an artist, so three songs have to give two artists.
  SongActions.receiveSongs({ songs: [song('1', 'Ivo'), song('2', 'Ivo'), song('3', 'Kite')], tracks: [] });
  const own = build(day);
  expect(own.journalItems.map((note) => note.id)).toEqual(['note 1', 'note 2']);
  expect(own.habitLogs).toMatchObject({ habit1: { id: 'again' } });
  expect(own.moods).toHaveLength(1);
  expect([own.songs.length, own.artists.map(({ artist }) => artist)]).toEqual([3, ['Ivo', 'Kite']]);

  const none = { moods: [], songs: [], artists: [], albumArt: [], goalTodos: {} };
  // The viewer's data is still in the stores at this point, so the empty lists show that it
  // doesn't leak into another user's day.
  expect(build(day, ben)).toMatchObject({ ...none, self: false, journalItems: [], originalViewer: { id } });
  // A guest without an id can't be looked up, so this is the viewer's own day.
  expect(build(day, {})).toMatchObject({ ...none, self: true, journalItems: own.journalItems });
});

test('a mood from late on a summer’s day belongs to that day in winter too', () => {
  signIn();
  // Half an hour before midnight, an offset that is wrong by one hour would move the mood to 00:30
  // on July 7. The expected counts, one and then none, rule that out.
  MoodActions.receiveMoods([
    { id: 'm', trait: 'happy', value: 'true', createdTime: parseLocalTime('2026-07-06 23:30') },
  ]);
  const moodsOn = (date: string) => data.buildDayMoodState(parseDay(date) as DateTime).moods.length;
  expect(['2026-07-06', '2026-07-07'].map(moodsOn)).toEqual([1, 0]);
});

test('the places and steps of a day belong to its owner', () => {
  signIn();
  // The visits are given out of order. The first begins on the evening before, so it belongs to
  // this day only in part and has to come back with `truncatedStart`.
  PlacesActions.receiveSmartVisits({
    userId: ben.id,
    visits: [
      visit('night', '2024-03-04 22:00', `${DAY} 07:00`, { name: 'Home' }),
      visit('home', `${DAY} 18:00`, `${DAY} 23:00`, { name: 'Home' }),
      visit('blank', `${DAY} 08:00`, `${DAY} 09:00`, { name: ' ' }),
    ],
  });
  TarrowActions.receiveTarrowData({ userId: ben.id, steps: [{ date: DAY, steps: 5000, service: 'fitbit' }] });
  const { visits, places, unidentifiedCount, steps } = build(day, ben);
  expect(visits.map(({ id, truncatedStart = false }) => [id, truncatedStart])).toEqual([
    ['night', true],
    ['blank', false],
    ['home', false],
  ]);
  // The night and the evening at home are two visits to one place, so its count is 2.
  expect(places[0]).toMatchObject({ name: 'Home', count: 2 });
  expect([unidentifiedCount, steps.count]).toEqual([1, 5000]);
  // The signed-in user has no visits, though the store holds those of the other user for the same
  // day.
  expect(build(day).visits).toEqual([]);
});
