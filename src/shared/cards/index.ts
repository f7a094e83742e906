export type { CardColor, CardColorInput } from './backgrounds/colorClass';
export { CardLayoutHelpers } from './CardLayoutHelpers';
export { CardStyles } from './styles/CardStyles';
export { CARD_SIZE } from './styles/cardSize';
