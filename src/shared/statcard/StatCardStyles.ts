import { steps } from './styles/steps';
import { text } from './styles/text';
import { titles } from './styles/titles';

/**
 * The look of the shareable cards: squares, drawn over a coloured ground. Give an element several
 * entries, the base first and its variants after it: `backgroundCard`, then `backgroundCardGreen`.
 */
export const StatCardStyles = { ...text, ...titles, ...steps };
