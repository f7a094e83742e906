import { lazySheet } from '@/shared/styling';
import { axes } from './axes';
import { backgrounds } from './backgrounds';

/**
 * The grounds and time axes of cards. Give an element several entries, the base first and its variants after
 * it: `backgroundCard`, then `backgroundCardGreen`. What stands on a card is styled beside its layout.
 */
export const CardStyles = lazySheet({ ...backgrounds, ...axes });
