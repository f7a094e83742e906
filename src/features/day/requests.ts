/*
 * Requests everything one day's screen shows, and reports failures through the day's own set
 * function. A refresh marks the day as refreshing, empties the response cache and then calls
 * fetchDay, which sends the main request at once and leaves the rest to timers. Sleep goes through
 * a helper that reads the day's state again later, since its second request depends on the answer
 * to the first.
 */
import { fetchWithFailureReason } from '@/core/api';
import { GoalActionCreators } from '@/core/goals/GoalActionCreators';
import { InsightActionCreators } from '@/core/insights/InsightActionCreators';
import { MoodActionCreators } from '@/core/mood/MoodActionCreators';
import { SongActionCreators } from '@/core/music/SongActionCreators';
import { PlacesActionCreators } from '@/core/places/PlacesActionCreators';
import { SleepActionCreators } from '@/core/sleep/SleepActionCreators';
import { StepChunkActionCreators } from '@/core/steps/StepChunkActionCreators';
import { TarrowActionCreators } from '@/core/tarrow/TarrowActionCreators';
import { type DateTime, dayBoundsOf, now } from '@/core/time';
import { UserActionCreators } from '@/core/user/UserActionCreators';
import { isIos } from '@/platform/os';
import { responseCache } from '@/platform/responseCache';
import { allSuccessful } from '@/shared/hooks/useRequest';
import { ownerOf } from './data';
import type { GetDay } from './displayedDay';

/**
 * Fetches the whole day again. The requests are sent at intervals, so that handling their responses doesn't block the
 * screen.
 */
export async function fetchDay(getDay: GetDay): Promise<void> {
  // Date, guest and id are read once here, so the delayed callbacks below keep asking for this
  // day.
  const { date, guest, data, timers, set } = getDay();
  // Set before the check for an id, so the refreshing state ends after 2.3 seconds even if nothing
  // can be requested or an answer is slow.
  timers.after(2300, () => set({ refreshing: false }));
  const { id } = data.viewer ?? {};
  if (!id) return;
  const day = date.dayKey();

  // Not awaited, so the timers below don't wait for it. Both outcomes are written, so a success
  // clears an earlier error.
  fetchWithFailureReason(() => TarrowActionCreators.fetchTarrowDataByDay(id, day, true)).then(({ answered, why }) =>
    set({ isError: !answered, why }),
  );
  // Places and nights are fetched by username. If a coach has opened the day with only its owner's id, the username has to
  // be fetched first.
  if (guest && !data.viewer?.username) await UserActionCreators.getUserById(id);
  // Looked up after the await, so that a username fetched just now can be found.
  const { username = '', stepsService } = ownerOf(guest) ?? {};
  timers.after(320, () => {
    PlacesActionCreators.fetchSmartVisitsByDays(id, username, day, day, true).then((answered) =>
      set({ hasPlacesError: !answered }),
    );
    if (isIos) PlacesActionCreators.fetchTravelsByDays(id, username, day, day, true);
    else PlacesActionCreators.fetchAndroidTravelsByDay(id, day);
  });
  timers.after(400, () => fetchSleep(getDay, id, username));
  timers.after(900, () => {
    StepChunkActionCreators.fetchChunkedStepsForDay(id, day, stepsService, true);
    // The feed is asked for one day more on each side: for 5 March, from 4 to 6 March. Moods, like
    // goals and songs, are requested only if the day isn't a guest's.
    const [before, after] = [date.subtract(1, 'day'), date.add(1, 'day')];
    fetchWithFailureReason(() =>
      allSuccessful([
        InsightActionCreators.fetchXFeedItems(id, before.dayKey(), after.dayKey(), true),
        ...(guest ? [] : [MoodActionCreators.fetchMoodsForDays(id, day, day, true)]),
      ]),
    ).then((journalRequest) => set({ journalRequest }));
    if (!guest) GoalActionCreators.fetchGoalsForUser(id, ...goalWindow(date), true);
    UserActionCreators.getAttributesForUser(id);
  });
  timers.after(1200, () => {
    const { from, to } = dayBoundsOf(date);
    if (!guest) SongActionCreators.fetchSongsForTimeRange(id, from.unix(), to.unix());
    TarrowActionCreators.fetchWeather(id, day, day);
  });
  timers.after(1400, () => TarrowActionCreators.fetchEndpointDateRangeData(id, day, day, 'ketones', true));
}

/**
 * Returns the first Monday and the last Sunday of the weeks around the day. Goals last a week, so whole weeks are fetched.
 */
function goalWindow(date: DateTime): [from: string, to: string] {
  // With weeks that start on Sunday, Wednesday 6 March 2024 gives Monday 26 February to Sunday 17
  // March.
  const from = date.subtract(10, 'days').startOf('week').add(1, 'day');
  const to = date.add(5, 'days').startOf('week').add(7, 'days');
  return [from.dayKey(), to.dayKey()];
}

function fetchSleep(getDay: GetDay, id: string, username: string): void {
  const { date, data, timers } = getDay();
  const day = date.dayKey();
  const today = now();
  // A day 3 days ago loads the whole past week up to today. One 8 days ago loads just itself and
  // the day before.
  const [from, to] = data.daysAgo <= 7 ? [today.subtract(7, 'days'), today] : [date.subtract(1, 'day'), date];
  SleepActionCreators.fetchSleepScoreForDays(id, username, from.dayKey(), to.dayKey(), true);
  timers.after(700, () => {
    // Read again, because the scores requested 700 ms earlier may have arrived. Without them,
    // nobody knows yet whether the night is missing.
    const { sleepFetched, sleep } = getDay().data;
    if (sleepFetched && sleep?.missing)
      SleepActionCreators.fetchSleepAiForDays(id, username, date.subtract(2, 'days').dayKey(), day, true);
  });
}

export function refreshDay(getDay: GetDay): void {
  const { refreshing, set } = getDay();
  // Ignores a second call until fetchDay's timer has reset the flag.
  if (refreshing) return;
  set({ refreshing: true });
  responseCache?.clearAll();
  fetchDay(getDay);
}
