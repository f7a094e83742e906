import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { Page } from 'playwright-core';
import { answerAlert, buttonsOn, openLink, signIn, visit } from './app';

/** Everything that the browser stores for the app. */
const storedData = (page: Page) =>
  page.evaluate(async () => ({
    local: { ...localStorage },
    session: { ...sessionStorage },
    databases: await indexedDB.databases(),
    caches: await caches.keys(),
  }));
const NOTHING = { local: {}, session: {}, databases: [], caches: [] };

for (const ios of [false, true])
  test(`a member signs in, loses the network, reconnects and signs out, ${ios ? 'as on iOS' : 'as on Android'}`, () =>
    visit({ ios }, async ({ page, backend }) => {
      const button = buttonsOn(page, { exact: false });
      const atHome = () => page.getByRole('tablist').waitFor();
      // Returns the names of the tabs, without the numbers in their badges, which arrive later.
      const tabs = async () => (await page.getByRole('tablist').innerText()).match(/[a-z]+/gi);

      await button('Log in to continue').click();
      await page.getByLabel('Username or email').fill('sample@example.com');
      const password = page.getByLabel('Password', { exact: true });
      await password.fill('simple');
      await password.press('Enter');
      await answerAlert(page, 'Incorrect username or password');
      assert.equal(await page.getByLabel('Username or email').inputValue(), 'sample@example.com');
      await password.fill('sample');
      await password.press('Enter');

      // With `as=ios` in the URL, the app doesn't open the welcome screen.
      if (!ios) {
        await page.getByText('Hi Maya').waitFor();
        await button('Start using the app').click();
      }
      await atHome();

      await page.reload();
      await atHome();

      const shown = await tabs();
      await backend.stop();
      await page.getByText('You are offline').waitFor({ timeout: 30_000 });
      assert.deepEqual(await tabs(), shown);
      await backend.start();
      await button('Try again').click();
      await page.getByText('You are offline').waitFor({ state: 'detached' });

      await backend.stop();
      await page.reload();
      await page.getByText('Cannot connect to Quorvel').waitFor();
      await backend.start();
      await button('Continue to your account').click();
      await atHome();

      const token = (await storedData(page)).local.AUTH_TOKEN;
      assert.ok(token);
      await openLink(page, 'settings');
      await button('Log Out').waitFor();
      await backend.stop();
      await button('Log Out').click();
      await button('Log in to continue').waitFor();
      assert.doesNotMatch(await page.content(), /maya/i);
      // The back end could not be told to revoke the session, so the app keeps the token to do so later.
      assert.deepEqual(await storedData(page), { ...NOTHING, local: { left_sign_ins: token } });
      await backend.start();
      // When going back, browsers may take the page from their cache. It must not show the account again.
      await page.goto('about:blank');
      await page.goBack();
      await button('Log in to continue').waitFor();
      await page.reload();
      await button('Log in to continue').waitFor();
      await page.waitForFunction(() => localStorage.length === 0);
      assert.deepEqual(await storedData(page), NOTHING);
    }));

test('all tabs of a browser share one session, and follow when it begins or ends', () =>
  visit({ ios: true }, async ({ page, context, address }) => {
    const other = await context.newPage();
    const atLogin = (tab: Page) => buttonsOn(tab)('Log in to continue').waitFor();
    const atHome = (tab: Page) => tab.getByRole('tablist').waitFor();
    const leave = async () => {
      await openLink(page, 'settings');
      await buttonsOn(page)('Log Out').click();
      await atLogin(page);
    };
    await other.goto(address);
    await atLogin(other);
    await signIn(page);
    await atHome(other);

    // Until the other tab has reloaded, its old page continues to send requests. If they are refused, that must not sign
    // out the next user.
    await other.evaluate(() =>
      addEventListener('storage', ({ newValue }) => {
        if (newValue) for (const tab of document.querySelectorAll<HTMLElement>('[role="tab"]')) tab.click();
      }),
    );
    await other.route(address, (route) => setTimeout(() => route.continue(), 5000));
    await leave();
    const refusal = other.waitForResponse(/v1\/account\/$/);
    await signIn(page, 'new@example.com');
    await refusal;
    await atHome(other);

    await other.unroute(address);
    await leave();
    await atLogin(other);
    assert.deepEqual(await storedData(other), NOTHING);
  }));
