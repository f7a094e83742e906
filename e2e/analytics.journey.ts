/*
 * Adds a weight, looks for it on the history and data screens, deletes it, and checks after a
 * fresh load that it is gone. On the way it checks that both long lists mount fewer than 100 rows.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { buttonsOn, openLink, signIn, visit } from './app';

test('a weight added in its history appears on both screens, and stays deleted after a reload', () =>
  visit({}, async ({ page }) => {
    const button = buttonsOn(page);
    const openWeight = () => openLink(page, 'analytics/weight');
    await signIn(page, 'sample@example.com');

    await openWeight();
    await button('Add').click();
    await button('Log your weight').click();
    await page.getByRole('textbox').fill('151.3');
    await button('Save').click();
    await button('Continue').click();
    await page.getByText('151.3\u00a0lbs', { exact: true }).waitFor();

    await page.getByRole('tab', { name: 'Data' }).click();
    await button('See older history').click();
    const readings = page.getByText(/lbs.*from/);
    // Counting from zero, this is the 16th reading. Its arrival shows that the list has rendered,
    // since `count` below doesn't wait.
    await readings.nth(15).waitFor();
    const listed = await readings.count();
    assert.ok(listed < 100, `${listed} readings are mounted`);

    await button('Back').click();
    await button(/^151\.3 pounds/).waitFor();
    const rows = await button(/ pounds/).count();
    assert.ok(rows < 100, `${rows} rows are mounted`);
    await button('Edit').click();
    // The response is awaited together with the click, so the reload that follows can't cut off
    // the deletion.
    await Promise.all([page.waitForResponse(/\/delete\//), button('Delete').first().click()]);

    await openWeight();
    // Other weights must be listed first, or the count of zero would also pass on a screen that is
    // still empty.
    await button(/ pounds/)
      .first()
      .waitFor();
    assert.equal(await page.getByText(/151\.3/).count(), 0);
  }));
