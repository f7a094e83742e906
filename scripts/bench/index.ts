import { spawnSync } from 'node:child_process';
import { findBrowser } from '../../e2e/browser';
import { build } from '../../e2e/build';
import { firstDraw } from './firstDraw';
import { lastingData } from './lastingData';
import { memory } from './memory';

async function inBrowser(): Promise<boolean> {
  if (!findBrowser()) {
    console.warn('LEFT OUT: the start and memory. They need Chromium or Chrome on the path, or its place in CHROMIUM.');
    return true;
  }
  build();
  return [await firstDraw(), await memory()].every(Boolean);
}

/**
 * V8 compiles code and clears memory beside the running program, at moments that differ from run to run. These let it
 * do both in the program's own time, and clear memory only when a benchmark asks for it.
 */
const STEADY = ['--single-threaded', '--expose-gc', '--min-semi-space-size=64', '--max-semi-space-size=64'];

/** Prints ratios taken in one run, so that they tell the same on any machine, and holds them to their limits. */
async function bench(): Promise<void> {
  // One after the other, none slows down another. And a worker's memory takes longer to give back than Jest waits for.
  const jest = ['node_modules/jest/bin/jest.js', '--runInBand', '-c', 'jest.bench.config.js'];
  const { status } = spawnSync(process.execPath, [...STEADY, ...jest], { stdio: 'inherit' });
  const held = [status === 0, await inBrowser(), await lastingData()];
  process.exit(held.every(Boolean) ? 0 : 1);
}

bench();
