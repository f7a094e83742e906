import type { HealthScoreAnalysis, HealthScoreFactor, HealthScoreRecord } from '@/core/insights/records';
import { fromUnix } from '@/core/time';

/** The canned health score. `DemoApi` does not import it, so that it is no part of what is read at start-up. */

const score: HealthScoreRecord = {
  userId: '7c1d6a52-3f0e-4b8a-9d47-52e0b6a1c9f3',
  totalScore: 84,
  createdTime: fromUnix(Date.parse('2019-10-06T14:58:53.000Z') / 1000),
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

const factor = (type: string, icon: string, value: number, message: string): HealthScoreFactor => ({
  message,
  score: value,
  type,
  icon,
});

/** Without an `accuracy`: one would change the number that is shown. */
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

const pro = { scoreEnabled: true, scoreFetched: true, score, scoreAnalysis };

/** What the health tab shows in the demo. */
export const getProState = () => pro;

/** What the score screen shows in the demo: the same score, with one issue so that every list is seen. */
export const DemoHealthScoreData = {
  score,
  scoreAnalysis: { ...scoreAnalysis, bad: [factor('HRV', 'brain', 45, 'Your HRV went down significantly this week')] },
};
