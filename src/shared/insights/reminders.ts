import type { DateTime } from '@/core/time';
import { UserStore } from '@/core/user/UserStore';

export interface NotificationSeriesItem {
  index: number;
  time: DateTime;
  title: string;
  body: string;
  /** An emoji. */
  icon: string;
  identifier: string;
}

const MOST = 10;
/** Reminders continue for some days after `daysToFinish`, when the insight should have become a habit. */
const EXTRA_DAYS = 3;
const MORNING = 11;
const EVENING = 20;

/** Returns daily reminders, from tomorrow on, to practise an insight from a chapter of the academy. */
export function getNotificationSeries(
  chapterSlug: string,
  number: number,
  present: DateTime,
): NotificationSeriesItem[] {
  const { icon, longTitle } = UserStore.getChapterInfo(chapterSlug);
  const { title, recommendation, tip, daysToFinish = 0 } = UserStore.getChapterInsight(chapterSlug, number);
  if (!icon || !title || daysToFinish < 1) return [];
  const bodies = [
    title,
    'Try to repeat your insight today!',
    recommendation || 'Review your insight again to keep making progress on your roadmap',
    tip || `Did you remember to ${title} recently?`,
    recommendation || `Have you had a chance to ${title} today?`,
    longTitle &&
      `Don’t forget to put your ${longTitle} insight into practice again today as we try to make it a routine habit`,
  ];
  const first = present.set('hour', chapterSlug === 'sleep' ? EVENING : MORNING);
  const series: NotificationSeriesItem[] = [];
  for (let day = 1; day <= daysToFinish + EXTRA_DAYS && series.length < MOST; day++) {
    const body = bodies[day % bodies.length];
    // A day is skipped when a part of its reminder's text is missing.
    if (!body) continue;
    const index = series.length;
    series.push({
      index,
      time: first.add(day, 'days'),
      title: `${icon} Your ${longTitle ? `${longTitle} ` : ''}insight this week`,
      body,
      icon,
      identifier: `insight${index}`,
    });
  }
  return series;
}
