import { wasReloaded } from '@/platform/frame/autoReload';
import { links } from '@/platform/links';
import { notifications } from '@/platform/notifications';
import { isIos } from '@/platform/os';
import { type QuickAction, quickActions } from '@/platform/quickActions';
import { handleOpenURL } from './DeepLinkHandler';

/** The quick actions of the app's icon, and the links that they open. */
const ACTIONS = [
  { type: 'com.quorvel.quorvel.food', link: '/camera/', title: 'Log food', icon: 'camera' },
  { type: 'com.quorvel.quorvel.mood', link: '/mood/', title: 'Log your mood', icon: 'face.smiling' },
  { type: 'com.quorvel.quorvel.today', link: '/day/', title: 'Today', icon: 'sun.max' },
  { type: 'com.quorvel.quorvel.yesterday', link: '/yesterday/', title: 'Yesterday', icon: 'moon' },
];

function handleNotification(uri: string | undefined): void {
  if (!uri) return;
  console.log('Opened notification', uri);
  handleOpenURL(uri);
}

function handleLink(link: string): void {
  console.log('Opened link', link);
  handleOpenURL(link);
}

function handleQuickAction(action: QuickAction | undefined): void {
  if (!action?.type) return;
  console.log('QUICKPRESS', action.type);
  const found = ACTIONS.find(({ type }) => type === action.type);
  if (found) handleOpenURL(found.link);
}

/**
 * Reads what launched the app, unless the app has reloaded itself: the system then still returns the link or notification
 * of the earlier launch.
 */
async function unlessReloaded<T>(read: () => Promise<T>): Promise<T | undefined> {
  return (await wasReloaded()) ? undefined : read();
}

/** Handles all links, notifications and quick actions that open the app. Returns an unsubscribe function. */
export function listenForLinks(): () => void {
  const subscriptions: (() => void)[] = [];
  if (isIos) {
    subscriptions.push(notifications.onOpened(handleNotification));
    unlessReloaded(notifications.getLaunching).then((launching) => handleNotification(launching?.uri), console.log);
  }
  unlessReloaded(links.getLaunching).then(
    (link) => (link ? handleLink(link) : console.log('No linking initial url...')),
    console.log,
  );
  subscriptions.push(links.listen(handleLink));
  unlessReloaded(quickActions.getLaunching).then(handleQuickAction, console.error);
  subscriptions.push(quickActions.listen(handleQuickAction));
  quickActions.offer(ACTIONS);
  return () => {
    for (const stop of subscriptions) stop();
  };
}
