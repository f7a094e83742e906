import { useMemo } from 'react';
import { DemoData } from '@/core/demo/DemoData';
import { GoalStore } from '@/core/goals/GoalStore';
import { MoodStore } from '@/core/mood/MoodStore';
import { MusicStore } from '@/core/music/MusicStore';
import { PlacesStore } from '@/core/places/PlacesStore';
import { SleepStore } from '@/core/sleep/SleepStore';
import type { StepChunk } from '@/core/steps/records';
import { StepStore } from '@/core/steps/StepStore';
import { TarrowStore } from '@/core/tarrow/TarrowStore';
import { type DateTime, now } from '@/core/time';
import { UserStore } from '@/core/user/UserStore';
import { useStableStores } from '@/shared/hooks/useStableStores';
import {
  buildDayGoalState,
  buildDayMainState,
  buildDayMoodState,
  buildDayMusicState,
  buildDaySleepState,
  type DayData,
} from '../data';
import type { DayNutrients } from '../designs/types';
import type { DayReportProps } from './types';

export type ReportData = DayData & { nutrients?: DayNutrients };
type Title = DayReportProps['title'];

/** Uses the current date, not the report's: after midnight, the parent replaces the report anyway. */
const dayOf = (title: Title): DateTime =>
  now()
    .startOf('day')
    .subtract(title === 'today' ? 0 : 1, 'day');

const rangeOf = (...days: DateTime[]) => days.map((moment) => ({ date: moment.dayKey(), moment }));

function buildPlaces(title: Title) {
  const day = dayOf(title);
  const userId = UserStore.getViewer()?.id;
  const visits = PlacesStore.getVisitsByDay(userId, day.dayKey(), day, true);
  return {
    visits,
    places: PlacesStore.getPlacesFromVisits(visits, true),
    travels: PlacesStore.getMapTravelsForDays(userId, rangeOf(day)),
  };
}

export function buildSleep(title: Title) {
  const day = dayOf(title);
  // Yesterday's range includes today, because the night that began yesterday evening is stored under today.
  const range = title === 'today' ? rangeOf(day) : rangeOf(day, now());
  return {
    ...buildDaySleepState(day),
    sleepForGraph: SleepStore.getSleepItemsForDays(UserStore.getViewer()?.id, range),
  };
}

const buildMain = (title: Title) => ({
  ...buildDayMainState(dayOf(title)),
  nutrients: TarrowStore.getNutrientsByDay() as DayNutrients,
});

const NONE: [] = [];
const MAIN = [TarrowStore, StepStore, PlacesStore];
const MOODS = [MoodStore];
const PLACES = [PlacesStore];
const MUSIC = [MusicStore];
const GOALS = [GoalStore];
const SLEEP = [SleepStore];

/** Subscribes to the stores only while the report is on screen, and updates when it is shown again. */
export function useReportData({ title, demo, isFocused, loaded = true }: DayReportProps): ReportData {
  const live = isFocused && !demo;
  const main = useStableStores(live && loaded ? MAIN : NONE, () => buildMain(title), [title]);
  const moods = useStableStores(live && loaded ? MOODS : NONE, () => buildDayMoodState(dayOf(title)), [title]);
  const places = useStableStores(live ? PLACES : NONE, () => buildPlaces(title), [title]);
  const music = useStableStores(live ? MUSIC : NONE, () => buildDayMusicState(dayOf(title)), [title]);
  const goals = useStableStores(live ? GOALS : NONE, () => buildDayGoalState(dayOf(title)), [title]);
  const sleep = useStableStores(live ? SLEEP : NONE, () => buildSleep(title), [title]);
  const canned = useMemo(() => (demo ? demoDay(title) : undefined), [demo, title]);
  return canned ?? { ...main, ...moods, ...places, ...music, ...goals, ...sleep };
}

const hasBegun = (chunk: Partial<StepChunk>): chunk is StepChunk => chunk.startTime !== undefined;

/**
 * Returns a demo day without the empty entries that stand for the hours still to come. The components that show the day
 * expect complete entries.
 */
function demoDay(title: Title): ReportData {
  const { visits, stepChunks, sleep, ...day } = DemoData[title];
  return {
    ...day,
    visits: visits.filter((visit) => visit !== null),
    stepChunks: stepChunks.filter(hasBegun),
    sleep: sleep ?? undefined,
  };
}
