import { getSizes } from '@/core/screen/ScreenSizes';
import { ifSmall } from '@/shared/styling';
import { toPoints } from '../axis';
import type { VisitBar } from './visitBar';

export interface LabelPlace {
  /** Where its line leaves the bar, in points from the row's left. */
  foot: number;
  /** The length of the line from the bar to the name. */
  length: number;
}

const { windowWidth } = getSizes();
const LENGTH = ifSmall(80, 85);
const SHORT = ifSmall(50, 64);

export const MOST_LINES = 3;
export const LINE_HEIGHT = 12;
const LETTER = ifSmall(4.6, 5.2);

/** Lines rise at 45 degrees: so much of their length goes to the right. */
const SLOPE = Math.SQRT1_2;
const EDGE = windowWidth - 8;
/** The day's date stands on the left of this. */
const DATE_END = 84;
/** How far a line has risen, and so gone to the right, where it passes the weekday under the date. */
const RISE_TO_DATE = 13;

type Named = Pick<VisitBar, 'left' | 'right' | 'name'>;

/** Above the beginning of a short bar, and above the end of a long one. */
function wantedPlace({ left, right, name }: Named): LabelPlace {
  const length = right > 80 && left > 75 ? SHORT : LENGTH;
  const isLong = right - left > 20 && left < 90;
  const foot = isLong
    ? toPoints(right) - 3 - length * SLOPE
    : toPoints(left) + Math.min(14, toPoints(right - left) / 2);
  return { foot: name.length > 20 ? foot - 4 : foot, length };
}

/** A name stands on the left of its own line: this much has to be free there. */
function roomFor({ name }: Named, length: number): number {
  const lines = Math.min(MOST_LINES, Math.max(1, Math.ceil((name.length * LETTER) / length)));
  return (lines * LINE_HEIGHT) / SLOPE;
}

/** The first foot from which neither the line nor the name at its upper end touches the date. */
function clearOfDate({ name }: Named, length: number): number {
  const bare = Math.max(0, length - name.length * LETTER);
  return DATE_END + Math.max(-RISE_TO_DATE, (LINE_HEIGHT - bare) * SLOPE);
}

/** Neighbours push each other apart little by little; this many rounds are enough for a day full of short stays. */
const ROUNDS = 60;

/**
 * Where the names stand. After short stays they would run into one another, and late in the day off the
 * screen: they make room for each other on both sides, so that each stays close to its bar.
 */
export function labelPlaces(bars: readonly Named[]): LabelPlace[] {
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
