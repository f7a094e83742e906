type Place = readonly [x: number, y: number];

/** The spline's alpha: how much the distances between the points shape the curve. At 0 they have no effect. */
const ALPHA = 0.25;

const write = ([x, y]: Place): string => `${Number(x.toFixed(2))},${Number(y.toFixed(2))}`;

/** The Bézier control point after `here`, on a curve that comes from `before` and goes on to `next`. */
function handle(before: Place, here: Place, next: Place): Place {
  const past = Math.hypot(here[0] - before[0], here[1] - before[1]) ** ALPHA;
  const ahead = Math.hypot(next[0] - here[0], next[1] - here[1]) ** ALPHA;
  if (past === 0) return here;
  const along = (axis: 0 | 1) =>
    (past ** 2 * next[axis] -
      ahead ** 2 * before[axis] +
      (2 * past ** 2 + 3 * past * ahead + ahead ** 2) * here[axis]) /
    (3 * past * (past + ahead));
  return [along(0), along(1)];
}

/** A smooth path through all points (a Catmull–Rom spline), or nothing when a coordinate is not a number. */
export function drawCurve(places: readonly Place[]): string | undefined {
  const [first, ...others] = places;
  if (!first || !places.every((place) => place.every(Number.isFinite))) return undefined;
  // A closed path, so that a single point shows as the dot of its round cap.
  if (others.length === 0) return `M${write(first)}Z`;
  let here = first;
  let before = first;
  let path = `M${write(first)}`;
  others.forEach((next, index) => {
    const after = others[index + 1] ?? next;
    path += `C${write(handle(before, here, next))} ${write(handle(after, next, here))} ${write(next)}`;
    before = here;
    here = next;
  });
  return path;
}
