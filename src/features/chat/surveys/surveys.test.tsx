/*
 * Drives both survey screens through the opened app, with answers from a fake backend, and checks
 * what is posted as well as what is shown. The consultation test goes through a refused request
 * and then a successful one.
 */
import { screen } from '@testing-library/react-native';
import { refusedResponse } from '@/testing/backend';
import { advanceTime, stackOf } from '@/testing/openApp';
import { alertTitles, open, resetBeforeEach, respondInSequence, tap, type, VIEWER_ID } from '@/testing/screens';

resetBeforeEach();

const MATCHED = 'You’ve been matched with Coach Ines!';

test('a match needs a stored request and its time, keeps what was typed, and leads to the support tab', async () => {
  const { posted } = await open(
    'Consult',
    { userId: VIEWER_ID },
    { 'xfeed/create/': respondInSequence(refusedResponse(), { status: 'ok' }) },
  );
  type(/^Tell us more/, 'A marathon');
  await tap('Continue to Coach');
  await advanceTime(2400);
  // The full wait has passed, but the request was refused, so there is no match.
  expect([screen.queryByText(MATCHED), alertTitles()]).toEqual([null, ['Your consultation was not started']]);

  await tap('Continue to Coach', 2);
  // The second try waits from the start again: 2300 is too short, and 100 more completes the 2400.
  await advanceTime(2300);
  expect(screen.queryByText(MATCHED)).toBeNull();
  await advanceTime(100);
  screen.getByText(MATCHED);
  // Messages carry a type and attributes a slug, so one list shows the order of both. 'xw_goal'
  // appears once, because its draft was cleared before the first request failed.
  const sent = posted().map(({ body }) => Object(body).type ?? Object(body).slug);
  expect(sent).toEqual(['xw_goal', 'consult_start', 'consult_start', 'consultation']);

  await tap('Get Started');
  expect(stackOf()).toEqual(['Birthday', 'XFeed']);
  expect(screen.getByRole('tab', { selected: true })).toHaveAccessibleName('Chat');
});

test('a chosen answer is stored under its question', async () => {
  const { posted } = await open('Waitlist', {}, { 'data/user/create/attribute/': { status: 'ok' } });
  screen.getByText(/^Your goal on Quorvel is to be healthy\./);
  await tap('Very briefly');
  expect(screen.getByLabelText('Very briefly')).toBeChecked();
  expect(posted()[0]?.body).toMatchObject({
    slug: 'fasting_history',
    title: 'Have you ever fasted before?',
    value: 'Very briefly',
  });
});
