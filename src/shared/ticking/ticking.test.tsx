/*
 * Tests the ticking texts and the age calculation against a fake clock. Each rendering test mounts
 * a component, moves the time and reads the new text, so a timer that wrongly keeps running or
 * stays paused shows up as a wrong number. The amounts of time are chosen to land on exact ticks
 * of `useClock`.
 */
import { createNavigationContainerRef, NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { now } from '@/core/time';
import { appState } from '@/platform/appState';
import { ageInYears, TickingAge, TickingTime, TimeAgo } from '.';

// The fake timers also replace `Date`, so advancing them moves `Date.now()` and `now()` along with
// the intervals.
beforeEach(() => jest.useFakeTimers({ now: new Date('2024-05-31T12:00:00Z') }));
afterEach(() => jest.useRealTimers());
/**
 * `act` makes React apply the re-renders that the intervals cause before the next assertion reads
 * the text.
 */
const advanceTime = (ms: number) => act(() => jest.advanceTimersByTime(ms));

test('counts up without re-rendering its parent, and only while it is running', () => {
  const since = now().subtract(36, 'hours');
  const Host = jest.fn(({ running }: { running: boolean }) => <TickingTime since={since} running={running} />);
  render(<Host running />);
  screen.getByText('1.50000000 days');
  // 864 ms are 18 ticks of 48 ms, and 864 / 86,400,000 is 0.00001 days.
  advanceTime(864);
  screen.getByText('1.50001000 days');
  expect(Host).toHaveBeenCalledTimes(1);
  screen.rerender(<Host running={false} />);
  advanceTime(864);
  screen.getByText('1.50001000 days');
});

test('a countdown stops at zero, and pauses while the app is in the background', () => {
  const listen = jest.spyOn(appState, 'listen');
  render(<TickingTime until={now().add(8640, 'milliseconds')} precision={4} suffix="left" />);
  // The handler that `useClock` registered, called directly below to imitate changes of the app's
  // state.
  const tell = listen.mock.calls[0]?.[0];
  tell?.('background');
  // With four decimals the clock ticks every 8640 ms, so a timer that was still running would have
  // brought the text to zero by now.
  advanceTime(20_000);
  screen.getByText('0.0001 days left');
  tell?.('active');
  advanceTime(9000);
  screen.getByText('0.0000 days left');
});

test('a relative time keeps updating on a card that does not re-render', () => {
  const time = now();
  render(
    <Text>
      <TimeAgo time={time} />
    </Text>,
  );
  screen.getByText('Just now');
  advanceTime(12 * 60_000);
  screen.getByText('12 min ago');
});

test('pauses while another screen covers its own', () => {
  const since = now();
  const navigator = createNavigationContainerRef<{ Cover: undefined }>();
  const Stack = createNativeStackNavigator();
  render(
    <NavigationContainer ref={navigator}>
      <Stack.Navigator>
        <Stack.Screen name="Counter">{() => <TickingTime since={since} />}</Stack.Screen>
        <Stack.Screen name="Cover">{() => null}</Stack.Screen>
      </Stack.Navigator>
    </NavigationContainer>,
  );
  act(() => navigator.navigate('Cover'));
  // After 17 ticks an unpaused counter would show 0.00000944. Going back re-renders at 816 ms, and
  // one more tick makes 864 ms.
  advanceTime(816);
  screen.getByText('0.00000000 days', { includeHiddenElements: true });
  act(() => navigator.goBack());
  advanceTime(48);
  screen.getByText('0.00001000 days');
});

// The remainder wraps at a billion: 7,250,000,000 leaves 250,000,000, a quarter of a year. Without
// `ageYear` the result is NaN, which `toBe` accepts as equal to NaN.
test.each([
  [{ ageYear: 41, ageRemainder: 250_000_000 }, 41.25],
  [{ ageYear: 41, ageRemainder: 5 }, 41.000000005],
  [{ ageYear: 41, ageRemainder: 7_250_000_000 }, 41.25],
  [{ ageYear: 41 }, 41],
  [{ ageRemainder: 5 }, Number.NaN],
])('the age of %j is %d', (viewer, age) => expect(ageInYears(viewer)).toBe(age));

test('the age runs on from the moment the record arrived', () => {
  // 73 days are 0.2 of a 365-day year.
  render(<TickingAge viewer={{ ageYear: 30, lastReceived: now().subtract(73 * 24, 'hours') }} suffix="years old" />);
  screen.getByText('30.200000000000 years old');
});
