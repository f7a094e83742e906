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

/** Prints a ratio of two times measured in this run, and holds it to its limit. */
export function expectRatio(name: string, work: number, against: number, limit: number): void {
  const ratio = work / against;
  process.stdout.write(`${ratio.toFixed(2).padStart(8)}   at most ${limit}   ${name}\n`);
  expect(ratio).toBeLessThanOrEqual(limit);
}
