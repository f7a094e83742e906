import { useInsets } from '@/platform/insets';

const STATUS_BAR = 20;

/** How much further down a page begins than on a phone with a plain status bar. */
export const useNotch = (): number => Math.max(0, useInsets().top - STATUS_BAR);
