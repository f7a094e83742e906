import { getSizes } from '@/core/screen/ScreenSizes';
import { ifSmall } from '@/shared/styling';
import { percentToPoints } from '../axis';
import type { VisitBar } from './visitBar';

export interface LabelPosition {
  /** Where the name's slanted line starts at the bar, in points from the row's left edge. */
  foot: number;
  /** The length of the slanted line. */
  length: number;
}

const { windowWidth } = getSizes();
const LENGTH = ifSmall(80, 85);
const SHORT = ifSmall(50, 64);

export const MAX_NAME_LINES = 3;
export const LINE_HEIGHT = 12;
const LETTER = ifSmall(4.6, 5.2);

/** The slanted lines rise at 45 degrees. This is the ratio of their width to their length. */
const SLOPE = Math.SQRT1_2;
const EDGE = windowWidth - 8;
/** The right end of the day's date. */
const DATE_END = 84;
/**
 * How far the weekday under the date is above the point where a slanted line starts. The line rises at 45 degrees, so it
 * may start this far to the left of `DATE_END` and still pass the weekday on the right.
 */
const RISE_TO_DATE = 13;

type Named = Pick<VisitBar, 'left' | 'right' | 'name'>;

/** Returns the preferred position of a name: above the start of a short bar, or above the end of a long one. */
function wantedPlace({ left, right, name }: Named): LabelPosition {
  const length = right > 80 && left > 75 ? SHORT : LENGTH;
  const isLong = right - left > 20 && left < 90;
  const foot = isLong
    ? percentToPoints(right) - 3 - length * SLOPE
    : percentToPoints(left) + Math.min(14, percentToPoints(right - left) / 2);
  return { foot: name.length > 20 ? foot - 4 : foot, length };
}

/** Returns the width that a name needs to the left of its slanted line. */
function roomFor({ name }: Named, length: number): number {
  const lines = Math.min(MAX_NAME_LINES, Math.max(1, Math.ceil((name.length * LETTER) / length)));
  return (lines * LINE_HEIGHT) / SLOPE;
}

/**
 * Returns the leftmost position at which a slanted line may start. Further left, the line or the name at its upper end
 * would touch the date.
 */
function clearOfDate({ name }: Named, length: number): number {
  const bare = Math.max(0, length - name.length * LETTER);
  return DATE_END + Math.max(-RISE_TO_DATE, (LINE_HEIGHT - bare) * SLOPE);
}

/** Each round moves overlapping neighbours apart. This many rounds are enough for a day full of short visits. */
const ROUNDS = 60;

/**
 * Positions the names of places above their bars. Names of short visits would overlap, and names late in the day would be
 * off screen. Overlapping names are moved apart in both directions, so that each stays close to its bar.
 */
export function labelPlaces(bars: readonly Named[]): LabelPosition[] {
  const labels = bars.map((bar) => {
    const place = wantedPlace(bar);
    const least = clearOfDate(bar, place.length);
    return { place, least, most: EDGE - place.length * SLOPE, room: roomFor(bar, place.length) };
  });
  const inOrder = [...labels].sort((a, b) => a.place.foot - b.place.foot);
  for (let round = 0; round < ROUNDS; round++)
    inOrder.forEach(({ place, least, most, room }, index) => {
      const before = inOrder[index - 1]?.place;
      const overlap = before ? Math.max(0, before.foot + room - place.foot) : 0;
      if (before) before.foot -= overlap / 2;
      place.foot = Math.min(most, Math.max(least, place.foot + overlap / 2));
    });
  return labels.map(({ place }) => place);
}
