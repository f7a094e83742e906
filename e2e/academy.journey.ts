import { test } from 'node:test';
import { answerAlert, openLink, signIn, visit } from './app';

test('a member starts a chapter, reads its guides and does a practice, and a reminder leads back to it', () =>
  visit({}, async ({ page }) => {
    const button = (name: string | RegExp) => page.getByRole('button', { name }).last();
    await signIn(page, 'new@example.com');
    await openLink(page, 'chapter');
    await button(/Goals/).click();
    await button('Start Chapter').click();

    for (const guide of ['Longevity & Lifespan Guide', 'Muscle & Strength Guide · Intro']) {
      await button(guide).click();
      await page.frameLocator('iframe').last().getByRole('heading').first().waitFor();
      await button('Back').click();
      await button(guide).getByText('You read this').waitFor();
    }
    // "Mark as done" only counts if it is pressed later than the practice was started. The app stores both times in whole
    // seconds, so wait for the next second.
    await page.waitForTimeout(1000);
    await button('Mark as done today').click();
    await answerAlert(page, 'Great job!');

    await openLink(page, 'chapter');
    await button('I did this today!').waitFor();
  }));
