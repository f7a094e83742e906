import { GoalStore } from '@/core/goals/GoalStore';
import { InsightStore } from '@/core/insights/InsightStore';
import { MoodStore } from '@/core/mood/MoodStore';
import { MusicStore } from '@/core/music/MusicStore';
import { PlacesStore } from '@/core/places/PlacesStore';
import { SleepStore } from '@/core/sleep/SleepStore';
import { StepStore } from '@/core/steps/StepStore';
import { TarrowStore } from '@/core/tarrow/TarrowStore';
import type { DateTime } from '@/core/time';
import { UserStore } from '@/core/user/UserStore';
import { useStableStores } from '@/shared/hooks/useStableStores';
import { buildDayMainState } from './buildDayMainState';
import { buildDayPlacesState } from './buildDayPlacesState';
import { buildDayGoalState, buildDayMoodState, buildDayMusicState, buildDaySleepState } from './buildDayStates';
import { buildDayUserState } from './buildDayUserState';
import type { Guest } from './person';
import type { DayState } from './records';

// Each list has all stores that a part of the day's state is built from. If a store were missing, its changes would only
// show after a change in another store.
const MAIN = [TarrowStore, StepStore, PlacesStore];
const PLACES = [PlacesStore];
const SLEEP = [SleepStore];
const MOOD = [MoodStore];
const GOALS = [GoalStore];
const MUSIC = [MusicStore];
const USER = [InsightStore, UserStore];

/**
 * Returns everything known about a day. When a store changes, only the data built from that store is computed again. Values
 * that stay equal keep their identity, so that memoised rows don't re-render.
 */
export function useDayState(date: DateTime, guest?: Guest): DayState {
  const inputs = [date, guest];
  const main = useStableStores(MAIN, () => buildDayMainState(date, guest), inputs);
  const places = useStableStores(PLACES, () => buildDayPlacesState(date, guest), inputs);
  const sleep = useStableStores(SLEEP, () => buildDaySleepState(date, guest), inputs);
  const mood = useStableStores(MOOD, () => buildDayMoodState(date, guest), inputs);
  const goals = useStableStores(GOALS, () => buildDayGoalState(date, guest), inputs);
  const music = useStableStores(MUSIC, () => buildDayMusicState(date, guest), inputs);
  const user = useStableStores(USER, () => buildDayUserState(date, guest), inputs);
  return { ...main, ...places, ...sleep, ...mood, ...goals, ...music, ...user };
}
