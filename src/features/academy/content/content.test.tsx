/*
 * Plays meditations, videos and guided workouts on the opened app and checks what is sent, shown
 * and logged. The players and the web page are mocks that draw nothing, so a test reaches the
 * screen through the props of the mock's latest call, such as `onProgress` or `onError`. Time
 * moves only through `advanceTime`, and `writes` records what the screen sends and can be told to
 * refuse it. The last two tables skip the screen and query the catalogue directly.
 */
import { act, screen } from '@testing-library/react-native';
import { analytics } from '@/platform/analytics';
import * as backButton from '@/platform/backButton';
import { doScreensPreventReload } from '@/platform/frame/preventReload';
import { AudioPlayer, VideoPlayer } from '@/platform/player';
import { WebView } from '@/platform/webview';
import { settings } from '@/settings';
import { NavigationService } from '@/shared/navigation';
import { openAs, pressOnce, pressTwice, takeAlertTitles } from '@/testing/member';
import { advanceTime, stackOf } from '@/testing/openApp';
import { signOutAfterEach } from '@/testing/person';
import { keepAwake } from '@/testing/phone';
import { findMeditation, findWorkout } from './catalogue';

// Jest lifts these calls above the imports, so the screens already get the mocks when they are
// first loaded.
jest.mock('@/platform/alert', () => ({ alert: jest.fn() }));
jest.mock('@/platform/player', () => ({ AudioPlayer: jest.fn(() => null), VideoPlayer: jest.fn(() => null) }));
// Only the component is replaced. The other exports of the module stay real, because the screens
// may use them too.
jest.mock('@/platform/webview', () => ({ ...jest.requireActual('@/platform/webview'), WebView: jest.fn(() => null) }));
signOutAfterEach();

/**
 * Insights lies below Content, so a test can tell from the stack whether the screen was left.
 */
const open = (params: object) => openAs('new', ['Insights'], ['Content', params]);

/**
 * Hands one progress event to the newest props of the player. Older props would hold callbacks of
 * an earlier render. The optional calls make this a no-op when there is no player yet, so the
 * screen must have passed its loading delay first. Advancing by zero lets work started by the
 * event settle before the test looks.
 */
async function play(player: typeof AudioPlayer | typeof VideoPlayer, position: number, duration: number) {
  act(() => jest.mocked(player).mock.lastCall?.[0].onProgress?.({ position, duration }));
  await advanceTime(0);
}

test('a meditation is saved once, in whole seconds, and can be saved again after a failure', async () => {
  const { writes } = await open({ meditation: 'sleep' });
  // A length of exactly 30 seconds is not above the `TOO_SHORT` limit of `usePlayback`, so the
  // event is dropped: nothing is sent and the screen still says that it is starting.
  await play(AudioPlayer, 29, 30);
  expect([writes.sent, screen.queryByText('Starting...')]).toEqual([[], expect.anything()]);

  writes.refuses = () => true;
  // 541.5 of 600.4 seconds is 90.2 percent, just past the mark that saves. The next event, at 99.8
  // percent, must not send a second time although the first write failed.
  await play(AudioPlayer, 541.5, 600.4);
  await play(AudioPlayer, 599, 600.4);
  expect([writes.sent.length, takeAlertTitles()]).toEqual([1, ['Error saving meditation']]);
  expect(screen.queryByText(/^Saving|saved!|next\?/)).toBeNull();

  writes.refuses = () => false;
  // Pressing twice must add a single write, which makes two with the refused one.
  await pressTwice('Try saving again');
  const { start_time: start, end_time: end, ...rest } = writes.sent[1]?.body ?? {};
  expect([writes.sent.length, Number.isInteger(start), rest]).toEqual([2, true, { source: 'sleep', service: 'x' }]);
  // The length of 600.4 seconds is added before the end is cut to whole seconds. A start at .2
  // ends at .6, a difference of 600, while a start at .7 ends at 1.1 of the next second, a
  // difference of 601.
  expect([600, 601]).toContain(Number(end) - Number(start));
  expect(screen.getByText('10 minutes of meditation saved!')).toBeTruthy();
  expect(screen.getByText('What’s next?')).toBeTruthy();
});

test('a workout video is saved with its whole length, and can be saved again after a failure', async () => {
  const { writes } = await open({ workout: 'core' });
  writes.refuses = () => true;
  // The event is at 94 percent, yet the stored workout must span 900 seconds, not the 850 that
  // were played.
  await play(VideoPlayer, 850, 900);
  expect(takeAlertTitles()).toEqual(['Error saving workout']);
  writes.refuses = () => false;
  await pressOnce('Try saving again');
  const { start_time: start, end_time: end, workout_type: kind } = writes.sent[1]?.body ?? {};
  expect([Number(end) - Number(start), kind]).toEqual([900, 'core']);
  expect(screen.getByText('15 minutes of exercise saved!')).toBeTruthy();
});

// With a length of 600, position 1 is above 0 percent and 590 is 98.3 percent, so both block
// reloads. Position 600 is past the 99 percent limit and frees them again. The first value is
// taken before any progress.
test.each([
  ['meditation', { meditation: 'sleep' }, AudioPlayer],
  ['workout video', { workout: 'core' }, VideoPlayer],
])('a playing %s blocks reloads of the app until it is over', async (_, params, player) => {
  await open(params);
  const held = [doScreensPreventReload()];
  for (const position of [1, 590, 600]) {
    await play(player, position, 600);
    held.push(doScreensPreventReload());
  }
  expect(held).toEqual([false, true, true, false]);
});

// A title wins over the word "tour" as the message, and without either nothing is posted. The last
// column tells whether closing texts appear, which a tour leaves out.
test.each([
  [{ title: 'Tips' }, 'Tips', true],
  [{ title: 'App', tour: true }, 'App', false],
  [{ tour: true }, 'tour', false],
  [{}, undefined, true],
])('the video %j posts "%s" to the chat, once for each step', async (params, message, thanks) => {
  const { writes } = await open({ video: 'https://a.example/v.mp4', ...params });
  // Reaches the delay after which `Video` posts its start message.
  await advanceTime(1200);
  // 10 percent passes no mark, 95 passes both the 20 and the 90 percent mark in one event, and 100
  // must not post again.
  for (const position of [10, 95, 100]) await play(VideoPlayer, position, 100);
  const steps = message ? ['video_start', 'video_watch', 'video_finish'] : [];
  expect(writes.sent.map(({ body }) => [body.type, body.message])).toEqual(steps.map((type) => [type, message]));
  expect(screen.queryAllByText(/^Finished!|Thanks for watching!/)).toHaveLength(thanks ? 2 : 0);
});

// Back during the workout only shows an alert, so the Finish button is still there to press. At 59
// seconds it sends nothing and returns to Insights.
test('a guided workout under a minute is cancelled', async () => {
  const { writes } = await open({ workout: 'gym_1' });
  await pressOnce('Start');
  await advanceTime(59_000);
  await pressOnce('Back');
  await pressOnce('Finish');
  expect(takeAlertTitles()).toEqual(['Your workout is in progress!', 'Workout cancelled']);
  expect([writes.sent, stackOf()]).toEqual([[], ['Insights']]);
});

test('the back key and the swipe do not leave a running workout, but do leave a saved one', async () => {
  // The spy captures the handler that the screen registers, so the test can call it as the back
  // key would.
  const listen = jest.spyOn(backButton, 'onBackPress');
  const { writes } = await open({ workout: 'gym_1' });
  // `Object` turns missing params into an empty object, so the lookup gives undefined instead of
  // throwing.
  const maySwipe = () => Object(NavigationService.getRootState()?.routes.at(-1)?.params).canSwipeBack;
  await pressOnce('Start');
  // The elements are evaluated from left to right: the handler has to run before the alerts are
  // taken. Its result of true tells the system that the key was handled.
  expect([listen.mock.lastCall?.[0](), takeAlertTitles(), maySwipe()]).toEqual([
    true,
    ['Your workout is in progress!'],
    false,
  ]);
  expect(stackOf()).toEqual(['Insights', 'Content']);
  await advanceTime(60_000);
  await pressOnce('Finish');
  expect([writes.sent.length, maySwipe(), doScreensPreventReload()]).toEqual([1, true, false]);
});

test('a guided workout does not re-render its page every second, and keeps its length when it is saved later', async () => {
  const { writes } = await open({ workout: 'gym_1' });
  await pressOnce('Start');
  // Counted after the start, so the renders that belong to opening and starting are not held
  // against the clock.
  const draws = jest.mocked(WebView).mock.calls.length;
  await advanceTime(60_000);
  expect(screen.getByText('1:00')).toBeTruthy();
  expect(doScreensPreventReload()).toBe(true);

  writes.refuses = () => true;
  await pressOnce('Finish');
  expect(takeAlertTitles()).toEqual(['Error saving workout']);
  // Ten more minutes pass between the failure and the retry. Both bodies must still say 60
  // seconds, the length at the first press of Finish.
  await advanceTime(600_000);
  writes.refuses = () => false;
  await pressTwice('Finish');
  expect(takeAlertTitles()).toEqual(['Workout saved to your history!']);
  expect(writes.sent.map(({ body }) => [body.workout_type, body.duration])).toEqual(Array(2).fill(['gym_1', 60]));
  expect(screen.getByText('1 minute of exercise saved!')).toBeTruthy();
  expect(doScreensPreventReload()).toBe(false);
  // Without this check, a page that was never drawn would satisfy the next line with zero calls.
  expect(draws).toBeGreaterThan(0);
  expect(WebView).toHaveBeenCalledTimes(draws);
});

test('the screen stays on while a workout runs, but for 90 minutes at most', async () => {
  await open({ workout: 'gym_1' });
  const held = [keepAwake.isHeld()];
  // The first round holds the screen for 89 minutes, within the limit. The second finishes the
  // workout, which must release it at once.
  for (const [button, minutes] of [
    ['Start', 89],
    ['Finish', 0],
  ] as const) {
    await pressOnce(button);
    await advanceTime(minutes * 60_000);
    held.push(keepAwake.isHeld());
  }
  expect(held).toEqual([false, true, false]);

  // This workout is never finished, so only the time limit can release the screen.
  await open({ workout: 'gym_1' });
  await pressOnce('Start');
  await advanceTime(91 * 60_000);
  expect(keepAwake.isHeld()).toBe(false);
});

test('a guided workout continues when its page fails to load, and the page can be reloaded', async () => {
  await open({ workout: 'gym_1' });
  await pressOnce('Start');
  act(() => jest.mocked(WebView).mock.lastCall?.[0].onError?.(new Error()));
  await advanceTime(60_000);
  expect(screen.getByText('1:00')).toBeTruthy();
  // Counted after the failure, so only a render caused by the button can raise the number.
  const draws = jest.mocked(WebView).mock.calls.length;
  await pressOnce('Try again');
  expect(jest.mocked(WebView).mock.calls.length).toBeGreaterThan(draws);
});

// Only the token is cut from the query. The rest of the address, including the encoded slash, has
// to arrive unchanged.
test('the sign-in token stays out of the analytics', async () => {
  await open({ title: 'Guide', url: `${settings.websiteBase}bounce/?exchange_token_id=secret&next=%2Fa` });
  const event = analytics.latest().findLast(({ name }) => name === 'Content_Screen');
  expect(event?.params).toEqual({ title: 'Guide', url: `${settings.websiteBase}bounce/?next=%2Fa` });
});

const given = { url: 'own.mp3', title: 'Own', image: 'own.jpg' };
// A known key can bring its own file and title, as `sleep` does, or take the file from the params,
// as `stress` does. An unknown key uses both from the params. `constructor` is a name that plain
// objects inherit, so it checks that a lookup does not mistake it for an entry.
test.each([
  ['sleep', given, 'sleep.mp3', 'Bedtime Meditation'],
  ['stress', given, 'own.mp3', 'Managing Stress'],
  ['box1', {}, 'box1.mp3', 'Box Breathing'],
  ['other', given, 'own.mp3', 'Own'],
  ['constructor', {}, 'stress.mp3', 'Meditation'],
])('the meditation %s with %j', (key, params, file, title) => {
  expect(findMeditation(key, params)).toMatchObject({ audio: expect.stringContaining(file), title });
});

// The second argument is used only for a key that the catalogue does not know.
test.each([
  ['core', 'content/workouts/core15.mp4'],
  ['dumbbells_2', 'exercise/dumbbells/2/'],
  ['other', 'own/page'],
])('the workout %s lies at %s', (key, source) => {
  expect(findWorkout(key, 'own/page').source).toContain(source);
});
