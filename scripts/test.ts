/*
 * Runs the checks one after another, each in its own Node process, and stops at the first that
 * fails.
 */
import { spawnSync } from 'node:child_process';

/** All checks that must pass before a change is merged, the fastest first. */
const steps: [name: string, ...args: string[]][] = [
  ['Types', 'node_modules/typescript/bin/tsc', '--noEmit'],
  ['Lint and format', 'node_modules/@biomejs/biome/bin/biome', 'check', '--error-on-warnings'],
  ['Rules and screens', 'node_modules/jest/bin/jest.js'],
  ['Journeys', '--import', 'tsx', 'e2e/run.ts'],
];

for (const [name, ...args] of steps) {
  console.log(`\n${name}`);
  const { status } = spawnSync(process.execPath, args, { stdio: 'inherit' });
  if (status !== 0) {
    console.error(`\n${name}: failed`);
    // `status` is null if a signal ended the check, which must count as a failure too.
    process.exit(status ?? 1);
  }
}
console.log('\nEverything holds.');
