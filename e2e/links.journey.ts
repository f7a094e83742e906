import assert from 'node:assert/strict';
import { test } from 'node:test';
import { signIn, visit } from './app';
import { BACKEND } from './build';

test('a link opens its screen once the user is signed in, and going back leads home', () =>
  visit({ query: 'link=quorvel://day/2026-01-31' }, async ({ page, address }) => {
    const asked: string[] = [];
    page.on('request', (request) => asked.push(request.url()));

    // Within this time, the app drops the link, because no user is signed in. The page's URL still contains the link, so
    // the app opens it after the reload.
    await page.waitForTimeout(4000);
    await signIn(page);
    await page.reload();
    await page.getByText(/Jan 31/).waitFor();
    await page.keyboard.press('Escape');
    await page.getByRole('tablist').waitFor();

    await page.goto(
      `${address.split('?')[0]}?link=${encodeURIComponent('quorvel://user/..%2F..%2Fadmin?x=//elsewhere.test#')}`,
    );
    // Waits for the profile, not for the tabs: the profile covers them at once, so on a slow machine they may never be
    // seen.
    await page.getByRole('button', { name: 'Back', exact: true }).waitFor();
    await page.waitForTimeout(3000);
    const own = [BACKEND, new URL(address).origin, 'data:', 'blob:'];
    assert.deepEqual(
      asked.filter((url) => !own.some((start) => url.startsWith(start))),
      [],
    );
  }));
