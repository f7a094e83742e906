import { createDictionary } from '@/core/dictionary';
import { InsightStore } from '@/core/insights/InsightStore';
import type { XFeedItem } from '@/core/insights/records';
import { TextUtils } from '@/core/text/TextUtils';
import { type DateTime, now, parseDay } from '@/core/time';
import { UserStore } from '@/core/user/UserStore';
import type { ChatItem } from '../rows/describe';
import type { ChatTab } from './people';

export interface DayEntry {
  id: string;
  day: DateTime;
  title: string;
}

export type Entry = DayEntry | ChatItem;

const HISTORY_LENGTH = 64;
/** A pending message is compared with this many of the newest entries, to find out whether it is stored. */
const NEWEST = 5;

const inBothTabs = ['coach_select', 'data_review_request'];
const historyHiddenTypes = ['consult_start', 'consult_question', 'goal'];
const TAB_TYPES = {
  support: new Set(['support_message', 'finished_chapter', ...historyHiddenTypes, ...inBothTabs]),
  coach: new Set(['message', 'question', 'answer', 'video', 'image', 'insight', ...inBothTabs]),
};

export function isEntryInTab(entry: Entry, tab: ChatTab, coachId: string): boolean {
  if ('day' in entry) return tab === 'everything';
  const type = entry.type ?? '';
  if (tab === 'everything') return !historyHiddenTypes.includes(type);
  if (type === 'food_feedback') return (entry.authorId === coachId) === (tab === 'coach');
  return TAB_TYPES[tab].has(type);
}

export const limitEntries = <T>(entries: T[], tab: ChatTab): T[] =>
  tab === 'everything' ? entries.slice(0, HISTORY_LENGTH) : entries;

/**
 * Returns only the texts that a row shows. The academy's own records refer to each other in a circle, so they don't belong
 * in a state that is compared deeply.
 */
function academyCard({ type, message }: XFeedItem): ChatItem['academy'] {
  if (!message) return undefined;
  if (type === 'finished_chapter') {
    const { icon, longTitle, subtitle } = UserStore.getChapterInfo(message);
    return { icon, title: longTitle, text: subtitle };
  }
  if ((type !== 'did_insight' && type !== 'finished_insight') || !message.startsWith('roadmap,')) return undefined;
  const [, slug, number = ''] = message.split(',');
  const { title, recommendation, chapterInfo } = UserStore.getChapterInsight(slug, Number.parseInt(number, 10));
  return { icon: chapterInfo?.icon, title, text: recommendation, chapter: chapterInfo?.longTitle };
}

/**
 * Returns what a tab shows, newest first: the entries by id, and their order separately. In a single array, every row would
 * count as changed when a message arrives, because arrays are compared by index.
 */
export function buildFeed(ownerId: string, daysBack: number, tab: ChatTab, coachId: string) {
  const days = TextUtils.getDayRange(now().subtract(daysBack, 'days'), now().add(1, 'day'));
  const listItems = InsightStore.getFeedItemsByDays(ownerId, days)
    .flatMap(({ date, title, data }): Entry[] => [
      { id: date, day: parseDay(date) ?? now(), title },
      ...data.map((item) => ({ ...item, id: item.id ?? '' })),
    ])
    .reverse();
  const items = listItems.filter((entry): entry is ChatItem => !('day' in entry));
  const feedItemsById = new Map(items.map((item) => [item.id, item]));

  const shown = limitEntries(
    listItems.filter((entry) => isEntryInTab(entry, tab, coachId)),
    tab,
  );
  const entries = createDictionary<Entry>();
  for (const entry of shown)
    entries[entry.id] =
      'day' in entry
        ? entry
        : { ...entry, academy: academyCard(entry), subject: feedItemsById.get(entry.subjectId ?? '') };
  return {
    entries,
    order: shown.map(({ id }) => id),
    newest: items
      .slice(0, NEWEST)
      .map(({ id, authorId, message, createdTime }) => ({ id, authorId, message, createdTime })),
  };
}

export type Feed = ReturnType<typeof buildFeed>;
