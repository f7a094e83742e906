/*
 * Runs the request client against a faked back end and checks what is sent, what callers get and
 * what stays in the cache. `answerWith` maps paths, with their closing slash, to answers or to
 * functions that make them, and gives the list of requests that arrived; tests change that map or
 * hold answers back to choose the moment of arrival. Each test starts signed in. Those about time
 * hold the clock and move it by hand, and real timers return after each test. Cache, stores and
 * settings are shared with the client, so the order of writes, sign-outs and answers within a test
 * is what it checks.
 */
import { DateTime } from '@/core/time';
import { UserActions } from '@/core/user/UserActions';
import { UserStore } from '@/core/user/UserStore';
import { responseCache } from '@/platform/responseCache';
import { settings } from '@/settings';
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
import { sendToBackgroundFor } from '@/testing/person';
import {
  ApiClient,
  createRequestHelpers,
  DISCARDED_RESPONSE,
  fetchWithFailureReason,
  isRefused,
  path,
  post,
  rejectIfRefused,
  withFailureAlert,
} from '.';

const long = 'a'.repeat(100);
/**
 * Calling it again moves the held clock, so a test can jump from 12:00:00 to 12:00:59.900 without
 * waiting.
 */
const at = (instant: string) => holdTime(new Date(instant));

beforeEach(() => {
  signIn();
});
afterEach(() => {
  // Held timers would otherwise last into the next test, where a real pause would never end.
  jest.useRealTimers();
});

// A slash is added unless the path ends in one, and a query without values adds no question mark.
// The last row shows that a query written into the path is not recognised: the slash lands behind
// its value, so queries belong in the second argument.
test.each([
  ['account', {}, 'account/'],
  ['account/username/check', { username: 'ann' }, 'account/username/check/?username=ann'],
  ['account/', null, 'account/'],
  ['a/', { q: 'café & co/?', none: undefined }, 'a/?q=caf%C3%A9%20%26%20co%2F%3F'],
  ['a/?type=runs', null, 'a/?type=runs/'],
])('the URL of %s with the query %o ends in %s', (asked, query, expected) => {
  expect(ApiClient.uri(asked, query)).toBe(settings.apiBase + expected);
  expect(ApiClient.quorvelUri(asked, query)).toBe(settings.websiteBase + expected);
});

// Dots are not percent-encoded, but the slash behind them is: "../delete" becomes "..%2Fdelete"
// and stays one segment of the path.
test('variables of a path are encoded, and nothing is sent if one would lead to another URL', async () => {
  const requests = answerWith({});
  await ApiClient.getJson(path`account/id/${'../delete?x=1#y'}/`);
  await ApiClient.getJson(path`account/id/${'4b4f-aa_é.b'}/`);
  // For each of these `path` gives an empty text. A GET then looks like a failed one and gives an
  // empty answer, while a write rejects, so its caller cannot take it for stored.
  for (const nowhere of ['', '.', '..', undefined]) {
    expect(await ApiClient.getJson(path`account/id/${nowhere}/`)).toEqual({});
    await expect(ApiClient.postJson(path`account/id/${nowhere}/`)).rejects.toThrow();
  }
  // The eight calls of the loop left no trace here: they ended before anything was sent.
  expect(requests.map((request) => request.path)).toEqual([
    'account/id/..%2Fdelete%3Fx%3D1%23y/',
    'account/id/4b4f-aa_%C3%A9.b/',
  ]);
});

// Keys are converted in answers but not in bodies: `hide_age` and `createdTime` both go out as
// they are written, and a DateTime goes out as its ISO text.
test('requests carry the token, and bodies are sent unchanged', async () => {
  const requests = answerWith({});
  await ApiClient.postJson('account/vault', null, { hide_age: true, createdTime: DateTime.at(0) });
  await ApiClient.deleteJson('image/7');
  expect(requests).toMatchObject([
    { method: 'POST', path: 'account/vault/', body: { hide_age: true, createdTime: '1970-01-01T00:00:00.000Z' } },
    { method: 'DELETE', path: 'image/7/', body: undefined },
  ]);
  expect(requests[0]?.headers).toMatchObject({ 'X-Vantor-Token-Id': UserStore.getAuthToken() });
});

describe('converting responses to records', () => {
  // The trip through JSON text makes a deep copy, as if it had just been parsed. The conversion
  // cannot touch `received` itself, so comparing the result with it proves something.
  const convert = (received: unknown) => ApiClient.processResponse<unknown>(JSON.parse(JSON.stringify(received)));

  // Each value misses being a date-time in its own way: a day without a time, a date-time inside
  // other text, or a day that does not exist, such as 30 February.
  test.each([
    '2021-03-04',
    'Lunch at 2021-03-04T08:00:00Z?',
    'https://media/2021-03-04T08:00:00Z.png',
    '2021-02-30T08:00:00Z',
    '',
    12,
    true,
    null,
  ])('%j under the key of a time is not converted', (time) => {
    expect(convert({ time })).toEqual({ time });
  });

  // The form of the text is not enough to convert it, the key counts too. A list goes by the key
  // it stands under, as `tags` shows.
  test('text that users typed stays text, even if it is a valid date-time', () => {
    const text = '2021-03-04T08:00:00Z';
    const typed = {
      visit: { name: text, kind: text },
      person: { firstName: text },
      card: { comment: text, caption: text, tags: [text] },
      attribute: { slug: 'a', value: text },
    };
    expect(convert(typed)).toEqual(typed);
  });

  // Seconds may be missing, and a text without a zone counts as UTC. An offset is taken into
  // account: 10:00 at +02:00 is 08:00 UTC.
  test('date-times become DateTime objects that remember the received text', () => {
    const { times } = convert({
      times: ['2021-03-04T08:00Z', '2021-03-04T08:00:00', '2021-03-04T10:00:00.123+02:00'],
    }) as { times: DateTime[] };
    expect(times.map((time) => time.toISOString())).toEqual([
      '2021-03-04T08:00:00.000Z',
      '2021-03-04T08:00:00.000Z',
      '2021-03-04T08:00:00.123Z',
    ]);
    expect(times[2]?.received?.slice(0, 10)).toBe('2021-03-04');
  });

  test('keys become camelCase, and "__proto__" does no harm', () => {
    // An underscore goes and the letter after it becomes a capital, so "8a-B_c" gives "8a-BC".
    // Hyphens and digits stay, which keeps days usable as keys.
    const received = { loaded_at: 1, vo2max: 2, vitamin_b12: 3, '2021-03-04': 4, '8a-B_c': 5, nested: [{ a_b: [] }] };
    expect(convert(received)).toEqual({
      loadedAt: 1,
      vo2max: 2,
      vitaminB12: 3,
      '2021-03-04': 4,
      '8a-BC': 5,
      nested: [{ aB: [] }],
    });
    // `JSON.parse` makes "__proto__" an ordinary key of the object. Copying it by plain assignment
    // would replace the prototype of the copy, and `admin` would then be inherited.
    const hostile = ApiClient.processResponse<object>(JSON.parse('{"__proto__": {"admin": true}}'));
    expect(Object.getPrototypeOf(hostile)).toBe(Object.prototype);
    expect(hostile).not.toHaveProperty('admin');
  });

  // Among numbers a null keeps its place, so the beats before and after it do not move together.
  // Among objects it goes, and callers can read members of each item without checking for null.
  test('"{}" becomes an empty list, and a null in a list of objects is left out', () => {
    const received = { tags: {}, items: [null, { a_b: 1 }, null], beats: [60, null, 62] };
    expect(convert(received)).toEqual({ tags: [], items: [{ aB: 1 }], beats: [60, null, 62] });
  });

  // The second object lacks the first key, and the third has a new one in between. A conversion
  // that took the keys of the first object for the whole list would fail here.
  test('objects of one list may have different keys', () => {
    expect(convert([{ a_a: 1, b_b: 2 }, { b_b: 3 }, { a_a: 4, c_c: 5, b_b: 6 }])).toEqual([
      { aA: 1, bB: 2 },
      { bB: 3 },
      { aA: 4, cC: 5, bB: 6 },
    ]);
  });

  // Taken as an instant, midnight UTC would still be 11 April west of Greenwich. The calendar day
  // is kept instead.
  test('a birthday is the same day in every time zone', () => {
    const { birthday } = convert({ birthday: '1990-04-12T00:00:00Z' }) as { birthday: DateTime };
    expect(birthday.format('YYYY-MM-DD HH:mm')).toBe('1990-04-12 00:00');
  });
});

describe('the cache', () => {
  const ask = (cacheSeconds: number, force = false) =>
    ApiClient.getJson<{ text: string }>('notes', null, cacheSeconds, force);
  // Looks past the client straight into the cache, whose key is the full URL. Without a cache this
  // gives undefined and not null, so the checks for null need one to exist.
  const kept = () => responseCache?.get(ApiClient.uri('notes'));

  test('a cached response has an age, and is used until it expires', async () => {
    at('2026-01-05T12:00:00Z');
    const requests = answerWith({ 'notes/': { text: long } });
    const fresh = await ask(60);
    expect(fresh).toMatchObject({ cached: false, ttl: 60 });
    expect(fresh).not.toHaveProperty('age');
    at('2026-01-05T12:00:59.900Z');
    expect(await ask(60)).toMatchObject({ text: long, cached: true, age: 59 });
    // The age is rounded down, so 59.9 seconds gave 59. An answer stops being used slightly before
    // its 60 seconds are over: 55 ms before the end it is loaded anew, which makes the second
    // request.
    at('2026-01-05T12:00:59.945Z');
    expect(await ask(60)).toMatchObject({ cached: false });
    expect(requests).toHaveLength(2);
  });

  test('after a long absence, a cached response is used only without a network', async () => {
    at('2026-01-05T12:00:00Z');
    const answers: Answers = { 'notes/': { text: long } };
    answerWith(answers);
    await ask(3600);
    const news = { text: `${long}2` };
    answers['notes/'] = news;
    await sendToBackgroundFor(4);
    expect((await ask(3600)).text).toBe(long);
    // An absence of 4 left the cached answer in use, one of 6 does not: the client now asks first
    // and falls back on the cache when the network fails. That failure does not settle the matter,
    // so the next call asks again and gets the news.
    await sendToBackgroundFor(6);
    answers['notes/'] = offline;
    expect((await ask(3600)).text).toBe(long);
    answers['notes/'] = news;
    expect((await ask(3600)).text).toBe(news.text);
  });

  test('force and a lifetime of 0 bypass the cache, and force updates it', async () => {
    const answers = { 'notes/': { text: long } };
    answerWith(answers);
    await ask(60);
    answers['notes/'] = { text: `${long}2` };
    // A lifetime of 0 neither reads the cache nor writes to it: the call after it still gets the
    // old text. With `force` the new answer replaces the cached one.
    expect((await ask(0)).text).toBe(`${long}2`);
    expect((await ask(60)).text).toBe(long);
    await ask(60, true);
    expect((await ask(60)).text).toBe(`${long}2`);
  });

  // The last row has a body without any sign of failure, so the HTTP status alone must keep it out
  // of the cache.
  test.each([
    ['responses with a lifetime of ten seconds', { text: long }, 10],
    ['refusals', { ...refusedResponse(), text: long }, 60],
    ['server errors', rawResponse({ text: long }, 500), 60],
  ])('%s are not cached', async (_, answer, seconds) => {
    answerWith({ 'notes/': answer });
    await ask(seconds);
    expect(await kept()).toBeNull();
  });
});

describe('a slow response', () => {
  /** The text that the back end would return now. Each response to "notes/" is held back until `letThrough` is called. */
  let note: string;
  let waiting: (() => void)[];
  const letThrough = async () => {
    // Lets the oldest held answer go, then waits until the client has dealt with it, which may
    // include sending the next request.
    waiting.shift()?.();
    await settled();
  };

  beforeEach(() => {
    note = `${long} before`;
    waiting = [];
    answerWith({
      'notes/': () => {
        // The text is read when the request arrives, not when the answer is let through. An answer
        // asked for before a write therefore says "before", however late it comes.
        const answer = { text: note };
        return new Promise<object>((resolve) => waiting.push(() => resolve(answer)));
      },
      'refused/': refusedResponse(),
    });
  });

  const write = (path = 'write', only?: string[]) => ApiClient.postJson(path, null, {}, only);
  const photo = [{ name: 'meal', text: 'lunch' }];

  // `asked` is the number of answers to let through: 2 means that the first was dropped and the
  // URL asked again. A write that names the URLs it affects causes no second request. If it names
  // this one, the reader still gets the old text, but the cache does not.
  test.each<[string, () => Promise<unknown>, asked: number, text: string, kept: boolean]>([
    ['a write', write, 2, 'after', true],
    ['a deletion', () => ApiClient.deleteJson('write'), 2, 'after', true],
    ['an upload', () => ApiClient.postForm(ApiClient.uri('write'), photo), 2, 'after', true],
    ['a refused write', () => write('refused'), 1, 'before', true],
    ['a write that affects another URL', () => write('write', [ApiClient.uri('marks')]), 1, 'before', true],
    ['a write that affects this URL', () => write('write', [ApiClient.uri('notes')]), 1, 'before', false],
  ])('after %s is neither returned nor cached if it is stale', async (_, send, asked, text, isKept) => {
    // The GET has to be under way before the text changes, or it would not be stale.
    const reading = ApiClient.getJson<{ text: string }>('notes', null, 60);
    await settled();
    note = `${long} after`;
    await send();
    for (let i = 0; i < asked; i++) await letThrough();
    // A further request by the client would be waiting here.
    expect(waiting).toHaveLength(0);
    expect((await reading).text).toBe(`${long} ${text}`);
    expect(Boolean(await responseCache?.get(ApiClient.uri('notes')))).toBe(isKept);
  });

  // The answer about steps tells that Maya now hides her weight. The held "70 kg" was given before
  // that, so it is dropped and the second request brings "hidden".
  test('is fetched again if another user has hidden its data in the meantime', async () => {
    const about = (text: string, ...topics: string[]) => ({ text, unshared: { user_id: 'maya', topics } });
    let current = about('70 kg');
    answerWith({
      'weights/': () => {
        const answer = current;
        return new Promise<object>((resolve) => waiting.push(() => resolve(answer)));
      },
      'steps/': () => current,
    });
    const reading = ApiClient.getJson<{ text: string }>('weights');
    await settled();
    current = about('hidden', 'weight');
    await ApiClient.getJson('steps');
    await letThrough();
    await letThrough();
    expect((await reading).text).toBe('hidden');
  });

  test('is returned after a few requests even if writes never stop', async () => {
    holdTime();
    const reading = ApiClient.getJson<{ text: string }>('notes', null, 60);
    await settled();
    let asked = 0;
    // Each round writes before it lets the answer through, so each answer is overtaken. The five
    // seconds let a pause between attempts pass, and the loop ends once the client asks no more.
    for (; waiting.length > 0; asked++) {
      await write();
      await letThrough();
      await jest.advanceTimersByTimeAsync(5000);
    }
    expect(asked).toBeLessThan(6);
    expect((await reading).text).toBe(note);
    // The client gave up on a current answer, and the one it returned may be stale, so it must not
    // be cached.
    expect(await responseCache?.get(ApiClient.uri('notes'))).toBeNull();
  });
});

// In the second case the person signs in as before the test, with the same token. Comparing tokens
// would not tell the two sign-ins apart.
test.each([
  ['another user', 'another token'],
  ['the same user', undefined],
])(
  'a sign-out ends pending requests at once, and their responses never reach %s, who signs in next',
  async (_, token) => {
    const arrivals: (() => void)[] = [];
    answerWith({ 'notes/': () => new Promise((resolve) => arrivals.push(() => resolve({ text: long }))) });
    const [file, report, tell] = [jest.fn(), jest.fn(), jest.fn()];
    const { read, write } = createRequestHelpers(report);
    const asked = Promise.all([
      read(ApiClient.getJson('notes', null, 60), file),
      withFailureAlert(
        write(() => post('notes')),
        tell,
      ),
      withFailureAlert(
        write(() => ApiClient.postForm(ApiClient.uri('notes'), [])),
        tell,
      ),
    ]);
    await settled();
    UserActions.receiveUserLogout();
    const left = { ok: false, reason: 'lost', isHandled: true };
    // No answer has arrived yet, so it is the sign-out itself that ends all three requests.
    // `isHandled` goes with there being no alert: `tell` is never called.
    expect(await asked).toEqual([false, left, left]);

    signIn({}, token);
    // The late answers come while somebody is signed in again, when filing them would do harm.
    for (const arrive of arrivals) arrive();
    await settled();
    expect([file, report, tell].flatMap(({ mock }) => mock.calls)).toEqual([]);
    expect(await responseCache?.get(ApiClient.uri('notes'))).toBeNull();
  },
);

test('two requests that fail at the same time get their own reasons', async () => {
  const why = 'Maya does not share this with you';
  answerWith({
    'weights/': { ...refusedResponse(why), unshared: { user_id: 'maya', topics: ['weight'] } },
    'notes/': refusedResponse(),
  });
  const read = (path: string) => createRequestHelpers().read(ApiClient.getJson(path), () => {});
  const ask = (path: string) => fetchWithFailureReason(() => read(path));
  expect(await Promise.all(['weights', 'notes'].map(ask))).toEqual([{ answered: false, why }, { answered: false }]);

  // The inner `ask` is not awaited and fails alongside the read that is returned. The outer call
  // must report the reason of the returned read and not that of its neighbour, hence both orders.
  const askBoth = (first: string, second: string) =>
    fetchWithFailureReason(() => {
      ask(first);
      return read(second);
    });
  expect(await askBoth('notes', 'weights')).toEqual({ answered: false, why });
  expect(await askBoth('weights', 'notes')).toEqual({ answered: false });
});

test('a long response is parsed completely, but discarded if the user signs out during that', async () => {
  const text = 'a'.repeat(2_000_000);
  answerWith({ 'notes/': { text } });
  const ask = () => ApiClient.getJson<{ text: string }>('notes');
  expect((await ask()).text).toHaveLength(text.length);

  // With the timers held, parsing cannot get past a pause, so the sign-out falls in the middle of
  // it. `toBe` asks for that very object: another empty answer would not do.
  holdTime();
  const reading = ask();
  await settled();
  UserActions.receiveUserLogout();
  await jest.runAllTimersAsync();
  expect(await reading).toBe(DISCARDED_RESPONSE);
});

describe('a request that fails for lack of a network', () => {
  interface Case {
    losses: number;
    /** Seconds until the request fails. */
    after?: number;
    isOffline?: boolean;
    write?: boolean;
  }
  beforeEach(() => {
    holdTime();
    // This changes the settings object that the client shares. It has to go back to 0 afterwards,
    // or lost requests in later tests would be sent twice.
    Object.assign(settings.requests, { again: 1 });
  });
  afterEach(() => Object.assign(settings.requests, { again: 0 }));

  // A GET that finally fails marks the app as offline, a lost write does not. A write is not
  // repeated either: a lost connection does not tell whether the back end has already carried it
  // out.
  test.each<[string, Case, asked: number, text: string | undefined, offline: boolean]>([
    ['once is retried', { losses: 1 }, 2, long, false],
    ['twice is not retried again', { losses: 2 }, 2, undefined, true],
    ['while the app is known to be offline is not retried', { losses: 1, isOffline: true }, 1, undefined, true],
    ['after three seconds is not retried', { losses: 1, after: 3 }, 1, undefined, true],
    ['is not retried if it is a write', { losses: 1, write: true }, 1, undefined, false],
  ])('%s', async (_, { losses, after = 0, isOffline, write }, asked, text, offlineThen) => {
    let sent = 0;
    answerWith({
      'notes/': async () => {
        sent += 1;
        const isLost = sent <= losses;
        await new Promise((resolve) => setTimeout(resolve, 1000 * after));
        return isLost ? offline : { text: long };
      },
    });
    if (isOffline) UserActions.receiveOffline(undefined);
    // The methods are taken off `ApiClient` and called on their own, so they must not rely on
    // `this`.
    const ask = write ? ApiClient.postJson : ApiClient.getJson;
    // A lost write rejects and a lost GET gives an empty answer: both end as an undefined text.
    // The handler is attached before the clock moves, so the rejection never goes unhandled.
    const answer = ask<{ text: string }>('notes').catch(() => ({ text: undefined }));
    await jest.advanceTimersByTimeAsync(25_000);
    expect([(await answer).text, sent, UserStore.isOffline()]).toEqual([text, asked, offlineThen]);
  });

  test('marks the app as offline within four seconds, before the first screen welcomes a new user', async () => {
    UserActions.receiveUserLogout();
    // Two attempts of 1.9 seconds take 3.8, which leaves about 0.2 seconds for any pause between
    // them.
    answerWith({ 'account/': () => new Promise((resolve) => setTimeout(() => resolve(offline), 1900)) });
    UserActions.receiveAuthToken('token');
    await jest.advanceTimersByTimeAsync(3999);
    expect(UserStore.isOffline()).toBe(true);
  });

  test.each([
    ['before the app resumes', true],
    ['after the app has resumed', false],
  ])('in the background is retried if the error arrives %s', async (_, isFirst) => {
    const losses: (() => void)[] = [];
    answerWith({
      'notes/': () => (losses.length ? { text: long } : new Promise((resolve) => losses.push(() => resolve(offline)))),
    });
    const answer = ApiClient.getJson<{ text: string }>('notes');
    await settled();
    const tell = () => losses[0]?.();
    await sendToBackgroundFor(10, isFirst ? tell : undefined);
    // Where the error already arrived in the background, this second call does nothing, since a
    // promise settles once.
    tell();
    await jest.advanceTimersByTimeAsync(1000);
    expect([(await answer).text, UserStore.isOffline()]).toEqual([long, false]);
  });

  // The text comes with the third request although `again` is 1: losses around a stay in the
  // background do not use up the one retry.
  test('is retried at once in the background while the app still runs, and again after it was suspended', async () => {
    const losses: (() => void)[] = [];
    answerWith({
      'notes/': () =>
        losses.length > 1 ? { text: long } : new Promise((resolve) => losses.push(() => resolve(offline))),
    });
    const answer = ApiClient.getJson<{ text: string }>('notes');
    await settled();
    await sendToBackgroundFor(0, () => losses[0]?.());
    await jest.advanceTimersByTimeAsync(1000);
    await sendToBackgroundFor(10, () => losses[1]?.());
    await jest.advanceTimersByTimeAsync(1000);
    expect([(await answer).text, UserStore.isOffline()]).toEqual([long, false]);
  });
});

test('a network error marks the app as offline, but an HTML page instead of JSON does not', async () => {
  answerWith({ 'lost/': offline, 'page/': rawResponse('<html>') });
  // The page comes first, because the lost request sets the offline mark and would hide whether
  // the page had done so.
  expect(await ApiClient.getJson('page')).toEqual({});
  expect(UserStore.isOffline()).toBe(false);
  expect(await ApiClient.getJson('lost')).toEqual({});
  expect(UserStore.isOffline()).toBe(true);
  await expect(ApiClient.postJson('lost')).rejects.toThrow('Network request failed');
  await expect(ApiClient.deleteJson('page')).rejects.toThrow();
});

test.each([
  ['ok', { status: 'ok' }, undefined],
  ['not-ok', refusedResponse('Taken'), 'Taken'],
  ['an error', { error: 'Broken' }, 'Broken'],
  ['a status of 500', rawResponse({ status: 'ok' }, 500), 'The request was refused'],
])('a write is stored or refused if the response is %s', async (_, answer, message) => {
  answerWith({ 'notes/': answer });
  // `postJson` itself does not reject when the back end refuses. The refusal is in the answer, and
  // `rejectIfRefused` turns it into an error.
  expect(isRefused(await ApiClient.postJson('notes'))).toBe(message !== undefined);
  // Filed after the first write, which might have cleared it, so the last check is about the
  // second write alone: a stored write empties the cache, a refused one leaves it as it was.
  await responseCache?.set('kept', 'answer', '2999-01-01T00:00:00Z');
  const result = rejectIfRefused(ApiClient.postJson('notes'));
  await (message ? expect(result).rejects.toThrow(message) : expect(result).resolves.toMatchObject({ status: 'ok' }));
  expect(await responseCache?.get('kept')).toBe(message ? 'answer' : null);
});
