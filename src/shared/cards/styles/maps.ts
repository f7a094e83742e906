import { S } from '@/shared/statcard';
import { sheetPart, square } from '@/shared/styling';

/** A page drawn larger than it shows has finer lines and smaller labels. */
const shrunk = (scale: number) => ({ transform: [{ scale }] });
const oversize = (sides: number, scale: number) =>
  ({
    ...square(sides * S),
    position: 'absolute',
    top: ((1 - sides) / 2) * S,
    left: ((1 - sides) / 2) * S,
    ...shrunk(scale),
  }) as const;
const smaller = { position: 'absolute', width: 0.9 * S, height: 0.8 * S, ...shrunk(0.5) } as const;

/** Where the website's maps lie. */
export const maps = sheetPart({
  biggerMap: { position: 'absolute', top: 0.04 * S, bottom: 75, left: 0.03 * S, width: 0.94 * S },
  smallerMap: { ...smaller, left: -98, bottom: -40 },
  smallerMapRight: { left: undefined, right: -110, bottom: -56 },
  oversizeMap: oversize(1.5, 0.66666),
  superOversizeMap: oversize(2, 0.5),
  oversizeBoost: oversize(2, 0.5),

  /** Pressed, they change what is on the map. */
  mapColorToggle: { position: 'absolute', top: 0.2 * S, left: 0, right: 0, height: 0.5 * S },
  mapTextToggle: { position: 'absolute', bottom: 0, left: 0, right: 0, height: 0.3 * S },
});
