export { CardLayoutHelpers } from './CardLayoutHelpers';
export type { CardData, ColorClass } from './grounds/colorClass';
export { CardStyles } from './styles/CardStyles';
export { S } from './styles/side';
