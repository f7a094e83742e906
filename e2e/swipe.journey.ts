import assert from 'node:assert/strict';
import { test } from 'node:test';
import { buttonsOn, visit } from './app';

test('a horizontal swipe that scrolls nothing does not make the browser go back', () =>
  visit({}, async ({ page, address }) => {
    const button = buttonsOn(page, { exact: false });
    await button('Log in to continue').click();
    await page.getByLabel('Username or email').hover();
    await page.mouse.wheel(-900, 0);
    // The browser decides whether to go back when the swipe ends, which the click below causes. If it decides to stay,
    // there is no event to wait for.
    await page.waitForTimeout(400);
    await page.getByLabel('Username or email').click();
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
