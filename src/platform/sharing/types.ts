export interface SocialPost {
  text?: string;
  link?: string;
}

/** Called when the post has succeeded or failed. `error` is set if it failed or the user cancelled. */
export type PostCallback = (error: unknown, result?: unknown) => void;

export interface SocialShare {
  tweet(post: SocialPost, callback: PostCallback): void;
  shareOnFacebook(post: SocialPost, callback: PostCallback): void;
}

export interface NativeShare {
  /**
   * Opens the share sheet with a picture, so that the user can choose Instagram there. Rejects if the picture can't be
   * read or, in a browser, if the user cancels.
   */
  ShareToInstagram(address: string): Promise<unknown>;
}

/**
 * Opens a new text message, for which the user chooses the recipient. If the device can't send text messages, opens the
 * share sheet. Rejects if the device reports that the message was not sent.
 */
export type ComposeMessage = (body: string) => Promise<void>;
