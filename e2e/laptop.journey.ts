/*
 * Checks what differs on a laptop: scrollbars, the keyboard, the mouse, the Back button and
 * browser zoom. Each test opens the app with `laptop: true` and works with real key presses and
 * mouse moves where the way of input matters. `drag` and `barsOn` serve the tests of the tour and
 * of the scrollbars. The fixed pauses give animations and scrolling time to end before positions
 * are measured.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { Locator, Page } from 'playwright-core';
import { buttonsOn, openLink, signIn, visit } from './app';

async function drag(page: Page, on: Locator, across: number): Promise<void> {
  // The tour ignores presses while it moves to the next slide.
  await page.waitForTimeout(500);
  // Measured after the pause, since a box taken during the slide's movement would be out of date
  // when the mouse goes down.
  const box = await on.boundingBox();
  assert.ok(box);
  const [x, y] = [box.x + box.width / 2, box.y + box.height / 2];
  await page.mouse.move(x, y);
  await page.mouse.down();
  // The way is split into six moves, so the page sees a gradual drag and not one jump. For 200
  // pixels, each is about 33.
  await page.mouse.move(x + across, y, { steps: 6 });
  await page.mouse.up();
}

/** Returns the width in pixels that scrollbars take from the page, or from the pages in its iframes. */
async function barsOn(page: Page): Promise<number> {
  const widths = page.frames().map((frame) =>
    frame.evaluate(() => {
      // The offset width includes borders and scrollbar, and the client width neither. A node of
      // 300 with a client width of 283 and borders of 1 on both sides gives 300 - 283 - 1 - 1 = 15
      // for the bar.
      const bars = [...document.body.querySelectorAll<HTMLElement>('div, textarea')].map((node) => {
        const { borderLeftWidth, borderRightWidth } = getComputedStyle(node);
        return (
          node.offsetWidth - node.clientWidth - Number.parseFloat(borderLeftWidth) - Number.parseFloat(borderRightWidth)
        );
      });
      // The page's own scrollbar is part of `innerWidth`, but not of the root's client width.
      return Math.max(innerWidth - document.documentElement.clientWidth, ...bars);
    }),
  );
  return Math.max(...(await Promise.all(widths)));
}

test('scrollbars take no space from a screen, or from an article in it', () =>
  visit({ laptop: true }, async ({ page }) => {
    const button = buttonsOn(page, { exact: false });
    await signIn(page, 'new@example.com');
    // Compares with 1 and not 0, because the element widths are whole numbers while borders can
    // have fractions.
    assert.ok((await barsOn(page)) < 1);
    await openLink(page, 'chapter');
    await button('Goals').click();
    await button('Start Chapter').click();
    await button('Longevity & Lifespan Guide').click();
    await page.frameLocator('iframe').last().getByRole('heading').first().waitFor();
    assert.ok((await barsOn(page)) < 1);
  }));

test('the tour works with the keyboard, and can be dragged with the mouse', () =>
  visit({ laptop: true }, async ({ page }) => {
    const button = buttonsOn(page);
    const run = page.getByRole('checkbox', { name: 'Run', exact: true });
    await button('Take the tour').click();
    await button('Gain Muscle').click();
    await run.focus();
    await page.keyboard.press('Space');
    await page.getByRole('checkbox', { name: 'Run', checked: true }).waitFor();
    // The previous slide is still mounted, but hidden, so the Tab key must skip it.
    for (const _ of [1, 2, 3]) await page.keyboard.press('Shift+Tab');
    assert.equal(await page.locator('[aria-hidden=true] :focus').count(), 0);

    // A drag to the right returns to the previous slide, and one to the left goes forward again.
    // The box must still be checked then.
    await drag(page, run, 200);
    await button('Gain Muscle').waitFor();
    await drag(page, button('Gain Muscle'), -200);
    await page.getByRole('checkbox', { name: 'Run', checked: true }).waitFor();
  }));

test('screens open and scroll with the keyboard, and the browser’s Back button closes them before it leaves the app', () =>
  visit({ laptop: true }, async ({ page, address }) => {
    await signIn(page);
    const reports = page.getByRole('tab', { name: /^Reports/ });
    await reports.click();
    await page.getByRole('link', { name: 'Fasting' }).first().focus();
    await page.keyboard.press('Enter');
    const food = page.getByText('Upload food photos', { exact: false });
    await food.waitFor();
    const before = await food.boundingBox();
    await page.keyboard.press('End');
    await page.waitForTimeout(1000);
    assert.notEqual((await food.boundingBox())?.y, before?.y);

    await page.goBack();
    await reports.waitFor();
    // The report has closed, and the URL is the one the app started with. The next step back
    // therefore leaves the app.
    assert.equal(page.url(), address);
    await page.goBack();
    await page.waitForURL('about:blank');
  }));

test('Enter confirms the open dialog, and presses nothing behind it', () =>
  visit({ laptop: true }, async ({ page }) => {
    const button = buttonsOn(page);
    const question = page.getByRole('alertdialog');
    await signIn(page);
    await page.getByRole('tab', { name: /^Reports/ }).click();
    await button('Add').click();
    await button('Running').click();
    await button(/ · /).first().click();
    await question.getByLabel('Date').waitFor();
    await page.keyboard.press('Enter');
    // Clicks near the left edge and not in the centre, so that typing starts at the hour: 06, 15
    // and AM become 6:15am.
    await question.getByLabel('Time').click({ position: { x: 12, y: 12 } });
    await page.keyboard.type('0615AM');
    await page.keyboard.press('Enter');
    await button(/ · 6:15am$/).waitFor();
    // If Enter had also pressed the button behind the dialog, a dialog would be open again.
    assert.equal(await question.count(), 0);
  }));

// Zooming to 200 % halves the size in CSS pixels, so 720 by 450 is what a window of 1440 by 900
// has left.
test('at a browser zoom of 200 %, a card can be changed and shared, and Escape restores the focus', () =>
  visit({ laptop: true, size: { width: 720, height: 450 } }, async ({ page }) => {
    // Playwright's own click would first scroll the element into view, even where a user can't scroll.
    const press = async (thing: Locator) => {
      const box = await thing.boundingBox();
      assert.ok(box);
      await page.mouse.click(box.x + box.width / 2, box.y + box.height / 2);
    };
    const steps = page.getByRole('tab', { name: /^Steps/ });
    const share = buttonsOn(page)('Share this card!');
    await signIn(page);
    await openLink(page, 'week/2026-10-26');
    await steps.waitFor();
    // The wheel scrolls whatever is under the mouse, so the mouse first goes to the centre of the
    // screen.
    await page.mouse.move(360, 225);
    await page.mouse.wheel(0, 1000);
    await page.waitForTimeout(500);
    await press(steps);
    await page.getByRole('tab', { name: /^Steps/, selected: true }).waitFor();

    await press(share);
    await page.getByText('Added to your saved cards').waitFor();
    await page.keyboard.press('Tab');
    await page.keyboard.press('Escape');
    await page.getByRole('dialog').waitFor({ state: 'detached' });
    assert.ok(await share.evaluate((button) => button === document.activeElement));
  }));
