import { MoodStore } from '@/core/mood/MoodStore';
import { SleepStore } from '@/core/sleep/SleepStore';
import { TarrowStore } from '@/core/tarrow/TarrowStore';
import { TextUtils } from '@/core/text/TextUtils';
import { now } from '@/core/time';
import type { PictureName } from '@/pictures';

/** On how many of the last seven days each tracker has data. The days need not be consecutive. */
export interface Streaks {
  stepsStreak: number;
  hrvStreak: number;
  weightStreak: number;
  sleepStreak: number;
  moodStreak: number;
  computerStreak: number;
  meditationStreak: number;
  /** Counts a day twice if its calories are known. */
  foodStreak: number;
}

/** How well the last week was tracked, which decides whether a score can be worked out. */
export interface TrackingSignal extends Streaks {
  /** The sum of all trackers' points, from 0 to 32.5. Most trackers get one point for each day with data, up to four. */
  onboardingNumCompleted: number;
  onboardingUnlocked: boolean;
  onboardingAlmostUnlocked: boolean;
  /** 0 to 99. The back end has an `accuracy` of its own, which comes with the score. */
  onboardingAccuracy: number;
}

function countStreaks(userId: string): Streaks {
  const start = now().subtract(6, 'days').startOf('day');
  const end = now().endOf('day');
  const days = TextUtils.getDayRange(start, end);
  const steps = TarrowStore.getDailyStepsForDays(userId, days);
  const hrv = TarrowStore.getHrvForDaysByDay(userId, days);
  const weights = TarrowStore.getWeightsInfoForDays(userId, days).byDay;
  const computer = TarrowStore.getComputerActivityForDays(userId, days);
  const mindfulness = TarrowStore.getMindfulnessByDays(userId, days);
  const meals = TarrowStore.getFoodInfoByDays(userId, days).filter(({ items }) => items?.length);
  const nights = SleepStore.getSleepForDays(userId, days).nightsByDay;
  const moods = MoodStore.getMoodByDays(start, end);
  const daysWith = (find: (date: string) => unknown) => days.filter(({ date }) => find(date)).length;
  return {
    stepsStreak: daysWith((date) => steps[date]),
    hrvStreak: daysWith((date) => hrv[date]?.length),
    weightStreak: daysWith((date) => weights?.[date]?.length),
    sleepStreak: daysWith((date) => nights?.[date]),
    moodStreak: daysWith((date) => moods[date]?.length),
    computerStreak: daysWith((date) => computer[date]?.total),
    meditationStreak: daysWith((date) => mindfulness[date]?.count),
    foodStreak: meals.length + meals.filter(({ calories }) => calories).length,
  };
}

/** Each tracker counts only up to a few days, so that no single one makes a strong signal. */
export function signalFromStreaks(streaks: Streaks): TrackingSignal {
  const { stepsStreak, hrvStreak, ...others } = streaks;
  const points = Object.values(others).reduce(
    (sum, days) => sum + Math.min(4, days),
    Math.min(5, stepsStreak) + 0.5 * hrvStreak,
  );
  return {
    ...streaks,
    onboardingNumCompleted: points,
    onboardingUnlocked: points > 5,
    onboardingAlmostUnlocked: points > 2 && points <= 5,
    onboardingAccuracy: Math.min(99, (points / 30) * 100),
  };
}

export const computeTrackingSignal = (userId: string): TrackingSignal => signalFromStreaks(countStreaks(userId));

const HEXAGONS = [
  'healthscore/hex1.png',
  'healthscore/hex2.png',
  'healthscore/hex3.png',
  'healthscore/hex4.png',
  'healthscore/hex5.png',
] as const;

/** Returns a picture of a hexagon, which is filled by one more step for each of the `bands` that the signal exceeds. */
export const getAccuracyPicture = (signal: number | undefined, bands = [10, 30, 60, 75]): PictureName =>
  HEXAGONS[bands.filter((band) => (signal ?? 0) > band).length] ?? HEXAGONS[0];
