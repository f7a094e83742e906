import { defineSheet } from '@/shared/styling';

/** For texts in front of a chart: gives them a background, so that the chart's lines don't cross them. */
export const legibleTextSheet = defineSheet(({ pick }) => ({
  ground: { borderRadius: 3, overflow: 'hidden', backgroundColor: pick('rgba(5,11,20,0.72)', 'rgba(255,255,255,0.8)') },
}));
