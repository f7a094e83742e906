import { Linking } from 'react-native';

/**
 * Opens an address outside the app, such as a web page or a new mail. Resolves to false if nothing on the phone can open
 * it.
 */
export async function openUrl(address: string): Promise<boolean> {
  try {
    await Linking.openURL(address);
    return true;
  } catch {
    return false;
  }
}

/**
 * Resolves to whether an app on the phone can open the address. The URL schemes of other apps must be listed in
 * app.config.js, for both systems.
 */
export const canOpenUrl = (address: string): Promise<boolean> => Linking.canOpenURL(address).catch(() => false);
