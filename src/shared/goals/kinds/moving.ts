/*
 * Describes goals of steps, workouts, running and cycling, whose progress is an amount that adds
 * up over the week. Small factories build the parts that these kinds share: `counted` and
 * `measured` make the progress, `far` and `often` the sentences. Distances stay in metres until
 * `distance` writes them in the viewer's units.
 */
import { toDecimals } from '@/core/text/rounding';
import { TextUtils } from '@/core/text/TextUtils';
import type { UserWithUnits } from '@/core/text/units';
import type { GoalKind, GoalProgress, GoalValues } from './types';

/**
 * Taken off the object once, so both are called without `TextUtils` as `this`.
 */
const { numberFormat, stepCountFormat } = TextUtils;

const distance = (meters: number, viewer: UserWithUnits) => TextUtils.formattedDistance(meters, true, viewer, 1, true);
/**
 * Zero does not arrive here, because `getProgressText` shows `none` instead.
 */
const times = (verb: string, count: number) => `${verb} ${count} time${count > 1 ? 's' : ''}`;
const partOfGoal = (done: number, { goal }: GoalValues) => done / goal;

/**
 * Empty unless the goal is higher than the start: 4 after 3 gives "That's 1 more than last week!",
 * while a lower goal or an unknown start gives no line.
 */
function sinceLastWeek({ goal, start }: GoalValues): string {
  return start !== undefined && goal > start ? `That's ${goal - start} more than last week!` : '';
}

/**
 * Has no `write`, as counts are shown unrounded and the share alone decides when the goal is
 * reached.
 */
const counted = (field: string, verb: string, none: string): GoalProgress => ({
  field,
  share: partOfGoal,
  text: (done) => times(verb, done),
  none,
});
/**
 * With `write`, a distance that reads like the goal completes it: in miles, 3862 m and 3940 m are
 * both 2.4.
 */
const measured = (field: string, verb: string, none: string): GoalProgress => ({
  field,
  write: distance,
  share: partOfGoal,
  text: (done, { viewer }) => `${verb} ${distance(done, viewer)}`,
  none,
});

const far =
  (verb: string) =>
  ({ goal, viewer }: GoalValues): string =>
    `${verb} ${distance(goal, viewer)}`;
const often = (verb: string): Pick<GoalKind, 'sentence' | 'subtitle'> => ({
  sentence: ({ goal }) => `${verb} ${goal} times`,
  // The equal case is handled first, since `sinceLastWeek` would return an empty text for it.
  subtitle: (terms) => (terms.goal === terms.start ? 'Same as you did last week!' : sinceLastWeek(terms)),
});

const running = { name: 'Running', color: 'green', icon: 'icons/icon_run.png' } as const;
const cycling = { name: 'Cycling', color: 'green', icon: 'icons/icon_bike.png' } as const;

/**
 * `satisfies` checks the entries but keeps their exact keys, which the check against `GoalType` in
 * the index of the kinds needs.
 */
export const moving = {
  steps: {
    color: 'green',
    icon: 'icons/icon_steps.png',
    sentence: ({ goal }) => `Walk ${stepCountFormat(goal)} steps`,
    // The goal is for the week: 70,000 steps are at least 10k a day.
    subtitle: ({ goal }) => `At least ${stepCountFormat(goal / 7)} each\u00a0day`,
    target: ({ goal }) => `Get ${stepCountFormat(goal / 7)} daily`,
    progress: {
      field: 'steps',
      share: partOfGoal,
      text: (done) => `${numberFormat(done)} steps total`,
      none: 'No steps tracked yet',
    },
  },
  workout_count: {
    name: 'Workouts',
    color: 'green',
    icon: 'icons/icon_weights.png',
    sentence: ({ goal }) => `Work out ${toDecimals(goal, 0)}\u00a0times`,
    subtitle: sinceLastWeek,
    target: ({ goal }) => `Work out ${toDecimals(goal, 0)} times`,
    progress: counted('workoutCounts', 'Worked out', 'No workouts yet'),
  },
  run_distance: {
    ...running,
    sentence: far('Run'),
    progress: measured('runDistance', 'Ran', 'No running this week'),
  },
  run_count: { ...running, ...often('Run'), progress: counted('runCount', 'Ran', 'No runs yet') },
  bike_distance: {
    ...cycling,
    sentence: far('Ride'),
    target: far('Bike'),
    progress: measured('bikeDistance', 'Biked', 'No rides yet'),
  },
  bike_count: { ...cycling, ...often('Bike'), progress: counted('bikeCount', 'Biked', 'No rides yet') },
} satisfies Record<string, GoalKind>;
