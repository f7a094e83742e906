import { Linking } from 'react-native';
import { isIos } from '../os';
import type { DeepLinks } from './types';

/**
 * The links that open the app. On Android, these include the links of tapped notifications. On iOS, `notifications` reports
 * those.
 */
export const links: DeepLinks = {
  async getLaunching() {
    const link = await Linking.getInitialURL();
    if (link || isIos) return link ?? undefined;
    const { notifications } = await import('../notifications');
    return (await notifications.getLaunching())?.uri;
  },
  listen(listener) {
    const subscription = Linking.addEventListener('url', ({ url }) => listener(url));
    let stopped = false;
    let unlisten = () => {};
    if (!isIos)
      import('../notifications').then(({ notifications }) => {
        if (stopped) return;
        unlisten = notifications.onOpened((uri) => {
          if (uri) listener(uri);
        });
      });
    return () => {
      stopped = true;
      subscription.remove();
      unlisten();
    };
  },
};
