import type { AppIconKey } from './artwork';

/** The icon that the device shows for the app. */
export interface AppIcons {
  /** Resolves to undefined if this build doesn't know the icon. */
  getCurrentAppIcon(): Promise<AppIconKey | undefined>;
  /** Rejects if the device refuses. */
  updateAppIcon(key: AppIconKey): Promise<void>;
}
