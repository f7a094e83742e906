import type { MoodScore } from '@/core/mood/records';
import type { Visit } from '@/core/places/records';
import { now } from '@/core/time';
import type { DayDesignProps } from '../types';

export interface SimpleDayProps extends DayDesignProps {
  /** Another user's day, which is read-only. */
  guest?: boolean;
  fullscreen?: boolean;
  header?: () => React.ReactNode;
  hideMood?: boolean;
  /** Yesterday's rows don't say where their data came from. */
  yesterday?: boolean;
  /** The system's font scale. */
  multiplier?: number;
  /** The user has pulled to refresh before, so no tip about it is needed. */
  hasRefreshedBefore?: boolean;
}

export interface RenderStats {
  /** How many kinds of data the day has. The more there are, the less room each one gets. */
  statsCount: number;
  hasWorkouts: boolean;
  lastVisit: Partial<Visit>;
  showingWeight: boolean;
  showingFood: boolean;
  /** The hours of sleep as a text, such as "7.5" or ">9". */
  sleepTitle: string;
  /** The night was predicted by the back end, not recorded. */
  showSleepAi: boolean;
  latestMood?: MoodScore;
  /** Seconds. */
  moodTimeSince: number;
}

/** "7.5", "8". */
export const formatAsHours = (seconds: number): string => (seconds / 3600).toFixed(1).replace('.0', '');

function sleepOf({ sleep, sleepAi }: SimpleDayProps): Pick<RenderStats, 'sleepTitle' | 'showSleepAi'> {
  if (sleep?.duration) {
    // A predicted night of over nine hours is probably wrong, so its exact length is not shown.
    const long = sleep.service === 'predicted' && sleep.duration > 9 * 3600;
    return { sleepTitle: long ? '>9' : formatAsHours(sleep.duration), showSleepAi: false };
  }
  const showSleepAi = !!sleep?.missing && !!sleepAi;
  return { sleepTitle: showSleepAi ? formatAsHours(sleepAi?.duration ?? 0) : '', showSleepAi };
}

export function getRenderStats(day: SimpleDayProps): RenderStats {
  const { viewer, moods = [], heart, computer, sleep, mindfulness, hrv, visits, nutrients, weight, steps } = day;
  const showingWeight = !!weight && !viewer.displayPreferences?.hideWeight;
  const latestMood = moods.at(-1);
  const present = [
    moods.length,
    (steps?.count ?? 0) > 100,
    heart?.latest,
    computer?.total,
    sleep?.duration,
    !heart?.latest && mindfulness?.duration,
    hrv?.length,
    visits?.length,
    nutrients?.totalCalories,
    showingWeight,
  ];
  return {
    ...sleepOf(day),
    statsCount: present.filter(Boolean).length,
    hasWorkouts: [day.runs, day.bikes, day.gyms].some((workouts) => workouts?.length),
    lastVisit: visits?.[0] ?? {},
    showingWeight,
    showingFood: !!nutrients?.totalCalories && !showingWeight,
    latestMood,
    moodTimeSince: latestMood?.time ? now().diff(latestMood.time, 'second') : 0,
  };
}
