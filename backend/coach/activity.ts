import type { Person } from '../account/person';
import type { Backend } from '../backend';
import { dayRecords } from '../days/records';
import { sportsOn } from '../days/sports';
import { foodOn } from '../food/records';
import { type Day, daysUntil, formatUtc, seededId, seededRandom } from '../life';
import { DayFacts } from '../measures';
import { type ChatItem, sampleJournalOf } from './conversation';

const UNNAMED_MEAL_AGO = 4;

/**
 * Returns what a member did on a day, as chat items for their coach. `commented` contains the ids of meals with comments.
 * Such a meal is returned even if all of its food was deleted.
 */
export function activityChatItems(
  backend: Backend,
  owner: Person,
  day: Day,
  origin: string,
  commented: ReadonlySet<string | undefined>,
): ChatItem[] {
  const { life } = owner;
  const plan = life.planOf(day);
  const records = dayRecords(backend, owner, day);
  const item = (type: string, time: string, data?: object, message = ''): ChatItem => ({
    // The id contains the day in UTC, not in the member's time zone: otherwise the id would change after a flight, and the
    // app would take the item for another one.
    id: seededId(time.slice(0, 10), owner.id, 'chat', type, time),
    author_id: owner.id,
    type,
    message,
    created_time: time,
    data,
  });

  const food = foodOn(backend, owner, day, origin);
  const midnight = formatUtc(life.at(day, 0));
  const lastSecond = formatUtc(life.at(day, 24) - 1000);
  /**
   * A time after midnight becomes the last second of the day, because the chat lists a late dinner or workout under the day
   * to which it belongs.
   */
  const onThisDay = (time: string) => (time < lastSecond ? time : lastSecond);
  const meals = ['breakfast', 'lunch', 'dinner'].flatMap((meal) => {
    // Leaves out the nutrients, which the food's own record contains.
    const items = food.filter((one) => one.meal === meal).map(({ nutrients, ...one }) => one);
    const last = items.at(-1);
    // Comments refer to this id, so it must not depend on the meal's food.
    const id = seededId(day, owner.id, 'chat', meal);
    // Earlier versions of the app stored food without the name of its meal. One dinner in the sample data has this form,
    // unless it has comments, which need the name.
    const isUnnamed = meal === 'dinner' && daysUntil(day, life.referenceDay) === UNNAMED_MEAL_AGO && !commented.has(id);
    const type = isUnnamed ? 'food' : meal;
    if (!last && !commented.has(id) && !plan.meals.some((one) => one.meal === meal)) return [];
    const { time, created_time } = last ?? { time: midnight, created_time: midnight };
    // Food may have a time in the future. The meal then gets the time at which the food was added.
    const isEarly = created_time < time && life.dayAt(Date.parse(created_time)) === day;
    const stands = onThisDay(isEarly ? created_time : time);
    return [{ ...item(type, stands, { date: day, food_items: items }), id }];
  });
  const done = (type: string, end: string, data: object) => ({
    ...item(type, end, data),
    created_time: onThisDay(end),
  });
  const sports = (['run', 'bike', 'workout'] as const).flatMap((kind) =>
    sportsOn(backend, owner, day, kind).map((sport) => done(kind, sport.end_time, { [kind]: sport })),
  );
  const sessions = records.sessions().map((meditation) => {
    const duration = (Date.parse(meditation.end_time) - Date.parse(meditation.start_time)) / 1000;
    return done('meditation', meditation.end_time, { meditation: { ...meditation, duration } });
  });
  const survey = new DayFacts(backend, owner, day).mood;
  const mood = survey
    ? [item('mood', formatUtc(survey.time), { mood: { ...survey, time: formatUtc(survey.time) } })]
    : [];

  const chance = seededRandom(owner.id, day, 'habits');
  const habits = owner.attributes.filter(({ slug, value }) => /^habit\d$/.test(slug) && value);
  const often = { full: 1, work: 0.75, weekend: 0.6, trip: 0.25, cold: 0.2, short: 0, gap: 0 }[plan.story];
  // Sample entries of habits end before `referenceDay`, so that from then on users can log the habits themselves.
  const repeated = habits
    .filter((_, i) => chance.chance(plan.story === 'full' && i ? 0 : often) && day < life.referenceDay)
    .map(({ slug, title }, i) => item(slug, formatUtc(life.at(day, 8.5 + i * 5)), undefined, title));
  const notes = sampleJournalOf(plan.story, chance).map((note, i) =>
    item('journal', formatUtc(life.at(day, 13.2 + i * 8)), undefined, note),
  );
  return [...meals, ...sports, ...sessions, ...mood, ...repeated, ...(habits.length ? notes : [])];
}
