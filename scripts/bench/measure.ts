/**
 * The CPU time of this process, in milliseconds. Unlike the real time, it doesn't include the time in which other processes
 * run.
 */
function computingTime(): number {
  // On Windows, CPU time advances in steps of 16 ms, longer than most of the work that is measured here.
  if (process.platform === 'win32') return Number(process.hrtime.bigint()) / 1e6;
  const { user, system } = process.cpuUsage();
  return (user + system) / 1000;
}

/** Returns the shortest time that the work takes, in milliseconds. Longer times include other activity of the machine. */
export function timeOf(work: () => unknown, runs = 100, prepare?: () => void): number {
  let shortest = Number.POSITIVE_INFINITY;
  for (let i = 0; i < runs; i++) {
    prepare?.();
    const start = computingTime();
    work();
    shortest = Math.min(shortest, computingTime() - start);
  }
  return shortest;
}

/** For work that uses much memory. Collects garbage before each run, which would otherwise happen at random during one. */
export const timeOfMemoryHeavy = (work: () => unknown): number => timeOf(work, 5, globalThis.gc);

export const median = (values: number[]): number => [...values].sort((a, b) => a - b)[values.length >> 1] ?? Number.NaN;

/** Prints a figure with its limit. Returns whether it is within the limit. */
export function isWithinLimit(name: string, figure: number, limit: number): boolean {
  process.stdout.write(`${figure.toFixed(2).padStart(8)}   at most ${limit}   ${name}\n`);
  return figure <= limit;
}

const ROUNDS = 5;

/**
 * Divides each result of `times` by the matching result of `against`, and returns the median of each ratio over several
 * rounds. `times` and `against` take turns, because V8 optimizes functions for the data that they have processed so far. In
 * two separate series, it would run different machine code for `against` than for `times`.
 */
export async function measureRatios(
  times: () => number[] | Promise<number[]>,
  against: () => number[] | Promise<number[]>,
): Promise<number[]> {
  const rounds: number[][] = [];
  for (let round = 0; round < ROUNDS; round++) {
    const base = await against();
    rounds.push((await times()).map((time, i) => time / (base[i] ?? Number.NaN)));
  }
  return (rounds[0] ?? []).map((_, i) => median(rounds.map((round) => round[i] ?? Number.NaN)));
}

/** Expects the ratio of two times, measured in the same run, to be within its limit. */
export async function expectRatio(
  name: string,
  time: () => number | Promise<number>,
  against: () => number | Promise<number>,
  limit: number,
): Promise<void> {
  const [ratio = Number.NaN] = await measureRatios(
    async () => [await time()],
    async () => [await against()],
  );
  expect(isWithinLimit(name, ratio, limit)).toBe(true);
}
