/*
 * Shows one of two card feeds below a header that switches between them. The chosen side is the
 * only state kept here: it selects what is read from the stores and it keys the list. The store
 * state and the write functions are both spread into the list, so the list itself reads no store.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { analytics } from '@/platform/analytics';
import { useStableStores } from '@/shared/hooks/useStableStores';
import { type ScreenProps, useOnOpened } from '@/shared/navigation';
import { defineSheet, GUTTER, useSheet } from '@/shared/styling';
import { BackButton, Screen, SegmentedControl } from '@/shared/ui';
import { buildFeedState, FEED_STORES, type FeedAudience } from './feedState';
import { HEADER_HEIGHT, SocialFeed } from './SocialFeed';
import { useFeedWrites } from './useFeedWrites';

/**
 * `as const` keeps the values as the literals 'friends' and 'public' instead of plain strings, to
 * match `FeedAudience`.
 */
const SIDES = [
  { value: 'friends', label: 'Your Friends' },
  { value: 'public', label: 'Community' },
] as const;

/** Usually opens from the friends screen, which has already fetched the feeds. */
export default function CardFeedScreen({ from }: ScreenProps<'CardFeed'>) {
  const styles = useSheet(sheet);
  const [feedShowing, setFeedShowing] = useState<FeedAudience>('public');
  const state = useStableStores(FEED_STORES, () => buildFeedState(feedShowing), [feedShowing]);
  const writes = useFeedWrites();
  useOnOpened(() => analytics.logEvent('Cards_Feed', { from, viewer: state.viewer.username ?? '' }));
  // The key mounts a new list on each switch, so scrolling starts at the top and the new side
  // decides afresh whether to fetch.
  return (
    <Screen light={false} background="#000" edges="top">
      <SocialFeed key={feedShowing} side={feedShowing} {...state} {...writes} />
      <View style={styles.header}>
        <BackButton />
        <SegmentedControl options={SIDES} value={feedShowing} onChange={setFeedShowing} style={styles.toggle} />
      </View>
    </Screen>
  );
}

const sheet = defineSheet(() => ({
  header: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    height: HEADER_HEIGHT,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 14,
    paddingHorizontal: GUTTER,
    backgroundColor: 'rgba(0,0,0,0.88)',
  },
  toggle: { flex: 1 },
}));
