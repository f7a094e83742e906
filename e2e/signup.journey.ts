/*
 * Signs up a new user through three refusals, then walks through the setup. The first is for a
 * used email address, the second for a weak password, and the third comes while the back end is
 * stopped. `typed` holds what the form should contain: `fill` updates it together with the page,
 * and `submitIsRefused` compares the two after each error.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { answerAlert, buttonsOn, visit } from './app';

test('a new user creates an account despite several errors, and sets up the app', () =>
  visit({}, async ({ page, backend }) => {
    const button = buttonsOn(page, { exact: false });
    const typed = {
      'Your email address': 'sample@example.com',
      'First name': 'Robin',
      'Last name': 'Okafor',
      'Choose a password': 'abc',
      'Repeat password': 'abc',
    };
    async function fill(changes: Partial<typeof typed>) {
      // Only the changed fields are typed again, while the record keeps all five. A field that the
      // app cleared would thus be noticed.
      Object.assign(typed, changes);
      for (const [label, text] of Object.entries(changes)) await page.getByLabel(label).fill(text);
    }
    /** Submits the form, and expects an error message and an unchanged form. */
    async function submitIsRefused(reason: RegExp) {
      await button('Sign up for Quorvel').click();
      await answerAlert(page, reason);
      for (const [label, text] of Object.entries(typed)) assert.equal(await page.getByLabel(label).inputValue(), text);
      assert.ok(await page.getByRole('radio', { name: 'Other' }).isChecked());
    }

    await button('Get started on Quorvel').click();
    await answerAlert(page, 'Welcome to Quorvel!');
    await page.getByRole('radio', { name: 'Other' }).click();
    await fill(typed);
    await page.getByText('This email has already been used to sign up.').waitFor();
    await submitIsRefused(/already been used/);

    await fill({ 'Your email address': 'robin@example.com' });
    await page.getByText('This email has already been used to sign up.').waitFor({ state: 'detached' });
    // The password is still "abc" here, since only the email address was replaced.
    await submitIsRefused(/password is too weak/);

    await fill({ 'Choose a password': 'ten green bottles', 'Repeat password': 'ten green bottles' });
    await backend.stop();
    await submitIsRefused(/Unable to connect/);
    await backend.start();
    // Submits the form again without typing, which works because the lost connection left it
    // unchanged.
    await button('Sign up for Quorvel').click();

    await page.getByText('Hi Robin').waitFor();
    await button('Connect integrations').click();
    await page.getByText('OTHER APPS & DEVICES').waitFor();
    await button('Continue').click();
    await button('Pick your username').click();
    await button('Back').click();
    await button('Start using the app').click();
    await page.getByRole('tablist').waitFor();

    // After a reload, the app must not ask for the setup again.
    await page.reload();
    await page.getByRole('tablist').waitFor();
    // Counting doesn't wait, so the pause gives a setup screen that opens late the time to appear.
    await page.waitForTimeout(1000);
    assert.equal(await button('Start using the app').count(), 0);
  }));
