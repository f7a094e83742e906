export { MacroBar, macroColors, vividMacroColors } from './MacroBar';
export { mealStreak } from './streak';
