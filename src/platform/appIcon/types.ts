import type { AppIconKey } from './artwork';

/** The icon that the device shows for the app. */
export interface AppIcons {
  /** Undefined when it is none that this build knows. */
  getCurrentAppIcon(): Promise<AppIconKey | undefined>;
  /** Fails when the device refuses. */
  updateAppIcon(key: AppIconKey): Promise<void>;
}
