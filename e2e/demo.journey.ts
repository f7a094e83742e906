import assert from 'node:assert/strict';
import { test } from 'node:test';
import { buttonsOn, signIn, visit } from './app';

test('a visitor looks around the demo, writes nothing and takes nothing along', () =>
  visit({}, async ({ page }) => {
    const button = buttonsOn(page, { exact: false });
    const tab = (name: RegExp) => page.getByRole('tab', { name });
    const written: string[] = [];
    page.on('request', (request) => {
      if (request.method() === 'POST') written.push(request.url());
    });

    await button('Explore the demo').click();
    await button('Health score 84').waitFor();
    await button(/^Bodyfat:/).click();
    // The chart itself reports the average.
    const average = page.getByText(/lbs on average/);
    await average.waitFor();

    await page.keyboard.press('Escape');
    // Far enough down not to be among the cards that are drawn at once.
    await page
      .getByText(/weekly goal/i)
      .last()
      .waitFor();
    await tab(/^Health/).click();
    await average.waitFor();
    await button(/Exit/).click();
    await button('Explore the demo').waitFor();
    assert.deepEqual(written, []);

    await signIn(page, 'new@example.com');
    await tab(/^Reports/).click();
    await page.getByText('Older Reports').waitFor();
    assert.equal(await page.getByText(/weekly goal|\d lbs/i).count(), 0);
  }));
