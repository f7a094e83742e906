import assert from 'node:assert/strict';
import { test } from 'node:test';
import { signIn, visit } from './app';

test('a message that failed is sent again, and stands in the chat once after a reload', () =>
  visit({}, async ({ page, address }) => {
    const button = (name: string | RegExp) => page.getByRole('button', { name, exact: true });
    const openChat = () => page.goto(`${address}?link=quorvel://chat`);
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
