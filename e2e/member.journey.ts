/*
 * Fills an account with a day's worth of data, signs out, and checks that the next user on the
 * same page finds none of it. Each helper performs one activity and waits for its visible result,
 * so the next can start from a settled app. The test collects the HTML of the tabs before and
 * after the change of user and searches both for the same traces. A coach in a separate browser
 * context supplies the reply in the chat.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { Page } from 'playwright-core';
import { answerAlert, openLink, scrollTo, signIn, TIMEOUT, visit } from './app';
import { syncBrowserClock } from './clock';

const QUESTION = 'Is a green pie a good lunch?';
const REPLY = 'With a salad beside it, yes.';

/**
 * Playwright ignores `exact` for a regular expression, so patterns need their own ^ and $ to match
 * a whole name.
 */
const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name, exact: true });
/**
 * Matches only the start of the name, because a tab may have more text after it, such as a badge.
 */
const openTab = (page: Page, name: string) => page.getByRole('tab', { name: new RegExp(`^${name}`) }).click();

/**
 * Presses the buttons strictly one after another, so a name may belong to a button that only
 * appears after the press before it.
 */
async function press(page: Page, ...names: (string | RegExp)[]): Promise<void> {
  for (const name of names) await button(page, name).first().click();
}

async function logAndAnalyseMeal(page: Page): Promise<void> {
  await openTab(page, 'Food');
  await page.waitForFunction(() => (document.querySelector('video')?.readyState ?? 0) >= 2);
  await press(page, /^Add (food photo|photo to end fast)/);
  await page.getByText('Your food photo has been saved!').waitFor();
  await page.getByLabel('Label this photo').fill('Rice');
  await press(page, 'Save');
  await answerAlert(page, 'Food label saved!');
  await press(page, /Rice/);
  await button(page, 'Analyze').last().click();
  await press(page, 'Search', /^rice,/, 'Add 1 cup');
  await page.getByText(/^Analyzed as \d+ calories/).waitFor();
  await press(page, 'Save');
  // Saving has closed the analysis once this text is gone. Without the wait, the next activity
  // could start while it is still open.
  await page.getByText(/^Analyzed as \d+ calories/).waitFor({ state: 'detached' });
}

async function answerMoodSurvey(page: Page): Promise<void> {
  await openLink(page, 'mood');
  await press(page, /^Impatient/);
  for (let card = 1; card <= 9; card++) {
    // Waits for the card's number, so that a press can't land on the buttons of the card before.
    // Odd cards get Yes and even ones No: 1/9 is Yes, 2/9 is No.
    await page.getByText(`${card}/9`).waitFor();
    await press(page, card % 2 ? 'Yes' : 'No');
  }
  await page.getByText('Mood Saved!').waitFor();
}

async function setGoal(page: Page): Promise<void> {
  await openLink(page, 'newgoal');
  await press(page, /run/i, /^(Start|Schedule for next week)$/);
  await page.getByRole('tablist').waitFor();
  // Opens the choice of goals a second time, because the label ending in "goal set" shows that the
  // goal was stored.
  await openLink(page, 'newgoal');
  await button(page, /run.*, goal set$/i).waitFor();
}

async function write(page: Page, message: string): Promise<void> {
  await page.getByLabel(/^Message /).fill(message);
  await press(page, 'Send');
  await page.getByText(message).waitFor();
  // The message appears in the chat while it is still being sent, so seeing its text alone doesn't
  // prove that it arrived.
  await page.getByText('Sending...').waitFor({ state: 'detached' });
}

async function askCoach(page: Page, address: string): Promise<void> {
  await openLink(page, 'chat');
  await write(page, QUESTION);

  // A page made by the browser itself gets its own context, with separate storage. The coach can
  // sign in there while the member stays signed in here. The clock and the timeout have to be set
  // for it separately.
  const coach = await page.context().browser()?.newPage({ viewport: page.viewportSize() });
  assert.ok(coach);
  await syncBrowserClock(coach.context());
  coach.setDefaultTimeout(TIMEOUT);
  await coach.goto(address);
  await signIn(coach, 'ines@example.com');
  await openTab(coach, 'Life');
  await press(coach, /Account/, /Clients/, /^Chat with Maya/);
  await coach.getByText(QUESTION).waitFor();
  await write(coach, REPLY);
  await coach.close();

  await openLink(page, 'chat');
  await page.getByText(REPLY).waitFor();
}

async function namePlace(page: Page): Promise<void> {
  await openLink(page, 'places');
  // The permission questions that follow are answered by the handler that the test installs, so
  // this helper depends on it.
  await press(page, 'Turn on your places tracking');
  await (await scrollTo(button(page, /^New Place!/), button(page, 'TODAY'))).click();
  await press(page, 'Create a custom place here');
  await page.getByLabel('Name of place').fill('The Boathouse');
  await page.getByRole('radio', { name: 'Other' }).click();
  await press(page, 'Save this place');
  await page.getByText('The Boathouse saved!').waitFor();
}

async function shareCard(page: Page): Promise<void> {
  await openLink(page, 'yesterday');
  await press(page, /^STEPS/, 'Share this card!', 'Share on Quorvel');
  await page.getByText('Added to the Quorvel feed').waitFor();
}

/** Opens all tabs of the home screen. Resolves to the HTML of the page. */
async function lookAround(page: Page): Promise<string> {
  for (const tab of ['Reports', 'Health', 'Food', 'Coach', 'Life']) {
    await openTab(page, tab);
    await page.waitForTimeout(1000);
  }
  return page.content();
}

test('after a day in the app and signing out, the next user of the device sees none of the data', () =>
  visit({ ios: true }, async ({ page, address }) => {
    // iOS asks for each permission when it is first needed. This user allows everything.
    const allow = page.getByRole('alertdialog').getByRole('button', { name: 'Allow', exact: true });
    // The handler runs when a question is in the way of another step. It doesn't wait for the
    // question to vanish, as the next one can take its place at once.
    await page.addLocatorHandler(allow, () => allow.click(), { noWaitAfter: true });
    await signIn(page);
    await logAndAnalyseMeal(page);
    await answerMoodSurvey(page);
    await setGoal(page);
    await askCoach(page, address);
    await namePlace(page);
    await shareCard(page);

    await openLink(page, 'customize');
    await page.getByRole('radio', { name: /^Metric/ }).click();
    await page.getByText('Kilometers', { exact: true }).waitFor();

    await page.goto(address);
    // From here on the page isn't reloaded: signing out has to clear what the app holds in memory.
    const hers = [/Maya/, /Rice/, /\d kg/];
    const before = await lookAround(page);
    // Each trace must be found first, or its absence later would prove nothing. The one for
    // kilograms relies on the metric units chosen above.
    for (const trace of hers) assert.match(before, trace);
    await press(page, /Account/, 'Your Settings', 'Limit age display', 'Back', 'NOT SHOWING: Age counters', 'Log Out');

    await signIn(page, 'new@example.com');
    const after = await lookAround(page);
    for (const trace of hers) assert.doesNotMatch(after, trace);
    await openTab(page, 'Coach');
    await press(page, /^Human Chat/);
    await page.getByLabel(/^Message /).waitFor();
    // Counting doesn't wait, so the message field has to be there first. Otherwise a chat that
    // hasn't opened yet would pass.
    assert.equal(await page.getByText(QUESTION).or(page.getByText(REPLY)).count(), 0);
    assert.doesNotMatch(await page.evaluate(() => JSON.stringify(localStorage)), /maya/i);
  }));
