export { MacroBar, macroColors } from './MacroBar';
export { mealStreak } from './streak';
