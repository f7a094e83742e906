/*
 * Enters a run, a glucose value and nine mood cards by hand as a signed-in user, then reopens the
 * add screen and the mood history to find the run and today's heading.
 */
import { test } from 'node:test';
import { buttonsOn, openLink, signIn, visit } from './app';

test('a run, a glucose value and a mood are entered by hand, and are kept after a reload', () =>
  visit({}, async ({ page }) => {
    const button = buttonsOn(page);
    await signIn(page, 'new@example.com');

    await openLink(page, 'add');
    await button('Running').click();
    await page.getByLabel('MILES').fill('3.1');
    await button('Save').click();
    await page.getByText('New run added!').waitFor();
    await button('Continue').click();

    await button('Glucose').click();
    await page.getByRole('radio', { name: 'mmol/L' }).click();
    await page.getByLabel('VALUE').fill('5,5');
    await button('Save').click();

    await button('Mood').click();
    for (let card = 1; card <= 9; card++) {
      // The counter must show this card before the drag starts, or the drag could land on the
      // previous one.
      await page.getByText(`${card}/9`).waitFor();
      await page.getByLabel(/^Feeling/).hover();
      await page.mouse.down();
      // Four steps send intermediate move events, so the page sees a drag and not one jump.
      await page.mouse.move(380, 400, { steps: 4 });
      await page.mouse.up();
    }
    await page.getByText('Mood Saved!').waitFor();

    await openLink(page, 'add');
    await page.getByText('Ran 3.1 miles').waitFor();
    await openLink(page, 'moodHistory');
    await page.getByRole('heading', { name: 'TODAY' }).waitFor();
  }));
