import { createDictionary, type Dictionary } from '@/core/dictionary';
import { oldestFirst, Timeline } from '@/core/tarrow/Timeline';
import { type DayRangeEntry, TextUtils } from '@/core/text/TextUtils';
import { type DateTime, fromUnix, now, parseDay } from '@/core/time';
import type { XFeedItem } from './records';

export interface ChatDay {
  /** `key` and `date` are both the day key. */
  key: string;
  date: string;
  title: string;
  /** Oldest first. */
  data: XFeedItem[];
}

type StoredItem = XFeedItem & { id: string };

/**
 * Coaches write some messages in advance, with a future date. Messages that are dated further ahead than this are not shown
 * yet.
 */
const AHEAD_MINUTES = 600;
const UNREAD_DAYS = 10;
/**
 * Messages that arrive within this many seconds after the chat was opened count as read, because the user is probably still
 * reading.
 */
const READING_SECONDS = 1000;

const BEGINNING = fromUnix(0);
const timeOf = ({ createdTime }: XFeedItem): DateTime => createdTime ?? BEGINNING;

/**
 * Returns the day key of an item. For a meal, this is the date on which its owner ate it. `createdTime` may be on another
 * day, because the device may be in another time zone than the owner.
 */
const dayOf = ({ data, createdTime }: XFeedItem): string | undefined =>
  data?.date ?? data?.foodItems?.[0]?.date ?? createdTime?.dayKey();

function put(lists: Dictionary<Timeline<StoredItem>>, key: string, item: StoredItem): void {
  const list = lists[key] ?? new Timeline(timeOf);
  list.put(item);
  lists[key] = list;
}

/** The chats between users and their coaches: first by the id of the user, then by day. */
export class CoachChats {
  private days: Dictionary<Dictionary<Timeline<StoredItem>>> = createDictionary();
  private replies: Dictionary<Timeline<StoredItem>> = createDictionary();

  store(ownerId: string, items: readonly XFeedItem[] | undefined): void {
    const days = this.days[ownerId] ?? createDictionary();
    this.days[ownerId] = days;
    for (const item of items ?? []) {
      if (!item?.id) continue;
      const stored = item as StoredItem;
      put(days, (item.createdTime ?? now()).dayKey(), stored);
      if (item.subjectId) put(this.replies, item.subjectId, stored);
    }
  }
  removeDeleted(ids: ReadonlySet<string>): void {
    const days = Object.values(this.days).flatMap((chat) => Object.values(chat));
    for (const list of [...days, ...Object.values(this.replies)]) list.keep(({ id }) => !ids.has(id));
  }
  /** Removes the chat of a client who has chosen another coach. */
  forget(ownerId: string): void {
    const days = Object.values(this.days[ownerId] ?? {});
    this.removeDeleted(new Set(days.flatMap((day) => day.all().map(({ id }) => id))));
    delete this.days[ownerId];
  }
  /** Removes the chats, but keeps the replies to single items. */
  forgetDays(): void {
    this.days = createDictionary();
  }

  /** Oldest first. */
  private ofDay(ownerId: string, date: string): readonly StoredItem[] {
    return this.days[ownerId]?.[date]?.oldestFirst() ?? [];
  }
  repliesTo(subjectId: string): XFeedItem[] {
    return this.replies[subjectId]?.newestFirst() ?? [];
  }
  firstOfType(ownerId: string, date: string, type: string): XFeedItem | undefined {
    const day = parseDay(date);
    const around = day ? [day.subtract(1, 'day'), day, day.add(1, 'day')] : [];
    return around
      .flatMap((one) => this.ofDay(ownerId, one.dayKey()))
      .find((item) => item.type === type && dayOf(item) === date);
  }
  during(ownerId: string, days: readonly DayRangeEntry[]): XFeedItem[] {
    return oldestFirst(
      days.flatMap(({ date }) => this.ofDay(ownerId, date)),
      timeOf,
    );
  }

  byDays(ownerId: string, days: readonly DayRangeEntry[]): ChatDay[] {
    const today = now().dayKey();
    const yesterday = now().subtract(1, 'day').dayKey();
    const sections: ChatDay[] = [];
    for (const { date, moment } of days) {
      if (date > today) continue;
      const items = this.ofDay(ownerId, date);
      const data = date === today ? withoutLater(items) : [...items];
      if (!data.length) continue;
      const title = date === today ? 'Today' : date === yesterday ? 'Yesterday' : moment.format('dddd, MMMM D');
      sections.push({ key: date, date, title, data });
    }
    return sections;
  }

  countUnread(ownerId: string, lastSeen: number | string): number {
    const seen = Number.parseInt(String(lastSeen), 10);
    const present = now();
    const isUnread = ({ createdTime, authorId }: XFeedItem): boolean =>
      createdTime?.isBefore(present) === true &&
      createdTime.unix() - seen > READING_SECONDS &&
      Boolean(authorId) &&
      authorId !== ownerId;
    const days = TextUtils.getDayRange(present.subtract(UNREAD_DAYS, 'days'), present);
    return days.flatMap(({ date }) => this.ofDay(ownerId, date)).filter(isUnread).length;
  }
}

function withoutLater(items: readonly XFeedItem[]): XFeedItem[] {
  const limit = now().add(AHEAD_MINUTES, 'minutes');
  return items.filter((item) => {
    const later = timeOf(item).isAfter(limit);
    if (later) console.log('Not posting future item in feed yet', item.id);
    return !later;
  });
}
