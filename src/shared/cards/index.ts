export { S } from '@/shared/statcard';
export { CardLayoutHelpers } from './CardLayoutHelpers';
export type { FoodKind, FoodShape } from './equivalents/treats';
export type { CardData, ColorClass } from './grounds/colorClass';
export { CardStyles } from './styles/CardStyles';
export { TimelineStyles } from './styles/TimelineStyles';
