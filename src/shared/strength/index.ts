export { type CalendarDay, StreakCalendar } from './StreakCalendar';
export { isStrengthProgram, StrengthBox, type StrengthProgram } from './StrengthBox';
