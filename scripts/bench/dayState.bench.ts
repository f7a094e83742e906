/*
 * Checks that the state of a single day takes at most twice as long to build when the stores hold
 * a year as when they hold just that day. The day is picked once, at load, and shared by all
 * timings, while the fetched range changes. Each timing signs in, fetches the range, checks that
 * it arrived, times the builds and logs out.
 */
import { GoalActionCreators } from '@/core/goals/GoalActionCreators';
import { InsightActionCreators } from '@/core/insights/InsightActionCreators';
import { MoodActionCreators } from '@/core/mood/MoodActionCreators';
import { SongActionCreators } from '@/core/music/SongActionCreators';
import { PlacesActionCreators } from '@/core/places/PlacesActionCreators';
import { SleepActionCreators } from '@/core/sleep/SleepActionCreators';
import { StepChunkActionCreators } from '@/core/steps/StepChunkActionCreators';
import { TarrowActionCreators } from '@/core/tarrow/TarrowActionCreators';
import { type DateTime, now, parseDay } from '@/core/time';
import { Credentials } from '@/core/user/Credentials';
import * as data from '@/features/day/data';
import { askLocalBackend, fullAndShortDay, signInAs } from '@/testing/localBackend';
import { expectRatio, timeOf } from './measure';

const today = now().startOf('day');
const day = parseDay(fullAndShortDay(today.dayKey()).full) ?? today;

/**
 * The seven parts are timed as one sum, so a part that slows down shows in the ratio only as far
 * as it weighs in the total.
 */
const build = () => [
  data.buildDayMainState(day),
  data.buildDayPlacesState(day),
  data.buildDaySleepState(day),
  data.buildDayMoodState(day),
  data.buildDayGoalState(day),
  data.buildDayMusicState(day),
  data.buildDayUserState(day),
];

/** Fetches these days as the screens do, and returns how long it then takes to build the state of one day. */
async function timeWith(from: DateTime, to: DateTime): Promise<number> {
  askLocalBackend();
  const id = await signInAs('sample@example.com');
  const days = [from.dayKey(), to.dayKey()] as const;
  // Songs are requested by seconds instead of day keys. Their range ends a day after `to`, since
  // `to` itself would cut off the last day at its start.
  await Promise.all([
    TarrowActionCreators.fetchTarrowDateRangeData(id, ...days),
    TarrowActionCreators.fetchWeather(id, ...days),
    PlacesActionCreators.fetchSmartVisitsByDays(id, 'maya', ...days),
    PlacesActionCreators.fetchTravelsByDays(id, 'maya', ...days),
    SleepActionCreators.fetchSleepScoreForDays(id, 'maya', ...days),
    StepChunkActionCreators.fetchChunkedStepsForDays(id, ...days),
    MoodActionCreators.fetchMoodsForDays(id, ...days),
    GoalActionCreators.fetchGoalsForUser(id, ...days),
    InsightActionCreators.fetchXFeedItems(id, ...days),
    SongActionCreators.fetchSongsForTimeRange(id, from.unix(), to.add(1, 'day').unix()),
  ]);
  expect(data.buildDayMainState(day).stepChunks.length).toBeGreaterThan(10);
  // The first day of the range has to be there as well, which shows that the year was loaded back
  // to its start. In the short timing, both checks look at the same day.
  expect(data.buildDayMainState(from).steps.count).toBeGreaterThan(0);
  const time = timeOf(build);
  await new Promise<void>((done) => Credentials.logout(done));
  return time;
}

test('building the state of a day', async () => {
  await expectRatio(
    'the state of a day: a year in the stores, against that day alone',
    () => timeWith(today.subtract(365, 'days'), today),
    () => timeWith(day, day),
    2,
  );
});
