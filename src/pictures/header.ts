import { type Drawing, type Shape, TINT } from './drawing';

/** Wide rings that run out of the picture. */
const rings: Shape[] = [70, 118, 172, 232].map((r, index) => [
  'circle',
  { cx: 200, cy: 130, r, fill: 'none', stroke: TINT, strokeWidth: 1.4, strokeOpacity: 0.9 - index * 0.2 },
]);

export const header = {
  'rings3.png': { width: 400, height: 300, color: '#91c9e6', fit: 'cover', shapes: rings },
} satisfies Record<string, Drawing>;
