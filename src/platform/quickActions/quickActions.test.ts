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

/** Launches the app as Android does: it returns the action that has launched the app, until another one does. */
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
