/*
 * Mounts `DayReport` against answers prepared by path and counts the requests it sends. `open`
 * signs a user in, renders yesterday's report and waits for the first requests; the tests then
 * press, pull or update the props and count again. Time moves through `wait`, which fires timers
 * and then lets pending answers arrive.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { RefreshControl } from 'react-native';
import { now } from '@/core/time';
import { answerWith, settled, signIn } from '@/testing/backend';
import { findMissingStoreListeners } from '@/testing/findMissingStoreListeners';
import { DayReport } from './DayReport';
import type { DayReportProps } from './types';

const yesterday = now().startOf('day').subtract(1, 'day');
const day = yesterday.dayKey();
/**
 * The night has a duration but no score, which is the condition for a score request.
 */
const night = { key: day, date: day, duration: 25_200, service: 'oura' };

// Promises still settle because the microtask and immediate queues stay real. `Date` is real too,
// so advancing the timers doesn't bring a report nearer to its five-hour limit.
beforeEach(() => jest.useFakeTimers({ doNotFake: ['nextTick', 'setImmediate', 'queueMicrotask', 'Date'] }));
afterEach(() => {
  jest.useRealTimers();
  expect(findMissingStoreListeners()).toEqual([]);
});

async function wait(ms: number) {
  act(() => jest.advanceTimersByTime(ms));
  await act(settled);
}

async function open(changes: Partial<DayReportProps> = {}) {
  const viewer = signIn();
  const requests = answerWith({
    [`data/user/${viewer.id}/days/${day}/${day}/tarrow/`]: {
      step_count: [{ date: day, steps: 4321, service: 'healthkit' }],
    },
    [`ann/ai/days/${now().subtract(2, 'days').dayKey()}/${now().dayKey()}/nights/`]: { nights: [night] },
  });
  const props: DayReportProps = {
    viewer,
    title: 'yesterday',
    date: yesterday,
    dateString: day,
    design: 'simple',
    showing: true,
    isFocused: true,
    handleDayPress: jest.fn(),
    triggerRefresh: jest.fn(),
    ...changes,
  };
  render(<DayReport {...props} />);
  // Long enough for the requests that `fetchData` sends 320 ms after the first one.
  await wait(400);
  const asked = (part: string) => requests.filter(({ path }) => path.includes(part)).length;
  return {
    ...props,
    asked,
    // The changes are laid over the props from `open`, not over those of an earlier update.
    update: (more: Partial<DayReportProps>) => screen.update(<DayReport {...props} {...more} />),
  };
}

test('a report shows the data that it fetches, and its parts can be pressed', async () => {
  const { asked, handleDayPress, triggerRefresh } = await open();
  fireEvent.press(screen.getByRole('button', { name: 'STEPS, 4,321 steps' }));
  expect(handleDayPress).toHaveBeenCalledWith('overview', yesterday, 'yesterday', 'simplecards', 'steps1');
  expect(asked('sleepscore/')).toBe(1);

  // The first pull sends the second request for the day. The next one comes while that refresh
  // counts as running, so it sends none, yet it still tells the parent. After 2,500 ms a pull
  // fetches again, which makes three.
  const pull = () => act(() => screen.UNSAFE_getByType(RefreshControl).props.onRefresh());
  pull();
  pull();
  await wait(2500);
  expect(asked('/tarrow')).toBe(2);
  expect(jest.mocked(triggerRefresh).mock.calls).toEqual([[false], [true], [true]]);
  pull();
  await wait(400);
  expect(asked('/tarrow')).toBe(3);
  // The night still has no score, but the score of the same night is requested only once.
  expect(asked('sleepscore/')).toBe(1);
});

test.each([true, undefined])(
  'a report that was not focused fetches its data once it is (loaded: %p)',
  async (loaded) => {
    const { asked, update } = await open({ isFocused: false, loaded });
    expect(asked('days/')).toBe(0);
    // The first update fetches and the second must not. With `loaded`, the plan stays due, and the
    // hook fetches only when it becomes due; without it, the plan is no longer due after the
    // fetch.
    for (const multiplier of [1, 1.2]) {
      update({ isFocused: true, loaded, multiplier });
      await wait(400);
    }
    expect(asked('/tarrow')).toBe(1);
    screen.getByText(/^4,321/);
  },
);

test('a demo sends no request, and an unknown design renders nothing', async () => {
  const { asked, triggerRefresh, update } = await open({ demo: true });
  // Longer than the 7,000 ms after which a real report looks for missing sleep.
  await wait(8000);
  expect(asked('days/')).toBe(0);
  expect(triggerRefresh).not.toHaveBeenCalled();
  update({ demo: true, design: 'cards' });
  expect(screen.toJSON()).toBeNull();
});
