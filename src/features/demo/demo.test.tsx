/*
 * Runs the demo inside a real navigation stack, with platform alerts and the hardware back button
 * replaced by mocks. A blank Start screen lies under the demo, so that tests can close it and see
 * what remains. The tests press tabs, cards and the back button like a person, advance a
 * controlled clock so that timers and responses arrive, and then read the stack, the stores or the
 * list of requests. Each test chooses its backend before the demo opens, because opening may
 * already fetch.
 */
import '@/testing/asAndroid';
import { act, fireEvent, screen } from '@testing-library/react-native';
import { AlgoFeedActionCreators } from '@/core/feed/AlgoFeedActionCreators';
import { FeedStore } from '@/core/feed/FeedStore';
import { MoodStore } from '@/core/mood/MoodStore';
import { now } from '@/core/time';
import { alert } from '@/platform/alert';
import { onBackPress } from '@/platform/backButton';
import { NavigationService } from '@/shared/navigation';
import { answerWith, signIn } from '@/testing/backend';
import { askLocalBackend, loseNetwork } from '@/testing/localBackend';
import { advanceTime, openApp, stackOf } from '@/testing/openApp';
import { press, signOutAfterEach } from '@/testing/person';

jest.mock('@/platform/alert', () => ({ alert: jest.fn() }));
// The mock keeps the registered listener in its calls, which is where `pressBack` finds it. It
// must return a function, since the caller expects one for unsubscribing.
jest.mock('@/platform/backButton', () => ({ onBackPress: jest.fn(() => () => {}) }));
// Only the routes that these tests visit exist. Start renders nothing, so whatever a query finds
// belongs to a screen above it.
jest.mock('@/shell/routes', () => ({
  routes: {
    ...jest.requireActual('./routes').demoRoutes,
    ...jest.requireActual('@/features/score/routes').scoreRoutes,
    Start: { screen: async () => ({ default: () => null }) },
  },
}));
signOutAfterEach();

async function openDemo(params = {}) {
  await openApp(['Start'], ['Demo', params]);
  await advanceTime(1000);
}

async function openReports() {
  fireEvent.press(screen.getByRole('tab', { name: 'Reports' }));
  await advanceTime(0);
  await advanceTime(1000);
}

/**
 * Calls the first listener that was registered and returns its verdict: true if it consumed the
 * press, false if it left the press to others, undefined if nobody listened.
 */
async function pressBack(): Promise<boolean | undefined> {
  const listener = jest.mocked(onBackPress).mock.calls[0]?.[0];
  const consumed = await act(async () => listener?.());
  await advanceTime(1000);
  return consumed;
}

test('a visitor gets two tabs and the score screen, and an alert says that the rest needs an account', async () => {
  // Opening the demo must leave this list empty, so it is checked before anything is pressed.
  const asked = askLocalBackend();
  await openDemo();
  expect(screen.getAllByRole('tab')).toHaveLength(2);
  expect(asked).toEqual([]);

  await openReports();
  fireEvent.press(screen.getByRole('button', { name: /^Today/ }));
  expect(alert).toHaveBeenCalledWith('Feature not enabled for this demo');

  fireEvent.press(screen.getByRole('tab', { name: /^Health/ }));
  await press('Health score 84');
  expect(stackOf()).toEqual(['Start', 'Demo', 'HealthScore']);
  // HealthScore is now on top, so the listener must decline the press and leave it to the
  // navigation.
  expect(await pressBack()).toBe(false);
});

test('the reports of the demo open the score of the demo', async () => {
  const card = { slug: 'health_score', date: '2026-11-04', title: 'Your health score is in' };
  answerWith({ 'demo/ai/feed/latest/': { items: [card], latest_data: {} } });
  await openDemo();
  await openReports();
  fireEvent.press(screen.getByText(card.title));
  await advanceTime(1000);
  screen.getByText(/^Your recent stats indicate/);
});

// Without `canGoBack` the first press is consumed and the second is not. With it, both are left to
// the navigation.
test.each([
  [{}, [true, false]],
  [{ canGoBack: true }, [false, false]],
])('opened with %j, the back button is handled by the demo: %j', async (params, consumed) => {
  loseNetwork();
  await openDemo(params);
  expect([await pressBack(), await pressBack()]).toEqual(consumed);
});

test('closing the demo removes its data, and those of late responses', async () => {
  askLocalBackend();
  await openDemo();
  await openReports();
  fireEvent.press(screen.getByLabelText(/^MOOD/));
  await advanceTime(0);
  // A function, because the moods are read twice: while the demo is open and after it has closed.
  const moods = () => MoodStore.getMoodForDaysBetween(now().subtract(14, 'days'), now());
  expect([FeedStore.getEntireFeed(), moods()]).not.toContainEqual([]);

  // Does nothing until the backend is asked. The request then replaces it with a function that
  // resolves the response.
  let answer = () => {};
  const late = { items: [{ slug: 'sleep', date: '2019-10-06' }], latest_data: { steps: 1 } };
  answerWith({ 'demo/ai/feed/latest/': () => new Promise((resolve) => (answer = () => resolve(late))) });
  AlgoFeedActionCreators.getLatestFeed('demo', 'demo', true);
  // Lets the request reach the backend, so that `answer` is set before the demo closes.
  await advanceTime(0);
  act(() => void NavigationService.goBack());
  await advanceTime(1000);
  // The response arrives only now, after the demo has gone. Its item and its steps must not get
  // into the stores.
  answer();
  await advanceTime(0);
  expect([FeedStore.getStatsLoaded(), FeedStore.getEntireFeed(), moods()]).toEqual([false, [], []]);
});

test.each([
  ['a visitor', () => {}],
  ['somebody who is signed in', signIn],
])('the quiz opens, and neither it nor the reports write anything for %s', async (_, prepare) => {
  prepare();
  const requests = answerWith({});
  await openDemo({ canGoBack: true });
  await openReports();
  // Ten seconds on the reports give a delayed write the time to show up among the requests.
  await advanceTime(10_000);
  fireEvent.press(screen.getByRole('tab', { name: /^Health/ }));
  await press('Take the longevity quiz!');
  await advanceTime(1000);
  await advanceTime(1000);
  expect(stackOf().at(-1)).toBe('Quiz');
  expect(requests.filter(({ method }) => method !== 'GET')).toEqual([]);
});
