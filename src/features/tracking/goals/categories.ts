/*
 * Defines the kinds of goals a user can choose from, as a table of texts, pictures, colours and
 * functions. The functions turn last week's data into wording: `figure` gives a short amount,
 * `introduce` the texts above the levels, and `levels` the choices themselves. Where an entry has
 * `offered`, its other functions count on that check having passed. The small helpers before the
 * table keep the wording alike between entries, and nothing here holds state.
 */
import type { GoalType } from '@/core/goals/records';
import { TextUtils } from '@/core/text/TextUtils';
import type { UserWithUnits } from '@/core/text/units';
import type { PictureName } from '@/pictures';
import { type LastWeek, type SportTotals, weightText } from './lastWeek';
import {
  type GetGoalLevels,
  getBikeGoalLevels,
  getBodyfatGoalLevels,
  getComputerGoalLevels,
  getMeditationGoalLevels,
  getRunGoalLevels,
  getStepGoalLevels,
  getWeightGoalLevels,
  getWorkoutGoalLevels,
} from './levels';

/**
 * On the level screen, `tint` colours the picture, `title` the heading, and `button` both the
 * start button and the radio of the selected row.
 */
interface Palette {
  disc: string;
  tint: string;
  title: string;
  button: string;
}

const GREEN: Palette = { disc: '#7cd51c', tint: '#76b952', title: '#61a33d', button: '#61a33d' };
const YELLOW: Palette = { disc: '#fac91f', tint: '#ffcf27', title: '#ffb821', button: '#ffb821' };
const BLUE: Palette = { disc: '#91bcc0', tint: '#91bcc0', title: '#91bcc0', button: '#8eb6c0' };
const PURPLE: Palette = { disc: '#b973fb', tint: '#aa74dc', title: '#a163dc', button: '#9762c9' };

export interface GoalCategory {
  /**
   * Also handed to `GoalHelpers.getDefaultGoal` to find the level that is selected at first, so
   * renaming a key affects that lookup too.
   */
  key: string;
  /**
   * A category can cover two goal types, such as running by distance and by number of runs.
   */
  types: GoalType[];
  title: string;
  subtitle: string;
  listIcon: PictureName;
  picture: PictureName;
  /** The size of the category's two pictures, relative to those of the other categories. */
  pictureScale?: number;
  colors: Palette;
  /** Some categories are offered only to users who have such data from last week. */
  offered?(week: LastWeek): boolean;
  /** Returns what the category's row says about last week: an amount, which may be empty, and the words after it. */
  figure(week: LastWeek, viewer: UserWithUnits): [amount: string, words: string] | undefined;
  /** Returns the texts above the category's levels. */
  introduce(week: LastWeek, viewer: UserWithUnits): { title: string; line: string; note?: string };
  /**
   * May return an empty list, in which case the level screen shows the introduction without a
   * start button.
   */
  levels: GetGoalLevels;
}

/**
 * Taken off the object and called on their own, so neither function may rely on `this`.
 */
const { durationFormat, stepCountFormat } = TextUtils;

const LAST_WEEK = 'last week';
/**
 * Gives "once" for 1 and "3 times" for 3. It would give "0 times" for 0, but the entries that use
 * it require a count above 0 in `offered`.
 */
const times = ({ count }: SportTotals) => (count === 1 ? 'once' : `${count} times`);
/**
 * The introductions pass 'int', the rows leave it out, so the same total can be written with
 * different precision in the two places.
 */
const totalOf = ({ distance, time }: SportTotals, viewer: UserWithUnits, decimals?: 'int') =>
  TextUtils.formattedDistanceOrDuration(distance, time, viewer, decimals);
/**
 * Zero seconds give undefined, so the row has nothing to say about last week, not even that the
 * amount was zero.
 */
const timeSpent = (seconds: number): [string, string] | undefined =>
  seconds ? [durationFormat(seconds, false, true), LAST_WEEK] : undefined;

/**
 * An entry without `offered` has to cope with a week without data in both `figure` and
 * `introduce`. An entry with it can word its texts as if the data were there.
 */
export const GOAL_CATEGORIES: GoalCategory[] = [
  {
    key: 'steps',
    types: ['steps'],
    title: 'Be more active',
    subtitle: 'Get more steps this week',
    listIcon: 'icons/icon_steps.png',
    picture: 'icons/icon_steps.png',
    colors: GREEN,
    // `steps` is an average per day, unlike the weekly totals of other entries, hence "daily".
    figure: ({ steps }) => (steps ? [stepCountFormat(steps), 'daily last week'] : undefined),
    introduce: ({ steps }) => ({
      title: 'Set a step goal',
      line: steps
        ? `Last week you had about ${stepCountFormat(steps)} steps a day. How many do you want to do this week?`
        : 'Let’s set a step goal for the week.',
    }),
    levels: getStepGoalLevels,
  },
  {
    key: 'running',
    types: ['run_distance', 'run_count'],
    title: 'Run more',
    subtitle: 'Run more this week',
    listIcon: 'groups/running.png',
    picture: 'icons/icon_run.png',
    colors: GREEN,
    // Without a run last week the category is left out, so the texts below never have to describe
    // zero runs.
    offered: ({ runs }) => runs.count > 0,
    figure: ({ runs }, viewer) => [totalOf(runs, viewer), LAST_WEEK],
    introduce: ({ runs }, viewer) => ({
      title: 'Running Goals',
      line: `You ran ${times(runs)} last week, with a total of ${totalOf(runs, viewer, 'int')}.`,
    }),
    levels: getRunGoalLevels,
  },
  {
    key: 'cycling',
    types: ['bike_distance', 'bike_count'],
    title: 'Cycle more',
    subtitle: 'Bike more this week',
    listIcon: 'groups/bike.png',
    picture: 'icons/icon_bike.png',
    colors: GREEN,
    // The same condition as for running, applied to rides: `figure` and `introduce` have no
    // wording for an empty week.
    offered: ({ bikes }) => bikes.count > 0,
    figure: ({ bikes }, viewer) => [totalOf(bikes, viewer), LAST_WEEK],
    introduce: ({ bikes }, viewer) => ({
      title: 'Cycling Goals',
      line: `You cycled ${times(bikes)} last week, for a total of ${totalOf(bikes, viewer, 'int')}!`,
    }),
    levels: getBikeGoalLevels,
  },
  {
    key: 'workout',
    types: ['workout_count'],
    title: 'Work out more',
    subtitle: 'More frequent gym visits',
    listIcon: 'groups/gym.png',
    picture: 'icons/icon_gym.png',
    colors: GREEN,
    // Zero gives an empty amount with words of its own instead of undefined, so the row still says
    // something. A count of 1 reads "1 time", 3 reads "3 times".
    figure: ({ totalWorkouts: count }) =>
      count ? [`${count} time${count > 1 ? 's' : ''}`, LAST_WEEK] : ['', 'None last week'],
    // Compares with 1 instead of testing for more than 1, because zero takes the plural as well:
    // "0 workouts".
    introduce: ({ totalWorkouts: count }) => ({
      title: 'Go to the gym',
      line: `Last week, you logged ${count} workout${count === 1 ? '' : 's'}.`,
      note: 'Log any workout through Apple Health or directly add the time to be counted. If you’d rather go outdoors, running or cycling with the Quorvel Watch app or Strava will also count!',
    }),
    levels: getWorkoutGoalLevels,
  },
  {
    key: 'weight',
    types: ['weight'],
    title: 'Lose weight',
    subtitle: 'Bodyfat loss amount',
    listIcon: 'groups/weight.png',
    picture: 'icons/icon_scale.png',
    colors: YELLOW,
    // A missing weight and a weight of 0 are treated alike. The value is held in pounds, and
    // `weightText` gets the viewer to write it in that user's units.
    figure: ({ pounds }, viewer) => (pounds ? [weightText(pounds, viewer), LAST_WEEK] : ['', 'No recent weight']),
    // Has to make the same check as `figure`, as this category is offered even without a weight.
    // The second text then explains why a goal cannot be set yet.
    introduce: ({ pounds }, viewer) =>
      pounds
        ? { title: 'Set your weight goal', line: `Last week you were about ${weightText(pounds, viewer)}.` }
        : {
            title: 'No weight info!',
            line: 'You need to start tracking your weight to get a baseline before setting a goal. Start tracking your weight this week to be able to set a goal next week!',
          },
    levels: getWeightGoalLevels,
  },
  {
    key: 'bodyfat',
    types: ['bodyfat'],
    title: 'Reduce bodyfat',
    subtitle: 'Reduce bodyfat this week',
    listIcon: 'icons/icon_percent.png',
    picture: 'icons/icon_percent.png',
    pictureScale: 0.85,
    colors: YELLOW,
    // Compares with undefined instead of testing for truth, so a value of 0 would still count as
    // data.
    offered: ({ fatPercent }) => fatPercent !== undefined,
    // The default of 0 satisfies the type, since `fatPercent` is optional; it does not apply once
    // `offered` has passed. A value of 21.46 is shown as "21.5%".
    figure: ({ fatPercent = 0 }) => [`${fatPercent.toFixed(1)}%`, LAST_WEEK],
    introduce: ({ fatPercent = 0 }) => ({
      title: 'Set a bodyfat goal',
      line: `You ended last week at ${fatPercent.toFixed(1)}% — Should we work on reducing your bodyfat this week?`,
    }),
    levels: getBodyfatGoalLevels,
  },
  {
    key: 'computer',
    types: ['productive_hours', 'focus'],
    title: 'Be productive',
    subtitle: 'Do more work this week',
    listIcon: 'groups/computer.png',
    picture: 'icons/icon_computer.png',
    colors: BLUE,
    figure: ({ computer }) => timeSpent(computer.productivity),
    // `ratio` is a fraction, so 0.634 is written as "63%". Three apps at most are named, in the
    // order in which they arrive. Without productive time the text asks the user to start
    // tracking, and `ratio` and `apps` are not read.
    introduce: ({ computer: { productivity, ratio, apps } }) => ({
      title: 'Computer',
      line: productivity
        ? `Last week you worked for ${durationFormat(productivity)}! ${(100 * ratio).toFixed(0)}% of your online time last week was in apps like ${apps.slice(0, 3).join(', ')}.`
        : 'Start tracking your computer activity with RescueTime to set a baseline for next week’s goal!',
    }),
    levels: getComputerGoalLevels,
  },
  {
    key: 'meditation',
    types: ['meditation'],
    title: 'Meditate regularly',
    subtitle: 'Get more mindfulness time',
    listIcon: 'icons/icon_brainsleep.png',
    picture: 'icons/icon_brain.png',
    colors: PURPLE,
    figure: ({ mindfulness }) => timeSpent(mindfulness.duration),
    // The note appears from two sessions on, which is why its plural can be fixed. A single
    // session still shows up in the row through `figure`, which looks at the duration and not at
    // the count.
    introduce: ({ mindfulness: { count, duration } }) => ({
      title: 'Meditation',
      line: 'How much do you want to meditate this week?',
      note: count > 1 ? `Last week you had ${count} sessions with ${durationFormat(duration)} total.` : undefined,
    }),
    levels: getMeditationGoalLevels,
  },
];
