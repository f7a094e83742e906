/*
 * Lets the viewer set a goal for the week in two steps: first a category from a list, then a level
 * within it. Last week's activity is read from the stores and decides which categories are
 * offered, which figures they show and what the level choice works with; a request made on opening
 * fills those stores. Choosing a category replaces the list with `LevelChoice`, whose start button
 * comes back to `handleStartPress`. Once the goal is stored, the feed is reloaded before the
 * screen closes.
 */
import { useState } from 'react';
import { Text, View } from 'react-native';
import { AlgoFeedActionCreators } from '@/core/feed/AlgoFeedActionCreators';
import { useStores } from '@/core/flux';
import { GoalActionCreators } from '@/core/goals/GoalActionCreators';
import { GoalStore } from '@/core/goals/GoalStore';
import { TarrowActionCreators } from '@/core/tarrow/TarrowActionCreators';
import { TarrowStore } from '@/core/tarrow/TarrowStore';
import { TextUtils } from '@/core/text/TextUtils';
import { UserStore } from '@/core/user/UserStore';
import { alert } from '@/platform/alert';
import { analytics } from '@/platform/analytics';
import { LocalNotificationsManager } from '@/platform/notifications';
import { isIos } from '@/platform/os';
import { GoalHelpers } from '@/shared/goals';
import { useDelayedFetches } from '@/shared/hooks/useDelayedFetches';
import { afterDoubleTapTimeout } from '@/shared/hooks/useDoubleTapGuard';
import { useRequest } from '@/shared/hooks/useRequest';
import { useTimers } from '@/shared/hooks/useTimers';
import { useWriteRequest } from '@/shared/hooks/useWriteRequest';
import { type ScreenProps, useOnOpened } from '@/shared/navigation';
import { Picture } from '@/shared/picture';
import { circle, defineSheet, fill, GUTTER, iconStyle, ifSmall, useSheet, useTheme } from '@/shared/styling';
import { LoadFailure, Page, Screen, ScreenHeader, Spinner, Touchable } from '@/shared/ui';
import { GOAL_CATEGORIES, type GoalCategory } from './categories';
import { LevelChoice } from './LevelChoice';
import { readLastWeek } from './lastWeek';
import type { GoalLevel } from './levels';

/**
 * Kept outside the component, so that `useStores` gets the same array on each render.
 */
const STORES = [TarrowStore, GoalStore];

/** Schedules a reminder for the afternoon of the Monday on which this week's goals end. */
function setGoalReminder(): void {
  // Counts back 546 minutes, or 9 hours and 6 minutes, from the end of the day, which gives 14:53.
  // The deadline is computed anew here and not taken from the screen.
  LocalNotificationsManager.scheduleNotification({
    date: GoalHelpers.getNextDeadline().deadline.endOf('day').subtract(546, 'minutes').toUtcText(),
    title: 'What are your goals? 📈',
    body: 'It’s time to set some new goals for the week!',
    sound: false,
    identifier: 'goal',
    uri: '/newgoal/',
  });
}

export default function CreateGoalScreen({ from }: ScreenProps<'CreateGoal'>) {
  const viewer = UserStore.getViewer();
  const { id: userId = '', username = '' } = viewer ?? {};
  // Computed once, when the screen mounts. The week that is shown, the range that is fetched and
  // the times that are sent thus stay the same even if the deadline passes while the screen is
  // open.
  const [goalWeek] = useState(GoalHelpers.getNextDeadline);
  const { startline, deadline } = goalWeek;
  // The activity of the seven days before the goal week is the basis for the suggestions.
  const dataStart = startline.subtract(7, 'days');
  const [days] = useState(() => TextUtils.getDayRange(dataStart, startline));
  // `week` stays empty until the stores hold the activity, and that is what the rendering below
  // waits for. `started` lists the types of the active goals and marks their categories.
  const { week, started } = useStores(
    STORES,
    () => ({ week: readLastWeek(userId, days), started: GoalStore.getActiveGoals().map(({ goalType }) => goalType) }),
    [userId],
  );
  const [category, setCategory] = useState<GoalCategory>();
  const [justChosen, setJustChosen] = useState(false);
  // Covers the time between the stored goal and the closing of the screen, when the write itself
  // is over but a second press would create another goal.
  const [leaving, setLeaving] = useState(false);
  const write = useWriteRequest();
  const timers = useTimers();

  const lastWeek = useRequest(() => {
    // After a deep link no other screen has fetched the existing goals, and an earlier request may have failed.
    if (!GoalStore.getActiveGoals().length)
      GoalActionCreators.fetchGoalsForUser(userId, dataStart.dayKey(), deadline.dayKey());
    // Only this request is returned, so it alone decides whether the failure view appears. The
    // goals are fetched alongside, and the list doesn't wait for them.
    return TarrowActionCreators.fetchTarrowDateRangeData(userId, dataStart.dayKey(), startline.dayKey(), true);
  });
  useDelayedFetches([[0, lastWeek.refetch]]);
  useOnOpened(() => {
    analytics.logEvent('Goal_Creator', { from, type: category?.key, viewer: username });
    if (isIos) setGoalReminder();
  });

  // The level choice appears at once under an invisible layer that catches touches until the time
  // for a double tap is over.
  function choose(chosen: GoalCategory) {
    setCategory(chosen);
    setJustChosen(true);
    afterDoubleTapTimeout(() => setJustChosen(false));
  }

  // Start and goal values come from the chosen level unchanged, and the times from the week fixed
  // on opening. While a goal is being stored or the screen is about to close, a press only shows a
  // notice.
  function handleStartPress({ slug, type, start, goal }: GoalLevel) {
    if (write.busy || leaving) return alert('Please wait', 'The goal is being set up...');
    const times = { start_time: startline.toUtcText(), end_time: deadline.toUtcText() };
    const body = {
      slug,
      userId,
      public: false,
      suggested: from,
      ...times,
      goal_type: type,
      start_value: start,
      goal_value: goal,
    };
    write.run(() => GoalActionCreators.createGoalForUser(body, userId), {
      alert: 'Error making goal',
      onStored() {
        // Set before the wait begins, so that there is no moment in which the button is free
        // again.
        setLeaving(true);
        // Goes back only after the feed has loaded, so the screen underneath can already show its
        // new state.
        timers.after(32, () => AlgoFeedActionCreators.getLatestFeed(userId, username, true).then(write.goBack));
      },
    });
  }

  // Both are needed: a category can only be chosen from the list, and the list is drawn only when
  // `week` is there.
  if (category && week)
    return (
      <Screen light>
        <LevelChoice
          category={category}
          week={week}
          goalWeek={goalWeek}
          viewer={viewer}
          busy={write.busy || leaving}
          onStart={handleStartPress}
          onCancel={write.goBack}
        />
        {/* The second tap of a double tap on the category could hit "Start". */}
        {justChosen && <View style={fill} />}
      </Screen>
    );

  // A plain call and not `useSheet`, since this line is skipped once a category is chosen, and
  // React requires hooks to run in the same order on each render.
  const styles = sheet(true);
  // Stored activity takes precedence over the state of the request, so a failed refresh doesn't
  // hide a list that can be shown. A category without an `offered` test is listed regardless of
  // the activity.
  return (
    <Screen light>
      <ScreenHeader title="NEW GOAL" />
      <View style={styles.titles}>
        <Text role="heading" style={styles.question}>
          What do you want to achieve?
        </Text>
        <Text style={styles.line}>Set new goals with gradual increases from last week!</Text>
      </View>
      {week ? (
        <Page contentContainerStyle={styles.list}>
          {GOAL_CATEGORIES.filter(({ offered }) => offered?.(week) ?? true).map((each) => (
            <CategoryRow
              key={each.key}
              category={each}
              figure={each.figure(week, viewer)}
              active={each.types.some((type) => started.includes(type))}
              onPress={() => choose(each)}
            />
          ))}
        </Page>
      ) : lastWeek.isError ? (
        <LoadFailure {...lastWeek} />
      ) : (
        <View style={styles.loading}>
          <Spinner size="large" />
          <Text style={styles.line}>Loading your activity from last week</Text>
        </View>
      )}
    </Screen>
  );
}

interface RowProps {
  category: GoalCategory;
  /**
   * A pair of amount and words, or nothing if the category has no figure to show for last week.
   */
  figure: ReturnType<GoalCategory['figure']>;
  /** Whether one of the category's goals is set for this week. */
  active: boolean;
  onPress: () => void;
}

function CategoryRow({ category, figure, active, onPress }: RowProps) {
  const { title, subtitle, listIcon, pictureScale = 1, colors } = category;
  const styles = useSheet(sheet);
  // Without a figure both parts are undefined and the text on the right is left out. An empty
  // amount leaves only the words, which is also why the joined value for the label is trimmed.
  const [amount, words] = figure ?? [];
  return (
    <Touchable
      label={active ? `${title}, goal set` : title}
      value={figure?.join(' ').trim()}
      underlay={useTheme().colors.pressed}
      onPress={onPress}
      style={styles.row}
    >
      <View style={[styles.disc, { backgroundColor: colors.disc }]}>
        <Picture name={listIcon} style={iconStyle(pictureScale * ifSmall(20, 24))} />
      </View>
      <View style={styles.names}>
        <Text style={styles.title}>{title}</Text>
        <Text style={styles.small}>{subtitle}</Text>
      </View>
      {words && (
        <Text style={[styles.small, styles.figure]}>
          {amount ? <Text style={styles.amount}>{`${amount}\n`}</Text> : null}
          {words}
        </Text>
      )}
      <Picture
        name={active ? 'check.png' : 'arrows/arrow_white.png'}
        style={iconStyle(20, active ? '#0fec62' : '#667588')}
      />
    </Touchable>
  );
}

/**
 * Shared by the screen and its rows. `small` serves both the subtitle and the words of the figure,
 * with `figure` adding only the alignment, and `amount` is applied to a text nested in these
 * words, so it overrides their size.
 */
const sheet = defineSheet(({ colors, text }) => ({
  titles: { gap: 4, paddingHorizontal: GUTTER, paddingBottom: ifSmall(8, 16) },
  question: { ...text.title, fontSize: ifSmall(20, 25) },
  line: { ...text.detail, fontSize: ifSmall(12, 14) },
  loading: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 16 },
  list: { width: '100%', maxWidth: 600, alignSelf: 'center' },
  row: {
    flexGrow: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: ifSmall(8, 12),
    paddingLeft: GUTTER,
    paddingRight: GUTTER - 6,
    paddingVertical: 4,
    borderTopWidth: 1,
    borderTopColor: colors.card,
  },
  disc: { ...circle(ifSmall(36, 46)), alignItems: 'center', justifyContent: 'center' },
  names: { flex: 1 },
  title: { ...text.label, fontSize: ifSmall(15, 17) },
  small: { ...text.caption, fontSize: ifSmall(11, 13) },
  figure: { textAlign: 'right' },
  amount: { ...text.value, fontSize: ifSmall(14, 17), lineHeight: 21 },
}));
