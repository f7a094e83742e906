import { hasHistory, progressOn } from '../academy/progress';
import type { Person } from '../account/person';
import type { Backend } from '../backend';
import { foodOn } from '../food/records';
import { addDays, type Day, daysFrom, daysUntil, dice, idOf, repeats, utc } from '../life';
import { activityOn } from './activity';
import { coachAt } from './clients';
import { type ChatItem, conversation, feedbackOn, welcome } from './conversation';
import { type Insight, insightsOf } from './insights';
import { plateOf } from './plates';

/** The member of the support team who answers here. */
const SUPPORT = 'd23f0824-128b-4f33-8c5c-7fd0a6a3a450';

/**
 * On which days the coach says something about the lunch: so many before the one from which the member's life is told,
 * and then two in every week.
 */
const COMMENTED = [2, 5, 11, 23];

/** What has been written to and about a member on a day, without what they did. */
function wordsOn(backend: Backend, owner: Person, day: Day, insights: readonly Insight[], origin: string): ChatItem[] {
  const { life } = owner;
  const ago = daysUntil(day, life.referenceDay);
  const joined = Date.parse(owner.user.created_time);
  const item = (type: string, author: string, time: number, message: string, data?: object): ChatItem => ({
    id: idOf(utc(time).slice(0, 10), owner.id, type, time, message),
    author_id: author,
    type,
    message,
    created_time: utc(time),
    data,
  });
  const items: ChatItem[] = [];
  if (day === life.dayAt(joined))
    items.push(item('support_message', SUPPORT, joined + 60_000, welcome(owner.user.first_name)));
  for (const { type, message, time } of progressOn(owner, day)) items.push(item(type, owner.id, time, message));
  const coach = coachAt(backend, owner, life.at(day, 24));
  // The long conversation is that of the person who has lived through what it is about.
  if (coach && hasHistory(owner)) {
    const authors = { member: owner.id, coach: coach.id, support: SUPPORT };
    for (const { by, hour, text, type, video, asked } of conversation.filter((line) => line.ago === ago)) {
      const time = life.at(day, hour);
      const data = asked ? { attribute: { title: asked, value: text, created_time: utc(time) } } : undefined;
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

/** What a coach had said about a day's lunch when its food changed. */
const keptOn = ({ written }: Backend, owner: Person, day: Day): ChatItem[] => written.recordsOn(owner, 'said', day, []);

/** The coach's word on a meal answers the item with which the meal stands in the chat. */
function commentsOn(backend: Backend, owner: Person, day: Day, items: ChatItem[], origin: string): ChatItem[] {
  const kept = keptOn(backend, owner, day);
  if (kept.length) return kept;
  const lunch = items.find(({ type }) => type === 'lunch');
  if (!lunch || !COMMENTED.includes(repeats(daysUntil(day, owner.life.referenceDay), 7))) return [];
  const food = foodOn(backend, owner, day, origin).filter(({ meal, analyzed_by }) => meal === 'lunch' && analyzed_by);
  const added = food.map(({ created_time }) => Date.parse(created_time) + 900_000);
  const time = Math.max(owner.life.at(day, 16.3), ...added);
  const coach = coachAt(backend, owner, time);
  if (!coach || !food.some(({ calories }) => calories)) return [];
  const stars = food.find(({ rating }) => rating)?.rating;
  return [
    {
      id: idOf(day, owner.id, 'feedback'),
      author_id: coach.id,
      type: 'food_feedback',
      message: feedbackOn(plateOf(food).score, Number(stars) || undefined, dice(day, 'feedback')),
      subject_id: lunch.id,
      created_time: utc(time),
    },
  ];
}

/** Before a day's food changes: what was said about it stays as it was said. */
export function preserveComments(backend: Backend, owner: Person, day: Day): void {
  if (keptOn(backend, owner, day).length) return;
  for (const comment of commentsOn(backend, owner, day, activityOn(backend, owner, day, '', new Set()), ''))
    if (Date.parse(comment.created_time) <= backend.now()) backend.written.addDerived(owner, 'said', day, comment);
}

/** The items of a day up to now, with what was added, in order. */
const standing = ({ written, now }: Backend, owner: Person, day: Day, items: ChatItem[]): ChatItem[] =>
  written
    .recordsOn(owner, 'chat', day, items)
    .filter(({ created_time }) => Date.parse(created_time) <= now())
    .sort((a, b) => Date.parse(a.created_time) - Date.parse(b.created_time));

/** What people have written about meals since a day: often long after it. */
const writtenCommentsSince = (backend: Backend, owner: Person, day: Day): ChatItem[] =>
  daysFrom(day, owner.life.today())
    .flatMap((one) => [...standing(backend, owner, one, []), ...keptOn(backend, owner, one)])
    .filter(({ type }) => type === 'food_feedback');

/** The chat over some days: who wrote what, and what the member did. */
export function chatOver(backend: Backend, owner: Person, days: readonly Day[], origin: string): ChatItem[] {
  const insights = insightsOf(backend, owner);
  const comments = days[0] ? writtenCommentsSince(backend, owner, days[0]) : [];
  const commented = new Set(comments.map(({ subject_id }) => subject_id));
  const during = days.flatMap((day) => {
    const activity = activityOn(backend, owner, day, origin, commented);
    const items = [
      ...activity,
      ...wordsOn(backend, owner, day, insights, origin),
      ...commentsOn(backend, owner, day, activity, origin),
    ];
    return standing(backend, owner, day, items);
  });
  // A meal asks only for the days around it, and wants to know what was said about it since.
  const shown = new Set<string | undefined>(during.map(({ id }) => id));
  return [...during, ...comments.filter(({ id, subject_id }) => shown.has(subject_id) && !shown.has(id))];
}

/** What was written within the last year, for a chat that is opened after a long time. */
export function messagesOf(backend: Backend, owner: Person, origin: string): ChatItem[] {
  const today = owner.life.today();
  const insights = insightsOf(backend, owner);
  return daysFrom(addDays(today, -365), today).flatMap((day) =>
    standing(backend, owner, day, wordsOn(backend, owner, day, insights, origin)),
  );
}
