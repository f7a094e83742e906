/*
 * Tests sending in the chat: a message whose first request fails is retried without being doubled,
 * and a long draft leaves the button for sending on the screen.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { buttonsOn, openLink, signIn, visit } from './app';

test('a message that failed is sent again, and appears only once after a reload', () =>
  visit({}, async ({ page }) => {
    const button = buttonsOn(page);
    const openChat = () => openLink(page, 'chat');
    const message = page.getByText('Porridge it is.');
    await signIn(page, 'sample@example.com');

    await openChat();
    await page.getByLabel('Message your coach').fill('Porridge it is.');
    // Only the first request is aborted, so the retry reaches the back end. The route must be in
    // place before "Send" is clicked.
    await page.route('**/xfeed/create/', (request) => request.abort(), { times: 1 });
    await button('Send').click();
    await button(/^Failed to send message/).click();
    // Lets the retry finish before the app is loaded again.
    await page.getByText('Sending...').waitFor({ state: 'detached' });

    await openChat();
    await message.waitFor();
    assert.equal(await message.count(), 1);
    await page.getByRole('tab', { name: 'History' }).click();
    await button('Today').waitFor();
  }));

test('with a long message, the "Send" button stays visible above the keyboard', () =>
  // The part of an iPhone's screen that the keyboard leaves free.
  visit({ size: { width: 390, height: 457 } }, async ({ page }) => {
    await signIn(page, 'sample@example.com');
    await openLink(page, 'chat');
    const field = page.getByLabel('Message your coach');
    await field.fill('A line\n'.repeat(18));
    const send = await buttonsOn(page)('Send').boundingBox();
    // The box is null if the button isn't visible, which also fails. A top of 420 and a height of
    // 40 would end at 460, below the 457 pixels of the screen.
    assert(send && send.y + send.height <= 457, `"Send" ends at ${send && send.y + send.height}`);
    // The field scrolls, so the user can reach the rest of the text.
    assert(await field.evaluate((element) => element.scrollHeight > element.clientHeight));
  }));
