/*
 * Submits a data review and a rating on the coach's tab, then reloads the page and checks that the
 * review is pending and the rating is no longer asked for.
 */
import { test } from 'node:test';
import { buttonsOn, signIn, visit } from './app';

test('a member requests a data review and rates the app, and both are kept after a reload', () =>
  visit({}, async ({ page }) => {
    const button = buttonsOn(page);
    const openCoach = () => page.getByRole('tab', { name: /^Coach/ }).click();
    // A locator searches anew at each use, so this one also works after the reload.
    const nine = page.getByRole('radio', { name: '9' });

    await signIn(page, 'rhea@example.com');
    await openCoach();
    await page.getByRole('checkbox', { name: 'Turn on your Health Score', checked: true }).waitFor();
    await button('Submit for review').click();
    await page.getByText('Your data has been submitted for review!').waitFor();
    await button('OK').click();

    await nine.click();
    await page.getByText('Thanks!').waitFor();
    await nine.waitFor({ state: 'detached' });

    await page.reload();
    await openCoach();
    await button('Waiting for review').waitFor();
    await button('Copy Link').waitFor();
    // Comes last because it would pass at once on a screen that hasn't loaded yet.
    await nine.waitFor({ state: 'detached' });
  }));
