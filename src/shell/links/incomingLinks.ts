import { wasReloaded } from '@/platform/frame/autoReload';
import { links } from '@/platform/links';
import { notifications } from '@/platform/notifications';
import { isIos } from '@/platform/os';
import { type QuickAction, quickActions } from '@/platform/quickActions';
import { handleOpenURL } from './DeepLinkHandler';

/** What a long press on the app's icon offers, and where it leads. */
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

/** When the app has started anew by itself, the phone still tells what launched it before. */
async function unlessAnew<T>(ask: () => Promise<T>): Promise<T | undefined> {
  return (await wasReloaded()) ? undefined : ask();
}

/** Listens to every way into the app from outside; gives back how to stop. */
export function listenForLinks(): () => void {
  const subscriptions: (() => void)[] = [];
  if (isIos) {
    subscriptions.push(notifications.onOpened(handleNotification));
    unlessAnew(notifications.getLaunching).then((launching) => handleNotification(launching?.uri), console.log);
  }
  unlessAnew(links.getLaunching).then(
    (link) => (link ? handleLink(link) : console.log('No linking initial url...')),
    console.log,
  );
  subscriptions.push(links.listen(handleLink));
  unlessAnew(quickActions.getLaunching).then(handleQuickAction, console.error);
  subscriptions.push(quickActions.listen(handleQuickAction));
  quickActions.offer(ACTIONS);
  return () => {
    for (const stop of subscriptions) stop();
  };
}
