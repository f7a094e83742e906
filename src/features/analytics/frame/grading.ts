/*
 * Works out the grade of a section of the analytics page and the text that explains it.
 * getSectionGrade picks a grader from SECTIONS and gives it the inputs with the score breakdown;
 * the grader returns both parts, and getSectionGrade puts a notice before the text when there is
 * no grade. Missing measurements are normal here: the describing functions leave out their
 * sentence or choose another one. Wording is mostly chosen through `find`, which depends on its
 * steps being sorted from the highest bound down.
 */
import type { HealthScoreGrades, HealthScoreRecord } from '@/core/insights/records';
import type { Sport } from '@/core/tarrow/records';
import { TextUtils } from '@/core/text/TextUtils';
import { HealthScoreHelpers } from '@/shared/healthscore';

export interface GradeInputs {
  grades?: HealthScoreGrades | null;
  score?: Pick<HealthScoreRecord, 'scoreBreakdown'> | null;
  /** The latest workout. */
  latest?: Partial<Pick<Sport, 'endTime' | 'workoutType'>> | null;
  /** The user has chosen strict grades. */
  tl: boolean;
}

export interface SectionGrade {
  /**
   * Undefined when the data for it are missing.
   */
  grade?: number;
  text: string;
}

type Breakdown = NonNullable<HealthScoreRecord['scoreBreakdown']>;
/** Sorted by bound, highest first. The first text whose bound is below the value is used. */
type Steps = readonly (readonly [above: number, text: string])[];

/**
 * A missing value becomes NaN, which is above no bound, so it gets `otherwise`. Bounds are
 * exclusive: with WORKOUT_ADVICE, 70 passes over 90 and 80 and stops at 65, while exactly 65 goes
 * on to 40.
 */
const find = (steps: Steps, value = Number.NaN, otherwise = '') =>
  steps.find(([above]) => value > above)?.[1] ?? otherwise;

function describeSleepDuration({ sleepDuration = 0 }: Breakdown): string {
  // A score of 1 or less counts as not measured, and the empty string makes gradeSleep drop the
  // sentence. The other two sleep measures follow the same rule.
  if (sleepDuration <= 1) return '';
  const steps: Steps = [
    [80, 'You are getting a great amount of sleep'],
    [65, 'You are sleeping enough on most nights'],
    [45, 'You are not sleeping enough on many nights'],
  ];
  return find(steps, sleepDuration, 'You need much more sleep');
}

function describeHrv({ heartHrv = 0, hrvMs = 0 }: Breakdown): string {
  if (heartHrv <= 1) return '';
  // Either a high score or a high reading is enough for "great": a score of 72 with 101 ms is
  // great, with 90 ms it is decent.
  const word = heartHrv > 85 || hrvMs > 100 ? 'great' : heartHrv > 70 ? 'decent' : 'lower than ideal';
  return `Your HRV at night has been ${word} at around ${hrvMs} ms`;
}

function describeHeartRate({ heartResting = 0, rhrBpm = 0 }: Breakdown): string {
  if (heartResting <= 1) return '';
  const steps: Steps = [
    [80, 'great'],
    [75, 'decent'],
  ];
  // A score of 80 is not above 80, so it still reads "decent", and 75 reads "worse than average".
  return `Your heart rate while sleeping is ${find(steps, heartResting, 'worse than average')} around ${rhrBpm} bpm`;
}

/**
 * A grade of exactly 75 "could be improved". Without a grade the opening sentence is left out, but
 * the measured details still follow.
 */
function gradeSleep({ grades }: GradeInputs, breakdown: Breakdown): SectionGrade {
  const grade = grades?.sleep;
  const sentences = [
    grade ? `Your recent sleep ${grade > 75 ? 'has been good' : 'could be improved'}` : '',
    describeSleepDuration(breakdown),
    describeHrv(breakdown),
    describeHeartRate(breakdown),
  ];
  // Empty sentences stay empty, so they leave no stray full stop. Each sentence that remains ends
  // in a space, so the text has a trailing one.
  return { grade, text: sentences.map((sentence) => sentence && `${sentence}. `).join('') };
}

function gradeSteps({ grades }: GradeInputs, { activity = 0 }: Breakdown): SectionGrade {
  let grade = grades?.steps;
  // Activity can raise the grade but not lower it: steps of 60 with an activity of 80 give 70,
  // while 90 with 50 stays 90. Without a steps grade, activity alone does not make one.
  if (grade !== undefined && activity > grade) grade = (grade + activity) / 2;
  const word = HealthScoreHelpers.getOwlGrade(grade, false).toLowerCase();
  return {
    grade,
    text: `It is important to keep moving and get steps in each day. Your average activity levels recently have been ${word}. `,
  };
}

/**
 * Chooses between four texts by which of the two measurements exist. A value of 0 counts as
 * missing.
 */
function describeBody({ bodyfatPercent, pounds }: Breakdown): string {
  if (bodyfatPercent) {
    const percent = `Your current bodyfat levels are around ${Math.round(bodyfatPercent)} percent.`;
    if (!pounds) return percent;
    // Kept unrounded for the calories; rounding is left to the text. 200 pounds at 25 percent is
    // 50 pounds of fat, shown as 175,000 calories.
    const fat = (pounds * bodyfatPercent) / 100;
    return `${percent} Your total weight is averaging around ${Math.round(pounds)} pounds. That means you have about ${Math.round(fat)} pounds of bodyfat stored (around ${TextUtils.fuzzyNumberFormat(3500 * fat)} calories)`;
  }
  if (pounds)
    return `Your current weight is around ${Math.round(pounds)} pounds. Track weight and bodyfat together for more details about your body composition.`;
  return 'Your current bodyfat levels are not tracked in the app so your insights for this category may not be accurate.';
}

function gradeWeight({ tl }: GradeInputs, breakdown: Breakdown): SectionGrade {
  const { weight } = breakdown;
  // Unless `tl` is set the grade does not go below 70: 55 becomes 70 and 85 stays 85. A missing
  // weight score skips this floor, so it is still reported as missing data and not as a 70.
  return {
    grade: weight && !tl ? Math.max(70, weight) : weight,
    text: `Your metabolic grade is measured from your bodyfat and muscle composition, plus your recent weight trajectory. ${describeBody(breakdown)}`,
  };
}

const WORKOUT_ADVICE: Steps = [
  [90, 'Your recent workout levels are excellent. Keep it up!'],
  [
    80,
    'You are doing a great job exercising recently. Try to balance resistance training (which you can do with home workouts) with cardio exercise for the best results.',
  ],
  [
    65,
    'You are getting some good exercise, but could be more consistent. Try to exercise at home daily or more often.',
  ],
  [
    40,
    'Tracking more exercise is recommended. You can exercise without needing to go to the gym, with at-home workouts.',
  ],
];
/**
 * Stands in both for no grade and for a grade of 40 or less, as neither is above the lowest bound
 * of WORKOUT_ADVICE.
 */
const NO_WORKOUTS =
  'You can exercise without needing to go to the gym, with at-home workouts or running outdoors. Contact us if you need help setting up your tracking or need suggestions for new workouts to do.';

function gradeExercise({ grades, latest }: GradeInputs): SectionGrade {
  const grade = grades?.workouts;
  const advice = find(WORKOUT_ADVICE, grade, NO_WORKOUTS);
  // Without an end time there is no day to name, so the advice stands alone.
  if (!latest?.endTime) return { grade, text: advice };
  const workout = `${TextUtils.getWorkoutVerb(latest.workoutType)} on ${latest.endTime.format('dddd')}`;
  // For a run three days before a Wednesday this reads "3.000 days ago (Ran on Sunday)".
  return { grade, text: `Your last workout was ${TextUtils.daysSince(latest.endTime)} ago (${workout}). ${advice}` };
}

const gradeFood = ({ grades }: GradeInputs): SectionGrade => ({
  grade: grades?.food,
  text: 'Your grade is combined from the quality of your meals over the last few months, and how close you are getting to your nutrition targets.',
});

/**
 * The keys are the section names that callers pass in. A new section needs an entry here to get a
 * grade or a text.
 */
const SECTIONS = new Map<string, (inputs: GradeInputs, breakdown: Breakdown) => SectionGrade>([
  ['sleep', gradeSleep],
  ['steps', gradeSteps],
  ['weight', gradeWeight],
  ['food', gradeFood],
  ['exercise', gradeExercise],
]);

/** Returns the grade of a section such as sleep, from 0 to 100, and a text that explains it. */
export function getSectionGrade(section: string, inputs: GradeInputs): SectionGrade {
  // The empty breakdown lets graders destructure it without a check when there is no score.
  const graded = SECTIONS.get(section)?.(inputs, inputs.score?.scoreBreakdown ?? {});
  // Reached for a section without a grader, such as 'computer', which gets no notice about missing
  // data either.
  if (!graded) return { text: '' };
  const { grade, text } = graded;
  // A grade of 0 is returned as it is, but its text gets the notice, as if there were no grade.
  return { grade, text: grade ? text : `Not enough data to calculate a grade yet. ${text}` };
}
