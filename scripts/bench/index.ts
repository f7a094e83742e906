import { spawnSync } from 'node:child_process';
import { firstDraw } from './firstDraw';
import { lastingData } from './lastingData';

/** Prints ratios of times taken in one run, so that they tell the same on any machine, and holds them to their limits. */
async function bench(): Promise<void> {
  const { status } = spawnSync('node_modules/.bin/jest', ['-c', 'jest.bench.config.js'], { stdio: 'inherit' });
  const drawnInTime = await firstDraw();
  const keptInTime = await lastingData();
  process.exit(status === 0 && drawnInTime && keptInTime ? 0 : 1);
}

bench();
