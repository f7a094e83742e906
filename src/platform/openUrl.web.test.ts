import { openUrl } from './openUrl.web';

/** The addresses that the app has passed to the browser, for a new tab or for another app. */
const asked: string[] = [];
let blocksTabs = false;

beforeAll(() => {
  jest.useFakeTimers();
  const open = (address: string) => asked.push(address) && (blocksTabs ? null : {});
  const location = Object.defineProperty({}, 'href', { set: (address) => asked.push(address) });
  Object.defineProperties(window, { open: { value: open }, location: { value: location } });
});
beforeEach(() => {
  asked.length = 0;
  blocksTabs = false;
});
afterAll(() => jest.useRealTimers());

test.each(['mailto:?subject=Hi', 'https://example.com/terms/'])(
  'a double press opens %s once, and a later press opens it again',
  async (address) => {
    expect([await openUrl(address), await openUrl(address)]).toEqual([true, true]);
    expect(asked).toEqual([address]);
    jest.advanceTimersByTime(1500);
    await openUrl(address);
    expect(asked).toEqual([address, address]);
  },
);

test('a tab that was blocked does not count as opened', async () => {
  const address = 'https://example.com/delete/';
  blocksTabs = true;
  expect([await openUrl(address), await openUrl(address)]).toEqual([false, false]);
});
