export { buildDayMainState } from './buildDayMainState';
export { buildDayPlacesState } from './buildDayPlacesState';
export { buildDayGoalState, buildDayMoodState, buildDayMusicState, buildDaySleepState } from './buildDayStates';
export { buildDayUserState } from './buildDayUserState';
export { type Guest, ownerOf } from './person';
export type * from './records';
export { useDayState } from './useDayState';
