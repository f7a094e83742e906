/*
 * Describes goals of work, focus, sleep and meditation. Goals in time are in seconds for the whole
 * week, so texts about a day or night divide them by 7. The progress fields use units of their
 * own, which `share` and `text` must convert alike.
 */
import { dailyTargets } from '@/core/goals/dailyTargets';
import { toDecimals } from '@/core/text/rounding';
import { TextUtils } from '@/core/text/TextUtils';
import type { GoalKind } from './types';

const duration = (seconds: number) => TextUtils.durationFormat(seconds);
const MINUTE = 60;

export const mind = {
  productive_hours: {
    name: 'Productivity',
    color: 'blue',
    icon: 'icons/icon_computer.png',
    sentence: ({ goal }) => `Work for ${duration(goal).replace(' ', '\u00a0')}`,
    target: ({ goal }) => `Work ${duration(goal)}`,
    progress: {
      field: 'productiveHours',
      // The field counts minutes, despite its name, and the goal is in seconds: 300 minutes are
      // 18,000 seconds, half of a goal of 36,000.
      share: (minutes, { goal }) => (MINUTE * minutes) / goal,
      text: (minutes) => `Worked ${duration(MINUTE * minutes)}`,
      none: 'No computer data yet',
    },
  },
  focus: {
    color: 'blue',
    icon: 'icons/icon_computer.png',
    sentence: ({ goal }) => `Stay ${toDecimals(goal, 0)}% productive`,
    progress: {
      field: 'focusHours',
      // Here both values are percentages, so no conversion is needed.
      share: (percent, { goal }) => percent / goal,
      text: (percent) => `Productivity ratio ${toDecimals(percent, 0)}%`,
      none: 'No computer data yet',
    },
  },
  sleep: {
    color: 'purple',
    icon: 'icons/icon_sleep.png',
    // A goal of 201,600 seconds is 28,800 a night, written as 8.0 hours.
    sentence: ({ goal }) => `Sleep more than ${duration(goal / 7)} each night`,
    subtitle: ({ goal }) => `${duration(goal)} total needed`,
    target: ({ goal }) => `Get ${duration(goal / 7)} a night`,
  },
  meditation: {
    color: 'purple',
    icon: 'icons/icon_brain.png',
    sentence: ({ goal }) => `Meditate ${duration(goal / 7)} each\u00a0day`,
    target: ({ goal }) => `${duration(goal / 7)} daily`,
    progress: {
      field: 'meditationSeconds',
      // Measures against seven times the daily target instead of the stored goal. For a goal of
      // 4320 seconds the daily target is 600, so 4200 seconds are already all of it.
      share: (seconds, { goal }) => seconds / (7 * dailyTargets.meditation.of(goal)),
      text: (seconds) => `Meditated ${duration(seconds)}`,
      none: 'No mindfulness time yet',
    },
  },
} satisfies Record<string, GoalKind>;
