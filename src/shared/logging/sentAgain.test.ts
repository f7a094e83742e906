import { ApiClient, type Outcome } from '@/core/api';
import { GoalActionCreators } from '@/core/goals/GoalActionCreators';
import { InsightActionCreators } from '@/core/insights/InsightActionCreators';
import { MoodActionCreators } from '@/core/mood/MoodActionCreators';
import { PlacesActionCreators } from '@/core/places/PlacesActionCreators';
import { SleepActionCreators } from '@/core/sleep/SleepActionCreators';
import { StatActionCreators } from '@/core/stats/StatActionCreators';
import type { EntryKind } from '@/core/tarrow/creators/entries';
import { TarrowActionCreators } from '@/core/tarrow/TarrowActionCreators';
import { now } from '@/core/time';
import { UserActionCreators } from '@/core/user/UserActionCreators';
import { UserStore } from '@/core/user/UserStore';
import { images } from '@/platform/images';
import { holdTime } from '@/testing/backend';
import type { Person } from '@/testing/dataRequests';
import {
  askLocalBackend,
  loseNetwork,
  recordsInTable,
  requestsSettled,
  restartBackend,
  signInAs,
} from '@/testing/localBackend';
import { copyNutrients, type FoodEntry, sendChatPhoto, storeFood } from '.';

jest.mock('@/platform/alert', () => ({ alert: jest.fn() }));
jest.mock('@/platform/upload/content', () => ({
  contentOf: async ({ filename, type }: { filename: string; type: string }) =>
    new File(['\0\0\0\x18ftypisom'], filename, { type }),
}));

const HABIT = 'de66c454-3651-11eb-94f0-06d2fdfb24db';

let me: Person;

/** Returns a function that fetches the data of the last 30 days. */
const data = (list: string) => () => {
  const [from, to] = [now().subtract(30, 'days').dayKey(), now().dayKey()];
  return ApiClient.getJson(`data/user/${me.id}/days/${from}/${to}/${list}/`);
};
const site = (list: string) => () => ApiClient.getJsonFromWebsite(`${me.username}/${list}/`);
const today = now().dayKey();

/** Returns the id of the first record in a list, for writes that refer to a record, such as a comment on a card. */
async function idIn(list: () => Promise<object>, field: string): Promise<string> {
  const { [field]: [first] = [] } = (await list()) as Record<string, { id: string }[]>;
  return first?.id ?? '';
}
const insights = () => ApiClient.getJson(`data/user/${me.id}/insights/`);
const experimentId = () => idIn(data('experiments'), 'experiments');

/** Each file that is picked or resized has a path of its own. */
let files = 0;
const newFile = () => `file:///${files++}.jpg`;

const eat = (food: Partial<FoodEntry>) => storeFood({ meal: 'lunch', date: start, ...food });
const enter = (kind: EntryKind, body: object) => () =>
  TarrowActionCreators.saveEntry(me.id, kind, { time: now().unix(), ...body });
const say = (type: string) => () => InsightActionCreators.sendMessage(me.id, 'Ditto', type);

const start = now().startOf('day').add(1, 'hour');
const end = start.add(1, 'hour');
const unixSpan = { start_time: start.unix(), end_time: end.unix() };
const utcSpan = { start_time: start.toUtcText(), end_time: end.toUtcText() };
const place = { latitude: 42.36, longitude: -71.1 };
const weekEnd = start.add(6, 'days').toUtcText();

interface Kind {
  send: () => Promise<Outcome<unknown>>;
  read: () => unknown;
  /** A text that occurs exactly once in each stored record, by which the records are counted. */
  mark: string;
  /** For an entry that takes several requests: the path of the one request whose response gets lost. */
  loses?: string;
  /** The back end stores this entry only once, even if the user enters it again. */
  single?: true;
  /** The user who sends the entry, if only some users are allowed to. */
  who?: string;
}

const KINDS: Record<string, Kind> = {
  'food as text': { send: () => eat({ caption: 'Ditto' }), read: data('food-item'), mark: 'Ditto' },
  'food that is repeated': {
    async send() {
      const created = await eat({ caption: 'Rice' });
      return created.ok ? copyNutrients({ calories: 141.5 }, created.value, me.id) : created;
    },
    read: data('food-item'),
    mark: '"calories":141.5',
  },
  'a photo of food': {
    send: () => eat({ caption: 'Ditto', photo: newFile() }),
    read: data('food-item'),
    mark: 'Ditto',
    single: true,
  },
  'a message': { send: say('message'), read: data('xfeed'), mark: '"message":"Ditto"' },
  'a habit': { send: say('habit1'), read: data('xfeed'), mark: '"message":"Ditto"' },
  'a photo in the chat': {
    send: () => sendChatPhoto(me.id, newFile()),
    read: data('xfeed'),
    mark: '"type":"image"',
    loses: 'xfeed',
  },
  'a film in the chat': {
    send: () => StatActionCreators.uploadVideo(newFile(), me.id),
    read: data('xfeed'),
    mark: '"type":"video"',
  },
  'a question about an insight': {
    send: async () => InsightActionCreators.askQuestion(me.id, '', await idIn(insights, 'insights'), 'Ditto'),
    read: insights,
    mark: 'Ditto',
  },
  'a comment on a card': {
    send: async () => StatActionCreators.commentOnFeedItem(await idIn(site('feed/public'), 'feed'), 'Ditto'),
    read: site('feed/public'),
    mark: 'Ditto',
  },
  'a mood survey': {
    send: () => MoodActionCreators.saveSurvey({ Ditto: { value: true, v: 1, timeToDecide: 900 } }),
    read: data('mood'),
    mark: 'Ditto',
  },
  'a weight': { send: enter('weight', { value: 141.5 }), read: data('weights'), mark: '141.5' },
  'a heart rate': {
    send: enter('heartrate', { value: 141.5 }),
    read: () => ApiClient.getJson(`data/user/${me.id}/date/${today}/tarrow/`),
    mark: '141.5',
  },
  'a blood pressure': {
    send: enter('bloodpressure', { systolic: 141.5, diastolic: 80 }),
    read: () => ApiClient.getJson(`data/user/${me.id}/latest/bloodpressures/`),
    mark: '141.5',
  },
  'a blood sugar': { send: enter('bloodsugar', { value: 141.5 }), read: data('bloodsugar'), mark: '141.5' },
  ketones: { send: enter('ketone', { value: 141.5 }), read: data('ketones'), mark: '141.5' },
  'a blood level': {
    send: () =>
      TarrowActionCreators.saveBloodLevel(me.id, { level_type: 'HDL', value: '141.5', time: now().toUtcText() }),
    read: data('bloodlevel'),
    mark: '141.5',
  },
  'several symptoms': {
    send: enter('symptom', { value: ['coughing', 'Ditto', 'fever'] }),
    read: data('symptom'),
    mark: 'Ditto',
  },
  'an injury': { send: enter('injury', { value: ['Ditto'] }), read: data('injury'), mark: 'Ditto' },
  'a workout that was entered': {
    send: enter('workout', { ...unixSpan, workout_type: 'Ditto' }),
    read: data('gyms'),
    mark: 'Ditto',
  },
  'a workout that goes on until it is saved': {
    send: () => enter('workout', { ...unixSpan, end_time: now().unix(), service: 'x', workout_type: 'gym_2' })(),
    read: data('gyms'),
    mark: 'gym_2',
  },
  'a meditation': {
    send: enter('mindfulsession', { ...unixSpan, source: 'Ditto' }),
    read: data('mindfulness'),
    mark: 'Ditto',
  },
  'a run': {
    send: () => PlacesActionCreators.createRun({ ...utcSpan, meters: 141.5 }, me.id),
    read: data('runs'),
    mark: '141.5',
    single: true,
  },
  'a visit': {
    send: () => PlacesActionCreators.createVisit({ ...utcSpan, ...place }, me.id),
    read: site(`ai/days/${today}/${today}/visits`),
    mark: '42.36,',
    single: true,
  },
  'a sleep': {
    send: () => SleepActionCreators.createSleepItem(me.id, me.username, start, end),
    // The night itself also has the service of its first sleep.
    read: async () => Object(await site(`ai/days/${today}/${today}/nights`)()).nights[0].items,
    mark: '"service":"user"',
    single: true,
  },
  'an experiment': {
    send: () => UserActionCreators.startExperiment(me.id, HABIT, start.toUtcText(), weekEnd, 'Ditto', 1),
    read: data('experiments'),
    mark: 'Ditto',
    single: true,
  },
  'a log entry': {
    send: async () => UserActionCreators.createLogEntry(await experimentId(), now(), 'Ditto'),
    read: data('experiments'),
    mark: 'Ditto',
  },
  'a note': {
    send: async () => UserActionCreators.createNote(await experimentId(), now(), 'Ditto'),
    read: data('experiments'),
    mark: 'Ditto',
  },
  'a review': {
    send: async () => UserActionCreators.rateExperiment(await experimentId(), HABIT, 4, 4, 4, 'Ditto'),
    read: data('experiments'),
    mark: 'Ditto',
    single: true,
  },
  'a goal': {
    send: () =>
      GoalActionCreators.createGoalForUser(
        { ...utcSpan, slug: 'steps_easy', goal_type: 'steps', goal_value: 141.5, public: true, userId: me.id },
        me.id,
      ),
    read: data('goals'),
    mark: '141.5',
    single: true,
  },
  'a reward': {
    send: () => UserActionCreators.redeemReferralReward('app_icon_1'),
    read: () => ApiClient.getJson('data/user/redemptions/'),
    mark: 'app_icon_1',
    single: true,
    who: 'sample',
  },
  feedback: {
    send: () => UserActionCreators.sendFeedback('Ditto'),
    read: () => recordsInTable('feedback'),
    mark: 'Ditto',
  },
};

/**
 * Simulates lost responses: POST requests whose URL contains `to` reach the back end, but fail in the app. `sleep` runs
 * after the back end has responded and before the request fails. With it, a test simulates that the app is suspended.
 */
function loseResponses(to = '', sleep = async () => {}): void {
  const online = globalThis.fetch;
  globalThis.fetch = async (address, request) => {
    const response = await online(address, request);
    if (request?.method !== 'POST' || !String(address).includes(to)) return response;
    await sleep();
    throw new TypeError('fetch failed');
  };
}

async function press<T>(send: () => Promise<Outcome<T>>): Promise<Outcome<T>> {
  jest.setSystemTime(Date.now() + 20_000);
  const outcome = await send();
  await requestsSettled();
  return outcome;
}

async function begin(who = 'theo'): Promise<void> {
  askLocalBackend();
  await signInAs(`${who}@example.com`);
  me = UserStore.getViewer() as Person;
}

beforeAll(() => {
  holdTime();
  jest.spyOn(console, 'warn').mockImplementation(() => undefined);
  jest.spyOn(images, 'resize').mockImplementation(async () => newFile());
});
afterAll(() => jest.useRealTimers());

test.each(Object.entries(KINDS))(
  '%s is stored once when it is sent again after a lost response, and twice when it is entered again',
  async (_, { send, read, mark, loses, single, who }) => {
    await begin(who);
    const count = async () => JSON.stringify(await read()).split(mark).length - 1;
    const before = await count();
    loseResponses(loses);
    expect(await press(send)).toMatchObject({ ok: false });
    askLocalBackend();
    restartBackend();
    expect(await press(send)).toMatchObject({ ok: true });
    expect(await count()).toBe(before + 1);
    await press(send);
    expect(await count()).toBe(before + (single ? 1 : 2));
  },
);

test.each(Object.entries(KINDS).filter(([name]) => name.startsWith('a photo')))(
  '%s is stored once when it is sent again after the app was suspended for the night',
  async (_, { send, read, mark, loses }) => {
    // The back end refuses a photo of food that was already added, and the test above has added it for Theo.
    await begin('amara');
    const count = async () => JSON.stringify(await read()).split(mark).length - 1;
    const before = await count();
    loseResponses(loses, async () => {
      jest.setSystemTime(Date.now() + 9 * 3_600_000);
      askLocalBackend();
      // The app has resumed, and sends a heart rate before the pending request fails: that of the photo, or of the chat
      // message with the photo. This must not discard the idempotency key that the photo needs for the retry.
      await enter('heartrate', { value: 60 })();
    });
    expect(await press(send)).toMatchObject({ ok: false });
    expect(await press(send)).toMatchObject({ ok: true });
    expect(await count()).toBe(before + 1);
  },
);

test.each([
  ['response', () => loseResponses(), 20],
  ['request', loseNetwork, 0],
])('after a lost %s, food has the time of the attempt that was stored', async (_, lose, secondsAgo) => {
  await begin();
  const drink = () => eat({ caption: 'Tea' });
  lose();
  await press(drink);
  askLocalBackend();
  const outcome = await press(drink);
  expect(outcome.ok && now().diff(outcome.value.time, 'second')).toBe(secondsAgo);
});
