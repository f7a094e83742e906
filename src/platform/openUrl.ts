import { Linking } from 'react-native';
import { alert } from './alert';

/**
 * Opens an address outside the app, such as a web page or a new mail. Resolves to false if nothing on the phone can open
 * it. If that is a web page, an alert says so: pass `alert: false` where the caller handles the failure in another way.
 */
export async function openUrl(address: string, { alert: showsAlert = true } = {}): Promise<boolean> {
  try {
    await Linking.openURL(address);
    return true;
  } catch {
    // Screen Time or a work profile may leave the phone without a browser.
    if (showsAlert && /^https?:/i.test(address))
      alert('The page could not be opened', 'Please check that your browser may open it, and try again.');
    return false;
  }
}

/**
 * Resolves to whether an app on the phone can open the address. The URL schemes of other apps must be listed in
 * app.config.js, for both systems.
 */
export const canOpenUrl = (address: string): Promise<boolean> => Linking.canOpenURL(address).catch(() => false);
