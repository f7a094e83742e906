import type { Song } from '@/core/music/records';
import type { DayKetones } from '@/core/tarrow/summaries';
import { type DayRangeEntry, TextUtils } from '@/core/text/TextUtils';
import { type DateTime, now } from '@/core/time';
import type { Viewer } from '@/core/user/records';
import type { CardData, PhotoProps, Section, WorkoutData } from '@/features/cards/entries/card';
import { isLayoutKey, type LayoutKey } from '@/features/cards/entries/layouts';
import { CardLayoutHelpers } from '@/shared/cards';
import type { RouteParams } from '@/shared/navigation';

export type DetailParams = RouteParams['Details'];

/** What a detail screen is about. While the screen is open, it changes only at midnight. */
export interface DetailSubject extends Omit<DetailParams, 'section' | 'layout' | 'light'> {
  section: Section;
  /** All days of a week, a month or a year. */
  days?: DayRangeEntry[];
  /** For a month: the Monday of each of its weeks. */
  weeks?: DayRangeEntry[];
}

/** What the stores know of a subject. */
export interface DetailData extends CardData, WorkoutData, Pick<PhotoProps, 'image'> {
  music?: readonly Song[];
  heart?: CardData['heart'] & { days?: number };
  ketones?: Partial<DayKetones>;
}

const SECTIONS: readonly Section[] = ['overview', 'brain', 'heart', 'core', 'fitness', 'places', 'sport'];

/**
 * Returns the Monday of each calendar week of a month. Calendar weeks begin on Sunday: if the 1st is a Sunday, the first
 * Monday is the 2nd. Otherwise the first Monday may be in the month before.
 */
function weeksOf(date: DateTime, end: DateTime): DayRangeEntry[] {
  const weeks: DayRangeEntry[] = [];
  for (let moment = date.startOf('week').add(1, 'day'); moment.isBefore(end); moment = moment.add(7, 'days'))
    weeks.push({ date: moment.dayKey(), moment });
  return weeks;
}

/** At midnight, a card that was opened as "today" becomes "yesterday". */
function titleOf({ title, date }: DetailParams, today: DateTime): string | undefined {
  if (!isTodayOrYesterday(title)) return title;
  if (date.dayKey() === today.dayKey()) return 'today';
  return date.dayKey() === today.subtract(1, 'day').dayKey() ? 'yesterday' : date.format('MMMM D, YYYY');
}

export function toDetailSubject(params: DetailParams, today = now()): DetailSubject {
  const { period, end, item, sportType, guest, from } = params;
  // Callers pass any time of the first day, but the charts start at midnight.
  const date = period === 'event' ? params.date : params.date.startOf('day');
  const section = SECTIONS.find((known) => known === params.section) ?? 'overview';
  const isRange = period !== 'day' && period !== 'event';
  return {
    ...{ section, period, date, end, item, sportType, guest, title: titleOf(params, today), from },
    days: isRange ? TextUtils.getDayRange(date, end) : undefined,
    weeks: period === 'month' && end ? weeksOf(date, end) : undefined,
  };
}

/** `asked` may be an empty text, or any text from a link. */
export function initialLayout({ section, title, period }: DetailSubject, asked: string | undefined): LayoutKey {
  // This layout is requested for a day whose last place has no name yet. There is no card for it, so the day's map is
  // shown.
  if (asked === 'map_unidentified') return 'map1';
  const usual = CardLayoutHelpers.getDefaultLayoutForSection(section, title, period);
  return [asked, usual].find(isLayoutKey) ?? 'cards';
}

export const isTodayOrYesterday = (title?: string): boolean => title === 'today' || title === 'yesterday';

/** Friends' steps are known for the last five days only. */
export const hasLeaderboard = (date: DateTime): boolean => date.isAfter(now().subtract(5, 'days'));

/**
 * Returns the name under which the photo behind a card is stored. It is the same for all photo layouts of a day, so they
 * share one photo. Workouts of the same kind on the same day share one too.
 */
export const photoSlugOf = ({ date, period, sportType }: DetailSubject, viewer: Viewer): string =>
  CardLayoutHelpers.getPageSlug(viewer, date, period, sportType);

export const ownerIdOf = ({ guest }: DetailSubject, viewer: Viewer): string => guest?.id ?? viewer.id;
