import { renderHealthScoreBars } from './ScoreBars';
import { renderHealthScoreBubble } from './ScoreBubble';
import { renderHealthScoreDetails } from './ScoreDetails';
import * as colors from './scoreColors';
import * as words from './scoreWords';

export type { ScoreParts } from './ScoreBars';
export type { BubbleScore } from './ScoreBubble';

/** Scores of 0 to 100 as words, letters, colours and drawings, the same wherever one is shown. */
export const HealthScoreHelpers = {
  ...colors,
  ...words,
  renderHealthScoreBubble,
  renderHealthScoreBars,
  renderHealthScoreDetails,
};
