export { DayRuler } from '@/shared/hours';
export { DayPhotos } from './DayPhotos';
export { HelixDay } from './HelixDay';
export type { DaySection, HelixDayProps, HelixHandlers, WorkoutKind } from './types';
