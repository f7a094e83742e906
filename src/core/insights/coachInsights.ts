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
 * Changes the stored insight itself, not a copy: the category "sleep_duration" becomes the category "sleep" with the
 * subcategory "duration". A second call finds nothing left to split.
 */
export function addDerivedFields(insight: Insight): Insight {
  // The `readTime` of an insight that was never opened may be the earliest possible date.
  if (insight.readTime && insight.readTime.year() > 2000) insight.opened = true;
  const [category, subcategory] = insight.category?.split('_') ?? [];
  if (category && subcategory !== undefined) Object.assign(insight, { category, subcategory });
  return insight;
}
