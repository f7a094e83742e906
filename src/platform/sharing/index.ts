import { Share } from 'react-native';
import { preventReloadWhile } from '../frame/preventReload';
import { isIos } from '../os';
import type { ComposeMessage, NativeShare, PostCallback, SocialPost, SocialShare } from './types';

export type { PostCallback, SocialPost } from './types';

/** Opens the system's share sheet. Only iOS reports whether the user has chosen an app. */
async function post({ text, link }: SocialPost): Promise<string> {
  const { action } = await Share.share({ message: [text, link].filter(Boolean).join(' ') });
  if (action === Share.dismissedAction) throw new Error('cancelled');
  return action;
}

const toCallback = (share: SocialPost, callback: PostCallback): void => {
  post(share).then((result) => callback(null, result), callback);
};

/** Opens the system's share sheet, without a particular service. */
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
  const share = async () => ({ result: await post({ text: body }) });
  // On iOS, the user writes the message inside the app. It would be lost if the app reloaded.
  const written = (await isAvailableAsync()) ? preventReloadWhile(() => sendSMSAsync([], body)) : share();
  // Android reports that every tablet with a mobile connection can send messages. If the tablet has no app for messages,
  // this rejects, and the share sheet opens instead.
  const { result } = await (isIos ? written : written.catch(share));
  if (result === 'cancelled') throw new Error(result);
};
