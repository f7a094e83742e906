/*
 * Tests the food photos from the outside: the batch upload, the picker of a meal and the streak on
 * the overview. The photo library is replaced by an array, and the clock stands at 23:00 on 10
 * June 2021 when a test begins. Batch tests go through `openDay`, which prepares the backend and
 * the library, opens the screen and returns the record of uploads. Picker tests render
 * `MealMediaPicker` directly. Tests answer pending requests and advance time by hand, so the order
 * of those steps matters.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { TarrowActions } from '@/core/tarrow/TarrowActions';
import { now } from '@/core/time';
import * as alerts from '@/platform/alert';
import { onBackPress } from '@/platform/backButton';
import { doScreensPreventReload } from '@/platform/frame/preventReload';
import { images } from '@/platform/images';
import { permissions } from '@/platform/permissions';
import { type PhotoAsset, photoLibrary } from '@/platform/photoLibrary';
import * as remote from '@/platform/RemoteImage';
import { type Answers, answerWith, signIn } from '@/testing/backend';
import { failWithNetworkError, interceptUploads } from '@/testing/foodUploads';
import { advanceTime, openApp, setAppState, stackOf } from '@/testing/openApp';
import { press, signOutAfterEach, wait } from '@/testing/person';
import { MealMediaPicker } from './entries/picker';

// Jest hoists this call above the imports, so that app code gets the mock as well. The mock
// remembers its handlers, which lets `pressBackKey` call the latest one.
jest.mock('@/platform/backButton', () => ({ onBackPress: jest.fn(() => () => {}) }));
signOutAfterEach();
const alert = jest.spyOn(alerts, 'alert').mockImplementation(() => undefined);
/**
 * Months count from zero, so 5 is June. `VISITS` contains the same date and has to change along
 * with it.
 */
const at = (hour: number, minute = 0) => new Date(2021, 5, 10, hour, minute);
beforeEach(() => jest.setSystemTime(at(23)));

/**
 * The ID comes from the time, so two photos of the same moment would count as one in
 * `loadPhotoPages`.
 */
const photo = (time: Date, ...mediaSubtypes: string[]): PhotoAsset => ({
  id: `p${time.valueOf()}`,
  uri: 'ph://photo',
  creationTime: time.valueOf(),
  mediaSubtypes,
});
/**
 * Photos are one second apart from 1:00 on: 3100 of them end at 1:51:39, still on the same day.
 */
const many = (count: number) =>
  Array.from({ length: count }, (_, index) => photo(new Date(at(1).valueOf() + 1000 * index)));

/**
 * Serves pages from the array, which is filtered again for each request. A test can therefore add
 * photos to its array later, and the next request finds them.
 */
function fillLibrary(photos: PhotoAsset[]) {
  jest.spyOn(photoLibrary, 'list').mockImplementation(async ({ createdAfter, createdBefore, first, after = '0' }) => {
    const all = photos.filter(({ creationTime }) => creationTime > createdAfter && creationTime < createdBefore);
    // The cursor is the index of the next photo. With 45 photos and pages of 20, the cursor '40'
    // gives the last five, `end` is 60, and no further page is announced.
    const end = Number(after) + first;
    return { assets: all.slice(Number(after), end), endCursor: String(end), hasNextPage: end < all.length };
  });
}

describe('the batch upload', () => {
  const CAFE = { id: 'c'.repeat(36), name: 'Cafe', start_time: at(12), end_time: at(17), latitude: 1, longitude: 2 };
  const VISITS = 'ann/ai/days/2021-06-10/2021-06-10/visits/';
  const tiles = () => screen.queryAllByRole('checkbox');
  // Finds a part of the label, with the time on a 12-hour clock: '4:05' is the photo of 16:05. Two
  // matching tiles would make `getByRole` throw.
  const pick = (time: string) => fireEvent.press(screen.getByRole('checkbox', { name: new RegExp(time) }));

  async function openDay(photos: PhotoAsset[], answers: Answers = {}) {
    signIn();
    answerWith(answers);
    fillLibrary(photos);
    await openApp(['Food'], ['FoodBatch', { start: now(), end: now(), daily: true }]);
    for (const ms of [500, 500, 500]) await advanceTime(ms);
    return interceptUploads();
  }

  test('photos move under visits that load later, stay selected, and are stored with the time when they were taken', async () => {
    // Is replaced once visits are requested. Until the test calls it, that request stays pending,
    // and the photos are shown without visits.
    let visitsCome = (_: object) => {};
    const photos = [photo(at(16, 5)), photo(at(12, 30)), photo(at(13), 'screenshot'), photo(at(18)), photo(at(22))];
    // This visit ended two hours ago. The app gets the end of a visit late, so it assumes that the user is still there, and
    // lists the photo of 22:00 under this visit.
    const home = { ...CAFE, id: 'h'.repeat(36), name: 'Home', start_time: at(20), end_time: at(21) };
    const uploads = await openDay(photos, { [VISITS]: () => new Promise((answer) => (visitsCome = answer)) });
    expect(tiles()).toHaveLength(4);
    pick('4:05');
    visitsCome({ visits: [CAFE, home] });
    await advanceTime(0);
    expect(screen.getByText('At Cafe')).toBeTruthy();
    // The photo of 18:00 is gone, as it falls between the two visits. The one of 16:05 is still
    // selected, so the two picks below make three images.
    expect(tiles()).toHaveLength(3);

    for (const time of ['12:30', '10:00']) pick(time);
    await press('Add these 3 images');
    for (const button of screen.getAllByLabelText('Remove this photo').slice(2)) fireEvent.press(button);
    for (const field of screen.getAllByLabelText('Add a label').slice(0, 1)) fireEvent.changeText(field, 'Cake');
    await press('Upload these food photos');
    await advanceTime(200);
    // At 16:05 the `library` rule of `calculateMeal` gives dinner, as its evening begins at 16,
    // whereas `camera` and `typed` would give lunch. The time is expected without milliseconds.
    expect(uploads.sent).toMatchObject([
      { caption: 'Cake', meal_type: 'dinner', gvisit_id: CAFE.id, time: at(16, 5).toISOString().replace('.000', '') },
      { caption: '', meal_type: 'lunch' },
    ]);
    expect(screen.getByText('Saved 2 images')).toBeTruthy();

    await press('Previous Day (Wednesday)');
    await advanceTime(500);
    await press('Day after');
    await advanceTime(500);
    expect(stackOf()).toEqual(['Food', 'FoodBatch']);
    expect(screen.getAllByRole('checkbox', { name: /uploaded/ })).toHaveLength(2);
  });

  // Calls the handler that was registered last. `act` applies the updates that follow. Without a
  // handler, nothing happens.
  const pressBackKey = () => act(async () => void jest.mocked(onBackPress).mock.lastCall?.[0]());

  test('it ends even if uploads fail, and retries them with their labels', async () => {
    const uploads = await openDay([photo(at(9)), photo(at(10))]);
    uploads.answer = failWithNetworkError;
    for (const time of ['9:00', '10:00']) pick(time);
    await press('Add these 2 images');
    for (const field of screen.getAllByLabelText('Add a label')) fireEvent.changeText(field, 'Cake');
    // Returns from the labels to the selection. The labels typed before must survive this, as the
    // uploads checked below all carry 'Cake'.
    await pressBackKey();
    expect(doScreensPreventReload()).toBe(true);
    await press('Add these 2 images');
    await press('Upload these food photos');
    await pressBackKey();
    await advanceTime(200);
    expect(alert.mock.lastCall?.[0]).toBe('Image upload failed');
    expect(screen.getByText('Saved 0 images')).toBeTruthy();

    uploads.answer = undefined;
    await press('Try Again');
    await advanceTime(200);
    expect(screen.getByText('Saved 2 images')).toBeTruthy();
    // Failed attempts are recorded too: two that failed and two retries make four.
    expect(uploads.sent.map(({ caption }) => caption)).toEqual(Array(4).fill('Cake'));
    expect([screen.queryByText('Try Again'), doScreensPreventReload()]).toEqual([null, false]);
    await press('Done adding food');
    expect(stackOf()).toEqual(['Food']);
  });

  test('a photo that never arrives from iCloud fails two minutes after the last one that did, and can be retried', async () => {
    const uploads = await openDay([photo(at(9)), photo(at(10))]);
    // Holds one resolver per resize, in the order of the calls: 0 and 1 are the two photos, 2 is
    // the retry of the second photo.
    const requests: ((file: string) => void)[] = [];
    jest.spyOn(images, 'resize').mockImplementation(() => new Promise((arrive) => requests.push(arrive)));
    async function arrive(request: number, file: string) {
      requests[request]?.(file);
      await advanceTime(0);
    }
    for (const time of ['9:00', '10:00']) pick(time);
    await press('Add these 2 images');
    await press('Upload these food photos');
    await advanceTime(100_000);
    await arrive(0, 'first.jpg');
    await advanceTime(100_000);
    // 200 seconds have passed since the start, but only 100 since the first photo arrived. The
    // next 20 complete the two minutes.
    expect([screen.queryByText('Try Again'), alert.mock.calls]).toEqual([null, []]);
    await advanceTime(20_000);
    expect(alert.mock.lastCall?.[0]).toBe('Image upload failed');

    await press('Try Again');
    await advanceTime(100_000);
    // This answers the request from before the retry. Its file isn't uploaded, yet the wait starts
    // over: 200 seconds after the retry there is no failure.
    await arrive(1, 'too late.jpg');
    await advanceTime(100_000);
    expect(screen.queryByText('Try Again')).toBeNull();
    await arrive(2, 'second.jpg');
    expect(screen.getByText('Saved 2 images')).toBeTruthy();
    expect(uploads.sent.map(({ img }) => img)).toEqual(['first.jpg', 'second.jpg']);
  });

  test.each([
    ['granted', 1, []],
    ['blocked', 0, ['Missing access to photos']],
  ] as const)('it asks for access, which is %s', async (answer, shown, told) => {
    jest.spyOn(permissions, 'check').mockResolvedValueOnce('denied');
    jest.spyOn(permissions, 'request').mockResolvedValueOnce(answer);
    await openDay([photo(at(9))]);
    expect([tiles().length, alert.mock.calls.map(([title]) => title)]).toEqual([shown, told]);
  });

  test('users who allow only some photos can add a newer one with "Reload"', async () => {
    // The library reads this very array, so the photo pushed during the request shows up in the
    // reload.
    const chosen: PhotoAsset[] = [];
    await openDay(chosen);
    jest.spyOn(permissions, 'request').mockImplementationOnce(async () => {
      chosen.push(photo(at(9)));
      return 'granted';
    });
    await press('Reload');
    await advanceTime(500);
    expect(tiles()).toHaveLength(1);
  });

  test('of thousands of photos only a few are mounted, and selecting one re-renders only that one', async () => {
    const drawn = jest.spyOn(remote, 'RemoteImage');
    await openDay(many(3100));
    expect(screen.getByText('3000 photos')).toBeTruthy();
    expect(tiles().length).toBeLessThan(100);
    // Forgets the images drawn while loading, so that the count below covers just the press.
    drawn.mockClear();
    for (const tile of tiles().slice(5, 6)) fireEvent.press(tile);
    expect(drawn).toHaveBeenCalledTimes(1);
  });
});

describe('the picker of a meal', () => {
  const tiles = () => screen.queryAllByLabelText(/Photo taken at/);
  const visit = (from: number, to: number) => ({ startTime: now().set('hour', from), endTime: now().set('hour', to) });

  test('it offers the photos of the visit, and of two minutes before and after it', async () => {
    const photos = [photo(at(11, 57)), photo(at(11, 59)), photo(at(13, 1)), photo(at(13, 3))];
    fillLibrary(photos);
    const onSelect = jest.fn();
    const picker = { date: now(), meal: 'lunch', onSelect };
    render(<MealMediaPicker {...picker} visit={visit(12, 13)} />);
    await wait(0);
    for (const tile of tiles()) fireEvent.press(tile);
    // 11:59 and 13:01 lie within two minutes of the visit from 12:00 to 13:00; 11:57 and 13:03
    // don't.
    expect(onSelect.mock.calls.flat()).toEqual(photos.slice(1, 3));

    screen.rerender(<MealMediaPicker {...picker} visit={visit(15, 16)} />);
    await wait(0);
    expect(screen.getByText('No photos found')).toBeTruthy();
  });

  test('it loads 400 photos automatically, then a page for each press', async () => {
    fillLibrary(many(450));
    render(<MealMediaPicker date={now()} meal="lunch" />);
    await wait(0);
    expect(tiles()).toHaveLength(400);
    fireEvent.press(screen.getByText('See more'));
    await wait(0);
    expect(tiles()).toHaveLength(420);
  });

  test('access that is allowed in the settings applies once the app resumes', async () => {
    fillLibrary([photo(at(9))]);
    await openApp(['Food']);
    jest.spyOn(permissions, 'request').mockResolvedValueOnce('blocked');
    render(<MealMediaPicker date={now()} meal="lunch" />);
    await wait(0);
    const openSettings = jest.spyOn(permissions, 'openSettings').mockResolvedValueOnce(true);
    await press('Open Settings app');
    expect(openSettings).toHaveBeenCalled();
    await setAppState('active');
    await wait(0);
    expect(tiles()).toHaveLength(1);
  });

  test('a new photo from the camera app appears once the app resumes, and none disappears while photos load', async () => {
    const photos = many(30);
    fillLibrary(photos);
    await openApp(['Food']);
    render(<MealMediaPicker date={now()} meal="lunch" />);
    await wait(0);
    photos.unshift(photo(at(9)));
    const firstPage = { assets: photos.slice(0, 20), endCursor: '20', hasNextPage: true };
    // On the first resume, the first page arrives and the second fails, so the grid keeps its 30
    // photos. On the second resume both answers are used up, `fillLibrary` answers again, and all
    // 31 appear.
    jest.mocked(photoLibrary.list).mockResolvedValueOnce(firstPage).mockRejectedValueOnce(new Error('Busy'));
    for (const count of [30, 31]) {
      await setAppState('active');
      await wait(0);
      expect(tiles()).toHaveLength(count);
    }
  });
});

test('the overview counts a streak up to yesterday if today has no food yet', async () => {
  const { id: userId } = signIn();
  answerWith({});
  await openApp(['Food']);
  const eaten = (days: number, meal: string, caption = 'Rice') => {
    const time = now().subtract(days, 'days');
    return { id: `${days}${meal}`, time, date: time.dayKey(), meal, caption };
  };
  // Nothing is dated today, so the streak of 2 has to come from the two days before.
  const foodItems = [eaten(2, 'breakfast'), eaten(1, 'lunch', 'Skipped'), eaten(1, 'dinner')];
  act(() => TarrowActions.receiveTarrowData({ userId, foodItems }));
  expect(screen.getByLabelText('2 Meal Streak')).toBeTruthy();
});
