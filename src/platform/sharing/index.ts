import { Share } from 'react-native';
import { keepRunningWhile } from '../frame/keepRunning';
import type { ComposeMessage, NativeShare, PostCallback, SocialPost, SocialShare } from './types';

export type { PostCallback, SocialPost } from './types';

/** The phone offers the apps that it has. Only iPhones tell whether the person chose one. */
async function post({ text, link }: SocialPost): Promise<string> {
  const { action } = await Share.share({ message: [text, link].filter(Boolean).join(' ') });
  if (action === Share.dismissedAction) throw new Error('cancelled');
  return action;
}

const toCallback = (share: SocialPost, callback: PostCallback): void => {
  post(share).then((result) => callback(null, result), callback);
};

/** The system's share sheet, with no service in mind. */
export const showShareSheet = toCallback;

export const KDSocialShare: SocialShare = { tweet: toCallback, shareOnFacebook: toCallback };

export const ShareNative: NativeShare = {
  async ShareToInstagram(address) {
    const { shareAsync } = await import('expo-sharing');
    await shareAsync(address, { mimeType: 'image/jpeg', UTI: 'public.jpeg' });
  },
};

export const composeMessage: ComposeMessage = async (body) => {
  const { isAvailableAsync, sendSMSAsync } = await import('expo-sms');
  if (!(await isAvailableAsync())) throw new Error('This device sends no messages');
  // An iPhone lets the message be written over the app.
  const { result } = await keepRunningWhile(() => sendSMSAsync([], body));
  if (result === 'cancelled') throw new Error(result);
};
