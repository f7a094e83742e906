/** @jest-environment node */
import { createBackend } from '../app';
import { signIn, signInAll, submitForm, type TestUser } from '../testing';

const backend = createBackend(() => Date.parse('2026-11-04T17:00:00Z'));

/** Signs a browser in to the website with the user's token, and returns the headers with its cookie. */
async function browserOf({ token }: TestUser): Promise<Record<string, string>> {
  // The redirect is not followed: the cookie is already in this first response.
  const bounce = await backend.request(`/bounce/?exchange_token_id=${token}&next=/trends/`);
  return { Cookie: bounce.headers.get('Set-Cookie')?.split(';')[0] ?? '' };
}
const text = async (path: string, headers: Record<string, string>) => (await backend.request(path, { headers })).text();
/**
 * Returns two answers: whether the device's token still works, and whether the browser's session
 * does. The overview page has tiles only for a reader who is signed in.
 */
const isSignedIn = async (device: TestUser, browser: Record<string, string>) => [
  (await device.get('v1/account/')).status === 'ok',
  (await text('/trends/', browser)).includes('class="tile"'),
];

test('signing out a device also signs out the browsers that it has signed in', async () => {
  // Two sign-ins of the same user give two tokens, so one can end without the other.
  const [phone, tablet] = await signInAll(backend, 'maya', 'maya');
  const [ofPhone, ofTablet] = [await browserOf(phone), await browserOf(tablet)];
  expect(await isSignedIn(phone, ofPhone)).toEqual([true, true]);
  expect(await phone.post('v1/account/logout/')).toEqual({ status: 'ok' });
  expect(await isSignedIn(phone, ofPhone)).toEqual([false, false]);
  expect(await isSignedIn(tablet, ofTablet)).toEqual([true, true]);
});

test('a new password signs out all other devices and browsers', async () => {
  const [phone, tablet] = await signInAll(backend, 'theo', 'theo');
  const [ofPhone, ofTablet] = [await browserOf(phone), await browserOf(tablet)];
  // The form is accepted only with the key from its latest page, so the test reads it from the
  // HTML first.
  const [, key = ''] = /name="key" value="([^"]+)"/.exec(await text('/settings/password/', ofPhone)) ?? [];
  await backend.request('/settings/password/', {
    method: 'POST',
    headers: { ...ofPhone, 'Content-Type': 'application/x-www-form-urlencoded' },
    body: `${new URLSearchParams({ key, old: 'sample', new: 'a better one' })}`,
  });
  // The phone's browser sent the form, and its session belongs to the phone's token. So this token
  // is the one that stays valid, and the tablet's is revoked together with its browser.
  expect(await isSignedIn(phone, ofPhone)).toEqual([true, true]);
  expect(await isSignedIn(tablet, ofTablet)).toEqual([false, false]);
});

test('changing the password and deleting the account need the current password', async () => {
  const ivy = await signIn('ivy', backend);
  expect(await submitForm(backend, ivy, '/settings/password/', { old: 'a guess', new: 'a better one' })).toMatch(
    /isn’t/,
  );
  expect(await submitForm(backend, ivy, '/delete/', { password: 'a guess' })).toMatch(/isn’t/);
  // The sample password still works, so neither of the wrong guesses has changed or deleted
  // anything.
  expect(await ivy.post('v1/user/verify/', { email: 'ivy', password: 'sample' })).toMatchObject({ status: 'ok' });
});
