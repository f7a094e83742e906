/*
 * Tests the Attributes and Birthday screens against a fake backend, from taps and typing to the
 * requests that are posted. Each test passes `open` a map from request path to answer, and some
 * change that map later to play the part of another device. Time moves only when a test advances
 * it, which shows what is sent at once, what waits and what is sent on leaving. Much of it guards
 * answers against loss: ticks are written as one whole list, and typed text has to survive
 * failures and closed screens.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { DateTime } from '@/core/time';
import { UserActionCreators } from '@/core/user/UserActionCreators';
import { doScreensPreventReload } from '@/platform/frame/preventReload';
import * as ui from '@/shared/ui/form';
import { offline, refusedResponse, type SentRequest } from '@/testing/backend';
import { advanceTime, stackOf } from '@/testing/openApp';
import { simulateTallLists } from '@/testing/person';
import {
  alertTitles,
  open,
  resetBeforeEach,
  respondInSequence,
  tap,
  type,
  VIEWER_API_PATH,
  VIEWER_ID,
} from '@/testing/screens';
import { QUESTIONS } from './questions';

resetBeforeEach();

/**
 * The first path loads the stored answers, the second stores a single one.
 */
const [LIST, WRITE] = [`${VIEWER_API_PATH}/attributes/`, 'data/user/create/attribute/'];
const ok = { status: 'ok' };
/**
 * Builds the backend's answer to `LIST`. The tests that change an answer meanwhile pass a later
 * `created_time` where the same question had one before.
 */
const stored = (answers: Record<string, string>, created_time = '2026-01-01T00:00:00Z') => ({
  attributes: Object.entries(answers).map(([slug, value]) => ({ slug, value, created_time })),
});
/**
 * `Object` turns a missing body into an empty object, so such a request shows up as undefined
 * instead of throwing.
 */
const values = (requests: SentRequest[]) => requests.map(({ body }) => Object(body).value);

test('a tap before the stored choices are loaded adds to them', async () => {
  // Replaced by the promise's `resolve` just below, so that the test decides when the stored
  // answers arrive.
  let answer = (_: object) => {};
  const late = new Promise<object>((resolve) => {
    answer = resolve;
  });
  const { posted } = await open('Attributes', { tab: 'app' }, { [LIST]: () => late });
  await tap('Garmin');
  await advanceTime(100);
  expect(posted()).toEqual([]);
  answer(stored({ devices: 'whoop,pager,oura' }));
  await advanceTime(0);
  // One write holds the stored ticks and the new one. Its order is not that of the stored text,
  // and "pager" is dropped.
  expect(values(posted())).toEqual(['oura,garmin,whoop']);
});

test('no tick is written while the stored ones could not be loaded, as it would replace them all', async () => {
  const { posted } = await open('Attributes', { tab: 'app' }, { [LIST]: offline });
  await tap('Garmin');
  await advanceTime(100);
  expect([posted(), alertTitles()]).toEqual([[], ['Your answer was not saved']]);
});

test('a tick that was made on another device meanwhile stays', async () => {
  const answers = { [LIST]: stored({ workouts: 'run' }) };
  const { posted } = await open('Attributes', { tab: 'muscle' }, answers);
  // Changes the answer for later requests only. The open screen still shows just "run", so "cycle"
  // can only get into the write if the stored ticks are loaded again after the tap.
  answers[LIST] = stored({ workouts: 'run,cycle' }, '2026-01-02T00:00:00Z');
  await tap('Walk');
  await advanceTime(64);
  expect(values(posted())).toEqual(['walk,run,cycle']);
});

test('a tick that was not stored goes away, and one made just before leaving is stored', async () => {
  const answers = { [LIST]: stored({ workouts: 'run,gym' }), [WRITE]: respondInSequence(offline, ok) };
  const { posted } = await open('Attributes', { tab: 'muscle' }, answers);
  await tap('Swim');
  expect(screen.getByLabelText('Swim')).toBeChecked();
  await advanceTime(64);
  expect(screen.getByLabelText('Swim')).not.toBeChecked();
  await tap('Walk');
  await tap('Back');
  // The second write starts from "run,gym" again, without the swim that failed. It goes out
  // although no time was advanced between the tap and leaving.
  expect(values(posted())).toEqual(['run,gym,swim', 'walk,run,gym']);
  expect(alertTitles()).toEqual(['Your answer was not saved']);
});

test('a typed answer survives other tabs and failures, and a keystroke re-renders only its own question', async () => {
  const { posted } = await open(
    'Attributes',
    {},
    { [LIST]: stored({}), [WRITE]: respondInSequence(refusedResponse(), ok) },
  );
  const question = QUESTIONS.healthgoal.title;
  // Set up after the screen has opened, so only the draws caused by typing are counted.
  const draws = jest.spyOn(ui, 'Input');
  type(question, 'Run far');
  expect(draws.mock.calls.map(([{ label }]) => label)).toEqual([question]);
  await tap(/^Sleep, /);
  await tap(/^Goals, 0 of 6/);
  await tap('Save');
  expect(screen.getByLabelText(question)).toHaveDisplayValue('Run far');
  await tap('Save');
  expect(screen.getByLabelText(/^Goals, 1 of 6/)).toBeOnTheScreen();
  type(question, 'Run far');
  await tap('Save');
  expect([screen.queryByLabelText('Save'), doScreensPreventReload()]).toEqual([null, false]);
  // The refused try and the one that was stored. The third Save sends nothing, because the text
  // equals the stored answer.
  expect(values(posted())).toEqual(['Run far', 'Run far']);
});

test('a typed answer is there again after leaving, unless it was emptied or another device has answered since', async () => {
  const [kept, emptied, answered] = [QUESTIONS.healthgoal.title, QUESTIONS.motivation.title, QUESTIONS.goal5.title];
  const answers = { [LIST]: stored({ motivation: 'My children' }) };
  await open('Attributes', {}, answers);
  type(kept, 'Run far');
  type(emptied, '');
  type(answered, 'A marathon');
  answers[LIST] = stored({ motivation: 'My children', goal5: 'A boat' });
  // Brings the other device's "A boat" into the store while "A marathon" is still an unsaved text
  // on the screen.
  await act(() => UserActionCreators.getAttributesForUser(VIEWER_ID, true));
  await tap('Back');
  screen.unmount();

  const { posted } = await open('Attributes', {}, answers);
  const shown = [kept, emptied, answered].map((question) => screen.getByLabelText(question).props.value);
  expect(shown).toEqual(['Run far', 'My children', 'A boat']);
  await tap('Save');
  // The emptied and the overtaken answer are back at their stored values, so only the kept one is
  // left to save.
  expect(values(posted())).toEqual(['Run far']);
});

test('what is typed while an answer is being saved is there again after leaving', async () => {
  const question = QUESTIONS.healthgoal.title;
  let respond = (_: object) => {};
  const response = new Promise<object>((resolve) => {
    respond = resolve;
  });
  const answers = { [LIST]: stored({}), [WRITE]: () => response };
  await open('Attributes', {}, answers);
  type(question, 'Run');
  await tap('Save');
  await tap('Back');
  screen.unmount();
  await open('Attributes', {}, answers);
  type(question, 'Run far');
  // The answer to the first save, of "Run", arrives after "Run far" was typed. It must not clear
  // that newer text.
  respond(ok);
  await advanceTime(0);
  await tap('Back');
  screen.unmount();

  await open('Attributes', {}, { [LIST]: stored({ healthgoal: 'Run' }) });
  expect(screen.getByLabelText(question)).toHaveDisplayValue('Run far');
});

test('of options pressed quickly the last one stays', async () => {
  const { posted } = await open('Attributes', { tab: 'sleep' }, { [LIST]: stored({}) });
  // Pressed without waiting in between, so that the later presses come while the first write is
  // still on its way.
  for (const label of ['Midnight', 'Midnight', '11:30', 'Midnight']) fireEvent.press(screen.getByLabelText(label));
  await advanceTime(0);
  // Four presses make two writes, the first and the last. The "-1800" of 11:30 is never sent.
  expect(values(posted())).toEqual(['0', '0']);
  expect(screen.getByLabelText('Midnight')).toBeChecked();
  expect(screen.getByLabelText(/^Sleep, 1 of 2/)).toBeOnTheScreen();
});

test('an application for a coach is sent, and can be taken back', async () => {
  const { posted } = await open('Attributes', { tab: 'coach' }, { [LIST]: stored({}) });
  simulateTallLists();
  await advanceTime(100);
  await tap('Apply for Coach Access');
  screen.getByText('Application submitted!');
  await tap('Cancel');
  expect(values(posted())).toEqual(['applied', 'canceled']);
});

test.each([
  ['coach_steps', 9, '10,000'],
  ['height', 8, { value: '66 inches', label: '5’6”' }],
  ['bodyfat_estimate', 7, '40–45%'],
  ['coach_bedtime', 9, { value: '1800', label: '12:30' }],
  ['eating_window_start', 14, { value: '72000', label: '8 pm' }],
  ['coach_carbs', 22, { value: '500', label: '500g+' }],
] as const)('%s stores what other screens can read', (slug, place, option) => {
  // Fixes both position and text. For example, the tenth bedtime is -14400 + 9 × 1800 = 1800
  // seconds, half an hour past midnight.
  expect(QUESTIONS[slug].options[place]).toEqual(option);
});

test('a birthday is called updated only when it is', async () => {
  const answers = { 'user/change/birthday/': respondInSequence(refusedResponse(), ok) };
  const { posted } = await open('Birthday', { from: 'settings' }, answers, { birthday: DateTime.local(1985, 2, 7) });
  await tap('Year, 1985');
  expect(screen.queryByLabelText('2009')).toBeNull();
  await tap('2008');
  await advanceTime(100);
  await tap('Update');
  await tap('Update');
  await advanceTime(200);
  // The month goes in as 2 and is sent as 03, as `DateTime.local` counts months from zero. Both
  // tries send the same date.
  expect(posted().map(({ body }) => body)).toEqual(Array(2).fill({ birthday: '03/07/2008' }));
  expect(alertTitles()).toEqual(['Your date of birth was not saved', 'Your date of birth has been updated']);
  expect(stackOf()).toEqual(['Birthday']);
});
