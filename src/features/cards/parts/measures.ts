import { CARD_SIZE } from '@/shared/cards';
import { lazySheet, square } from '@/shared/styling';

export { CARD_SIZE };

/** Converts a length on a card that is 390 points wide to this device's card, so that cards look the same at every size. */
export const pt = (length: number): number => (length * CARD_SIZE) / 390;

/** The distance between a card's edge and its texts. */
export const MARGIN = pt(20);

/** Positions a layer across the card, measured from its top. */
export const absoluteFromTop = (top: number, height?: number, left = 0, right = left) =>
  ({ position: 'absolute', top, height, left, right }) as const;

/** Positions a layer across the card, measured from its bottom. */
export const absoluteFromBottom = (bottom = MARGIN, side = MARGIN) =>
  ({ position: 'absolute', bottom, left: side, right: side }) as const;

export const row = { flexDirection: 'row', alignItems: 'center' } as const;

export const percent = (value: number) => `${Number(value.toFixed(1))}%` as const;

/**
 * Returns the value of the first row whose threshold is exceeded. Rows are sorted from the highest threshold to the lowest.
 */
export const pickByExceededThreshold = <Look>(
  value: number,
  rows: readonly (readonly [number, Look])[],
): Look | undefined => rows.find(([threshold]) => value > threshold)?.[1];

/** Like `pickByExceededThreshold`, but reaching the threshold is enough. */
export const pickByReachedThreshold = <Look>(
  value: number,
  rows: readonly (readonly [number, Look])[],
): Look | undefined => rows.find(([threshold]) => value >= threshold)?.[1];

const enlarged = (sides: number, scale: number) =>
  ({
    ...square(sides * CARD_SIZE),
    position: 'absolute',
    top: ((1 - sides) / 2) * CARD_SIZE,
    left: ((1 - sides) / 2) * CARD_SIZE,
    transform: [{ scale }],
  }) as const;

/** Maps are laid out larger than the card and scaled down, so that they show a larger area with finer lines. */
export const enlargedMapStyles = lazySheet({
  normal: enlarged(1.335, 0.75),
  workout: enlarged(1.5, 0.66666),
  oversize: enlarged(2, 0.5),
  /** The map's middle is to the right of the card's middle, so that the texts on the left don't cover it. */
  shiftedRight: { ...enlarged(1.335, 0.75), left: -0.2675 * CARD_SIZE, width: 1.735 * CARD_SIZE },
});
