/** @jest-environment node */
import { createBackend } from '../app';
import { signIn } from '../testing';

test('today is told up to now, and goes on', async () => {
  let now = '2026-11-04T15:20:00Z';
  const maya = await signIn(
    'maya',
    createBackend(() => Date.parse(now)),
  );
  const times = async () => {
    const days = 'days/2026-11-04/2026-11-04';
    const paths = ['date/2026-11-04/tarrow', `${days}/travels`, `${days}/steps/chunked`, `${days}/weather`];
    const answers = await Promise.all([
      ...paths.map((path) => maya.get(`v1/data/user/${maya.id}/${path}/`)),
      maya.get(`maya/ai/${days}/visits/`),
    ]);
    return JSON.stringify(answers).match(/\d{4}-\d\d-\d\dT[\d:]+Z/g) ?? [];
  };
  const morning = await times();
  expect(morning.length).toBeGreaterThan(20);
  expect(morning.filter((time) => time > now)).toEqual([]);

  now = '2026-11-05T03:00:00Z';
  const evening = await times();
  expect(evening.length).toBeGreaterThan(morning.length);
  expect(evening.filter((time) => time > now)).toEqual([]);
});
