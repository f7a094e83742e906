import { isSkipped } from '../../src/core/tarrow/meals';
import { chapters } from '../academy/chapters';
import { experimentDays, experimentFor, experimentsOf } from '../academy/experiments';
import { currentInsight } from '../academy/progress';
import { latestScore } from '../coach/score';
import { dayRecords } from '../days/records';
import { endsFast, type Food, foodOn } from '../food/records';
import { addDays, type Day, daysFrom, daysUntil, seededRandom, weekdayOf } from '../life';
import { DayFacts, formatMeasure, scoreFactorsOf } from '../measures';
import { recordingMinutes } from '../media/sound';
import { type Card, card, type FeedContext, noonOf } from './card';

const todayAt = ({ owner: { life } }: FeedContext, hour: number): number =>
  Math.min(life.at(life.today(), hour), life.now());

/** How many days back the last food is searched, the same as in the food tab. */
const FASTING_REACH = 14;

/** The time since the last meal or, once something was eaten today, the length of the last fast. */
export function fastingCard(feed: FeedContext): Card[] {
  const { backend, owner, origin } = feed;
  const today = owner.life.today();
  const food = daysFrom(addDays(today, -FASTING_REACH), today)
    .flatMap((day) => foodOn(backend, owner, day, origin))
    .filter((item) => !isSkipped(item))
    .map(({ nutrients, ...item }) => item as Food)
    .sort((a, b) => Date.parse(a.time) - Date.parse(b.time));
  const counted = food.filter(endsFast);
  const latest = counted.at(-1);
  if (!latest) return [];
  const eaten = counted.filter(({ date }) => date === today);
  const foodBefore = counted.findLast(({ date }) => date < today);
  const finished = eaten.length > 0 && foodBefore !== undefined;
  return [
    card('fasting_card', today, todayAt(feed, 23), {
      interestingness: 2,
      data: {
        finished,
        latest_food: latest,
        food_before: finished ? foodBefore : undefined,
        fast_breaker: finished ? eaten[0] : undefined,
      },
    }),
    ...(eaten.length > 1
      ? [
          card('eating_window', today, Date.parse(latest.time), {
            title: 'Your eating window',
            data: { items: food.filter(({ date }) => date === today) },
          }),
        ]
      : []),
  ];
}

/** For each day of the week, one of the app's recordings with its texts for the player. */
const recordings: readonly [id: string, title: string, subtitle: string, difficulty: string, text: string][] = [
  ['morning', 'Morning', 'Meditation', 'simple', 'Take a moment for yourself before the week takes over.'],
  ['box1', 'Box Breathing', 'Breathing', 'simple', 'In, hold, out, hold. Great before a meeting.'],
  ['stress', 'Managing Stress', 'Meditation', 'medium', 'Notice what’s weighing on you, and let some of it go.'],
  ['bodyscan_1', 'Body Scan', 'Meditation', 'medium', 'From head to toe: where are you holding tension?'],
  ['gratitude', 'Gratitude', 'Meditation', 'simple', 'Three things that went well, and the people who helped.'],
  ['breathwork4', 'Energizing', 'Breathwork', 'medium', 'Quick, deep breaths to wake you up. Sit down for this one.'],
  ['sleep', 'Bedtime', 'Meditation', 'simple', 'Because Sunday evening is still part of the weekend.'],
];

export function meditationCard(feed: FeedContext): Card[] {
  const { backend, owner } = feed;
  const { life } = owner;
  const today = life.today();
  const [meditation_id, title, subtitle, difficulty, description] =
    recordings[weekdayOf(today)] ?? seededRandom(today).pick(recordings);
  const minutes = recordingMinutes(meditation_id);
  const data = { meditation_id, title, subtitle, difficulty, duration: minutes * 60, description };
  const item = dayRecords(backend, owner, today)
    .sessions()
    .findLast(({ service, source }) => service === 'x' && source === meditation_id);
  return [
    card('daily_meditation', today, todayAt(feed, 6), {
      title: 'Meditation of the day',
      subtitle: `${minutes} minutes for yourself`,
      data: { ...data, item },
    }),
  ];
}

/** The days of a programme with what was logged on each. */
const strip = (feed: FeedContext, from: Day, count: number, logs: readonly { time: string }[]) =>
  daysFrom(from, addDays(from, count - 1)).map((day) => ({
    date: noonOf(feed.owner, day),
    logs: logs.filter(({ time }) => feed.owner.life.dayAt(Date.parse(time)) === day),
  }));

/**
 * Cards about the academy: the experiments of the last two months, the lesson ("insight") that the user is practising, and
 * a guide of the next chapter.
 */
export function programmeCards(feed: FeedContext): Card[] {
  const { backend, owner, origin } = feed;
  const { life } = owner;
  const today = life.today();
  const cards: Card[] = [];
  for (const experiment of experimentsOf(backend, owner)) {
    const end = Date.parse(experiment.end_time);
    if (end < life.now() - 60 * 86_400_000) continue;
    const in_progress = end > life.now();
    const full = experimentFor(backend, owner, experiment, origin);
    const { from } = experimentDays(owner, experiment);
    const time = in_progress ? todayAt(feed, 8) : end;
    cards.push(
      card('experiment', life.dayAt(time), time, {
        item_id: experiment.id,
        title: full.habit?.title,
        size: 'auto',
        data: { experiment: full, in_progress, days: strip(feed, from, 7, experiment.log_entries) },
      }),
    );
  }
  const insight = currentInsight(backend, owner);
  if (insight) {
    // The card shows seven days, from the first day of practice on. If the user has practised for more than a week, it
    // shows the last seven days.
    const begun = daysUntil(life.dayAt(Date.parse(insight.start_time)), today);
    const first = addDays(today, -Math.min(begun, 6));
    const logs = insight.completion_times.map((time) => ({ time }));
    cards.push(
      card('insight', today, todayAt(feed, 8), {
        title: insight.title,
        size: 'auto',
        data: { insight, days: strip(feed, first, 7, logs) },
      }),
    );
    const next = chapters[(chapters.findIndex(({ slug }) => slug === insight.chapter) + 1) % chapters.length];
    const [title, page, cover] = next?.guides[0] ?? [];
    if (next && title)
      cards.push(
        card('guide', today, todayAt(feed, 5), {
          title,
          subtitle: next.intro,
          only_show_once: true,
          data: {
            url: `${origin}${page?.slice(1)}?embedded=true&in_app=true`,
            photo: `${origin}media/images/academy/covers/${cover}`,
            chapter: next.slug,
          },
        }),
      );
  }
  return cards;
}

/** Days that the curve on the card covers. */
const WEIGHT_SPAN = 180;

/** The latest weight and how it has changed. */
export function weightCard(feed: FeedContext): Card[] {
  const { backend, owner } = feed;
  const today = owner.life.today();
  const { units } = owner.user.display_preferences;
  const days = daysFrom(addDays(today, -WEIGHT_SPAN), today).map((day) => new DayFacts(backend, owner, day));
  /** Returns only the first and the last value, because reading all of them would be slow. */
  const readings = (kind: 'pounds' | 'fatPercent') =>
    [days.find((one) => one[kind]), days.findLast((one) => one[kind])].flatMap((one) => {
      const value = one?.[kind];
      return one && value ? [{ day: one.day, value }] : [];
    });
  const [first, last] = readings('pounds');
  const [fatBefore, fat] = readings('fatPercent');
  const latest = last && dayRecords(backend, owner, last.day).weights().at(-1);
  if (!first || !latest) return [];
  const round = (value: number) => Math.round(value * 10) / 10;
  const span = daysUntil(first.day, last.day);
  return [
    card('latest_weight', last.day, Date.parse(latest.time), {
      title: 'Latest weight',
      only_show_once: true,
      data: {
        weight_string: formatMeasure({ unit: 'pounds' }, last.value, units),
        latest: { time: latest.time, pounds: last.value },
        // With a single weight there is no change.
        weight_delta: span
          ? { value: round(last.value - first.value), title: span === 1 ? '1 day' : `${span} days` }
          : undefined,
        bodyfat_delta: { value: round((fat?.value ?? 0) - (fatBefore?.value ?? 0)) },
        units,
      },
    }),
  ];
}

/** The factors of the health score that can have a card, with the card's title. */
const titles: Record<string, string> = {
  sleep_duration: 'Sleep',
  heart_resting: 'Resting heart rate',
  heart_hrv: 'Recovery',
  activity_steps: 'Activity',
  activity_workouts: 'Workouts',
  stress: 'Stress',
  mood_energy: 'Energy',
};

/** The part of the health score that has changed most within a week. */
export function scoreCard(feed: FeedContext): Card[] {
  const { backend, owner } = feed;
  const change = latestScore(backend, owner)
    ?.diffs.filter(({ category }) => Object.hasOwn(titles, category))
    .sort((a, b) => Math.abs(b.delta) - Math.abs(a.delta))[0];
  if (!change) return [];
  const today = owner.life.today();
  const points = daysFrom(addDays(today, -14), addDays(today, -1)).flatMap((date) => {
    const value = scoreFactorsOf(backend, owner, date)[change.category];
    return value === undefined ? [] : [{ date, value: Math.round(value) }];
  });
  return [
    card(`hscore_${change.category}`, today, todayAt(feed, 6.5), {
      type: 'hscore_diff',
      category: change.category,
      title: titles[change.category],
      subtitle: `${change.reason} than in the week before.`,
      data: { points, delta: change.delta },
    }),
  ];
}
