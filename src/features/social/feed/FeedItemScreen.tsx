/*
 * Shows one shared card with its likes and comments and a field for adding a comment. The id from
 * the route selects the card in the stores, and a fetch on opening refreshes it; store changes
 * then rebuild the state and redraw the screen. Comments carry only the id of their author, so
 * authors whose name is missing are fetched one by one. Likes and comments go out through write
 * requests, and the screen gives its children callbacks for logging them.
 */
import { memo, useEffect, useRef, useState } from 'react';
import { Text, View } from 'react-native';
import { getSizes } from '@/core/screen/ScreenSizes';
import type { SocialFeedItem } from '@/core/stats/records';
import { StatActionCreators } from '@/core/stats/StatActionCreators';
import { StatStore } from '@/core/stats/StatStore';
import type { User } from '@/core/user/records';
import { UserActionCreators } from '@/core/user/UserActionCreators';
import { UserStore } from '@/core/user/UserStore';
import { alert } from '@/platform/alert';
import { analytics } from '@/platform/analytics';
import { useDelayedFetches } from '@/shared/hooks/useDelayedFetches';
import { useDraft } from '@/shared/hooks/useDraft';
import { useStableStores } from '@/shared/hooks/useStableStores';
import { useTimers } from '@/shared/hooks/useTimers';
import { useWriteRequest } from '@/shared/hooks/useWriteRequest';
import { Avatar } from '@/shared/image';
import { type ScreenProps, useNavigation, useOnOpened } from '@/shared/navigation';
import { Picture } from '@/shared/picture';
import { defineSheet, iconStyle, ifSmall, square, useSheet, useTheme } from '@/shared/styling';
import { TimeAgo } from '@/shared/ticking';
import { Button, Input, Page, Screen, ScreenHeader, Spinner, Touchable } from '@/shared/ui';
import { FEED_STORES } from './feedState';
import { CardImage, LikeButton, useActionStyles, useDoubleTap } from './reactions';

const { windowWidth, smallPhone } = getSizes();
/**
 * Leaves 8 on either side of the image: a window 390 wide gives 374. It is worked out once, when
 * the module loads.
 */
const SIDE = windowWidth - 16;
/**
 * In milliseconds. After this the spinner gives way to 'Card not found', but a card that arrives
 * later is still shown, because the image is checked for first.
 */
const GIVE_UP_AFTER = 3000;

/**
 * Joins each comment with its author here, so that an author who arrives in `UserStore` changes
 * the state just as a new comment does. Without a card the comments are an empty list.
 */
function buildState(id: string) {
  const viewer: User = UserStore.getViewer() ?? {};
  const card = StatStore.getFeedItemById(id);
  const comments = (card?.comments ?? []).map((comment) => ({
    ...comment,
    author: UserStore.getUserById(comment.userId),
  }));
  return { viewer, card, comments };
}
type Comment = ReturnType<typeof buildState>['comments'][number];

export default function FeedItemScreen({ feedItemId, from }: ScreenProps<'FeedItem'>) {
  const styles = useSheet(sheet);
  const timers = useTimers();
  const { viewer, card, comments } = useStableStores(FEED_STORES, () => buildState(feedItemId), [feedItemId]);
  // Adds to each event where the screen was opened from and the viewer's days since signup.
  const log = (event: string) => analytics.logEvent(event, { from, days: viewer.daysSinceSignup });

  // True while a missing card still counts as loading; the timer started on opening ends that.
  const [preload, setPreload] = useState(true);
  useDelayedFetches([[0, () => StatActionCreators.getFeedItem(feedItemId, viewer.id)]]);
  useOnOpened(() => {
    log('Feed_Item');
    timers.after(GIVE_UP_AFTER, () => setPreload(false));
  });

  // The authors already requested. The set is created once and changed in place, since adding to
  // it need not redraw anything.
  const [askedFor] = useState(() => new Set<string>());
  // Runs again whenever the comments change, which includes the arrival of an author. Three
  // comments by one unnamed author lead to a single request. An author who still has no name after
  // that is not asked for again while the screen is open; without the set, every change would
  // repeat the request.
  useEffect(() => {
    for (const { userId, author } of comments) {
      if (!userId || author.name || askedFor.has(userId)) continue;
      askedFor.add(userId);
      UserActionCreators.getUserById(userId);
    }
  }, [comments, askedFor]);

  // The parts appear independently: the picture needs `image`, the comments need `slug`, and the
  // composer is there from the start. Its draft key is built from the route's id, so it stays the
  // same before and after the card arrives.
  return (
    <Screen light={false} edges="top">
      <Page>
        <ScreenHeader />
        {card?.image ? (
          <SharedCard card={card} isOwn={card.userId === viewer.id} onFirstLike={() => log('Feed_like')} />
        ) : (
          <View style={styles.missing}>
            {preload ? <Spinner size="large" /> : <Picture name="icons/icon_photos.png" style={styles.missingIcon} />}
            <Text style={styles.missingText}>{preload ? 'Loading...' : 'Card not found'}</Text>
          </View>
        )}
        {card?.slug ? (
          <View style={styles.comments}>
            <Text style={styles.quiet}>
              Posted <TimeAgo time={card.createdTime} />
            </Text>
            {comments.map((comment, place) => (
              <CommentRow key={comment.id ?? place} {...comment} />
            ))}
          </View>
        ) : null}
        <Composer cardId={card?.id} draftKey={`comment on card ${feedItemId}`} onPosted={() => log('Feed_comment')} />
      </Page>
    </Screen>
  );
}

/**
 * Small phones get the bare number, even for 0. Elsewhere 0 gives 'No comments yet', 1 gives '1
 * comment' and 2 gives '2 comments'.
 */
function commentsText(count: number): string {
  if (smallPhone) return String(count);
  return count ? `${count} comment${count > 1 ? 's' : ''}` : 'No comments yet';
}

function SharedCard({ card, isOwn, onFirstLike }: { card: SocialFeedItem; isOwn: boolean; onFirstLike: () => void }) {
  const { colors } = useTheme();
  const styles = useSheet(sheet);
  const actions = useActionStyles();
  const { push } = useNavigation();
  const write = useWriteRequest();
  const isDoubleTap = useDoubleTap(240);
  // Lasts as long as the card is mounted, so liking, unliking and liking again logs one event. A
  // ref is enough because nothing drawn depends on it.
  const likeLogged = useRef(false);
  const { id, liked, userId } = card;
  const count = card.comments?.length ?? 0;
  const author = isOwn ? 'Shared by you' : `By ${card.name ?? 'Someone'}`;

  // The event is logged on the tap, without waiting for the write to be stored, whereas a comment
  // is logged only once it is stored.
  const like = () => {
    write.run(() => StatActionCreators.likeFeedItem(id));
    if (!likeLogged.current) onFirstLike();
    likeLogged.current = true;
  };
  const unlike = () => write.run(() => StatActionCreators.unlikeFeedItem(id));

  // A double tap only ever likes: on a card that is already liked it does nothing. Taking a like
  // back is left to the button, which picks its action by the current `liked`.
  return (
    <View>
      <CardImage
        uri={card.image?.uri}
        side={SIDE}
        label="The card"
        dimmed={card.deleted}
        isDoubleTap={isDoubleTap}
        onDoubleTap={() => liked || like()}
      />
      <View style={styles.actions}>
        <LikeButton likes={card.likes} liked={liked} onPress={liked ? unlike : like} />
        <View style={actions.action}>
          <Picture
            name={count ? 'social/comment.png' : 'social/comment_empty.png'}
            tint={count ? colors.selected : colors.textMuted}
            style={actions.icon}
          />
          <Text style={actions.count}>{commentsText(count)}</Text>
        </View>
        <Touchable label={author} onPress={() => push('Profile', { from: 'feeditem', userId })} style={styles.author}>
          <Avatar uri={card.photoUrl} size={26} />
          <Text numberOfLines={1} style={styles.authorText}>
            {author}
          </Text>
        </Touchable>
      </View>
    </View>
  );
}

/** Memoized, because the authors arrive one by one, and each would otherwise re-render all comments. */
const CommentRow = memo(function CommentRow({ author, userId, comment, createdTime }: Comment) {
  // The state builder makes new comment objects on every run, but the list spreads them into
  // separate props. The memo therefore compares author, id, text and time one by one, and a row is
  // skipped while those are unchanged.
  const styles = useSheet(sheet);
  const { push } = useNavigation();
  // Stands in until the author's name has been fetched. The photo and the name both open the
  // profile by `userId`, which needs no loaded author.
  const name = author.name ?? 'Someone';
  const open = () => push('Profile', { from: 'comment', userId });
  return (
    <View style={styles.comment}>
      <Touchable label={`Photo of ${name}`} onPress={open}>
        <Avatar uri={author.photoUrl} size={ifSmall(32, 48)} />
      </Touchable>
      <View style={styles.words}>
        <View style={styles.byline}>
          <Touchable label={name} onPress={open} style={styles.words}>
            <Text numberOfLines={1} style={styles.name}>
              {name}
              {author.username ? <Text style={styles.quiet}>{` @${author.username}`}</Text> : null}
            </Text>
          </Touchable>
          <Text style={styles.quiet}>
            <TimeAgo time={createdTime} />
          </Text>
        </View>
        <Text style={styles.said}>{comment}</Text>
      </View>
    </View>
  );
});

/**
 * `cardId` is undefined until the card has been loaded, while `draftKey` is known from the start.
 */
interface ComposerProps {
  cardId?: string;
  /** The key of the comment that is not posted yet. */
  draftKey: string;
  /**
   * Called once the comment has been stored, not when it is sent.
   */
  onPosted: () => void;
}

function Composer({ cardId, draftKey, onPosted }: ComposerProps) {
  const styles = useSheet(sheet);
  const write = useWriteRequest();
  const [comment, setComment] = useDraft(draftKey);
  // Both the keyboard's send key and the button end up here, so the check for an empty comment
  // covers both.
  const handleCommentSubmit = () => {
    if (!comment) return alert('Please enter a comment');
    write.run(() => StatActionCreators.commentOnFeedItem(cardId, comment), {
      draftKey,
      alert: ['Something went wrong'],
      onStored: onPosted,
    });
  };
  // With no text the button only looks idle. It can still be pressed, and then the alert says what
  // is missing. The whole composer fades while a write is under way.
  return (
    <View style={[styles.composer, write.busy && styles.faded]}>
      <Input
        label="Add a comment"
        value={comment}
        onChangeText={setComment}
        autoCorrect
        returnKeyType="send"
        onSubmitEditing={handleCommentSubmit}
      />
      <Button
        label="Post Comment"
        kind={comment ? 'primary' : 'secondary'}
        onPress={handleCommentSubmit}
        textStyle={!comment && styles.idle}
      />
    </View>
  );
}

/**
 * `missing` has the same side as the card image, so the placeholder takes up the space that the
 * picture will fill.
 */
const sheet = defineSheet(({ colors, text }) => ({
  missing: {
    ...square(SIDE),
    alignSelf: 'center',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 14,
    borderRadius: 18,
    backgroundColor: colors.card,
  },
  missingIcon: iconStyle(48, colors.textQuiet),
  missingText: { ...text.heading, color: colors.textMuted },
  actions: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingHorizontal: 16 },
  author: { flex: 1, flexDirection: 'row', alignItems: 'center', justifyContent: 'flex-end', gap: 6, minHeight: 48 },
  authorText: { ...text.caption, flexShrink: 1, color: colors.text },
  comments: { gap: 16, marginHorizontal: 16, paddingTop: 12, borderTopWidth: 1, borderColor: colors.hairline },
  quiet: { ...text.caption, color: colors.textMuted },
  comment: { flexDirection: 'row', alignItems: 'flex-start', gap: 12 },
  words: { flex: 1 },
  byline: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  name: { ...text.label, fontSize: 15 },
  said: text.body,
  // The padding lets the page scroll far enough to lift the field above the keyboard.
  composer: { gap: 10, paddingHorizontal: 16, paddingTop: 20, paddingBottom: 240 },
  idle: { color: colors.textMuted },
  faded: { opacity: 0.5 },
}));
