/*
 * Takes yesterday's lunch from a typed description through the food database to a comment, as a
 * new user. The steps build on each other: the description creates the meal, and the analysis has
 * to be saved before the comment is sent. Opening the lunch again then shows the stored result.
 */
import { test } from 'node:test';
import { openLink, signIn, visit } from './app';

/**
 * Goes back 86,400,000 milliseconds, which is 24 hours, and writes the local date as 2026-01-31.
 */
const yesterday = new Date(Date.now() - 86_400_000).toLocaleDateString('sv');

test('a meal is described, analysed with the food database and commented on, and is there after a reload', () =>
  visit({}, async ({ page }) => {
    const press = (name: string | RegExp) => page.getByRole('button', { name, exact: true }).click();
    const enter = async (label: string, text: string) => {
      await page.getByLabel(label).fill(text);
      await page.getByLabel(label).press('Enter');
    };
    const openLunch = () => openLink(page, `meal/${yesterday}/lunch`);
    await signIn(page, 'new@example.com');
    await openLunch();

    await press('Add your food');
    await enter('Didn’t take a photo?', 'Rice');
    await page.getByText('Submitted to Food DUZER!').waitFor();

    // The order matters, as these are successive steps of one analysis, with the change of +10%
    // applied after both amounts are added.
    for (const name of ['Analyze', 'Search', /^rice,/, 'Add 1 cup', 'Add 100 g', '+10%']) await press(name);
    await page.getByText('Analyzed as 372 calories').waitFor();
    await press('Save');
    await enter('Ask question or comment on meal', 'Is this too much?');
    await page.getByText('Just now', { exact: true }).waitFor();

    await openLunch();
    await page.getByText('Around 350–410 calories').waitFor();
    await page.getByText('Is this too much?').waitFor();
  }));
