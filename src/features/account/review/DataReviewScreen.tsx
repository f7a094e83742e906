/*
 * Shows the review that a coach has written for a user, as a page of boxes that grows while it is
 * read. The state comes from UserStore, where the attribute data_review_by tells whether there is
 * a review and when it was written. The user's attributes are fetched first; once that date is
 * known, the numbers are fetched and the review is marked as opened. Until the numbers arrive, the
 * boxes render with an empty response.
 */
import { useRef, useState } from 'react';
import { type ScrollViewProps, Text, View } from 'react-native';
import { getSizes } from '@/core/screen/ScreenSizes';
import { TextUtils } from '@/core/text/TextUtils';
import { now } from '@/core/time';
import type { Attribute, User } from '@/core/user/records';
import { UserActionCreators } from '@/core/user/UserActionCreators';
import { UserStore } from '@/core/user/UserStore';
import { analytics } from '@/platform/analytics';
import { useDelayedFetches } from '@/shared/hooks/useDelayedFetches';
import { useRequest } from '@/shared/hooks/useRequest';
import { useStableStores } from '@/shared/hooks/useStableStores';
import { canBeUserId, useInvalidIdAlert } from '@/shared/hooks/useValidUserId';
import { Avatar, SlantView } from '@/shared/image';
import { type ScreenProps, useNavigation, useOnOpened } from '@/shared/navigation';
import { Picture } from '@/shared/picture';
import { defineSheet, fill, GUTTER, ifSmall, ThemeProvider, textSize } from '@/shared/styling';
import { BackButton, Button, EmptyState, Page, Screen, ScreenHeader } from '@/shared/ui';
import { type DataReviewResponse, fetchDataReview } from './reviewResponse';
import { introduction, REVIEW_TOPICS, type Review } from './reviewText';
import { TopicBox } from './TopicBox';

const STORES = [UserStore];
const DARK = '#070e18';
/**
 * Also the colour of the slanted edge of the header, which has to match the page below it.
 */
const PAPER = '#e9eff5';
const FIRST_BOXES = 2;
const { windowHeight } = getSizes();

/**
 * An invalid id gets an empty user without a lookup. A missing viewer gives '', which later keeps
 * `markRead` from running.
 */
function buildState(userId: string) {
  const viewerId = UserStore.getViewer()?.id ?? '';
  const valid = canBeUserId(userId);
  const user: User = valid ? UserStore.getUserById(userId) : {};
  return { viewerId, valid, user, attributes: UserStore.getAttributesForUser(userId) };
}

/**
 * Stores the time as an attribute of the viewer, who may be someone other than the user of the
 * review.
 */
const markRead = (viewerId: string) =>
  UserActionCreators.setAttribute(viewerId, 'data_review_opened', 'Opened Data Review', String(now().unix()));

/**
 * Adds a box only when the user has scrolled to within a screen of it, because every graph is a web view. A virtualized
 * list won't do: it estimates the heights of rows. The boxes are so uneven that it could stop short of the end.
 */
function useReading() {
  const [boxes, setBoxes] = useState(FIRST_BOXES);
  // A ref, because a new offset needs no render. The infinite height makes `addWhenNear` return
  // until a real height is reported.
  const page = useRef({ offset: 0, height: Number.POSITIVE_INFINITY }).current;
  const addWhenNear = () => {
    // The window ends at offset + windowHeight, and the second windowHeight is the distance at
    // which a box is added early. With a window of 800 and a page of 5000, that begins at offset
    // 3400, as 3400 + 1600 = 5000.
    if (boxes === REVIEW_TOPICS.length || page.offset + 2 * windowHeight < page.height) return;
    // Adds one box at a time: the next one waits until the height of this one is known.
    page.height = Number.POSITIVE_INFINITY;
    // Relies on the new box changing the height of the content: without another height report the
    // page would stop growing.
    setBoxes(boxes + 1);
  };
  const scrolling: ScrollViewProps = {
    scrollEventThrottle: 100,
    onScroll({ nativeEvent }) {
      page.offset = nativeEvent.contentOffset.y;
      addWhenNear();
    },
    // Also fills a short page before any scrolling: with a window of 800, a page of 1500 gets
    // another box at offset 0.
    onContentSizeChange(_, height) {
      page.height = height;
      addWhenNear();
    },
  };
  return { boxes, scrolling };
}

export default function DataReviewScreen({ userId }: ScreenProps<'DataReview'>) {
  const styles = sheet();
  const { viewerId, valid, user, attributes } = useStableStores(STORES, () => buildState(userId), [userId]);
  const written = attributes.data_review_by;
  const reviewDate = written?.createdTime;
  const request = useRequest(() => UserActionCreators.getAttributesForUser(userId, true));
  const [response, setResponse] = useState<DataReviewResponse>({});
  const reading = useReading();

  useInvalidIdAlert(!valid, userId);
  useOnOpened(() => analytics.logEvent('Data_Review'));
  useDelayedFetches([[0, request.refetch]], { when: valid });
  // Starts when the review date is known. The write waits a second, so a review that is closed
  // sooner isn't marked as opened.
  useDelayedFetches(
    [
      [0, () => user.username && fetchDataReview(user.username, setResponse)],
      [1000, () => viewerId && markRead(viewerId), 'once'],
    ],
    { when: Boolean(reviewDate) },
  );

  // Has to stay below the hooks, since React needs the same hooks in the same order in every
  // render.
  if (!written || !reviewDate)
    return (
      <Screen>
        <ScreenHeader title="Your Data Review" leave="close" />
        <EmptyState
          request={valid ? request : undefined}
          icon="icons/icon_hex.png"
          title="No review yet"
          message={'It shows here once a coach has written\u00a0it.'}
        />
      </Screen>
    );

  const review: Review = { user, attributes, response };
  // The graphs end on the day of the review, not today, so they keep matching what the coach wrote
  // about them.
  const trends = { username: user.username, end: reviewDate };
  // The buttons wait for the last box, or each new box would push them down.
  return (
    <Screen background={DARK}>
      <Page {...reading.scrolling} removeClippedSubviews bounces={false} style={styles.paper}>
        <ReviewHeader user={user} written={written} />
        <ThemeProvider light>
          <Introduction review={review} />
          {REVIEW_TOPICS.slice(0, reading.boxes).map((box) => (
            <TopicBox key={box.id} box={box} review={review} trends={trends} />
          ))}
        </ThemeProvider>
        {reading.boxes === REVIEW_TOPICS.length && <CallToAction viewerId={viewerId} />}
      </Page>
    </Screen>
  );
}

function ReviewHeader({ user, written }: { user: User; written: Attribute }) {
  const styles = sheet();
  const coach = TextUtils.getCoachName(written.value, true);
  return (
    <View style={styles.header}>
      <Picture name="gradients/gradient_radial_dirty.png" style={styles.glow} />
      <View style={styles.titles}>
        <Avatar uri={user.photoUrl} size={40} />
        <Text style={styles.name}>{user.name?.toUpperCase()}</Text>
        <Text role="heading" style={styles.title}>
          Your Data Review
        </Text>
        <Text style={styles.author}>
          {`Written for you ${TextUtils.measureTimestamp(written.createdTime)}\u00a0by Coach ${coach}`}
        </Text>
      </View>
      <SlantView height={40} color={PAPER} style={styles.slant} />
      <BackButton close style={styles.close} />
    </View>
  );
}

/**
 * Expects the greeting first, as the first paragraph gets its own style. The texts serve as keys,
 * so no two may be equal.
 */
function Introduction({ review }: { review: Review }) {
  const styles = sheet(true);
  return (
    <View style={styles.introduction}>
      {introduction(review).map((paragraph, index) => (
        <Text key={paragraph} style={index ? styles.paragraph : styles.greeting}>
          {paragraph}
        </Text>
      ))}
    </View>
  );
}

/**
 * `ownerId` is the viewer, whoever the review is about.
 */
function CallToAction({ viewerId }: { viewerId: string }) {
  const styles = sheet();
  const navigation = useNavigation();
  return (
    <View style={styles.actions}>
      <Button kind="secondary" label="Go Back" onPress={navigation.goBack} />
      <Button
        label="Discuss with Coach"
        icon="icons/icon_chat.png"
        onPress={() => navigation.navigate('XFeed', { from: 'datareview', ownerId: viewerId })}
      />
    </View>
  );
}

/**
 * The header clips at its height of 260. The negative margin moves the slant one unit past that
 * edge, so that no dark line remains above the page.
 */
const sheet = defineSheet(({ colors, text }) => ({
  paper: { backgroundColor: PAPER },
  header: { height: 260, overflow: 'hidden', backgroundColor: DARK },
  glow: { ...fill, tintColor: '#14507d' },
  titles: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 6,
    paddingTop: 16,
    paddingHorizontal: GUTTER,
  },
  name: { ...text.overline, marginTop: 4, textAlign: 'center' },
  title: { ...text.title, ...ifSmall(textSize(28, 34), textSize(34, 40)) },
  author: { ...text.caption, fontSize: ifSmall(11, 12), color: colors.textSoft },
  slant: { marginBottom: -1 },
  close: { position: 'absolute', top: 12, right: GUTTER },
  introduction: { gap: 12, paddingHorizontal: 28, paddingTop: 14, paddingBottom: 28 },
  greeting: text.value,
  paragraph: text.body,
  actions: { gap: 12, marginTop: 14, paddingHorizontal: GUTTER, paddingVertical: 36, backgroundColor: DARK },
}));
