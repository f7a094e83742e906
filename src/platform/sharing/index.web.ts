import { alert } from '../alert';
import { photoLibrary } from '../photoLibrary';
import type { ComposeMessage, NativeShare, PostCallback, SocialPost, SocialShare } from './types';

export type { PostCallback, SocialPost } from './types';

/** Resolves to whether the browser could open its share dialog. Rejects if the user cancels. */
async function openShareDialog(content: ShareData): Promise<boolean> {
  if (!navigator.canShare?.(content)) return false;
  try {
    await navigator.share(content);
    return true;
  } catch (error) {
    if (error instanceof DOMException && error.name === 'AbortError') throw new Error('cancelled');
    return false;
  }
}

async function shareText(text: string): Promise<void> {
  if (await openShareDialog({ text })) return;
  await navigator.clipboard.writeText(text);
  alert('Copied', 'Paste it wherever you want to share it.');
}

const toCallback = ({ text, link }: SocialPost, callback: PostCallback): void => {
  shareText([text, link].filter(Boolean).join(' ')).then(() => callback(null), callback);
};

/** Opens the system's share sheet, without a particular service. */
export const showShareSheet = toCallback;

export const KDSocialShare: SocialShare = { tweet: toCallback, shareOnFacebook: toCallback };

export const ShareNative: NativeShare = {
  async ShareToInstagram(address) {
    const picture = await (await fetch(address)).blob();
    const file = new File([picture], 'Quorvel.jpg', { type: picture.type });
    if (await openShareDialog({ files: [file] })) return;
    await photoLibrary.save(address, 'Quorvel');
    alert('Saved', 'The picture is among your downloads: you can post it from there.');
  },
};

export const composeMessage: ComposeMessage = shareText;
