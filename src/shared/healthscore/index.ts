import { renderHealthScoreBars } from './ScoreBars';
import { renderHealthScoreBubble } from './ScoreBubble';
import { renderHealthScoreDetails } from './ScoreDetails';
import * as colors from './scoreColors';
import * as words from './scoreWords';

export type { ScoreParts } from './ScoreBars';
export type { BubbleScore } from './ScoreBubble';

/**
 * Turns health scores of 0 to 100 into words, letters, colours and drawings, so that a score looks the same on every
 * screen.
 */
export const HealthScoreHelpers = {
  ...colors,
  ...words,
  renderHealthScoreBubble,
  renderHealthScoreBars,
  renderHealthScoreDetails,
};
