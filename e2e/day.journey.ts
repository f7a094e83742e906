/*
 * Visits a full day, a friend's day, a short day and today, writes to the last two and opens them
 * again to see what was kept. A second journey checks the empty day of a new member. Both go
 * through `openDay`, which loads the app anew through a link, so earlier screens can't supply the
 * texts that are found.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { Page } from 'playwright-core';
import { fullAndShortDay } from '../backend/life';
import { answerAlert, buttonsOn, openLink, signIn, visit } from './app';

const two = (value: number) => String(value).padStart(2, '0');
const now = new Date();
/**
 * Months count from zero, so December is 11 and becomes "12", while March becomes "03".
 */
const today = `${now.getFullYear()}-${two(now.getMonth() + 1)}-${two(now.getDate())}`;
const { full, short } = fullAndShortDay(today);

/** Returns a date as the header writes it, with a no-break space: "Friday Dec 25". */
function titleOf(day: string): string {
  // With a time but no zone, the string is read as local time. A bare date would be read as UTC
  // and could give the day before.
  const date = new Date(`${day}T12:00`);
  const part = (options: Intl.DateTimeFormatOptions) => date.toLocaleDateString('en-US', options);
  return `${part({ weekday: 'long' })}\u00a0${part({ month: 'short', day: 'numeric' })}`;
}

async function openDay(page: Page, day: string): Promise<void> {
  await openLink(page, `day/${day}`);
  // The heading proves that the requested day is shown, not just some day.
  await page.getByRole('heading', { name: titleOf(day) }).waitFor();
  await page.getByRole('button', { name: 'Previous day' }).waitFor();
}

async function openFriendsDay(page: Page, name: string): Promise<void> {
  await openLink(page, 'friends');
  // The name becomes part of a pattern, so characters with a meaning in regular expressions would
  // need escaping.
  await page.getByRole('button', { name: new RegExp(`^${name}, .* daily`) }).click();
  await page.getByRole('heading', { name: /^(TODAY|YESTERDAY) ON QUORVEL/ }).waitFor();
}

test('a member looks at several days, and what was written there is kept', () =>
  visit({ ios: true }, async ({ page }) => {
    // Without `exact`, a string such as "Save" also matches a longer button name that contains it.
    const button = buttonsOn(page, { exact: false });
    const tab = (name: string | RegExp) => page.getByRole('tab', { name });
    await signIn(page);

    await openDay(page, full);
    // The app asks first, and then the system.
    for (const name of [/^Get a reminder/, /send you notifications/])
      await page.getByRole('alertdialog', { name }).getByRole('button', { name: 'Allow', exact: true }).click();
    await button(/^SLEEP/).waitFor();
    await tab(/^Places/).click();
    await page.getByText('Unidentified Place').waitFor();

    await openFriendsDay(page, 'Theo Marchetti');
    await page.getByText('STEPS', { exact: true }).waitFor();
    // The steps have appeared by now, so the missing sleep button isn't just late.
    assert.equal(await button(/^SLEEP/).count(), 0);

    await openDay(page, short);
    await button('Save').click();
    await answerAlert(page, 'Sleep saved successfully!');
    await openDay(page, short);
    // Sleep was saved on this day before it was opened again, so the hours must come from the back
    // end.
    await button(/^SLEEP, 7.5 hours/).waitFor();

    await openDay(page, today);
    await tab('Mind').click();
    await button('Add journal').click();
    await page.getByRole('textbox').fill('Slept like a stone.');
    await button('Add Post').click();
    await page.getByText('“Slept like a stone.”').waitFor();
    await tab('Habits').click();
    await button(/^Mark as done/)
      .first()
      .click();
    await answerAlert(page, 'Habit activity logged...');
    await button('Next day').click();
    // Today is the last day that can be opened, so the button only brings up this alert.
    await answerAlert(page, 'Already on the latest day');

    await openDay(page, today);
    await tab('Mind').click();
    await page.getByText('“Slept like a stone.”').waitFor();
    await tab('Habits').click();
    await button(/^Mark as done/)
      .first()
      .waitFor();
    // Exactly two habits may still offer the button after one was marked. The wait above is needed
    // because `count` takes the screen as it is.
    assert.equal(await button(/^Mark as done/).count(), 2);
  }));

test('the day of a new member says that it is empty', () =>
  visit({}, async ({ page }) => {
    await signIn(page, 'new@example.com');
    await openDay(page, today);
    await page.getByText(/^No data found on/).waitFor();
  }));
