/*
 * Writes records through the app's own calls to a local back end, empties the stores as a restart
 * would, fetches again and checks what comes back. A table describes one kind of record per entry,
 * and a parametrized test takes each entry through writing, reloading and, where the entry allows
 * it, deletion. A second test follows a single visit through naming, removal of the name and
 * deletion. Both rely on the person signed in before each test and on a day fixed at load time,
 * and both let requests settle before a restart.
 */
import { ApiClient, path } from '@/core/api';
import type { Person } from '@/testing/dataRequests';
import { askLocalBackend, fullAndShortDay, requestsSettled, restartBackend, signInAs } from '@/testing/localBackend';
import { GoalActionCreators } from './goals/GoalActionCreators';
import { GoalActions } from './goals/GoalActions';
import { GoalStore } from './goals/GoalStore';
import { InsightActionCreators } from './insights/InsightActionCreators';
import { InsightActions } from './insights/InsightActions';
import { InsightStore } from './insights/InsightStore';
import { MoodActionCreators } from './mood/MoodActionCreators';
import { MoodActions } from './mood/MoodActions';
import { MoodStore } from './mood/MoodStore';
import { PlacesActionCreators } from './places/PlacesActionCreators';
import { PlacesActions } from './places/PlacesActions';
import { PlacesStore } from './places/PlacesStore';
import type { Visit } from './places/records';
import { StatActionCreators } from './stats/StatActionCreators';
import { TarrowActionCreators } from './tarrow/TarrowActionCreators';
import { TarrowActions } from './tarrow/TarrowActions';
import { TarrowStore } from './tarrow/TarrowStore';
import { TextUtils } from './text/TextUtils';
import { type DateTime, now, parseDay } from './time';
import { UserStore } from './user/UserStore';

/**
 * Taken once at load. The mood and message entries read from about this moment up to a new
 * `now()`, because they send no time of their own.
 */
const present = now();
const today = present.dayKey();
const { full: day } = fullAndShortDay(today);
/**
 * Twelve hours from the start of the day keeps the records clear of both its ends, so a session
 * ending 77 seconds later still belongs to the same day.
 */
const noon = (parseDay(day) as DateTime).add(12, 'hours');

/**
 * Set again before each test. The functions in the table below read it when they are called, so
 * the table can be built before anyone has signed in.
 */
let me: Person;
beforeEach(async () => {
  askLocalBackend();
  await signInAs('sample@example.com');
  me = UserStore.getViewer() as Person;
});

/** Simulates a restart of the app and its back end: the stores are empty, but cached responses are still there. */
function restart(): void {
  restartBackend();
  // The logout action is what empties each store. A store whose actions are not listed keeps its
  // records, and a test on it could pass without a real reload.
  for (const actions of [TarrowActions, MoodActions, GoalActions, InsightActions, PlacesActions])
    actions.receiveUserLogout();
}

interface Writing {
  /**
   * The test awaits the result, so this may return a promise or a plain value.
   */
  write: () => unknown;
  /** The request with which a screen loads the record. */
  fetch: (force: boolean) => unknown;
  /**
   * Returns whatever the store holds for the period, not just the new record, and has to query the
   * store on each call because the restarts empty it.
   */
  read: () => { id?: string }[];
  /** Fields by which the new record is recognized. */
  shows: object;
  /**
   * Entries without it end after the first reload check.
   */
  remove?: (id: string) => unknown;
}

/** Sends a request that has no action creator, because screens send it themselves. */
const create = (kind: string, body: object) =>
  ApiClient.postJson(path`data/user/${me.id}/create/${kind}`, null, { time: noon.unix(), ...body });
const fetchDay = (force: boolean) => TarrowActionCreators.fetchTarrowDataByDay(me.id, day, force);

const WRITINGS: Record<string, Writing> = {
  'a weight': {
    // The number is sent as `value` and expected back as `pounds`.
    write: () => create('weight', { value: 141.5 }),
    fetch: fetchDay,
    read: () => TarrowStore.getWeightsByDay(me.id, day),
    shows: { pounds: 141.5 },
    remove: (id) => TarrowActionCreators.deleteWeight(me.id, id),
  },
  'a meal': {
    write: () => StatActionCreators.uploadFoodImage('', '', 'lunch', day, 'Borscht', '', noon.toUtcText(), ''),
    fetch: fetchDay,
    read: () => TarrowStore.getFoodByDay(me.id, day).food ?? [],
    shows: { caption: 'Borscht' },
    remove: (id) => TarrowActionCreators.deleteFood(me.id, id),
  },
  'a meditation': {
    // No duration is sent: the expected 77 has to come from the difference between the two times.
    write: () => create('mindfulsession', { start_time: noon.unix(), end_time: noon.unix() + 77, source: 'stream' }),
    fetch: fetchDay,
    read: () => TarrowStore.getMindfulnessByDay(me.id, day).items ?? [],
    shows: { source: 'stream', duration: 77 },
    remove: (id) => TarrowActionCreators.deleteMeditation(me.id, id),
  },
  'a goal': {
    write: () => {
      const week = { start_time: noon.toUtcText(), end_time: noon.add(7, 'days').toUtcText() };
      const goal = { ...week, slug: 'steps_easy', public: true, goal_type: 'steps' as const, goal_value: 70_123 };
      return GoalActionCreators.createGoalForUser({ ...goal, userId: me.id }, me.id);
    },
    fetch: (force) => GoalActionCreators.fetchGoalsForUser(me.id, day, day, force),
    // One hour after the goal starts, so well inside its span of seven days.
    read: () => GoalStore.getGoalsOnDate(noon.add(1, 'hour')),
    shows: { slug: 'steps_easy', metadata: { goalValue: 70_123 } },
    remove: (id) => GoalActionCreators.deleteGoal(id),
  },
  'a mood': {
    write: () =>
      ApiClient.postJson('create/mood', null, { results: { Late: { value: true, v: 1, timeToDecide: 77 } } }),
    fetch: (force) => MoodActionCreators.fetchMoodsForDays(me.id, today, today, force),
    // One mood holds several results, so they are flattened and a single result is matched. The
    // object sent under the key `Late` is expected back as an entry with `trait` 'Late' and the
    // text 'true' instead of the boolean.
    read: () => MoodStore.getMoodForDaysBetween(present.subtract(2, 'hours'), now()).flatMap(({ results }) => results),
    shows: { trait: 'Late', value: 'true', timeToDecide: 77 },
  },
  'a message': {
    write: () => InsightActionCreators.sendMessage(me.id, 'Borscht again', 'message'),
    fetch: (force) => InsightActionCreators.fetchXFeedItems(me.id, today, today, force),
    read: () => InsightStore.getAllFeedItems(me.id, TextUtils.getDayRange(present, now())),
    shows: { message: 'Borscht again' },
  },
};

test.each(Object.entries(WRITINGS))(
  '%s is still there after a restart, and stays deleted after a deletion',
  async (_, writing) => {
    const { write, fetch, read, shows, remove } = writing;
    await write();
    // The write may have started requests that it does not return. They must end first, or the
    // restart could come before the record is stored.
    await requestsSettled();
    restart();
    await fetch(true);
    await requestsSettled();
    // Filtering tolerates other records in the same period, while the length check fails both for
    // a lost record and for a duplicate.
    const written = read().filter((record) => expect.objectContaining(shows).asymmetricMatch(record));
    expect(written).toHaveLength(1);

    if (!remove) return;
    const id = written[0]?.id ?? '';
    const ids = () => read().map((record) => record.id);
    // Deliberately not awaited: the next line requires the record to leave the store at once,
    // before the back end has answered.
    remove(id);
    expect(ids()).not.toContain(id);
    await requestsSettled();
    restart();
    // Not forced, unlike the first load, so a response cached before the deletion may be used
    // here. The deleted record must not return that way either.
    await fetch(false);
    await requestsSettled();
    expect(ids()).not.toContain(id);
  },
);

test('a restart neither removes the name that the user has given to a visit, nor restores a removed name or a deleted visit', async () => {
  const fetch = async () => {
    restart();
    PlacesActionCreators.fetchSmartVisitsByDays(me.id, me.username, day, day);
    await requestsSettled();
  };
  await fetch();
  // Any visit of the day will do, so the first is taken. Only its id is kept, since the record
  // itself goes with the next restart.
  const [{ id } = { id: '' }] = PlacesStore.getVisitsByDay(me.id, day);
  const visit = () => PlacesStore.getVisitById(id) as Visit;

  PlacesActionCreators.identifyGVisit(me.id, visit(), { name: 'Rosa’s kitchen', source: 'user' });
  expect(visit().name).toBe('Rosa’s kitchen');
  await requestsSettled();
  await fetch();
  expect(visit().name).toBe('Rosa’s kitchen');

  PlacesActionCreators.forgetIdentification(me.id, visit());
  await requestsSettled();
  await fetch();
  // Forgetting the identification removes the name but must leave the visit itself in place.
  expect(visit()).toMatchObject({ id });
  expect(visit().name).toBeUndefined();

  PlacesActionCreators.deleteVisit(me.id, me.username, visit());
  await requestsSettled();
  // For an id that the store no longer knows, an empty object is expected, not undefined.
  expect(visit()).toEqual({});
  await fetch();
  expect(visit()).toEqual({});
});
