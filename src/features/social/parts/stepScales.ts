import { getSizes } from '@/core/screen/ScreenSizes';
import type { BarScale } from '@/shared/stepBar';

/** The figures beside the bars take the rest of the width. */
const full = getSizes().windowWidth - 96;

export const STEP_SCALES = {
  week: { full, least: 140, topFactor: 0.88, topFallback: 10_000 },
  today: { full, least: 118, topFactor: 0.95, topFallback: 15_000 },
  yesterday: { full, least: 140, topFactor: 0.88, topFallback: 10_000 },
} satisfies Record<string, BarScale>;
