import { deviceStore } from '../deviceStore';
import { isIos } from '../os';
import { appIconAddress, isAppIconKey } from './artwork';
import type { AppIcons } from './types';

export { APP_ICONS, type AppIconKey, appIconAddress } from './artwork';

const icons: AppIcons = {
  async getCurrentAppIcon() {
    const stored = (await deviceStore.get('appIcon')) ?? 'Original';
    return isAppIconKey(stored) ? stored : undefined;
  },
  async updateAppIcon(key) {
    const address = appIconAddress(key);
    document.querySelector('link[rel~=icon]')?.setAttribute('href', address);
    await deviceStore.set('appIcon', key);
    // At the next launch, public/index.html sets the icon from this address, so that this module needn't be loaded at once.
    await deviceStore.set('appIconAddress', address);
  },
};

/**
 * In browsers, the app's icon is the page's favicon. By default, the app behaves there as on Android, where the icon can't
 * be changed.
 */
export const AppIconManager: AppIcons | undefined = isIos ? icons : undefined;
