import type { Point } from './projection';

export interface Spot extends Point {
  key: string;
  name: string;
  /** The radius of the place's marker. */
  radius: number;
}

export interface Label extends Point {
  key: string;
  name: string;
}

interface Box {
  left: number;
  top: number;
  right: number;
  bottom: number;
}

export const LABEL_SIZE = 12;
const LETTER = 0.53 * LABEL_SIZE;
const GAP = 5;

const meets = (a: Box, b: Box) => a.left < b.right && b.left < a.right && a.top < b.bottom && b.top < a.bottom;

/** The boxes in which a label may be placed: beside its spot, under it or above it. */
function roomsFor({ x, y, radius, name }: Spot): Box[] {
  const wide = name.length * LETTER;
  const half = LABEL_SIZE / 2 + 1;
  const at = (left: number, middle: number): Box => ({
    left,
    right: left + wide,
    top: middle - half,
    bottom: middle + half,
  });
  return [
    at(x + radius + GAP, y),
    at(x - radius - GAP - wide, y),
    at(x - wide / 2, y + radius + GAP + half),
    at(x - wide / 2, y - radius - GAP - half),
  ];
}

/**
 * Labels the spots whose name fits without overlapping anything. The first spots take precedence. No label is above `top`.
 */
export function positionLabels(spots: readonly Spot[], width: number, height: number, top = 0): Label[] {
  const taken: Box[] = spots.map(({ x, y, radius }) => ({
    left: x - radius,
    right: x + radius,
    top: y - radius,
    bottom: y + radius,
  }));
  return spots.flatMap((spot) => {
    const room = roomsFor(spot).find(
      (box) =>
        box.left > GAP &&
        box.right < width - GAP &&
        box.top > top + GAP &&
        box.bottom < height - GAP &&
        !taken.some((other) => meets(box, other)),
    );
    if (!spot.name || !room) return [];
    taken.push(room);
    return { key: spot.key, name: spot.name, x: room.left, y: room.bottom - LABEL_SIZE * 0.28 };
  });
}
