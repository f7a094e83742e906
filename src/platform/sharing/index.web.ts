import { alert } from '../alert';
import { photoLibrary } from '../photoLibrary';
import type { ComposeMessage, NativeShare, PostCallback, SocialPost, SocialShare } from './types';

export type { PostCallback, SocialPost } from './types';

/** Whether the browser could show what it has to share with. Fails when the person thought better of it. */
async function offer(content: ShareData): Promise<boolean> {
  if (!navigator.canShare?.(content)) return false;
  try {
    await navigator.share(content);
    return true;
  } catch (error) {
    if (error instanceof DOMException && error.name === 'AbortError') throw new Error('cancelled');
    return false;
  }
}

async function passOn(text: string): Promise<void> {
  if (await offer({ text })) return;
  await navigator.clipboard.writeText(text);
  alert('Copied', 'Paste it wherever you want to share it.');
}

const toCallback = ({ text, link }: SocialPost, callback: PostCallback): void => {
  passOn([text, link].filter(Boolean).join(' ')).then(() => callback(null), callback);
};

/** The system's share sheet, with no service in mind. */
export const showShareSheet = toCallback;

export const KDSocialShare: SocialShare = { tweet: toCallback, shareOnFacebook: toCallback };

export const ShareNative: NativeShare = {
  async ShareToInstagram(address) {
    const picture = await (await fetch(address)).blob();
    const file = new File([picture], 'Quorvel.jpg', { type: picture.type });
    if (await offer({ files: [file] })) return;
    await photoLibrary.save(address, 'Quorvel');
    alert('Saved', 'The picture is among your downloads: you can post it from there.');
  },
};

export const composeMessage: ComposeMessage = passOn;
