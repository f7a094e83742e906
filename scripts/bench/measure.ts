/** Of this process, in milliseconds: unlike the time on the wall, it stands still while others have the processor. */
function computingTime(): number {
  // Windows counts it in steps of 16 ms, longer than most of the work that is measured here.
  if (process.platform === 'win32') return Number(process.hrtime.bigint()) / 1e6;
  const { user, system } = process.cpuUsage();
  return (user + system) / 1000;
}

/** The shortest time that a piece of work takes, in milliseconds: longer ones tell of whatever else the machine does. */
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

/** For work that fills much memory: without clearing it, a run would pay at random for what others left. */
export const timeOfLong = (work: () => unknown): number => timeOf(work, 5, globalThis.gc);

export const median = (values: number[]): number => [...values].sort((a, b) => a - b)[values.length >> 1] ?? Number.NaN;

/** Prints a figure beside its limit, and says whether it keeps to it. */
export function holds(name: string, figure: number, limit: number): boolean {
  process.stdout.write(`${figure.toFixed(2).padStart(8)}   at most ${limit}   ${name}\n`);
  return figure <= limit;
}

const ROUNDS = 5;

/**
 * How many times longer each piece of work takes in one state of the app than in another. They take turns, for V8
 * compiles the code anew when it meets other data: what was measured only later would run another program.
 */
export async function ratios(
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

/** Holds the ratio of two times measured in this run to its limit. */
export async function expectRatio(
  name: string,
  time: () => number | Promise<number>,
  against: () => number | Promise<number>,
  limit: number,
): Promise<void> {
  const [ratio = Number.NaN] = await ratios(
    async () => [await time()],
    async () => [await against()],
  );
  expect(holds(name, ratio, limit)).toBe(true);
}
