/** @jest-environment node */
import { createBackend } from '../app';
import { openFile } from '../store/file';
import { restartableBackend } from '../store/testing';
import { type Backend, type ResponseBody, signIn } from '../testing';
import { addDays } from '.';

test('today’s data end at the current time, and grow during the day', async () => {
  // The backend's clock reads this variable at each call, so assigning a new time moves the same
  // running backend forward.
  let now = '2026-11-04T15:20:00Z';
  const maya = await signIn(
    'maya',
    createBackend(() => Date.parse(now)),
  );
  const times = async () => {
    const days = 'days/2026-11-04/2026-11-04';
    const paths = ['date/2026-11-04/tarrow', `${days}/travels`, `${days}/steps/chunked`, `${days}/weather`];
    const responses = await Promise.all([
      ...paths.map((path) => maya.get(`v1/data/user/${maya.id}/${path}/`)),
      maya.get(`maya/ai/${days}/visits/`),
    ]);
    // Collects every UTC time from the raw JSON, whichever field holds it, so a new field with a
    // future time is caught as well. Midnights written with an offset don't end in Z and are not
    // matched.
    return JSON.stringify(responses).match(/\d{4}-\d\d-\d\dT[\d:]+Z/g) ?? [];
  };
  const morning = await times();
  // Without a minimum, the next check would also pass on empty responses.
  expect(morning.length).toBeGreaterThan(20);
  expect(morning.filter((time) => time > now)).toEqual([]);

  // This is 22:00 on 4 November at UTC-5, so the requested day is still today.
  now = '2026-11-05T03:00:00Z';
  const evening = await times();
  expect(evening.length).toBeGreaterThan(morning.length);
  expect(evening.filter((time) => time > now)).toEqual([]);
});

const today = '2026-11-04';
const noonOn = (day: string) => Date.parse(`${day}T17:00:00Z`);

/** The data that the app loads for the two months before `today`. */
async function tell(username: string, backend: Backend): Promise<ResponseBody[]> {
  const person = await signIn(username, backend);
  // Ends on the day before `today`, because the data of `today` still grow and would differ later.
  const days = `days/2026-09-03/${addDays(today, -1)}`;
  const data = ['tarrow', 'travels', 'mood', 'symptom', 'xfeed'].map(
    (kind) => `v1/data/user/${person.id}/${days}/${kind}/`,
  );
  return Promise.all([...data, `${username}/ai/${days}/visits/`].map((path) => person.get(path)));
}

test.each(['maya', 'greta', 'theo', 'tomas'])(
  'the last two months of %s are the same tomorrow and in a week',
  async (name) => {
    let day = today;
    const backend = restartableBackend(() => noonOn(day));
    const before = await tell(name, backend);
    for (const later of [1, 7]) {
      day = addDays(today, later);
      backend.restart();
      expect(await tell(name, backend)).toEqual(before);
      const person = await signIn(name, backend);
      // The new day must have steps of its own: an unchanged past is not enough if the life no
      // longer goes on.
      const { step_count } = await person.get(`v1/data/user/${person.id}/date/${day}/tarrow/`);
      expect(step_count).toMatchObject([{ date: day, steps: expect.any(Number) }]);
    }
  },
);

test('the sample days of an older data file stay as they were when it was last written to', async () => {
  let day = today;
  const disk = openFile(':memory:');
  const backend = restartableBackend(() => noonOn(day), disk);
  const before = await tell('maya', backend);
  const maya = await signIn('maya', backend);
  // Writes to the file while the clock still shows `today`, which makes that the day of the last
  // write. The clock then moves on three days, and the same past days must come back.
  await maya.post('v1/data/user/create/attribute/', { slug: 'diet', value: 'Vegan' });
  disk.save([{ table: 'beginning', key: 'data' }]);
  day = addDays(today, 3);
  backend.restart();
  expect(await tell('maya', backend)).toEqual(before);
});
