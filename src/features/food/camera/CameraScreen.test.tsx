/*
 * Drives the camera screen through the whole app, with a faked back end, uploads, clock and phone
 * camera. `openCamera` signs in, prepares the answers and opens the screen on top of Food; the
 * tests then press buttons and compare the uploads sent, the titles of the alerts and the stack of
 * screens. Time moves when a test advances it, so a test can stop between two steps, such as a
 * photo being sent and its upload failing. Several tests hold a promise open for that purpose.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { DeviceEventEmitter, StyleSheet } from 'react-native';
import type { ReactTestInstance } from 'react-test-renderer';
import { now } from '@/core/time';
import * as alerts from '@/platform/alert';
import * as backButton from '@/platform/backButton';
import { permissions } from '@/platform/permissions';
import { NavigationService, type RouteParams } from '@/shared/navigation';
import { type Answers, answerWith, refusedResponse, signIn } from '@/testing/backend';
import { failWithNetworkError, interceptUploads } from '@/testing/foodUploads';
import { advanceTime, openApp, stackOf } from '@/testing/openApp';
import { press, signOutAfterEach } from '@/testing/person';
import { camera } from '@/testing/phone';

signOutAfterEach();
/**
 * Alerts are recorded instead of shown. A test that needs an alert's button must take it from the
 * recorded arguments and call its `onPress`.
 */
const alert = jest.spyOn(alerts, 'alert').mockImplementation(() => undefined);
const microphone = (granted: boolean) => ({ granted, canAskAgain: true, status: granted ? 'granted' : 'denied' });
const alerted = () => alert.mock.calls.map(([title]) => title);
// Half past one at night is chosen because a meal at that hour still belongs to the evening
// before: on June 10 the camera offers dinner of June 9.
beforeEach(() => jest.setSystemTime(new Date(2021, 5, 10, 1, 30)));

/**
 * The fakes must be in place before the app opens, since opening already sends requests. The 500
 * ms give the camera time to become ready; earlier presses on the shutter would be ignored. A test
 * can set `uploads.answer` to make the following uploads fail or wait.
 */
async function openCamera(params: RouteParams['Camera'], answers: Answers = {}) {
  signIn({ id: 'ann' });
  const requests = answerWith(answers);
  const uploads = interceptUploads();
  await openApp(['Food'], ['Camera', params]);
  await advanceTime(500);
  return { requests, uploads };
}

test('a food photo can be saved again after a failure, is locked once saved, and closes only its own screen', async () => {
  // Keeps the answer to the food request pending until the test calls `refetched`. This holds the
  // screen in the state where the photo is saved but the screen has not closed yet.
  let refetched = (_: object) => {};
  const refetch = () => new Promise<object>((answer) => (refetched = answer));
  // The camera was left open since lunch.
  jest.setSystemTime(new Date(2021, 5, 9, 13));
  const { uploads } = await openCamera({}, { 'data/user/ann/days/2021-06-09/2021-06-09/food-item/': refetch });
  // The screen was opened at 1 pm and the photo is taken at 1:30 am. Expecting dinner proves that
  // the meal comes from the moment of the photo, not of opening.
  jest.setSystemTime(new Date(2021, 5, 10, 1, 30));
  await press('Take photo');
  expect(screen.getByText('ADD TO DINNER TONIGHT')).toBeTruthy();
  // Twenty minutes pass before saving, but the displayed and uploaded time must stay 1:30.
  jest.setSystemTime(new Date(2021, 5, 10, 1, 50));
  fireEvent.changeText(screen.getByLabelText('Add more details'), 'Noodles');
  expect(screen.getByText('Eaten around 1:30 am')).toBeTruthy();
  uploads.answer = () => refusedResponse('Seen before');
  await press('SAVE');
  uploads.answer = undefined;
  await press('SAVE');
  // The photo is already saved here, so the keyboard's send key must do nothing. The single entry
  // left after `slice(1)` and the three alerts below confirm it.
  fireEvent(screen.getByLabelText('Add more details'), 'submitEditing');
  await advanceTime(0);
  // The refused upload accounts for the first two titles: one with the reason from the back end,
  // one asking to try again.
  expect(alerted()).toEqual(['Error uploading this food', 'Upload failed', 'Added to dinner!']);
  expect(uploads.sent.slice(1)).toMatchObject([{ caption: 'Noodles', date: '2021-06-09', meal_type: 'dinner' }]);
  // The upload carries UTC: 1:30 am reads 05:30 in a time zone four hours behind it.
  expect(uploads.sent[1]?.time).toContain('T05:30');

  // Another screen now covers the camera. When the refetch ends, the camera must remove itself
  // from beneath and leave FoodBatch open.
  act(() => NavigationService.navigate('FoodBatch'));
  refetched({});
  await advanceTime(0);
  expect(stackOf()).toEqual(['Food', 'FoodBatch']);
});

test('from a meal, the photo goes to that meal and day without an alert', async () => {
  // Four days before June 10 is June 6. Both the meal and the date are given, so the hour of the
  // photo must not influence either.
  const { uploads } = await openCamera({ fromMeal: true, meal: 'lunch', date: now().subtract(4, 'days') });
  await press('Take photo');
  expect(screen.getByText('ADD TO LUNCH ON JUNE 6')).toBeTruthy();
  fireEvent(screen.getByLabelText('Add more details'), 'submitEditing');
  await advanceTime(40);
  expect(uploads.sent).toMatchObject([{ date: '2021-06-06', meal_type: 'lunch' }]);
  expect([alerted(), stackOf()]).toEqual([[], ['Food']]);
});

test('the caption stands above a keyboard of any height', async () => {
  await openCamera({});
  await press('Take photo');
  act(() => DeviceEventEmitter.emit('keyboardDidShow', { endCoordinates: { height: 420 } }));
  // Adds up the space below the input by walking from it to the root. Host views have a string as
  // their type; skipping the others avoids counting a style twice when a component passes it on. A
  // height of 420 exceeds the room reserved for a closed keyboard, so that fixed room alone would
  // fail.
  let below = 0;
  for (let view: ReactTestInstance | null = screen.getByLabelText('Add more details'); view; view = view.parent) {
    const { marginBottom, padding } = (typeof view.type === 'string' && StyleSheet.flatten(view.props.style)) || {};
    below += Number(marginBottom ?? 0) + Number(padding ?? 0);
  }
  expect(below).toBeGreaterThanOrEqual(420);
});

test('a chat photo is uploaded without resizing, and posted with its URL', async () => {
  const { uploads, requests } = await openCamera({ chat: true, ownerId: 'bob' });
  await press('Take photo');
  await press('Send');
  // `toEqual` rejects additional fields, so this also proves that no resizing options were sent.
  expect(uploads.sent).toEqual([{ img: '/camera.jpg' }]);
  // Either order is accepted, because the test cares that the recipient and the uploaded URL are
  // both in the message, not which comes first.
  expect(JSON.stringify(requests.find(({ method }) => method === 'POST'))).toMatch(
    /bob.*ann\/upload-1\.png|ann\/upload-1\.png.*bob/,
  );
  expect([alerted(), stackOf()]).toEqual([['Photo uploaded!'], ['Food']]);
});

test.each([
  ['SAVE', 'Back', {}],
  ['Send', 'Retake', { chat: true, ownerId: 'bob' }],
])(
  'after "%s", "%s" and the back key allow another photo only if the first could not be stored',
  async (save, back, params) => {
    // Records the handlers for the back key. The last one registered is called below as if the key
    // had been pressed.
    const listen = jest.spyOn(backButton, 'onBackPress');
    const { uploads } = await openCamera(params);
    let fail = () => {};
    uploads.answer = () => new Promise((_, reject) => (fail = () => reject(new TypeError('fetch failed'))));
    await press('Take photo');
    await press(save);
    await press(back);
    expect([screen.queryByRole('button', { name: 'Take photo' }), alerted()]).toEqual([null, ['Please wait']]);
    // The third argument of the alert holds its buttons: Stay, then Leave.
    const [, leave] = alert.mock.lastCall?.[2] ?? [];
    // The upload fails while the alert is still open, and Leave is pressed afterwards. The screen
    // must stay, because the photo was not stored and can be retried. The back key then returns to
    // the viewfinder.
    fail();
    await advanceTime(0);
    await act(async () => leave?.onPress?.());
    await act(async () => void listen.mock.lastCall?.[0]());
    expect(screen.getByRole('button', { name: 'Take photo' })).toBeTruthy();
    expect(stackOf()).toEqual(['Food', 'Camera']);
  },
);

test('a chat video that failed to upload can be sent again', async () => {
  const { uploads } = await openCamera({ chat: true, ownerId: 'bob' });
  fireEvent.press(screen.getByRole('radio', { name: 'Video' }));
  await advanceTime(0);
  await press('Record');
  await press('Stop recording');
  uploads.answer = failWithNetworkError;
  await press('Send');
  uploads.answer = undefined;
  await press('Send');
  // Index 1 is the second attempt; the first one failed with a network error.
  expect(uploads.sent[1]).toMatchObject({ owner_id: 'bob', video: '/camera.mp4' });
  expect([alerted(), stackOf()]).toEqual([['Upload failed', 'Video uploaded!'], ['Food']]);
});

test.each([
  ['with sound if the microphone is allowed', true],
  ['without sound if the microphone is denied, and requests it only once', false],
])('a photo requests no microphone, and a video is recorded %s', async (_, granted) => {
  const view = jest.spyOn(camera, 'CameraView');
  // The check must answer "denied" first, otherwise no request would follow.
  jest.spyOn(camera.Camera, 'getMicrophonePermissionsAsync').mockResolvedValueOnce(microphone(false));
  const request = jest
    .spyOn(camera.Camera, 'requestMicrophonePermissionsAsync')
    .mockResolvedValueOnce(microphone(granted));
  // Forgets earlier calls but keeps the answer prepared above.
  request.mockClear();
  await openCamera({ chat: true, ownerId: 'bob' });
  expect(request).not.toHaveBeenCalled();
  fireEvent.press(screen.getByRole('radio', { name: 'Video' }));
  await advanceTime(0);
  expect(view.mock.lastCall?.[0]).toMatchObject({ mode: 'video', mute: !granted });
  expect(request).toHaveBeenCalledTimes(1);
});

test('back from another screen, no photo is taken before the camera has started again', async () => {
  await openCamera({});
  act(() => NavigationService.navigate('FoodBatch'));
  // The camera closes while FoodBatch is open, so going back mounts a new viewfinder that isn't
  // ready. The first press below comes too early; after 300 ms the second one works.
  await advanceTime(700);
  act(() => void NavigationService.goBack());
  const take = jest.spyOn(camera, 'takePicture');
  await press('Take photo');
  expect(take).not.toHaveBeenCalled();
  await advanceTime(300);
  await press('Take photo');
  expect(take).toHaveBeenCalledTimes(1);
});

test('a double tap takes one photo, even if its second tap arrives before the next render', async () => {
  await openCamera({});
  const take = jest.spyOn(camera, 'takePicture');
  const shutter = screen.getByRole('button', { name: 'Take photo' });
  // Both presses share one `act`, so no render happens between them and the state `working` can't
  // stop the second. The ref in the viewfinder has to.
  await act(async () => {
    for (let tap = 0; tap < 2; tap++) fireEvent.press(shutter);
  });
  expect(take).toHaveBeenCalledTimes(1);
});

test('a photo that an iPhone could not store is not shown as taken', async () => {
  await openCamera({});
  // The camera answers without a URI. That must count as a failure: an alert, and no preview with
  // a SAVE button.
  jest.spyOn(camera, 'takePicture').mockResolvedValueOnce({});
  await press('Take photo');
  expect([alerted(), screen.queryByRole('button', { name: 'SAVE' })]).toEqual([['Camera not ready'], null]);
});

test('without camera access the screen can still be closed', async () => {
  // Asking can't help here: the check says denied and the request is blocked, so the screen shows
  // its message instead of a viewfinder.
  jest.spyOn(permissions, 'check').mockResolvedValueOnce('denied');
  jest.spyOn(permissions, 'request').mockResolvedValueOnce('blocked');
  await openCamera({});
  expect(screen.getByText('No access to camera')).toBeTruthy();
  await press('Back');
  expect(stackOf()).toEqual(['Food']);
});
