/*
 * Drives the whole food tab as a user would, through labels and roles, against a backend, uploads,
 * a camera and a clock that the tests control. `openTab` signs in, answers the first requests and
 * waits until the tab has settled; the tests then press, type and wait, and compare the alerts,
 * the requests sent and the calls of `navigate`. `uploads` is shared by the file and replaced by
 * each `openTab`, so a test has to open the tab before it changes how uploads are answered.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { RefreshControl } from 'react-native';
import { MEALS } from '@/core/tarrow/meals';
import { TarrowActions } from '@/core/tarrow/TarrowActions';
import { now } from '@/core/time';
import type { User } from '@/core/user/records';
import * as alerts from '@/platform/alert';
import { hasBeenIdle } from '@/platform/frame/preventReload';
import { images } from '@/platform/images';
import { LocalNotificationsManager } from '@/platform/notifications';
import * as fasting from '@/shared/fasting/stages';
import type { FoodTabProps } from '@/shared/home';
import { type Answers, answerWith, refusedResponse, signIn } from '@/testing/backend';
import { failWithNetworkError, interceptUploads, type Uploads } from '@/testing/foodUploads';
import { press, screenReaderAnnouncements, signOutAfterEach, simulateTallLists, wait } from '@/testing/person';
import { camera } from '@/testing/phone';
import FoodTab from './FoodTab';

signOutAfterEach();
/**
 * Replaces the alert, so that nothing is shown and a test can read the title, text and buttons
 * from the recorded calls.
 */
const alert = jest.spyOn(alerts, 'alert').mockImplementation(() => undefined);
const alerted = () => alert.mock.calls.map(([title]) => title);
const setClock = (hour: number) => jest.setSystemTime(new Date(2021, 5, 10, hour));

const OATS = {
  id: 'a',
  caption: 'Oats',
  analyzed_by: 'ann',
  calories: 300,
  nutrients: { vitamin_a_rae: 7, water: 90 },
};
/**
 * The analysed oats come second in their group, so the nutrients have to be looked for beyond the
 * first item. The tea has a caption in the form of a synced food, from which only the name in the
 * third part may be repeated.
 */
const REPEATS = [
  { key: 'oats', items: [{ id: 'b', caption: 'Oats' }, OATS] },
  { key: 'tea', items: [{ id: 'c', caption: 'Sync > Other App > Tea > 1623300000' }] },
];
const NUTRIENTS = 'food-item/update/nutrients/';
const ATTRIBUTE = 'data/user/create/attribute/';

let uploads: Uploads;

/** Opens the tab at nine in the morning. The only food was eaten the given number of hours ago. */
async function openTab(hoursAfterFood = 1, answers: Answers = {}, user: User = {}) {
  // The clock comes first, because the range of days in the food request below depends on it.
  setClock(9);
  uploads = interceptUploads();
  const viewer = signIn(user);
  // With up to nine hours, the time stays on June 10 and agrees with the fixed `date`. Eight
  // hours, for example, give one o'clock at night.
  const toast = { id: 't', caption: 'Toast', date: '2021-06-10', time: new Date(2021, 5, 10, 9 - hoursAfterFood) };
  // The food request spans the 14 days before the held day and that day itself. `answers` comes
  // last, so a test can replace a default answer, for instance with a refusal.
  const requests = answerWith({
    [`data/user/${viewer.id}/days/2021-05-27/2021-06-10/food-item/`]: { food_items: [toast] },
    'ann/analytics/food/': { repeat_meals: REPEATS },
    ...answers,
  });
  const props: FoodTabProps = {
    ...{ viewer, light: false, showing: true, isFocused: true, tw: true, tl: false, scoreEnabled: false, coachId: '' },
    ...{ guidesRead: {}, videosSeen: {}, navigate: jest.fn(), onRef: jest.fn(), handleTourPress: jest.fn() },
    ...{ handleTabSwitch: jest.fn(), handleDimTabs: jest.fn(), handleUndimTabs: jest.fn() },
  };
  render(<FoodTab {...props} />);
  // Waits in steps, so that timers started by the rendering after one step can run out in the
  // next.
  for (const ms of [0, 320, 500]) await wait(ms);
  const sentTo = (path: string) => requests.filter((request) => request.path === path).map(({ body }) => body);
  return { props, requests, sentTo };
}

async function choose(name: string) {
  fireEvent.press(screen.getByRole('radio', { name }));
  await wait(0);
}
/**
 * Uses a query that returns null instead of throwing, so that a test can also expect false. A
 * missing radio button gives false too.
 */
const isChosen = (name: string) => screen.queryByRole('radio', { name, checked: true }) !== null;

/**
 * Waits until the panel of the photo has opened. A test that needs the moments before that presses
 * the button itself.
 */
async function takePhoto() {
  await press('Add food photo');
  await wait(400);
}

test('a text is sent once, to the current meal, ends the fast, and stays in its field until it is stored', async () => {
  const schedule = jest.spyOn(LocalNotificationsManager, 'scheduleNotification');
  // Eight hours without food are beyond the limit of five, so the timer starts out as fasting.
  await openTab(8);
  await choose('TEXT');
  fireEvent.changeText(screen.getByLabelText('What did you eat?'), 'Soup');
  fireEvent.changeText(screen.getByLabelText('Quantity or serving size (optional)'), '1 bowl');
  uploads.answer = () => refusedResponse('No');
  await press('Add Meal');
  expect(alerted().at(-1)).toBe('Food upload failed');
  // The refused upload must not end the fast.
  expect(isChosen('Fasting')).toBe(true);

  // The tab was opened at breakfast time. The meal has to be worked out when the text is sent,
  // which at 19:00 gives dinner.
  setClock(19);
  uploads.answer = undefined;
  // Presses without waiting, so that the second press arrives while the first request is still
  // running.
  fireEvent.press(screen.getByRole('button', { name: 'Add Meal' }));
  await press('Add Meal');
  // The first entry is the refused attempt; after it, the two presses may have added only one.
  expect(uploads.sent.slice(1)).toMatchObject([{ caption: 'Soup (1 bowl)', meal_type: 'dinner', date: '2021-06-10' }]);
  expect(alert).toHaveBeenLastCalledWith('Meal saved', 'Soup (1 bowl)');
  expect(screen.queryByDisplayValue('Soup')).toBeNull();
  expect(isChosen('Eating')).toBe(true);
  // The exact list also proves that the refused attempt scheduled nothing. Counted from the meal
  // at 19:00, the reminders come after 24 and 47 hours.
  expect(schedule.mock.calls.map(([{ identifier, date }]) => [identifier, new Date(date)])).toEqual([
    ['food24', new Date(2021, 5, 11, 19)],
    ['food48', new Date(2021, 5, 12, 18)],
  ]);
});

test('a repeat copies the plain name, and the nutrients of an analysed meal only', async () => {
  const { sentTo } = await openTab();
  await choose('REPEAT');
  await press('Repeat Tea');
  await press('Repeat Oats');
  expect(uploads.sent.map(({ caption }) => caption)).toEqual(['Tea', 'Oats']);
  // Two foods were stored but only one request for nutrients follows, for the second upload,
  // because the tea has no analysis. Nutrients that the source lacks, such as zinc, are sent as 0.
  expect(sentTo(NUTRIENTS)).toMatchObject([
    { food_item_id: 'upload-2', calories: 300, nutrients: { vitamin_a_rae: 7, water: 90, zinc: 0 } },
  ]);
  expect(alerted()).toEqual(['Food saved!', 'Food saved!']);
});

test('foods that are repeated in a hurry are each stored once, and the alert names the one that failed', async () => {
  await openTab();
  uploads.answer = ({ caption }) => (caption === 'Tea' ? refusedResponse() : { food_item: { id: 'new', caption } });
  await choose('REPEAT');
  // Fires all three presses before any response can arrive. The second press on the oats must be
  // dropped, while a different food may be sent alongside.
  for (const name of ['Repeat Tea', 'Repeat Oats', 'Repeat Oats'])
    fireEvent.press(screen.getByRole('button', { name }));
  await wait(0);
  expect(uploads.sent.map(({ caption }) => caption)).toEqual(['Tea', 'Oats']);
  expect(alert.mock.calls).toEqual([
    ['Food upload failed', expect.stringContaining('Tea')],
    ['Food saved!', 'Repeated Oats'],
  ]);
});

test('refused nutrients, labels and timer switches show an alert, and change nothing', async () => {
  await openTab(1, {
    [NUTRIENTS]: refusedResponse(),
    [ATTRIBUTE]: refusedResponse(),
    'food-item/update/caption/': refusedResponse(),
  });
  await choose('Fasting');
  // The food was eaten an hour ago, so the timer was eating before, and the refused switch must
  // leave it there.
  expect(isChosen('Eating')).toBe(true);
  await takePhoto();
  fireEvent.changeText(screen.getByLabelText('Label this photo'), 'Pie');
  await press('Save');
  await wait(400);
  // After a refused save, the panel stays open and keeps the text, so that the user can try again.
  expect(screen.getByDisplayValue('Pie')).toBeTruthy();
  // Without a label, the panel closes without another save, which would add a second label alert
  // to the list below.
  fireEvent.changeText(screen.getByLabelText('Label this photo'), '');
  await press('Done');
  await wait(400);
  await choose('REPEAT');
  await press('Repeat Oats');
  // The last title differs from a failed upload, because the food itself was stored and only its
  // nutrients were refused.
  expect(alerted()).toEqual([
    'Your timer was not switched',
    'Your label was not saved',
    'Food saved without its nutrients',
  ]);
});

test('a nutritionist can open the queue', async () => {
  const { props } = await openTab(1, {}, { tags: ['nutritionist'] });
  await press('Start Food Analysis');
  expect(props.navigate).toHaveBeenCalledWith('Nutritionist');
});

describe('with all of yesterday’s meals, none of them analysed', () => {
  async function openFull() {
    const { props } = await openTab();
    const time = now().subtract(1, 'day');
    const foodItems = MEALS.map((meal) => ({ id: meal, meal, time, date: time.dayKey() }));
    // Puts the meals straight into the store while the tab is mounted. The resulting render has to
    // happen inside `act`.
    act(() => TarrowActions.receiveTarrowData({ userId: props.viewer.id, foodItems }));
    // Returns a function, so that a test reads the calls after its presses and not those at this
    // moment.
    return () => jest.mocked(props.navigate).mock.calls;
  }

  test('the cards open the day, the history, a meal without analysis, a guide and the targets', async () => {
    const opened = await openFull();
    simulateTallLists();
    // The list renders one row per batch, so the lower cards need several rounds before they can
    // be pressed.
    for (let batch = 0; batch < 5; batch++) await wait(100);
    // The keys are pressed in this order, and the values are the expected calls of `navigate` in
    // the same order. `toMatchObject` also compares the length of an array, so an extra navigation
    // fails the test.
    const ways = {
      'See Today’s Food': ['Day', { tab: 'food' }],
      'Food History & Trends': ['Analytics', { section: 'food' }],
      'Open dinner on Wednesday, June\u00a09': ['Meal', { dateString: '2021-06-09', meal: 'dinner' }],
      'Protein Guide': ['Content', { title: 'Protein Guide' }],
      'Protein target': ['Attributes', { tab: 'food' }],
    };
    for (const button of Object.keys(ways)) await press(button);
    expect(opened()).toMatchObject(Object.values(ways));
  });

  test('PHOTOS opens the upload for a day that lacks meals, and HEALTH opens any day', async () => {
    const opened = await openFull();
    await choose('PHOTOS');
    // Yesterday has all its meals and opens the day. Today has only the toast, so today and the
    // last seven days lead to the upload.
    for (const days of ['Yesterday', 'Today', 'Last 7 days']) await press(days);
    await choose('HEALTH');
    await press('Today');
    expect(opened().map(([route]) => route)).toEqual(['Day', 'FoodBatch', 'FoodBatch', 'Day']);
  });
});

test('a typed label is stored when the photo is left', async () => {
  const { props, sentTo } = await openTab();
  await takePhoto();
  fireEvent.changeText(screen.getByLabelText('Label this photo'), 'Pie');
  // Leaving saves the label first and navigates once that has succeeded. The photo was taken at
  // nine, hence breakfast.
  await press('See breakfast');
  expect(sentTo('food-item/update/caption/')).toMatchObject([{ caption: 'Pie' }]);
  expect(props.navigate).toHaveBeenCalledWith('Meal', expect.objectContaining({ meal: 'breakfast' }));
  await wait(400);
  expect(screen.queryByLabelText('Label this photo')).toBeNull();
});

test('a photo can be left even if its label cannot be saved', async () => {
  await openTab(1, { 'food-item/update/caption/': refusedResponse() });
  await takePhoto();
  fireEvent.changeText(screen.getByLabelText('Label this photo'), 'Pie');
  await press('Done');
  expect(screen.getByDisplayValue('Pie')).toBeTruthy();
  // The third argument of the alert holds its buttons. Pressing one is simulated by calling its
  // `onPress`.
  const [, , buttons] = alert.mock.lastCall ?? [];
  act(() => buttons?.find(({ text }) => text === 'Leave')?.onPress?.());
  await wait(400);
  expect(screen.queryByLabelText('Label this photo')).toBeNull();
});

test('after five hours without food, the switch explains the fast and does not end it', async () => {
  const { sentTo } = await openTab(7);
  await choose('Eating');
  // The pattern leaves open how the rest of the duration is written, since some time has passed
  // since the tab was opened.
  expect(alerted()).toEqual([expect.stringMatching(/^Your last food was 7.* ago \(Toast\)$/)]);
  expect(sentTo(ATTRIBUTE)).toEqual([]);
});

// The ways to fail are functions, because `uploads` has no value until `openTab` has run. The
// resizing is rejected once only, so that the second attempt gets through.
test.each([
  ['the network', () => Object.assign(uploads, { answer: failWithNetworkError })],
  ['the resizing', () => jest.spyOn(images, 'resize').mockRejectedValueOnce(new Error('No memory'))],
  ['an answer without the item', () => Object.assign(uploads, { answer: () => ({ status: 'ok' }) })],
])('a photo that failed because of %s can be sent again', async (_, breakIt) => {
  // Spying again on the same method returns the existing spy, so this one also sees the calls in
  // the case that breaks the resizing.
  const resize = jest.spyOn(images, 'resize');
  await openTab();
  breakIt();
  await takePhoto();
  await press('Done');
  expect(alerted()).toEqual(['Food upload failed', 'Please wait for photo to finish saving']);

  // Lifts the failure and forgets the first attempt, so that the list of sent uploads shows
  // whether the double press below sent one photo or two.
  Object.assign(uploads, { answer: undefined, sent: [] });
  fireEvent.press(screen.getByRole('button', { name: 'Try Again' }));
  await press('Try Again');
  expect(screen.getByText('Your food photo has been saved!')).toBeTruthy();
  // There is no second announcement of an upload, because the status stays at failed until the
  // retry is stored.
  expect(screenReaderAnnouncements()).toEqual(
    [/^Uploading/, /upload failed/, /has been saved/].map((text) => expect.stringMatching(text)),
  );
  expect(uploads.sent).toMatchObject([{ img: 'file:///resized.jpg', meal_type: 'breakfast' }]);
  expect(resize).toHaveBeenLastCalledWith('file:///camera.jpg', { width: 1200, quality: 0.8 });
});

test('a photo gets neither the label nor a late response of the one before', async () => {
  await openTab();
  // Fails the first attempt, because the buttons to try again and to cancel appear only after a
  // failure.
  uploads.answer = failWithNetworkError;
  await takePhoto();
  fireEvent.changeText(screen.getByLabelText('Label this photo'), 'Old');
  const waiting: ((answer: object) => void)[] = [];
  // Leaves each further upload open and keeps its resolver, so that the test decides when the
  // answer arrives.
  uploads.answer = () => new Promise((answer) => waiting.push(answer));
  await press('Try Again');
  await press('Cancel');
  await wait(400);

  await takePhoto();
  // Answers the retry of the cancelled photo while the panel of the second one is open.
  waiting[0]?.({ status: 'ok', food_item: { id: 'late', date: '2021-06-10', time: new Date() } });
  await wait(400);
  // One waiting upload is the cancelled retry and the other the new photo, which must still show
  // as uploading.
  expect(waiting).toHaveLength(2);
  expect(screen.getByText('Uploading! Please wait...')).toBeTruthy();
  expect(screen.queryByDisplayValue('Old')).toBeNull();
});

test('a text that is not sent and an open photo prevent a reload, even while hidden', async () => {
  const { props } = await openTab();
  const type = (text: string) => fireEvent.changeText(screen.getByLabelText('What did you eat?'), text);
  await choose('TEXT');
  type('Soup');
  // Leaves the text mode without sending. The text is out of sight, but a reload would still lose
  // it.
  await choose('CAMERA');
  expect(hasBeenIdle(0)).toBe(false);
  await choose('TEXT');
  type('');
  expect(hasBeenIdle(0)).toBe(true);

  await choose('CAMERA');
  await wait(300);
  await takePhoto();
  // Hiding the tab hides the panel but does not close it, so the reload stays blocked until the
  // user presses the button for being done.
  screen.rerender(<FoodTab {...props} showing={false} />);
  await wait(400);
  expect(hasBeenIdle(0)).toBe(false);
  screen.rerender(<FoodTab {...props} />);
  await wait(400);
  await press('Done');
  await wait(400);
  expect(hasBeenIdle(0)).toBe(true);
});

test('pulling down twice fetches the food once, and returning to the tab fetches the attributes', async () => {
  const { props, requests } = await openTab();
  const asked = (word: string) => requests.filter(({ path }) => path.includes(word)).length;
  // Empties the array in place, because the backend keeps adding to this same one. The requests
  // from opening the tab are no longer counted.
  requests.length = 0;
  // The second pull follows 100 ms after the first and must not start another round.
  for (const ms of [100, 1600]) {
    act(() => screen.UNSAFE_getByType(RefreshControl).props.onRefresh());
    await wait(ms);
  }
  expect(['food-item', 'analytics', 'attribute'].map(asked)).toEqual([1, 1, 1]);

  for (const isFocused of [false, true]) screen.rerender(<FoodTab {...props} isFocused={isFocused} />);
  await wait(0);
  expect(asked('attribute')).toBe(2);
});

test('each second re-renders only the counter, and under another screen counter and camera stop', async () => {
  const { props } = await openTab(7);
  // Both spies still call the real functions. The first shows that the counter is drawn, the
  // second that the fasting stages are worked out again, which should not happen every second.
  const [counter, stages] = [jest.spyOn(fasting, 'formatFastingTime'), jest.spyOn(fasting, 'getFastingSteps')];
  await wait(500);
  expect(counter).toHaveBeenCalled();
  expect(stages).not.toHaveBeenCalled();
  expect(screen.getByTestId('camera')).toBeTruthy();

  screen.rerender(<FoodTab {...props} isFocused={false} />);
  // Forgets the calls made up to the moment the tab lost its focus.
  counter.mockClear();
  await wait(500);
  expect(counter).not.toHaveBeenCalled();
  expect(screen.queryByTestId('camera')).toBeNull();
});

test('back on the tab, a photo waits for the new camera, not for a photo that the last one never took', async () => {
  const { props } = await openTab();
  // The executor of the first promise below runs at once and puts its `reject` here, so the test
  // can fail the first picture later. The second picture never arrives.
  let fail = (_: Error) => {};
  const take = jest
    .spyOn(camera, 'takePicture')
    .mockReturnValueOnce(new Promise((_, reject) => (fail = reject)))
    .mockReturnValueOnce(new Promise(() => {}));
  await press('Add food photo');
  // Taking the focus away and giving it back removes the camera and mounts a new one while the
  // first picture is still pending.
  for (const isFocused of [false, true]) screen.rerender(<FoodTab {...props} isFocused={isFocused} />);
  await press('Add food photo');
  // The new camera is not ready yet, so this press must not reach it. After the 300 ms below, the
  // next press does.
  expect(take).toHaveBeenCalledTimes(1);
  await wait(300);
  await press('Add food photo');
  expect(take).toHaveBeenCalledTimes(2);

  // The late failure belongs to the first picture. It must not release the button while the second
  // one is still pending.
  fail(new Error('The camera was closed'));
  for (const ms of [0, 100]) await wait(ms);
  await press('Add food photo');
  expect(take).toHaveBeenCalledTimes(2);
});
