import { File } from 'expo-file-system';
import { settings } from '@/settings';
import { holdTime, settled } from '@/testing/backend';
import { keepAwake } from '@/testing/phone';
import * as content from './content';
import type * as browser from './content.web';
import { sendForm } from './index';
import type { FormFile } from './types';

jest.mock('./content', () => require('./content.web'));
jest.mock('expo-file-system', () => ({
  File: jest.fn((uri: string) => ({ bytes: async () => new TextEncoder().encode(uri) })),
}));

const photo: FormFile = { name: 'img', filename: 'photo.jpg', type: 'image/jpeg', file: 'blob:picked' };

test('a form is sent with its texts and files, and the platform sets its content type', async () => {
  let posted: RequestInit | undefined;
  globalThis.fetch = (async (address: string, request?: RequestInit) => {
    if (address === photo.file) return new Response('pixels');
    posted = request;
    return new Response('refused', { status: 400 });
  }) as typeof fetch;
  const answer = await sendForm('https://a/', [{ name: 'meal', text: 'lunch' }, photo], { Extra: 'yes' });
  expect(answer).toEqual({ status: 400, text: 'refused' });
  expect(posted?.headers).toEqual({ Extra: 'yes' });
  const form = await new Response(posted?.body).text();
  expect(form).toMatch(/name="meal"\s+lunch/);
  expect(form).toMatch(/name="img"; filename="photo.jpg"\s+Content-Type: image\/jpeg\s+pixels/);
});

test('a big file gets more time before its upload times out', async () => {
  const { silence, slowestUpload } = settings.requests;
  const pixels = 'x'.repeat(60 * slowestUpload);
  globalThis.fetch = (address) =>
    address === photo.file ? Promise.resolve(new Response(pixels)) : new Promise(() => undefined);
  holdTime();
  const lost = jest.fn();
  sendForm('https://a/', [photo]).catch(lost);
  for (const [seconds, times] of [
    [silence + 59, 0],
    [1, 1],
  ] as const) {
    await settled();
    jest.advanceTimersByTime(1000 * seconds);
    await settled();
    expect(lost).toHaveBeenCalledTimes(times);
  }
  jest.useRealTimers();
});

test('the phone does not lock itself until the last of two uploads has succeeded or failed', async () => {
  const ends: ((isLost: boolean) => void)[] = [];
  globalThis.fetch = (address) =>
    new Promise((answer, lose) => {
      if (address === photo.file) answer(new Response('pixels'));
      else ends.push((isLost) => (isLost ? lose(new Error('Cut off')) : answer(new Response('stored'))));
    });
  for (const _ of [1, 2]) sendForm('https://a/', [photo]).catch(() => {});
  await settled();
  const held = [keepAwake.isHeld()];
  for (const isLost of [false, true]) {
    ends.shift()?.(isLost);
    await settled();
    held.push(keepAwake.isHeld());
  }
  expect(held).toEqual([true, true, false]);
});

test('a file that is too large is refused before it is read', async () => {
  const bytes = jest.fn();
  jest.mocked(File).mockReturnValueOnce({ size: 51 * 1024 * 1024, bytes } as never);
  jest.spyOn(content, 'contentOf').mockImplementationOnce(jest.requireActual('./content').contentOf);
  globalThis.fetch = jest.fn();
  expect((await sendForm('https://a/', [photo])).text).toContain('50 MB is the most');
  expect([bytes, fetch].map((done) => jest.mocked(done).mock.calls.length)).toEqual([0, 0]);
});

test.each([
  ['/photos/a.heic', 'file:///photos/a.heic'],
  ['file:///photos/a.heic', 'file:///photos/a.heic'],
])('on a phone the file at %s is sent under its new name', async (file, uri) => {
  const phone = jest.requireActual('./content') as typeof browser;
  const content = (await phone.contentOf({ ...photo, file })) as Blob & { name: string; bytes(): Promise<Uint8Array> };
  expect([content.name, content.type, new TextDecoder().decode(await content.bytes())]).toEqual([
    'photo.jpg',
    'image/jpeg',
    uri,
  ]);
});
