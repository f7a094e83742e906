import {
  ApiClient,
  failureMessage,
  isGone,
  isSuccessful,
  type Outcome,
  path,
  post,
  updateStoresIfDeleted,
  withFailureAlert,
} from '@/core/api';
import { now } from '@/core/time';
import { alert } from '@/platform/alert';
import { cancelReminderAbout } from '../challengeReminder';
import type { Competition, PendingChallenge, ReferralEntry, ReferralRedemption, User } from '../records';
import { UserActions } from '../UserActions';
import { UserStore } from '../UserStore';
import { read, withErrorLogging, write } from './requests';

/** Cached details that are older than this many seconds are shown, and fetched again. */
const STALE_AFTER = 60;
/**
 * Milliseconds between the user's answer to an invitation and the next fetch of the invitations. Until then, the list shows
 * the invitation as accepted or rejected, and the back end has time to create the competition.
 */
const ANSWER_SHOWN = 800;

const didntWork = 'didnt work';

function fetchReferralPoints(): Promise<boolean> {
  return read(ApiClient.getJson<{ points: number }>('data/user/points/'), (response) => {
    if (isSuccessful(response)) UserActions.receiveReferralPoints(response.points ?? 0);
  });
}

function fetchReferralRedemptions(): Promise<boolean> {
  return read(ApiClient.getJson<{ redemptions: ReferralRedemption[] }>('data/user/redemptions/'), (response) => {
    if (isSuccessful(response)) UserActions.receiveReferralRedemptions(response.redemptions ?? []);
  });
}

function getCompetitionInfo(user: User, competitionId: string, force = false): Promise<boolean> {
  return read(
    ApiClient.getJsonFromWebsite<{ challenge: Competition }>(
      path`${user.username}/competition/${competitionId}/`,
      null,
      3600,
      force,
    ),
    (response) => {
      if (isGone(response)) {
        UserActions.receiveCompetitionEnded({ id: competitionId });
        cancelReminderAbout((opponent) => opponent === user.id);
      }
      if (!response.challenge) return;
      UserActions.receiveCompetitionInfo({ challenge: response.challenge, loadedAt: response.loadedAt });
      if (!force && response.cached && (response.age ?? 0) > STALE_AFTER) getCompetitionInfo(user, competitionId, true);
    },
  );
}

function getPendingChallenges(): Promise<boolean> {
  return withErrorLogging(didntWork).read(
    ApiClient.getJson<{
      pendingChallenges: PendingChallenge[];
      sentChallenges: PendingChallenge[];
    }>('challenge/pending/'),
    ({ pendingChallenges, sentChallenges }) => {
      UserActions.receiveChallenges({ pendingChallenges, sentChallenges });
    },
  );
}

function fetchCompetitions(userId: string, force = false): Promise<boolean> {
  return withErrorLogging(didntWork).read(
    ApiClient.getJson<{ competitions: Competition[] }>(path`data/user/${userId}/competitions/`, null, 18_000, force),
    (response) => {
      const { competitions } = response;
      UserActions.receiveCompetitions(competitions ? response : {});
      // Cancels the reminder of a competition that is no longer running: the opponent may have ended it.
      const running = competitions?.filter(({ endTime }) => endTime?.isAfter(now()));
      if (running)
        cancelReminderAbout((opponent) => !running.some((one) => [one.userIdOne, one.userIdTwo].includes(opponent)));
    },
  );
}

/** Fetches the competitions as well as the invitations, because an accepted invitation becomes a competition. */
function refetchContests(): void {
  const viewer = UserStore.getViewer();
  if (!viewer) return;
  fetchCompetitions(viewer.id, true);
  getPendingChallenges();
}

/** Competitions, and the rewards for friends who joined. */
export const contestActionCreators = {
  getPendingChallenges,
  /** With `silent`, no alert is shown if the request fails. */
  sendChallengeRequest(userId: string, name: string, silent = false): Promise<Outcome> {
    const sending = withErrorLogging(didntWork).write(async () => {
      await post('challenge/invite/send', { challengee_id: userId });
      UserActions.receiveChallengeSent({ id: userId, status: true });
    });
    if (silent) return sending;
    return withFailureAlert(sending, (failure) =>
      alert(`${failure.reason === 'refused' ? 'Competing with' : 'Challenging'} ${name}`, failureMessage(failure)),
    );
  },
  acceptChallengeRequest(id: string): Promise<Outcome> {
    return write(async () => {
      await updateStoresIfDeleted(post('challenge/invite/accept/', { id }), refetchContests);
      UserActions.receiveChallengeAccepted({ id });
      setTimeout(refetchContests, ANSWER_SHOWN);
    });
  },
  rejectChallengeRequest(id: string): Promise<Outcome> {
    return write(async () => {
      // If the invitation no longer exists, the user may have accepted it on another device, so the lists are fetched
      // again.
      await updateStoresIfDeleted(post('challenge/invite/reject/', { id }), refetchContests);
      UserActions.receiveChallengeRejected({ id });
      setTimeout(() => UserStore.getViewer() && getPendingChallenges(), ANSWER_SHOWN);
    });
  },
  fetchCompetitions,
  getCompetitionInfo,

  fetchReferrals(): Promise<boolean> {
    return read(ApiClient.getJson<{ referrals: ReferralEntry[] }>('data/user/referrals/'), (response) => {
      if (isSuccessful(response)) UserActions.receiveReferrals(response.referrals ?? 0);
    });
  },
  fetchReferralPoints,
  fetchReferralRedemptions,
  /**
   * Redeems a reward, then fetches the points and the redemptions again. The value of the outcome is whether both were
   * fetched.
   */
  redeemReferralReward(itemName: string): Promise<Outcome<boolean>> {
    return write(async () => {
      await post('data/user/redeem/', { item_name: itemName });
      return (await Promise.all([fetchReferralPoints(), fetchReferralRedemptions()])).every(Boolean);
    });
  },
};
