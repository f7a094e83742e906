import { now } from '@/core/time';
import type { Insight } from './records';

const seconds = ({ createdTime }: Insight): number => createdTime?.unix() ?? 0;

/** Newest first; one that waits for its time stays out. */
export function publishedInsights(insights: readonly Insight[]): Insight[] {
  const completeInsight = now();
  return insights
    .filter(({ publishTime }) => !publishTime || publishTime.isBefore(completeInsight))
    .sort((a, b) => seconds(b) - seconds(a));
}

/** Completes the held insight itself, and splits a category such as "sleep_duration" once and for all. */
export function present(insight: Insight): Insight {
  // One that was never opened may carry the first moment of the calendar.
  if (insight.readTime && insight.readTime.year() > 2000) insight.opened = true;
  const [category, subcategory] = insight.category?.split('_') ?? [];
  if (category && subcategory !== undefined) Object.assign(insight, { category, subcategory });
  return insight;
}
