/*
 * Turns a health score into the short texts that explain the grade of an area. A table lists the
 * factors of each area, each with an ordered set of tests and texts. For every factor of the area
 * the function takes the first text whose test passes, then fills in the measured value that the
 * text names. A factor can therefore add one sentence or none, and the sentences keep the order of
 * the table.
 */
import type { HealthScoreRecord } from '@/core/insights/records';
import type { CoachingAreaKey } from './coachingAreas';

/** `value` is one factor of the health score, such as sugar, or 0 if the score lacks it. `total` is the total score. */
type Test = (value: number, total: number) => boolean;
/**
 * Order matters within a factor, because the first passing test wins. A processing value of 95
 * also passes `above(75)`, so `above(90)` has to stand before it.
 */
type Line = readonly [when: Test, text: string];

/**
 * The mark itself does not pass: `above(75)` rejects 75 and accepts 76.
 */
const above =
  (mark: number): Test =>
  (value) =>
    value > mark;
/**
 * Zero is excluded because it stands for a missing factor. `below(40)` accepts 39 but rejects both
 * 40 and 0, so missing data is not reported as a bad result.
 */
const below =
  (mark: number): Test =>
  (value) =>
    value > 0 && value < mark;
const present = above(0);
const absent: Test = (value) => !value;
/**
 * Passes even for a missing factor. The plain heart rate line relies on this: it is chosen without
 * a `heartResting` value and shown if `rhrBpm` is there.
 */
const always: Test = () => true;

/**
 * `word` brings its own comma and space, so an empty string leaves a well-formed sentence.
 * `{rhrBpm}` has no dollar sign and stays in the text as a placeholder for `getGradeSentences`.
 */
const HEART = (word: string) => `Your resting heart rate is ${word}around {rhrBpm} beats per minute.`;
const PROTEIN = (word: string) => `Your protein intake is ${word}around {proteinGrams} grams daily.`;

/**
 * For each factor, the first line whose test passes is shown. A name in braces stands for that value of the score's
 * breakdown.
 */
const SENTENCES: Record<CoachingAreaKey, Record<string, readonly Line[]>> = {
  sleep: {
    sleepTracked: [
      [above(90), 'You are tracking your sleep consistently!'],
      [below(60), 'Your sleep history has many gaps, so analysis may be wrong until tracking is filled in correctly.'],
    ],
    heartResting: [
      [above(95), HEART('excellent, ')],
      [above(80), HEART('great, ')],
      [below(45), HEART('high at night, ')],
      [below(60), HEART('slightly high, ')],
      [always, HEART('')],
    ],
    hrvMs: [[present, 'Your HRV reaches around {hrvMs}ms when sleeping.']],
  },
  metabolic: {
    processing: [
      [below(40), 'Your diet has been dangerously high in processed foods.'],
      [above(90), 'Your diet is largely from whole foods.'],
      [above(75), 'Your diet is well balanced but still has some processed foods.'],
      [present, 'Your diet has been high in processed foods recently.'],
      [absent, 'Start tracking your food with Food DUZER to get insights on your meals from a human coach.'],
    ],
    sugar: [
      [below(40), 'Your daily sugar intake is high, around {sugarGrams} g per day.'],
      [above(90), 'Your diet is low in sugar!'],
      [above(75), 'Your daily sugar intake is around {sugarGrams} grams, which is within typical ranges.'],
      [present, 'Your diet is slightly high in sugar, with about {sugarGrams} grams daily.'],
    ],
    protein: [
      [below(30), PROTEIN('very low, ')],
      [below(50), PROTEIN('low, ')],
      [above(80), PROTEIN('great, ')],
      [present, PROTEIN('')],
    ],
    alcohol: [[(value, total) => value > 0 && value < total, 'Your alcohol intake may be reducing your meal quality.']],
  },
  strength: {
    activityWorkouts: [
      [above(80), 'You are working out frequently!'],
      [above(50), 'You are exercising sometimes, but could be more consistent.'],
      [above(25), 'You are exercising very occasionally.'],
      [below(10), 'You have not logged many workouts recently.'],
    ],
    activitySteps: [
      [above(90), 'You are very active during the day.'],
      [above(60), 'You are sometimes active, but could increase your daily steps.'],
      [above(25), 'You are often sedentary recently.'],
      [present, 'You are remaining sedentary for most of the day.'],
    ],
  },
  mental: {
    meditation: [
      [above(90), 'You are meditating often!'],
      [above(60), 'You are sometimes meditating, but could be more consistent.'],
      [above(25), 'You are meditating occasionally.'],
      [absent, 'You don’t have recent meditations logged.'],
    ],
    stress: [
      [above(80), 'It seems like you are managing your stress well based on your metrics.'],
      [above(50), 'Your body seems to be under a higher level of stress.'],
      [above(25), 'Your stress levels seem high right now. More meditation or rest may help.'],
      [below(10), 'Your stress metrics are extremely high and need attention.'],
    ],
  },
};

/**
 * Returns the sentences about an area that follow from the health score. A sentence that names a missing value is left out.
 */
export function getGradeSentences(section: CoachingAreaKey, score: HealthScoreRecord | undefined): string[] {
  // A missing score, breakdown or factor reads as 0, the value that `absent` accepts and `present`
  // and `below` reject.
  const read = (factor: string) => score?.scoreBreakdown?.[factor] ?? 0;
  return Object.entries(SENTENCES[section]).flatMap(([factor, lines]) => {
    // The marks may leave gaps. A meditation value of 20 is neither above 25 nor absent, so no
    // line is found and the factor adds nothing.
    const text = lines.find(([when]) => when(read(factor), score?.totalScore ?? 0))?.[1];
    // Finds the first placeholder only, so a text can name a single value.
    const measure = text?.match(/\{(\w+)\}/)?.[1];
    if (!text || !measure) return text ?? [];
    // The measured value is separate from the factor that chose the text. With `sugar` at 30 but
    // no `sugarGrams`, the sentence is dropped rather than shown with a 0.
    return read(measure) ? text.replace(`{${measure}}`, String(read(measure))) : [];
  });
}
