/** Tests see a clock that counts whole milliseconds only. */
const milliseconds = (): number => Number(process.hrtime.bigint()) / 1e6;

/** The shortest time that a piece of work takes, in milliseconds: longer ones tell of whatever else the machine does. */
export function timeOf(work: () => unknown, runs = 30): number {
  let shortest = Number.POSITIVE_INFINITY;
  for (let i = 0; i < runs; i++) {
    const start = milliseconds();
    work();
    shortest = Math.min(shortest, milliseconds() - start);
  }
  return shortest;
}

export const median = (values: number[]): number => [...values].sort((a, b) => a - b)[values.length >> 1] ?? Number.NaN;

/** Prints a figure beside its limit, and says whether it keeps to it. */
export function holds(name: string, figure: number, limit: number): boolean {
  process.stdout.write(`${figure.toFixed(2).padStart(8)}   at most ${limit}   ${name}\n`);
  return figure <= limit;
}

/** Holds the ratio of two times measured in this run to its limit. */
export function expectRatio(name: string, work: number, against: number, limit: number): void {
  expect(holds(name, work / against, limit)).toBe(true);
}
