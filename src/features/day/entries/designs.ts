export { type DayData, type Guest, useDayState } from '../data';
export { DayCards } from '../designs/cards/DayCards';
