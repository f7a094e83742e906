import { useEffect, useState } from 'react';
import { Text, View } from 'react-native';
import { TextUtils } from '@/core/text/TextUtils';
import { now } from '@/core/time';
import type { Attribute, User } from '@/core/user/records';
import { UserActionCreators } from '@/core/user/UserActionCreators';
import { UserStore } from '@/core/user/UserStore';
import { alert } from '@/platform/alert';
import { analytics } from '@/platform/analytics';
import { SlantView } from '@/shared/image';
import { type ScreenProps, useNavigation, useOpened } from '@/shared/navigation';
import { Picture } from '@/shared/picture';
import { defineSheet, fill, GUTTER, ifSmall, LookProvider, textSize } from '@/shared/styling';
import { BackButton, Button, EmptyState, List, Screen, ScreenHeader, Spinner } from '@/shared/ui';
import { useSteadyStores } from '@/shared/useSteadyStores';
import { useTimedFetches } from '@/shared/useTimedFetches';
import { Avatar } from '../parts/portrait';
import { type DataReviewAnswer, fetchDataReview } from './reviewAnswer';
import { BOXES, introduction, type Review } from './reviewText';
import { TopicBox } from './TopicBox';

const STORES = [UserStore];
const ID_LENGTH = 36;
const DARK = '#070e18';
const PAPER = '#e9eff5';
const ROWS = [{ id: 'intro' }, ...BOXES, { id: 'cta' }];

function buildState(userId: string) {
  const viewerId = UserStore.getViewer()?.id ?? '';
  const valid = userId === viewerId || userId?.length === ID_LENGTH;
  const user: User = valid ? UserStore.getUserById(userId) : {};
  return { viewerId, valid, user, attributes: UserStore.getAttributesForUser(userId) };
}

const markRead = (viewerId: string) =>
  UserActionCreators.setAttribute(viewerId, 'data_review_opened', 'Opened Data Review', String(now().unix()));

export default function DataReviewScreen({ userId }: ScreenProps<'DataReview'>) {
  const styles = sheet();
  const { viewerId, valid, user, attributes } = useSteadyStores(STORES, () => buildState(userId), [userId]);
  const written = attributes.data_review_by;
  const reviewDate = written?.createdTime;
  const [answered, setAnswered] = useState<boolean>();
  const [answer, setAnswer] = useState<DataReviewAnswer>({});
  const [subtitles] = useState(() => new Map<string, string>());

  useEffect(() => {
    if (!valid) alert('Invalid user ID', userId);
  }, [valid, userId]);
  useOpened(() => analytics.logEvent('Data_Review'));
  useTimedFetches([[0, () => UserActionCreators.getAttributesForUser(userId, true).then(setAnswered)]], {
    when: valid,
  });
  useTimedFetches(
    [
      [0, () => user.username && fetchDataReview(user.username, setAnswer)],
      [1000, () => viewerId && markRead(viewerId)],
    ],
    { when: Boolean(reviewDate) },
  );

  if (!written || !reviewDate)
    return (
      <Screen>
        <ScreenHeader title="Your Data Review" leave="close" />
        {valid && answered === undefined ? (
          <Spinner fill />
        ) : answered === false ? (
          <EmptyState icon="controls/offline.png" title="Your review could not be loaded" />
        ) : (
          <EmptyState
            icon="icons/icon_hex.png"
            title="No review yet"
            message="It shows here once a coach has written it."
          />
        )}
      </Screen>
    );

  const review: Review = { user, attributes, answer };
  const trends = { username: user.username, end: reviewDate, subtitles };
  const renderRow = (row: (typeof ROWS)[number]) => {
    if (row.id === 'cta') return <CallToAction viewerId={viewerId} />;
    return (
      <LookProvider light>
        {'blocks' in row ? <TopicBox box={row} review={review} trends={trends} /> : <Introduction review={review} />}
      </LookProvider>
    );
  };
  return (
    <Screen ground={DARK}>
      <List
        data={ROWS}
        renderItem={({ item }) => renderRow(item)}
        ListHeaderComponent={<ReviewHeader user={user} written={written} />}
        // Every graph is a page of the website: only the boxes near the screen may ask for theirs.
        initialNumToRender={3}
        maxToRenderPerBatch={1}
        windowSize={3}
        bounces={false}
        style={styles.paper}
      />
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
        <Avatar photoUrl={user.photoUrl} size={40} />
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

const sheet = defineSheet(({ colors, text }) => ({
  paper: { backgroundColor: PAPER },
  header: { height: 260, overflow: 'hidden', backgroundColor: DARK },
  glow: { ...fill, tintColor: '#14507d' },
  titles: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 6, paddingTop: 16 },
  name: { ...text.overline, marginTop: 4 },
  title: { ...text.title, ...ifSmall(textSize(28, 34), textSize(34, 40)) },
  author: { ...text.caption, fontSize: ifSmall(11, 12), color: colors.textSoft },
  slant: { marginBottom: -1 },
  close: { position: 'absolute', top: 12, right: GUTTER },
  introduction: { gap: 12, paddingHorizontal: 28, paddingTop: 14, paddingBottom: 28 },
  greeting: text.value,
  paragraph: text.body,
  actions: { gap: 12, marginTop: 14, paddingHorizontal: GUTTER, paddingVertical: 36, backgroundColor: DARK },
}));
