/*
 * Lays out a column with the day's steps and, if there is reason to, a second one with its
 * workouts, each followed by goals. The share of the day that has gone by decides how much room
 * there is, and with it whether the columns are stacked and the boxes compact. Where a goal is
 * missing, the caller's `renderGoalCreateButton` fills its place.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import type { DailyTodos, Todo } from '@/core/goals/records';
import type { DaySteps } from '@/core/tarrow/DayBucket';
import type { Sport } from '@/core/tarrow/records';
import { TextUtils } from '@/core/text/TextUtils';
import type { User } from '@/core/user/records';
import { BoxColumn, type BoxKindName, BoxRow, GoalBar, StatBox } from '../boxes';
import type { DaySection, RenderGoalCreateButton, WorkoutKind } from '../types';
import { renderSmallBikeButton, renderSmallGymButton, renderSmallRunButton } from './smallWorkout';

interface Props {
  steps?: Partial<DaySteps>;
  runs?: readonly Sport[];
  bikes?: readonly Sport[];
  gyms?: readonly Sport[];
  /**
   * This number, not the lengths of the three lists, decides whether the workout column appears
   * and how crowded it is, so it has to agree with the lists.
   */
  workoutsCount?: number;
  /** Metres. */
  runDistance?: number;
  bikeDistance?: number;
  goalTodos?: Partial<DailyTodos>;
  viewer: User | null;
  /**
   * Also steers the layout: the exact value "today" lets the workout column appear before the
   * first workout.
   */
  title: string;
  /** How much of the day has gone by, in whole percent. */
  percent: number;
  light?: boolean;
  multiplier?: number;
  handleDayPress?: (section: DaySection) => void;
  handleGoalPress?: (goalId: string) => void;
  handleWorkoutPress?: (workout: Sport, kind: WorkoutKind) => void;
  renderGoalCreateButton: RenderGoalCreateButton;
}

/** The maximum number of workouts that are shown of each kind: runs, rides and gym workouts. */
const MOST_WORKOUTS = 2;

/** The boxes for steps and workouts. */
export const StepsAndWorkoutButtons = memo(function StepsAndWorkoutButtons(props: Props) {
  const { steps = {}, runs = [], bikes = [], gyms = [], workoutsCount = 0, goalTodos = {} } = props;
  const { viewer, title, percent, light, multiplier = 1, handleDayPress, handleGoalPress, handleWorkoutPress } = props;
  const hasWorkouts = workoutsCount > 0 || (title === 'today' && !!goalTodos.workouts);
  const hasSteps = !!steps.count;
  // A day with workouts but no steps continues, and its steps box then says "Syncing...".
  if (!hasSteps && !hasWorkouts) return null;

  const stacked = percent < 60;
  // Below 40 the boxes are always compact. From 60 to 74 they are compact only if steps and
  // workouts share the row: 65 with both is compact, 65 without steps is not. From 40 to 59 the
  // stacked columns leave enough width.
  const compact = (percent < 75 && hasSteps && hasWorkouts && !stacked) || percent < 40;
  const look = { light, compact, zoomed: multiplier > 1.2, handleDayPress };

  // Returns null without a goal or with a goal of 0, so callers can fall back with `??`.
  const renderGoal = (kind: BoxKindName, label: string, value: number | undefined, todo: Todo | undefined) => {
    if (!todo?.dayGoal) return null;
    return (
      <GoalBar
        key={kind}
        kind={kind}
        label={label}
        value={value}
        target={todo.dayGoal}
        light={light}
        pressedLight={kind === 'steps' ? '#e29149' : undefined}
        goalId={todo.goal.id}
        handleGoalPress={handleGoalPress}
      />
    );
  };

  // Goals for distances come first; if there is at least one, the goal for the number of workouts
  // is left out. React skips a null in the returned pair, and the different kinds serve as
  // different keys. Without any of the three goals, the create button is shown.
  const renderSmartWorkoutGoal = () => {
    const run = renderGoal('runs', 'Goal for running', props.runDistance, goalTodos.runDistance);
    const bike = renderGoal('workouts', 'Goal for cycling', props.bikeDistance, goalTodos.bikeDistance);
    if (run || bike) return [run, bike];
    const count = renderGoal('workouts', 'Goal for workouts', workoutsCount, goalTodos.workouts);
    return count ?? props.renderGoalCreateButton('workouts', compact);
  };

  // From two workouts on, the buttons shrink. The count includes workouts beyond `MOST_WORKOUTS`,
  // which get no button.
  const buttonLook = { viewer, light, crowded: workoutsCount > 1, handleWorkoutPress };

  return (
    <BoxRow percent={percent} stacked={percent <= 60}>
      <BoxColumn>
        <StatBox
          kind="steps"
          icon="icons/icon_steps.png"
          title={!compact && 'STEPS'}
          value={hasSteps ? `${TextUtils.stepCountFormat(steps.count)} steps` : 'Syncing...'}
          lines={[steps.service && `From ${TextUtils.serviceName(steps.service)}`]}
          fixed={workoutsCount > 1}
          section="fitness"
          {...look}
        />
        {renderGoal('steps', 'Goal for steps', steps.count, goalTodos.steps) ??
          props.renderGoalCreateButton('steps', compact)}
      </BoxColumn>
      {hasWorkouts && (
        <BoxColumn>
          {workoutsCount === 0 && (
            <StatBox
              kind="workouts"
              icon="icons/icon_gym.png"
              title={percent < 70 && !compact ? 'GYM' : 'WORKOUTS'}
              lines={['No workouts yet!']}
              {...look}
            />
          )}
          <View style={styles.workouts}>
            {runs.slice(0, MOST_WORKOUTS).map((run) => renderSmallRunButton(run, buttonLook))}
            {bikes.slice(0, MOST_WORKOUTS).map((ride) => renderSmallBikeButton(ride, buttonLook))}
            {gyms.slice(0, MOST_WORKOUTS).map((workout) => renderSmallGymButton(workout, buttonLook))}
          </View>
          {renderSmartWorkoutGoal()}
        </BoxColumn>
      )}
    </BoxRow>
  );
});

const styles = StyleSheet.create({ workouts: { flexGrow: 1, gap: 3 } });
