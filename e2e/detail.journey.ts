/*
 * Follows one image through the app: the picture downloaded while a card is shared is uploaded
 * again as the photo behind the day's stats. Its path in `picture` links the two halves, so the
 * sharing has to come first. Each half ends by removing what it added and waiting for the app to
 * show that.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { buttonsOn, openLink, signIn, visit } from './app';

test('a member shares a card, puts its picture behind the stats of a day, and removes both', () =>
  visit({}, async ({ page }) => {
    const button = buttonsOn(page, { exact: false });
    const openSteps = async () => {
      await openLink(page, 'yesterday');
      await button(/^STEPS/).click();
    };
    const selfie = page.getByRole('tab', { name: /^Quantified/ });

    await signIn(page);
    await openSteps();
    await page.getByRole('tab', { name: /^Steps/, selected: true }).waitFor();
    // The wait starts before the click, because a download that begins before anyone listens for
    // it would be missed. The file chooser below follows the same order.
    const downloading = page.waitForEvent('download');
    await button('Share this card!').click();
    const picture = await (await downloading).path();
    await button('Share on Quorvel').click();
    await page.getByText('Added to the Quorvel feed').waitFor();
    await button('Remove from your saved cards').click();
    await page.getByText('Removed from your profile').waitFor();
    await button('Done').click();

    await selfie.click();
    const choosing = page.waitForEvent('filechooser');
    await button('ADD A PHOTO').click();
    await (await choosing).setFiles(picture);
    await page.getByText('Processing').waitFor();
    await page.getByText('See stats over your photo').waitFor();

    await openSteps();
    await page.getByText('See stats over your photo').click();
    assert.equal(await button('ADD A PHOTO').count(), 0);
    await button('Delete Photo').first().click();
    await page.getByText("Add a photo to your day's stats").waitFor();
  }));
