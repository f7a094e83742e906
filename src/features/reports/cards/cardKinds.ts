import type { AlgoFeedItem } from '@/core/feed/records';
import { createLookupTable } from '@/core/text/tables/lookupTable';
import type { CardInputs, KindDefinition } from './cardKind';
import { dayKinds } from './kinds/day';
import { learningKinds } from './kinds/learning';
import { promptKinds, titleOnlyKind } from './kinds/prompts';
import { summaryKinds } from './kinds/summaries';
import { openDay, openMonth, openWeek } from './kinds/targets';
import type { CardKind, CardOf } from './records';

const ALL: { [K in CardKind]: KindDefinition<CardOf<K>> } = {
  ...dayKinds,
  ...learningKinds,
  ...promptKinds,
  ...summaryKinds,
};
const KINDS = createLookupTable<KindDefinition<AlgoFeedItem>>(ALL);

const kindOfSlug = ({ slug }: AlgoFeedItem) => KINDS.get(slug?.startsWith('weekly_goal') ? 'weekly_goal' : slug);

/**
 * Returns the kind of a card, which usually follows from its slug. The slug of a score change names a part of the score,
 * such as "meditation", so these cards are recognised by their type.
 */
export function kindOf(item: AlgoFeedItem): KindDefinition<AlgoFeedItem> {
  const isScoreChange = item.type === 'hscore_diff' && item.slug !== 'sleep' && item.slug !== 'timestamp';
  return (isScoreChange ? KINDS.get('hscore_diff') : kindOfSlug(item)) ?? titleOnlyKind;
}

const PERIODS = createLookupTable({ weekly: openWeek, monthly: openMonth });

export function tapHandlerOf(item: AlgoFeedItem, inputs: CardInputs): (() => void) | undefined {
  const bySlug = kindOfSlug(item);
  const { tap, periodFirst = !tap, untappable } = bySlug?.tap ? bySlug : kindOf(item);
  if (untappable) return undefined;
  const open = (periodFirst && PERIODS.get(item.press)) || tap || openDay();
  return () => open(item, inputs);
}
