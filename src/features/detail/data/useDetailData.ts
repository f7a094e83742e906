import { useEffect, useMemo, useRef, useState } from 'react';
import { AccountStore } from '@/core/accounts/AccountStore';
import { useStores } from '@/core/flux';
import { GoalStore } from '@/core/goals/GoalStore';
import { MoodStore } from '@/core/mood/MoodStore';
import { MusicStore } from '@/core/music/MusicStore';
import { PlacesStore } from '@/core/places/PlacesStore';
import { SleepStore } from '@/core/sleep/SleepStore';
import { StatStore } from '@/core/stats/StatStore';
import { StepStore } from '@/core/steps/StepStore';
import { TarrowStore } from '@/core/tarrow/TarrowStore';
import { now } from '@/core/time';
import type { Viewer } from '@/core/user/records';
import { UserStore } from '@/core/user/UserStore';
import type { Period } from '@/features/cards/entries/card';
import { alert } from '@/platform/alert';
import { analytics } from '@/platform/analytics';
import { useDelayedFetches } from '@/shared/hooks/useDelayedFetches';
import { useRequest } from '@/shared/hooks/useRequest';
import { useTimers } from '@/shared/hooks/useTimers';
import { useNavigation } from '@/shared/navigation';
import { fetchFriends, fetchStepChunks, initialFetches, initialSportFetches } from './plan';
import { buildDetailState } from './state';
import type { DetailSubject } from './subject';
import { MONTHS_PER_YEAR, startYearFetches, useMonthsFetched } from './year';

const OF_DAYS = [TarrowStore, PlacesStore, SleepStore, StepStore, GoalStore, AccountStore];
const OF_RANGES = [...OF_DAYS, MoodStore];

/** A year's totals are slow to compute, so a year subscribes only to the stores that it can't do without. */
const STORES = {
  day: [...OF_DAYS, UserStore, MusicStore, StatStore],
  week: OF_RANGES,
  month: OF_RANGES,
  year: [TarrowStore, PlacesStore],
  event: [TarrowStore, StatStore],
} satisfies Record<Period, unknown>;

const LONGEST_OPENING = 750;
const WORKOUT_PATIENCE = 1900;

/**
 * Fetches a subject and returns what is known of it. `data` is undefined until it has been fetched. `failure` is set if
 * nothing arrived that could be shown.
 */
export function useDetailData(subject: DetailSubject, viewer: Viewer) {
  const { section, period, date, sportType, guest, from } = subject;
  const navigation = useNavigation();
  const timers = useTimers();

  const year = period === 'year' ? date.year() : undefined;
  const monthsFetched = useMonthsFetched(viewer.id, year);
  const waiting = year !== undefined && monthsFetched < MONTHS_PER_YEAR;
  const known = useStores(STORES[period], () => (waiting ? undefined : buildDetailState(subject, viewer)), [
    subject,
    viewer.id,
    waiting,
  ]);
  const fetched = useRef(false);
  fetched.current = Boolean(known);

  const days = useRequest((force) => initialFetches(subject, viewer, force));
  const friends = useRequest((force) => fetchFriends(subject, viewer.id, force));
  const leaderboardFailure = friends.isError ? friends : undefined;
  const data = useMemo(() => known && { ...known, leaderboardFailure }, [known, leaderboardFailure]);

  function welcomeWorkout() {
    analytics.logEvent(guest ? 'Guest_workout' : 'Workout', { type: sportType, from, days: viewer.daysSinceSignup });
    timers.after(WORKOUT_PATIENCE, () => {
      if (fetched.current) return;
      alert(
        'Unable to load this workout',
        'Perhaps it has been deleted or you are not able to connect to the internet',
        [{ text: 'Go back', onPress: () => navigation.close() }],
      );
    });
  }

  const [isReady, setReady] = useState(false);
  useEffect(() => {
    timers.after(LONGEST_OPENING, () => setReady(true));
  }, [timers]);
  const stepSource = isReady ? data?.steps?.service : undefined;
  useDelayedFetches([
    [280, () => section === 'sport' && welcomeWorkout(), 'once'],
    section === 'sport'
      ? [280, () => initialSportFetches(subject, viewer, fetched.current)]
      : year === undefined
        ? [600, (force) => Promise.all([days.refetch(force), friends.refetch(force)])]
        : [280, () => startYearFetches(viewer, year, timers)],
    [600, () => setReady(true)],
    // The effect below fetches them only once for each subject.
    [600, (force) => force && stepSource && fetchStepChunks(subject, viewer.id, stepSource, true)],
  ]);

  useEffect(() => {
    if (stepSource) fetchStepChunks(subject, viewer.id, stepSource);
  }, [subject, viewer.id, stepSource]);

  const shownDays = subject.days ?? [{ date: date.dayKey() }];
  const askedAtOnce = section !== 'sport' && year === undefined;
  // A week or a month that isn't over may be shown with the data so far. Otherwise it would disappear every morning until
  // its days are fetched again.
  const isOngoing = (subject.days?.at(-1)?.date ?? '') >= now().dayKey();
  // Incomplete days are not shown. Otherwise a day without its evening would look complete, and so would a week of which
  // only the first and the last day are known.
  const isIncomplete = askedAtOnce && !TarrowStore.hasCompleteDays(viewer.id, shownDays, isOngoing);
  return {
    data: isIncomplete ? undefined : data,
    isReady,
    monthsFetched,
    failure: isIncomplete && days.isError ? days : undefined,
  };
}
