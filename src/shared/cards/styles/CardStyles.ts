import { lazySheet } from '@/shared/styling';
import { axes } from './axes';
import { backgrounds } from './backgrounds';

/**
 * The backgrounds and time axes of cards. Give an element the base style first, then its variants: `backgroundCard`, then
 * `backgroundCardGreen`. What stands on a card is styled beside its layout.
 */
export const CardStyles = lazySheet({ ...backgrounds, ...axes });
