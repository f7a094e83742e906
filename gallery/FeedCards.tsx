/*
 * Shows one FeedCard per kind of item in the viewer's feed, followed by fixed samples of rarer
 * kinds. An effect asks for several feeds, and the cards come from FeedStore through useStores,
 * not from the calls themselves. Store items are keyed by slug and merged with RARE, and the
 * resulting key becomes both the React key and the specimen's name. The handlers do nothing, so
 * pressing a card leads nowhere.
 */
import { useEffect } from 'react';
import { AlgoFeedActionCreators } from '@/core/feed/AlgoFeedActionCreators';
import { FeedStore } from '@/core/feed/FeedStore';
import type { AlgoFeedItem } from '@/core/feed/records';
import { useStores } from '@/core/flux';
import { now } from '@/core/time';
import { UserStore } from '@/core/user/UserStore';
import { FeedCard } from '@/features/reports/cards/FeedCard';
import { ThemeProvider } from '@/shared/styling';
import type { SectionProps } from '.';
import { Specimen } from './Specimen';

/**
 * Kept outside the component so that useStores receives the same array on every render.
 */
const STORES = [FeedStore];
const nothing = () => {};
/**
 * Taken once when the module loads, so the samples that use it share one moment that does not move
 * on.
 */
const time = now();
const habit = { icon: '🚿', title: 'Cold Showers' };

/** Cards that the sample person's feed has only now and then, or never. */
const RARE: Record<string, AlgoFeedItem> = {
  tour: { slug: 'tour' },
  todo_day_empty: { slug: 'todo_day_empty', title: 'What is your goal this week?' },
  weight_missing: { slug: 'weight_missing', title: 'Step on the scale', subtitle: 'No weight for two weeks' },
  'mood_score without a mood': { slug: 'mood_score' },
  'a day at home': { slug: 'places_timeline', time, data: [{ id: 'home' }] },
  'a meal without items': { slug: 'lunch', title: 'Lunch', subtitle: 'Nothing logged yet' },
  'a skipped meal': { slug: 'breakfast', items: [{ caption: 'Skipped' }] },
  'an imported meal': {
    slug: 'dinner',
    title: 'Dinner',
    items: [{ time, caption: 'Sync > Health > Soup', protein: 9 }],
  },
  'an experiment to review': { slug: 'experiment', data: { experiment: { id: 'cold', habit } } },
};

export default function FeedCards({ light = false }: SectionProps) {
  const viewer = UserStore.getViewer();
  const { id, username } = viewer ?? {};
  // Depends on the two strings rather than on the viewer, so a new viewer object with the same id
  // and username starts no second round of fetches.
  useEffect(() => {
    if (!id || !username) return;
    // Taken off their object and called bare, so these functions must not rely on "this".
    const { getLatestFeed, getSocialFeed, getStreaksFeed, getWeekFeed, getDaysFeed } = AlgoFeedActionCreators;
    for (const fetch of [getLatestFeed, getSocialFeed, getStreaksFeed, getWeekFeed]) fetch(id, username);
    // The range runs from nine days ago to three days ago, older than the present days.
    getDaysFeed(id, username, now().subtract(9, 'days').dayKey(), now().subtract(3, 'days').dayKey());
  }, [id, username]);
  // The oldest card of each kind: its day is over, and so it has the most to show.
  const kinds = useStores(
    STORES,
    () => Object.fromEntries(FeedStore.getEntireFeed().map((card) => [card.slug ?? '', card])),
    [],
  );
  // Comes after the hooks, so that their order is the same with and without a viewer.
  if (!viewer) return null;
  // RARE is spread last and wins on equal keys: its 'tour' replaces a tour card from the feed. A
  // descriptive key such as 'a skipped meal' matches no plain slug, so that sample stands beside
  // the feed's own breakfast card.
  return Object.entries({ ...kinds, ...RARE }).map(([name, item]) => (
    <Specimen key={name} name={name}>
      <ThemeProvider light={light}>
        <FeedCard
          item={item}
          viewer={viewer}
          light={light}
          navigate={nothing}
          handleDayPress={nothing}
          handleMoodPress={nothing}
          handleTourStartPress={nothing}
          handleExpanded={nothing}
        />
      </ThemeProvider>
    </Specimen>
  ));
}
