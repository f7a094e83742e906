export { DayHeader } from './DayHeader';
