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

// Every store that a part is built from: an answer that came late would otherwise wait for another one to show.
const MAIN = [TarrowStore, StepStore, PlacesStore];
const PLACES = [PlacesStore];
const SLEEP = [SleepStore];
const MOOD = [MoodStore];
const GOALS = [GoalStore];
const MUSIC = [MusicStore];
const USER = [InsightStore, UserStore];

/**
 * Everything known about a day. A store's change builds only its own part anew, and what is still the
 * same stays the very same value, so that rows whose data did not change are not drawn again.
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
