import { monthlyTotals } from '../days/months';
import { addDays, type Day, daysFrom, type Stay, type VenueCategory, weekdayOf } from '../life';
import { DayFacts } from '../measures';
import { categoryRecord } from '../places/visits';
import { type Card, card, dayName, type FeedContext, noonOf } from './card';

const firstOf = (day: Day): Day => `${day.slice(0, 7)}-01`;
const hasData = ({ backend, owner }: FeedContext, day: Day): boolean => new DayFacts(backend, owner, day).isKnown;

/** The reports of the last weeks. Each appears on the Monday after its week. */
export function weekReports(feed: FeedContext, weeks: number): Card[] {
  const { life } = feed.owner;
  const today = life.today();
  const monday = addDays(today, -weekdayOf(today));
  return Array.from({ length: weeks }, (_, i) => addDays(monday, -7 * i)).flatMap((reportDay) => {
    const start = addDays(reportDay, -7);
    if (!daysFrom(start, addDays(reportDay, -1)).some((day) => hasData(feed, day))) return [];
    return [
      card('weekly_report', reportDay, Math.min(life.at(reportDay, 7), life.now()), {
        title: reportDay === monday ? 'Your last week' : 'Your week',
        interestingness: 1,
        start: noonOf(feed.owner, start),
        end: noonOf(feed.owner, addDays(reportDay, -1)),
      }),
    ];
  });
}

/**
 * Returns last month's report. `monthAndYearReports` returns the same card. The app lists it only once, because slug and
 * date are equal.
 */
export function lastMonthReport(feed: FeedContext): Card[] {
  const { life } = feed.owner;
  const last = addDays(firstOf(life.today()), -1);
  if (!daysFrom(firstOf(last), last).some((day) => hasData(feed, day))) return [];
  const title = dayName(last, { month: 'long', year: 'numeric' });
  return [card('monthly_report', last, life.at(last, 24) - 1000, { title, interestingness: 2 })];
}

/** The kinds of places that were visited most, apart from home. */
function topCategories(stays: readonly Stay[], origin: string) {
  const counts = new Map<VenueCategory, number>();
  for (const { place, unnamed } of stays)
    if (!unnamed && place.name !== 'Home') counts.set(place.category, (counts.get(place.category) ?? 0) + 1);
  return [...counts]
    .sort(([, a], [, b]) => b - a)
    .slice(0, 4)
    .map(([category, num_visits]) => ({ ...categoryRecord(category, origin), num_visits }));
}

/** The reports of all months and years. */
export function monthAndYearReports(feed: FeedContext): Card[] {
  const { life } = feed.owner;
  const today = life.today();
  const reportCard = (slug: string, day: Day, content: Partial<Card>) => {
    const date = day < today ? day : today;
    return card(slug, date, Math.min(life.at(date, 24) - 1000, life.now()), content);
  };
  const years = new Map<string, number>();
  const cards = monthlyTotals(feed.owner).flatMap(({ month, step_count: steps, visit_count, city_count }) => {
    const year = month.slice(0, 4);
    years.set(year, (years.get(year) ?? 0) + steps);
    const title = dayName(month, { month: 'long', year: 'numeric' });
    const last = addDays(firstOf(addDays(month, 32)), -1);
    const stays = daysFrom(month, last).flatMap((day) => life.planOf(day).stays);
    const cities = [...new Set(stays.map(({ place }) => place.city.name))];
    const categories = topCategories(stays, feed.origin);
    return [
      reportCard('simple_monthly_report', last, {
        title,
        data: { steps, visit_count, city_count, cities, categories },
      }),
      ...(last < today ? [reportCard('monthly_report', last, { title, interestingness: 2 })] : []),
    ];
  });
  const annual = [...years].map(([year, steps]) =>
    reportCard('annual_report', `${year}-12-31`, {
      title: `${year} Annual Report`,
      data: { year: Number(year), steps },
    }),
  );
  return [...cards, ...annual];
}
