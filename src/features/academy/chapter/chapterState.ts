import type { Dictionary } from '@/core/dictionary';
import { InsightStore } from '@/core/insights/InsightStore';
import type { XFeedItem } from '@/core/insights/records';
import { type DayRangeEntry, TextUtils } from '@/core/text/TextUtils';
import { type DateTime, fromUnix, now } from '@/core/time';
import type { Attribute, ChapterGuide, ChapterInsight } from '@/core/user/records';
import { UserHelpers } from '@/core/user/UserHelpers';
import { UserStore } from '@/core/user/UserStore';
import { getGuidesRead } from '@/shared/guides';

const LONGEST_STRIP = 8;
const READ_DAYS = 90;

export interface PracticeDay extends DayRangeEntry {
  /**
   * The "did_insight" items of this day from the coach's chat. If there are any, the insight counts as done on this day.
   */
  items: XFeedItem[];
}

const isMark = ({ type }: XFeedItem) => type === 'did_insight';

/**
 * Returns the days of the strip that shows on which days the user has practised an insight. The strip begins with the day
 * on which the insight was started, and has the `daysToFinish` days that the insight requires. Once the last of these days
 * has begun, the strip grows, and always ends with tomorrow. Only its latest `LONGEST_STRIP` days are returned.
 *
 * For example, three days that begin on Monday end with Wednesday. From Wednesday on, the strip also shows the next day.
 */
function practiceDays(userId: string, started: DateTime, daysToFinish: number): PracticeDay[] {
  const first = started.startOf('day');
  const planned = first.add(Math.max(daysToFinish, 1) - 1, 'days');
  const last = planned.isBefore(now()) ? now().endOf('day').add(1, 'day') : planned;
  const days = TextUtils.getDayRange(first, last).slice(-LONGEST_STRIP);
  const marks = InsightStore.getAllFeedItems(userId, days).filter(
    (item) => isMark(item) && item.createdTime?.isAfter(started),
  );
  return days.map((day) => ({ ...day, items: marks.filter(({ createdTime }) => createdTime?.dayKey() === day.date) }));
}

/**
 * Returns the "did_insight" items of a chapter by the number of their insight. The text of such an item is
 * "roadmap,<chapter>,<number>".
 */
function completionsOf(chat: readonly XFeedItem[], slug: string): Map<string, XFeedItem[]> {
  const completions = new Map<string, XFeedItem[]>();
  for (const item of chat.filter(isMark)) {
    const [, chapter, number] = item.message?.split(',') ?? [];
    if (chapter === slug && number) completions.set(number, [...(completions.get(number) ?? []), item]);
  }
  return completions;
}

/**
 * Returns the attribute with the number of the current insight, or undefined if it still belongs to the previous chapter.
 * Starting a chapter stores first its slug and then the number, and the second write may have failed.
 */
function insightOf({ insight, roadmap_chapter: chapter }: Dictionary<Attribute>): Attribute | undefined {
  // Older versions of the app sent both requests at the same time, so the number may have been stored shortly before its
  // chapter. A difference of up to a minute is therefore ignored.
  const ofLastChapter =
    chapter?.createdTime && insight?.createdTime?.isBefore(chapter.createdTime.subtract(1, 'minute'));
  return ofLastChapter ? undefined : insight;
}

/** `movingTo` is the number of an insight that the user has just chosen, until it is stored. */
export function buildChapterState(chapterSlug: string, movingTo?: number) {
  const viewer = UserStore.getViewer();
  const userId = viewer?.id ?? '';
  const attributes = UserStore.getAttributesForUser(userId);
  const chapterInfo = UserStore.getChapterInfo(chapterSlug, userId);
  const status = UserStore.getChapterStatus(userId, chapterSlug);
  const isCurrentChapter = chapterSlug !== '' && status.current;
  const finished = Boolean(status.finished);
  const finishedTime = status.finishedTime || undefined;
  const start = Number.parseInt(attributes[`${chapterSlug}_start`]?.value ?? '', 10);

  const guides = chapterInfo.guides?.filter(Boolean);
  const insights = chapterInfo.insights ?? [];
  const storedInsight = insightOf(attributes);
  const currentInsightNumber = movingTo ?? (Number.parseInt(storedInsight?.value ?? '', 10) || 0);
  const currentInsight = isCurrentChapter
    ? insights.findLast(({ number }) => number === currentInsightNumber)
    : undefined;
  const insightStarted = movingTo ? now() : storedInsight?.createdTime;
  const currentInsightDays = insightStarted
    ? practiceDays(userId, insightStarted, currentInsight?.daysToFinish ?? 1)
    : [];
  const today = now().dayKey();

  const recently = now().subtract(READ_DAYS, 'days');
  const since = finishedTime?.isBefore(recently) ? finishedTime.subtract(30, 'days') : recently;
  const chat = InsightStore.getAllFeedItems(userId, TextUtils.getDayRange(since, now()));
  const guidesRead = getGuidesRead(chat);
  const guidesDone = guides?.filter(({ title }) => title && guidesRead[title]).length ?? 0;
  const guidesTotal = guides?.length || 1;

  return {
    viewer,
    isAdmin: UserHelpers.isAdmin(viewer),
    /**
     * Whether attributes and chapter are loaded. Until then a chapter in progress looks like one that was never started.
     */
    known: UserStore.hasAttributesOf(userId) && chapterInfo.slug === chapterSlug,
    chapterSlug,
    chapterInfo,
    isCurrentChapter,
    startTime: start ? fromUnix(start) : undefined,
    finished,
    finishedTime,
    guides: guides ?? [],
    guidesRead,
    guidesTotal,
    allGuidesRead: guides !== undefined && guidesDone >= guides.length,
    insights,
    currentInsightNumber,
    insightStarted,
    currentInsightDays,
    doneToday: currentInsightDays.some(({ date, items }) => date === today && items.length > 0),
    insightCompletions: completionsOf(chat, chapterSlug),
    percentDone: finished ? 100 : ((guidesDone + currentInsightNumber) / (guidesTotal + (insights.length || 1))) * 100,
  };
}

export type ChapterState = ReturnType<typeof buildChapterState>;

export type ChapterListItem =
  | {
      kind:
        | 'loading'
        | 'spacer'
        | 'guides_title'
        | 'insights_heading'
        | 'insight_start'
        | 'insights_locked'
        | 'chapter_finished';
    }
  | { kind: 'insights_remaining'; remaining: number }
  | { kind: 'guide'; number: number; guide: ChapterGuide }
  | { kind: 'insight'; number: number; insight: ChapterInsight };

export function chapterRows(state: ChapterState, loadingFinished: boolean): ChapterListItem[] {
  const { chapterInfo, guides, insights, finished, allGuidesRead, currentInsightNumber: current } = state;
  if (!loadingFinished && !chapterInfo.title) return [{ kind: 'loading' }];
  const rows: ChapterListItem[] = [{ kind: 'guides_title' }];
  rows.push(...guides.map((guide, index) => ({ kind: 'guide', number: index + 1, guide }) as const));
  if (!finished && !allGuidesRead) return [...rows, { kind: 'insights_locked' }];

  rows.push({ kind: 'insights_heading' });
  if (!finished && current < 1) rows.push({ kind: 'insight_start' });
  insights.forEach((insight, index) => {
    const number = insight.number ?? index + 1;
    if (insight.title && (finished || (!insight.locked && number <= current)))
      rows.push({ kind: 'insight', number, insight });
  });
  if (finished) return [...rows, { kind: 'chapter_finished' }, { kind: 'spacer' }];
  const remaining = insights.length - current;
  return [...rows, current >= 1 && remaining > 0 ? { kind: 'insights_remaining', remaining } : { kind: 'spacer' }];
}

/** Returns the user's progress with the insight that they practise. */
export function practiceProgressOf(insight: ChapterInsight, state: ChapterState) {
  const { insightStarted = now(), doneToday, finished, isAdmin, insightCompletions } = state;
  const days = insight.daysToFinish ?? 0;
  const optional = Boolean(insight.optional);
  // In days, counted to the end of today. On the first day, this is just under 1.
  const elapsed = now().endOf('day').diff(insightStarted.startOf('day'), 'seconds') / 86_400;
  const completions = insightCompletions.get(String(insight.number))?.length ?? 0;

  let status: string | undefined;
  if (optional) status = 'Bonus insight · Optional!';
  else if (days > 1 && !doneToday) status = `Repeat for at least ${days} days`;
  else if (days > 1)
    status = days - elapsed > 2 ? `${Math.ceil(days - elapsed - 1)} days remaining` : 'Great work doing this insight!';

  return {
    days,
    status,
    offersContinue: optional || (days > 1 && (completions >= 0.8 * days || isAdmin)),
    tooEarly: elapsed < days - 1 && !finished && !optional,
  };
}

export const twoDigits = (number: number): string => String(number).padStart(2, '0');

export const timeAgo = (time: DateTime | undefined): string => TextUtils.measureTimestamp(time).toLowerCase();
