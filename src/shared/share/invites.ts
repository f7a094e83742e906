/*
 * Invites friends by text message, mail or tweet, and logs how far each invitation got. `begin`
 * logs the start and returns the function that logs the sending. A message or mail counts as sent
 * as soon as its draft is requested, but a tweet only after it was posted.
 */
import { analytics } from '@/platform/analytics';
import { composeMessage } from '@/platform/sharing';
import { inviteLink, openMailDraft } from './addresses';
import { tweetWithLink } from './channels';

/**
 * Logs that an invitation was started, and returns a function that logs it as sent. `from` is the place in the app where it
 * was started.
 */
function begin(type: string, from: string, username: string): () => void {
  const params = { type, from, username };
  analytics.logEvent('Start_Invite', params);
  // Reuses the same parameters, so the events of one invitation can be matched.
  return () => {
    analytics.logEvent('Sent_Invite', params);
    analytics.logEvent('log_invite', params);
  };
}

export function inviteViaSms(from: string, username: string): void {
  const sent = begin('sms', from, username);
  composeMessage(
    `I just got this new iPhone app called Quorvel! Add me as a friend (username ${username}) and we can see who has more steps ${inviteLink()}`,
  ).catch((error) => console.log('The invitation was not sent', error));
  sent();
}

export function inviteViaEmail(from: string, username: string): void {
  const sent = begin('email', from, username);
  openMailDraft(
    'Join me on the Quorvel app! ⚡\uFE0F',
    `I just installed Quorvel and it automatically tracks all my steps, workouts and other activity!\n\nAdd me as a friend and we can see who has more steps. My username is ${username} on Quorvel.\n\n${inviteLink()} 👈`,
  );
  sent();
}

export async function inviteViaTwitter(from: string, username: string): Promise<void> {
  const sent = begin('twitter', from, username);
  try {
    await tweetWithLink(
      `I just got @quorvel_app! Add me as a friend (username ${username}) and let's see who has more steps!`,
      inviteLink('twshare'),
    );
    // Must stay after the `await`: a rejected tweet then skips it and leaves only the
    // "Start_Invite" event.
    sent();
  } catch (error) {
    console.log('The invitation was not sent', error);
  }
}
