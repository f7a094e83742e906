export {
  COMMON_DEVICES,
  DEVICES,
  joinKeys,
  MAIN_GOALS,
  type MainGoal,
  readKeys,
  type TileSet,
  toggleKey,
  WORKOUTS,
} from './choices';
export { Question, QuestionTitle } from './Question';
export { COACHING_QUESTIONS, ONE_TO_TEN, type QuestionEntry, type QuestionOption, range } from './questions';
export { GoalCards, TileGrid } from './tiles';
export type { Tones } from './tones';
export { type Answers, useQuestionnaire } from './useQuestionnaire';
