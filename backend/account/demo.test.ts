/*
 * Checks what the demo account lets others do: its feed and charts can be read, but its own token
 * can't change or delete it. The tests share one back end, so a change that got through would also
 * affect those after it.
 */
import { createBackend } from '../app';
import { signIn } from '../testing';
import { DEMO_READ_ONLY_MESSAGE } from './demo';

const backend = createBackend();
/**
 * Without a token the header is sent empty, which stands for a reader who hasn't signed in.
 */
const as = (token = '') => ({ headers: { 'X-Vantor-Token-Id': token } });

test('only the feed of the demo account can be read without signing in and by strangers', async () => {
  const noah = await signIn('noah', backend);
  for (const token of [undefined, noah.token]) {
    const read = async (name: string) => (await backend.request(`/${name}/ai/feed/latest/`, as(token))).json();
    // `arrayContaining` with `anything` needs at least one item, so an empty feed fails.
    expect(await read('demo')).toMatchObject({ items: expect.arrayContaining([expect.anything()]) });
    expect(await read('maya')).toMatchObject({ status: 'not-ok' });
  }
});

test('the demo token can neither change nor delete the account', async () => {
  const demo = await signIn('demo', backend);
  expect(await demo.post('v1/account/username/', { username: 'mine' })).toMatchObject({
    error: DEMO_READ_ONLY_MESSAGE,
  });
  expect(await demo.post('v1/account/visibility/', { visibility: 'public' })).toMatchObject({
    error: DEMO_READ_ONLY_MESSAGE,
  });
  for (const path of ['/settings/password/', '/delete/']) {
    const form = await (await backend.request(path, as(demo.token))).text();
    // The form's key must be sent back with it, so that the refusal comes from the demo rule and
    // not from a missing key. One body has the fields for both forms.
    const [, key = ''] = /name="key" value="([^"]+)"/.exec(form) ?? [];
    const body = new URLSearchParams({ key, old: 'sample', new: 'a better one', password: 'sample' });
    const page = await backend.request(path, { ...as(demo.token), method: 'POST', body });
    expect(await page.text()).toContain(DEMO_READ_ONLY_MESSAGE);
  }
  expect((await signIn('demo', backend)).name).toBe('demo');
});

test.each([
  'heartday_webview/2019/10/04/1/',
  'productivity_webview/2019/10/04/1/?style=line',
  'productivity_webview/2019/12/15/1/?style=line&demo=true&app=Gmail',
  'productivity_webview/2019/12/15/1/?style=line&demo=true&app=twitter.com',
])('the demo’s fixed days get a chart for %s', async (path) => {
  const { token } = await signIn('demo', backend);
  expect(await (await backend.request(`/demo/${path}`, as(token))).text()).toContain('<path');
});
