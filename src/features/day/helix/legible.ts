import { defineSheet } from '@/shared/styling';

/** For texts that lie on a chart: its lines don't run through them. */
export const legible = defineSheet(({ pick }) => ({
  ground: { borderRadius: 3, overflow: 'hidden', backgroundColor: pick('rgba(5,11,20,0.72)', 'rgba(255,255,255,0.8)') },
}));
