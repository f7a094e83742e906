/*
 * Draws a horizontal strip of the viewer's own cards, led by their photo and the sum of their
 * likes. For each card it works out whether a shared copy exists that is not being deleted, and
 * passes that copy's id to the tile. The id alone decides how the tile looks and what a press
 * does. Publishing goes through a write request, and the tile turns into a shared one when the
 * state passed in from above brings an id.
 */
import { memo } from 'react';
import { ScrollView, Text, View } from 'react-native';
import { getSizes } from '@/core/screen/ScreenSizes';
import type { Stat } from '@/core/stats/records';
import { StatActionCreators } from '@/core/stats/StatActionCreators';
import type { User } from '@/core/user/records';
import { analytics } from '@/platform/analytics';
import { Haptics } from '@/platform/haptics';
import { RemoteImage } from '@/platform/RemoteImage';
import { useWriteRequest } from '@/shared/hooks/useWriteRequest';
import { Avatar } from '@/shared/image';
import { useNavigation } from '@/shared/navigation';
import { Picture } from '@/shared/picture';
import { centred, circle, defineSheet, fill, iconStyle, square, useSheet } from '@/shared/styling';
import { Button, Touchable } from '@/shared/ui';

/**
 * About a third of the window, so that more than two tiles fit side by side, up to 200. A window
 * 400 wide gives 128; from 625 on the limit applies.
 */
const SIDE = Math.min(200, 0.32 * getSizes().windowWidth);

/**
 * Only exactly 1 is singular: '0 likes', '1 like', '2 likes'.
 */
const likesText = (count: number) => `${count} like${count === 1 ? '' : 's'}`;

interface Props {
  viewer: User;
  highlights: Stat[];
  /** The ids of shared cards that are being deleted. */
  deleted: readonly string[];
}

/** The viewer's latest cards. A press adds a card to the feed or, if it is already there, opens it. */
export const Highlights = memo(function Highlights({ viewer, highlights, deleted }: Props) {
  const styles = useSheet(sheet);
  // Must stay below the hook call, since hooks have to run on every render. Without cards the
  // heading is left out too.
  if (!highlights.length) return null;
  // A missing count adds 0, and so does a negative one: 3, undefined and -1 make a total of 3.
  const total = highlights.reduce((sum, { totalLikes = 0 }) => sum + Math.max(0, totalLikes), 0);
  return (
    <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.row}>
      <View style={styles.heading}>
        <Avatar uri={viewer.photoUrl} size={48} />
        <Text role="heading" style={styles.title}>
          Your cards
        </Text>
        <Text style={styles.total}>{likesText(total)}</Text>
      </View>
      {highlights.map((render) => {
        // The id can be on the card itself or on its nested feed item. While it is in `deleted`,
        // the tile gets no id, so the card at once looks unshared and can be added again before
        // the stores have changed.
        const sharedAs = render.feedItemId ?? render.feedItem?.id;
        return (
          <Tile
            key={render.renderImageId}
            render={render}
            feedItemId={sharedAs && !deleted.includes(sharedAs) ? sharedAs : undefined}
            days={viewer.daysSinceSignup}
          />
        );
      })}
    </ScrollView>
  );
});

/**
 * Each tile has its own write request, so only the button of the card being published shows as
 * busy.
 */
function Tile({ render, feedItemId, days }: { render: Stat; feedItemId?: string; days?: number }) {
  const styles = useSheet(sheet);
  const { push } = useNavigation();
  const write = useWriteRequest();
  const publish = () => {
    Haptics.l1();
    write.run(() => StatActionCreators.publishToFeed(render.slug, render.renderImageId), {
      alert: 'Your card was not shared',
      // Runs after the card has been stored, so failed attempts are not counted as published.
      onStored: () => analytics.logEvent('Feed_publish', { days, from: 'friends' }),
    });
  };
  // A shared card is blurred to make its badge readable; the badge has the likes, or a check mark
  // if there are none. On an unshared card, the picture and the button below it both publish.
  return (
    <View style={styles.tile}>
      <Touchable
        label={feedItemId ? 'Open your shared card' : 'Share this card'}
        onPress={feedItemId ? () => push('FeedItem', { feedItemId, from: 'highlights' }) : publish}
        style={styles.frame}
      >
        <RemoteImage source={{ uri: render.url }} blurRadius={feedItemId ? 4 : 0} style={square(SIDE)} />
        {feedItemId ? (
          <View style={styles.over}>
            <View style={styles.badge}>
              {render.totalLikes ? (
                <Text style={styles.badgeText}>{likesText(render.totalLikes)}</Text>
              ) : (
                <Picture name="check.png" style={iconStyle(24)} />
              )}
            </View>
          </View>
        ) : null}
      </Touchable>
      {feedItemId ? (
        <View style={styles.shared}>
          <Picture name="controls/check.png" style={styles.check} />
          <Text style={styles.sharedText}>Shared!</Text>
        </View>
      ) : (
        <Button small label="Add to feed" busy={write.busy} onPress={publish} style={styles.add} />
      )}
    </View>
  );
}

const sheet = defineSheet(({ colors, text }) => ({
  row: { gap: 10, paddingHorizontal: 16, paddingTop: 8, paddingBottom: 20 },
  heading: { ...centred, height: SIDE, paddingRight: 6 },
  title: { ...text.label, marginTop: 6, fontSize: 15 },
  total: { ...text.caption, color: colors.textMuted },
  tile: { gap: 8 },
  frame: { borderRadius: 14, overflow: 'hidden', backgroundColor: colors.backgroundRaised },
  over: { ...fill, ...centred },
  badge: { ...centred, ...circle(60), borderWidth: 1, borderColor: colors.text, backgroundColor: colors.scrim },
  badgeText: { ...text.label, fontSize: 13 },
  shared: { ...centred, flexDirection: 'row', gap: 5, minHeight: 34 },
  check: iconStyle(15, colors.good),
  sharedText: { ...text.label, fontSize: 15, color: colors.good },
  add: { paddingHorizontal: 6 },
}));
