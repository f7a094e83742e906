import { getSizes } from '@/core/screen/ScreenSizes';
import type { BarScale } from '@/shared/stepBar';

/** The greatest width of a bar. The rest of the screen's width is for the figures beside the bars. */
const full = getSizes().windowWidth - 96;

export const STEP_SCALES = {
  week: { full, least: 140, topFactor: 0.88, topFallback: 10_000 },
  today: { full, least: 118, topFactor: 0.95, topFallback: 15_000 },
  yesterday: { full, least: 140, topFactor: 0.88, topFallback: 10_000 },
} satisfies Record<string, BarScale>;
