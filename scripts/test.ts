import { spawnSync } from 'node:child_process';

/** Everything that must hold before a change lands, quickest first. */
const steps: [name: string, command: string, ...args: string[]][] = [
  ['Types', 'tsc', '--noEmit'],
  ['Lint and format', 'biome', 'check', '--error-on-warnings'],
  ['Rules and screens', 'jest'],
  ['Journeys', 'tsx', 'e2e/run.ts'],
];

for (const [name, command, ...args] of steps) {
  console.log(`\n${name}`);
  const { status } = spawnSync(`node_modules/.bin/${command}`, args, { stdio: 'inherit' });
  if (status !== 0) {
    console.error(`\n${name}: failed`);
    process.exit(status ?? 1);
  }
}
console.log('\nEverything holds.');
