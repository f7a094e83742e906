/*
 * Lists the cards of one side of the feed, with the viewer's own highlights above them. The cards
 * come from the stores, but the writes still under way are laid over them here: deleted cards are
 * left out and pending likes replace the stored ones. Taps on a card go back up through `setLiked`
 * and `deleteCard`, which changes what is passed down. One request object serves both the fetch on
 * opening and the empty state, which gets it only while there are no cards.
 */
import { memo } from 'react';
import { Text, View } from 'react-native';
import { getSizes } from '@/core/screen/ScreenSizes';
import { StatActionCreators } from '@/core/stats/StatActionCreators';
import { alert } from '@/platform/alert';
import { inBrowser } from '@/platform/os';
import { useDelayedFetches } from '@/shared/hooks/useDelayedFetches';
import { useRequest } from '@/shared/hooks/useRequest';
import { Avatar } from '@/shared/image';
import { useNavigation } from '@/shared/navigation';
import { Picture } from '@/shared/picture';
import { defineSheet, useSheet, useTheme } from '@/shared/styling';
import { TimeAgo } from '@/shared/ticking';
import { Button, EmptyState, List, Touchable } from '@/shared/ui';
import type { FeedAudience, FeedCard, FeedState } from './feedState';
import { Highlights } from './Highlights';
import { CardImage, LikeButton, useActionStyles, useDoubleTap } from './reactions';
import type { FeedWrites } from './useFeedWrites';

/** The height of the header that lies over the list. */
export const HEADER_HEIGHT = 66;
/**
 * Cards fill the width of a phone, and stay 400 wide on larger windows.
 */
const SIDE = Math.min(400, getSizes().windowWidth);

/**
 * Its keys are the values of `FeedAudience`, so a new audience needs an entry here as well.
 */
const FETCHES = { friends: StatActionCreators.getFriendFeed, public: StatActionCreators.getPublicFeed };

export function SocialFeed({
  side,
  viewer,
  cards,
  highlights,
  pendingLikes,
  deleted,
  setLiked,
  deleteCard,
}: FeedState & FeedWrites & { side: FeedAudience }) {
  const styles = useSheet(sheet);
  // The fetch needs the viewer's username. The empty string only satisfies the type on opening, as
  // `when` below holds the fetch back until there is a name.
  const request = useRequest(() => FETCHES[side](viewer.username ?? ''));
  // When it opens, it fetches nothing if the friends screen has already fetched the cards.
  useDelayedFetches([[0, (again) => (again || !cards.length) && request.refetch()]], {
    when: Boolean(viewer.username),
  });
  // A single detector is shared by all cards of the list, instead of one for each card.
  const isDoubleTap = useDoubleTap(900);
  // `??` matters for the pending likes: a pending `false` is an unlike and must win over a stored
  // `true`, so only a card with no entry falls back to its own value. `||` would show such a card
  // as still liked. The value is looked up here and not in the card, so that a card receives just
  // its own boolean and not the whole map.
  return (
    <List
      data={cards.filter(({ id }) => !deleted.includes(id))}
      keyExtractor={({ id }) => id}
      renderItem={({ item }) => (
        <SharedCard
          card={item}
          liked={pendingLikes.get(item.id) ?? item.liked}
          isDoubleTap={isDoubleTap}
          setLiked={setLiked}
          deleteCard={deleteCard}
        />
      )}
      initialNumToRender={5}
      maxToRenderPerBatch={2}
      windowSize={7}
      removeClippedSubviews={!inBrowser}
      contentContainerStyle={styles.list}
      ListHeaderComponent={<Highlights viewer={viewer} highlights={highlights} deleted={deleted} />}
      empty={
        <EmptyState
          request={cards.length ? undefined : request}
          icon="icons/icon_photos.png"
          title="No cards yet"
          message="Cards that people share show up here."
        />
      }
    />
  );
}

/**
 * `liked` is separate from `card.liked`, because it already includes a write under way. Drawing
 * from `card.liked` would lag behind the tap.
 */
interface CardProps extends Pick<FeedWrites, 'setLiked' | 'deleteCard'> {
  card: FeedCard;
  liked: boolean;
  isDoubleTap: () => boolean;
}

const SharedCard = memo(function SharedCard({ card, liked, isDoubleTap, setLiked, deleteCard }: CardProps) {
  const { colors } = useTheme();
  const styles = useSheet(sheet);
  const actions = useActionStyles();
  const { push } = useNavigation();
  const { id, userId, name, self, sample, comments } = card;
  // Takes the wanted state instead of toggling. A double tap asks for `true`, so on a liked card
  // it can't remove the like, while the button asks for the opposite of what is shown. Sample
  // cards ignore both.
  const like = (wanted: boolean) => sample || setLiked(id, wanted);
  // Sample cards open no screen; the alert tells the viewer why they can't comment on them.
  const openComments = () =>
    sample
      ? alert(
          'Commenting!',
          "To protect people's privacy, you can only comment on your own friend's posts. Add some more friends to start liking & commenting!",
        )
      : push('FeedItem', { feedItemId: id, from: 'feedComment' });
  // Undefined for real cards, which leaves the icons their usual colours.
  const sampleTint = sample ? colors.text : undefined;

  // The viewer's own cards have a tinted background and a delete button in place of the age.
  // `fromPublic` is true only for a card that is neither a friend's nor the viewer's.
  return (
    <View style={[styles.card, self && styles.own]}>
      <View style={styles.top}>
        <Touchable
          label={name}
          onPress={() => push('Profile', { from: 'card', userId, fromPublic: !card.friend && !self })}
          style={styles.author}
        >
          <Avatar uri={card.photoUrl} size={34} />
          <Text numberOfLines={1} style={styles.name}>
            {name}
          </Text>
        </Touchable>
        {self ? (
          <Button small kind="danger" label="Delete" onPress={() => deleteCard(id)} />
        ) : (
          <Text style={styles.age}>
            <TimeAgo time={card.createdTime} />
          </Text>
        )}
      </View>
      <CardImage
        uri={card.uri}
        side={SIDE}
        label={`Card by ${name}`}
        isDoubleTap={isDoubleTap}
        onDoubleTap={() => like(true)}
      />
      <View style={styles.actions}>
        <LikeButton likes={card.likes} liked={liked} tint={sampleTint} onPress={() => like(!liked)} />
        <Touchable label="Comments" onPress={openComments} style={actions.action}>
          <Picture
            name={comments ? 'social/comment_empty_blue.png' : 'social/comment_empty.png'}
            tint={sampleTint ?? (comments ? colors.selected : colors.textMuted)}
            style={actions.icon}
          />
          {comments > 0 && <Text style={actions.count}>{comments}</Text>}
        </Touchable>
      </View>
    </View>
  );
});

/**
 * The padding at the top equals the height of the header, so the highlights start below it while
 * cards scroll beneath it.
 */
const sheet = defineSheet(({ colors, text }) => ({
  list: { paddingTop: HEADER_HEIGHT, paddingBottom: 48 },
  card: { alignSelf: 'center', width: SIDE, marginBottom: 10 },
  own: { backgroundColor: 'rgba(19,102,255,0.16)' },
  top: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 12,
    paddingHorizontal: 16,
    paddingVertical: 10,
  },
  author: { flexDirection: 'row', alignItems: 'center', flexShrink: 1, gap: 10 },
  name: { ...text.label, flexShrink: 1, fontSize: 16 },
  age: { ...text.caption, color: colors.textMuted },
  actions: { flexDirection: 'row', gap: 14, paddingHorizontal: 16 },
}));
