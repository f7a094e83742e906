import { academyEventsOn, hasAcademyHistory } from '../academy/progress';
import type { Person } from '../account/person';
import type { Backend } from '../backend';
import { foodOn } from '../food/records';
import { addDays, type Day, daysFrom, daysUntil, formatUtc, seededId, seededRandom, wrapDaysAgo } from '../life';
import { activityChatItems } from './activity';
import { coachOfMemberAt } from './clients';
import { type ChatItem, mealFeedback, sampleConversation, welcomeMessage } from './conversation';
import { type Insight, insightsOf } from './insights';
import { scoreMeal } from './mealScores';

/** The id of the support team's member who writes the support messages. */
const SUPPORT = 'd23f0824-128b-4f33-8c5c-7fd0a6a3a450';

/**
 * The days on which the coach comments on the lunch, counted back from `referenceDay`. After `referenceDay`, the coach
 * comments on two lunches a week.
 */
const COMMENTED = [2, 5, 11, 23];

/**
 * Returns a day's generated messages, academy progress and insights. The member's meals, workouts and other activity come
 * from `activityChatItems`.
 */
function messagesOn(
  backend: Backend,
  owner: Person,
  day: Day,
  insights: readonly Insight[],
  origin: string,
): ChatItem[] {
  const { life } = owner;
  const ago = daysUntil(day, life.referenceDay);
  const joined = Date.parse(owner.user.created_time);
  const item = (type: string, author: string, time: number, message: string, data?: object): ChatItem => ({
    id: seededId(formatUtc(time).slice(0, 10), owner.id, type, time, message),
    author_id: author,
    type,
    message,
    created_time: formatUtc(time),
    data,
  });
  const items: ChatItem[] = [];
  if (day === life.dayAt(joined))
    items.push(item('support_message', SUPPORT, joined + 60_000, welcomeMessage(owner.user.first_name)));
  for (const { type, message, time } of academyEventsOn(owner, day)) items.push(item(type, owner.id, time, message));
  const coach = coachOfMemberAt(backend, owner, life.at(day, 24));
  // The long conversation refers to the sample person's history, so other members don't get it.
  if (coach && hasAcademyHistory(owner)) {
    const authors = { member: owner.id, coach: coach.id, support: SUPPORT };
    for (const { by, hour, text, type, video, asked } of sampleConversation.filter((line) => line.ago === ago)) {
      const time = life.at(day, hour);
      const data = asked ? { attribute: { title: asked, value: text, created_time: formatUtc(time) } } : undefined;
      const said = item(type ?? (by === 'support' ? 'support_message' : 'message'), authors[by], time, text, data);
      items.push({ ...said, message: text.replace('~/', origin), video_link: video });
    }
    if (ago === 89) items.push(item('coach_select', owner.id, life.at(day, 9), coach.id));
    for (const insight of insights)
      if (life.dayAt(Date.parse(insight.created_time)) === day)
        items.push(
          item('insight', insight.creator_user_id, Date.parse(insight.created_time), insight.title, { insight }),
        );
  }
  return items;
}

/**
 * Returns the saved comments of the coach on a day's lunch. Comments are generated from the food, and are only saved when
 * the food of that day is about to change.
 */
const savedCommentsOn = ({ written }: Backend, owner: Person, day: Day): ChatItem[] =>
  written.recordsOn(owner, 'said', day, []);

/** The coach's comment on a day's lunch. It refers to the chat item of that meal. */
function commentsOn(backend: Backend, owner: Person, day: Day, items: ChatItem[], origin: string): ChatItem[] {
  const kept = savedCommentsOn(backend, owner, day);
  if (kept.length) return kept;
  const lunch = items.find(({ type }) => type === 'lunch');
  if (!lunch || !COMMENTED.includes(wrapDaysAgo(daysUntil(day, owner.life.referenceDay), 7))) return [];
  const food = foodOn(backend, owner, day, origin).filter(({ meal, analyzed_by }) => meal === 'lunch' && analyzed_by);
  const added = food.map(({ created_time }) => Date.parse(created_time) + 900_000);
  const time = Math.max(owner.life.at(day, 16.3), ...added);
  const coach = coachOfMemberAt(backend, owner, time);
  if (!coach || !food.some(({ calories }) => calories)) return [];
  const stars = food.find(({ rating }) => rating)?.rating;
  return [
    {
      id: seededId(day, owner.id, 'feedback'),
      author_id: coach.id,
      type: 'food_feedback',
      message: mealFeedback(scoreMeal(food).score, Number(stars) || undefined, seededRandom(day, 'feedback')),
      subject_id: lunch.id,
      created_time: formatUtc(time),
    },
  ];
}

/**
 * Saves the coach's comments on a day's lunch. Call it before the food of that day changes: the comments are generated from
 * the food, so they would change, too.
 */
export function saveLunchComments(backend: Backend, owner: Person, day: Day): void {
  if (savedCommentsOn(backend, owner, day).length) return;
  for (const comment of commentsOn(backend, owner, day, activityChatItems(backend, owner, day, '', new Set()), ''))
    if (Date.parse(comment.created_time) <= backend.now()) backend.written.addDerived(owner, 'said', day, comment);
}

/** Returns a day's chat items in order: those in `items` and those that users added, without any in the future. */
const itemsUntilNow = ({ written, now }: Backend, owner: Person, day: Day, items: ChatItem[]): ChatItem[] =>
  written
    .recordsOn(owner, 'chat', day, items)
    .filter(({ created_time }) => Date.parse(created_time) <= now())
    .sort((a, b) => Date.parse(a.created_time) - Date.parse(b.created_time));

/** Returns the comments on meals that were written on `day` or later. Many are written long after the meal. */
const writtenCommentsSince = (backend: Backend, owner: Person, day: Day): ChatItem[] =>
  daysFrom(day, owner.life.today())
    .flatMap((one) => [...itemsUntilNow(backend, owner, one, []), ...savedCommentsOn(backend, owner, one)])
    .filter(({ type }) => type === 'food_feedback');

/** The chat of some days: messages, and the member's activity. */
export function chatOfDays(backend: Backend, owner: Person, days: readonly Day[], origin: string): ChatItem[] {
  const insights = insightsOf(backend, owner);
  const comments = days[0] ? writtenCommentsSince(backend, owner, days[0]) : [];
  const commented = new Set(comments.map(({ subject_id }) => subject_id));
  const during = days.flatMap((day) => {
    const activity = activityChatItems(backend, owner, day, origin, commented);
    const items = [
      ...activity,
      ...messagesOn(backend, owner, day, insights, origin),
      ...commentsOn(backend, owner, day, activity, origin),
    ];
    return itemsUntilNow(backend, owner, day, items);
  });
  // The meal screen loads only the chat items of the days around the meal. A comment may have been written weeks later, so
  // all comments on the meals of these days are added here.
  const shown = new Set<string | undefined>(during.map(({ id }) => id));
  return [...during, ...comments.filter(({ id, subject_id }) => shown.has(subject_id) && !shown.has(id))];
}

/** The messages of the last year, for a chat that has not been opened for a long time. */
export function messagesOfLastYear(backend: Backend, owner: Person, origin: string): ChatItem[] {
  const today = owner.life.today();
  const insights = insightsOf(backend, owner);
  return daysFrom(addDays(today, -365), today).flatMap((day) =>
    itemsUntilNow(backend, owner, day, messagesOn(backend, owner, day, insights, origin)),
  );
}
