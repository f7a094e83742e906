import { spawnSync } from 'node:child_process';
import { firstDraw } from './firstDraw';

/** Prints ratios of times taken in one run, so that they tell the same on any machine, and holds them to their limits. */
async function bench(): Promise<void> {
  const { status } = spawnSync('node_modules/.bin/jest', ['-c', 'jest.bench.config.js'], { stdio: 'inherit' });
  const drawnInTime = await firstDraw();
  process.exit(status === 0 && drawnInTime ? 0 : 1);
}

bench();
