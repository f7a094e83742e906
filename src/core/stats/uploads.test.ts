/*
 * Checks uploads from the call on `StatActionCreators` down to the form handed to `sendForm`,
 * which is mocked so that nothing reaches the network. A test first sets the response with
 * `answer`, then uploads, then reads the form back with `sent`. The spies are shared by the whole
 * module, so their state is reset before each test where it matters.
 */
import * as alerts from '@/platform/alert';
import * as forms from '@/platform/upload';
import { settings } from '@/settings';
import { signIn } from '@/testing/backend';
import { StatActionCreators } from './StatActionCreators';

const alert = jest.spyOn(alerts, 'alert').mockImplementation(() => undefined);
const sendForm = jest.spyOn(forms, 'sendForm');
const warn = jest.spyOn(console, 'warn').mockImplementation(() => undefined);

/**
 * A string is returned unchanged, so a test can give an empty body or one that isn't JSON.
 */
const answer = (content: object | string, status = 200) =>
  sendForm.mockResolvedValue({ status, text: typeof content === 'string' ? content : JSON.stringify(content) });
/**
 * Reads the last form only. `address` loses the API base but keeps the query, and `fields` maps a
 * part's name to its text or, for a file, to its path.
 */
const sent = () => {
  const [address = '', parts = [], headers] = sendForm.mock.lastCall ?? [];
  const values = parts.map((part) => [part.name, 'text' in part ? part.text : part.file]);
  return { address: address.slice(settings.apiBase.length), parts, fields: Object.fromEntries(values), headers };
};

beforeEach(() => {
  signIn({}, 'to&ken');
  // `mockClear` forgets the calls but keeps `alert` silent. `mockReset` also drops the response,
  // so a test that uploads has to set its own.
  alert.mockClear();
  sendForm.mockReset();
});

// Only the extension of `fileName` decides on renaming, which then replaces every match:
// "Heic.HEIC" becomes "jpg.jpg", while "heic.png" stays. A given type wins, even "image/heic";
// otherwise the new name's extension supplies it in lower case, so "c.HEIF" gives "image/jpg".
test.each([
  [{ uri: 'file:///a/B.HEIC', fileName: 'Heic.HEIC', type: 'image/heic' }, 'jpg.jpg', 'image/heic', '/a/B.HEIC'],
  [{ uri: 'file:///a/b.png', fileName: 'c.HEIF' }, 'c.jpg', 'image/jpg', '/a/b.png'],
  [{ uri: 'file:///a/b.PNG' }, 'b.PNG', 'image/png', '/a/b.PNG'],
  [{ uri: 'blob:a/b', fileName: 'heic.png' }, 'heic.png', 'image/png', 'blob:a/b'],
])('the photo %j is sent as %s', async (image, filename, type, file) => {
  answer({ id: 'stored' });
  const done = jest.fn();
  expect(await StatActionCreators.uploadProfilePicture(image, done)).toEqual({ ok: true, value: { id: 'stored' } });
  expect(done).toHaveBeenCalled();
  expect(sent().address).toBe('account/profile-picture/?vantor_token_id=to%26ken');
  expect(sent().parts).toEqual([{ name: 'picture', filename, type, file }]);
});

test('the slug of a card or chat photo is encoded in the URL', async () => {
  answer({ id: 'stored' });
  await StatActionCreators.uploadCardBackgroundImage('a&b', { uri: 'c.png' });
  expect(sent().address).toBe('account/images/stat/?slug=a%26b&vantor_token_id=to%26ken');
  await StatActionCreators.uploadRenderImage('a b', '/c.png');
  expect(sent().address).toMatch(/\?renderSlug=a%20b&/);
  await StatActionCreators.uploadChatPhoto('/c.png');
  expect(sent().address).toMatch(/\?slug=chat\d{10}&/);
});

test.each([
  ['refuses', { error: 'Too big', token: 'to&ken' }, 200, { reason: 'refused', message: 'Too big' }],
  ['breaks', { detail: 'to&ken' }, 500, { reason: 'lost' }],
  ['sends a page', '<a href="to&ken">', 200, { reason: 'lost' }],
  ['sends nothing', '', 200, { reason: 'lost' }],
])(
  'when the back end %s, an upload fails and reports only the reason of the response',
  async (_, content, status, failure) => {
    answer(content, status);
    const done = jest.fn();
    expect(await StatActionCreators.uploadProfilePicture({ uri: 'a.png' }, done)).toEqual({ ok: false, ...failure });
    // Three of the bodies contain the token, so logging a whole response would fail here.
    expect(JSON.stringify(warn.mock.calls)).not.toContain('to&ken');
    expect(done).not.toHaveBeenCalled();
  },
);

describe('a meal', () => {
  const time = '2024-03-05T13:00:00Z';
  const upload = async (meal = 'lunch', date = '2024-03-05', visit = 'all', uri = '') => {
    const [done, fail] = [jest.fn(), jest.fn()];
    await StatActionCreators.uploadFoodImage(uri, 'a.jpg', meal, date, ' Soup ', visit, time, '', done, fail);
    return { done: done.mock.calls, failed: fail.mock.calls };
  };

  test('is sent with its photo when there is one', async () => {
    answer({ food_item: { id: 'm', meal_type: 'lunch' } });
    expect(await upload()).toEqual({ done: [[{ id: 'm', meal_type: 'lunch' }]], failed: [] });
    const fields = { caption: 'Soup', gvisit_id: '', time, location: '', date: '2024-03-05', meal_type: 'lunch' };
    expect(sent().fields).toEqual(fields);
    // "twelve-signs" has exactly 12 characters, the least that counts as a visit id. The default
    // "all" has 3 and is sent as an empty `gvisit_id`.
    await upload('lunch', '2024-03-05', 'twelve-signs', 'file:///a.jpg');
    expect(sent().fields).toEqual({ ...fields, gvisit_id: 'twelve-signs', img: 'file:///a.jpg' });
  });

  // Each failure calls `onFail` once without arguments, hence `[[]]`. The alert needs both status
  // 200 and an `error` in the body.
  test.each([
    ['a photo that was uploaded before', { error: 'Known' }, 200, 'Error uploading this food'],
    ['a server error', { error: 'Broken' }, 500, undefined],
    ['an invalid response', 'Hello', 200, undefined],
  ])('fails on %s', async (_, content, status, message) => {
    answer(content, status);
    expect(await upload()).toEqual({ done: [], failed: [[]] });
    expect(alert.mock.calls.map(([title]) => title)).toEqual(message ? [message] : []);
  });

  test('fails without a network', async () => {
    sendForm.mockRejectedValue(new Error('Network request failed'));
    expect(await upload()).toEqual({ done: [], failed: [[]] });
  });

  test.each([
    ['lunch', '', 'Missing correct date info'],
    ['brunch', '2024-03-05', 'Meal is not specified brunch'],
  ])('of the kind "%s" on the day "%s" is not sent', async (meal, date, message) => {
    // Invalid input stops before the request and runs neither callback, so callers can't rely on
    // `onFail` here.
    expect(await upload(meal, date)).toEqual({ done: [], failed: [] });
    expect(alert).toHaveBeenCalledWith('Invalid food data to upload', message);
    expect(sendForm).not.toHaveBeenCalled();
  });
});

// The last three columns are the expected calls of `onDone`, `onFail` and `alert`. An empty body
// holds no reason, so `onFail` gets no argument and no alert appears.
test.each([
  [{ status: 'ok' }, 200, [[{ status: 'ok' }]], [], []],
  [{ error: 'Too long' }, 200, [], [['Too long']], [['Too long']]],
  ['', 200, [], [[]], []],
])('a chat video with the response %j', async (content, status, done, failed, alerted) => {
  answer(content, status);
  const [onDone, onFail] = [jest.fn(), jest.fn()];
  await StatActionCreators.uploadVideo('file:///a/b.mp4', 'ann', '', onDone, onFail);
  expect(sent()).toMatchObject({
    address: 'account/video/?vantor_token_id=to%26ken',
    fields: { owner_id: 'ann', agent: 'tarrow', video: '/a/b.mp4' },
    headers: { 'X-Vantor-Token-Id': 'to&ken' },
  });
  expect([onDone.mock.calls, onFail.mock.calls, alert.mock.calls]).toEqual([done, failed, alerted]);
});
