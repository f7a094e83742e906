/*
 * Works out the report cards for weeks, months and years from the owner's current day, without
 * keeping any state between calls. Weekly reports and last month's report appear only if at least
 * one day of the period has data. The monthly and annual ones follow the months that
 * `trackedMonths` returns, whose steps are also added up by year. Times that could lie ahead are
 * capped at the present.
 */
import { firstOfMonth, lastOfMonth, trackedMonths } from '../days/months';
import { addDays, type Day, daysFrom, weekdayOf } from '../life';
import { DayFacts } from '../measures';
import type { CategoryRecord, Visit } from '../places/visits';
import { type Card, card, dayName, type FeedContext, noonOf } from './card';

const hasData = ({ backend, owner }: FeedContext, day: Day): boolean => new DayFacts(backend, owner, day).isKnown;

/** The reports of the last weeks. Each appears on the Monday after its week. */
export function weekReports(feed: FeedContext, weeks: number): Card[] {
  const { life } = feed.owner;
  const today = life.today();
  // `weekdayOf` counts from 0 on Monday, so on a Wednesday this goes back two days. On a Monday it
  // is today, and the week that ended yesterday gets its report at once.
  const monday = addDays(today, -weekdayOf(today));
  return Array.from({ length: weeks }, (_, i) => addDays(monday, -7 * i)).flatMap((reportDay) => {
    const start = addDays(reportDay, -7);
    if (!daysFrom(start, addDays(reportDay, -1)).some((day) => hasData(feed, day))) return [];
    // Before seven on a Monday morning the card gets the current time, because seven would still
    // be in the future.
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
  const last = addDays(firstOfMonth(life.today()), -1);
  if (!daysFrom(firstOfMonth(last), last).some((day) => hasData(feed, day))) return [];
  const title = dayName(last, { month: 'long', year: 'numeric' });
  return [card('monthly_report', last, life.at(last, 24) - 1000, { title, interestingness: 2 })];
}

/** The kinds of places that were visited most, apart from home. */
function topCategories(visits: readonly Pick<Visit, 'name' | 'categories'>[]) {
  const counts = new Map<string, CategoryRecord & { num_visits: number }>();
  // Only the first category of a visit counts. Categories with equal counts stay in the order in
  // which they first occurred, because the map keeps that order and the sort is stable.
  for (const { name, categories: [category] = [] } of visits)
    if (category && name !== 'Home')
      counts.set(category.name, { ...category, num_visits: (counts.get(category.name)?.num_visits ?? 0) + 1 });
  return [...counts.values()].sort((a, b) => b.num_visits - a.num_visits).slice(0, 4);
}

/** The reports of all months and years. */
export function monthAndYearReports(feed: FeedContext): Card[] {
  const { backend, owner, origin } = feed;
  const { life } = owner;
  const today = life.today();
  // The running month and year end after today. On 10 May, the report for May gets 10 May as its
  // date and the present as its time.
  const reportCard = (slug: string, day: Day, content: Partial<Card>) => {
    const date = day < today ? day : today;
    return card(slug, date, Math.min(life.at(date, 24) - 1000, life.now()), content);
  };
  const years = new Map<string, number>();
  const cards = trackedMonths(backend, owner, origin).flatMap(({ month, steps, visits, cities }) => {
    const year = month.slice(0, 4);
    years.set(year, (years.get(year) ?? 0) + steps);
    const title = dayName(month, { month: 'long', year: 'numeric' });
    const last = lastOfMonth(month);
    const categories = topCategories(visits);
    return [
      reportCard('simple_monthly_report', last, {
        title,
        data: { steps, visit_count: visits.length, city_count: cities.length, cities, categories },
      }),
      ...(last < today ? [reportCard('monthly_report', last, { title, interestingness: 2 })] : []),
    ];
  });
  // Must come after the months, because `years` is filled while they are mapped.
  const annual = [...years].map(([year, steps]) =>
    reportCard('annual_report', `${year}-12-31`, {
      title: `${year} Annual Report`,
      data: { year: Number(year), steps },
    }),
  );
  return [...cards, ...annual];
}
