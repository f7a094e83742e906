import { KDSocialShare, type PostCallback, type SocialPost } from '@/platform/sharing';

/** Refuses a post that has neither a text nor a link. */
const posting =
  (share: (post: SocialPost, callback: PostCallback) => void) =>
  (post: SocialPost, callback: PostCallback): void =>
    post.text || post.link ? share(post, callback) : callback('missing_link_or_text');

export const SocialShare = {
  shareOnTwitter: posting(KDSocialShare.tweet),
  shareOnFacebook: posting(KDSocialShare.shareOnFacebook),
};
