import assert from 'node:assert/strict';
import { test } from 'node:test';
import { buttonsOn, follow, signIn, visit } from './app';

test('a message that failed is sent again, and stands in the chat once after a reload', () =>
  visit({}, async ({ page }) => {
    const button = buttonsOn(page);
    const openChat = () => follow(page, 'chat');
    const message = page.getByText('Porridge it is.');
    await signIn(page, 'sample@example.com');

    await openChat();
    await page.getByLabel('Message your coach').fill('Porridge it is.');
    await page.route('**/xfeed/create/', (request) => request.abort(), { times: 1 });
    await button('Send').click();
    await button(/^Failed to send message/).click();
    await page.getByText('Sending...').waitFor({ state: 'detached' });

    await openChat();
    await message.waitFor();
    assert.equal(await message.count(), 1);
    await page.getByRole('tab', { name: 'History' }).click();
    await button('Today').waitFor();
  }));
