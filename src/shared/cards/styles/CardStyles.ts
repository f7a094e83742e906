import { lazySheet } from '@/shared/styling';
import { axes } from './axes';
import { backgrounds } from './backgrounds';

/**
 * The backgrounds and time axes of cards. Give an element the base style first, then its variants: `backgroundCard`, then
 * `backgroundCardGreen`. The styles of a card's content are not here, but beside the code of its layout.
 */
export const CardStyles = lazySheet({ ...backgrounds, ...axes });
