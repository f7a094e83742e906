/** @jest-environment node */
import { createBackend } from '../app';
import { type ResponseBody, signIn, signInAll, testUser } from '../testing';

/**
 * Both users sign in to the same backend, so each sees what the other one does. A fresh backend
 * for each call keeps one test's friendships out of the next.
 */
async function two() {
  const backend = createBackend();
  return { maya: await signIn('maya', backend), noah: await signIn('noah', backend) };
}

test('a friend request has to be accepted, and then both see each other’s days', async () => {
  const { maya, noah } = await two();
  // Reading these records stands for reading Maya's days. The same request is refused, allowed and
  // refused again as the friendship changes.
  const steps = `v1/data/user/${maya.id}/latest/gyms/`;
  const [request, friendship] = ['requests', 'confirmed'].map((kind) => `v1/account/friends/${kind}/`);
  // Noah has not asked yet, so there is nothing for Maya to confirm. Without this check, a
  // friendship could be made by one side alone.
  expect(await maya.post(`${friendship}${noah.id}/`)).toMatchObject({ status: 'not-ok' });
  expect(await noah.post(`${request}${maya.id}/`)).toEqual({ status: 'ok' });
  expect(await noah.get(`${request}${maya.id}/`)).toEqual({ status: true });
  expect((await maya.get(request ?? '')).friend_requests).toContainEqual(expect.objectContaining({ id: noah.id }));
  // An open request gives no access. Only the confirmation by Maya does.
  expect(await noah.get(steps)).toMatchObject({ status: 'not-ok' });

  await maya.post(`${friendship}${noah.id}/`);
  expect(await noah.get(`${friendship}${maya.id}/`)).toEqual({ status: true });
  // `toMatchObject` also compares the length of an array, so Maya is Noah's only friend here.
  expect((await noah.get(`v1/account/friends/${noah.id}/`)).friends).toMatchObject([{ id: maya.id }]);
  expect(await noah.get(steps)).toMatchObject({ status: 'ok' });

  // Noah ends a friendship that Maya confirmed: either side can do so, and access stops at once.
  await noah.delete(`${friendship}${maya.id}/`);
  expect(await noah.get(steps)).toMatchObject({ status: 'not-ok' });
});

test('a friend’s days can be read, but not written, and without what the friend hides', async () => {
  const backend = createBackend();
  const [maya, theo] = [await signIn('maya', backend), await signIn('theo', backend)];
  const visits = () => theo.get('maya/ai/days/2026-01-01/2030-01-01/visits/');
  // This has to come first. It proves that there are visits to read, so the refusal below can only
  // come from the setting.
  expect((await visits()).visits).not.toEqual([]);
  await maya.post('v1/account/vault/', { configuration: { hide_visit: true } });
  expect(await visits()).toMatchObject({ status: 'not-ok' });
  const weight = { time: 1_800_000_000, value: 150 };
  // Theo is still a friend of Maya, so this refusal is about writing to another person's records.
  expect(await theo.post(`v1/data/user/${maya.id}/create/weight/`, weight)).toMatchObject({ status: 'not-ok' });
});

test('the step boards list friends, and strangers with public profiles', async () => {
  const { maya, noah } = await two();
  const friends = (await maya.get(`v1/account/friends/annotated/${maya.id}/new/`)).friends;
  const strangers = (await noah.get('v1/account/steps/timezone/annotated/')).friends;
  for (const board of [friends, strangers])
    for (const row of board) expect(row).toMatchObject({ id: expect.any(String), name: expect.any(String) });
  // A board for friends covers 30 days, but days without a step count are left out of a row. So
  // the test asks for more than 20 entries, not for exactly 30.
  expect(friends.every(({ steps }: ResponseBody) => steps.length > 20)).toBe(true);
  expect(strangers.length).toBeGreaterThan(5);
});

test('an accepted challenge starts one competition, which ends with the friendship', async () => {
  const backend = createBackend(() => Date.parse('2026-11-04T17:00:00Z'));
  const [maya, jonas] = await signInAll(backend, 'maya', 'jonas');
  const competitions = async () => (await maya.get(`v1/data/user/${maya.id}/competitions/`)).competitions;
  // The sample data already contain competitions. They are kept here to tell the new one apart,
  // and to compare with the list at the end.
  const before = await competitions();
  // Jonas has already challenged Maya, so each has now challenged the other.
  expect(await maya.post('v1/challenge/invite/send/', { challengee_id: jonas.id })).toEqual({ status: 'ok' });
  const [invitation] = (await maya.get('v1/challenge/pending/')).pending_challenges;
  // The second request repeats the first, as after a lost response.
  for (let i = 0; i < 2; i++)
    expect(await maya.post('v1/challenge/invite/accept/', { id: invitation.id })).toEqual({ status: 'ok' });
  // Accepting one challenge also closes the one that Maya sent in the other direction.
  expect((await jonas.get('v1/challenge/pending/')).pending_challenges).toEqual([]);
  // Jonas moves to a time zone in which days begin before Maya's.
  await jonas.post('v1/account/timezone/', { offset: 9 });
  // New competitions come after the earlier ones. If the repeated request had started a second
  // competition, two entries would be left here and the comparison of lengths below would fail.
  const started = (await competitions()).slice(before.length);
  // Seven days in Maya's time zone. `end_time` is the last second of the seventh day.
  const week = { start_time: '2026-11-04T05:00:00Z', end_time: '2026-11-11T04:59:59Z' };
  // Jonas is `user_id_one` because the accepted invitation was his. His move to another time zone
  // does not shift the week.
  expect(started).toMatchObject([{ user_id_one: jonas.id, user_id_two: maya.id, ...week }]);

  // While the two compete, neither a second challenge nor a second competition can be opened
  // between them.
  expect(await maya.post('v1/challenge/invite/send/', { challengee_id: jonas.id })).toMatchObject({ status: 'not-ok' });
  const details = () => maya.get(`jonas/competition/${started[0].id}/`);
  expect((await details()).challenge.fields.map(({ field }: ResponseBody) => field)).toContain('steps');
  // Ending the friendship removes the running competition from Maya's list and closes its details,
  // while the earlier competitions stay as they were.
  await maya.delete(`v1/account/friends/confirmed/${jonas.id}/`);
  expect(await details()).toMatchObject({ status: 'not-ok' });
  expect(await competitions()).toEqual(before);
});

test('a challenge has no winner until the last day is over in both time zones', async () => {
  // The backend reads this variable through a function, so each assignment below moves its clock
  // without a new sign-in.
  let time = Date.parse('2026-11-04T17:00:00Z');
  const [maya, jonas] = await signInAll(
    createBackend(() => time),
    'maya',
    'jonas',
  );
  const [invitation] = (await maya.get('v1/challenge/pending/')).pending_challenges;
  await maya.post('v1/challenge/invite/accept/', { id: invitation.id });
  await jonas.post('v1/account/timezone/', { offset: 9 });
  const winner = async () => (await jonas.get(`v1/data/user/${jonas.id}/competitions/`)).competitions[0].winner;
  // For Jonas, nine hours ahead of UTC, it is 03:00 on 11 November, and his seventh day is over.
  // For Maya, five hours behind, it is 13:00 on 10 November, so she can still earn points.
  time = Date.parse('2026-11-10T18:00:00Z');
  expect(await winner()).toBeUndefined();
  // Now it is 01:00 on 11 November for Maya too. The test accepts either winner, because the
  // scores come from generated days.
  time = Date.parse('2026-11-11T06:00:00Z');
  expect([maya.id, jonas.id]).toContain(await winner());
});

test('nobody wins a challenge without points, and both win after a tie', async () => {
  let time = Date.parse('2026-11-04T17:00:00Z');
  const backend = createBackend(() => time);
  const noah = await signIn('noah', backend);
  const password = 'correct horse battery';
  const form = { username: 'ada', email: 'ada@example.com', password1: password, password2: password, timezone: -5 };
  const body = JSON.stringify(form);
  // Ada is a new account without any sample days, so her score starts at zero. The answer to the
  // sign-up is what signs her in here.
  const ada = testUser(await (await backend.request('/v1/user/create/', { method: 'POST', body })).json(), backend);
  await noah.post(`v1/account/friends/requests/${ada.id}/`);
  await ada.post(`v1/account/friends/confirmed/${noah.id}/`);
  await noah.post('v1/challenge/invite/send/', { challengee_id: ada.id });
  const [{ id }] = (await ada.get('v1/challenge/pending/')).pending_challenges;
  await ada.post('v1/challenge/invite/accept/', { id });
  // Nine days later, the seven days of the challenge are over in both time zones.
  time += 9 * 86_400_000;
  const winners = () =>
    Promise.all(
      [noah, ada].map(async (one) => (await one.get(`v1/data/user/${one.id}/competitions/`)).competitions[0].winner),
    );
  // Equal scores of zero are not a tie that both win. The same list has a winner further down,
  // once both have points.
  expect(await winners()).toEqual([undefined, undefined]);
  // The sessions lie on the second day of the challenge. Each lasts 480 seconds, and at 60 seconds
  // a point both users earn 8 points. They are added after the end, so the winner has to be
  // computed anew from the records.
  const start_time = Date.parse('2026-11-05T18:00:00Z') / 1000;
  for (const one of [noah, ada])
    await one.post(`v1/data/user/${one.id}/create/mindfulsession/`, { start_time, end_time: start_time + 480 });
  // After a tie, each user's own list names that user as the winner.
  expect(await winners()).toEqual([noah.id, ada.id]);
});

test('a day without data changes neither the average nor the improvement bonus of a challenge', async () => {
  const [maya] = await signInAll(
    createBackend(() => Date.parse('2026-11-04T17:00:00Z')),
    'maya',
  );
  const [{ id }] = (await maya.get(`v1/data/user/${maya.id}/competitions/`)).competitions;
  // The fields come in the order of the scoring rules, so the first two are steps and sleep.
  const [steps, sleep] = (await maya.get(`theo/competition/${id}/`)).challenge.fields.map(({ a }: ResponseBody) => a);
  // An entry for steps has `steps`, and the other fields have `duration`. With `??`, a measured
  // amount of 0 stays 0 instead of falling through to the other member.
  const past = ({ days }: ResponseBody) =>
    days.slice(0, 3).map(({ steps, duration }: ResponseBody) => steps ?? duration);
  // The average covers the two measured days: (10,159 + 12,006) / 2 = 11,082.5, rounded to 11,083.
  // With the empty day it would be 7,388. The sleep of 25,580 seconds earns 7 points and that of
  // 26,402 seconds earns 8, hence the bonus of 5.
  expect([steps, sleep].map((side) => [past(side), side.average, side.improvement_bonus])).toEqual([
    // Steps earn at most ten points a day. Both days with steps earned ten, so there is no bonus for improvement.
    [[0, 10_159, 12_006], 11_083, 0],
    [[0, 25_580, 26_402], 25_991, 5],
  ]);
});

test('if both accept each other’s challenge, they are in one competition', async () => {
  const backend = createBackend(() => Date.parse('2026-11-04T17:00:00Z'));
  const [maya, jonas] = await signInAll(backend, 'maya', 'jonas');
  await maya.post('v1/challenge/invite/send/', { challengee_id: jonas.id });
  // Both lists have to be read before anyone accepts, since the first acceptance empties them.
  // `hers` is the challenge that Maya received, and `his` the one that Jonas received.
  const [[hers], [his]] = await Promise.all(
    [maya, jonas].map(async (one) => (await one.get('v1/challenge/pending/')).pending_challenges),
  );
  expect(await maya.post('v1/challenge/invite/accept/', { id: hers.id })).toEqual({ status: 'ok' });
  expect(await jonas.post('v1/challenge/invite/accept/', { id: his.id })).toEqual({ status: 'ok' });
  // Accepting again is harmless, but a challenge that has led to a competition can no longer be
  // rejected.
  expect(await jonas.post('v1/challenge/invite/reject/', { id: his.id })).toMatchObject({ code: 'gone' });
  const { competitions } = await jonas.get(`v1/data/user/${jonas.id}/competitions/`);
  expect(competitions).toHaveLength(1);
  // Maya's app still has the former username of Jonas.
  await jonas.post('v1/account/username/', { username: 'jo' });
  // The path still has the old name, yet it has to lead to Jonas.
  expect(await maya.get(`jonas/competition/${competitions[0].id}/`)).toMatchObject({
    challenge: { user_id_one: jonas.id },
  });
});

test('an earlier challenge can’t be accepted once the friendship has ended, and past wins remain', async () => {
  const backend = createBackend(() => Date.parse('2026-11-04T17:00:00Z'));
  const [maya, jonas, amara] = await signInAll(backend, 'maya', 'jonas', 'amara');
  const [invitation] = (await maya.get('v1/challenge/pending/')).pending_challenges;
  // A running competition has no `winner`, so this keeps just the finished ones.
  const finished = async () =>
    (await maya.get(`v1/data/user/${maya.id}/competitions/`)).competitions.filter(({ winner }: ResponseBody) => winner);
  const [won] = await finished();
  for (const friend of [jonas, amara]) await friend.delete(`v1/account/friends/confirmed/${maya.id}/`);
  expect(await maya.post('v1/challenge/invite/accept/', { id: invitation.id })).toMatchObject({ status: 'not-ok' });
  // The result outlives the friendship, unlike a running competition, which ends with it.
  expect(await finished()).toEqual([won]);
  // Only friends can see the days from which the result was computed.
  expect(await maya.get(`amara/competition/${won.id}/`)).toMatchObject({ status: 'not-ok' });
});

test('only the challenged person can accept a challenge', async () => {
  const [maya, theo] = await signInAll(createBackend(), 'maya', 'theo');
  const pending = async () => (await maya.get('v1/challenge/pending/')).pending_challenges;
  const [{ id }] = await pending();
  expect(await theo.post('v1/challenge/invite/accept/', { id })).toMatchObject({ status: 'not-ok' });
  // The refused attempt must not use up the challenge: Maya can still answer it.
  expect(await pending()).toContainEqual(expect.objectContaining({ id }));
});

test('points buy rewards until they are used up', async () => {
  const { maya } = await two();
  const { points } = await maya.get('v1/data/user/points/');
  expect(await maya.post('v1/data/user/redeem/', { item_name: 'free_month' })).toEqual({ status: 'ok' });
  // The balance falls by exactly the price. What is left is far below the 1000 points for the
  // watch.
  expect(await maya.get('v1/data/user/points/')).toMatchObject({ points: points - 95 });
  expect(await maya.post('v1/data/user/redeem/', { item_name: 'watch' })).toMatchObject({ status: 'not-ok' });
  // The refused watch has left no redemption behind.
  expect((await maya.get('v1/data/user/redemptions/')).redemptions).toMatchObject([{ item_name: 'free_month' }]);
  // The first request succeeds and the second is refused, although enough points would be left for
  // it: each reward can be had once.
  for (const status of ['ok', 'not-ok'])
    expect(await maya.post('v1/data/user/redeem/', { item_name: 'app_icon_1' })).toMatchObject({ status });
});
