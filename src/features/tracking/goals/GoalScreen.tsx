/*
 * Shows a single goal: a header, its progress, the days of its week and a way to delete it. All
 * data on display come from `buildGoalScreenState`, which reads the stores and derives the goal's
 * days first, because both the progress and the week's area depend on them. Two fetches fill those
 * stores: the goals as soon as the viewer's id is known, then the week's data once the goal has
 * given its first and last day. Until the goal has a type, a waiting view stands in for the page.
 * Deleting hides the screen at once and brings it back if the request fails.
 */
import { useEffect, useState } from 'react';
import { Text, View } from 'react-native';
import { AlgoFeedActionCreators } from '@/core/feed/AlgoFeedActionCreators';
import { useStores } from '@/core/flux';
import { GoalActionCreators } from '@/core/goals/GoalActionCreators';
import { GoalStore } from '@/core/goals/GoalStore';
import type { Goal } from '@/core/goals/records';
import { getSizes } from '@/core/screen/ScreenSizes';
import { SleepActionCreators } from '@/core/sleep/SleepActionCreators';
import { SleepStore } from '@/core/sleep/SleepStore';
import { TarrowActionCreators } from '@/core/tarrow/TarrowActionCreators';
import { TarrowStore } from '@/core/tarrow/TarrowStore';
import { toNumber } from '@/core/text/numeric';
import { type DayRangeEntry, TextUtils } from '@/core/text/TextUtils';
import { now } from '@/core/time';
import type { User } from '@/core/user/records';
import { UserStore } from '@/core/user/UserStore';
import { GoalHelpers } from '@/shared/goals';
import { useDelayedFetches } from '@/shared/hooks/useDelayedFetches';
import { useTimers } from '@/shared/hooks/useTimers';
import { useWriteRequest } from '@/shared/hooks/useWriteRequest';
import type { ScreenProps } from '@/shared/navigation';
import { Picture } from '@/shared/picture';
import { defineSheet, fill, GUTTER, iconStyle, ifSmall, useSheet } from '@/shared/styling';
import { BackButton, Button, Page, Screen } from '@/shared/ui';
import { GoalProgress } from './GoalProgress';
import { GoalWeek } from './GoalWeek';
import { clampShare, daysOfGoal, getGoalWeekData } from './goalDays';

/**
 * Kept outside the component so that `useStores` gets the same array on every render.
 */
const STORES = [GoalStore, TarrowStore, SleepStore, UserStore];
/**
 * Read once when the module loads, so the header's measures below do not follow a later change of
 * the window's size.
 */
const { windowWidth, ipx, bigPhone } = getSizes();

/**
 * Returns how much of the goal is reached. The back end does not count sleep towards a goal, so the week's nights are added
 * up here.
 */
function progressOf(goal: Goal, viewer: User, days: readonly DayRangeEntry[]) {
  // For other goal types the helpers supply both values. `clampShare` is still applied, since
  // GoalProgress turns the share directly into widths and margins.
  if (goal.goalType !== 'sleep')
    return {
      share: clampShare(GoalHelpers.getProgressPercent(goal, viewer)),
      sentence: GoalHelpers.getProgressText(goal, viewer),
    };
  // This is the average night, not the week's total, so the goal value has to be a length per
  // night in the same unit. An average of 25200 against a goal value of 28800 gives a share of
  // 0.875.
  const slept = SleepStore.getSleepForDays(viewer.id, days).averages.totalDuration;
  return {
    share: clampShare(slept / toNumber(goal.metadata?.goalValue)),
    sentence: slept ? `Slept for ${TextUtils.durationFormat(slept)}` : 'No sleep yet',
  };
}

/**
 * Passes the same `days` to the progress and to the week's area, so that both describe the same
 * week.
 */
function buildGoalScreenState(goalId: string) {
  // The empty object lets everything below read the viewer's fields before a viewer is there; `id`
  // is then simply undefined.
  const viewer: User = UserStore.getViewer() ?? {};
  const goal = GoalStore.getGoalById(goalId);
  const days = daysOfGoal(goal);
  return { viewer, goal, days, progress: progressOf(goal, viewer, days), area: getGoalWeekData(goal, viewer, days) };
}

export default function GoalScreen({ goalId }: ScreenProps<'Goal'>) {
  // `goalId` is listed as a dependency because the builder closes over it.
  const { viewer, goal, days, progress, area } = useStores(STORES, () => buildGoalScreenState(goalId), [goalId]);
  const [loadedForAWhile, setLoadedForAWhile] = useState(false);
  const [deleted, setDeleted] = useState(false);
  const timers = useTimers();
  const write = useWriteRequest();
  // An empty id is falsy, which holds back both fetches and the feed refresh until there is a
  // viewer.
  const { id: userId = '', username = '' } = viewer;
  const { goalType } = goal;
  // Both are undefined while the goal has no days, and equal if it has just one.
  const [from, to] = [days[0]?.date, days.at(-1)?.date];

  // After 3.2 seconds without a goal, the waiting view changes from loading to not found and
  // offers a button to leave. `void` keeps the effect from returning a value, which React would
  // take for a cleanup function.
  useEffect(() => void timers.after(3200, () => setLoadedForAWhile(true)), [timers]);
  // Covers last week from its first day up to seven days from now. That end always falls in next
  // week, so the range reaches past the current week.
  const fetchGoals = () => {
    const lastWeek = now().startOf('week').subtract(1, 'week');
    return GoalActionCreators.fetchGoalsForUser(userId, lastWeek.dayKey(), now().add(7, 'days').dayKey(), true);
  };
  useDelayedFetches([[0, fetchGoals]], { when: Boolean(userId) });
  // After a deep link, the week is known only when the goal has been fetched.
  const fetchWeek = () => {
    // The `when` below already asks for both days. The check also narrows their types for the
    // calls that follow.
    if (!from || !to) return;
    TarrowActionCreators.fetchTarrowDateRangeData(userId, from, to, true);
    // `progressOf` reads SleepStore for sleep goals only, so other goals do without this request.
    if (goalType === 'sleep') SleepActionCreators.fetchSmartSleepForDays(userId, username, from, to);
  };
  // The key holds the three values of the goal that `fetchWeek` depends on, so it changes when the
  // goal arrives or its week moves.
  useDelayedFetches([[0, fetchWeek]], { when: Boolean(userId && from && to), key: `${goalType} ${from} ${to}` });

  // Leaves the screen without waiting for the server. The request goes on meanwhile, and a failure
  // raises the alert and undoes `deleted`.
  function handleDeletePress() {
    // Has to come first: if the goal leaves the store while this screen is still mounted, the
    // empty render keeps "Goal not found" from appearing.
    setDeleted(true);
    write.run(
      async () => {
        const outcome = await GoalActionCreators.deleteGoal(goalId);
        // The feed is reloaded only after a successful deletion, and is not awaited, so it does
        // not delay the outcome handed to `write.run`.
        if (outcome.ok && userId) AlgoFeedActionCreators.getLatestFeed(userId, username, true);
        return outcome;
      },
      { alert: 'Your goal was not deleted', onFailed: () => setDeleted(false) },
    );
    write.goBack();
  }

  // This component renders Screen instead of sitting inside it, so it picks its sheet itself, with
  // the same `false` that it passes as `light`.
  const styles = sheet(false);
  // The early returns must stay below all hooks, because React needs the same hooks in the same
  // order on each render.
  if (deleted) return null;
  if (!goalType)
    return (
      <Screen light={false}>
        <View style={styles.top}>
          <Picture name="gradients/gradient_radial_top.png" style={styles.glow} />
          <Text role="heading" style={styles.waiting}>
            {loadedForAWhile ? 'Goal not found' : 'Loading goal...'}
          </Text>
          {loadedForAWhile ? (
            <Button label="Go back" kind="secondary" onPress={write.goBack} />
          ) : (
            <BackButton style={styles.back} />
          )}
        </View>
      </Screen>
    );
  // Without an end time there is nothing to count down to, so a spacer keeps the top free for the
  // back button, which is positioned absolutely. The week's container is drawn even when `area` is
  // empty, since its `flexGrow` pushes the foot down.
  return (
    <Screen light={false}>
      <Page>
        {goal.endTime ? (
          <>
            <Top goal={goal} viewer={viewer} />
            <GoalProgress goalType={goalType} startTime={goal.startTime} endTime={goal.endTime} {...progress} />
          </>
        ) : (
          <View style={styles.backRoom} />
        )}
        <View style={styles.week}>{area && <GoalWeek area={area} goalType={goalType} viewer={viewer} />}</View>
        <View style={styles.foot}>
          <Button label="Delete this goal" kind="danger" small onPress={handleDeletePress} />
          {goal.createdTime && (
            <Text style={styles.created}>{`Created ${TextUtils.measureTimestamp(goal.createdTime)}`}</Text>
          )}
        </View>
        <BackButton style={styles.back} />
      </Page>
    </Screen>
  );
}

function Top({ goal, viewer }: { goal: Goal; viewer: User }) {
  const styles = useSheet(sheet);
  const { goalType } = goal;
  const icon = GoalHelpers.getIconImage(goalType);
  // The third argument asks for the secondary description. If there is one, the title takes the
  // smaller `tight` sizes to make room for it.
  const subtitle = GoalHelpers.getGoalDescription(goal, viewer, true);
  return (
    <View style={styles.top}>
      <View style={[styles.wash, GoalHelpers.goalBackground(goalType)]} />
      <Picture name="gradients/gradient_radial_top.png" style={[styles.glow, GoalHelpers.goalTint(goalType)]} />
      {icon && <Picture name={icon} style={styles.icon} />}
      <Text style={[styles.overline, GoalHelpers.goalColor(goalType)]}>WEEKLY GOAL</Text>
      <Text role="heading" style={[styles.title, subtitle ? styles.tight : null]}>
        {`🎯 ${GoalHelpers.getGoalDescription(goal, viewer)}`}
      </Text>
      {subtitle ? <Text style={styles.subtitle}>{subtitle}</Text> : null}
    </View>
  );
}

/**
 * `tight` must follow `title` in the style array to override its font size and line height. The
 * header's height scales with the window: a width of 376 gives 360 × 0.55 = 198, or 237.6 with the
 * factor 0.66.
 */
const sheet = defineSheet(({ colors, text }) => ({
  top: {
    minHeight: (windowWidth - 16) * (ipx ? 0.66 : 0.55),
    alignItems: 'center',
    justifyContent: 'center',
    gap: 6,
    padding: GUTTER,
  },
  wash: { ...fill, opacity: 0.1 },
  glow: { ...fill, opacity: 0.4 },
  back: { position: 'absolute', top: 12, left: GUTTER, backgroundColor: colors.scrim },
  backRoom: { height: 64 },
  waiting: { ...text.heading, marginBottom: 12 },
  icon: { ...iconStyle(bigPhone ? 70 : 56), marginBottom: 10, opacity: 0.65 },
  overline: text.overline,
  title: { ...text.title, fontSize: ifSmall(20, 26), lineHeight: ifSmall(26, 32), textAlign: 'center' },
  tight: { fontSize: ifSmall(18, 22), lineHeight: ifSmall(22, 27) },
  subtitle: { ...text.detail, textAlign: 'center', color: colors.text, opacity: 0.75 },
  week: { flexGrow: 1 },
  foot: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 12, padding: GUTTER },
  created: { ...text.caption, flexShrink: 1, textAlign: 'right' },
}));
