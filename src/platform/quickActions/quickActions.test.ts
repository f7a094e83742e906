interface Item {
  id: string;
}

const mockPhone = {
  __esModule: true,
  items: [] as Item[],
  initial: undefined as Item | undefined,
  async setItems(items: Item[]) {
    mockPhone.items = items;
  },
};
jest.mock('expo-quick-actions', () => mockPhone);
const { quickActions } = require('.') as typeof import('.');
jest.useFakeTimers();

/**
 * Simulates a launch on Android. `initial` is the action that launched the app, and stays the same until another action
 * launches it.
 */
async function start(pressed?: Item) {
  mockPhone.initial = pressed ?? mockPhone.initial;
  jest.advanceTimersByTime(1000);
  const launching = quickActions.getLaunching();
  quickActions.offer([{ type: 'food', title: 'Log food', icon: 'camera' }]);
  return launching;
}

test('a quick action is returned for the launch that it has caused, and for no later one', async () => {
  expect(await start()).toBeUndefined();
  for (let presses = 0; presses < 2; presses++) {
    expect(await start(mockPhone.items[0])).toEqual({ type: 'food' });
    expect(await start()).toBeUndefined();
  }
});
