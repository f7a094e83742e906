/*
 * Rates the app, reloads to see that the question is gone, then opens a report and scrolls through
 * the feed. The rating has to reach the back end before the reload, or the app could ask again.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { scrollTo, signIn, visit } from './app';

test('a member rates the app, is not asked again, and reads the feed', () =>
  visit({}, async ({ page }) => {
    await signIn(page);
    // Listens before the rating is pressed, so a quick answer isn't missed. Requests without a
    // body count as no match.
    const stored = page.waitForResponse((answer) => answer.request().postData()?.includes('npsx') ?? false);
    await page.getByTestId('life').getByRole('radio', { name: '9', exact: true }).click();
    await page.getByText('Thanks!').waitFor();
    await stored;

    await page.reload();
    await page.getByLabel('Part 2, read').waitFor();
    assert.equal(await page.getByTestId('life').getByRole('radio').count(), 0);

    await page.getByRole('tab', { name: 'Reports' }).click();
    await page.getByRole('button', { name: /^MOOD \d+%/ }).click();
    await page.getByText('LAST MEASURED').waitFor();
    await page.mouse.click(200, 20);
    await page.getByText('Mood History').waitFor({ state: 'detached' });

    const workout = page.getByRole('button', { name: 'Workout 2', exact: true });
    await (await scrollTo(workout, page.getByTestId('feed'))).scrollIntoViewIfNeeded();

    await page.getByRole('tab', { name: 'Reports' }).click();
    // Pressing the tab that is already open takes the feed back to its top.
    await page.waitForFunction(() => document.querySelector('[data-testid="feed"]')?.scrollTop === 0);
    await page.getByRole('button', { name: 'Today', exact: true }).click();
    await page.getByRole('button', { name: 'Previous day' }).waitFor();
  }));
