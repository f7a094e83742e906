/*
 * Sends writes through `ApiClient` to a scripted back end and compares the `Idempotency-Key`
 * headers of the recorded requests: an equal key means that the write was taken for a retry. The
 * clock is held, so each test decides how much time passes between two writes, and the listeners
 * of `AppState` are called by hand to suspend and resume the app. Until a test replaces that
 * answer, posts to notes fail as offline.
 */
import { AppState, type AppStateStatus } from 'react-native';
import { UserActions } from '@/core/user/UserActions';
import {
  type Answers,
  answerWith,
  holdTime,
  offline,
  rawResponse,
  refusedResponse,
  settled,
  signIn,
} from '@/testing/backend';
import { ApiClient } from '.';

const NOON = Date.parse('2026-11-04T12:00:00Z');
const later = (seconds: number) => jest.setSystemTime(NOON + 1000 * seconds);
const iso = (seconds: number) => new Date(NOON + 1000 * seconds).toISOString();
const unix = (seconds: number) => NOON / 1000 + seconds;

/**
 * Collected while the tests load, because modules such as `foreground.ts` subscribe once, when
 * they are imported.
 */
const watchers = jest.mocked(AppState.addEventListener).mock.calls.map(([, watcher]) => watcher);
const put = (state: AppStateStatus) => {
  for (const watcher of watchers) watcher(state as never);
};

let answers: Answers;
let keys: () => (string | undefined)[];
const send = (body: object) => ApiClient.postJson('notes', null, body).catch(() => undefined);

beforeEach(() => {
  holdTime(new Date(NOON));
  signIn();
  answers = { 'notes/': offline };
  const requests = answerWith(answers);
  keys = () => requests.filter(({ method }) => method === 'POST').map(({ headers }) => headers['Idempotency-Key']);
});
afterEach(() => {
  // Lost writes are kept per session. Without the sign-out they would pass for retryable in the
  // next test, which starts at the same noon.
  UserActions.receiveUserLogout();
  jest.useRealTimers();
});

// Times may shift by as much as the clock did, within 10 seconds. From `unix(0)` to `unix(21)` is
// 21 s against 20 s between the requests, so the key stays. From `iso(0)` to `iso(600)` is 580 s
// too far.
test.each<[string, boolean, first: object, then: object, seconds?: number]>([
  ['the same content', true, { text: 'Tea' }, { text: 'Tea' }],
  ['other content', false, { text: 'Tea' }, { text: 'Coffee' }],
  ['the same content half an hour later', false, { text: 'Tea' }, { text: 'Tea' }, 1900],
  ['an entry for the current time', true, { time: iso(0) }, { time: iso(20) }],
  ['an entry for the current time in Unix seconds', true, { time: unix(0), value: 70 }, { time: unix(21), value: 70 }],
  [
    'an entry for the current time with another value',
    false,
    { time: unix(0), value: 70 },
    { time: unix(20), value: 71 },
  ],
  ['an entry for another time', false, { time: iso(0) }, { time: iso(600) }],
  ['an entry for the same time in the past', true, { time: iso(-7200) }, { time: iso(-7200) }],
  [
    'a workout that is still going on',
    true,
    { start_time: unix(-600), end_time: unix(0), duration: 600 },
    { start_time: unix(-600), end_time: unix(20), duration: 620 },
  ],
])('after a lost response, %s is sent with the same key: %s', async (_, isSame, first, then, seconds = 20) => {
  await send(first);
  later(seconds);
  await send(then);
  const [before, after] = keys();
  // Two missing keys would also be equal.
  expect(before).toBeTruthy();
  expect(before === after).toBe(isSame);
});

const HOUR = 3600;
const weight = () => ({ time: Date.now() / 1000, value: 70 });
const habit = () => ({ type: 'habit1', message: 'Walk' });
const insight = () => ({ type: 'did_insight', message: 'roadmap,sleep,2' });
const experiment = () => ({ experiment_id: '7', time: new Date().toISOString(), activity: 'Walk' });
// The habit, insight and experiment cases depend on the local date. The first write goes out at
// 02:00 UTC, so local midnight must fall between 2 h 2 min and 9 h 2 min later, as it does at
// UTC-5.
test.each<[string, boolean, entry: () => object, hoursAsleep: number, minutesAwake: number]>([
  ['an entry from 45 minutes before', true, weight, 0.75, 2],
  ['an entry from bedtime', true, weight, 9, 2],
  ['a weight from the day before', false, weight, 24, 2],
  ['a weight, six minutes after the app has resumed,', false, weight, 0.75, 6],
  ['a habit from the same day', true, habit, 2, 2],
  ['a habit from the day before', false, habit, 9, 2],
  ['an insight from the day before', false, insight, 9, 2],
  ['an experiment from the day before', false, experiment, 9, 2],
])(
  'if the error arrives when the app resumes, %s is sent with the same key again: %s',
  async (_, isSame, entry, hoursAsleep, minutesAwake) => {
    const evening = 14 * HOUR;
    const morning = evening + hoursAsleep * HOUR;
    later(evening);
    // Entering the background before the failure leaves the promise of `waitForForeground`
    // pending, so `noticedAt` stays unset until the app is active again.
    answers['notes/'] = () => {
      // The request may fail before the system suspends the app, but the user notices the failure only after returning to
      // the app.
      put('background');
      later(evening + 60);
      return offline;
    };
    await send(entry());
    // The clock must move before the app becomes active, because `noticedAt` is taken from it
    // then. The five minutes for a retry count from there.
    later(morning);
    put('active');
    await settled();
    answers['notes/'] = {};
    // Before the user retries, the app may send another write by itself. That write must not change which key the retry
    // gets.
    await send({ text: 'Tea' });
    later(morning + minutesAwake * 60);
    await send(entry());
    const [before, , after] = keys();
    expect(before === after).toBe(isSame);
  },
);

// A write is lost if its response doesn't tell whether it was stored: a status from 500 up, or
// text that isn't JSON.
test.each([
  ['a server error', true, rawResponse({}, 500)],
  ['an HTML page instead of JSON', true, rawResponse('<html>')],
  ['a refusal', false, refusedResponse()],
  ['a success', false, { status: 'ok' }],
])('after %s, the same content counts as a retry: %s', async (_, isSame, answer) => {
  answers['notes/'] = answer;
  for (const _again of [1, 2]) await send({ text: 'Tea' });
  const [before, after] = keys();
  expect(before === after).toBe(isSame);
});

test('if two equal entries were lost, each can be retried once', async () => {
  // Neither write is lost yet when the other gets its key, so the keys differ. Each retry then
  // uses up one of them, and the third gets a new key.
  await Promise.all([send({ text: 'Tea' }), send({ text: 'Tea' })]);
  answers['notes/'] = {};
  for (const _again of [1, 2, 3]) await send({ text: 'Tea' });
  const [one, other, ...again] = keys();
  expect(again).toEqual([one, other, expect.any(String)]);
  expect(new Set(keys()).size).toBe(3);
});

test('a retry of a lost message with a photo sends both with their old keys', async () => {
  answers['photos/'] = { id: 'photo-1' };
  const share = async () => {
    await ApiClient.postForm(ApiClient.uri('photos'), [{ name: 'size', text: '7' }]);
    // The text contains the id of the upload, which is how the lost message is linked to its
    // photo.
    await send({ text: 'https://media/photo-1.png' });
  };
  await share();
  answers['notes/'] = {};
  await share();
  await share();
  const [photo, message, ...again] = keys();
  expect(again.slice(0, 2)).toEqual([photo, message]);
  // Six requests with four keys: the second share repeats the first pair, and the third finds
  // nothing lost.
  expect(new Set(keys()).size).toBe(4);
});

test('keys are not reused after a sign-out, and never sent to other servers', async () => {
  await send({ text: 'Tea' });
  UserActions.receiveUserLogout();
  await send({ text: 'Tea' });
  signIn({}, 'another');
  await send({ text: 'Tea' });
  await ApiClient.postForm('https://elsewhere.example/', []);
  // Without a token, or outside `settings.apiBase`, a write is sent without the header.
  const [first, signedOut, other, elsewhere] = keys();
  expect([signedOut, elsewhere]).toEqual([undefined, undefined]);
  expect(other).not.toBe(first);
});
