/** @jest-environment node */
import { createBackend } from '../app';
import { type ResponseBody, signIn } from '../testing';
import { addDays, type Day, fullAndShortDay, weekdayOf } from '.';

/** Loads everything that the screens of a day show. */
async function tell(today: Day, day: Day) {
  // Noon at UTC-5, the offset that the expected times below imply. At that hour `today` has only
  // half its data, but the sample days before it are complete.
  const maya = await signIn(
    'maya',
    createBackend(() => Date.parse(`${today}T17:00:00Z`)),
  );
  const days = `days/${day}/${day}`;
  const data = (path: string): Promise<ResponseBody> => maya.get(`v1/data/user/${maya.id}/${path}/`);
  // The songs route takes Unix seconds instead of days. 43,200 seconds are twelve hours, so the
  // range runs from local midnight to 23:59:59 of the same day.
  const noon = Date.parse(`${day}T17:00:00Z`) / 1000;
  // Nights are loaded from the day before, as on the screens, so `nights[0]` belongs to that day
  // and `nights[1]` to the day itself.
  return {
    day: await data(`date/${day}/tarrow`),
    chunks: (await data(`${days}/steps/chunked`)).steps,
    visits: (await maya.get(`maya/ai/${days}/visits/`)).visits,
    travels: (await data(`${days}/travels`)).travels,
    nights: (await maya.get(`maya/ai/days/${addDays(day, -1)}/${day}/sleepscores/`)).scored_nights,
    guesses: (await maya.get(`maya/ai/${days}/sleepai/`)).predictions,
    moods: (await data(`${days}/mood`)).mood,
    ketones: (await data(`${days}/ketones`)).ketones,
    goals: (await data(`${days}/goals`)).goals,
    songs: (await data(`times/${noon - 43_200}/${noon + 43_199}/songs`)).songs,
    weather: (await data(`${days}/weather`)).weather,
    // Only journal entries and habits are tested. The chat also contains other items, such as messages of the coach.
    notes: (await data(`${days}/xfeed`)).items.flatMap(
      ({ type }: ResponseBody) => type.match(/^(journal|habit)/)?.[0] ?? [],
    ),
  };
}

const seconds = ({ start_time, end_time }: ResponseBody) => (Date.parse(end_time) - Date.parse(start_time)) / 1000;

// A Monday, a Tuesday and a Sunday: there must be sample days whatever the weekday is.
const todays = ['2026-11-02', '2026-11-03', '2026-11-08'];

// For the three values of `today`, the full day is Friday 30 October, Monday 2 November and Friday
// 6 November.
test.each(todays)('the full day before %s has data for every row of its screen', async (today) => {
  const { full } = fullAndShortDay(today);
  const { day, chunks, visits, travels, nights, moods, goals, songs, weather, notes } = await tell(today, full);
  expect(weekdayOf(full)).toBeLessThan(5);

  expect(day.step_count).toHaveLength(1);
  expect(chunks.length).toBeGreaterThan(24);
  // As a set, the durations show that every chunk lasts a quarter of an hour, however many there
  // are.
  expect(new Set(chunks.map(seconds))).toEqual(new Set([900]));
  expect(visits).toHaveLength(5);
  // 05:00 UTC is local midnight, so the first visit is the stay carried over from the evening
  // before. Comparing the texts works because both have the same fixed-width format.
  expect(visits[0].start_time < `${full}T05:00:00Z`).toBe(true);
  expect(visits.filter(({ name }: ResponseBody) => !name)).toHaveLength(1);
  expect(travels).toHaveLength(3);
  expect(travels.every(({ points }: ResponseBody) => points.length > 1)).toBe(true);
  expect(Math.max(...travels.map(seconds))).toBeGreaterThan(900);
  // The night before the full day needs a score too. This is why the short day, which has no
  // recorded night, must not come directly before it.
  expect(nights.map(({ score }: ResponseBody) => score.total)).toEqual([expect.any(Number), expect.any(Number)]);

  expect(day.activity.top_positive).toHaveLength(3);
  expect(day.activity.top_negative).toHaveLength(2);
  expect(day.heartrates.length).toBeGreaterThan(3);
  expect(Math.max(...day.heartrates.map(({ bpm }: ResponseBody) => bpm))).toBeGreaterThan(150);
  expect(day.hrv).toHaveLength(5);
  expect(day.mindfulness).toHaveLength(1);
  expect(moods).toHaveLength(5);
  expect(day.bloodsugar).toHaveLength(12);

  const food = day.food_items;
  expect(food).toHaveLength(4);
  // Four items make only three meals, because the snack is logged as part of lunch.
  expect(new Set(food.map(({ meal }: ResponseBody) => meal)).size).toBe(3);
  // On the full day only lunch and dinner are photographed.
  expect(food.filter(({ image_url }: ResponseBody) => image_url)).toHaveLength(2);
  expect(food.reduce((sum: number, { calories }: ResponseBody) => sum + calories, 0)).toBeGreaterThan(1200);
  expect(food.every(({ nutrients }: ResponseBody) => nutrients.vitamin_c >= 0 && nutrients.iron > 0)).toBe(true);

  expect([day.runs, day.bikes, day.workouts].map((sports) => sports.length)).toEqual([1, 1, 1]);
  expect(day.workouts[0].duration).toBe(45 * 60);
  expect([day.weights, day.bodyfat].map((readings) => readings.length)).toEqual([1, 1]);
  // The sleep goal is left out: it exists only in the current week, and the full day may be in the week before.
  expect(goals.map(({ goal_type }: ResponseBody) => goal_type).filter((type: string) => type !== 'sleep')).toEqual([
    'steps',
    'productive_hours',
    'meditation',
    'workout_count',
  ]);
  expect(songs).toHaveLength(5);
  expect(new Set(songs.map(({ artist }: ResponseBody) => artist.name)).size).toBe(3);
  expect(weather).toHaveLength(2);
  // Sorted, because only the kinds and their number matter here, not their order in the feed.
  expect(notes.sort()).toEqual(['habit', 'journal', 'journal']);
});

// The short days are the Sundays 25 October, 25 October and 1 November. The second is eight days
// before its full day, a Monday.
test.each(todays)('the short day before %s has a detected night and little else', async (today) => {
  const { short } = fullAndShortDay(today);
  const { day, visits, nights, guesses, ketones, ...rest } = await tell(today, short);
  expect(nights[1]).toEqual({ night: { key: short, date: short, missing: true } });
  // In local time, this is 23:30 on the evening before until 7:00, the fixed hours that
  // `goesToBedAt` and `wakesAt` give for a short day.
  expect(guesses).toMatchObject([{ start_time: `${short}T04:30:00Z`, end_time: `${short}T12:00:00Z` }]);
  expect([visits, ketones, day.bloodsugar].map((records) => records.length)).toEqual([1, 2, 3]);
  expect(day.food_items).toHaveLength(1);
  expect(day.food_items[0].analyzed_by).toBeUndefined();
  const { bloodsugar: _, food_items: __, status: ___, ...others } = day;
  // Flattening makes empty lists vanish, so a single unexpected record in any remaining field
  // fails the test. `rest` also brings in whatever is added to `tell` later.
  expect(Object.values({ ...others, ...rest }).flat()).toEqual([]);
});
