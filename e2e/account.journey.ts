/*
 * Drives one new account through its photo, username, public profile, password page and privacy
 * settings, then loads the app anew and checks the results. The changes build on each other within
 * one browser session, and the final checks read what the first part saved.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { buttonsOn, signIn, visit } from './app';

test('a new member adds a photo and a username and hides data, and all of it is kept after a reload', () =>
  visit({}, async ({ page, context, address }) => {
    const button = buttonsOn(page);
    // Loads the plain address again, so what the hub then shows can't be left over from the
    // screens before.
    const openHub = async () => {
      await page.goto(address);
      await page.getByRole('tab').first().click();
      await page
        .getByRole('button', { name: /Account/i })
        .first()
        .click();
    };
    await signIn(page, 'new@example.com');
    // A screenshot of the current page serves as a real PNG, so no image file is needed.
    const photo = { name: 'me.png', mimeType: 'image/png', buffer: await page.screenshot() };

    await openHub();
    await button('Upload a profile photo').click();
    // The wait starts before the click and is awaited after it, because an event that fires
    // earlier would be missed.
    const choosing = page.waitForEvent('filechooser');
    await button('Upload a photo of yourself').click();
    await (await choosing).setFiles(photo);
    await button('Go back').click();

    await button('Your Settings').click();
    await page.getByLabel('Username', { exact: true }).fill('winter');
    await button('Save Changes').click();
    await page.getByText('Access your profile at').waitFor();
    await button('Make your profile public').click();
    await button('Switch to private').waitFor();
    const opening = context.waitForEvent('page');
    await button('Change Password').click();
    const website = await opening;
    await website.getByLabel('Your current password').waitFor();
    await website.close();
    await button('Back').click();

    await button('Your Vuvid').click();
    await button('Custom Privacy').click();
    await button('Your Weight: Move to Vuvid').click();
    await button('Your Weight: Move to Profile').waitFor();

    await openHub();
    await button('USERNAME: winter').waitFor();
    await button('PRIVACY: Public').waitFor();
    // `count` doesn't wait, so this comes after the username and privacy have appeared.
    assert.equal(await button('Upload a profile photo').count(), 0);
    await button('Your Vuvid').click();
    await page.getByText('No one can see your:').waitFor();
  }));
