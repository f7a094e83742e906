import { readFileSync } from 'node:fs';
import type { AddressInfo } from 'node:net';
import { join } from 'node:path';
import { gzipSync } from 'node:zlib';
import { serve } from '@hono/node-server';
import { serveStatic } from '@hono/node-server/serve-static';
import { Hono } from 'hono';
import type { Page } from 'playwright-core';
import { cacheHashedFiles, signIn, visit } from '../../e2e/app';
import { BUILD, build } from '../../e2e/build';
import { isWithinLimit, median } from './measure';

const EMPTY = 'dist/empty';
/** With so many rounds, the median hardly differs between runs. */
const ROUNDS = 31;

async function serveEmpty(): Promise<{ address: string; close(): void }> {
  const files = new Hono().use('*', cacheHashedFiles, serveStatic({ root: EMPTY }));
  return new Promise((ready) => {
    const server = serve({ fetch: files.fetch, port: 0, hostname: '127.0.0.1' }, ({ port }: AddressInfo) =>
      ready({ address: `http://localhost:${port}/`, close: () => server.close() }),
    );
  });
}

/**
 * Injected into each page before its app. Measuring from outside would add the time of a call to the browser, which takes
 * as long as an empty app's whole start.
 */
const MARK_THE_START = `
  const marked = (name) => performance.getEntriesByName(name).length > 0;
  const watcher = new MutationObserver(() => {
    if (!marked('frame') && document.querySelector('[role=tablist]')) performance.mark('frame');
    if (!/Hello|Maya/.test(document.getElementById('root')?.textContent)) return;
    watcher.disconnect();
    requestAnimationFrame(() => performance.mark('text'));
  });
  watcher.observe(document, { subtree: true, childList: true, characterData: true });
`;

async function timeOfMark(page: Page, mark: 'frame' | 'text'): Promise<number> {
  const time = await page.waitForFunction((name) => performance.getEntriesByName(name)[0]?.startTime, mark, {
    polling: 200,
  });
  return Number(await time.jsonValue());
}

/** Returns the milliseconds from the page request to the first frame with the greeting, or with the user's name. */
async function timeUntilText(page: Page, address: string): Promise<number> {
  await page.goto(address);
  return timeOfMark(page, 'text');
}

/** Returns the gzipped size, in kilobytes, of the scripts that the page had requested before this time. */
async function codeReadUntil(page: Page, time: number): Promise<number> {
  const asked = await page.evaluate(() => performance.getEntriesByType('resource').map((entry) => entry.toJSON()));
  return asked
    .filter(({ name, startTime }) => name.endsWith('.js') && startTime < time)
    .reduce((sum, { name }) => sum + gzipSync(readFileSync(join(BUILD, new URL(name).pathname))).length / 1000, 0);
}

/** Measures how long it takes until a signed-in user sees their data, compared with the first text of an empty app. */
export async function benchmarkFirstRender(): Promise<boolean> {
  build(EMPTY, 'scripts/bench/empty');
  const empty = await serveEmpty();
  const own: number[] = [];
  const nothing: number[] = [];
  const code: number[] = [];
  try {
    await visit({}, async ({ page, address }) => {
      await signIn(page);
      await page.addInitScript(`{${MARK_THE_START}}`);
      for (let round = 0; round < ROUNDS; round++) {
        nothing.push(await timeUntilText(page, empty.address));
        own.push(await timeUntilText(page, address));
        code.push(await codeReadUntil(page, await timeOfMark(page, 'frame')));
      }
    });
  } finally {
    empty.close();
  }
  console.log(`   landing tab ${Math.round(median(own))} ms, empty app ${Math.round(median(nothing))} ms`);
  return [
    // The ratio depends on the machine: some measure 1.8, others 3.1.
    isWithinLimit('the landing tab shows its person, against an empty app', median(own) / median(nothing), 3.5),
    isWithinLimit('kB of code, gzipped, asked for before the frame of the home screen shows', Math.max(...code), 300),
  ].every(Boolean);
}
