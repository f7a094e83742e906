/*
 * Sends the requests for one report and spaces them out: the day's main data first, then sleep,
 * step chunks and songs, and later a second look at the sleep. Delayed steps ask `getReport` and
 * the stores again, so they judge the state at that time. Two variables in the closure limit
 * repeats: the set of requested scores and the flag for a running refresh.
 */
import { SongActionCreators } from '@/core/music/SongActionCreators';
import { SleepActionCreators } from '@/core/sleep/SleepActionCreators';
import { StepChunkActionCreators } from '@/core/steps/StepChunkActionCreators';
import { TarrowActionCreators } from '@/core/tarrow/TarrowActionCreators';
import { dayBoundsOf, now } from '@/core/time';
import type { Timers } from '@/shared/hooks/useTimers';
import type { GetReport } from './types';
import { buildSleep } from './useReportData';

export interface ReportRequests {
  /** Fetches the whole day. */
  fetchData: () => void;
  /** The same, when the user pulls to refresh. */
  refresh: () => void;
  /** Fetches the score of a night that had none yet. */
  recheckSleepScore: () => void;
}

export function requestsOf(getReport: GetReport, timers: Timers): ReportRequests {
  const requestedScores = new Set<string>();
  let refreshing = false;

  function recheckSleepScore(): void {
    const { viewer, title, date } = getReport();
    const { sleep, sleepFetched } = buildSleep(title);
    // There must be a fetched night with a duration and no score yet; a total of 0 counts as no
    // score.
    if (!viewer.id || !sleepFetched || !sleep?.duration || sleep.score?.total) return;
    const day = date.dayKey();
    // Identifies the night by its content. If its duration changes from 25,200 to 26,000, the key
    // changes and the score is requested again.
    const request = `${day}${sleep.service}${sleep.duration}`;
    if (requestedScores.has(request)) return;
    requestedScores.add(request);
    SleepActionCreators.fetchSleepScoreForDay(viewer.id, viewer.username ?? '', day, true);
  }

  function lookForMissingSleep(): void {
    const { viewer, title, date } = getReport();
    const { sleep, sleepFetched, sleepAi } = buildSleep(title);
    if (!sleepFetched || sleep?.duration) {
      recheckSleepScore();
      return;
    }
    // Until 8:59 today's night may not be over, so no prediction is requested for it.
    const mayStillSleep = title === 'today' && now().hour() <= 8;
    if (!viewer.id || sleepAi?.duration || mayStillSleep) return;
    const [from, to] = [date.subtract(1, 'day').dayKey(), date.dayKey()];
    SleepActionCreators.fetchSleepAiForDays(viewer.id, viewer.username ?? '', from, to, true);
  }

  function fetchSleep(id: string): void {
    const { viewer, title } = getReport();
    const today = now();
    const [from, to] = [today.subtract(2, 'days').dayKey(), today.dayKey()];
    SleepActionCreators.fetchSmartSleepForDays(id, viewer.username ?? '', from, to, true);
    const { sleep } = buildSleep(title);
    // With neither a score nor a duration in the store at this point, the sleep is looked at again
    // after seven seconds.
    if (!sleep?.score?.total && !sleep?.duration) timers.after(7000, lookForMissingSleep);
  }

  function fetchData(running = refreshing): void {
    const { isFocused, demo, viewer, date } = getReport();
    const { id, stepsService } = viewer;
    if (!isFocused || demo) return;
    timers.after(2500, () => {
      refreshing = false;
    });
    // The timer above is started first, so a pull that sends nothing still gets the flag cleared.
    if (running || !id) return;
    const day = date.dayKey();
    TarrowActionCreators.fetchTarrowDateRangeData(id, day, day, false, true);
    timers.after(320, () => {
      fetchSleep(id);
      StepChunkActionCreators.fetchChunkedStepsForDay(id, day, stepsService, true);
      const { from, to } = dayBoundsOf(date);
      SongActionCreators.fetchSongsForTimeRange(id, from.unix(), to.unix());
    });
  }

  // `fetchData` is wrapped so that an argument from a caller can't be taken for `running`.
  return {
    fetchData: () => fetchData(),
    refresh() {
      // The old value is read before the flag is set; otherwise each pull would take itself for a
      // refresh already running and send nothing.
      const running = refreshing;
      refreshing = true;
      fetchData(running);
    },
    recheckSleepScore,
  };
}
