import { CARD, isLate, MARK } from './glucoseScale';

interface Place {
  from: number;
  to: number;
  top: number;
}

/**
 * Finds a height for one mark after the other at which its text can be read: next to where its value
 * stands, when another mark is there already. Their times stay true.
 */
export function createPlaces(cardWidth: number): (left: number, top: number) => number {
  const taken: Place[] = [];
  return (left, top) => {
    const [from, to] = isLate(left, cardWidth) ? [left - MARK.width, left] : [left, left + MARK.width];
    const isFree = (height: number) =>
      height >= 0 &&
      height <= CARD.height - MARK.height &&
      taken.every((other) => other.to <= from || to <= other.from || Math.abs(other.top - height) >= MARK.height);
    const heights = [0, -1, 1, -2, 2, -3, 3].map((steps) => top + steps * MARK.height);
    const free = heights.find(isFree) ?? top;
    taken.push({ from, to, top: free });
    return free;
  };
}
