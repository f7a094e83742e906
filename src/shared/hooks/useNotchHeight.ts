import { useInsets } from '@/platform/insets';

const STATUS_BAR = 20;

/** Returns how much taller the top inset is than a plain status bar. */
export const useNotchHeight = (): number => Math.max(0, useInsets().top - STATUS_BAR);
