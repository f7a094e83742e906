/*
 * Turns a day's data into the values that the cards show: number, units, icon, tint and time of
 * measurement. Each exported function takes the day's props and returns one card, which is marked
 * `empty` when its data are missing. The helpers choose between competing sources and grade values
 * by thresholds. `old` is left out of the result, because the caller adds it.
 */
import { toNumber } from '@/core/text/numeric';
import { TextUtils } from '@/core/text/TextUtils';
import { getProductivityTint, type Tint } from '../../productivity/getProductivityTint';
import type { DayDesignProps } from '../types';
import type { TintedDayCardProps } from './TintedDayCard';

type Card = Omit<TintedDayCardProps, 'old'>;

const hours = (seconds: number) => (seconds / 3600).toFixed(1);

/** Time at the computer, or sleep if there was much more of it. */
function onlineOrAsleep({ computer, sleep, date }: DayDesignProps): Partial<Card> {
  const total = computer?.total ?? 0;
  const slept = sleep?.duration ?? 0;
  // Sleep wins if it is longer than one and a half times the computer time. With 4 hours online
  // the limit is 6 hours, so 8 hours of sleep are shown, but 4 are not.
  if (slept && 1.5 * total < slept)
    return {
      title: slept > 9 * 3600 ? '9+' : hours(slept),
      icon: 'sleep',
      units: 'hours asleep',
      latest: sleep?.endTime,
      tint: 'green',
      empty: false,
    };
  // Computer time of up to 50 minutes is shown only if no sleep is known. An empty result leaves
  // the defaults of `brainCard` in place.
  if (!computer || (total <= 3000 && (!total || slept))) return {};
  const weekend = date.day() === 0 || date.day() === 6;
  // Productivity is graded only above two hours, so 1.5 hours stay dark on a weekday. Weekends are
  // green at any length.
  const graded = total > 7200 ? getProductivityTint(computer.productivity, computer.ratio) : 'dark';
  return { title: hours(total), latest: computer.latestTime, tint: weekend ? 'green' : graded, empty: false };
}

export function brainCard(day: DayDesignProps): Card {
  const { computer, sleep, mindfulness } = day;
  const card: Card = { icon: 'brain', units: 'hours online', tint: 'dark', empty: true, ...onlineOrAsleep(day) };
  const meditated = mindfulness?.duration ?? 0;
  if ((computer?.total && sleep?.duration) || meditated) card.icon = 'brainsleep';
  if (meditated <= 55) return card;
  // The main number stays and the minutes come second: 600 seconds beside 8 hours of sleep show as
  // "8.0" and "10".
  if (computer?.total || sleep?.duration)
    return { ...card, secondTitle: String(Math.trunc(meditated / 60)), secondUnits: 'MINDFUL MINUTES' };
  // Mindfulness alone becomes the main number, written like a clock: 56 seconds round to "0:01".
  return {
    ...card,
    title: `0:${String(Math.round(meditated / 60)).padStart(2, '0')}`,
    units: 'mindful minutes ',
    tint: 'green',
    empty: false,
  };
}

/**
 * The bounds are exclusive: 140 is still orange, and 141 is red.
 */
function heartTint(bpm: number): Tint {
  if (bpm > 140) return 'red';
  if (bpm > 120) return 'orange';
  return bpm > 75 ? 'yellow' : 'green';
}

export function heartCard({ heart, title }: DayDesignProps): Card {
  const { latest, min, max } = heart ?? {};
  const card = { icon: 'heart', units: 'BPM' } as const;
  // Today shows the latest value with a graded tint. Other days show the range, such as 47–141,
  // and stay dark.
  if (title === 'today' && latest?.bpm)
    return { ...card, title: String(latest.bpm), latest: latest.time, tint: heartTint(latest.bpm) };
  if (title !== 'today' && max?.bpm) return { ...card, title: TextUtils.rangeFormat(min?.bpm, max.bpm), tint: 'dark' };
  return { ...card, tint: 'dark', empty: true };
}

export function bodyCard({ weight, nutrients, viewer }: DayDesignProps): Card {
  const units = TextUtils.getWeightUnit(viewer);
  const card: Card = { icon: 'core', tint: 'dark', empty: !weight, latest: weight?.time };
  const calories = nutrients?.totalCalories ?? 0;
  // Calories above 100 take the place of the weight.
  if (calories > 100) return { ...card, title: TextUtils.numberFormat(calories), units: 'CAL' };
  if (!weight) return card;
  return { ...card, title: TextUtils.getFormattedWeight(weight.pounds, units === 'kg', 1), units };
}

/**
 * Returns the day's workout. `worth` is its equivalent in steps, which counts when the day's activity is graded. For a ride
 * it is half the distance in metres, and for a gym workout 2,500. A run counts nothing extra.
 */
function workoutOf({ runs, bikes, gyms }: DayDesignProps): Partial<Card> & { worth: number } {
  // A run goes before a ride and a ride before a gym workout, whatever their lengths.
  if (runs?.length) return { icon: 'run', extra: 'RUN', worth: 0 };
  // A missing distance has to become 0, because a `NaN` score would fail every comparison in
  // `activityTint` and come out red.
  if (bikes?.length) return { icon: 'bike', extra: 'RIDE', worth: (toNumber(bikes[0]?.meters) || 0) / 2 };
  const gym = gyms?.[0];
  if (!gym) return { worth: 0 };
  // The category may be on the workout or on its visit.
  const yoga = [gym.categoryName, gym.visit?.categoryName].includes('Yoga');
  return { icon: 'gym', extra: yoga ? 'YOGA' : 'GYM', worth: 2500 };
}

function activityTint(score: number): Tint {
  if (score > 7500) return 'green';
  if (score > 6000) return 'yellow';
  return score > 3000 ? 'orange' : 'red';
}

export function stepsCard(day: DayDesignProps): Card {
  const { steps, title } = day;
  // `worth` is split off so that it doesn't end up among the card's props.
  const { worth, ...workout } = workoutOf(day);
  const units = title === 'today' ? 'STEPS TODAY' : 'STEPS TAKEN';
  const card: Card = { icon: 'steps', units, tint: 'dark', empty: true, ...workout };
  if (!steps?.count) return card;
  // The workout changes the tint but not the number: 7,000 steps and a ride of 2,000 metres are
  // graded as 8,000, which is green, while the title says 7,000.
  return {
    ...card,
    title: TextUtils.numberFormat(steps.count),
    latest: steps.latestTime,
    tint: activityTint(steps.count + worth),
    empty: false,
  };
}

export const locationsCard = ({ visits = [] }: DayDesignProps): Card => ({
  icon: 'location',
  tint: 'dark',
  long: true,
  visits,
  empty: !visits.length,
  latest: visits[0]?.endTime,
});
