import { spawnSync } from 'node:child_process';
import { findBrowser } from '../../e2e/browser';
import { build } from '../../e2e/build';
import { benchmarkFirstRender } from './firstRender';
import { benchmarkManyRecords } from './manyRecords';
import { benchmarkMemory } from './memory';

async function inBrowser(): Promise<boolean> {
  if (!findBrowser()) {
    console.warn('LEFT OUT: the start and memory. They need Chromium or Chrome on the path, or its place in CHROMIUM.');
    return true;
  }
  build();
  return [await benchmarkFirstRender(), await benchmarkMemory()].every(Boolean);
}

/**
 * V8 compiles code and collects garbage on other threads, at times that differ from run to run. With these options it does
 * both on the main thread, and collects garbage only when a benchmark calls for it.
 */
const STEADY = ['--single-threaded', '--expose-gc', '--min-semi-space-size=64', '--max-semi-space-size=64'];

/**
 * Runs all benchmarks. They measure ratios within one run, which are the same on any machine, and compare them with limits.
 */
async function bench(): Promise<void> {
  // In parallel, the benchmarks would slow each other down. Jest would also warn about its worker processes, because they
  // need long to free their memory and exit too late.
  const jest = ['node_modules/jest/bin/jest.js', '--runInBand', '-c', 'jest.bench.config.js'];
  const { status } = spawnSync(process.execPath, [...STEADY, ...jest], { stdio: 'inherit' });
  const held = [status === 0, await inBrowser(), await benchmarkManyRecords()];
  process.exit(held.every(Boolean) ? 0 : 1);
}

bench();
