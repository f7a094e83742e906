/*
 * Turns the answers of a mood survey into a score. A caller starts with an empty score, passes it
 * through `addResultToScore` for each answer, and lets `calculateTotal` finish it; both change the
 * object they are given. `getFrequency` then counts answers across many such scores.
 */
import { TextUtils } from '@/core/text/TextUtils';
import type { DateTime } from '@/core/time';
import type { MoodFrequency, MoodResult, MoodScore } from './records';
import { emphasizeFastAnswers, START_SCORE, traitEffects } from './traits';

function getEmptyBaseScore(time?: DateTime, key = ''): MoodScore {
  return {
    results: [],
    time,
    key,
    happiness: START_SCORE,
    energy: START_SCORE,
    social: START_SCORE,
    wellness: START_SCORE,
    emojis: '',
  };
}

/** Changes the passed score, and returns it. */
function addResultToScore(result: MoodResult, score: MoodScore): MoodScore {
  const yes = result.value === 'true';
  const trait = traitEffects.get(result.trait);
  // An unknown trait changes no dimension, but its answer is still recorded below.
  if (trait) score[trait.dimension] *= emphasizeFastAnswers(yes ? trait.yes : trait.no, result);
  else console.log('missing a category for', result.trait);
  score.results.push(result);
  if (yes) score.emojis += TextUtils.emojiForEmotion(result.trait ?? '');
  return score;
}

function calculateTotal(score: MoodScore): MoodScore {
  // Dimensions are products and can exceed 100. The cap applies to the total only: 120, 80, 60 and
  // 40 give (150 + 120 + 60 + 40) / 5 = 74.
  const capped = (value: number) => Math.min(100, value);
  const { happiness, energy, social, wellness } = score;
  score.total = (1.5 * capped(happiness) + 1.5 * capped(energy) + capped(social) + capped(wellness)) / 5;
  return score;
}

/** How often each card was answered with yes, highest percentage first. */
function getFrequency(scores: readonly MoodScore[]): MoodFrequency[] {
  const cards = new Map<string, { yes: number; no: number }>();
  for (const { trait, value } of scores.flatMap(({ results }) => results)) {
    if (!trait || !value) continue;
    const card = cards.get(trait) ?? { yes: 0, no: 0 };
    card[value === 'true' ? 'yes' : 'no'] += 1;
    cards.set(trait, card);
  }
  return [...cards]
    .map(([card, { yes, no }]) => {
      // At least 1, since a card is only added with an answer. Two yes and one no give 66.
      const requested = yes + no;
      return { card, yes, no, requested, percentage: Math.trunc((yes * 100) / requested) };
    })
    .sort((a, b) => b.percentage - a.percentage);
}

export const MoodScoring = { getEmptyBaseScore, addResultToScore, calculateTotal, getFrequency };
