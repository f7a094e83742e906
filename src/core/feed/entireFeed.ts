import type { AlgoFeedItem } from './records';

/** By card id. */
export type CardsById = Map<string, AlgoFeedItem>;

export const isReport = ({ slug }: AlgoFeedItem): boolean =>
  slug === 'simple_monthly_report' || slug === 'annual_report';

/** Cards without a time come last in their day. */
const seconds = ({ time }: AlgoFeedItem): number => time?.unix() ?? 0;
const interest = ({ interestingness }: AlgoFeedItem): number => interestingness ?? 0;

/** Returns the cards to show. `days` must be sorted, newest first. */
export function entireFeed(days: readonly CardsById[]): AlgoFeedItem[] {
  const shown = new Set<string | undefined>();
  const isRepeated = (card: AlgoFeedItem): boolean => {
    if (card.onlyShowOnce && shown.has(card.slug)) return true;
    shown.add(card.slug);
    return false;
  };
  return days.flatMap((day) => {
    const cards = [...day.values()].filter((card) => !isRepeated(card) && !isReport(card));
    // A day with only the card about friends is left out.
    if (cards.length === 1 && cards[0]?.slug === 'social_card') return [];
    return cards.sort((a, b) => seconds(b) - seconds(a) || interest(a) - interest(b));
  });
}
