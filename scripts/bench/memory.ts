import type { Page } from 'playwright-core';
import { signIn, visit } from '../../e2e/app';
import { isWithinLimit } from './measure';

const FEW = 5;
const MANY = 40;
const LIMIT = 1.15;

interface Screen {
  /** Navigates from the home screen to the button `opener`, which opens the screen to measure. */
  approach(page: Page): Promise<unknown>;
  opener: RegExp;
  /** A button that only the opened screen has, once its data are there. */
  sign: RegExp;
}

const button = (page: Page, name: RegExp) => page.getByRole('button', { name }).first();
const tab = (name: RegExp) => (page: Page) => page.getByRole('tab', { name }).click();
const yesterday = (page: Page) => page.goto(new URL('?link=quorvel://yesterday', page.url()).href);

const SCREENS: Record<string, Screen> = {
  day: { approach: tab(/^Reports/), opener: /^Yesterday$/, sign: /^STEPS, / },
  detail: { approach: yesterday, opener: /^STEPS, /, sign: /^Share this card/ },
  chat: { approach: tab(/^Coach/), opener: /^Chat with/, sign: /^Send$/ },
  meal: {
    async approach(page) {
      await yesterday(page);
      // The home screen has a Food tab, too, so wait until the day covers it.
      await button(page, /^STEPS, /).waitFor();
      await tab(/^Food/)(page);
    },
    opener: /^Morning/,
    sign: /^Previous meal/,
  },
};

async function heapOf(page: Page): Promise<number> {
  // Wait for the responses to the requests of the closed screen.
  await page.waitForTimeout(3000);
  const inspector = await page.context().newCDPSession(page);
  for (let round = 0; round < 3; round++) await inspector.send('HeapProfiler.collectGarbage');
  return (await inspector.send('Runtime.getHeapUsage')).usedSize;
}

async function growthOf({ approach, opener, sign }: Screen): Promise<number> {
  const heaps: number[] = [];
  await visit({}, async ({ page }) => {
    await signIn(page);
    await approach(page);
    // The home screen sends requests for its first 25 seconds, which would distort the measurement.
    await page.waitForTimeout(26_000);
    for (let opened = 1; opened <= MANY; opened++) {
      await button(page, opener).click();
      await button(page, sign).waitFor();
      await page.waitForTimeout(700);
      await page.keyboard.press('Escape');
      await button(page, sign).waitFor({ state: 'detached' });
      if (opened === FEW || opened === MANY) heaps.push(await heapOf(page));
    }
  });
  const [few = Number.NaN, many = Number.NaN] = heaps;
  return many / few;
}

/** Whether screens free their memory when they close. */
export async function benchmarkMemory(): Promise<boolean> {
  const growths = await Promise.all(Object.values(SCREENS).map(growthOf));
  return Object.keys(SCREENS)
    .map((name, i) =>
      isWithinLimit(`memory after opening the ${name} ${MANY} times, against ${FEW}`, growths[i] ?? Number.NaN, LIMIT),
    )
    .every(Boolean);
}
