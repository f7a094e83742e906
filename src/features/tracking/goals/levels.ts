/*
 * Turns the figures of last week into the goals that a user can choose from. Each exported
 * function takes the week and the viewer and returns levels from easier to harder, leaving out
 * those that make no sense for the figures. Where last week has no usable figure, a default base
 * is used or the list is empty. The viewer's units affect only the texts, while start and goal
 * stay in the units of the week. The functions keep no state and do not change their input.
 */
import type { GoalType } from '@/core/goals/records';
import { toDecimals } from '@/core/text/rounding';
import { TextUtils } from '@/core/text/TextUtils';
import { type UserWithUnits, weighsInKilograms } from '@/core/text/units';
import { distanceText, type LastWeek, roundedDistanceText, type SportTotals, weightText } from './lastWeek';

export type Difficulty = 'easy' | 'medium' | 'hard';

/** A goal that the user can choose. Its values are sent without rounding. */
export interface GoalLevel {
  /**
   * Names the level that was offered and is sent with the goal. It keeps its ending even where
   * difficulty is raised, so the two can differ.
   */
  slug: string;
  /** The heading of a group of levels. Only the group's first level has one. */
  heading?: string;
  title: string;
  subtitle: string;
  label: string;
  difficulty: Difficulty;
  type: GoalType;
  /**
   * What was really done last week, even where the goal is calculated from a higher default base.
   */
  start: number;
  goal: number;
}

export type GetGoalLevels = (week: LastWeek, viewer: UserWithUnits) => GoalLevel[];

const { durationFormat, stepCountFormat, titleCase } = TextUtils;

const SAME = 'Same as last week';
/**
 * Callers put their own text after || for a goal that is no higher than last week.
 */
const gainText = (gain: number) => (gain > 0 ? `${gain} more than last week` : '');

const graded = (prefix: string, difficulty: Difficulty) => ({
  slug: `${prefix}_${difficulty}`,
  label: titleCase(difficulty),
  difficulty,
});

const DIFFICULTIES = ['easy', 'medium', 'hard'] as const;

/** Returns an easy, a medium and a hard level. `amounts` has their amounts in this order. */
const threeOf = <T>(
  prefix: string,
  amounts: readonly [T, T, T],
  describe: (amount: T) => Omit<GoalLevel, 'slug' | 'label' | 'difficulty'> & { label?: string },
): GoalLevel[] =>
  ([0, 1, 2] as const).map((index) => ({ ...graded(prefix, DIFFICULTIES[index]), ...describe(amounts[index]) }));

/**
 * Lets a level be written with its condition in front: a condition that fails leaves false in the
 * list, and flatMap drops it.
 */
const offered = (...levels: (GoalLevel | false | undefined)[]): GoalLevel[] => levels.flatMap((level) => level || []);

export const getStepGoalLevels: GetGoalLevels = ({ steps }) => {
  // Without any steps the base is 5000, and a very low average is raised to 2000. An average of
  // 1500 gives goals of 14000, 15400 and 16800 for the week, with a start of 10500.
  const base = Math.max(2000, steps || 5000);
  const amounts = [
    { daily: base, label: 'REPEAT' },
    { daily: 1.1 * base, label: '+10%' },
    { daily: 1.2 * base, label: '+20%' },
  ] as const;
  return threeOf<{ daily: number; label: string }>('steps', amounts, ({ daily, label }) => ({
    title: `${stepCountFormat(daily)} daily`,
    subtitle: `${stepCountFormat(7 * daily)} total this week`,
    label,
    type: 'steps',
    start: 7 * steps,
    goal: 7 * daily,
  }));
};

const VERBS = { run: 'Run', bike: 'Ride' } as const;
type Sport = keyof typeof VERBS;

function getDistanceLevels(sport: Sport, { distance }: SportTotals, viewer: UserWithUnits): [GoalLevel, GoalLevel] {
  // Beyond 20 km both levels count as one grade harder. The slugs are written out below, rather
  // than built by graded, because they do not follow this change.
  const far = distance > 20_000;
  const over = (goal: number) => ({
    subtitle: `Only ${distanceText(goal / 7, viewer)} every day`,
    type: `${sport}_distance` as const,
    start: distance,
    goal,
  });
  // A week without any distance gets levels from 5000 metres, while start stays 0.
  const base = distance || 5000;
  return [
    {
      ...over(base),
      slug: `${sport}_distance_easy`,
      heading: 'Distance',
      title: `${VERBS[sport]} ${roundedDistanceText(base, viewer)} again`,
      label: 'REPEAT',
      difficulty: far ? 'medium' : 'easy',
    },
    {
      ...over(1.1 * base),
      slug: `${sport}_distance_medium`,
      title: `${VERBS[sport]} at least ${roundedDistanceText(1.1 * base, viewer)}`,
      label: '10% more',
      difficulty: far ? 'hard' : 'medium',
    },
  ];
}

function getCountLevels(sport: Sport, { count }: SportTotals, hard: { goal: number; subtitle: string }): GoalLevel[] {
  const level = (difficulty: Difficulty, goal: number, subtitle: string): GoalLevel => ({
    ...graded(`${sport}_count`, difficulty),
    title: `${VERBS[sport]} ${goal} times this week`,
    subtitle,
    type: `${sport}_count`,
    start: count,
    goal,
  });
  // Repeating the count is offered only from 1 to 5 times, so the hard level may be the only one
  // left.
  const levels = offered(
    count >= 1 && count <= 5 && level('medium', count, SAME),
    level('hard', hard.goal, hard.subtitle),
  );
  // The heading is added after the filtering, since either of the levels can end up first.
  return levels.map((each, index) => (index ? each : { ...each, heading: 'Frequency' }));
}

export const getRunGoalLevels: GetGoalLevels = ({ runs }, viewer) => {
  const [again, further] = getDistanceLevels('run', runs, viewer);
  // Two runs more than last week, up to one a day: no run leads to 3, two runs to 4 and six runs
  // to 7. From seven runs on there is no gain, and the subtitle falls back to running every day.
  const goal = Math.min(7, (runs.count || 1) + 2);
  const subtitle = gainText(goal - runs.count) || 'Running every day!';
  // The longer distance is left out up to 7000 metres: 6000 metres last week would make it 6600,
  // too little to offer beside the repeat.
  return [...offered(again, further.goal > 7000 && further), ...getCountLevels('run', runs, { goal, subtitle })];
};

export const getBikeGoalLevels: GetGoalLevels = ({ bikes }, viewer) => {
  // One ride more than last week, with at least 2 and at most 6 as the goal: no ride leads to 2,
  // three rides to 4 and five rides to 6.
  const goal = Math.min(5, bikes.count || 1) + 1;
  const subtitle = gainText(goal - bikes.count) || SAME;
  return [...getDistanceLevels('bike', bikes, viewer), ...getCountLevels('bike', bikes, { goal, subtitle })];
};

/**
 * Below five workouts the amounts grow with the count: three give 3, 4 and 6. For small counts the
 * formulas can fall below the first amount, so the list is filtered afterwards.
 */
export const getWorkoutGoalLevels: GetGoalLevels = ({ totalWorkouts: done }) => {
  const amounts: [number, number, number] =
    done < 5
      ? [Math.max(2, done), Math.min(done + 1, Math.trunc(1.5 * done)), Math.min(done + 3, 2 * done + 1)]
      : [5, 6, 7];
  const [least] = amounts;
  return threeOf('workout', amounts, (goal) => ({
    title: `${goal} workouts`,
    subtitle: gainText(goal - done),
    type: 'workout_count',
    start: done,
    goal,
  })).flatMap((level, index) => {
    // After a week without workouts only the first level remains. Otherwise a level must exceed
    // the first one: a single workout gives 2, 1 and 3, and the 1 is dropped.
    if (index) return done && level.goal > least ? level : [];
    // The first level starts out as easy and is regraded here, because repeating four or more
    // workouts is no longer easy.
    const difficulty = least < 4 ? 'easy' : 'medium';
    return { ...level, subtitle: level.subtitle || SAME, label: titleCase(difficulty), difficulty };
  });
};

/**
 * Nothing is offered without a known weight, as there is nothing to subtract from. The losses are
 * in pounds for all viewers, and half a pound is close to a quarter of a kilo.
 */
export const getWeightGoalLevels: GetGoalLevels = ({ pounds }, viewer) => {
  if (!pounds) return [];
  const amounts = [
    { loss: 0.25, title: 'Gradual' },
    { loss: 0.5, title: weighsInKilograms(viewer) ? 'Quarter kilo' : 'Half pound' },
    { loss: 1, title: 'Aggressive' },
  ] as const;
  return threeOf<{ loss: number; title: string }>('weight', amounts, ({ loss, title }) => ({
    title,
    subtitle: `Goal of ${weightText(pounds - loss, viewer)}`,
    type: 'weight',
    start: pounds,
    goal: pounds - loss,
  }));
};

/**
 * The loss is subtracted in percentage points, so 20 leads to 19.9, 19.75 and 19.5. Only the
 * subtitle is rounded to one decimal.
 */
export const getBodyfatGoalLevels: GetGoalLevels = ({ fatPercent = 0 }) =>
  threeOf('bodyfat', [0.1, 0.25, 0.5], (loss) => ({
    title: `Lose ${loss}%`,
    subtitle: `Reach ${toDecimals(fatPercent - loss, 1)}% bodyfat`,
    type: 'bodyfat',
    start: fatPercent,
    goal: fatPercent - loss,
  }));

/**
 * Forty hours in seconds, 144000. It limits the hard level only: after 140000 productive seconds
 * the medium goal of 147000 stays, while the hard one of 154000 is removed.
 */
const FULL_TIME = 40 * 3600;

export const getComputerGoalLevels: GetGoalLevels = ({ computer: { productivity, total, ratio } }) => {
  if (!productivity) return [];
  const amounts = [
    { goal: productivity, label: 'REPEAT' },
    { goal: 1.05 * productivity, label: '+5%' },
    { goal: 1.1 * productivity, label: '+10%' },
  ] as const;
  const hours = threeOf<{ goal: number; label: string }>('computer_hours', amounts, ({ goal, label }) => ({
    title: `${durationFormat(goal)} productive`,
    subtitle: `${durationFormat(goal / 5)} each weekday`,
    label,
    type: 'productive_hours',
    start: productivity,
    goal,
  })).filter(({ difficulty, goal }) => difficulty !== 'hard' || goal < FULL_TIME);

  // A ratio of 0 counts as unknown and is replaced by 50 percent.
  const percent = 100 * ratio || 50;
  // Capped at 90 so that the start stays below the goal even after a very focused week: with 96
  // percent the medium goal is 95.
  const start = Math.min(90, percent);
  const focus = (difficulty: Difficulty, goal: number): GoalLevel => ({
    ...graded('focus', difficulty),
    title: `${goal.toFixed(0)}% productivity`,
    subtitle: `${durationFormat(((goal - start) * total) / 100)} less time distracted`,
    type: 'focus',
    start,
    goal,
  });
  // The steps shrink as the percentage rises, since each further point is harder to gain. From 50
  // the goals are 55 and 60, from 85 they are 86 and 87.5. Once medium reaches 90, no hard level
  // is added.
  const medium = focus('medium', Math.min(95, percent + (percent < 70 ? 5 : 1)));
  const hard = focus('hard', Math.min(100, percent + (percent < 80 ? 10 : 2.5)));
  return [...hours, ...offered({ ...medium, heading: 'Stay focused' }, medium.goal < 90 && hard)];
};

export const getMeditationGoalLevels: GetGoalLevels = ({ mindfulness: { duration } }) => {
  // Under 90 minutes in the week the base is 4200 seconds, ten minutes a day. Above that it
  // follows last week, up to an hour a day. The easy level is half of the base and the hard one is
  // one and a half times as much.
  const base = duration < 5400 ? 4200 : Math.min(25_200, duration);
  return threeOf('meditation', [0.5 * base, base, 1.5 * base], (goal) => ({
    title: `${durationFormat(goal / 7)} a day`,
    subtitle: `${durationFormat(goal)} this week`,
    type: 'meditation',
    start: duration,
    goal,
  }));
};
