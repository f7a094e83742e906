export { CardComponent } from '../CardComponent';
export type { CardData, CardProps, Period, PhotoProps, Section, WorkoutData } from '../CardProps';
export { layoutsOf } from '../layoutGroups';
