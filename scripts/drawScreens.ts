/*
 * Signs in to the built app in a dark, iPhone-like page, opens each entry of `SCREENS` in turn and
 * keeps a PNG buffer of it. The same page then shows the buffers side by side, and that row is
 * saved as one JPEG.
 */
import type { Page } from 'playwright-core';
import { fullAndShortDay } from '../backend/life';
import { signIn, visit } from '../e2e/app';
import { build } from '../e2e/build';

const PICTURE = 'assets/screens.jpg';
/**
 * The Swedish locale writes dates as "2026-10-01", the form that the day and meal links contain.
 */
const { full } = fullAndShortDay(new Date().toLocaleDateString('sv'));

const tab = (name: RegExp) => (page: Page) => page.getByRole('tab', { name }).click();
/**
 * A relative URL that begins with "?" keeps the page's origin and path and replaces its whole
 * query, so `as=ios` must be repeated here.
 */
const link = (path: string) => (page: Page) => page.goto(new URL(`?as=ios&link=quorvel://${path}`, page.url()).href);

const SCREENS = [
  tab(/^Reports/),
  tab(/^Health/),
  link(`day/${full}`),
  link(`meal/${full}/dinner`),
  link('analytics/food'),
];

const poster = (shots: Buffer[]) => `
  <body style="margin:0">
    <main style="display:inline-flex;gap:28px;padding:44px;background:radial-gradient(at 50% 0,#17405f,#070e18 75%)">
      ${shots
        .map(
          (shot) => `<img width="390" src="data:image/png;base64,${shot.toString('base64')}"
            style="border-radius:30px;box-shadow:0 0 0 2px #cde1ff30,0 18px 40px #0009">`,
        )
        .join('')}
    </main>
  </body>`;

/** Takes the screenshots at the top of the README from the running app. */
async function drawScreens(): Promise<void> {
  build();
  await visit({ ios: true }, async ({ page }) => {
    await page.evaluate(() => localStorage.setItem('appColor', 'dark'));
    await page.emulateMedia({ colorScheme: 'dark' });
    await page.reload();
    await signIn(page);
    const allow = page.getByRole('alertdialog').getByRole('button', { name: 'Allow', exact: true });
    const shots: Buffer[] = [];
    for (const open of SCREENS) {
      await open(page);
      // Charts and pictures load after their screen. Meanwhile, the app may show an alert that asks for a permission, and
      // would cover the screenshot.
      for (let second = 0; second < 7; second++) {
        await page.waitForTimeout(1000);
        // `count` returns at once, whereas `click` alone would wait for an alert that may never
        // come.
        if (await allow.count()) await allow.click();
      }
      shots.push(await page.screenshot());
    }
    await page.goto('about:blank');
    // Wide enough for the row: 5 × 390 for the pictures, 4 × 28 for the gaps and 2 × 44 for the
    // padding make 2150.
    await page.setViewportSize({ width: 2400, height: 1000 });
    await page.setContent(poster(shots));
    await page.locator('main').screenshot({ path: PICTURE, quality: 88 });
  });
  console.log(`Drawn: ${PICTURE}`);
}

drawScreens();
