/*
 * Drives the meal screen inside the running app, with scripted server answers, and judges it by
 * what is shown, what was sent and which alerts were raised. `openLunch` signs a viewer in,
 * installs the answers, opens one lunch of the user `ann` and returns the list of requests, which
 * goes on growing while the test acts. Where the order of events matters, an answer is a promise
 * whose resolver the test keeps and calls later. The clock is Jest's fake one, so delayed work
 * runs when a test advances the time, and an expectation placed before that step sees the earlier
 * state.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { ScreenStackItem } from 'react-native-screens';
import type { ReactTestInstance } from 'react-test-renderer';
import { TarrowActions } from '@/core/tarrow/TarrowActions';
import { TarrowStore } from '@/core/tarrow/TarrowStore';
import { now } from '@/core/time';
import { UserActionCreators } from '@/core/user/UserActionCreators';
import * as alerts from '@/platform/alert';
import { doScreensPreventReload } from '@/platform/frame/preventReload';
import { images } from '@/platform/images';
import { photoLibrary } from '@/platform/photoLibrary';
import { type Answers, answerWith, offline, refusedResponse, signIn } from '@/testing/backend';
import { failWithNetworkError, interceptUploads } from '@/testing/foodUploads';
import { typeOnIphone } from '@/testing/iphoneKeyboard';
import { advanceTime, openApp, stackOf } from '@/testing/openApp';
import { press, signOutAfterEach } from '@/testing/person';
import * as rowNotes from './rows/rowNotes';

signOutAfterEach();
/**
 * The replacement does nothing, so a dialog never presses its own buttons: a test that needs a
 * confirmation has to call the button's `onPress` itself.
 */
const alert = jest.spyOn(alerts, 'alert').mockImplementation(() => undefined);
const alerted = () => alert.mock.calls.map(([title]) => title);
const DAY = '2021-06-10';
/**
 * Months count from 0 in `Date`, so 5 is June and the day matches `DAY`. Minutes may be negative
 * or exceed 59; they roll over into the neighbouring hour.
 */
const at = (hour: number, minute = 0) => new Date(2021, 5, 10, hour, minute);
// At 23:00 it is still the day of the meal, so lunch counts as today while its food and the photos
// of 13:00 lie in the past.
beforeEach(() => jest.setSystemTime(at(23)));

/**
 * `members` is spread last, so it can replace a default such as the noon time or the meal.
 */
const item = (id: string, members: object = {}) => ({
  id,
  user_id: 'ann',
  date: DAY,
  meal: 'lunch',
  time: at(12),
  ...members,
});
/**
 * Soup has calories and an analyst and so counts as analyzed, while the pie below has neither.
 * Tests choose between them to open a finished or an unfinished meal.
 */
const SOUP = item('soup', { caption: 'Soup', calories: 500, protein: 20, analyzed_by: 'ann' });
const PIE = item('pie', { caption: 'Pie', time: at(12, 10) });
const SEARCH = 'food-database/v2/search/instant';
const UPDATE = 'food-item/update';

let sessions = 0;

/**
 * `answers` adds to or replaces the default answers, and `viewer` is the person who looks at Ann's
 * meal: by default Ann herself, without any tags.
 */
async function openLunch(
  food: object[],
  answers: Answers = {},
  viewer: { id: string; tags?: string[] } = { id: 'ann' },
) {
  // A new session has no unsent comment of an earlier test.
  signIn(viewer, `session ${sessions++}`);
  // The spread comes last, so a test that gives an answer for the path of the day or of the search
  // replaces the default one.
  const requests = answerWith({
    [`data/user/ann/date/${DAY}/tarrow/`]: { food_items: food },
    [SEARCH]: { common: [{ food_name: 'pie' }], branded: [{ food_name: 'Pie', nix_item_id: 'a&b' }] },
    ...answers,
  });
  // The meal is opened on top of another screen, which gives the tests of arrows and swipes
  // something to go back to.
  await openApp(
    ['Nutritionist'],
    ['Meal', { userId: 'ann', date: now(), dateString: DAY, meal: 'lunch', subject: 'chat' }],
  );
  // The first step already exceeds the delays of 128 and 220 after which the screen starts its
  // fetches. The further steps leave room for the answers and what they set off.
  for (const ms of [500, 500, 500]) await advanceTime(ms);
  return requests;
}

/**
 * Replaces the whole text of the field, as `changeText` reports the full value and not the added
 * characters.
 */
const type = (label: string, text: string) => fireEvent.changeText(screen.getByLabelText(label), text);
/**
 * The clock moves on after the key, so that sending which the field puts off for a moment has
 * begun when the test continues.
 */
const submit = async (label: string) => {
  fireEvent(screen.getByLabelText(label), 'submitEditing');
  await advanceTime(40);
};
const DESCRIPTION = 'Didn’t take a photo? Just enter a description!';
const COMMENT = 'Ask question or comment on meal';

test('a meal cannot be marked as skipped before its food has loaded', async () => {
  // A placeholder until the day is requested: the handler then puts the resolver of its promise
  // here. Calling `answer` before the request would do nothing and leave the meal pending.
  let answer = (_day: object) => {};
  await openLunch([], { [`data/user/ann/date/${DAY}/tarrow/`]: () => new Promise((resolve) => (answer = resolve)) });
  expect(screen.queryByText('Didn’t eat anything?')).toBeNull();
  answer({ food_items: [] });
  await advanceTime(500);
  expect(screen.getByText('Didn’t eat anything?')).toBeTruthy();
});

test('a meal whose food could not be loaded allows adding food, but not marking it as skipped', async () => {
  // After a failure the screen can't tell an empty meal from one it couldn't load. Adding is
  // harmless in both cases, but a skip could contradict food that is already stored.
  await openLunch([], { [`data/user/ann/date/${DAY}/tarrow/`]: offline });
  expect(screen.getByText('Add your food')).toBeTruthy();
  expect(screen.queryByText('Didn’t eat anything?')).toBeNull();
});

test('the total waits for every item but a skip marker, and so do the owner’s comments', async () => {
  // Of the three items just the pie holds the total back: the soup is analyzed, and the skip
  // marker needs no analysis.
  await openLunch([item('skip', { caption: 'Skipped' }), SOUP, PIE]);
  expect(screen.getByText('Submitted to Food DUZER!')).toBeTruthy();
  expect([screen.queryByText(/480–550/), screen.queryByLabelText(COMMENT)]).toEqual([null, null]);
  // Fasting completes the pie without adding to the total: 480–550 is also the range shown for the
  // 500 calories of the soup alone.
  await press('Analyze');
  await press('Fasting');
  for (const text of ['Around 480–550 calories', 'Metabolic Coach', 'Macronutrient Profile'])
    expect(screen.getByText(text)).toBeTruthy();
  expect(screen.getByLabelText(COMMENT)).toBeTruthy();
});

// The two rows enclose the limit: 15 calories still extend the fast, 17 no longer do. Both count
// as minimal, so the sentence is the one difference.
test.each([
  [15, 1],
  [17, 0],
])('of a coffee with %d calories, %d sentences say that it extends the fast', async (calories, times) => {
  await openLunch([item('coffee', { caption: 'Coffee', calories, analyzed_by: 'ann' })]);
  expect(screen.getByText('Minimal calories')).toBeTruthy();
  expect(screen.queryAllByText(/^This meal extends your fasting time/)).toHaveLength(times);
});

test('a comment of spaces is not sent', async () => {
  const requests = await openLunch([SOUP]);
  type(COMMENT, '   ');
  await submit(COMMENT);
  // Opening the meal has already made requests, so the list is narrowed to POST before it is
  // expected to be empty.
  expect([alerted(), requests.filter(({ method }) => method === 'POST')]).toEqual([['Enter a message'], []]);
});

test('a comment is sent with the last word corrected by iOS, and its field is cleared', async () => {
  const requests = await openLunch([SOUP]);
  // The second text is what the person types, the third what iOS makes of it. The request has to
  // carry the corrected one.
  typeOnIphone(COMMENT, 'Too slaty?', 'Too salty?').done();
  await advanceTime(40);
  expect(requests.filter(({ method }) => method === 'POST')).toMatchObject([{ body: { message: 'Too salty?' } }]);
  expect(screen.getByLabelText(COMMENT)).toHaveDisplayValue('');
});

test('what is typed or selected during a request is kept when the response arrives', async () => {
  // The creation time gives the photo its accessible name, "Photo taken at 1:00 pm", by which the
  // test selects it below.
  const assets = [{ id: 'p', uri: 'ph://p', creationTime: at(13).valueOf(), mediaSubtypes: [] }];
  jest.spyOn(photoLibrary, 'list').mockResolvedValue({ assets, endCursor: '', hasNextPage: false });
  let answer = (_: object) => {};
  // Each request handled by `later` overwrites `answer`, so a test must answer one request before
  // it starts the next, or lose the first resolver.
  const later = () => new Promise<object>((resolve) => (answer = resolve));
  await openLunch([SOUP], { 'xfeed/create/': later });
  type(COMMENT, 'Too salty?');
  await submit(COMMENT);
  // Typed while the first comment is still on its way. Clearing the field on success must not take
  // this text along.
  type(COMMENT, 'And what about tomorrow?');
  answer({});
  await advanceTime(0);
  expect(screen.getByDisplayValue('And what about tomorrow?')).toBeTruthy();

  // New food doesn't go through the answers given to `openLunch` but through the intercepted
  // uploads, so these get the delayed answer separately.
  interceptUploads().answer = later;
  await press('Add more food');
  await advanceTime(300);
  type(DESCRIPTION, 'Pie');
  await submit(DESCRIPTION);
  type(DESCRIPTION, 'Tart');
  answer({ food_item: PIE });
  await advanceTime(300);
  expect(screen.getByDisplayValue('Tart')).toBeTruthy();
  // Now the roles change: the tart is being stored when a photo is selected. The empty description
  // field below belongs to that photo, which shows that the response neither closed it nor filled
  // in the text of the tart.
  await submit(DESCRIPTION);
  await press('Photo taken at 1:00 pm');
  answer({ food_item: item('tart', { caption: 'Tart' }) });
  await advanceTime(300);
  expect(screen.getByLabelText('What did you eat?')).toHaveDisplayValue('');
});

test('saving a label closes the editor only if the rating note is saved too', async () => {
  let answer = (_: object) => {};
  const later = () => new Promise<object>((resolve) => (answer = resolve));
  await openLunch([PIE], { [`${UPDATE}/caption/`]: later }, { id: 'ann', tags: ['coach'] });
  await press('Rename');
  type('Rating notes', 'Sweet');
  // The label is saved first while "Sweet" is still unsaved. Closing the editor on this response
  // would lose the note.
  await press('Update Meal Label');
  answer({});
  await advanceTime(0);
  expect(screen.getByDisplayValue('Sweet')).toBeTruthy();
  // The label waits for its response while the rating is stored. The note was unsaved at the press
  // but is saved when the response arrives, and it is the later moment that decides about closing.
  await press('Update Meal Label');
  await press('Update Rating');
  answer({});
  await advanceTime(0);
  expect(screen.queryByLabelText('Rating notes')).toBeNull();
  // The label was saved twice but is reported once: the second save closes the editor, which is
  // sign enough.
  expect(alerted()).toEqual(['Label updated', 'Rating updated']);
});

test('a rating that arrives while a member edits the label does not count as an unsaved note', async () => {
  await openLunch([PIE]);
  await press('Rename');
  // Ann has no coach tag here, so she can't have typed the note herself. It goes straight into the
  // store, as if a coach's rating had just been loaded.
  const rated = TarrowStore.getFoodByDay('ann', DAY).lunch?.map((food) => ({ ...food, ratingNotes: 'More greens' }));
  await act(async () => TarrowActions.receiveTarrowData({ userId: 'ann', foodItems: rated }));
  type('What did you eat?', 'Apple pie');
  await press('Update Meal Label');
  // An empty list of alerts matters as much as the closed editor: nothing warned her about a note
  // that isn't hers.
  expect([screen.queryByLabelText('What did you eat?'), alerted()]).toEqual([null, []]);
});

test('saving a label closes the editor if the rating note was emptied, since that cannot be sent', async () => {
  await openLunch([{ ...PIE, rating_notes: 'Sweet' }], {}, { id: 'ann', tags: ['coach'] });
  await press('Rename');
  // The empty field differs from the stored "Sweet", yet this difference must not hold the editor
  // open, as no request could ever settle it.
  type('Rating notes', '');
  await press('Update Meal Label');
  expect([screen.queryByLabelText('Rating notes'), alerted()]).toEqual([null, []]);
});

test('the arrows lead to the day before, and keep a single entry in the navigation stack', async () => {
  await openLunch([]);
  // One step back from lunch stays on June 10, the second crosses into the evening of June 9. The
  // screen replaces itself at each step, so the stack doesn't grow.
  for (const _ of [1, 2]) {
    await press('Previous meal');
    await advanceTime(500);
  }
  expect(screen.getByText('Food in Evening')).toBeTruthy();
  expect(screen.getByText('Wednesday, June 9')).toBeTruthy();
  expect(stackOf()).toEqual(['Nutritionist', 'Meal']);
});

// Both viewers carry the coach tag, so the id alone makes the difference between writing and
// reading.
test.each([
  ['the member', 'ann', true],
  ['a coach', 'nuria', false],
])('from a meal %s can open the day of its owner, and only the owner can write there', async (_, id, writes) => {
  await openLunch([SOUP], {}, { id, tags: ['coach'] });
  await press('Today, open the day');
  for (const ms of [700, 700]) await advanceTime(ms);
  expect(screen.getByText('Ate 480–550 calories')).toBeTruthy();
  fireEvent.press(screen.getByRole('tab', { name: 'Mind' }));
  expect(screen.queryByRole('button', { name: 'Check mood now' }) !== null).toBe(writes);
});

test.each([
  ['a meal', [SOUP], ['GLUCOSE INSIGHTS', 'High Spike', 'After eating Soup']],
  ['no food', [], []],
])('five readings of glucose around %s show %j', async (_, food, told) => {
  // The readings lie 20 minutes apart from 11:50 to 13:10, since minute -10 rolls back into the
  // hour before. One precedes the soup of 12:00, and the peak of 140 follows it by half an hour,
  // 45 above the first value.
  const bloodsugar = [95, 110, 140, 125, 100].map((glucose, i) => ({ id: `${i}`, glucose, time: at(12, 20 * i - 10) }));
  await openLunch(food, { [`data/user/ann/date/${DAY}/tarrow/`]: { food_items: food, bloodsugar } });
  const texts = screen.queryAllByText(/^(GLUCOSE INSIGHTS|.* Spike|After eating .*)$/);
  // The texts are compared as a list, so their order on the screen counts, and without food not
  // even the heading may appear.
  expect(texts.map(({ props }) => props.children)).toEqual(told);
});

describe('adding', () => {
  test('a new photo is added to the current meal', async () => {
    // Set before opening, because `openLunch` passes the current time on as the date of the meal.
    jest.setSystemTime(at(15));
    await openLunch([]);
    // The first button leaves lunch for dinner. The photo has to follow to the meal now open, not
    // to the one the test began with.
    for (const button of ['Next meal', 'Take food photo']) {
      await press(button);
      for (const ms of [500, 500, 500]) await advanceTime(ms);
    }
    await press('Take photo');
    expect(screen.getByText('ADD TO DINNER TODAY')).toBeTruthy();
  });

  test('a skip is stored once however often it is pressed, and can be undone without a confirmation', async () => {
    // The answer for the day holds this same array, so the skip pushed into it below belongs to
    // the day when it is loaded again.
    const eaten: object[] = [];
    await openLunch(eaten);
    const uploads = interceptUploads();
    uploads.answer = ({ caption }) => {
      const food_item = item('skip', { caption });
      eaten.push(food_item);
      return { food_item };
    };
    const skip = screen.getByRole('button', { name: 'Didn’t eat anything?' });
    // Both presses share one `act`, so React doesn't render between them. A button that is merely
    // disabled by the next render would let the second press through.
    await act(async () => [fireEvent.press(skip), fireEvent.press(skip)]);
    await advanceTime(0);
    // Matching against an array also checks its length, so a second upload would fail here.
    expect(uploads.sent).toMatchObject([{ caption: 'Skipped', meal_type: 'lunch', date: DAY }]);
    await press('Cancel');
    expect(screen.getByText('Add your food')).toBeTruthy();
    expect(alerted()).toEqual([]);
  });

  test('a new member has to describe a photo, and both are kept until they are stored', async () => {
    const assets = [{ id: 'p', uri: 'ph://p', creationTime: at(13).valueOf(), mediaSubtypes: [] }];
    jest.spyOn(photoLibrary, 'list').mockResolvedValue({ assets, endCursor: '', hasNextPage: false });
    jest.spyOn(photoLibrary, 'locationOf').mockResolvedValue({ latitude: 1.5, longitude: -2 });
    await openLunch([]);
    await act(async () => {
      // The answer echoes what was sent, so the attribute reaches the user's data as the server
      // would return it. `Object` turns an absent body into an empty object that can be spread.
      answerWith({ 'data/user/create/attribute/': ({ body }) => ({ attribute: { id: 'x', ...Object(body) } }) });
      // A start two days before the meal makes Ann a new member, who may not save a photo without
      // describing it.
      await UserActionCreators.setAttribute('ann', 'x_start', '', '2021-06-08');
    });
    const uploads = interceptUploads();
    await press('Add your food');
    await advanceTime(300);
    await press('Photo taken at 1:00 pm');
    await press('Save');
    type('What did you eat?', 'Pie');
    // Two different failures follow: here the image can't be resized, and with the next press the
    // upload itself breaks off. Both raise the same alert, hence the two equal entries expected
    // below.
    jest.spyOn(images, 'resize').mockRejectedValueOnce(new Error('No room'));
    await press('Save');
    uploads.answer = failWithNetworkError;
    await press('Save');
    expect(alerted()).toEqual([
      expect.stringContaining('short description'),
      ...Array(2).fill('Food item failed to save'),
    ]);

    uploads.answer = undefined;
    // Neither the photo nor "Pie" is entered again, so this upload can succeed only if both
    // outlived the failures.
    await press('Save');
    // The time is that of the photo, 13:00, and not the 23:00 of the clock. It is sent without
    // milliseconds, and the location as latitude and longitude with a comma between.
    expect(uploads.sent.at(-1)).toMatchObject({
      caption: 'Pie',
      location: '1.5,-2',
      gvisit_id: '',
      time: at(13).toISOString().replace('.000', ''),
    });
    expect(screen.queryByLabelText('What did you eat?')).toBeNull();
    expect(screen.getByText('Pie')).toBeTruthy();
  });
});

describe.each([
  ['refused', refusedResponse()],
  ['lost', offline],
])('a write that is %s', (_, failure) => {
  // Gives all the listed paths the failure of the current row, so both kinds of failure run
  // through the same steps.
  const failing = (...paths: string[]) => Object.fromEntries(paths.map((path) => [path, failure]));

  test('leaves label, time, rating, comment and row as they were, and keeps the typed text', async () => {
    const updates = ['caption', 'rating', 'time'].map((what) => `${UPDATE}/${what}/`);
    // Five paths for five writes: label, rating, time, comment and deletion. The count of alerts
    // below relies on this.
    const paths = [...updates, 'xfeed/create/', 'data/user/ann/delete/pie/food-item/'];
    await openLunch([PIE], failing(...paths), { id: 'ann', tags: ['coach'] });
    type(COMMENT, 'Too sweet?');
    await submit(COMMENT);
    await advanceTime(0);
    await press('Rename');
    type('What did you eat?', 'Tart');
    await press('Update Meal Label');
    fireEvent.press(screen.getByRole('radio', { name: '4' }));
    fireEvent(screen.getByLabelText('Time eaten'), 'change', at(14).valueOf());
    await advanceTime(0);
    expect(screen.getByDisplayValue('Tart')).toBeTruthy();
    await press('Close the editor');
    await press('Delete Pie');
    // Deleting asks first. The third argument of the alert is its list of buttons, and the second
    // of them confirms.
    await act(async () => alert.mock.lastCall?.[2]?.[1]?.onPress?.());
    await advanceTime(0);
    // The filter drops titles such as the question before the deletion and leaves one per failed
    // write.
    expect(alerted().filter((title) => title.includes(' not '))).toHaveLength(5);
    expect(screen.getByText('Pie')).toBeTruthy();
    // The pie was eaten at 12:10. The hour is left open, but the rejected 14:00 would end in :00.
    expect(screen.getByText(/^Around \d+:10/)).toBeTruthy();
    expect(screen.queryByText(/⭐/)).toBeNull();
    expect(screen.getByDisplayValue('Too sweet?')).toBeTruthy();
  });

  test('keeps the workspace, and retrying a repeat does not count it twice', async () => {
    // A dish of the same name in another meal of that day: it doesn't show up at lunch but can be
    // repeated from there.
    const earlier = item('old', { caption: 'Soup', meal: 'dinner', calories: 300, nutrients: { lycopene: 7 } });
    const requests = await openLunch([SOUP, earlier], failing(`${UPDATE}/nutrients/`));
    for (const button of ['View Details', 'Change nutrition details', 'Edit']) await press(button);
    // Half-typed numbers must stay as they are: turning "0." into a number and back would swallow
    // the point, and nobody could type 0.5.
    for (const text of ['0', '0.', '0.5']) {
      type('fat', text);
      expect(screen.getByLabelText('fat').props.value).toBe(text);
    }
    // A negative amount and two that overflow to infinity, once by exponent and once by 400
    // digits, are refused, so the field stays at 0.5.
    for (const text of ['-50', '1e999', '9'.repeat(400)]) {
      type('fat', text);
      expect(screen.getByLabelText('fat').props.value).toBe('0.5');
    }
    await press('Save Changes');
    expect(screen.getByDisplayValue('0.5')).toBeTruthy();
    for (const button of ['Other ways to analyze', 'Repeat']) await press(button);
    expect(screen.getAllByText(/7mcg lycopene/)).not.toHaveLength(0);
    // Both rows lead to the same dish, so the second press retries the failed first one.
    for (const row of screen.getAllByRole('button', { name: 'Repeat Soup' })) {
      fireEvent.press(row);
      await advanceTime(0);
    }
    // The retry again sends 300 calories. Had the first attempt left a trace, its amounts or its
    // note would be added up.
    expect(requests.filter(({ path }) => path.startsWith(UPDATE)).map(({ body }) => body)).toMatchObject([
      { calories: 500, protein: 20, fat: 0.5, analyzed_by: 'ann' },
      { calories: 300, notes: 'Repeated item: Soup' },
      { calories: 300, notes: 'Repeated item: Soup' },
    ]);
    expect(alerted()).toHaveLength(3);
    // Nothing was stored, so the item is back at its 500 calories.
    expect(TarrowStore.getFoodByDay('ann', DAY).lunch).toMatchObject([{ calories: 500 }]);
  });
});

test('if the user presses one earlier meal and at once another, the nutrients of the last are stored', async () => {
  // Collects one resolver per request, so that two repeats can wait at the same time.
  const responses: (() => void)[] = [];
  const earlier = [
    item('old', { caption: 'Soup with beans', meal: 'dinner', calories: 300, nutrients: {} }),
    item('older', { caption: 'Soup with peas', meal: 'dinner', calories: 400, nutrients: {} }),
  ];
  await openLunch([SOUP, ...earlier], {
    [`${UPDATE}/nutrients/`]: () => new Promise((resolve) => responses.push(() => resolve({}))),
  });
  for (const button of ['View Details', 'Change nutrition details', 'Repeat']) await press(button);
  // No time passes between the presses, so the second dish is chosen before the first has been
  // answered.
  for (const name of ['Repeat Soup with beans', 'Repeat Soup with peas'])
    for (const row of screen.getAllByRole('button', { name })) fireEvent.press(row);
  // The panel stays open after one answer and closes after the second. Closing at once would
  // suggest that the last choice had been stored.
  for (const isOpen of [true, false]) {
    await advanceTime(0);
    responses.pop()?.();
    await advanceTime(0);
    expect(screen.queryByText('Repeat nutrition from a recent meal') !== null).toBe(isOpen);
  }
  expect(TarrowStore.getFoodByDay('ann', DAY).lunch).toMatchObject([{ calories: 400 }]);
});

// The rows cover a new amount, an amount set back to its old value, and one typed after a repeat
// has replaced the rest. In the second, 0 must be sent although the item had no caffeine, because
// the pending save stores 200. In the third, the repeat discards the unsaved 200.
test.each([
  [['Save Changes'], 'fat', '7', { calories: 500, caffeine: 200, fat: 7 }],
  [['Save Changes'], 'caffeine', '0', { calories: 500, caffeine: 0 }],
  [
    ['Other ways to analyze', 'Repeat', 'Repeat Soup', 'Other ways to analyze', 'Edit'],
    'protein',
    '7',
    { calories: 300, caffeine: 0, protein: 7, nutrients: { lycopene: 7 } },
  ],
])('%j: %s that becomes %s during the save is kept', async (buttons, field, text, kept) => {
  let answer = (_: object) => {};
  const earlier = item('old', { caption: 'Soup', meal: 'dinner', calories: 300, nutrients: { lycopene: 7 } });
  const requests = await openLunch([SOUP, earlier], {
    [`${UPDATE}/nutrients/`]: () => new Promise((resolve) => (answer = resolve)),
  });
  for (const button of ['View Details', 'Change nutrition details', 'Edit']) await press(button);
  type('caffeine', '200');
  for (const name of buttons) {
    // A dish may be listed more than once, so the first button of that name is taken.
    fireEvent.press(screen.getAllByRole('button', { name })[0] as ReactTestInstance);
    await advanceTime(0);
  }
  // The save is still unanswered. Its response covers the earlier values and must not mark this
  // one as saved.
  type(field, text);
  await press('Done');
  expect(alerted()).toEqual(['Leave without saving?']);
  answer({});
  await advanceTime(0);
  await press('Save Changes');
  const saved = requests.filter(({ path }) => path.startsWith(UPDATE)).at(-1)?.body;
  expect(saved).toMatchObject(kept);
});

// A comma before three digits separates thousands, so "1,250" is 1250, but after a leading zero it
// is a decimal comma, so "0,125" is 0.125.
test.each([
  ['7', 7],
  ['1,250', 1250],
  ['0,125', 0.125],
])('an amount corrected to %s is saved as %d, and another device’s changes are kept', async (text, sodium) => {
  // The meal was opened with 20 g of protein, and this later answer has 30. Just sodium was
  // edited, so the save has to take over the 30.
  const changed = { ...SOUP, protein: 30 };
  const requests = await openLunch([SOUP], {
    [`data/user/ann/days/${DAY}/${DAY}/food-item/`]: { food_items: [changed] },
  });
  for (const button of ['View Details', 'Change nutrition details', 'Edit']) await press(button);
  type('sodium', text);
  await press('Done');
  expect(alerted()).toEqual(['Leave without saving?']);
  await press('Save Changes');
  const saved = requests.find(({ path }) => path.startsWith(UPDATE))?.body;
  expect(saved).toMatchObject({ calories: 500, protein: 30, nutrients: { sodium } });
});

test('if the response to a save was lost, an amount that is changed back is saved again', async () => {
  // The server returns caffeine 200 although the response to the save never came, as if the write
  // had arrived and its confirmation had not.
  const requests = await openLunch([SOUP], {
    [`data/user/ann/days/${DAY}/${DAY}/food-item/`]: { food_items: [{ ...SOUP, caffeine: 200 }] },
    [`${UPDATE}/nutrients/`]: offline,
  });
  for (const button of ['View Details', 'Change nutrition details', 'Edit']) await press(button);
  // The 0 equals the value at opening. Comparing with that alone would find no change and leave
  // 200 on the server.
  for (const amount of ['200', '0']) {
    type('caffeine', amount);
    await press('Save Changes');
  }
  const saved = requests.filter(({ path }) => path.startsWith(UPDATE)).at(-1)?.body;
  expect(saved).toMatchObject({ calories: 500, caffeine: 0 });
  await press('Done');
  expect(alerted().at(-1)).toBe('Leave without saving?');
});

test('two analyses of the same dish are not mixed', async () => {
  // Nuria's analysis has 40 g of fat and protein each, which nobody enters here. Either number in
  // a request would show that it was mixed with Ann's.
  const theirs = { ...PIE, calories: 600, fat: 40, protein: 40, analyzed_by: 'nuria' };
  let answer = (_: object) => {};
  const requests = await openLunch([PIE], {
    [`data/user/ann/days/${DAY}/${DAY}/food-item/`]: { food_items: [theirs] },
    [`${UPDATE}/nutrients/`]: () => new Promise((resolve) => (answer = resolve)),
  });
  for (const button of ['Analyze', 'Search']) await press(button);
  type('calories', '240');
  type('carbohydrates', '60');
  await press('Save');
  // Typed while the first save waits, so the second request must differ from it in fat alone.
  // Protein stays 0 instead of becoming 40.
  type('fat', '1');
  answer({});
  await advanceTime(0);
  await press('Save Changes');
  const saved = requests.filter(({ path }) => path.startsWith(UPDATE)).map(({ body }) => body);
  const ours = { calories: 240, carbohydrates: 60, protein: 0 };
  expect(saved).toMatchObject([
    { ...ours, fat: 0 },
    { ...ours, fat: 1 },
  ]);
});

test('an analysis that arrives while the panel is open can be corrected there', async () => {
  const theirs = { ...PIE, calories: 600, fat: 40, analyzed_by: 'nuria' };
  const requests = await openLunch([PIE], {
    'data/user/ann/days/2021-05-01/2021-06-10/food-item/': { food_items: [theirs] },
    [`data/user/ann/days/${DAY}/${DAY}/food-item/`]: { food_items: [theirs] },
  });
  for (const button of ['Analyze', 'Change nutrition details', 'Edit']) await press(button);
  expect(screen.getByLabelText('calories').props.value).toBe('600');
  type('protein', '7');
  await press('Save Changes');
  const saved = requests.find(({ path }) => path.startsWith(UPDATE))?.body;
  expect(saved).toMatchObject({ calories: 600, fat: 40, protein: 7 });
});

test('the food database gets no token, and a slow search does not replace a later one', async () => {
  const FIELD = 'Search for a food or add each ingredient';
  let answerFirst = (_: object) => {};
  const requests = await openLunch([PIE], {
    [SEARCH]: ({ query }) =>
      query.query === 'Pie'
        ? new Promise((answer) => (answerFirst = answer))
        : {
            common: query.query === 'tart' ? [{ food_name: 'tart' }] : [],
            branded: [{ food_name: 'Tarte', nix_item_id: 'a&b' }],
          },
  });
  await press('Analyze');
  await press('Search');
  for (const text of ['tart', 'odd dish']) {
    type(FIELD, text);
    await submit(FIELD);
    await advanceTime(0);
  }
  answerFirst({ common: [{ food_name: 'pie' }] });
  await advanceTime(0);
  expect(alerted()).toEqual(['No matches found for odd%20dish']);
  // The match is exact in case, so the item "Pie" itself doesn't count, just the late result
  // "pie".
  expect(screen.queryByText('pie')).toBeNull();
  fireEvent.press(screen.getByText('Tarte'));
  await advanceTime(0);
  // The id contains an ampersand, so it arrives whole only if it was encoded in the address.
  expect(requests.at(-1)?.query).toEqual({ nix_item_id: 'a&b' });
  // The full list of header names is compared, so that an added header, such as one with the
  // session's token, fails the test.
  expect(Object.keys(requests.at(-1)?.headers ?? {})).toEqual([
    'x-app-id',
    'x-app-key',
    'x-remote-user-id',
    'Content-Type',
  ]);
});

test('a nutritionist can rate a member’s food, but not add or delete any', async () => {
  await openLunch([PIE], {}, { id: 'nuria', tags: ['nutritionist'] });
  expect(screen.queryByRole('button', { name: /^(Delete|Add more)/ })).toBeNull();
  await press('Rename');
  fireEvent.press(screen.getByRole('radio', { name: '2' }));
  type('Rating notes', 'Sweet');
  await press('Update Rating');
  await press('Close the editor');
  expect(screen.getByText('⭐️⭐️ · Sweet')).toBeTruthy();
});

test('a changed label prevents a reload until its editor is closed', async () => {
  await openLunch([PIE]);
  await press('Rename');
  // Records the answer at three moments: with the editor open but unchanged, after typing, and
  // after closing.
  const held = [doScreensPreventReload()];
  type('What did you eat?', 'Apple pie');
  held.push(doScreensPreventReload());
  await press('Close the editor');
  expect([...held, doScreensPreventReload()]).toEqual([false, true, false]);
});

/** Does what the swipe on iOS does: it closes the focused screen without asking, unless its `gestureEnabled` is off. */
async function swipeBack(): Promise<string[]> {
  // The last item of the stack is the screen on top. Without one, `gestureEnabled` is undefined
  // and the swipe does nothing.
  const { gestureEnabled, onDismissed } = screen.UNSAFE_getAllByType(ScreenStackItem).at(-1)?.props ?? {};
  if (gestureEnabled) await act(async () => onDismissed({ nativeEvent: { dismissCount: 1 } }));
  return stackOf();
}

test('on iOS, a swipe does not close a meal under an open panel or photo', async () => {
  const assets = [{ id: 'p', uri: 'ph://p', creationTime: at(13).valueOf(), mediaSubtypes: [] }];
  jest.spyOn(photoLibrary, 'list').mockResolvedValue({ assets, endCursor: '', hasNextPage: false });
  await openLunch([SOUP]);
  for (const button of ['Add more food', 'Photo taken at 1:00 pm', 'Close the preview']) {
    await press(button);
    await advanceTime(300);
    // The button is part of the comparison so that a failure names the step. After the third, the
    // preview is gone but the panel below is still open and keeps the swipe off.
    expect([button, await swipeBack()]).toEqual([button, ['Nutritionist', 'Meal']]);
  }
  await press('Cancel');
  await advanceTime(300);
  expect(await swipeBack()).toEqual(['Nutritionist']);
});

test('typing neither rebuilds the state nor re-renders a row', async () => {
  await openLunch([SOUP, PIE], {}, { id: 'ann', tags: ['coach'] });
  // The first spy notices a rebuilt state, the second a rendered row. Both still call the real
  // functions.
  const work = [jest.spyOn(TarrowStore, 'getFoodByDay'), jest.spyOn(rowNotes, 'notesOf')];
  const steps: [buttons: string[], fields: string[]][] = [
    [[], [COMMENT]],
    [['Add more food'], [DESCRIPTION]],
    [
      ['Analyze', 'Search'],
      ['calories', 'Search for a food or add each ingredient'],
    ],
    [['Edit Details'], ['What did you eat?', 'Rating notes']],
  ];
  for (const [buttons, fields] of steps) {
    // An open panel hides the screen behind it from accessibility, so the buttons there are found
    // only with hidden elements included.
    for (const name of buttons) fireEvent.press(screen.getByRole('button', { name, includeHiddenElements: true }));
    await advanceTime(300);
    // Opening a panel may do such work, so the counts start again right before the typing.
    for (const spy of work) spy.mockClear();
    for (const field of fields) type(field, '12');
    expect(work.map((spy) => spy.mock.calls.length)).toEqual([0, 0]);
  }
});

test('the queue mounts only a few of its members, finds them by name and opens their meals', async () => {
  const mounted: number[] = [];
  for (const length of [100, 1000]) {
    // `timesince` grows with the index, so the last member has waited longest and is expected at
    // the top.
    const all = Array.from({ length }, (_, i) => ({ id: `${i}`, name: `Member ${i}`, missing: 1, timesince: i + 1 }));
    signIn({ tags: ['coach', 'nutritionist'] });
    answerWith({ 'ann/xclients/': { clients: [], unassigned: [], all } });
    await openApp(['Nutritionist']);
    for (const ms of [500, 500, 500]) await advanceTime(ms);
    const names = screen.getAllByText(/^Member/).map(({ props }) => props.children);
    expect(names[0]).toBe(`Member ${length - 1}`);
    mounted.push(names.length);
    // Case is ignored and the text may start inside the name. "Member 10" doesn't match, as its
    // space is followed by 1.
    type('Search', 'BER 0');
    expect(screen.getAllByText(/^Member/)).toHaveLength(1);
    fireEvent.press(screen.getByRole('button', { name: /^Member 0/ }));
    expect(stackOf()).toEqual(['Nutritionist', 'Analytics']);
    // The app is opened again in the next round, and a tree left mounted would mix with it.
    screen.unmount();
  }
  // Ten times the members must not mount more rows.
  expect(mounted[1]).toBe(mounted[0]);
});

test('a coach opens a meal by its owner’s id alone', async () => {
  const ann = { id: 'ann', username: 'ann', first_name: 'Ann' };
  // The meal is opened with the id `ann` and no name, so the name in the title must come from this
  // account request.
  await openLunch([PIE], { 'account/id/ann/': { user: ann } }, { id: 'nuria', tags: ['coach'] });
  expect(screen.getByText('Ann’s Daytime')).toBeTruthy();
});
