/*
 * Checks the company feature from the request to what the store returns. Most tests set the
 * answers of a fake back end by address, call an action creator, wait until everything has settled
 * and then read `CompanyStore`. The tests of workouts mostly dispatch the action themselves or
 * call the helper directly. All tests share one store, so it is emptied before each of them.
 */
import { parseDateTime } from '@/core/time';
import { UserStore } from '@/core/user/UserStore';
import { answerWith, offline, refusedResponse, settled } from '@/testing/backend';
import { CompanyActionCreators } from './CompanyActionCreators';
import { CompanyActions } from './CompanyActions';
import { CompanyHelpers } from './CompanyHelpers';
import { CompanyStore } from './CompanyStore';
import type { CompanyWorkout } from './records';

const ids = (records: readonly { id?: string }[]) => records.map(({ id }) => id);
const at = (clock: string) => parseDateTime(`2024-06-10T${clock}:00-04:00`) ?? undefined;
const DAY = '2024-06-10';

// Logging out resets the store's state, and the empty set of answers replaces those of the
// previous test.
beforeEach(() => {
  CompanyActions.receiveUserLogout();
  answerWith({});
});

test('the first company is the viewer’s, and a failed request does not remove it', async () => {
  // The order counts: the first answer fills the store, and neither the empty list nor the lost
  // connection may change it.
  for (const answer of [{ companies: [{ id: 'c', owner_id: 'ann' }, { id: 'd' }] }, { companies: [] }, offline]) {
    answerWith({ 'company/get/': answer });
    // Forced, because this answer may otherwise be kept for hours and the later ones would not be
    // asked for.
    CompanyActionCreators.fetchCompany(true);
    await settled();
    expect(CompanyStore.getCompany()).toEqual({ id: 'c', ownerId: 'ann' });
  }
  const company = CompanyStore.getCompany();
  expect([{ id: 'ann' }, { id: 'bob' }, {}].map((user) => CompanyHelpers.isOwner(company, user))).toEqual([
    true,
    false,
    false,
  ]);
  // Both ids are undefined here and thus equal. Without the check that they exist, anybody would
  // own a company without an owner.
  expect(CompanyHelpers.isOwner({}, {})).toBe(false);
});

// The last column counts the requests still open: three arrive, and one that is accepted or
// rejected leaves two.
test.each([
  ['accept', { status: 'ok' }, 'accepted', 2],
  ['reject', { status: 'ok' }, 'rejected', 2],
  ['accept', refusedResponse(), undefined, 3],
  ['reject', refusedResponse(), undefined, 3],
  ['accept', offline, undefined, 3],
] as const)('a request to join: %s, answered with %j', async (verb, answer, status, open) => {
  const requests = answerWith({
    'company/user/request/list/': { invites: [{ id: '1' }, { id: '2' }, { id: '3' }] },
    [`company/request/${verb}/`]: answer,
  });
  CompanyActionCreators.fetchRequests();
  await settled();
  CompanyActionCreators[`${verb}Request`]('2');
  await settled();
  // The first recorded request fetched the list, so the post is the second.
  expect(requests[1]?.body).toEqual({ id: '2' });
  expect(CompanyStore.getRequests()[1]?.status).toBe(status);
  expect(CompanyStore.getRequestsCount()).toBe(open);
  answerWith({ 'company/user/request/list/': offline });
  CompanyActionCreators.fetchRequests();
  await settled();
  // Closed requests stay in the list and only drop out of the count. A failed fetch removes none
  // either.
  expect(CompanyStore.getRequests()).toHaveLength(3);
});

describe('steps', () => {
  type Steps = [id: string, steps: number, date?: string, service?: string];
  const receive = async (...days: Steps[]) => {
    // Each tuple becomes a member entry of its own, so one person can occur several times in a
    // response.
    const members = days.map(([id, steps, date = DAY, service = 'fitbit']) => ({
      id,
      steps: [{ date, steps, service }],
    }));
    answerWith({ 'company/c/days/a/b/steps/': { steps: members } });
    CompanyActionCreators.fetchStepsByDays('c', 'a', 'b');
    await settled();
  };

  test('the highest count of a day stays, and of equal ones the last', async () => {
    await receive(['ann', 8000]);
    // Counts from earlier responses stay in the store: 8000 is more than 7500, so the first
    // service remains. The next response has 8000 as well, which is not less, and therefore
    // replaces it.
    await receive(['ann', 7500, DAY, 'garmin']);
    expect(CompanyStore.getStepsByDay('ann', DAY)).toMatchObject({ count: 8000, service: 'fitbit' });
    await receive(['ann', 8000, DAY, 'apple']);
    expect(CompanyStore.getStepsByDay('ann', DAY)).toMatchObject({ count: 8000, service: 'apple' });
    expect(CompanyStore.getStepsByDay('ann', '2024-06-09')).toEqual({});
  });

  test('members are ranked once they are known, and the highest count of the fetched days is found', async () => {
    expect(CompanyStore.getStepsMvp()).toEqual({ count: 0 });
    // More than anything that follows, but from an earlier response. The best count starts anew
    // with each response, so these 20,000 steps must not win.
    await receive(['bob', 20_000, '2024-06-03']);
    const today: Steps[] = Object.entries({ ann: 5000, bob: 5000, cy: 9000, dee: 0, stranger: 100 });
    // Ann's 9000 steps on the day before arrive after Cy's 9000. An equal count does not replace
    // the best one, so Cy stays ahead.
    await receive(...today, ['ann', 9000, '2024-06-09']);
    // The ranking goes through the list of members, which has not been fetched yet. The best count
    // is known already, but not whose name belongs to it.
    expect([CompanyStore.getLeaderboard(DAY), CompanyStore.getStepsMvp().person]).toEqual([[], undefined]);

    const members = [{ id: 'ann', name: 'Ann' }, { id: 'bob' }, { id: 'cy' }, { id: 'dee' }, { id: 'eve' }];
    for (const answer of [{ members }, { members: [] }, offline]) {
      answerWith({ 'company/roster/c/': answer });
      CompanyActionCreators.fetchMembers('c');
      await settled();
    }
    // Ann and Bob both have 5000, and Bob comes first because he is later in the list. Dee has no
    // steps that day, Eve has no record, and the stranger is not a member.
    expect(CompanyStore.getLeaderboard(DAY).map(({ person }) => person.id)).toEqual(['cy', 'bob', 'ann']);
    expect(CompanyStore.getStepsMvp()).toMatchObject({ count: 9000, date: DAY, person: { id: 'cy' } });
    expect(UserStore.getUserinfo().ann).toMatchObject({ name: 'Ann', company: true });
  });
});

describe('workouts', () => {
  const workout = (id: string, start: string, end: string, userId = 'ann'): CompanyWorkout => ({
    id,
    userId,
    startTime: at(start),
    endTime: at(end),
  });
  // Adds a member without id or workouts to every response, which must do no harm.
  const receive = (...members: [userId: string, ...CompanyWorkout[]][]) =>
    CompanyActions.receiveCompanyWorkoutMembers({
      members: [...members.map(([userId, ...workouts]) => ({ userId, workouts })), {}],
    });

  test('overlapping workouts of a member are listed once, the one that ended last first', () => {
    // The second workout starts at the very minute when the first one ends, which counts as an
    // overlap.
    const early = [workout('a', '10:00', '11:00'), workout('touches', '11:00', '11:30')];
    receive(['ann', ...early]);
    // The first workout remains here, though `dedupeActivities` alone would keep the later one:
    // the store has already marked "touches" as a duplicate before it looks for the member with
    // the most.
    expect(CompanyStore.getWorkoutsMvp()).toMatchObject({ userId: 'ann', workouts: [{ id: 'a' }] });
    receive(
      ['ann', ...early],
      ['ann', workout('a', '15:00', '16:00'), workout('covers', '09:00', '12:00'), workout('b', '11:01', '11:30')],
      ['bob', workout('c', '10:00', '11:30', 'bob')],
    );
    // The second "a" is skipped because its id is known, and "covers" overlaps the first "a". "b"
    // starts a minute after "a" ends, so it stays: "covers" was not kept and hides nothing. Bob's
    // workout is compared with his own only.
    expect(ids(CompanyStore.getWorkouts())).toEqual(['c', 'b', 'a']);
  });

  test('the member with the most workouts is found, the first of equal ones', () => {
    receive(
      ['ann', workout('a', '08:00', '09:00'), workout('b', '10:00', '11:00')],
      ['bob', workout('c', '08:00', '09:00', 'bob'), workout('d', '10:00', '11:00', 'bob')],
    );
    // The members arrive after the workouts. That works because the person is looked up when the
    // result is read.
    CompanyActions.receiveCompanyMembers({ members: [{ id: 'ann' }, { id: 'bob' }] });
    expect(CompanyStore.getWorkoutsMvp()).toMatchObject({
      person: { id: 'ann' },
      workouts: [{ id: 'a' }, { id: 'b' }],
    });
    CompanyActions.receiveUserLogout();
    // `toEqual` ignores fields that are undefined, here `userId` and `person`.
    expect(CompanyStore.getWorkoutsMvp()).toEqual({ workouts: [] });
  });

  // The times are those of "b", while "a" lasts from 10:00 to 11:00. Of two that overlap the later
  // in the list stays, even if it is the shorter one.
  test.each([
    ['two that touch', '11:00', '11:30', ['b']],
    ['two apart', '11:01', '11:30', ['a', 'b']],
    ['one inside the other', '10:30', '10:40', ['b']],
  ])('of %s, only workouts that do not overlap remain', (_, start, end, left) => {
    const both = [workout('a', '10:00', '11:00'), workout('b', start, end)];
    expect(ids(CompanyHelpers.dedupeActivities(both))).toEqual(left);
  });
  // "a" is covered by "b", and "b" by "c". "a" does not return when "b" is dropped, though it
  // ended at 11:00, long before "c" began at 11:50.
  test('of a chain of overlapping workouts the last remains', () => {
    const chain = [workout('a', '10:00', '11:00'), workout('b', '10:50', '12:00'), workout('c', '11:50', '13:00')];
    expect(ids(CompanyHelpers.dedupeActivities(chain))).toEqual(['c']);
  });
});

test('shared reports are listed once, newest first', async () => {
  const stat = (id: string | null, hour: string) => ({ id, created_time: `2024-06-10T${hour}:00:00Z` });
  // The second "a" is ignored. If it replaced the first, its time of 14:00 would put it ahead of
  // "b". The report without an id is left out.
  answerWith({
    'company/c/days/a/b/stats/': { stats: [stat('a', '10'), stat('b', '12'), stat('a', '14'), stat(null, '15')] },
  });
  CompanyActionCreators.fetchStatsByDays('c', 'a', 'b');
  await settled();
  expect(ids(CompanyStore.getStats())).toEqual(['b', 'a']);
});

test('deleted workouts and withdrawn reports disappear with the next response, but not after a failed request', async () => {
  const shown = async (workouts: object, stats: object) => {
    answerWith({ 'company/c/days/a/b/workouts/': workouts, 'company/c/days/a/b/stats/': stats });
    CompanyActionCreators.fetchWorkoutsByDays('c', 'a', 'b');
    CompanyActionCreators.fetchStatsByDays('c', 'a', 'b');
    await settled();
    // The three lists are ordered differently: workouts by latest end, those of the best member as
    // received, and reports by newest first.
    return [CompanyStore.getWorkouts(), CompanyStore.getWorkoutsMvp().workouts, CompanyStore.getStats()].map(ids);
  };
  // The hour serves as both id and start. Without an end, a workout is sorted by its start.
  const workoutsAt = (...hours: string[]) => ({
    members: [{ user_id: 'ann', workouts: hours.map((id) => ({ id, start_time: `2024-06-10T${id}:00:00Z` })) }],
  });
  // These reports have no time, so they all count as equally old. The one that arrived last is
  // then listed first.
  const reports = (...all: string[]) => ({ stats: all.map((id) => ({ id })) });
  expect(await shown(workoutsAt('08', '09'), reports('x', 'y'))).toEqual([
    ['09', '08'],
    ['08', '09'],
    ['y', 'x'],
  ]);
  expect(await shown(workoutsAt('08'), reports('x'))).toEqual([['08'], ['08'], ['x']]);
  // A lost or refused answer must not be mistaken for an empty one, which clears the lists in the
  // next step.
  for (const lost of [offline, refusedResponse()]) expect(await shown(lost, lost)).toEqual([['08'], ['08'], ['x']]);
  expect(await shown(workoutsAt(), reports())).toEqual([[], [], []]);
});
