/*
 * Shares cards, texts and pictures through other apps, and posts cards to teams. `sharing` turns
 * the description of a channel into a function that logs the attempt, looks up the address, builds
 * the caption, sends both, and logs the success. Errors end in `attempt`, so a caller sees a
 * failure only as an undefined result.
 */
import { ApiClient } from '@/core/api';
import { alert } from '@/platform/alert';
import { composeMessage } from '@/platform/sharing';
import { inviteLink, openMailDraft } from './addresses';
import { buildCaption } from './captions/buildCaption';
import { logShareAttempt, logShared } from './events';
import { InstagramHelpers } from './InstagramHelpers';
import type { CardShareState, DetailParams } from './records';
import { getRenderSlug } from './renders';
import { SocialShare } from './SocialShare';

type Shared = Promise<string | undefined>;

/**
 * Turns the callback of `shareOnTwitter` into a promise that rejects with the callback's error.
 * The address is part of the text and is not passed as the post's `link`.
 */
export const tweetWithLink = (text: string, address: string): Promise<unknown> =>
  new Promise((resolve, reject) => {
    SocialShare.shareOnTwitter({ text: `${text} ${address}` }, (error, result) =>
      error ? reject(error) : resolve(result),
    );
  });

/** Resolves to the address if it was shared. A failure is only logged, because the share dialog has already shown it. */
async function attempt(address: string, share: () => unknown): Shared {
  try {
    // Without `await`, a rejected promise would escape the `catch`, and the address would be
    // returned before the outcome is known.
    await share();
    return address;
  } catch (error) {
    console.log('Sharing failed', error);
  }
}

interface Channel {
  /** The names under which attempts and successes are logged. */
  attempt: string;
  share: string;
  /**
   * The field of the state that holds the address: the URL of the uploaded card, or the URI of the
   * saved picture.
   */
  needs: 'shareUri' | 'savedImageUri';
  /**
   * May return a promise, which is awaited before the success is logged.
   */
  send: (address: string, caption: string, username: string) => unknown;
  onMissing?: () => void;
}

const withoutHandle = (caption: string): string => caption.replace(' with @quorvel_app', '');

/**
 * Returns a function that shares a card. Its first argument, the card's view, is unused: the uploaded or saved image is
 * shared.
 */
const sharing =
  (channel: Channel) =>
  async (_view: unknown, params: DetailParams, state: CardShareState): Shared => {
    const { viewer, layout } = state;
    const username = viewer?.username ?? '';
    // Comes before the check of the address, so that an attempt counts even if the image isn't
    // ready.
    logShareAttempt(channel.attempt, layout, username);
    const address = state[channel.needs];
    // `void` makes the result undefined, the same as after a failed attempt.
    if (!address) return void channel.onMissing?.();
    return attempt(address, async () => {
      await channel.send(address, buildCaption('', params, state), username);
      // Reached only if `send` did not fail. `openMailDraft` returns at once, so for mail this
      // means that the draft was requested.
      logShared(channel.share, params.section, layout, viewer);
    });
  };

export const shareViaSms = sharing({
  attempt: 'SMS',
  share: 'SMS',
  needs: 'shareUri',
  send: (address, caption) => composeMessage(`${withoutHandle(caption)} ${address}`),
});

export const shareViaEmail = sharing({
  attempt: 'email',
  share: 'Email',
  needs: 'shareUri',
  send: (address, caption, username) =>
    openMailDraft(
      `⚡\uFE0F ${withoutHandle(caption)}`,
      `Check out my activity on Quorvel: ${address} \n\nMy username is ${username} on Quorvel. Add me in the app... \n\n${inviteLink()} 👈`,
    ),
});

export const shareOnTwitter = sharing({
  attempt: 'Twitter',
  share: 'Twitter',
  needs: 'shareUri',
  send: (address, caption) => tweetWithLink(caption, address),
});

export const shareOnInstagram = sharing({
  attempt: 'Instagram',
  share: 'Instagram',
  needs: 'savedImageUri',
  send: InstagramHelpers.shareToInstagram,
  onMissing: () => alert('', 'Missing photo access... Please try sharing to Instagram from your photo roll.'),
});

export const shareTextOnTwitter = (text: string, address: string): Shared =>
  attempt(address, () => tweetWithLink(text, address));

export const shareFileOnInstagram = (address: string): Shared =>
  attempt(address, () => InstagramHelpers.shareToInstagram(address));

/** Posts a card to the messages of a team. */
export async function shareToSelectedGroup(
  team: { id?: string },
  imageAddress: string,
  params: DetailParams,
  state: CardShareState,
): Promise<void> {
  try {
    const { status, error } = await ApiClient.postJson('team/create/message/tarrow', null, {
      image_url: imageAddress,
      team_id: team.id,
      caption: buildCaption('', params, state),
      slug: getRenderSlug(params, state),
    });
    // A refusal may arrive as another status instead of an exception, so both ways are logged and
    // neither counts as shared.
    if (status === 'ok') logShared('Group', params.section, state.layout, state.viewer);
    else console.log('The team did not get the card', error);
  } catch (error) {
    console.log('The team did not get the card', error);
  }
}
