/*
 * Compares how soon the signed-in home screen shows with how soon an almost empty app shows its
 * text. It builds both apps, serves the empty one itself, and lets one signed-in page load them in
 * turn, round after round. The ratio of the two medians decides the result. Without a browser,
 * nothing is measured and the result counts as passed.
 */
import { spawnSync } from 'node:child_process';
import type { AddressInfo } from 'node:net';
import { resolve } from 'node:path';
import { serve } from '@hono/node-server';
import { serveStatic } from '@hono/node-server/serve-static';
import { Hono } from 'hono';
import type { Page } from 'playwright-core';
import { keepBuilt, signIn, visit } from '../../e2e/app';
import { findBrowser } from '../../e2e/browser';
import { BACKEND, BUILD } from '../../e2e/build';

const EMPTY = 'dist/empty';
/** So many that the median hardly moves from one run to the next. */
const ROUNDS = 61;
const LIMIT = 1.4;

/** Builds the app in a folder as it is built for people. */
function build(folder: string, output: string): void {
  // The command runs in `folder`, so a relative output path would end up inside it. `resolve` ties
  // both paths to the current folder first.
  const args = [resolve('node_modules/expo/bin/cli'), 'export', '--platform', 'web', '--output-dir', resolve(output)];
  const env = { ...process.env, EXPO_PUBLIC_BACKEND: BACKEND, EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1' };
  const { status } = spawnSync(process.execPath, args, { cwd: folder, stdio: ['ignore', 'ignore', 'inherit'], env });
  if (status !== 0) throw new Error(`${output} could not be built`);
}

async function serveEmpty(): Promise<{ address: string; close(): void }> {
  const files = new Hono().use('*', keepBuilt, serveStatic({ root: EMPTY }));
  return new Promise((ready) => {
    // Port 0 lets the system choose a free port, which is known only once the server listens.
    const server = serve({ fetch: files.fetch, port: 0, hostname: '127.0.0.1' }, ({ port }: AddressInfo) =>
      ready({ address: `http://localhost:${port}/`, close: () => server.close() }),
    );
  });
}

/** Milliseconds from the request of the page to the first frame that shows the text. */
async function timeUntil(page: Page, address: string, text: string): Promise<number> {
  await page.goto(address, { waitUntil: 'commit' });
  // The wait ends with the first truthy value, so it returns the page's own clock at the first
  // frame with the text. That clock starts with the navigation, so the request is included.
  const drawn = await page.waitForFunction(
    (wanted) => document.getElementById('root')?.textContent.includes(wanted) && performance.now(),
    text,
    { polling: 'raf' },
  );
  return Number(await drawn.jsonValue());
}

/**
 * Sorts the given array itself. Of 61 times, it takes the one at index 30, and of none NaN.
 */
const median = (times: number[]): number => times.sort((a, b) => a - b)[times.length >> 1] ?? Number.NaN;

/** How late the signed-in home screen shows, against the first text of an app that has nothing else. */
export async function firstDraw(): Promise<boolean> {
  if (!findBrowser()) {
    console.warn('LEFT OUT: the first draw. It needs Chromium or Chrome on the path, or its place in CHROMIUM.');
    return true;
  }
  build('.', BUILD);
  build('scripts/bench/empty', EMPTY);
  const empty = await serveEmpty();
  // Stays NaN until the rounds are done, and NaN is never within the limit.
  let ratio = Number.NaN;
  try {
    await visit({}, async ({ page, address }) => {
      await signIn(page);
      await page.getByText('Reports', { exact: true }).waitFor();
      const home: number[] = [];
      const nothing: number[] = [];
      for (let round = 0; round < ROUNDS; round++) {
        nothing.push(await timeUntil(page, empty.address, 'Hello'));
        home.push(await timeUntil(page, address, 'Reports'));
      }
      ratio = median(home) / median(nothing);
      console.log(`   home ${Math.round(median(home))} ms, empty app ${Math.round(median(nothing))} ms`);
    });
  } finally {
    empty.close();
  }
  console.log(
    `${ratio.toFixed(2).padStart(8)}   at most ${LIMIT}   first draw of the signed-in home screen, against an empty app`,
  );
  return ratio <= LIMIT;
}
