export {
  COMMON_DEVICES,
  DEVICES,
  joinTileKeys,
  MAIN_GOALS,
  type MainGoal,
  parseTileKeys,
  type TileSet,
  toggleTileKey,
  WORKOUTS,
} from './choices';
export { Question, QuestionTitle } from './Question';
export { COACHING_QUESTIONS, ONE_TO_TEN, type QuestionEntry, type QuestionOption, range } from './questions';
export { GoalCards, TileGrid } from './tiles';
export type { QuestionnaireColors } from './tones';
export { type Answers, useQuestionnaire } from './useQuestionnaire';
