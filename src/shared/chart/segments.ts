export interface ChartPoint {
  x: number;
  /** 0 counts as missing, too. */
  y?: number;
}

export interface ChartSegment {
  /** "missing" is a bridge over a gap, from the last value before it to the first one after it. */
  type: 'value' | 'point' | 'missing';
  segment: ChartPoint[];
}

function getRuns(data: readonly ChartPoint[]): ChartPoint[][] {
  const runs: ChartPoint[][] = [];
  let run: ChartPoint[] | undefined;
  for (const point of data) {
    if (!point.y) run = undefined;
    else if (run) run.push(point);
    else {
      run = [point];
      runs.push(run);
    }
  }
  return runs;
}

/** Splits a series at its gaps. Missing values at its ends are dropped. */
export function getSegments(data: readonly ChartPoint[]): ChartSegment[] {
  const newest = data.at(-1);
  const segments: ChartSegment[] = [];
  let before: ChartPoint | undefined;
  for (const run of getRuns(data)) {
    if (before) segments.push({ type: 'missing', segment: [before, ...run.slice(0, 1)] });
    before = run.at(-1);
    // A value without neighbours is drawn as a point. The newest value is not, because the line will continue from there.
    const lone = run.length === 1 && before !== newest;
    segments.push({ type: lone ? 'point' : 'value', segment: run });
  }
  return segments;
}
