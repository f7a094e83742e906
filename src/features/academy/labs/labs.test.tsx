/*
 * Plays the Labs features from the outside: most tests open the app as a sample member, press
 * labels and then check alerts, requests, the navigation stack and `UserStore`. Others call the
 * fetching, reminder and metric functions directly. The screen tests share the `writes` object
 * from `openAs`, which collects the requests and can be told to refuse them. `takeAlertTitles`
 * hands over the titles collected since its last call, so each step has to take its own alerts
 * before the next one is checked.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { ApiClient } from '@/core/api';
import { now } from '@/core/time';
import { Credentials } from '@/core/user/Credentials';
import { UserActionCreators } from '@/core/user/UserActionCreators';
import { UserStore } from '@/core/user/UserStore';
import { LocalNotificationsManager } from '@/platform/notifications';
import { NavigationService } from '@/shared/navigation';
import { answerWith, holdTime, offline, signIn } from '@/testing/backend';
import { eraseWrittenData, sendAs } from '@/testing/localBackend';
import { openAs, pressOnce, pressTwice, screenLoaded, takeAlertTitles } from '@/testing/member';
import { advanceTime, openApp, stackOf } from '@/testing/openApp';
import { signOutAfterEach } from '@/testing/person';
import { sampleId } from '../../../../backend/account/samplePeople';
import { fetchExperiments, scheduleReminders } from './experiments';
import { baselineMetrics, changedMetrics } from './metrics';

// Jest moves this call above the imports, so the screens get the mocked `alert` as well.
jest.mock('@/platform/alert', () => ({ alert: jest.fn() }));
/**
 * The spies record every call, so that a test can count the reminders that were set and read the
 * ids that were dropped.
 */
const scheduled = jest.spyOn(LocalNotificationsManager, 'scheduleNotification');
const cancelled = jest.spyOn(LocalNotificationsManager, 'cancelNotification');
signOutAfterEach();
// Runs before a test and not after it, so a test that broke off halfway leaves nothing behind for
// the next one.
beforeEach(eraseWrittenData);

/**
 * Derived from the helper itself, so that the type follows when `openAs` changes.
 */
type Writes = Awaited<ReturnType<typeof openAs>>['writes'];

/**
 * For a press that opens another screen. Where a press only raises an alert or opens something on
 * the same screen, the tests use `pressOnce` alone.
 */
async function goTo(label: string | RegExp) {
  await pressOnce(label);
  await screenLoaded();
}

/**
 * First the back end refuses the write, and one alert is expected. Then a double press must send each request only once.
 * Returns the paths of those requests.
 */
async function refuseThenSave(writes: Writes, label: string, failure: string, refuses: Writes['refuses'] = () => true) {
  // The predicate receives the request, so a test can refuse one of several writes. By default all
  // are refused.
  writes.refuses = refuses;
  await pressOnce(label);
  expect(takeAlertTitles()).toEqual([failure]);
  writes.refuses = () => false;
  // Empties the array in place. Without this the refused request would be counted together with
  // those of the double press.
  writes.sent.length = 0;
  await pressTwice(label);
  // Strips the common beginning and the closing slash, so "data/user/create/note/" becomes
  // "create/note". The `g` flag is needed because both ends can match.
  return writes.sent.map(({ path }) => path.replace(/^data\/(user\/)?|\/$/g, ''));
}

test('an experiment starts on the day of the press, and its reminders are scheduled only once it is stored', async () => {
  const { id, writes } = await openAs('amara', ['Labs']);
  await goTo('Optimize Sleep');
  await goTo('Wear an eye mask');
  // Midnight passes while the form is already open. A start time taken when the screen opened
  // would be one day too early, and the last expectation would fail.
  jest.setSystemTime(now().add(1, 'day').valueOf());
  const sent = await refuseThenSave(writes, 'Start this experiment', 'Your experiment was not saved');
  // Other requests may accompany the write, so only the paths about experiments are compared.
  expect(sent.filter((path) => path.includes('experiment'))).toEqual(['create/experiment']);
  // Eight is the total over the refused press and the double press. Reminders set after the
  // refusal, or set twice by the double press, would raise it.
  expect([takeAlertTitles(), stackOf(), scheduled.mock.calls.length]).toEqual([['Experiment created!'], ['Home'], 8]);
  expect(UserStore.getExperiments(id).at(-1)?.startTime?.unix()).toBe(now().startOf('day').unix());
});

test('a habit that was tested once can be tested again', async () => {
  await openAs('theo', ['Labs']);
  // There may be several such buttons, and the first one will do. `getAllByLabelText` throws if it
  // finds none, so the condition below only satisfies the type checker.
  const [again] = screen.getAllByLabelText('Test Again');
  if (again) fireEvent.press(again);
  await screenLoaded();
  await pressOnce('Start this experiment');
  expect(takeAlertTitles()).toEqual(['Experiment created!']);
});

test('without a baseline no habit opens', async () => {
  await openAs('new', ['Labs']);
  await goTo('Optimize Sleep');
  await goTo('Wear an eye mask');
  // The stack ends at `LabsBenefit`, which proves that the press on the habit raised the alert and
  // did not navigate.
  expect([takeAlertTitles(), stackOf()]).toEqual([['You do not have a baseline yet'], ['Labs', 'LabsBenefit']]);
});

test('a running experiment is logged, annotated and cancelled; the history stays', async () => {
  const { writes } = await openAs('sample', ['Labs']);
  await pressOnce('Optimize Sleep');
  expect(takeAlertTitles()).toEqual(['You already started an experiment']);
  await goTo(/^Current experiment/);
  // `queryAllByText` returns an empty list where `getAllByText` would throw, so the count also
  // works if nothing has been logged so far.
  const entries = screen.queryAllByText('Did Morning Mobility Routine').length;

  await pressOnce('Log Progress');
  expect(await refuseThenSave(writes, 'Log Now', 'Your progress was not saved')).toEqual(['create/log-entry']);
  expect(takeAlertTitles()).toEqual(['Logging your experiment activity for today']);
  // Exactly one entry more, although the button was pressed once in vain and then twice.
  expect(screen.getAllByText('Did Morning Mobility Routine')).toHaveLength(entries + 1);

  await advanceTime(500);
  await pressOnce('Add Notes');
  fireEvent.changeText(screen.getByLabelText('Your note'), 'Rain all day');
  expect(await refuseThenSave(writes, 'Save Note', 'Your note was not saved')).toEqual(['create/note']);
  await advanceTime(500);
  expect(screen.getByText('Rain all day')).toBeTruthy();

  // The clock starts on Wednesday, November 4, so it is now Friday, November 6, and "yesterday"
  // has to be Thursday the 5th, the day expected below.
  jest.setSystemTime(now().add(2, 'days').valueOf());
  await advanceTime(60_000);
  await pressOnce('Log Progress');
  await pressOnce('Log For Yesterday');
  expect(takeAlertTitles()).toEqual(['Logging your experiment activity for yesterday']);
  expect(screen.getByLabelText('Thursday, November 5, logged')).toBeTruthy();
  await advanceTime(500);

  expect(await refuseThenSave(writes, 'Cancel Experiment', 'Your experiment was not cancelled')).toEqual([
    'delete/experiment',
  ]);
  // The text lists every cancelled id in order. A cancellation during the refused attempt, or a
  // second round from the double press, would repeat ids and make it longer.
  expect(cancelled.mock.calls.flat().join()).toBe('exp1,exp2,exp3,exp4,exp5,exp6,exp7,exp8');
  expect(screen.getByText('What do you want to improve?')).toBeTruthy();
  expect(screen.getAllByText('Repeated 2 times')).toHaveLength(3);
});

test('the coach sees an ended experiment of a client without the form', async () => {
  await openAs('theo', ['Labs']);
  const userId = sampleId('theo');
  // Read while the client is still signed in, because the id is needed as a route parameter after
  // the change of user.
  const id = UserStore.getExperiments(userId).at(-1)?.id;
  // The client's screens go first, so that none of them is still mounted when the user is signed
  // out.
  screen.unmount();
  // `logout` reports its end through a callback. The promise makes the test wait for it before the
  // coach signs in.
  await new Promise<void>((done) => Credentials.logout(done));
  await openAs('ines', ['LabsExperiment', { id, userId }]);
  expect(screen.getByText('Viewing experiment for Theo')).toBeTruthy();
  expect(screen.getByText('Changes since you started')).toBeTruthy();
  expect(screen.queryByText('Add your Review')).toBeNull();
  const [day] = screen.getAllByLabelText(/, logged$/);
  if (day) fireEvent.press(day);
  await screenLoaded();
  // The day must open with the client as `guest`. Without that parameter nothing would tell the
  // screen whose day the coach wants to see.
  expect(NavigationService.getRootState()?.routes.at(-1)).toMatchObject({
    name: 'Day',
    params: { guest: { id: userId } },
  });
});

test('a weight that a client hides disappears from the experiment that their coach has open', async () => {
  await openAs('ines', ['Labs']);
  const userId = sampleId('theo');
  // Puts the client's experiments into the store of the coach. The navigation below takes the id
  // from there.
  await act(() => fetchExperiments(userId, 100, true));
  act(() =>
    NavigationService.navigate('LabsExperiment', { id: UserStore.getExperiments(userId)[0]?.id ?? '', userId }),
  );
  await screenLoaded();
  await advanceTime(5000);
  expect(screen.getByText('Pounds')).toBeTruthy();
  // The client changes the setting at the back end while the coach stays signed in here. The app
  // learns of it only through the next request for the client's attributes.
  await sendAs('theo', 'account/vault', { configuration: { hide_weight: true } });
  await act(() => UserActionCreators.getAttributesForUser(userId, true));
  await advanceTime(700);
  expect(screen.queryByText('Pounds')).toBeNull();
  // Another metric is still shown, so the weight alone has gone and not the whole list.
  expect(screen.getByText('Sleep Time')).toBeTruthy();
});

test('an incomplete review is refused, and a complete one is sent after the outcome of its experiment', async () => {
  const { writes } = await openAs('theo', ['Labs']);
  await goTo(/^Plank Daily, /);
  const SAVE = 'Save your review & results';
  // Each round saves first and then gives one answer, so every alert names the next thing that is
  // absent. Four rounds and the save after them make the five titles below.
  for (const answer of ['Yes', /overall\? 4 of/, /to do\? 3 of/, /effective was it\? 5 of/]) {
    await pressOnce(SAVE);
    await pressOnce(answer);
  }
  await pressOnce(SAVE);
  expect(takeAlertTitles()).toEqual([
    'Missing Yes or No result',
    'Select a star rating',
    'How easy was it?',
    'How strong was the effect?',
    'Add your review with more details',
  ]);
  fireEvent.changeText(screen.getByPlaceholderText('Add your description or suggestions'), 'Short');
  fireEvent.changeText(screen.getByPlaceholderText('What changes did you observe?'), 'Strong');

  // Only the request for the outcome is refused. The double press must then send the outcome first
  // and the review second, each once.
  const sent = await refuseThenSave(writes, SAVE, 'Your review was not saved', ({ path }) => path.includes('success'));
  expect(sent).toEqual(['update/experiment/success', 'create/review']);
  // Index 1 is the review, because `refuseThenSave` emptied the list before the double press. The
  // two text fields arrive as one text with a blank line between them.
  expect(writes.sent[1]?.body).toMatchObject({ rating: 4, ease: 3, effect: 5, text: 'Short\n\nStrong' });
  expect(takeAlertTitles()).toEqual(['Your review has been saved']);
  expect(screen.getByText('Experiment was successful')).toBeTruthy();
  act(() => void NavigationService.goBack());
  expect(screen.getByLabelText(/^Plank Daily, /)).toHaveAccessibilityValue({ text: 'Success, 4 of 5 stars' });
});

test('a slot that another device has filled keeps its habit', async () => {
  const { writes } = await openAs('theo', ['Labs']);
  await pressOnce('Install Habit 3');
  const elsewhere = { slug: 'habit3', title: 'Read at night', value: 'a' };
  // Fills slot 3 directly at the back end, so the open screen still takes the slot for free.
  await ApiClient.postJson('data/user/create/attribute', null, elsewhere, []);
  // Leaves only what the next press sends. The expected empty list means that the habit of the
  // other device was not overwritten.
  writes.sent.length = 0;
  await pressOnce('Install Cold Showers');
  expect([writes.sent, takeAlertTitles()]).toEqual([[], ['Already installed']]);
  expect(screen.getByText('Read at night')).toBeTruthy();
});

test('a proven habit fills one slot, and cancelling an old experiment leaves the reminders', async () => {
  const { id, writes } = await openAs('theo', ['Labs']);
  await pressOnce('Install Habit 2');
  // This member has tested the habit, as the history further down shows, but `buildLabsState`
  // offers a habit only after two successful experiments.
  expect(screen.queryByLabelText('Install Drink Matcha')).toBeNull();
  await refuseThenSave(writes, 'Install Cold Showers', 'Your habit was not saved');
  // One write for the slot that was chosen, in spite of the double press.
  expect(writes.sent.map(({ body }) => [body.slug, body.title])).toEqual([['habit2', 'Cold Showers']]);
  await advanceTime(500);
  await pressOnce('Install Habit 1');
  await pressOnce('Install Cold Showers');
  // The first title belongs to the save in slot 2, the second to the attempt to put the same habit
  // into slot 1.
  expect(takeAlertTitles()).toEqual(['Installing habit!', 'Already installed']);
  await pressOnce('Cancel');
  await advanceTime(500);

  const [{ habitId = '' } = {}] = UserStore.getExperiments(id);
  const [start, end] = [now().startOf('day'), now().add(6, 'days')].map((time) => time.toUtcText());
  // Starts an experiment that runs now, so that there is one to which the reminders belong while
  // an old one is cancelled.
  await act(() => UserActionCreators.startExperiment(id, habitId, start ?? '', end ?? '', '', 1));
  // Forgets the calls up to here, so that the expectation below sees only what the press on
  // "Cancel Experiment" causes.
  cancelled.mockClear();
  await goTo(/^Drink Matcha, /);
  await pressOnce('Cancel Experiment');
  expect([takeAlertTitles(), cancelled.mock.calls]).toEqual([['Experiment cancelled!'], []]);
});

// The columns are the case, whether the reminders are dropped, and the answer of the back end.
// Only a list that arrived and is empty drops them. A failed request or an answer without the list
// proves nothing, so the reminders stay.
test.each<[string, boolean, object]>([
  ['none runs any more', true, { experiments: [] }],
  ['one runs', false, { experiments: [{ id: 'a', end_time: '2026-11-06T22:00:00Z' }] }],
  ['one ended an hour ago', false, { experiments: [{ id: 'a', end_time: '2026-11-04T16:00:00Z' }] }],
  ['nobody answers', false, offline],
  ['the list is missing', false, { status: 'ok' }],
])('when the experiments are fetched and %s, the reminders are cancelled: %s', async (_, drops, answer) => {
  const { id } = signIn();
  // The path contains the range of days, here from 9 days back to 30 days ahead. It must equal the
  // one that `fetchExperiments` builds from its second argument.
  const days = `${now().subtract(9, 'days').dayKey()}/${now().add(30, 'days').dayKey()}`;
  answerWith({ [`data/user/${id}/days/${days}/experiments/`]: answer });
  await fetchExperiments(id, 9, true);
  expect(cancelled.mock.calls.flat()).toEqual(drops ? [1, 2, 3, 4, 5, 6, 7, 8].map((number) => `exp${number}`) : []);
});

test('no slot is offered while the stored ones are unknown', async () => {
  const { id } = signIn();
  // The Labs screen asks for 700 days of history, so the prepared answer needs the same range in
  // its path.
  const days = `${now().subtract(700, 'days').dayKey()}/${now().add(30, 'days').dayKey()}`;
  answerWith({
    [`data/user/${id}/attributes/`]: offline,
    [`data/user/${id}/days/${days}/experiments/`]: { experiments: [{ id: 'a' }, { id: 'b' }] },
  });
  await openApp(['Labs']);
  await screenLoaded();
  expect(screen.getByText('Habit 1')).toBeTruthy();
  // With the attributes unreachable, a slot that looks free may be taken, so its number is shown
  // without an offer to fill it.
  expect(screen.queryByText('Install Habit')).toBeNull();
});

test('an experiment of two weeks covers fifteen days, and can be started again after a refusal', async () => {
  const { id, writes } = await openAs('jonas', ['Labs']);
  await goTo('Optimize Sleep');
  // Takes the first habit of any benefit. The defaults turn an empty list into empty ids, so the
  // types hold without a check.
  const [{ id: habitId = '', benefitId = '' } = {}] = UserStore.getBenefits().flatMap(
    (benefit) => UserStore.getHabitsForBenefit(benefit.id) ?? [],
  );
  // The callback is async, so that `act` also waits for promises, such as the import that loads
  // the screen.
  await act(async () => NavigationService.navigate('LabsStartExperiment', { habitId, benefitId }));
  await screenLoaded();
  await refuseThenSave(writes, 'Start this experiment', 'Your experiment was not saved');
  expect([takeAlertTitles(), stackOf()]).toEqual([['Experiment started!'], ['Labs', 'LabsBenefit']]);
  // From November 4 to the end of November 18 is fourteen days later, but fifteen calendar days
  // with both ends counted.
  expect(UserStore.getExperiments(id)[0]?.endTime?.unix()).toBe(now().add(14, 'days').endOf('day').unix());
});

// The capital letter matters: "Nightly" gives the evening hour, while "nightly" is treated like
// any other frequency.
test.each([
  ['Nightly', '20:00'],
  ['nightly', '10:00'],
])('a "%s" habit begun late on a Monday reminds at %s', (frequency, hour) => {
  // Daylight saving time ends on the Sunday after this Monday. The reminders of that Sunday still have the same local time.
  holdTime(new Date(2026, 9, 26, 23, 30));
  // The end is Sunday, November 1, at 17:00, and the two last reminders depend on it.
  scheduleReminders({ title: 'Read', frequency }, now().add(6, 'days').startOf('day').set('hour', 17));
  // Shortens the local text of a date, so "Tue Oct 27 2026 20:00:00 GMT…" becomes "Tue 20:00".
  const times = scheduled.mock.calls.map(([{ date }]) =>
    new Date(date).toString().replace(/ .* (\d\d:\d\d):.*/, ' $1'),
  );
  // Monday has no reminder, because at 23:30 its hour is over. Six daily ones follow, then one two
  // hours before the end and one half an hour after it, eight in all. The order is that of
  // scheduling, not of time.
  expect(times).toEqual([
    ...['Tue', 'Wed', 'Thu', 'Fri', 'Sat', 'Sun'].map((day) => `${day} ${hour}`),
    'Sun 15:00',
    'Sun 17:30',
  ]);
});

test('the baseline shows what is measured, and marks what is not', () => {
  const score = { totalScore: 81, scoreBreakdown: { hrvMs: 62, sleepSeconds: 27_000, stress: 92, rhrBpm: 0 } };
  // "speed" is left out altogether. The last key begins with a space, so the table does not know
  // it, and it is marked as unknown just like the heart rate of 0.
  const shown = baselineMetrics('hrv,speed,duration,stress,healthscore,rhr, hrv', score);
  // 27,000 seconds divided by 3600 give "7.5h". A grade has no unit, hence the default.
  expect(shown.map(({ value, unit = '' }) => value + unit)).toEqual(['62ms', '7.5h', 'A-', '81', '??', '??']);
});

test('changes are ordered by size, and show the latest value that there is', () => {
  // The final heart rate of 0 counts as not measured, so the initial 60 is shown. Stress has only
  // a 0, so it gets a change but no value. `hrvMs` did not change and `other` is not in the table,
  // so both are dropped.
  const shown = changedMetrics({
    startValues: { rhrBpm: 60, stress: 0 },
    endValues: { sleepSeconds: 27_000, rhrBpm: 0, mood: 70 },
    deltaValues: { rhrBpm: -3, stress: 2, mood: 2, sleepSeconds: 1800, hrvMs: 0, other: 9 },
  });
  // Sleep leads because its 1800 seconds are compared as a plain number with the percentages. Mood
  // and stress tie at 2 and appear in reverse order of entry, because the list is sorted upwards
  // and then reversed.
  expect(shown.map(({ value, change }) => [value, change?.text])).toEqual([
    ['7.5', '+30 min'],
    ['70', '+2%'],
    [undefined, '+2%'],
    ['60', '-3%'],
  ]);
});
