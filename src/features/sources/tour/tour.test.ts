/*
 * Runs the tour in the whole app, from stored answers and swipes to the guide request and the
 * screen that follows, and checks the typo rule directly. Each run sets up backend answers, opens
 * the tour and moves a held clock forward by hand. The Android import stands first because
 * usePager works out SLIDE_INTERVAL from the platform while it loads.
 */
import '@/testing/asAndroid';
import { fireEvent, screen } from '@testing-library/react-native';
import { deviceStore } from '@/platform/deviceStore';
import { NavigationService } from '@/shared/navigation';
import { answerWith, offline } from '@/testing/backend';
import { pressOnce, pressTwice, screenLoaded, takeAlertTitles } from '@/testing/member';
import { advanceTime, holdTime, openApp, stackOf } from '@/testing/openApp';
import { findEmailTypo } from './useFreeGuideRequest';
import { SLIDE_INTERVAL } from './usePager';

// Jest hoists this above the imports, so the tour's code gets the fake alert, too.
jest.mock('@/platform/alert', () => ({ alert: jest.fn() }));

// The map of checked addresses in useFreeGuideRequest belongs to its module and isn't emptied
// here, so tests that count checks should use different addresses.
beforeEach(async () => {
  holdTime();
  await deviceStore.clear();
});
afterEach(() => jest.useRealTimers());

/**
 * The inverse of `slideAt` on Android: slide 4 gives the offset 4 * SLIDE_INTERVAL, and floor(4 +
 * 0.5) is 4 again.
 */
const swipeTo = (slide: number) =>
  fireEvent.scroll(screen.getByLabelText('Tour'), { nativeEvent: { contentOffset: { x: slide * SLIDE_INTERVAL } } });
const inFront = () => NavigationService.getRootState()?.routes.at(-1);

/**
 * `guide` is a function so that a test can change the answer between two requests. The returned
 * function filters the requests when it is called, so it also finds those sent after the tour
 * opened.
 */
async function openTour(guide: () => object = () => ({ status: 'ok' })) {
  const requests = answerWith({
    'account/username/check/': ({ query }) => ({ taken: query.email === 'bob@example.com' }),
    'join-newsletter/': guide,
  });
  await openApp(['Tour']);
  await screenLoaded();
  await advanceTime(900);
  return (wanted: string) => requests.filter(({ path }) => path === wanted).map(({ query }) => query);
}

async function type(email: string) {
  for (let length = 1; length <= email.length; length++) {
    fireEvent.changeText(screen.getByLabelText('Enter your email address'), email.slice(0, length));
    await advanceTime(50);
  }
  await advanceTime(220);
}

test('selected tiles are restored, keep their stored order, and are removed with the last one', async () => {
  await deviceStore.set('persist_workouts', 'yoga');
  await deviceStore.set('persist_devices', 'garmin');
  await openTour();
  swipeTo(1);
  // Yoga was restored as selected, so this press deselects it. The key must then be gone, not
  // stored as an empty list.
  await pressOnce('Yoga');
  await pressOnce('Continue');
  await pressOnce('Oura Ring');
  await advanceTime(64);
  expect(await deviceStore.get('persist_workouts')).toBeNull();
  expect(await deviceStore.get('persist_devices')).toBe('oura,garmin');
});

test('only a guide that was sent is announced, and then all answers go on to the sign-up', async () => {
  let answer = offline;
  const queriesOf = await openTour(() => answer);
  for (const label of ['Live Longer', 'Swim', 'Continue', 'Fitbit', 'Continue', 'I want to turn on Places tracking'])
    await pressOnce(label);
  // As long as SLIDE_ANIMATION_MS, after which usePager resets `justClicked`.
  await advanceTime(320);
  await type('ann@example.com');
  expect(queriesOf('account/username/check/')).toEqual([{ email: 'ann@example.com' }]);

  await pressTwice('Get your free guide');
  // As long as HAND_OFF_MS: if the failed request had started the timer, the sign-up would be open
  // now.
  await advanceTime(1200);
  expect([takeAlertTitles(), stackOf()]).toEqual([['Your guide could not be sent'], ['Tour']]);
  expect(screen.queryByText(/has been sent/)).toBeNull();

  answer = { status: 'ok' };
  await pressOnce('Get your free guide');
  expect(screen.getByText(/has been sent to ann@example.com!/)).toBeTruthy();
  // One failed and one successful request. The second of the two quick presses sent none, because
  // the first was still pending.
  expect(queriesOf('join-newsletter/')).toHaveLength(2);
  await advanceTime(1200);
  expect(inFront()).toMatchObject({
    name: 'Signup',
    params: { email: 'ann@example.com', goal: 'healthy', workouts: 'swim', devices: 'fitbit', placesSelected: true },
  });
});

test('an address that has an account opens the login', async () => {
  const queriesOf = await openTour();
  swipeTo(4);
  await type('bob@example.com');
  await pressOnce('Welcome back!');
  // The swipe skipped the questions, so `goal` is empty. The guide is requested for a registered
  // address as well, and the login then opens without the hand-off delay.
  expect(queriesOf('join-newsletter/')).toEqual([
    { email: 'bob@example.com', goal: '', platform: 'android', account: 'true' },
  ]);
  expect(inFront()).toMatchObject({ name: 'LoginEmail', params: { from: 'roadmap', email: 'bob@example.com' } });
});

// The first address contains '.con' in the middle, which is fine: only the ending counts.
test.each([
  ['a.connor@example.com', false],
  ['ann@example.con', true],
  ['ann@gmail.co', true],
  ['ann@gmail.com', false],
])('%s is doubted: %s', (email, doubted) => expect(Boolean(findEmailTypo(email))).toBe(doubted));
