import { deviceStore } from '../deviceStore';
import { isIos } from '../os';
import { appIconAddress, isAppIconKey } from './artwork';
import type { AppIcons } from './types';

export { APP_ICONS, type AppIconKey, appIconAddress } from './artwork';

const icons: AppIcons = {
  async getCurrentAppIcon() {
    const kept = (await deviceStore.get('appIcon')) ?? 'Original';
    return isAppIconKey(kept) ? kept : undefined;
  },
  async updateAppIcon(key) {
    const address = appIconAddress(key);
    document.querySelector('link[rel~=icon]')?.setAttribute('href', address);
    await deviceStore.set('appIcon', key);
    // public/index.html shows it again at the next start, without the drawings being loaded for that.
    await deviceStore.set('appIconAddress', address);
  },
};

/** A page's icon is that of its tab. */
export const AppIconManager: AppIcons | undefined = isIos ? icons : undefined;
