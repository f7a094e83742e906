import assert from 'node:assert/strict';
import { test } from 'node:test';
import { buttonsOn, signIn, visit } from './app';

test('a member gets a health score, opens its details and takes the quiz', () =>
  visit({}, async ({ page }) => {
    const button = buttonsOn(page, { exact: false });
    const openHealth = () => page.getByRole('tab', { name: /^Health/ }).click();
    const charts: string[] = [];
    page.on('request', (request) => {
      if (request.method() === 'GET' && request.url().includes('bento=true')) charts.push(request.url());
    });

    await signIn(page, 'jonas@example.com');
    await openHealth();
    await button('See your Health Score').click();
    await button(/^Health score \d\d$/).waitFor();
    assert.equal(charts.length, 0);

    // No chart may load again when its summary arrives, when the app stores how often the section was opened, or when
    // another section is opened.
    await button(/^Nutrition:/).click();
    await page.getByText(/calories on average/).waitFor();
    await page.waitForResponse(/create\/attribute/, { timeout: 1000 }).catch(() => {});
    assert.equal(charts.length, 9);
    await button(/^Bodyfat:/).click();
    await page.getByText(/lbs on average/).waitFor();
    assert.equal(charts.length, 11);

    await button('Take the longevity quiz!').click();
    await button('Start Quiz').click();
    // A press right after another one is ignored, as it could be half of a double tap.
    while (!(await button('Back to the app').count())) {
      await page.getByRole('button').nth(1).click();
      await page.waitForTimeout(600);
    }
    await button('Back to the app').click();
    await button('Take the longevity quiz!').waitFor({ state: 'detached' });

    await page.reload();
    await openHealth();
    await button(/^Health score \d\d$/).waitFor();
    await button('Take the longevity quiz!').waitFor({ state: 'detached' });
  }));
