import { CARD, isLate, MARK_HEIGHT } from './glucoseScale';

/** As wide as a mark with its longest text. */
const WIDTH = 76;

interface Place {
  from: number;
  to: number;
  top: number;
}

/**
 * Finds a height for one mark after the other at which its text can be read: next to where its value
 * stands, when another mark is there already. Their times stay true.
 */
export function createPlaces(): (left: number, top: number) => number {
  const taken: Place[] = [];
  return (left, top) => {
    const [from, to] = isLate(left) ? [left - WIDTH, left] : [left, left + WIDTH];
    const isFree = (height: number) =>
      height >= 0 &&
      height <= CARD.height - MARK_HEIGHT &&
      taken.every((other) => other.to <= from || to <= other.from || Math.abs(other.top - height) >= MARK_HEIGHT);
    const heights = [0, -1, 1, -2, 2, -3, 3].map((steps) => top + steps * MARK_HEIGHT);
    const free = heights.find(isFree) ?? top;
    taken.push({ from, to, top: free });
    return free;
  };
}
