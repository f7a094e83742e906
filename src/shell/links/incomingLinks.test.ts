/*
 * Runs the link listeners with all three sources mocked and records which links reach
 * `handleOpenURL`. It first lets each source report a launch, then calls the registered listeners
 * by hand, then unsubscribes, and at last repeats the launch as a reloaded app, where the same
 * launch values must open nothing.
 */
import { wasReloaded } from '@/platform/frame/autoReload';
import { links } from '@/platform/links';
import { notifications } from '@/platform/notifications';
import { quickActions } from '@/platform/quickActions';
import { settled } from '@/testing/backend';
import { handleOpenURL } from './DeepLinkHandler';
import { listenForLinks } from './incomingLinks';

jest.mock('@/platform/frame/autoReload', () => ({ wasReloaded: jest.fn(async () => false) }));
jest.mock('./DeepLinkHandler', () => ({ handleOpenURL: jest.fn() }));
jest.mock('@/platform/links', () => ({ links: mockWay() }));
jest.mock('@/platform/notifications', () => ({ notifications: mockWay() }));
jest.mock('@/platform/quickActions', () => ({ quickActions: { ...mockWay(), offer: jest.fn() } }));

/**
 * Jest moves `jest.mock` calls above the imports and lets their factories use outside variables
 * only if the name begins with `mock`.
 */
function mockWay() {
  const listen = jest.fn(() => jest.fn());
  return { getLaunching: jest.fn(async () => undefined), listen, onOpened: listen };
}
const opened = () => jest.mocked(handleOpenURL).mock.calls.flat();

test('links, notifications and quick actions all open a link, until the app closes', async () => {
  jest.mocked(links.getLaunching).mockResolvedValue('quorvel://week/');
  jest.mocked(notifications.getLaunching).mockResolvedValue({ uri: '/meal/' });
  jest.mocked(quickActions.getLaunching).mockResolvedValue({ type: 'com.quorvel.quorvel.yesterday' });
  const stop = listenForLinks();
  await settled();
  // Sorted, because the three launch reads are independent and may finish in another order.
  expect(opened().sort()).toEqual(['/meal/', '/yesterday/', 'quorvel://week/']);

  jest.mocked(handleOpenURL).mockClear();
  const tell = <T>(way: (listener: (what: T) => void) => () => void, ...all: T[]) =>
    all.forEach(jest.mocked(way).mock.calls[0]?.[0] ?? (() => {}));
  tell(links.listen, 'quorvel://day/');
  tell(notifications.onOpened, undefined, '/x/');
  // Only the first action is in the app's list; an unknown type and a missing one open nothing.
  tell(quickActions.listen, { type: 'com.quorvel.quorvel.food' }, { type: 'constructor' }, {});
  expect(opened()).toEqual(['quorvel://day/', '/x/', '/camera/']);

  stop();
  for (const way of [links.listen, notifications.onOpened, quickActions.listen])
    expect(jest.mocked(way).mock.results[0]?.value).toHaveBeenCalledTimes(1);

  jest.mocked(handleOpenURL).mockClear();
  jest.mocked(wasReloaded).mockResolvedValue(true);
  listenForLinks();
  await settled();
  expect(opened()).toEqual([]);
});
