/*
 * Computes a weekly health score for a person, together with the texts that explain it. `scoreOn`
 * collects the factors of the week that ends on a day and those of the week before; the total, the
 * verdict on each aspect and the list of changes all come from these two sets. A factor without
 * data is left out instead of being set to zero, so that `analysisOf` can list it as missing and
 * `changesOf` can skip it. The points for tracking are counted separately and can only raise the
 * reported accuracy to a minimum. What the viewer may see is decided by `sees`, which is passed
 * down to `factorsOf` and `pointsOf`.
 */
import type { Units } from '../../src/core/user/records';
import type { Person } from '../account/person';
import type { Backend } from '../backend';
import { type IsTopicVisible, seesAllTopics } from '../gate';
import { addDays, type Day, daysFrom, formatUtc, seededId } from '../life';
import { DayFacts, formatMeasure, measureOf, scoreFactorsOf, totalScore, visibleFactors } from '../measures';
import { scoreMeal } from './mealScores';

/**
 * The type doesn't say that a key may be absent. Compare a looked-up factor with undefined instead
 * of testing its truth, because 0 is a valid score.
 */
type Factors = Record<string, number>;

/**
 * An empty list gives undefined instead of the NaN of 0 / 0, so callers can tell "no data" from an
 * average of zero.
 */
const mean = (values: readonly number[]): number | undefined =>
  values.length ? values.reduce((sum, value) => sum + value, 0) / values.length : undefined;

/** Rates a value from 0, if it is `poor` or worse, to 100, if it is `great` or better. */
const grade = (value: number, poor: number, great: number): number =>
  Math.round(Math.min(100, Math.max(0, ((value - poor) / (great - poor)) * 100)));

/**
 * Returns the factors of the health score for the week that ends on a day: those of `scoreFactorsOf`, and more about food
 * and about changes in weight and body fat.
 */
function factorsOf(backend: Backend, owner: Person, day: Day, sees: IsTopicVisible): Factors {
  // Averages a measure from `from` days before the day to `to` days before it, both included: 6
  // and 0 mean the whole week. Days without a value are dropped and don't count as zero, so two
  // days with 60 and 80 give 70 even if the other five are unknown.
  const averageOf = (type: string, from: number, to: number) => {
    const days = daysFrom(addDays(day, -from), addDays(day, -to));
    return mean(days.flatMap((one) => measureOf(type)?.of(new DayFacts(backend, owner, one)) ?? []));
  };
  const more: Record<string, number | undefined> = {};
  // Adds a factor only if the week has at least one value. `poor` may be greater than `great` for
  // things that are better in small amounts: for sugar, 75 lies halfway between 120 and 30 and
  // gets 50.
  const rate = (factor: string, type: string, poor: number, great: number) => {
    const value = averageOf(type, 6, 0);
    if (value !== undefined) more[factor] = grade(value, poor, great);
  };
  rate('protein', 'protein', 30, 100);
  rate('sugar', 'sugar', 120, 30);
  const eaten = daysFrom(addDays(day, -6), day).flatMap((one) => new DayFacts(backend, owner, one).food);
  // Each food is rated alone, so a big meal doesn't count as one item. Foods without calories are
  // left out before the average is taken. As with sugar, less is better: 80 gets 0 and 25 gets
  // 100.
  const processed = mean(eaten.filter(({ calories }) => calories).map((food) => scoreMeal([food]).processing));
  if (processed !== undefined) more.processing = grade(processed, 80, 25);
  const [protein, fiber] = [averageOf('protein', 6, 0), averageOf('fiber', 6, 0)];
  // Fiber counts three times as much as protein, and both must be known. With 80 of protein and 25
  // of fiber, the sum is 155, which lies 115 / 130 of the way from 40 to 170 and gets 88.
  if (protein !== undefined && fiber !== undefined) more.satiety = grade(protein + 3 * fiber, 40, 170);
  // Fiber stands in for vitamins, because food that is rich in fiber is mostly rich in vitamins, too.
  rate('nutrients', 'fiber', 4, 28);
  // Unlike the grades above, these factors are plain amounts, rounded to whole numbers, and may
  // exceed 100.
  for (const [factor, type] of Object.entries({
    protein_grams: 'protein',
    carb_grams: 'carbs',
    sugar_grams: 'sugar',
  })) {
    const grams = averageOf(type, 6, 0);
    if (grams !== undefined) more[factor] = Math.round(grams);
  }
  // Compares the average of the last 14 days with that of the 14 days that ended 30 days ago,
  // which evens out daily swings. A rise by `gain` gets 0 and a fall by a quarter of it gets 100,
  // so an unchanged value gets 80: for weight, (0 - 6) / (-1.5 - 6) is 0.8.
  for (const [factor, type, gain] of [
    ['weight_delta', 'weight', 6],
    ['bodyfat_delta', 'bodyfat', 2.5],
  ] as const) {
    const [now, before] = [averageOf(type, 13, 0), averageOf(type, 43, 30)];
    if (now !== undefined && before !== undefined) more[factor] = grade(now - before, gain, -gain / 4);
  }
  // Visibility is applied here, once and last, because the averages above are taken without asking
  // `sees`. A new factor must therefore be added before this line. If both sets have a factor of
  // the same name, the one from `more` wins. The cast holds because each assignment to `more` is
  // guarded against undefined.
  return visibleFactors(sees, { ...scoreFactorsOf(backend, owner, day), ...(more as Factors) });
}

interface Aspect {
  type: string;
  icon: string;
  /**
   * The key in `Factors` whose score picks the text. If it is absent, `missing` is shown instead.
   */
  factor: string;
  /** Texts for a good, a middling and a bad score. */
  words: readonly [good: string, ok: string, bad: string];
  missing: string;
  /** The measure whose value replaces "{}" in the texts. */
  value?: readonly [type: string, factor: string];
}

/**
 * The order here is the order within each list of the analysis. The number of entries matters too:
 * it is the divisor for the share of known aspects, so a new entry lowers the accuracy of
 * everybody who lacks its data.
 */
const aspects: readonly Aspect[] = [
  {
    type: 'Sleep',
    icon: 'sleep',
    factor: 'sleep',
    value: ['sleep', 'sleep_seconds'],
    words: [
      'You sleep {} a night, enough to recover',
      'You sleep {} a night. Another half hour would help',
      'You sleep only {} a night',
    ],
    missing: 'Wear your watch at night to see how you sleep',
  },
  {
    type: 'Heart',
    icon: 'heart',
    factor: 'heart_resting',
    value: ['rhr', 'rhr_bpm'],
    words: [
      'Your resting heart rate is {}, a sign of good fitness',
      'Your resting heart rate is {}, which is normal',
      'Your resting heart rate is {}, which is high',
    ],
    missing: 'We don’t know your resting heart rate yet',
  },
  {
    type: 'Recovery',
    icon: 'hrv',
    factor: 'heart_hrv',
    value: ['hrv', 'hrv_ms'],
    words: [
      'Your heart rate variability of {} shows that you’re recovering well',
      'Your heart rate variability of {} could be a little higher',
      'Your heart rate variability of {} shows that you need rest',
    ],
    missing: 'We don’t know your heart rate variability yet',
  },
  {
    type: 'Steps',
    icon: 'steps',
    factor: 'activity_steps',
    words: [
      'You walk a lot',
      'You walk most days. Try running one more errand on foot',
      'You spend most of the day sitting',
    ],
    missing: 'Your steps aren’t being counted yet',
  },
  {
    type: 'Workouts',
    icon: 'weights',
    factor: 'activity_workouts',
    words: [
      'You’re getting plenty of exercise',
      'One more workout a week would make a difference',
      'You’ve hardly worked out this week',
    ],
    missing: 'No workouts are known',
  },
  {
    type: 'Weight',
    icon: 'scale',
    factor: 'weight',
    value: ['bodyfat', 'bodyfat_percent'],
    words: [
      'At {} body fat, you’re in good shape',
      'At {} body fat, you’re in the normal range',
      'At {} body fat, your heart has to work harder',
    ],
    missing: 'We don’t know your body fat yet',
  },
  {
    type: 'Protein',
    icon: 'protein',
    factor: 'protein',
    words: [
      'You eat enough protein',
      'A little more protein would keep you full longer',
      'You’re not eating enough protein',
    ],
    missing: 'Log your meals to see what you’re really eating',
  },
  {
    type: 'Mood',
    icon: 'brain',
    factor: 'mood',
    words: ['You’ve been in a good mood', 'Your mood has been up and down', 'You’ve had a few difficult days'],
    missing: 'Answer the mood cards in the evening',
  },
  {
    type: 'Meditation',
    icon: 'brain',
    factor: 'meditation',
    words: ['You meditate often', 'You meditate now and then', 'You’ve hardly meditated this week'],
    missing: 'Even five quiet minutes count',
  },
  {
    type: 'Immunity',
    icon: 'heart',
    factor: 'immune',
    words: [
      'There are no signs of an infection',
      'Take it easy for a day or two',
      'Your body is fighting an infection',
    ],
    missing: 'We don’t have enough data about your body yet',
  },
];

/**
 * Users get points for the data that they track. The app offers them the score above `OFFERED_ABOVE` points, and switches
 * it off again if its accuracy falls below `MIN_SCORE_ACCURACY`.
 */
const OFFERED_ABOVE = 5;
export const MIN_SCORE_ACCURACY = 25;

/**
 * Returns the points for the data that were tracked in the week that ends on a day. The app counts the same points to
 * decide whether to offer the score.
 */
function pointsOf(backend: Backend, owner: Person, day: Day, sees: IsTopicVisible): number {
  const week = daysFrom(addDays(day, -6), day).map((one) => new DayFacts(backend, owner, one));
  // Counts the days of the week on which a measure has a value other than zero. A measure that is
  // unknown or whose topic is hidden from the viewer counts as no days.
  const daysWith = (type: string) => {
    const measure = measureOf(type);
    return measure && sees(measure.topic) ? week.filter((facts) => measure.of(facts)).length : 0;
  };
  const meals = week
    .map(({ food }) => food.filter(({ caption }) => caption !== 'Skipped'))
    .filter(({ length }) => length);
  // Days with calories are counted on top of the days with meals, so such a day is worth two
  // points. Two of them already reach the limit of 4 that the sum below applies to meals.
  const counted = meals.filter((food) => food.some(({ calories }) => calories));
  return [...['sleep', 'weight', 'mood', 'computer', 'meditation'].map(daysWith), meals.length + counted.length].reduce(
    (sum, days) => sum + Math.min(4, days),
    Math.min(5, daysWith('steps')) + 0.5 * daysWith('hrv'),
  );
}

function analysisOf(factors: Factors, units: Units, points: number) {
  // The names of these lists are part of the response, because they are spread into the returned
  // object.
  const lists = { good: [] as object[], ok: [] as object[], bad: [] as object[], missing: [] as object[] };
  for (const { type, icon, factor, words, missing, value } of aspects) {
    const score = factors[factor];
    if (score === undefined) {
      lists.missing.push({ type, icon, score: 0, message: missing });
      continue;
    }
    // Both limits belong to the better rank: 75 is good, 74 and 50 are ok, and 49 is bad. The rank
    // is the index into `words` as well as into the names of the lists, so the three must stay in
    // the same order.
    const rank = score >= 75 ? 0 : score >= 50 ? 1 : 2;
    const [name, amount] = value ?? ['', ''];
    const measure = measureOf(name);
    const said = measure ? formatMeasure(measure, factors[amount] ?? 0, units) : '';
    lists[(['good', 'ok', 'bad'] as const)[rank]].push({ type, icon, score, message: words[rank].replace('{}', said) });
  }
  const tracked = ['sleep_tracked', 'food_tracked'].map((name) => factors[name] ?? 0);
  // Known aspects make up 60% of the accuracy and the tracking of sleep and food 40%. With two of
  // ten aspects missing, and 100 and 50 for the tracking, it is 0.6 * 80 + 0.4 * 75 = 78.
  const share = 100 * (1 - lists.missing.length / aspects.length);
  const accuracy = Math.round(0.6 * share + 0.4 * (mean(tracked) ?? 0));
  const reasons = [
    { type: 'sleep', known: factors.sleep_tracked, text: 'Some nights this week weren’t recorded' },
    { type: 'food', known: factors.food_tracked, text: 'Some days this week have no meals' },
  ];
  // Above `OFFERED_ABOVE` points, the accuracy is lifted to the minimum, so that the app doesn't
  // switch off a score that it has just offered. Tracking that is unknown counts as 0 and so gets
  // its reason, too.
  return {
    accuracy: points > OFFERED_ABOVE ? Math.max(MIN_SCORE_ACCURACY, accuracy) : accuracy,
    accuracy_reasons: reasons.flatMap(({ known = 0, ...reason }) => (known < 90 ? [reason] : [])),
    grades: {
      steps: factors.activity_steps,
      sleep: factors.sleep,
      mind: factors.mood,
      workouts: factors.activity_workouts,
      food: factors.food,
    },
    ...lists,
  };
}

/** The factors whose changes are reported, with the reason for a better and for a worse score. */
const changes: Record<string, readonly [better: string, worse: string]> = {
  sleep_duration: ['You slept longer', 'You slept less'],
  heart_resting: ['Your heart is more rested', 'Your heart worked harder overnight'],
  heart_hrv: ['You recovered better', 'You recovered less'],
  readiness: ['You woke up more rested', 'You woke up less rested'],
  activity_steps: ['You walked more', 'You walked less'],
  activity_workouts: ['You trained more', 'You trained less'],
  meditation: ['You meditated more', 'You meditated less'],
  mood_energy: ['You had more energy', 'You had less energy'],
  stress: ['You had less stress', 'You had more stress'],
  alcohol: ['You drank less alcohol', 'You drank more alcohol'],
  digital_focus: ['You were more focused', 'You were less focused'],
  protein: ['You ate more protein', 'You ate less protein'],
  sugar: ['You ate less sugar', 'You ate more sugar'],
  weight_delta: ['Your weight went down', 'Your weight went up'],
};
/**
 * Smaller differences, in points of the score, are not mentioned, neither for a single factor nor
 * for the total.
 */
const WORTH_TELLING = 4;

export interface ScoreChange {
  category: string;
  delta: number;
  reason: string;
}

/** The changes since the week before, from the best to the worst. */
function changesOf(now: Factors, before: Factors): ScoreChange[] {
  return Object.entries(changes)
    .flatMap(([category, [better, worse]]) => {
      // These are grades, for which higher is better, and not amounts: if the one for alcohol
      // rises from 40 to 60, the person drank less. A factor must be known in both weeks, as a
      // first measurement is no change.
      const [value, earlier] = [now[category], before[category]];
      if (value === undefined || earlier === undefined) return [];
      const delta = Math.round(value - earlier);
      return Math.abs(delta) < WORTH_TELLING ? [] : [{ category, delta, reason: delta > 0 ? better : worse }];
    })
    .sort((a, b) => b.delta - a.delta);
}

const noAlert = { status: 'ok' };
const infection = {
  status: 'alert',
  type: 'immune',
  title: 'You may be coming down with something',
  details: 'Your resting heart rate is higher than usual',
  recommendation:
    'Get as much sleep as you can, drink plenty of water and skip your workouts. If you feel worse, see a doctor.',
};

/** The score of the week that ends on a day, compared with the week before; undefined without any data. */
function scoreOn(backend: Backend, owner: Person, day: Day, today: Day, sees: IsTopicVisible) {
  const factors = factorsOf(backend, owner, day, sees);
  const total = totalScore(factors);
  // Without a total there is nothing to compare, and `latestScore` relies on undefined to try the
  // other week.
  if (total === undefined) return undefined;
  const before = factorsOf(backend, owner, addDays(day, -7), sees);
  // If the week before has no total, the difference is 0, which leaves the message empty.
  const delta = total - (totalScore(before) ?? total);
  const diffs = changesOf(factors, before);
  // The creation time is limited to the present, so a score for today is never dated in the
  // future. The points are counted up to `today`, even if the score is for the week that ended
  // yesterday. `diffs` runs from best to worst, so the first gain is the largest one and the last
  // loss the heaviest. An unknown `immune` raises no alert.
  return {
    score: {
      id: seededId(day, owner.id, 'score'),
      user_id: owner.id,
      total_score: total,
      created_time: formatUtc(Math.min(owner.life.at(day, 30), owner.life.now())),
      score_breakdown: factors,
    },
    analysis: analysisOf(factors, owner.user.display_preferences.units, pointsOf(backend, owner, today, sees)),
    delta,
    delta_message:
      Math.abs(delta) < WORTH_TELLING ? '' : `${delta > 0 ? 'Up' : 'Down'} ${Math.abs(delta)} since last week`,
    delta_reason:
      (delta < 0 ? diffs.findLast((diff) => diff.delta < 0) : diffs.find((diff) => diff.delta > 0))?.reason ?? '',
    diffs,
    alert: (factors.immune ?? 100) < 50 ? infection : noAlert,
  };
}

/**
 * Returns the score of the week that ended yesterday, because today has only begun. If that week has no data, the week that
 * ends today is used.
 */
export const latestScore = (backend: Backend, owner: Person, today = owner.life.today(), sees = seesAllTopics) =>
  scoreOn(backend, owner, addDays(today, -1), today, sees) ?? scoreOn(backend, owner, today, today, sees);
