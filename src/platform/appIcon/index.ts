import { requireOptionalNativeModule } from 'expo';
import { isIos } from '../os';
import { isAppIconKey } from './artwork';
import type { AppIcons } from './types';

export { APP_ICONS, type AppIconKey, appIconAddress } from './artwork';

/** Importing the package throws if its native module is missing, as in Expo Go. */
const alternates = () => import('expo-alternate-app-icons');

const icons: AppIcons = {
  async getCurrentAppIcon() {
    const name = (await alternates()).getAppIconName() ?? 'Original';
    return isAppIconKey(name) ? name : undefined;
  },
  async updateAppIcon(key) {
    await (await alternates()).setAlternateAppIcon(key === 'Original' ? null : key);
  },
};

/** Undefined if the icon can't be changed. */
export const AppIconManager: AppIcons | undefined =
  isIos && requireOptionalNativeModule('ExpoAlternateAppIcons') ? icons : undefined;
