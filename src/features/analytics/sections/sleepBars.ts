import type { Night } from '@/core/sleep/records';
import { type DateTime, parseDay } from '@/core/time';
import { type BarFill, percentOf, redToGreenFill } from '../parts/DayBars';

const HOUR = 3600;

/**
 * Returns when the evening of a night begins: at 18:00 of the previous day, because a night belongs to the day on which it
 * ends.
 */
export const eveningOf = ({ date, key }: Night): DateTime | undefined =>
  parseDay(date ?? key ?? '')?.subtract(6, 'hours');

function sinceEvening(night: Night, time: DateTime | undefined): number {
  const evening = eveningOf(night);
  return time && evening ? time.diff(evening, 'second') : 0;
}

const deep = (hue: number) => `hsla(${hue}, 97%, 40%, 0.95)`;
const bright = (hue: number) => `hsla(${hue}, 95%, 45%, 0.95)`;

type Scale = readonly [base: number, top: number, least?: number];

function fillOf(value: number | undefined, scale: Scale, colorOf: (percent: number) => string): BarFill | undefined {
  if (!value) return undefined;
  const percent = percentOf(value, ...scale);
  return { percent, color: colorOf(percent) };
}

const averageOf = (measure: Night['hrv']) => (measure ? measure.average : undefined);

/** For each question about sleep, the bar of a night. The better the value, the greener the bar. */
export const SLEEP_BARS = {
  quality: ({ score }) => fillOf(score?.total, [1, 100, 5], (percent) => deep(1.35 * percent - 35)),
  duration: ({ duration }) => redToGreenFill(percentOf(duration ?? 0, 2 * HOUR, 12 * HOUR)),
  hrv: ({ hrv }) => fillOf(averageOf(hrv), [20, 80, 1], (percent) => deep(1.44 * percent - 25)),
  rhr: ({ rhr }) => fillOf(averageOf(rhr), [40, 70, 10], (percent) => deep(1.4 * (100 - percent) - 10)),
  bedtime: (night) =>
    fillOf(sinceEvening(night, night.startTime), [12 * HOUR, 0], (percent) => bright(1.5 * percent - 30)),
  waking: (night) =>
    fillOf(sinceEvening(night, night.endTime), [6 * HOUR, 18 * HOUR], (percent) => bright(1.2 * (100 - percent) + 40)),
} satisfies Record<string, (night: Night) => BarFill | undefined>;
