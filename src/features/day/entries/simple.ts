export { DaySimple } from '../designs/simple/DaySimple';
