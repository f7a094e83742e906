import { wrapDaysAgo } from './character';
import { type DayOutline, overlapDuration } from './outline';
import type { DayPlan, HourlyAppUse, Meditation, MoodCard } from './types';

/** Slugs of the app's own recordings, by the part of the day they are for. */
const morningRecordings = ['morning', 'gratitude', 'clear_mind', 'breathwork1', 'mantra'];
const eveningRecordings = ['sleep', 'bodyscan_1', 'stress', 'box1', 'sleep3'];

/**
 * Whether the person meditates and records their mood on this day for certain, and not by chance. `eventful` people do so
 * from 13 days before `referenceDay` on, except on the `short` sample day.
 */
const isInStreak = ({ who, ago, events }: DayOutline): boolean => who.eventful && ago <= 13 && events.story !== 'short';

export function meditationsOf(outline: DayOutline): Meditation[] {
  const { wake, bed, time, id, luck, events, ago } = outline;
  const chance = luck('meditation');
  const calm = { full: 1, work: 0.5, weekend: 0.45, trip: 0.2, cold: 0.4, short: 0, gap: 0 }[events.story];
  if (!chance.chance(calm) && !isInStreak(outline)) return [];
  // From `referenceDay` on, people in a streak meditate in the morning, so that the streak soon includes the current day.
  const early = chance.chance(0.6) || (isInStreak(outline) && ago <= 0);
  const start = time(early ? wake + 0.08 : Math.min(bed - 0.5, 23.8));
  const source = chance.pick(early ? morningRecordings : eveningRecordings);
  const minutes = events.story === 'full' ? 10 : chance.whole(6, 11);
  const otherApp = events.story !== 'full' && wrapDaysAgo(ago % 6, 6) === 4;
  return [{ id: id('meditation'), start, end: start + minutes * 60_000, source: otherApp ? 'Oak' : source, otherApp }];
}

/** The cards of the mood survey, with the probability of a yes on a bad and on a good day. */
const cards: Record<string, [bad: number, good: number]> = {
  Happy: [0.25, 0.95],
  Amused: [0.2, 0.7],
  Energized: [0.1, 0.85],
  Friendly: [0.4, 0.9],
  Peaceful: [0.3, 0.85],
  Tired: [0.85, 0.2],
  Sad: [0.35, 0.03],
  Angry: [0.25, 0.03],
  Nervous: [0.5, 0.1],
};

export function moodsOf(outline: DayOutline, { night, workouts }: Pick<DayPlan, 'night' | 'workouts'>): MoodCard[] {
  const { wake, time, id, luck, events, ago } = outline;
  const chance = luck('mood');
  const answers = { full: 1, work: 0.7, weekend: 0.6, trip: 0.5, cold: 0.8, short: 0, gap: 0 }[events.story];
  if (!chance.chance(answers) && !isInStreak(outline)) return [];
  const rested = ((night?.score ?? 70) - 55) / 45;
  const usual = { full: 0.6, cold: 0.05, trip: 0.65 }[events.story as string] ?? 0.45;
  const mood = usual + 0.3 * rested + (workouts.length ? 0.15 : 0);
  const evening = chance.whole(19, 20);
  const usualHour = events.story === 'full' ? evening : luck('mood hour').pick([Math.ceil(wake), 13, evening, evening]);
  let at = time((isInStreak(outline) && ago <= 0 ? Math.ceil(wake) : usualHour) + chance.between(0.05, 0.8));
  return chance.some(Object.entries(cards), 5).map(([trait, [bad, good]], i) => {
    const decided = chance.whole(650, 4200);
    at += decided;
    const likely = bad + (good - bad) * Math.min(1, Math.max(0, mood));
    const yes = events.story === 'full' ? likely > 0.5 : chance.chance(likely);
    return { id: id('mood', i), time: at, trait, yes, decided, velocity: chance.between(0.4, 3.2) * (yes ? 1 : -1) };
  });
}

/** Apps and websites, each with its productivity from -2 to 2, and its share of an hour at work. */
const work = [
  ['Design Studio', 2, 0.34],
  ['Documents', 2, 0.2],
  ['Email', 1, 0.14],
  ['Video Calls', 1, 0.12],
  ['Spreadsheets', 2, 0.08],
] as const;
const leisure = [
  ['News', -1, 0.06],
  ['Video Streaming', -2, 0.1],
  ['Social Feed', -2, 0.05],
  ['Online Shopping', -1, 0.04],
] as const;

export function hourlyAppUseOf(
  { time, id, luck, events, who }: DayOutline,
  { stays }: Pick<DayPlan, 'stays'>,
): HourlyAppUse[] {
  const chance = luck('apps');
  if (!['full', 'work', 'weekend'].includes(events.story)) return [];
  // Only three productive and two unproductive apps a day, so that the day's summary stays short.
  const tools = [work[0], ...chance.some(work.slice(1), 2)];
  const pastimes = chance.some(leisure, 2);
  const hours = events.story === 'weekend' ? [10, 20, 21] : [8, 9, 10, 11, 12, 13, 14, 15, 16, 17, 20, 21];
  return hours.flatMap((hour) => {
    const slot = { start: time(hour), end: time(hour + 1) };
    const atWork = stays.some((stay) => stay.place === who.office && overlapDuration(slot, stay) > 1_800_000);
    const atHome = stays.some((stay) => stay.place === who.home && overlapDuration(slot, stay) > 1_800_000);
    const used = atWork
      ? [...tools, ...(chance.chance(0.4) ? pastimes.slice(0, 1) : [])]
      : atHome && hour > 8
        ? pastimes
        : [];
    return used.map(([activity, productivity, share]) => ({
      id: id(activity, hour),
      start: slot.start,
      activity,
      productivity,
      seconds: Math.round(3600 * share * (atWork ? 1 : 3.2) * chance.between(0.6, 1.5)),
    }));
  });
}
