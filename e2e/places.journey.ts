/*
 * Turns on tracking, answers the two permission questions of iOS, and gives a visit a name. It
 * then opens the places again to find the visit under that name. `row` scrolls to an entry of the
 * list before it is clicked, and is used for the visit both before and after naming.
 */
import { test } from 'node:test';
import { buttonsOn, openLink, scrollTo, signIn, visit } from './app';

test('a member turns on tracking and names a visit, and both are kept after a reload', () =>
  visit({ ios: true }, async ({ page }) => {
    const button = buttonsOn(page, { exact: false });
    const openPlaces = () => openLink(page, 'places');
    const row = (name: RegExp) => scrollTo(button(name), button('TODAY'));

    await signIn(page);
    await openPlaces();
    await button('Turn on your places tracking').click();
    // Picks the dialog by its question, so an answer can't go to the other permission.
    const allow = (question: string) =>
      page.getByRole('alertdialog').filter({ hasText: question }).getByText('Allow', { exact: true });
    // The second press must not answer the next question, which appears in the same place.
    await allow('use your location').dblclick({ delay: 60 });
    await allow('motion and fitness').click();

    await (await row(/^New Place!/)).click();
    await button('Create a custom place here').click();
    await page.getByLabel('Name of place').fill('The Boathouse');
    await page.getByRole('radio', { name: 'Other' }).click();
    await button('Save this place').click();
    await page.getByText('The Boathouse saved!').waitFor();

    await openPlaces();
    await (await row(/^At The Boathouse/)).click();
    await page.getByText('You were at The Boathouse').waitFor();
  }));
