/*
 * Opens the detail screen in the running app against a scripted backend and checks what it
 * fetches, shows, stores and sends. A test passes a subject and a map of answers to `openDetails`,
 * taps like a person, and lets time pass in small steps. Answers can come in sequence, be held
 * back, or read a variable that the test changes midway, which is how failures, retries and late
 * responses are staged. The stores and caches outlive a screen, so the resets before each test
 * matter, and several tests rely on data stored before the screen opens.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { ApiClient } from '@/core/api';
import { StatActionCreators } from '@/core/stats/StatActionCreators';
import type { Sport } from '@/core/tarrow/records';
import { TarrowActionCreators } from '@/core/tarrow/TarrowActionCreators';
import { TarrowActions } from '@/core/tarrow/TarrowActions';
import { TarrowStore } from '@/core/tarrow/TarrowStore';
import { DateTime } from '@/core/time';
import { Credentials } from '@/core/user/Credentials';
import * as capture from '@/platform/capture';
import { doScreensPreventReload } from '@/platform/frame/preventReload';
import { images } from '@/platform/images';
import { permissions } from '@/platform/permissions';
import { photoLibrary } from '@/platform/photoLibrary';
import { NavigationService } from '@/shared/navigation';
import { ShareHelpers } from '@/shared/share';
import { type Answers, answerWith, offline, refusedResponse, type SentRequest, signIn } from '@/testing/backend';
import { failWithNetworkError, interceptUploads } from '@/testing/foodUploads';
import { advanceTime, setAppState, stackOf } from '@/testing/openApp';
import { sendToBackgroundFor } from '@/testing/person';
import {
  alert,
  alertTitles,
  open,
  resetBeforeEach,
  respondInSequence,
  tap,
  type,
  VIEWER_API_PATH,
  VIEWER_ID,
} from '@/testing/screens';
import * as state from './data/state';
import { toDetailSubject } from './data/subject';
import * as entries from './layouts/entries';

/**
 * Months count from zero, so this is November 3, 2026. The tests treat the following day as today.
 */
const date = DateTime.local(2026, 10, 3);
const DAY = { section: 'overview', period: 'day', date, title: 'yesterday' };
const STEPS = {
  [`${VIEWER_API_PATH}/date/2026-11-03/tarrow/`]: {
    step_count: [{ date: '2026-11-03', steps: 9000, service: 'fitbit' }],
  },
};
/**
 * The range reaches one day to each side of November 3.
 */
const NIGHTS = 'ann/ai/days/2026-11-02/2026-11-04/nights/';
const PHOTO = `image/stat/${VIEWER_ID}_2026-11-03_day_fitness/`;
const RUN = { id: 'run1', start_time: '2026-11-03T15:00:00Z', end_time: '2026-11-03T15:30:00Z', meters: 5000 };
/**
 * Carries only the id, so the screen has to load the run itself.
 */
const WORKOUT = { section: 'sport', period: 'event', date, sportType: 'run', item: { id: RUN.id } };

/** Advances in small steps, because each response starts the next timer. */
async function wait(ms: number) {
  // Rounds up to whole steps of 100 ms: 800 makes eight steps, and 650 would make seven.
  for (let passed = 0; passed < ms; passed += 100) await advanceTime(100);
}
async function openDetails(params: object, answers: Answers = {}) {
  const opened = await open('Details', params, answers);
  await wait(800);
  return opened;
}
/**
 * Presses the second button of the latest alert, which is the confirming one here. If there was no
 * alert, nothing happens, so tests also check the outcome.
 */
const answerYes = () => act(async () => alert.mock.lastCall?.[2]?.[1]?.onPress?.());
const asked = (requests: SentRequest[], pattern: RegExp) => requests.filter(({ path }) => pattern.test(path));

/** Returns a response that arrives when the test calls `give`. */
function held<T extends object>() {
  let give: (answer: T) => void = () => undefined;
  const answer = new Promise<T>((resolve) => {
    give = resolve;
  });
  return { answer: () => answer, give };
}

resetBeforeEach();
beforeEach(() => alert.mockClear());

// The pattern catches requests that the section does not need, and the count catches missing or
// repeated ones.
test.each([
  ['core', /tarrow|visits|weights/, 3],
  ['brain', /tarrow|visits|nights|image\/stat|connections|chunked/, 6],
  ['heart', /tarrow|visits|nights|latest\/(runs|gyms|bikes|bloodpressures)|friends|chunked/, 9],
])('a day of the section %s fetches only what it shows', async (section, expected, count) => {
  const { requests } = await openDetails({ ...DAY, section }, STEPS);
  // The account is not the section's own data, so it is left out of the count.
  const own = requests.filter(({ path }) => path !== 'account/');
  // Comparing the list with an empty one, rather than its length with zero, makes a failure name
  // the unexpected requests.
  expect(own.filter(({ path }) => !expected.test(path))).toEqual([]);
  expect(own).toHaveLength(count);
});

test('an open past day shows steps that a watch has synced since, once the app resumes', async () => {
  const steps = (count: number) => ({ step_count: [{ date: '2026-11-03', steps: count, service: 'fitbit' }] });
  await openDetails(
    { ...DAY, section: 'fitness' },
    { [`${VIEWER_API_PATH}/date/2026-11-03/tarrow/`]: respondInSequence(steps(9000), steps(9500)) },
  );
  screen.getByText(/^You took 9,000 steps/);
  await setAppState('background');
  await sendToBackgroundFor(10);
  await setAppState('active');
  await wait(1500);
  screen.getByText(/^You took 9,500 steps/);
});

test('a week is not shown while only its first and last day are known', async () => {
  const range = '2026-10-26/2026-11-01';
  const week = { section: 'overview', period: 'week', title: 'week' };
  // Counts are laid out from October 26 on: `steps(9000, 1000)` means 9000 on the 26th and 1000 on
  // the 27th.
  const steps = (...counts: number[]) => ({
    step_count: counts.map((count, day) => ({ date: `2026-10-${26 + day}`, steps: count, service: 'fitbit' })),
  });
  answerWith({
    [`${VIEWER_API_PATH}/date/2026-10-26/tarrow/`]: steps(9000),
    [`${VIEWER_API_PATH}/date/2026-11-01/tarrow/`]: steps(500),
  });
  // Fills the store with both ends of the week before the screen opens. A check that looked only
  // at the ends would take the week for complete.
  for (const end of ['2026-10-26', '2026-11-01']) await TarrowActionCreators.fetchTarrowDataByDay(VIEWER_ID, end);
  // Holds back the request for the whole range, so that the loading state can be seen before the
  // failure.
  const late = held();
  await openDetails(
    { ...week, date: DateTime.local(2026, 9, 26), end: DateTime.local(2026, 10, 1) },
    { [`${VIEWER_API_PATH}/days/${range}/tarrow/`]: respondInSequence(late.answer(), steps(9000, 1000)) },
  );
  screen.getByText(/^Loading/);
  // Ends the first attempt as a lost connection. "Try again" then gets the second answer of the
  // sequence.
  late.give(offline);
  await wait(100);
  screen.getByText('This could not be loaded');
  await tap('Try again');
  expect(screen.queryByText('This could not be loaded')).toBeNull();
});

describe('the latest', () => {
  const run = (day: string) => ({ ...RUN, id: day, start_time: `${day}T15:00:00Z`, end_time: `${day}T15:30:00Z` });
  const weight = (day: string, pounds: number) => ({ id: day, time: `${day}T12:00:00Z`, pounds });

  test('run is shown, although older runs are already stored', async () => {
    // These go straight into the store, so the screen starts with runs that look like an answer
    // but are out of date.
    const older = [run('2026-10-21'), run('2026-10-22')].map((one) => ApiClient.processResponse<Sport>(one));
    TarrowActions.receiveTarrowSports({ userId: VIEWER_ID, sports: [{ type: 'runs', sport: older }] });
    const today = { ...DAY, section: 'fitness', date: date.add(1, 'day'), title: 'today' };
    await openDetails(today, { [`${VIEWER_API_PATH}/latest/runs/`]: { runs: [run('2026-11-03')] } });
    // The fetched run began at 15:00 UTC on November 3, and 21 hours later it is noon UTC on
    // November 4.
    screen.getByText('Your last run was 21 hours ago');
  });

  test('weight is shown, even on a day of last week', async () => {
    const day = { ...DAY, date: date.subtract(2, 'days'), title: 'November 1, 2026', layout: 'helix_weight' };
    // The day's own answer holds only the 160 of November 1. The 150 of November 3 comes with the
    // range of a year, and must win although the card is for the earlier day.
    const weights = [weight('2026-11-01', 160), weight('2026-11-03', 150)];
    await openDetails(day, {
      [`${VIEWER_API_PATH}/date/2026-11-01/tarrow/`]: { weights: weights.slice(0, 1) },
      [`${VIEWER_API_PATH}/days/2025-11-04/2026-11-04/weights/`]: { weights },
    });
    screen.getByText(/^150/);
  });
});

describe('sharing', () => {
  const share = async () => {
    await tap('Share this card!');
    await wait(300);
  };
  let taken: jest.SpyInstance;
  let kept: jest.SpyInstance;
  beforeEach(() => {
    // `mockReset` drops the calls and answers of the previous test, since tests count captures and
    // change the path.
    taken = jest.spyOn(capture, 'captureView').mockReset().mockResolvedValue('/tmp/card.jpg');
    // Pictures count as equal if their paths are equal, so a test changes the card simply by
    // letting the capture return another path.
    jest.spyOn(capture, 'isSamePicture').mockImplementation(async (one, other) => one === other);
    kept = jest.spyOn(photoLibrary, 'save').mockReset().mockResolvedValue('library://card');
    // What is remembered about a shared card outlives the screen. Without this reset, a card
    // uploaded in one test would count as uploaded in the next.
    for (const layout of ['cards', 'steps1'])
      ShareHelpers.resetCacheForSlug(`${VIEWER_ID}_tarrowimg2026-11-03day_${layout}`);
  });

  test('a card is posted once, and shown as removed only after it was deleted', async () => {
    const uploads = interceptUploads();
    const item = { feed_item: { id: 'item', slug: `${VIEWER_ID}_tarrowimg2026-11-03day_cards` } };
    // The first attempt to post and the first to delete both fail, so each has to be repeated
    // before the screen may report success.
    const { posted } = await openDetails(DAY, {
      'POST data/user/create/feeditem/': respondInSequence(offline, item),
      'DELETE image/delete/stat/upload-1/': respondInSequence(refusedResponse(), { status: 'ok' }),
    });
    await share();
    await tap('Share on Quorvel', 2);
    await tap('Share on Quorvel', 2);
    // One failed post and one that succeeded. Nothing more may be sent once the card is in the
    // feed.
    expect(posted()).toHaveLength(2);
    screen.getByText('Added to the Quorvel feed');

    await tap('Remove from your saved cards');
    // The deletion was refused, so the card must still be shown as saved.
    screen.getByText('Added to your saved cards');
    await tap('Remove from your saved cards');
    screen.getByText('Removed from your profile');
    expect(alertTitles()).toEqual(['This card was not posted', 'This card was not removed']);

    await tap('Done');
    await share();
    screen.getByText('Added to your saved cards');
    // The picture is unchanged, so the library keeps a single copy. Its upload was deleted,
    // however, so sharing again uploads it a second time.
    expect([kept.mock.calls.length, uploads.sent.length]).toEqual([1, 2]);
  });

  test('a card that has changed is uploaded again, and is not shown as posted', async () => {
    const slug = `${VIEWER_ID}_tarrowimg2026-11-03day_cards`;
    // The feed already holds a post with the first upload, so the card is shown as posted as soon
    // as it is shared.
    const feed = [{ id: 'before', slug, render_image_id: 'upload-1', created_time: '2026-11-03T15:00:00Z' }];
    interceptUploads();
    await openDetails(DAY, {
      'ann/feed/friends/': () => ({ feed }),
      'POST data/user/create/feeditem/': ({ body }) => {
        const { image_id } = body as { image_id: string };
        // Replaces the entry in the same array that the feed request returns, so a later fetch
        // sees the new post.
        feed[0] = { id: 'now', slug, render_image_id: image_id, created_time: '2026-11-04T12:00:00Z' };
        return { feed_item: feed[0] };
      },
    });
    await share();
    screen.getByText('Added to the Quorvel feed');

    await tap('Done');
    // Another path makes this a different picture under the same slug. The old post no longer
    // stands for it, and sharing must be possible again.
    taken.mockResolvedValue('/tmp/changed.jpg');
    await share();
    await tap('Share on Quorvel');
    screen.getByText('Added to the Quorvel feed');
    expect([feed[0]?.render_image_id, alertTitles()]).toEqual(['upload-2', []]);
  });

  test('a failed upload can be retried, and a late response does not count for the next layout', async () => {
    jest.spyOn(console, 'error').mockImplementation(() => undefined);
    const uploads = interceptUploads();
    // Every upload fails until the answer is replaced below.
    uploads.answer = failWithNetworkError;
    await openDetails(DAY, STEPS);
    await share();
    screen.getByText('Not added to your saved cards');
    expect(alertTitles()).toEqual(["We couldn't save your image\n"]);

    const late = held();
    // The retry stays pending while the dialog is closed and another layout is chosen.
    uploads.answer = late.answer;
    await tap('Done');
    await share();
    await tap('Done');
    await tap(/^Steps/);
    // Nobody keeps this `give`, so the upload of the steps card never finishes. If the card were
    // shown as saved, that could only come from the late response to the previous layout.
    uploads.answer = held().answer;
    await share();
    late.give({ id: 'late' });
    await wait(100);
    expect(screen.queryByText('Added to your saved cards')).toBeNull();
  });

  test('without access to photos no picture is taken, and a box says why', async () => {
    // Both the check and the request must say blocked, or the screen could still obtain access by
    // asking.
    jest.spyOn(permissions, 'check').mockResolvedValueOnce('blocked');
    jest.spyOn(permissions, 'request').mockResolvedValueOnce('blocked');
    await openDetails(DAY);
    await share();
    screen.getByText(/^To let the app save images/);
    expect(taken).not.toHaveBeenCalled();
  });

  test('a photo card is shared once its photo is processed, and a photo that could not be deleted stays', async () => {
    jest
      .spyOn(images, 'pickPhoto')
      .mockResolvedValue({ uri: 'file:///me.jpg', fileName: 'me.jpg', type: 'image/jpeg', fileSize: 1 });
    const uploads = interceptUploads();
    // Splitting `image/stat/<slug>/` at the slashes leaves the slug at index 2.
    const slug = PHOTO.split('/')[2];
    // The backend reads this variable at each request, so an assignment in the test changes what
    // the next fetch finds.
    let image: object | undefined;
    await openDetails(
      { ...DAY, layout: 'steps_photo' },
      {
        ...STEPS,
        [PHOTO]: () => ({ stats: { slug, image } }),
        'DELETE image/photo/': respondInSequence(offline, { status: 'ok' }),
        'DELETE image/other/': { status: 'ok' },
      },
    );
    // There is no photo yet, so this attempt ends in the first of the alerts that are checked
    // below.
    await share();
    uploads.answer = failWithNetworkError;
    await tap('ADD A PHOTO');
    // Without an answer of its own, the interceptor falls back to its normal success.
    uploads.answer = undefined;
    await tap('ADD A PHOTO');
    // An id without `processed_uri` stands for a photo that is still being processed. The card
    // must wait, because a capture now would lack the photo.
    image = { id: 'photo' };
    await share();
    await wait(700);
    screen.getByText('Processing');
    expect(taken).not.toHaveBeenCalled();

    // The screen has to find this out by itself: nothing is pressed between here and the capture.
    image = { id: 'photo', processed_uri: 'https://photos.example/me.jpg' };
    await wait(1000);
    expect(taken).toHaveBeenCalledTimes(1);
    await tap('Done');
    await wait(300);

    // Delete Photo belongs to the photo layout, so the helper selects that layout first and moves
    // to another card afterwards.
    const deletePhoto = async () => {
      await tap(/^Steps/);
      await tap('Delete Photo');
      await tap(/^Quantified/);
    };
    // The first deletion fails offline, so the photo stays and the button for adding one must not
    // return. The second succeeds.
    await deletePhoto();
    expect(screen.queryByLabelText('ADD A PHOTO')).toBeNull();
    await deletePhoto();
    screen.getByLabelText('ADD A PHOTO');
    expect(alertTitles()).toEqual(['📷', 'Your photo was not added', 'Your photo was not deleted']);

    // Earlier uploads are subtracted below, so only those of the new photo and its card count.
    const before = uploads.sent.length;
    image = { id: 'other', processed_uri: 'https://photos.example/other.jpg' };
    await tap('ADD A PHOTO');
    await wait(1000);
    taken.mockResolvedValue('/tmp/other.jpg');
    await share();
    // The card was captured once before, and once now. The two uploads are the photo and the captured card.
    expect([taken.mock.calls.length, uploads.sent.length - before]).toEqual([2, 2]);

    // The same layout with another photo counts as another card.
    await tap('Done');
    // Several elements carry this label, and the first one is the button in the header.
    const [inHeader] = screen.getAllByLabelText('Delete Photo');
    if (inHeader) fireEvent.press(inHeader);
    await wait(100);
    image = { id: 'third', processed_uri: 'https://photos.example/third.jpg' };
    await tap('ADD A PHOTO');
    await wait(1000);
    await share();
    expect(taken).toHaveBeenCalledTimes(3);
  });
});

describe('a night', () => {
  const times = { start_time: '2026-11-03T07:00:00Z', end_time: '2026-11-03T14:00:00Z' };
  // From 07:00 to 14:00 UTC is seven hours, or 25,200 seconds.
  const night = { ...times, key: '2026-11-03', date: '2026-11-03', duration: 25_200 };

  test('that was detected is saved once, even if the response is slow', async () => {
    // Keeps the save pending, so the second tap falls into the time before the response, and the
    // third comes after it.
    const saving = held();
    const { posted } = await openDetails(
      { ...DAY, layout: 'sleep' },
      {
        [NIGHTS]: { nights: [{ ...night, service: 'predicted' }] },
        [`POST ${VIEWER_API_PATH}/create/sleep/`]: saving.answer,
      },
    );
    await tap('Save this sleep');
    await wait(1000);
    await tap('Save this sleep');
    saving.give({ status: 'ok' });
    await advanceTime(0);
    await tap('Save this sleep');
    expect(posted()).toHaveLength(1);
  });

  test('keeps an item that could not be deleted, and lets a detected one be adjusted', async () => {
    // Only the first item has a deletion scripted, under its own id, and that request fails. The
    // predicted item is the one that Adjust Sleep must pick.
    const items = [
      { ...times, id: VIEWER_ID, service: 'oura', heartrates: { avg_heartrate: 52 } },
      { ...times, id: 'optimistic-1', service: 'user' },
      { ...times, id: 'detected', service: 'predicted' },
    ];
    await openDetails(
      { ...DAY, layout: 'sleep' },
      {
        [NIGHTS]: { nights: [{ ...night, service: 'oura', items }] },
        [`DELETE ${VIEWER_API_PATH}/delete/${VIEWER_ID}/sleep/`]: offline,
      },
    );
    await tap('Edit');
    await tap('Delete');
    await wait(1000);
    // The item is back with its source and heart rate, not just as an empty row.
    screen.getByText('From Oura Ring');
    screen.getByText('💕 52 resting heart rate');
    expect(alertTitles()).toEqual(['This sleep was not deleted']);
    await tap('Adjust Sleep');
    // Matches only the named fields, so further parameters of the route do not matter here.
    expect(NavigationService.getRootState()?.routes.at(-1)).toMatchObject({
      name: 'EditSleep',
      params: { sleep: { id: 'detected' } },
    });
  });
});

describe('a workout', () => {
  test('can get a label and lose its photo, and its screen closes only once it is deleted', async () => {
    const slug = `${VIEWER_ID}_2026-11-03_day_fitnessrun`;
    // The deletion is refused once and then accepted, so that the screen can be checked in
    // between.
    const { requests } = await openDetails(WORKOUT, {
      'data/run/run1/': { run: RUN },
      [`image/stat/${slug}/`]: { stats: { slug, image: { id: 'photo' } } },
      'city/runId/run1/': { city: 'Bergen' },
      [`DELETE ${VIEWER_API_PATH}/delete/run1/run/`]: respondInSequence(refusedResponse(), { status: 'ok' }),
    });
    await tap('Edit');
    // The city of the run is offered as the label until the person types another one.
    screen.getByDisplayValue('Bergen');
    type('CUSTOMIZE WORKOUT LABEL FOR CARD', 'Harbour');
    await tap('Remove photo');
    // The request is found by the id of the image, which is `photo` here, and there must be
    // exactly one.
    expect(asked(requests, /^image\/photo/)).toMatchObject([{ method: 'DELETE' }]);
    await tap('Close');
    await wait(500);
    // The new label exists only in this screen's state, so a reload of the app would lose it.
    expect(doScreensPreventReload()).toBe(true);
    await tap('Edit');
    await tap('Delete this workout');
    await answerYes();
    // The typed label has survived the failed deletion. Hidden elements are included, because the
    // card may lie behind the edit form.
    screen.getByText(/Harbour run/, { includeHiddenElements: true });
    const question = 'Are you sure you want to permanently delete this workout?';
    // The question and the failure are separate alerts, and the screen stays on top of the stack
    // after the failure.
    expect([alertTitles(), stackOf().at(-1)]).toEqual([[question, 'This workout was not deleted'], 'Details']);
    await tap('Delete this workout');
    await answerYes();
    expect(stackOf()).toEqual(['Birthday']);
    // The run must leave the store too, or other screens would go on showing it.
    expect(TarrowStore.getLatestRuns(VIEWER_ID)).toEqual([]);
  });

  test('that cannot be loaded shows an alert', async () => {
    // No answer is scripted for the run, so it cannot be loaded from its id.
    await openDetails(WORKOUT);
    await wait(1500);
    expect(alertTitles()).toEqual(['Unable to load this workout']);
  });

  test('of another user is not stored as the viewer’s, and can be neither edited nor shared', async () => {
    // Clears calls recorded by an earlier spy, since the test claims that there are none.
    const fetchPhoto = jest.spyOn(StatActionCreators, 'fetchStatForSlug').mockClear();
    await openDetails({ ...WORKOUT, guest: { id: 'theo', firstName: 'Theo' } }, { 'data/run/run1/': { run: RUN } });
    // Proves that the card has rendered. Otherwise the checks for absent buttons would also pass
    // on an empty screen.
    screen.getByTestId('card');
    expect(TarrowStore.getLatestRuns(VIEWER_ID)).toEqual([]);
    expect(fetchPhoto).not.toHaveBeenCalled();
    expect(screen.queryByLabelText(/^(Edit|Share this card!|Bar:.*)$/)).toBeNull();
  });
});

describe('a year', () => {
  const first = DateTime.local(2025, 0);
  const YEAR = { section: 'overview', period: 'year', date: first, end: first.endOf('year') };
  // Reads the progress of the loading bar, counted in months.
  const months = () => screen.getByLabelText('Months').props['aria-valuenow'];
  // A year loads month by month with pauses in between, and 3200 ms is enough for one month.
  // Passing it in one jump per month lets the next timer start each time.
  const passMonths = async (count: number) => {
    for (let month = 0; month < count; month++) await advanceTime(3200);
  };
  // Closes the screen and opens it anew, so only what is in the stores can carry over.
  const reopen = async () => {
    await tap('Back');
    act(() => NavigationService.navigate('Details', { ...YEAR, period: 'year' }));
    await wait(1100);
  };

  test('fetches only the missing months when it is reopened, and is computed once all are there', async () => {
    // Watches the expensive computation, which must not run on partial data.
    const build = jest.spyOn(state, 'buildDetailState').mockClear();
    const steps = [{ date: '2025-01-05', steps: 120_000 }];
    const { requests } = await openDetails(YEAR, {
      [`${VIEWER_API_PATH}/days/2025-01-01/2025-01-31/tarrow/`]: { step_count: steps },
    });
    await passMonths(2);
    expect(months()).toBe(3);
    await reopen();
    await passMonths(10);
    // With eleven months of twelve there is still nothing computed.
    expect([months(), build.mock.calls.length]).toEqual([11, 0]);
    await passMonths(2);
    // Twelve requests of each kind over both openings make one per month, so none of the months
    // loaded before was fetched again.
    expect([asked(requests, /tarrow/).length, asked(requests, /visits/).length]).toEqual([12, 12]);

    // Each entry of the strip calls `pictureOf` when it renders. Only two entries re-render: the one that was selected
    // before, and the one that is selected now.
    const drawn = jest.spyOn(entries, 'pictureOf');
    // Choosing another layout must cost neither a request nor a new computation, so both counts
    // are kept for comparison.
    const before = [requests.length, build.mock.calls.length];
    await tap('Days');
    expect([requests.length, build.mock.calls.length]).toEqual(before);
    expect(drawn).toHaveBeenCalledTimes(2);
  });

  test('retries a month that failed, and starts again after a logout', async () => {
    // February fails once and succeeds when it is asked again.
    const { requests } = await openDetails(YEAR, {
      [`${VIEWER_API_PATH}/days/2025-02-01/2025-02-28/tarrow/`]: respondInSequence(offline, { status: 'ok' }),
    });
    await passMonths(11);
    // All months have been tried, but February is missing, which leaves 11.
    expect(months()).toBe(11);
    await passMonths(3);
    screen.getByTestId('card');
    // Twelve months and one repeated request for February make 13.
    expect(asked(requests, /tarrow/)).toHaveLength(13);

    // The same user signs in again while the screen stays open, so the count returns to zero
    // because the stored months are gone, not because the id differs.
    await act(() => new Promise<void>((done) => Credentials.logout(done)));
    await act(async () => signIn({ id: VIEWER_ID }));
    expect(months()).toBe(0);
  });
});

test.each([
  ['day', { ...DAY, layout: 'map2' }, '2026-11-03/2026-11-03'],
  ['week', { ...DAY, period: 'week', end: date.add(6, 'days'), layout: 'map2_week' }, '2026-11-03/2026-11-09'],
])('a visit over midnight counts only with its hours within the %s', async (_, subject, days) => {
  // The visit lasts from 19:00 on November 2 to 08:00 on November 3, 13 hours in all. Five of them
  // lie before midnight, so 8.0 remain for the day and also for the week that begins on November
  // 3.
  const home = {
    ...{ id: 'v1', name: 'Home', latitude: 42, longitude: -71, categories: [{ name: 'Home', short_name: 'Home' }] },
    start_time: new Date(date.subtract(5, 'hours').valueOf()).toISOString(),
    end_time: new Date(date.add(8, 'hours').valueOf()).toISOString(),
  };
  await openDetails(subject, { [`ann/ai/days/${days}/visits/`]: { visits: [home] } });
  expect(screen.getByText('8.0 hours')).toBeTruthy();
});

test('a week begins at midnight, whatever time of its first day it is opened with', () => {
  const week = toDetailSubject({
    section: 'overview',
    period: 'week',
    date: date.endOf('day'),
    end: date.add(6, 'days'),
  });
  expect(week.date.valueOf()).toBe(date.valueOf());
});

// Each switch is pressed again to return, and a zoomed map hides the opposite switch, so the way
// from one variant to the other leads through the plain map.
test('the header switches a map to its variants and back', async () => {
  await openDetails({ ...DAY, layout: 'map3' });
  await tap('Zoom in');
  expect(screen.queryByLabelText('Zoom out')).toBeNull();
  await tap('Zoom in');
  await tap('Zoom out');
  expect(screen.queryByLabelText('Zoom in')).toBeNull();
});
