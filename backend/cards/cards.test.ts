/** @jest-environment node */
import { encode } from 'jpeg-js';
import { createBackend } from '../app';
import { signIn } from '../testing';

/**
 * The backend reads this variable on each call of the function below, so a test can move time
 * forward by adding to it. The tests share both the clock and the backend.
 */
let now = Date.parse('2026-11-04T17:00:00Z');
const backend = createBackend(() => now);

test('a card’s photo has its ten colours a moment after the upload', async () => {
  const maya = await signIn('maya', backend);
  const red = Buffer.alloc(16 * 16 * 4, Buffer.from([200, 0, 0, 255]));
  const img = new Blob([new Uint8Array(encode({ data: red, width: 16, height: 16 }).data)], { type: 'image/jpeg' });
  await maya.upload('v1/account/images/stat/?slug=run', { img });
  const photo = async () => (await maya.get('v1/image/stat/run/')).stats.image;
  // A photo counts as processed 2000 ms after its upload, and the clock hasn't moved yet, so the
  // processed address and the colours must still be absent.
  expect(Object.keys(await photo())).toEqual(['id', 'uri']);
  now += 2000;
  const { processed_uri, uri, colors } = await photo();
  // JPEG is lossy, so the red of 200, which is c8 in hex, may come back slightly changed. The
  // pattern fixes only the first hex digit of each channel.
  expect([processed_uri, colors.length, colors[0]]).toEqual([uri, 10, expect.stringMatching(/^#c.0.0.$/)]);
});

test('the sample person has what every card needs', async () => {
  const maya = await signIn('maya', backend);
  const latest = (what: string) => maya.get(`v1/data/user/${maya.id}/latest/${what}/?num=100`);
  const workouts = [...(await latest('runs')).runs, ...(await latest('gyms')).gym_workouts];
  const wanted = [
    ...['Walking', 'Swimming'].map((workout_type) => ({ workout_type })),
    ...['strava', 'x'].map((service) => ({ service })),
    ...[
      { name: 'Marathon' },
      { category_name: 'Yoga Studio' },
      { visit: expect.objectContaining({ category_name: 'Gym' }) },
    ],
  ];
  // Each wanted entry has to match at least one workout. The order and additional workouts don't
  // matter.
  expect(workouts).toEqual(expect.arrayContaining(wanted.map((members) => expect.objectContaining(members))));
  expect(workouts.find(({ workout_type }) => workout_type === 'Hiking').climb).toBeGreaterThan(400);
  const { bloodpressures } = await latest('bloodpressures');
  expect(bloodpressures.map(({ systolic }: { systolic: number }) => systolic)).toEqual(
    expect.arrayContaining([131, 146]),
  );
});

test('the steps of a friend in another time zone are listed on her own day', async () => {
  const maya = await signIn('maya', backend);
  const { friends } = await maya.get(`v1/account/friends/annotated/${maya.id}/new/`);
  const { steps } = friends.find(({ username }: { username: string }) => username === 'lina');
  // 17:00 UTC is 20:00 at +03:00, so her date is 4 November, too, but her day began at 21:00 UTC
  // on the 3rd.
  expect(steps.at(-1)).toMatchObject({ date: '2026-11-04', start_time: '2026-11-04T00:00:00+03:00' });
});
