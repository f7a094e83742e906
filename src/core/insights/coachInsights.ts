import { now } from '@/core/time';
import type { Insight } from './records';

const seconds = ({ createdTime }: Insight): number => createdTime?.unix() ?? 0;

/** Newest first, without those whose publish time is yet to come. */
export function publishedInsights(insights: readonly Insight[]): Insight[] {
  const time = now();
  return insights
    .filter(({ publishTime }) => !publishTime || publishTime.isBefore(time))
    .sort((a, b) => seconds(b) - seconds(a));
}

/**
 * Sets `opened`, and splits a category such as "sleep_duration" into the category "sleep" and the subcategory "duration".
 * Changes the stored insight itself, not a copy, so a second call finds nothing left to split.
 */
export function addDerivedFields(insight: Insight): Insight {
  // The `readTime` of an insight that was never opened may be the earliest possible date.
  if (insight.readTime && insight.readTime.year() > 2000) insight.opened = true;
  const [category, subcategory] = insight.category?.split('_') ?? [];
  if (category && subcategory !== undefined) Object.assign(insight, { category, subcategory });
  return insight;
}
