export { DayPhotos } from './DayPhotos';
export { DayRuler } from './DayRuler';
export { HelixDay } from './HelixDay';
export type { DaySection, HelixDayProps, HelixHandlers, WorkoutKind } from './types';
