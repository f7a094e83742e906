import type { HealthScoreDelta } from '@/core/insights/records';
import { HealthScoreHelpers } from '@/shared/healthscore';

const { getDiffText } = HealthScoreHelpers;

/** Returns a sentence about the changes since last week. `diffs` are sorted from the best change to the worst. */
export function weekSentence(change: HealthScoreDelta | undefined): { text: string; color?: string } {
  const diffs = change?.diffs.filter((diff) => getDiffText(diff)) ?? [];
  if (!change || diffs.length < 2)
    return { text: 'Increase your Health Score by tracking your workouts and sleep in Quorvel' };

  const worse = change.delta < -1;
  const [first, second] = worse ? diffs.slice(-2).reverse() : diffs;
  const pair = `${getDiffText(first)} & ${getDiffText(second, true).replace(' ', '\u00a0')}`;
  // `pair` names the two best changes or, after a worse week, the two worst. If there is room, the sentence begins with one
  // more change: the third best or, after a worse week, the best.
  const third = worse ? diffs.length > 3 && diffs[0] : diffs[2];
  const joiner = worse && third && (third.delta ?? 0) > 0 ? ', but ' : ', ';
  const lead = third && pair.length < 40 ? getDiffText(third) + joiner : '';
  const better = change.delta > 1 ? '#57dc2e' : undefined;
  return { text: `You’ve ${lead}${pair} than last week`, color: worse ? '#e84f20' : better };
}
