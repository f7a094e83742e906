/*
 * Presents one habit with its instructions, the averages and texts of its reviews, and a button
 * that starts a one-week experiment with it. What is shown is derived from `UserStore` in one
 * function, while the requests made on opening ask for the habit, its reviews and the viewer's
 * recent experiments. Pressing the button first rules out a running experiment, then fixes the
 * week and sends the write. Reminders, the feed refresh and the way home all wait for the callback
 * that reports the experiment as created.
 */
import { Text, View } from 'react-native';
import { AlgoFeedActionCreators } from '@/core/feed/AlgoFeedActionCreators';
import { TextUtils } from '@/core/text/TextUtils';
import { type DateTime, now } from '@/core/time';
import type { Habit, HabitReview } from '@/core/user/records';
import { UserActionCreators } from '@/core/user/UserActionCreators';
import { UserStore } from '@/core/user/UserStore';
import { alert } from '@/platform/alert';
import { analytics } from '@/platform/analytics';
import { useDelayedFetches } from '@/shared/hooks/useDelayedFetches';
import { useStableStores } from '@/shared/hooks/useStableStores';
import { useWriteRequest } from '@/shared/hooks/useWriteRequest';
import { type ScreenProps, useOnOpened } from '@/shared/navigation';
import { StarRating } from '@/shared/rating';
import { defineSheet, GUTTER, useSheet } from '@/shared/styling';
import { colors } from '@/shared/theme';
import { Button, Card, Page, Screen } from '@/shared/ui';
import { rowStyle, Tag } from '../parts';
import { fetchExperiments, runningExperiment, scheduleReminders } from './experiments';
import { HabitHeader, HabitInstructions, RatingRows } from './habit';

/**
 * Kept outside the component so that every render hands the hook the same array.
 */
const STORES = [UserStore];

/**
 * Derives everything the screen shows from the store. The averages divide by the number of
 * reviews, so with no reviews they are 0 / 0, which is NaN. The screen therefore renders them only
 * when `tests` is above zero.
 */
function buildLabsHabitState(habitId: string) {
  const viewer = UserStore.getViewer();
  const known = UserStore.getReviewsForHabit(habitId);
  // `known` stays separate because a list that is absent and a list that is empty mean different
  // things. Only an empty one sets `untested` and shows "NO REVIEWS YET"; an absent one keeps the
  // heading "COMMUNITY REVIEWS".
  const reviews = known ?? [];
  const mean = (field: 'rating' | 'ease' | 'effect') =>
    reviews.reduce((sum, review) => sum + (review[field] ?? 0), 0) / reviews.length;
  // Finds the earliest review with the same rating and text. A review is listed only if it is its
  // own first match, which removes repeats: of "Great" with 5, "Great" with 5 and "Great" with 4,
  // the first and the third remain. Repeats still count in `tests` and in the averages.
  const firstLike = ({ rating, description }: HabitReview) =>
    reviews.find((other) => other.rating === rating && other.description === description);
  return {
    viewer,
    habit: UserStore.getHabitById(habitId),
    tests: reviews.length,
    untested: known?.length === 0,
    means: { rating: mean('rating'), ease: mean('ease'), effect: mean('effect') },
    written: reviews.filter((review) => review.id && review.description && firstLike(review) === review),
    running: Boolean(runningExperiment(UserStore.getExperiments(viewer?.id))),
  };
}

/** Returns when an experiment begins and ends: at midnight of `day`, and at five in the afternoon of the seventh day. */
function weekFrom(day: DateTime) {
  // Counting from midnight leaves minutes and seconds at zero, so only the hour has to be set. A
  // press on Monday at 14:20 gives Monday 00:00 to Sunday 17:00.
  const start = day.startOf('day');
  return { start, end: start.add(6, 'days').set('hour', 17) };
}

export default function LabsHabitScreen({ habitId, benefitId, resetToHome }: ScreenProps<'LabsHabit'>) {
  const styles = sheet();
  const { viewer, habit, tests, untested, means, written, running } = useStableStores(
    STORES,
    () => buildLabsHabitState(habitId),
    [habitId],
  );
  // The last request is skipped without a viewer, as it needs their id. Its experiments feed
  // `running`, which is what blocks a second start.
  useDelayedFetches([
    [0, () => UserActionCreators.fetchHabitsForBenefit(benefitId)],
    [0, () => UserActionCreators.getReviewsForHabit(habitId)],
    [0, () => viewer && fetchExperiments(viewer.id, 30, false)],
  ]);
  useOnOpened(() => analytics.logEvent('HabitScreen', { habit: habit?.title ?? '' }));

  const write = useWriteRequest();
  // The check for a running experiment comes first because it is the one refusal that is explained
  // to the user. A missing viewer or habit ends the press silently; the button is disabled without
  // a habit anyway.
  const handleStartPress = () => {
    if (running)
      return alert('Already in an experiment', 'Please finish your current experiment before starting the next one.');
    if (!viewer || !habit) return;
    // The clock is read at the press, not at render, so a screen left open past midnight still
    // starts its week on the current day.
    const { start, end } = weekFrom(now());
    // This does not belong in `onStored`, which does not run after the screen has closed. The experiment needs its
    // reminders even then.
    const handleExperimentCreated = () => {
      // Takes the same `end` that is sent with the experiment, because the last two reminders are
      // timed from it: 15:00 and 17:30 on the final day.
      scheduleReminders(habit, end);
      AlgoFeedActionCreators.getSocialFeed(viewer.id, viewer.username ?? '', true);
      alert('Experiment created!');
      resetToHome();
    };
    write.run(
      () =>
        UserActionCreators.startExperiment(
          viewer.id,
          habitId,
          start.toUtcText(),
          end.toUtcText(),
          '',
          1,
          handleExperimentCreated,
        ),
      { alert: 'Your experiment was not saved' },
    );
  };

  return (
    <Screen background={colors.background} edges="none">
      <Page bounces={false}>
        <HabitHeader habit={habit} />
        <View style={styles.body}>
          <HabitInstructions habit={habit} />
          <Details habit={habit} />
          {tests > 0 && (
            <View style={styles.section}>
              <Tag text={`TESTED ${tests} TIMES`} />
              <Card style={styles.card}>
                <RatingRows ratings={means} figures />
              </Card>
            </View>
          )}
          <View style={styles.section}>
            <Text style={styles.question}>Are you ready to try it?</Text>
            <Button label="Start this experiment" disabled={!habit} busy={write.busy} onPress={handleStartPress} />
          </View>
          <View style={styles.section}>
            <Tag text={untested ? 'NO REVIEWS YET' : 'COMMUNITY REVIEWS'} />
            {written.map((review) => (
              <HabitReviewCard key={review.id} review={review} />
            ))}
          </View>
        </View>
      </Page>
    </Screen>
  );
}

/**
 * The captions need care: "Duration" is the fixed length of the experiment and has to agree with
 * `weekFrom`, whereas `habit.duration` is shown as "Effort".
 */
function Details({ habit }: { habit?: Habit }) {
  const styles = useSheet(sheet);
  // Without a habit this parses the text "undefined" and gives NaN. NaN fails the comparison with
  // 5 below, so the column reads "Minimal", just as it does for 3 seconds.
  const seconds = Number.parseInt(String(habit?.duration), 10);
  const columns = [
    ['Duration', '1 week'],
    ['Time', TextUtils.titleCase(habit?.frequency) || 'Loading'],
    ['Effort', seconds >= 5 ? TextUtils.durationFormat(seconds) : 'Minimal'],
  ];
  return (
    <View style={styles.section}>
      <Tag text="EXPERIMENT DETAILS" />
      <View style={styles.columns}>
        {columns.map(([caption, value]) => (
          <View key={caption} style={styles.column}>
            <Text style={styles.caption}>{caption}</Text>
            <Text style={styles.value}>{value}</Text>
          </View>
        ))}
      </View>
    </View>
  );
}

/**
 * The text is measured before it is trimmed. "Good" has 4 characters and leaves only the stars,
 * "Loved it" has 8 and is quoted, and anything above 100 gets the smaller type.
 */
function HabitReviewCard({ review: { rating, description = '' } }: { review: HabitReview }) {
  const styles = useSheet(sheet);
  return (
    <Card style={styles.card}>
      <View style={styles.stars}>
        <Text style={styles.caption}>Rating</Text>
        <StarRating rating={rating} />
      </View>
      {description.length > 5 && (
        <Text style={[styles.quote, description.length > 100 && styles.longQuote]}>“{description.trim()}”</Text>
      )}
    </Card>
  );
}

const sheet = defineSheet(({ colors, text }) => ({
  body: { gap: 34, paddingHorizontal: GUTTER, paddingTop: 22, paddingBottom: 100 },
  section: { gap: 14 },
  card: { gap: 10 },
  question: { ...text.heading, textAlign: 'center' },
  columns: { flexDirection: 'row', gap: 8 },
  column: { flex: 1, alignItems: 'center', gap: 2 },
  caption: { ...text.caption, color: colors.textMuted },
  value: { ...text.label, textAlign: 'center' },
  stars: rowStyle(10),
  quote: text.body,
  longQuote: { fontSize: 14, lineHeight: 20 },
}));
