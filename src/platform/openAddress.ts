import { Linking } from 'react-native';

/** Opens an address outside the app: a web page, a mail to write. False when nothing on the phone can open it. */
export async function openAddress(address: string): Promise<boolean> {
  try {
    await Linking.openURL(address);
    return true;
  } catch {
    return false;
  }
}

/** Whether an app on the phone takes this address. Other apps' schemes must be named in app.config.js, for both systems. */
export const canOpenAddress = (address: string): Promise<boolean> => Linking.canOpenURL(address).catch(() => false);
