export { DayRuler } from './DayRuler';
export { TimeText } from './TimeText';
