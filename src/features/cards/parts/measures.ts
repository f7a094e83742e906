import { S } from '@/shared/cards';
import { lazySheet, square } from '@/shared/styling';

export { S };

/** A length on a card of 390 points, on this device's card. A poster looks the same at every size. */
export const pt = (length: number): number => (length * S) / 390;

/** Between a card's edge and its texts. */
export const MARGIN = pt(20);

/** A layer across the card, so far below its top and so high. */
export const band = (top: number, height?: number, left = 0, right = left) =>
  ({ position: 'absolute', top, height, left, right }) as const;

/** A layer across the card, so far above its lower edge. */
export const footer = (bottom = MARGIN, side = MARGIN) =>
  ({ position: 'absolute', bottom, left: side, right: side }) as const;

export const row = { flexDirection: 'row', alignItems: 'center' } as const;

export const percent = (value: number) => `${Number(value.toFixed(1))}%` as const;

/** The first row whose threshold a value is above. Rows go from the highest threshold down. */
export const above = <Look>(value: number, rows: readonly (readonly [number, Look])[]): Look | undefined =>
  rows.find(([threshold]) => value > threshold)?.[1];

/** The same where reaching the threshold is enough. */
export const from = <Look>(value: number, rows: readonly (readonly [number, Look])[]): Look | undefined =>
  rows.find(([threshold]) => value >= threshold)?.[1];

const enlarged = (sides: number, scale: number) =>
  ({
    ...square(sides * S),
    position: 'absolute',
    top: ((1 - sides) / 2) * S,
    left: ((1 - sides) / 2) * S,
    transform: [{ scale }],
  }) as const;

/** A map is laid out larger than the card and shown at its size: it covers more ground, with finer lines. */
export const mapFrames = lazySheet({
  normal: enlarged(1.335, 0.75),
  workout: enlarged(1.5, 0.66666),
  oversize: enlarged(2, 0.5),
  /** Its middle lies right of the card's, clear of the texts on the left. */
  shiftedRight: { ...enlarged(1.335, 0.75), left: -0.2675 * S, width: 1.735 * S },
});
