/** @jest-environment node */
import { type ChildProcess, spawnSync } from 'node:child_process';
import { existsSync, mkdtempSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { createServer } from 'node:net';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { fullAndShortDay } from './life';
import { dataFile } from './store/file';
import { MAX_BODY_MEGABYTES } from './store/requests';
import { killServer, startServer } from './store/testing';
import { type ResponseBody, signIn, testUser } from './testing';

let folder: string;
const running: ChildProcess[] = [];
beforeEach(() => {
  folder = mkdtempSync(join(tmpdir(), 'quorvel-'));
});
afterEach(async () => {
  // splice(0) empties the list as it hands the servers over, so the next test starts with none.
  // They must have ended before their folder is removed.
  await Promise.all(running.splice(0).map(killServer));
  rmSync(folder, { recursive: true });
});

async function start() {
  const server = await startServer(folder);
  running.push(server.child);
  return server;
}

test('all written data survive when the back end is killed, and the file contains no secret', async () => {
  const first = await start();
  const password = 'correct horse battery';
  // The "sv" locale writes a date as YYYY-MM-DD. The server runs as a process with the real clock,
  // so the test starts from today instead of a fixed date.
  const { full: day } = fullAndShortDay(new Date().toLocaleDateString('sv'));
  const days = `days/${day}/${day}`;
  // The bytes repeat every 251, which doesn't divide the usual block sizes: byte 65,536 is 25, not
  // 0. A block that is lost or out of place would therefore change the content.
  const photo = Uint8Array.from({ length: 200_000 }, (_, i) => i % 251);
  let maya = await signIn('maya', first);
  const form = { username: 'wren', email: 'wren@example.com', password1: password, password2: password };
  const account = await maya.post('v1/user/create/', form);
  let wren = testUser(account, first);
  const meals = async (): Promise<ResponseBody[]> =>
    (await maya.get(`v1/data/user/${maya.id}/${days}/food-item/`)).food_items;

  await wren.post(`v1/data/user/${wren.id}/create/weight/`, { time: `${day}T17:00:00Z`, value: 141.5 });
  await wren.upload('v1/account/images/food-item/', { date: day, meal_type: 'lunch', img: new Blob([photo]) });
  const { item } = await wren.post('v1/xfeed/create/', { message: 'Good morning' });
  const [card] = (await wren.get('wren/feed/public/')).feed;
  await wren.post('v1/data/user/create/feeditem/like/', { feed_item_id: card.id });
  const { feed_comment } = await wren.post('v1/data/user/create/feeditem/comment/', {
    feed_item_id: card.id,
    comment: 'Wow',
  });
  const [deleted, ...left] = (await meals()).map(({ id }) => id);
  await maya.delete(`v1/data/user/${maya.id}/delete/${deleted}/food-item/`);

  // The kill follows right after the last answer, so each change that was confirmed must be on
  // disk by then.
  await killServer(first.child);
  const second = await start();
  // Wren doesn't sign in again: the client is built from the old answer to the sign-up, which
  // shows that the session survived too.
  [wren, maya] = [testUser(account, second), await signIn('maya', second)];
  const { weights, food_items } = await wren.get(`v1/data/user/${wren.id}/${days}/tarrow/`);
  expect(weights).toMatchObject([{ pounds: 141.5 }]);
  // Only the path of the image URL is used, so that the request goes to the second server whatever
  // host and port the URL names.
  expect(
    Buffer.from(await (await second.request(new URL(food_items[0].image_url).pathname)).arrayBuffer()).equals(photo),
  ).toBe(true);
  expect((await wren.get('wren/ai/xmessages/')).items).toContainEqual(item);
  expect((await wren.get(`v1/account/friends/feeditem/id/${card.id}/`)).feed_item_id).toMatchObject({
    liked: true,
    likes: card.likes + 1,
    comments: expect.arrayContaining([feed_comment]),
  });
  expect((await meals()).map(({ id }) => id)).toEqual(left);
  expect(await maya.post('v1/user/verify/', { email: 'wren', password })).toMatchObject({ user: { id: wren.id } });

  const file = readFileSync(dataFile(folder));
  // The email is expected in the file as a control: it shows that stored text can be found there,
  // so the absence of the password and the token means something.
  expect([form.email, password, wren.token].map((text) => file.includes(text))).toEqual([true, false, false]);
});

test('it listens on one address only, and refuses an upload that is too large', async () => {
  const server = await start();
  // Checks that the port is free at 127.0.0.2, another loopback address of Linux. If the back end listened on every
  // interface, the port would be in use there, too.
  if (process.platform === 'linux')
    await new Promise((resolve, reject) => {
      const probe = createServer().once('error', reject);
      probe.listen(server.port, '127.0.0.2', () => probe.close(resolve));
    });
  const noah = await signIn('noah', server);
  const picture = new Blob([new Uint8Array(MAX_BODY_MEGABYTES * 1024 * 1024)], { type: 'image/png' });
  expect(await noah.upload('v1/account/profile-picture/', { picture })).toEqual({
    status: 'not-ok',
    error: expect.stringContaining(`${MAX_BODY_MEGABYTES} MB`),
  });
});

/**
 * `settings` comes last and so overrides the defaults; port 0 lets the system choose a free one. A
 * server that keeps running gets a signal to stop after 20 seconds instead of blocking the test.
 */
const run = (script: string, settings: Record<string, string> = {}) =>
  spawnSync(process.execPath, ['--import', 'tsx', script], {
    env: { ...process.env, DATA_DIR: folder, BACKEND_PORT: '0', ...settings },
    encoding: 'utf8',
    timeout: 20_000,
  });

test('a second back end exits with a one-line reason, and one that was killed leaves no lock behind', async () => {
  const { child, port } = await start();
  // With a data folder of its own, this run can clash only over the port; the run with the
  // defaults can clash only over the folder.
  const elsewhere = { DATA_DIR: join(folder, 'elsewhere'), BACKEND_PORT: String(port) };
  expect(run('backend/server.ts')).toMatchObject({ status: 1, stderr: expect.stringMatching(/^.*DATA_DIR.*\n$/) });
  expect(run('backend/server.ts', elsewhere)).toMatchObject({
    status: 1,
    stderr: expect.stringMatching(/^.*BACKEND_PORT.*\n$/),
  });
  await killServer(child);
  expect(await signIn('noah', await start())).toMatchObject({ name: 'noah' });
});

test('an unreadable file stays as it is until the reset that the error message names', () => {
  const content = 'This is no database. '.repeat(50);
  writeFileSync(dataFile(folder), content);
  expect(run('backend/server.ts')).toMatchObject({ status: 1, stderr: expect.stringMatching(/^.*npm run reset.*\n$/) });
  // A start that fails on the file must not truncate or rewrite it.
  expect(readFileSync(dataFile(folder), 'utf8')).toBe(content);
  run('scripts/reset.ts');
  expect([existsSync(dataFile(folder)), existsSync(folder)]).toEqual([false, true]);
});
