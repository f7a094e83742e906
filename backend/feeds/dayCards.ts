/*
 * Builds the feed cards of one day from sleep, workouts, meals, meditations, mood, computer use
 * and places. dayCards calls each builder in the parts list with the same feed and day. A builder
 * returns an empty list when it has nothing to show, so the results can simply be joined. If any
 * card came out, a heading is put in front, and no card keeps a time after the last second of its
 * day.
 */
import { computerSummary } from '../days/computer';
import { dayRecords } from '../days/records';
import { sportsOn } from '../days/sports';
import { foodOn } from '../food/records';
import { type Day, daysUntil, formatUtc } from '../life';
import { DayFacts, formatDuration, formatMeasure } from '../measures';
import { travelsOn } from '../places/travels';
import { visitsOf } from '../places/visits';
import { nightOn, scoreOf } from '../sleep/nights';
import { type Card, card, dayName, type FeedContext } from './card';

function sleepCard({ backend, owner }: FeedContext, day: Day): Card[] {
  const { night, score } = nightOn(backend, owner, day);
  // A score of 0 still gives a card here, but a night without a duration or an end gives none.
  if (score === undefined || !night.duration || !night.end_time) return [];
  return [
    card('sleep', day, Date.parse(night.end_time), {
      title: `Slept ${formatDuration(night.duration)}`,
      interestingness: 4,
      sleep: { duration: night.duration, start_time: night.start_time, end_time: night.end_time },
      score: scoreOf(score, night),
    }),
  ];
}

/**
 * The first row whose threshold is reached wins, so the rows must run from high to low. A score of
 * 60 misses 75 and takes the row of 51.
 */
const readiness: readonly [from: number, title: string, subtitle: string][] = [
  [75, 'Ready for anything', 'You’re well rested. It’s a good day for a hard workout.'],
  [51, 'Take it a little easier', 'Keep moving, but save the hard workout for another day.'],
  [0, 'Your body needs a rest', 'A walk and an early night will do you more good than a workout.'],
];

/** Advice for the current day. Earlier days have no such card. */
function readinessCard({ backend, owner }: FeedContext, day: Day): Card[] {
  if (day !== owner.life.today()) return [];
  const { night, score } = nightOn(backend, owner, day);
  if (!score || !night.end_time) return [];
  const [, title, subtitle] = readiness.find(([from]) => score >= from) ?? [];
  return [card('readiness', day, Date.parse(night.end_time), { title, subtitle, data: { readiness: score } })];
}

/** The meals, each with the hour after which a card says that nothing was logged. */
const meals = [
  ['breakfast', 11],
  ['lunch', 15],
  ['dinner', 22],
] as const;

function mealCards({ backend, owner, origin }: FeedContext, day: Day): Card[] {
  const food = foodOn(backend, owner, day, origin);
  return meals.flatMap(([meal, hour]) => {
    const title = meal.replace(/^./, (letter) => letter.toUpperCase());
    const items = food.filter((item) => item.meal === meal).map(({ nutrients, ...item }) => item);
    const last = items.at(-1);
    const due = owner.life.at(day, hour);
    // A meal counts as missed once its hour has passed, but not if that hour was before the
    // account existed.
    const isMissed = due < owner.life.now() && due > Date.parse(owner.user.created_time);
    // The reminder also needs some other food on the day. At 16:00 with only breakfast logged,
    // lunch gets one, while dinner has to wait until 22:00.
    if (!last) return food.length && isMissed ? [card(meal, day, due, { title, subtitle: 'Nothing logged yet' })] : [];
    // Calories that are absent or not a number count as 0 instead of turning the sum into NaN.
    const calories = items.reduce((sum, item) => sum + (Number(item.calories) || 0), 0);
    return [
      card(meal, day, Date.parse(last.time), {
        title,
        // An item for which the user chose "Fasting" in the meal analysis is stored with one calorie.
        subtitle: calories > 1 ? `${Math.round(calories)} calories` : undefined,
        items,
      }),
    ];
  });
}

/**
 * The three types share the slug "workout", so item_id has to tell the cards of a day apart.
 */
const sportCards = ({ backend, owner }: FeedContext, day: Day): Card[] =>
  (['run', 'bike', 'workout'] as const).flatMap((type) =>
    sportsOn(backend, owner, day, type).map((sport) =>
      card('workout', day, Date.parse(sport.end_time), {
        item_id: sport.id,
        type,
        title: sport.name,
        interestingness: 3,
        data: { ...sport, type },
      }),
    ),
  );

const meditationCards = ({ backend, owner }: FeedContext, day: Day): Card[] =>
  dayRecords(backend, owner, day)
    .sessions()
    .map((meditation) => {
      // Both times are in milliseconds; the card gets the duration in seconds.
      const [start, end] = [Date.parse(meditation.start_time), Date.parse(meditation.end_time)];
      return card('meditation', day, end, {
        item_id: meditation.id,
        size: 'auto',
        data: { meditation, duration: (end - start) / 1000 },
      });
    });

function moodCard({ backend, owner }: FeedContext, day: Day): Card[] {
  const { mood } = new DayFacts(backend, owner, day);
  // The card needs the mood's time as a number, while its data carries the same time as text.
  return mood ? [card('mood_score', day, mood.time, { data: { mood: { ...mood, time: formatUtc(mood.time) } } })] : [];
}

function computerCard({ owner }: FeedContext, day: Day): Card[] {
  const computer = computerSummary(owner, day);
  if (!computer) return [];
  const { productive, unproductive, latest } = computer;
  // With 90 productive and 30 unproductive the share is 75%. The 1 replaces a sum of 0, so that no
  // time at all gives 0% and not NaN.
  const share = Math.round((100 * productive) / (productive + unproductive || 1));
  return [
    card('computer', day, Date.parse(latest), { title: `${share}% of your time was focused`, data: { computer } }),
  ];
}

function placesCard({ backend, owner, origin }: FeedContext, day: Day): Card[] {
  const visits = visitsOf(backend, owner, [day], origin);
  if (!visits.length) return [];
  // For an earlier day this is six minutes before midnight. For today it is the current time, so
  // the card doesn't lie in the future.
  const end = Math.min(owner.life.at(day, 23.9), owner.life.now());
  const travels = travelsOn(backend, owner, day).map(({ points, ...travel }) => travel);
  return [card('places_timeline', day, end, { interestingness: 6, data: visits, travels })];
}

/** The heading that separates a day from the next one. */
function separator({ owner }: FeedContext, day: Day): Card {
  const { life, user } = owner;
  const ago = daysUntil(day, life.today());
  const { stepCount } = life.planOf(day);
  const steps = formatMeasure({ unit: 'count', noun: 'steps' }, stepCount, user.display_preferences.units);
  // An earlier day's heading has the same last second to which dayCards limits late cards. The
  // interestingness of 0 then puts it before them, as lower values come first at equal times.
  return card('timestamp', day, Math.min(life.at(day, 24) - 1000, life.now()), {
    interestingness: 0,
    title: `${dayName(day, { weekday: 'long', month: 'long', day: 'numeric' })}${stepCount ? ` · ${steps}` : ''}`,
    subtitle: ago === 0 ? 'Today' : ago === 1 ? 'Yesterday' : `${ago} days ago`,
    press: 'daily',
  });
}

/**
 * The cards leave dayCards in this order and aren't sorted by time there. A new builder has to be
 * listed here to be called.
 */
const parts = [sleepCard, readinessCard, sportCards, mealCards, meditationCards, moodCard, computerCard, placesCard];

/** The cards of a day. Without any data there are none. */
export function dayCards(feed: FeedContext, day: Day): Card[] {
  const cards = parts.flatMap((part) => part(feed, day));
  if (!cards.length) return [];
  // Dinner and workouts can end after midnight. Their cards then get the last second of the day as their time. With the
  // real time, the app would list them above the heading of their day.
  const last = feed.owner.life.at(day, 24) - 1000;
  // A dinner logged at 00:30 the next day moves back to 23:59:59, while earlier times stay the
  // same.
  const within = (time: string) => formatUtc(Math.min(Date.parse(time), last));
  return [separator(feed, day), ...cards.map((one) => ({ ...one, time: within(one.time) }))];
}
