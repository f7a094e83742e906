/*
 * Collects what the life tab shows into one plain object, read from four stores for a given user.
 * buildLifeState first works out the habits and then hands them, with the feed, academy and quiz
 * data, to buildCardsStack, of which it keeps the first card. Nothing is cached here, so each call
 * reflects the stores at that moment.
 */
import { FeedStore } from '@/core/feed/FeedStore';
import { InsightStore } from '@/core/insights/InsightStore';
import { MoodStore } from '@/core/mood/MoodStore';
import { now } from '@/core/time';
import { UserStore } from '@/core/user/UserStore';
import { type CardKind, type CardOf, isCardOfKind, withoutMissing } from '../cards/records';
import { type ActionCard, buildCardsStack, type DailyHabit } from './actionCards';

/**
 * These are the stores that buildLifeState reads, directly or through its helpers, so a read from
 * another store belongs here too.
 */
export const LIFE_STORES = [UserStore, MoodStore, InsightStore, FeedStore];

const HABITS = ['habit1', 'habit2', 'habit3'];

/**
 * Checks the card against its kind, so callers get a type that fits the slug, or undefined.
 */
function latestCard<K extends CardKind>(slug: K): CardOf<K> | undefined {
  const card = FeedStore.getLatestCardBySlug(slug);
  return card && isCardOfKind(card, slug) ? card : undefined;
}

/**
 * Returns the user's habits. Checking in a habit posts a note to the coach chat, so a habit is done if today's chat has its
 * note.
 */
function habitsToday(userId: string): DailyHabit[] {
  const attributes = UserStore.getAttributesForUser(userId);
  const today = now().startOf('day');
  const [chat] = InsightStore.getFeedItemsByDays(userId, [{ date: today.dayKey(), moment: today }]);
  // flatMap lets a habit without a title drop out by returning an empty array. `done` looks at the
  // last note of that type and needs it to have an id.
  return HABITS.flatMap((slug) => {
    const title = attributes[slug]?.title;
    return title ? [{ slug, title, done: Boolean(chat?.data.findLast(({ type }) => type === slug)?.id) }] : [];
  });
}

export function buildLifeState(userId: string) {
  const attributes = UserStore.getAttributesForUser(userId);
  const currentChapterName = attributes.roadmap_chapter?.value;
  const habits = habitsToday(userId);
  const topCard: ActionCard | undefined = buildCardsStack({
    latestCard,
    habits,
    academy: UserStore.getAcademy(userId),
    currentChapter: currentChapterName ? UserStore.getChapterInfo(currentChapterName, userId) : {},
    quizTaken: Boolean(attributes.longevity_quiz),
  }).at(0);
  // An empty stack leaves `topCard` undefined. The stack sees each titled habit, while the
  // returned list stays empty unless at least one habit has a value. For the mood, `||` makes a
  // latest value of 0 fall through to the first entry of the past 30 days.
  return {
    attributesLoaded: UserStore.hasAttributesOf(userId),
    goal: attributes.x_goal?.value,
    currentChapterName,
    topCard,
    habits: HABITS.some((slug) => attributes[slug]?.value) ? habits : [],
    mood: FeedStore.getLatest().mood || MoodStore.getMoodForDaysBetween(now().subtract(30, 'days'), now())[0]?.total,
    meditation: latestCard('daily_meditation')?.data,
    leaderboard: withoutMissing(latestCard('leaderboard_friends')?.data),
  };
}

export type LifeState = ReturnType<typeof buildLifeState>;
