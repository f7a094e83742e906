export { Grade } from './Grade';
export { Header } from './Header';
export { Loading } from './Loading';
export { SectionQuestionStatus } from './SectionQuestionStatus';
export { type TabName, Tabs } from './Tabs';
export { TimeSelector } from './TimeSelector';
export { TrendCard } from './TrendCard';

/** How many days back from today the analytics screen fetches of each. */
export const DAYS_TO_GET_FOOD = 30;
export const DAYS_TO_GET_COMPUTER = 30;
export const DAYS_TO_GET_SLEEP = 7;
/** Those before the first ones, which are fetched next. */
export const DAYS_TO_GET_SLEEP_MORE = 21;
export const DAYS_TO_GET_STEPS = 90;
export const DAYS_TO_GET_MOOD = 365;
export const DAYS_TO_GET_WORKOUTS = 365;
