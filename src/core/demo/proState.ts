/*
 * Holds the fixed health score of the demo person and combines it with the goals, answers and
 * weights from the builders. The score and its analysis are module constants that both exports
 * share. `getProState` spreads the result of `buildWeights`, so `weightHistory` and `weightMonths`
 * become fields of the state itself. `DemoHealthScoreData` copies the analysis before it replaces
 * `bad`, which leaves the empty list in the state untouched.
 */
import type { HealthScoreAnalysis, HealthScoreFactor, HealthScoreRecord } from '@/core/insights/records';
import { memoize, OTHER_USER_ID, parseTime } from './builders';
import { buildGoals, buildUserAttributes, buildWeights } from './proHistory';

/**
 * The total is a literal and does not follow from the breakdown, so changing a part leaves it at
 * 84. The inner spreads only group the parts: the result is one flat object, in which a name used
 * in two groups would keep the later value.
 */
const score: HealthScoreRecord = {
  userId: OTHER_USER_ID,
  totalScore: 84,
  createdTime: parseTime('2019-10-06T14:58:53.000Z'),
  scoreBreakdown: {
    ...{
      sleep: 84,
      sleepTracked: 100,
      sleepDuration: 59,
      sleepSeconds: 25728,
      sleepStart: 0,
      sleepEnd: 0,
      sleepHrv: 0,
    },
    ...{ heart: 81, heartResting: 81, heartHrv: 76, hrvMs: 65, rhrBpm: 65, vo2max: 80 },
    ...{ readiness: 75, stress: 77, immune: 85 },
    ...{ activity: 75, activitySteps: 73, activityWorkouts: 88 },
    ...{ mood: 84, moodWellness: 85, moodEnergy: 88, moodHappiness: 82, meditation: 100, awareness: 0 },
    ...{ digital: 88, digitalDuration: 92, digitalFocus: 83 },
    ...{ weight: 83, weightDelta: 100, weightValue: 52, bodyfatDelta: 78, bodyfatValue: 86 },
    ...{ placesVariety: 100, placesRestaurants: 0, placesCircadian: 78, caffeine: 83, alcohol: 100, spending: 0 },
    ...{ glucose: 0, ketosis: 0, bloodpressure: 0, cholesterol: 0 },
  },
  id: 'e4b90c17-68d2-4f35-a1be-0d93f7c5284a',
};

/**
 * The type and the icon are both strings, so the compiler does not notice if they are swapped. The
 * values repeat parts of the breakdown and must be changed along with them: "Sleep" has the 59 of
 * `sleepDuration`, "Jetlag" the 78 of `placesCircadian`.
 */
const factor = (type: string, icon: string, value: number, message: string): HealthScoreFactor => ({
  message,
  score: value,
  type,
  icon,
});

/** Has no `accuracy`, because it would change the score that is shown. */
const scoreAnalysis: HealthScoreAnalysis = {
  bad: [],
  good: [
    factor('Meditation', 'brain', 100, 'You have been meditating frequently'),
    factor('Mood', 'brain', 84, 'You have been in a good\u00a0mood'),
    factor('Heart', 'heart', 81, 'Your resting heart rate is low (around 54 bpm), which can indicate good fitness'),
    factor('Weight', 'abs', 78, 'Your bodyfat levels indicate good health'),
  ],
  ok: [
    factor('Caffeine', 'caffeine', 83, 'Based on the places you go to, it seems you are consuming a lot of caffeine'),
    factor('Jetlag', 'plane', 78, 'Your body is slightly jetlagged'),
    factor('Sleep', 'sleep', 59, 'You are getting less sleep than usual'),
  ],
  missing: [],
};

/** The state of the demo's health tab: one person's data as of 6 October 2019. */
export const getProState = memoize(() => ({
  currentAge: 30.57,
  currentAgeTimestamp: '2019-10-06T19:00:40.788Z',
  goalsFetched: true,
  goals: buildGoals(),
  scoreEnabled: true,
  scoreFetched: true,
  score,
  scoreAnalysis,
  attributes: buildUserAttributes(),
  ...buildWeights(),
  xGoal: 'bodyfat',
  xGoalString: 'Lose bodyfat',
  nextYear: '2020-01-01T04:59:59.999Z',
  refreshing: false,
}));

/**
 * The data of the demo's score screen: the score of `getProState`, with one issue added, so that the screen's list of
 * issues is not empty.
 */
export const DemoHealthScoreData = {
  score,
  scoreAnalysis: { ...scoreAnalysis, bad: [factor('HRV', 'brain', 45, 'Your HRV went down significantly this week')] },
};
