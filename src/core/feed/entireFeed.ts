import type { AlgoFeedItem } from './records';

/** By card id. */
export type DayOfCards = Map<string, AlgoFeedItem>;

export const isReport = ({ slug }: AlgoFeedItem): boolean =>
  slug === 'simple_monthly_report' || slug === 'annual_report';

/** A card without a time goes to the end of its day. */
const seconds = ({ time }: AlgoFeedItem): number => time?.unix() ?? 0;
const interest = ({ interestingness }: AlgoFeedItem): number => interestingness ?? 0;

/** The cards to show, given the days with the newest first. */
export function entireFeed(days: readonly DayOfCards[]): AlgoFeedItem[] {
  const shown = new Set<string | undefined>();
  const isRepeated = (card: AlgoFeedItem): boolean => {
    if (card.onlyShowOnce && shown.has(card.slug)) return true;
    shown.add(card.slug);
    return false;
  };
  return days.flatMap((day) => {
    const cards = [...day.values()].filter((card) => !isRepeated(card) && !isReport(card));
    // Friends alone don't make a day of one's own.
    if (cards.length === 1 && cards[0]?.slug === 'social_card') return [];
    return cards.sort((a, b) => seconds(b) - seconds(a) || interest(a) - interest(b));
  });
}
