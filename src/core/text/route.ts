/**
 * Leaves out points of a workout's route, to keep the URL of its map short. For travels, use `samplePoints` of
 * `PlacesHelpers`.
 */
export function samplePoints<Point>(points: Point[] | null | undefined): Point[] {
  const count = points?.length ?? 0;
  if (!points || count <= 100) return points ?? [];
  const step = count > 300 ? Math.floor(count / 100) : count > 220 ? 4 : count > 150 ? 3 : 2;
  return points.filter((_, index) => index % step === 0);
}
