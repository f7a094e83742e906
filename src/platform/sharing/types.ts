export interface SocialPost {
  text?: string;
  link?: string;
}

/** Called once: with an error first when the post failed or was refused. */
export type PostCallback = (error: unknown, result?: unknown) => void;

export interface SocialShare {
  tweet(post: SocialPost, callback: PostCallback): void;
  shareOnFacebook(post: SocialPost, callback: PostCallback): void;
}

export interface NativeShare {
  /** Hands a picture to the photo app. Fails when that did not take it. */
  ShareToInstagram(address: string): Promise<unknown>;
}

/**
 * Writes a text message, whose recipient the person chooses. Where the device sends none, it offers the apps that it has.
 * Fails when it was not sent, as far as that is known.
 */
export type ComposeMessage = (body: string) => Promise<void>;
