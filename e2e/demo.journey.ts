import assert from 'node:assert/strict';
import { test } from 'node:test';
import { buttonsOn, signIn, visit } from './app';

test('the demo sends no writes, and none of its data remain after a sign-in', () =>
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
    // The chart's web page reports this average to the app, so the text only appears once the chart has loaded.
    const average = page.getByText(/lbs on average/);
    await average.waitFor();

    await page.keyboard.press('Escape');
    // The first render leaves out this card, which is far down the list. So waiting for it tests that the list renders
    // further cards.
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
