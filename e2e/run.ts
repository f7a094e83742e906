/*
 * Builds the app, checks the build and runs the chosen journeys in Node's test runner. The
 * arguments are checked first, so a mistyped name fails before the slow build. With `--built`, the
 * last build is used again.
 */
import { spawnSync } from 'node:child_process';
import { existsSync, readdirSync } from 'node:fs';
import { findBrowser } from './browser';
import { BUILD, build } from './build';

/** The journeys to run, such as "day" for `day.journey.ts`. Without any, all of them run. */
const wanted = process.argv.slice(2).filter((word) => !word.startsWith('--'));
const journeys = readdirSync('e2e')
  .filter((file) => file.endsWith('.journey.ts'))
  .filter((file) => wanted.length === 0 || wanted.some((word) => file.includes(word)))
  .map((file) => `e2e/${file}`);

function run(args: string[]): void {
  const { status } = spawnSync(process.execPath, args, { stdio: 'inherit' });
  // The status is null when a signal ended the process, and that counts as a failure with code 1.
  if (status !== 0) process.exit(status ?? 1);
}
function fail(reason: string): never {
  console.error(reason);
  process.exit(1);
}

const unknown = wanted.find((word) => !journeys.some((file) => file.includes(word)));
if (unknown) fail(`No journey in e2e/ is called "${unknown}".`);
if (!findBrowser()) {
  // A missing browser is an error in CI, but elsewhere the journeys are skipped with a success
  // code.
  if (process.env.CI) fail('The journeys need Chromium or Chrome, and none was found.');
  console.warn('LEFT OUT: the journeys. They need Chromium or Chrome on the path, or its place in CHROMIUM.');
  process.exit(0);
}
if (!process.argv.includes('--built')) {
  build();
  run(['--import', 'tsx', 'scripts/checkWebBuild.ts', BUILD]);
} else if (!existsSync(BUILD)) fail('There is no last build yet. Leave out --built to make one.');
run(['--import', 'tsx', '--test', '--test-concurrency=4', ...journeys]);
