/** @jest-environment node */
import { sampleId } from '../account/samplePeople';
import { createBackend } from '../app';
import { addDays } from '../life';
import { Store } from '../store/store';
import { signIn } from '../testing';
import { newRecordId, WrittenRecords } from '../written';
import type { Goal } from './goals';

/**
 * Midnight to midnight in New York, across a clock change: 169 hours in autumn and 167 in spring.
 * `spanOf` tolerates one hour, so both still count as weeks.
 */
const autumn = ['2026-10-26T04:00:00Z', '2026-11-02T05:00:00Z'];
const spring = ['2026-03-02T05:00:00Z', '2026-03-09T04:00:00Z'];

// At -8, the autumn week starts on Sunday 25 October at 20:00, but its middle, Thursday 29 October
// at 08:30, leads back to Monday the 26th.
test.each([
  ['in the same place once summer time has ended', -5, autumn, '2026-10-26'],
  ['in the same place once it has begun', -4, spring, '2026-03-02'],
  ['three hours to the west', -8, autumn, '2026-10-26'],
  ['far in the west', -10, spring, '2026-03-02'],
  ['far in the east', 12, autumn, '2026-10-26'],
] as const)(
  'a goal that was set in New York counts Monday to Sunday when it is read %s',
  async (_, zone, span, monday) => {
    const [start_time = '', end_time = ''] = span;
    const store = new Store();
    // Some goals are stored under the Sunday before their week.
    const filed = addDays(monday, -1);
    const goal = {
      id: newRecordId(filed),
      goal_type: 'steps',
      metadata: { goal_value: 70_000 },
      start_time,
      end_time,
    } as Goal;
    // Written straight to the store, because the create route would file the goal under its
    // Monday.
    new WrittenRecords(store).add({ id: sampleId('maya') }, 'goal', filed, goal);
    // 40 hours after the end, the week is over in all tested zones, so progress, which stops at
    // today, covers all seven days.
    const maya = await signIn(
      'maya',
      createBackend(() => Date.parse(end_time) + 40 * 3_600_000, store),
    );
    await maya.post('v1/account/timezone/', { offset: zone });

    const days = `v1/data/user/${maya.id}/days`;
    const on = async (day: string) =>
      (await maya.get(`${days}/${day}/${day}/goals/`)).goals.find(({ id }: Goal) => id === goal.id);
    const sunday = addDays(monday, 6);
    const { steps } = await maya.get(`${days}/${monday}/${sunday}/steps/`);
    const walked = steps.reduce((sum: number, day: { steps: number }) => sum + day.steps, 0);
    // With no steps at all, a goal that counted the wrong days could pass too.
    expect(walked).toBeGreaterThan(0);
    for (const day of [monday, sunday]) expect(await on(day)).toMatchObject({ goal_progress: { steps: walked } });
    for (const day of [filed, addDays(sunday, 1)]) expect(await on(day)).toBeUndefined();
    // The id contains the Sunday, so the route finds the goal only by searching the next day as
    // well.
    expect(await maya.delete(`v1/goal/delete/${goal.id}/`)).toEqual({ status: 'ok' });
  },
);

test('a weight in kilograms with two decimals does not reach a lower goal by being rounded', async () => {
  const noah = await signIn(
    'noah',
    createBackend(() => Date.parse('2026-11-04T17:00:00Z')),
  );
  const pounds = 80.67 * 2.20462;
  await noah.post(`v1/data/user/${noah.id}/create/weight/`, { time: '2026-11-04T12:00:00Z', value: pounds });
  const [start_time, end_time] = ['2026-11-02T05:00:00Z', '2026-11-09T05:00:00Z'];
  const values = { start_value: pounds, goal_value: pounds - 0.25 };
  const { goal } = await noah.post('v1/goal/create/', { goal_type: 'weight', ...values, start_time, end_time });
  // 177.8467 pounds give 80.67 kg, shown as 80.7. Rounded to 177.8 pounds, they would give 80.649
  // and show as 80.6, just like the goal.
  expect((goal.goal_progress.weight * 0.453592).toFixed(1)).toBe('80.7');
});
