/*
 * Switches between the cards of a week while recording requests for embedded web pages, then opens
 * a run from the week's card.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { fullAndShortDay } from '../backend/life';
import { openLink, signIn, visit } from './app';

/**
 * The Swedish locale writes dates as 2024-03-09, in local time.
 */
const { full } = fullAndShortDay(new Date().toLocaleDateString('sv'));

test('a week’s card opens the card of a run, and each web page in them loads only once', () =>
  visit({}, async ({ page }) => {
    await signIn(page);
    const pages: string[] = [];
    page.on('request', (request) => {
      if (request.method() === 'GET' && request.url().includes('_webview/')) pages.push(request.url());
    });
    // Cards that are mounted but hidden are filtered out, so texts are only found on the visible
    // one.
    const card = page.getByTestId('card').filter({ visible: true });
    const choose = async (name: RegExp, shown: RegExp) => {
      await page.getByLabel(name).filter({ visible: true }).first().click();
      await card.getByText(shown).first().waitFor();
    };

    await openLink(page, `week/${full}`);
    await card.getByText(/steps total/).waitFor();
    // Empties the array in place, because the request listener keeps adding to this same array.
    pages.length = 0;

    const stepsThenMind = async () => {
      await choose(/^Mind/i, /Mind Map/);
      await choose(/^(Weekly )?Steps/i, /Weekly Steps/);
    };
    await stepsThenMind();
    await stepsThenMind();
    // A reload in the second round would make this 2, and a page that never loaded would make it
    // 0.
    assert.equal(pages.filter((page) => page.includes('mindmap_webview')).length, 1);

    await card
      .getByRole('button', { name: /^Run, / })
      .last()
      .click();
    await card.getByText('AVERAGE PACE').waitFor();
  }));
