/*
 * Walks a new user from the tour through sign-up to a Strava connection, then reloads the page to
 * see that the connection is still shown. The choices made in the tour are checked later, at
 * sign-up, where each must go out in a request that succeeds.
 */
import { test } from 'node:test';
import { answerAlert, buttonsOn, visit } from './app';

test('a new user takes the tour, signs up and connects Strava, which stays connected after a reload', () =>
  visit({ sameSite: true }, async ({ page }) => {
    const button = buttonsOn(page);
    // Without exact, a name matches as a part of a longer one, so "Run" would also find "Running".
    const tick = (name: string) => page.getByRole('checkbox', { name, exact: true }).click();

    await button('Take the tour').click();
    await button('Gain Muscle').click();
    await tick('Run');
    await button('Continue').click();
    await tick('Fitbit');
    await button('Continue').click();
    await tick('I want to turn on Places tracking');
    await page.getByRole('textbox', { name: 'Enter your email address' }).fill('robin@example.com');
    await button('Get your free guide').click();

    await answerAlert(page, 'Welcome to Quorvel!');
    await page.getByRole('radio', { name: 'Other' }).click();
    await page.getByLabel('First name').fill('Robin');
    await page.getByLabel('Last name').fill('Okafor');
    for (const label of ['Choose a password', 'Repeat password'])
      await page.getByLabel(label).fill('ten green bottles');
    // Listening has to begin before the click, as waitForResponse misses answers that came
    // earlier. Each promise looks for its own text in the request body, such as "value":"run", so
    // the four may arrive in any order.
    const answersStored = ['stronger', 'run', 'fitbit', 'yes'].map((value) =>
      page.waitForResponse(
        (answer) => answer.ok() && Boolean(answer.request().postData()?.includes(`"value":"${value}"`)),
      ),
    );
    await button('Sign up for Quorvel').click();
    await Promise.all(answersStored);

    await button('Connect integrations').click();
    await button('Strava').click();
    await button('CONNECT STRAVA').click();
    // Locators on the page do not reach into an iframe, hence the frameLocator.
    await page.frameLocator('iframe').getByRole('link', { name: 'Allow' }).click();
    await button('CONNECTED').click();
    await button('Strava, connected').waitFor();

    await page.reload();
    await button('Connect integrations').click();
    await button('Strava, connected').waitFor();
  }));
