/*
 * Plays one signed-in member's social round in a browser: accept a friend, start a competition,
 * comment on a shared card. It then opens the same screens again and looks for what the first half
 * left behind. The steps wait on visible text and buttons, so each one starts only after the
 * previous result has been drawn.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { buttonsOn, openLink, signIn, visit } from './app';

test('a member makes a friend, starts a competition and comments on a card, and all of it is kept', () =>
  visit({}, async ({ page }) => {
    const button = buttonsOn(page);
    const openFriends = () => openLink(page, 'friends');
    const openFirstCard = async () => {
      await button('Shared Cards').click();
      await page.getByRole('radio', { name: 'Your Friends' }).click();
      await button('Comments').first().click();
    };
    await signIn(page);

    await openFriends();
    await button('Accept Hana Brooks').click();
    await button('Start Competition').click();
    // The pattern is anchored at the start, so it cannot match the button "Accept Hana Brooks".
    await button(/^Hana Brooks, .* daily/).waitFor();
    await button('Competition with Jonas').waitFor();
    await openFirstCard();
    await page.getByRole('textbox').fill('What a day!');
    await button('Post Comment').click();
    await page.locator('div', { hasText: /^What a day!$/ }).waitFor();

    await openFriends();
    await button(/^Hana Brooks, .* daily/).waitFor();
    await button('Accept Ruben Castell').waitFor();
    // count() does not wait, so it comes after the two waits that prove the list has been drawn.
    assert.equal(await button('Accept Hana Brooks').count(), 0);
    await button('Competition with Jonas').click();
    await page.getByText('@jonas').last().waitFor();
    await button('Back').click();
    await openFirstCard();
    await page.getByText('What a day!').waitFor();
  }));
