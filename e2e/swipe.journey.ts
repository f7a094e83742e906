import assert from 'node:assert/strict';
import { test } from 'node:test';
import { buttonsOn, visit } from './app';

test('a horizontal swipe that scrolls nothing does not make the browser go back', () =>
  visit({}, async ({ page, address }) => {
    const button = buttonsOn(page, { exact: false });
    await button('Log in to continue').click();
    await page.getByLabel('Username or email').hover();
    await page.mouse.wheel(-900, 0);
    await page.waitForTimeout(400);
    // This click ends the swipe. Only now does the browser decide whether to go back.
    await page.getByLabel('Username or email').click();
    // There is no event for the decision to stay on the page, so the test waits long enough for the browser to leave it.
    await page.waitForTimeout(1500);
    assert.equal(page.url(), address);
  }));

test('a short swipe back in the tour ends on a slide, not between two', () =>
  visit({ ios: true }, async ({ page }) => {
    const button = buttonsOn(page);
    await button('Take the tour').click();
    await button('Gain Muscle').click();
    await page.getByRole('checkbox', { name: 'Run', exact: true }).click();
    await page.mouse.wheel(-300, 0);
    await page.waitForTimeout(1500);
    const offset = await page.getByLabel('Tour', { exact: true }).evaluate(({ scrollLeft }) => scrollLeft);
    assert.ok([0, 780].includes(offset), `rests at ${offset}`);
  }));
