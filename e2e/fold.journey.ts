/*
 * Checks that chosen elements fit a screen 400 pixels wide after it shrinks from 690. The test
 * opens each screen unfolded and hands its locators to `fold`, which narrows the viewport,
 * measures, and widens it again for the next screen.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { Locator } from 'playwright-core';
import { buttonsOn, openLink, signIn, visit } from './app';

const unfolded = { width: 690, height: 829 };
const folded = { width: 400, height: 829 };

test('bars and panels stay on the screen when the phone is folded', () =>
  visit({ size: unfolded, query: 'frame=none' }, async ({ page }) => {
    const button = buttonsOn(page);
    const tab = (name: RegExp) => page.getByRole('tab', { name });
    // The Swedish locale writes the local date as 2026-01-31.
    const today = new Date().toLocaleDateString('sv');
    async function fold(...things: Locator[]): Promise<void> {
      for (const thing of things) await thing.waitFor();
      await page.setViewportSize(folded);
      for (const thing of things) {
        // The box is null for an element that isn't visible, which fails too. One at x 310 with a
        // width of 100 ends at 410, past 400.
        const box = await thing.boundingBox();
        assert.ok(box && box.x >= 0 && box.x + box.width <= folded.width, `${thing}: ${JSON.stringify(box)}`);
      }
      await page.setViewportSize(unfolded);
    }

    await signIn(page);
    await fold(tab(/^Food/));
    await openLink(page, `day/${today}`);
    await fold(tab(/^Habits/), button('Next day'));
    await openLink(page, `meal/${today}/lunch`);
    await button(/^Add (your|more) food$/).click();
    await fold(page.getByLabel('Didn’t take a photo?'));
  }));
