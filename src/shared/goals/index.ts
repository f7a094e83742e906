export type { TodoDay } from './dayChecklist';
export { GoalHelpers } from './GoalHelpers';
export type { GoalWeek } from './goalWeek';
export type { GoalColor } from './kinds';
