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
