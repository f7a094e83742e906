import { UserActions } from '@/core/user/UserActions';
import { type Answers, answerWith, holdTime, offline, refused, reply, signIn } from '@/testing/backend';
import { ApiClient } from '.';

const NOON = Date.parse('2026-11-04T12:00:00Z');
const later = (seconds: number) => jest.setSystemTime(NOON + 1000 * seconds);
const iso = (seconds: number) => new Date(NOON + 1000 * seconds).toISOString();
const unix = (seconds: number) => NOON / 1000 + seconds;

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
  UserActions.receiveUserLogout();
  jest.useRealTimers();
});

test.each<[string, boolean, first: object, then: object, seconds?: number]>([
  ['the same', true, { text: 'Tea' }, { text: 'Tea' }],
  ['something else', false, { text: 'Tea' }, { text: 'Coffee' }],
  ['the same long afterwards', false, { text: 'Tea' }, { text: 'Tea' }, 1900],
  ['an entry for the present', true, { time: iso(0) }, { time: iso(20) }],
  ['one in Unix seconds', true, { time: unix(0), value: 70 }, { time: unix(21), value: 70 }],
  ['one with another value', false, { time: unix(0), value: 70 }, { time: unix(20), value: 71 }],
  ['a time that was chosen anew', false, { time: iso(0) }, { time: iso(600) }],
  ['an earlier time', true, { time: iso(-7200) }, { time: iso(-7200) }],
  [
    'a workout that goes on',
    true,
    { start_time: unix(-600), end_time: unix(0), duration: 600 },
    { start_time: unix(-600), end_time: unix(20), duration: 620 },
  ],
])('after a lost answer, %s goes under the same key: %s', async (_, isSame, first, then, seconds = 20) => {
  await send(first);
  later(seconds);
  await send(then);
  const [before, after] = keys();
  expect(before).toBeTruthy();
  expect(before === after).toBe(isSame);
});

test.each([
  ['a fault of the server', true, reply({}, 500)],
  ['a page in place of an answer', true, reply('<html>')],
  ['a refusal', false, refused()],
  ['an answer', false, { status: 'ok' }],
])('after %s the same counts as a repetition: %s', async (_, isSame, answer) => {
  answers['notes/'] = answer;
  for (const _again of [1, 2]) await send({ text: 'Tea' });
  const [before, after] = keys();
  expect(before === after).toBe(isSame);
});

test('of equal entries that both got lost, each is sent again once', async () => {
  await Promise.all([send({ text: 'Tea' }), send({ text: 'Tea' })]);
  answers['notes/'] = {};
  for (const _again of [1, 2, 3]) await send({ text: 'Tea' });
  const [one, other, ...again] = keys();
  expect(again).toEqual([one, other, expect.any(String)]);
  expect(new Set(keys()).size).toBe(3);
});

test('whoever sends a lost message with a photo again sends the photo again, too', async () => {
  answers['photos/'] = { id: 'photo-1' };
  const share = async () => {
    await ApiClient.postForm(ApiClient.uri('photos'), [{ name: 'size', text: '7' }]);
    await send({ text: 'https://media/photo-1.png' });
  };
  await share();
  answers['notes/'] = {};
  await share();
  await share();
  const [photo, message, ...again] = keys();
  expect(again.slice(0, 2)).toEqual([photo, message]);
  expect(new Set(keys()).size).toBe(4);
});

test('keys end with the sign-in, and go to nobody else', async () => {
  await send({ text: 'Tea' });
  UserActions.receiveUserLogout();
  await send({ text: 'Tea' });
  signIn({}, 'another');
  await send({ text: 'Tea' });
  await ApiClient.postForm('https://elsewhere.example/', []);
  const [first, signedOut, other, elsewhere] = keys();
  expect([signedOut, elsewhere]).toEqual([undefined, undefined]);
  expect(other).not.toBe(first);
});
