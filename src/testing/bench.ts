/** The median time that a piece of work takes, in milliseconds, after it has warmed up. */
export function timeOf(work: () => unknown, runs = 15): number {
  const times: number[] = [];
  for (let i = 0; i < runs + 5; i++) {
    const start = performance.now();
    work();
    if (i >= 5) times.push(performance.now() - start);
  }
  return times.sort((a, b) => a - b)[Math.floor(runs / 2)] ?? 0;
}

/** Prints a ratio of two times measured in this run, and holds it to its limit. */
export function expectRatio(name: string, work: number, against: number, limit: number): void {
  const ratio = work / against;
  process.stdout.write(`${ratio.toFixed(2).padStart(8)}   at most ${limit}   ${name}\n`);
  expect(ratio).toBeLessThanOrEqual(limit);
}
