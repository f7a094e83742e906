import { type Dictionary, dictionary } from '@/core/dictionary';
import { oldestFirst, Timeline } from '@/core/tarrow/Timeline';
import { type DayRangeEntry, TextUtils } from '@/core/text/TextUtils';
import { type DateTime, fromUnix, now, parseDay } from '@/core/time';
import type { XFeedItem } from './records';

export interface ChatDay {
  /** Both the day key. */
  key: string;
  date: string;
  title: string;
  /** Oldest first. */
  data: XFeedItem[];
}

type Filed = XFeedItem & { id: string };

/** Coaches write ahead of time. What is further off than this is not shown yet. */
const AHEAD_MINUTES = 600;
const UNREAD_DAYS = 10;
/** Reading a chat takes a while, and what comes meanwhile is seen. */
const READING_SECONDS = 1000;

const BEGINNING = fromUnix(0);
const timeOf = ({ createdTime }: XFeedItem): DateTime => createdTime ?? BEGINNING;

/** On the member's clock. A meal names its day by its food, since here it may be another one already. */
const dayOf = ({ data, createdTime }: XFeedItem): string | undefined =>
  data?.date ?? data?.foodItems?.[0]?.date ?? createdTime?.dayKey();

function put(lists: Dictionary<Timeline<Filed>>, key: string, item: Filed): void {
  const list = lists[key] ?? new Timeline(timeOf);
  list.put(item);
  lists[key] = list;
}

/** The chats between members and their coaches: by the member whose chat it is, then by day. */
export class CoachChats {
  private days: Dictionary<Dictionary<Timeline<Filed>>> = dictionary();
  private answers: Dictionary<Timeline<Filed>> = dictionary();

  file(ownerId: string, items: readonly XFeedItem[] | undefined): void {
    const days = this.days[ownerId] ?? dictionary();
    this.days[ownerId] = days;
    for (const item of items ?? []) {
      if (!item?.id) continue;
      const filed = item as Filed;
      put(days, (item.createdTime ?? now()).dayKey(), filed);
      if (item.subjectId) put(this.answers, item.subjectId, filed);
    }
  }
  removeDeleted(ids: ReadonlySet<string>): void {
    const days = Object.values(this.days).flatMap((chat) => Object.values(chat));
    for (const list of [...days, ...Object.values(this.answers)]) list.keep(({ id }) => !ids.has(id));
  }
  /** For somebody who has chosen another coach. */
  forget(ownerId: string): void {
    const days = Object.values(this.days[ownerId] ?? {});
    this.removeDeleted(new Set(days.flatMap((day) => day.all().map(({ id }) => id))));
    delete this.days[ownerId];
  }
  /** The answers to single items stay. */
  forgetDays(): void {
    this.days = dictionary();
  }

  /** Newest first. */
  private ofDay(ownerId: string, date: string): Filed[] {
    return this.days[ownerId]?.[date]?.newestFirst() ?? [];
  }
  answersTo(subjectId: string): XFeedItem[] {
    return this.answers[subjectId]?.newestFirst() ?? [];
  }
  firstOfType(ownerId: string, date: string, type: string): XFeedItem | undefined {
    const day = parseDay(date);
    const around = day ? [day.add(1, 'day'), day, day.subtract(1, 'day')] : [];
    return around
      .flatMap((one) => this.ofDay(ownerId, one.dayKey()))
      .findLast((item) => item.type === type && dayOf(item) === date);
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
      const items = oldestFirst(this.ofDay(ownerId, date), timeOf);
      const data = date === today ? withoutLater(items) : items;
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

function withoutLater(items: XFeedItem[]): XFeedItem[] {
  const limit = now().add(AHEAD_MINUTES, 'minutes');
  return items.filter((item) => {
    const later = timeOf(item).isAfter(limit);
    if (later) console.log('Not posting future item in feed yet', item.id);
    return !later;
  });
}
