/*
 * Logs a meal by camera and another by text, then reloads to see that both were kept. The camera
 * part needs a running video, so it waits for the first frame before it takes the photo. A second
 * test, on a screen 690 pixels wide, checks that the ways to log food can still be pressed beside
 * the history.
 */
import { test } from 'node:test';
import { answerAlert, signIn, visit } from './app';

test('a meal is logged by camera and by text, and both are there after a reload', () =>
  visit({}, async ({ page }) => {
    const openTab = () => page.getByRole('tab', { name: /^Food/ }).click();
    await signIn(page);
    await openTab();

    // A ready state of 2 means that the video has a frame to show. Without a video element the
    // value counts as 0, so the wait goes on.
    await page.waitForFunction(() => (document.querySelector('video')?.readyState ?? 0) >= 2);
    await page.getByRole('button', { name: /^Add (food photo|photo to end fast)/ }).click();
    await page.getByText('Your food photo has been saved!').waitFor();
    await page.getByLabel('Label this photo').fill('Green pie');
    await page.getByRole('button', { name: 'Save', exact: true }).click();
    await answerAlert(page, 'Food label saved!');

    await page.getByRole('radio', { name: 'TEXT' }).click();
    await page.getByLabel('What did you eat?').fill('Soup');
    await page.getByLabel('Quantity or serving size (optional)').fill('1 bowl');
    await page.getByRole('button', { name: 'Add Meal' }).click();
    await answerAlert(page, 'Meal saved');

    await page.reload();
    await openTab();
    await page.getByRole('radio', { name: 'TEXT', checked: true }).waitFor();
    await page.getByRole('radio', { name: 'Eating', checked: true }).waitFor();
    await page.getByRole('button', { name: /Green pie/ }).waitFor();
    await page.getByRole('button', { name: /Soup \(1 bowl\)/ }).waitFor();
  }));

test('on an unfolded phone, the earlier photos don’t cover the buttons for logging food', () =>
  visit({ size: { width: 690, height: 830 }, query: 'frame=none' }, async ({ page }) => {
    await signIn(page);
    await page.getByRole('tab', { name: /^Food/ }).click();
    await page.getByRole('button', { name: 'Food history', exact: true }).waitFor();
    // Playwright clicks only where the element itself would receive the press, so a photo lying
    // over this button would make the click time out.
    await page.getByRole('radio', { name: 'REPEAT' }).click();
    await page.getByRole('radio', { name: 'REPEAT', checked: true }).waitFor();
  }));
