import { ApiClient, isRefused, path, post, refusal } from '@/core/api';
import { alert } from '@/platform/alert';
import type { Competition, PendingChallenge, ReferralEntry, ReferralRedemption, User } from '../records';
import { UserActions } from '../UserActions';
import { messageOf, run, runLogged } from './requests';

/** Details from the cache that are older than this are shown and asked for again. */
const STALE_AFTER = 60;

const didntWork = 'didnt work';

function fetchReferralPoints(): void {
  run(async () => {
    const { points } = await ApiClient.getJson<{ points: number }>('data/user/points/');
    UserActions.receiveReferralPoints(points ?? 0);
  });
}

function fetchReferralRedemptions(): void {
  run(async () => {
    const { redemptions } = await ApiClient.getJson<{ redemptions: ReferralRedemption[] }>('data/user/redemptions/');
    UserActions.receiveReferralRedemptions(redemptions ?? []);
  });
}

function getCompetitionInfo(user: User, competitionId: string, force = false): void {
  run(async () => {
    const address = path`${user.username}/competition/${competitionId}/`;
    const answer = await ApiClient.getJsonFromWebsite<{ challenge: Competition }>(address, null, 3600, force);
    if (!answer.challenge) return;
    UserActions.receiveCompetitionInfo({ challenge: answer.challenge });
    if (!force && answer.cached && (answer.age ?? 0) > STALE_AFTER) getCompetitionInfo(user, competitionId, true);
  });
}

/** Competitions, and the rewards for friends who joined. */
export const contestCreators = {
  getPendingChallenges(): void {
    runLogged(didntWork, async () => {
      const { pendingChallenges, sentChallenges } = await ApiClient.getJson<{
        pendingChallenges: PendingChallenge[];
        sentChallenges: PendingChallenge[];
      }>('challenge/pending/');
      UserActions.receiveChallenges({ pendingChallenges, sentChallenges });
    });
  },
  /** `silent`: without telling the person when it cannot be. */
  sendChallengeRequest(userId: string, name: string, silent = false): void {
    const tell = (title: string, reason: string): void => {
      if (!silent) alert(`${title} ${name}`, reason);
    };
    ApiClient.postJson('challenge/invite/send', null, { challengee_id: userId })
      .then((answer) => {
        if (isRefused(answer)) tell('Competing with', refusal(answer).message);
        else UserActions.receiveChallengeSent({ id: userId, status: true });
      })
      .catch((failure: unknown) => {
        console.log(didntWork, failure);
        tell('Challenging', messageOf(failure));
        UserActions.receiveError(failure);
      });
  },
  acceptChallengeRequest(id: string): void {
    run(async () => {
      await post('challenge/invite/accept/', { id });
      UserActions.receiveChallengeAccepted({ id });
    });
  },
  rejectChallengeRequest(id: string): void {
    run(async () => {
      await post('challenge/invite/reject/', { id });
      UserActions.receiveChallengeRejected({ id });
    });
  },
  fetchCompetitions(userId: string, force = false): void {
    runLogged(didntWork, async () => {
      const answer = await ApiClient.getJson<{ competitions: Competition[] }>(
        path`data/user/${userId}/competitions/`,
        null,
        18_000,
        force,
      );
      UserActions.receiveCompetitions(answer.competitions ? answer : {});
    });
  },
  getCompetitionInfo,

  fetchReferrals(): void {
    run(async () => {
      const { referrals } = await ApiClient.getJson<{ referrals: ReferralEntry[] }>('data/user/referrals/');
      UserActions.receiveReferrals(referrals ?? 0);
    });
  },
  fetchReferralPoints,
  fetchReferralRedemptions,
  redeemReferralReward(itemName: string): void {
    run(async () => {
      await post('data/user/redeem/', { item_name: itemName });
      fetchReferralPoints();
      fetchReferralRedemptions();
    });
  },
};
