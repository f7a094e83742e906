import { sum } from '@/core/tarrow/extremes';
import type { AnswerValue } from './slides';

export type Answers = Record<string, AnswerValue>;

type Group = 'metabolic' | 'muscle' | 'mind' | 'longevity' | 'exercise' | 'activity' | 'food' | 'sleep';

export interface LongevityQuizResult extends Record<`${Group}Score`, number> {
  totalScore: number;
  /** The report judges most answers by their own value. This has the scores of the other answers, by question. */
  convertedScores: Record<string, number>;
}

interface Rule {
  groups: Group[];
  /** Converts an answer to a score. By default, the answer's value is the score. A score of 0 counts in no group. */
  score?: (answer: AnswerValue, female: boolean) => number;
  converted?: boolean;
}

/** At least 1, because a score of 0 would be left out of the average instead of lowering it. */
const effort = (score: number) => Math.max(1, Math.min(100, score));
const minutesOf = (enough: number) => (answer: AnswerValue) => effort((100 * Number(answer)) / enough);
const SIT_STAND: Record<AnswerValue, number> = { yes: 100, no: 1 };

const RULES: Record<string, Rule> = {
  bodyfat_percent: {
    groups: ['metabolic', 'longevity'],
    score: (percent, female) => Math.min(100, 120 - 1.5 * Number(percent) + (female ? 20 : 0)),
    converted: true,
  },
  insulin_resistance: { groups: ['metabolic', 'longevity'] },
  one_foot_time: { groups: ['longevity'] },
  sit_stand_test: { groups: ['muscle', 'longevity'], score: (answer) => SIT_STAND[answer] ?? 0, converted: true },
  pushup_count: {
    groups: ['muscle', 'longevity'],
    score: (count, female) => effort(8 * Number(count) * (female ? 1.2 : 1)),
    converted: true,
  },
  resistance_minutes: { groups: ['exercise'], score: minutesOf(80) },
  cardio_minutes: { groups: ['exercise'], score: minutesOf(40), converted: true },
  highintensity_minutes: { groups: ['exercise'], score: minutesOf(30), converted: true },
  rhr_self: { groups: ['sleep', 'longevity'] },
  smoking: { groups: ['longevity'] },
  alcohol_intake: { groups: ['food', 'longevity'] },
  sugar_drinks: { groups: ['food', 'metabolic'] },
  nutrition_selfgrade: { groups: ['food'] },
  anxiety: { groups: ['mind'] },
  sleep_duration: { groups: ['sleep', 'mind'] },
  sleep_selfgrade: { groups: ['sleep'] },
  activity_selfgrade: { groups: ['exercise', 'activity'] },
  mind_selfgrade: { groups: ['mind'] },
  strength_selfgrade: { groups: ['exercise', 'muscle'] },
  processing: { groups: ['food', 'longevity'] },
  vegetables: { groups: ['food'] },
  foodtiming: { groups: ['longevity'] },
  protein: { groups: ['food'] },
};

/** The "activity" group is left out, because its only answer already counts in "exercise". */
const IN_TOTAL: Group[] = ['metabolic', 'muscle', 'mind', 'longevity', 'exercise', 'food', 'sleep'];

const average = (scores: number[]) => (scores.length ? sum(scores.map(Math.trunc)) / scores.length : 0);

export function calculateScores(answers: Answers, gender?: string): LongevityQuizResult {
  const scored = Object.entries(RULES).flatMap(([slug, { score = Number, ...rule }]) => {
    const answer = answers[slug];
    return answer ? [{ ...rule, slug, score: score(answer, gender === 'female') }] : [];
  });
  const of = (group: Group) =>
    average(scored.flatMap(({ groups, score }) => (score && groups.includes(group) ? [score] : [])));
  return {
    metabolicScore: of('metabolic'),
    muscleScore: of('muscle'),
    mindScore: of('mind'),
    longevityScore: of('longevity'),
    exerciseScore: of('exercise'),
    activityScore: of('activity'),
    foodScore: of('food'),
    sleepScore: of('sleep'),
    totalScore: Math.trunc(sum(IN_TOTAL.map(of)) / IN_TOTAL.length),
    convertedScores: Object.fromEntries(
      scored.flatMap(({ slug, score, converted }) => (converted ? [[slug, score]] : [])),
    ),
  };
}

/** Sorts the answers into good ones and those that need attention. Unknown answers are in neither list. */
export function sortFactors(slugs: readonly string[], answers: Answers, { convertedScores }: LongevityQuizResult) {
  const judged = slugs.flatMap((slug) => {
    const answer = answers[slug];
    const unknown = !answer || (answer === '0' && slug.endsWith('_selfgrade'));
    return unknown ? [] : [{ slug, score: convertedScores[slug] || Number(answer) }];
  });
  return {
    positive: judged.filter(({ score }) => score >= 80).map(({ slug }) => slug),
    needsAttention: judged.filter(({ score }) => score <= 60).map(({ slug }) => slug),
  };
}
