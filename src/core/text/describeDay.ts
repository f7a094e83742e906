import { durationFormat } from './durations';
import { numberFormat } from './numbers';

/** The fields of a day that the summary uses. */
export interface DescribedDay {
  /** Set if the day is another user's. */
  guest?: unknown;
  title?: string;
  /** How much of the day has passed. */
  percent?: number;
  viewer?: { firstName?: string } | null;
  sleep?: { missing?: boolean; score?: { total?: number } | null } | null;
  /** A night that the back end has predicted. */
  sleepAi?: { duration?: number } | null;
  visits?: readonly { city?: string }[];
  steps?: { count?: number } | null;
  runs?: readonly unknown[];
  gyms?: readonly unknown[];
  bikes?: readonly unknown[];
  mindfulness?: { duration?: number } | null;
}

/** Sums up the day in one paragraph. Words that belong together are joined by non-breaking spaces, written \u00a0. */
export function describeDay(
  day: DescribedDay,
  relativeDay?: string,
  useFirstName?: boolean,
  hideCity?: boolean,
): string {
  const firstName = day.viewer?.firstName;
  if (!day.guest && day.sleep?.missing && day.sleepAi?.duration)
    return 'New sleep detected! Save or adjust to add it to\u00a0your history.';
  if (day.title === 'today' && day.percent !== undefined && day.percent > 10 && day.percent < 44)
    return firstName ? `Good morning, ${firstName}` : 'Good morning';

  const name = useFirstName ? firstName : undefined;
  const person = name ?? 'You';
  const start = relativeDay === 'yesterday' ? `Yesterday ${name ?? 'you'}` : person;
  const steps = numberFormat(day.steps?.count) || '0';
  const city = hideCity ? undefined : lastCity(day.visits);
  return `${start} walked ${steps}\u00a0steps${activity(day, city)}. ${rest(day, person, relativeDay === 'today')}`;
}

const lastCity = (visits: DescribedDay['visits']) => visits?.at(-1)?.city || visits?.at(-2)?.city;

function activity({ runs = [], gyms = [], bikes = [] }: DescribedDay, city: string | undefined): string {
  const workouts = runs.length + gyms.length + bikes.length;
  if (workouts > 1) return ` and did ${workouts}\u00a0workouts`;
  if (workouts) return ' and worked out';
  return city ? ` in ${city}` : '';
}

function rest({ sleep, mindfulness }: DescribedDay, person: string, today: boolean): string {
  const score = sleep?.score?.total;
  if (!score) return '';
  let text = '';
  if (score > 90) text = `${person} slept\u00a0well! `;
  if (score < 60) {
    const advice = today ? ' so try to sleep early\u00a0tonight' : '';
    text = `${person}\u00a0didn’t get enough\u00a0rest${advice}. `;
  }
  const meditated = durationFormat(mindfulness?.duration);
  return meditated ? `${text}${person}\u00a0meditated for ${meditated.replace(' ', '\u00a0')}.` : text;
}
