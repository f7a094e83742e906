/*
 * Keeps step competitions between two users and the invitations to them, on top of the people that
 * the parent class stores. Responses and the user's own actions change `contests`. The getters
 * look up the players only when they are called, and write them into the stored records. Answers
 * to invitations and ids of ended competitions are kept apart from the lists, so a newly received
 * list doesn't erase them.
 */
import { createDictionary, type Dictionary } from '@/core/dictionary';
import { type DateTime, now } from '@/core/time';
import type { Competition, PendingChallenge } from '../records';
import { PeopleFields } from './PeopleFields';

/**
 * A function and not a constant, so that a reset gets new lists, dictionaries and a new set
 * instead of those that are already filled.
 */
const empty = () => ({
  challenges: [] as PendingChallenge[],
  sentChallenges: [] as PendingChallenge[],
  status: createDictionary() as Dictionary<PendingChallenge['status']>,
  competitions: [] as Competition[],
  details: createDictionary<Competition>(),
  /** Ids of competitions that ended early, for example because the friendship ended. */
  ended: new Set<string | undefined>(),
  fetched: false,
});

/** The part of `UserStore` that holds step competitions and the invitations to them. */
export abstract class ChallengeFields extends PeopleFields {
  private contests = empty();

  protected resetChallenges(): void {
    this.contests = empty();
  }

  /** After a failed request both lists are missing, and the store keeps those that it has. */
  onReceiveChallenges(received: { pendingChallenges?: PendingChallenge[]; sentChallenges?: PendingChallenge[] }) {
    this.contests.challenges = received.pendingChallenges ?? this.contests.challenges;
    this.contests.sentChallenges = received.sentChallenges ?? this.contests.sentChallenges;
  }
  onReceiveChallengeSent({ id: challengeeId }: { id: string }) {
    // The entry has no invitation id yet, only the user who was invited. The next complete list
    // from the back end replaces it.
    this.contests.sentChallenges = [...this.contests.sentChallenges, { challengeeId }];
  }
  onReceiveChallengeAccepted({ id }: { id: string }) {
    // Kept by invitation id. `getChallenges` copies the answer onto the record, so an answered
    // invitation stays in the list and shows its status.
    this.contests.status[id] = 'accepted';
  }
  onReceiveChallengeRejected({ id }: { id: string }) {
    this.contests.status[id] = 'rejected';
  }
  onReceiveCompetitions({ competitions }: { competitions?: Competition[] }) {
    // Set even if the list is missing, so `fetched` means that a response was handled, not that
    // competitions are there.
    this.contests.fetched = true;
    if (competitions) this.contests.competitions = competitions;
  }
  onReceiveCompetitionInfo({ challenge, loadedAt = now() }: { challenge?: Competition; loadedAt?: DateTime }) {
    // The time of loading goes into a copy, and the received object stays as it was. Details
    // without an id can't be stored.
    if (challenge?.id) this.contests.details[challenge.id] = { ...challenge, loadedAt };
  }

  onReceiveCompetitionEnded({ id }: { id: string }) {
    // `endRunning` marks only what it removes from the list. A competition that is known just from
    // its details would otherwise not count as ended.
    this.contests.ended.add(id);
    this.endRunning((competition) => competition.id === id);
  }
  /**
   * Removes the competitions that `isMeant` selects, but keeps those that are already over, because they were won or lost.
   */
  private endRunning(isMeant: (competition: Competition) => boolean): void {
    const { competitions, ended } = this.contests;
    this.contests.competitions = competitions.filter((competition) => {
      // Without an end time, `isBefore` is not reached and the result is undefined, so a selected
      // competition counts as running and is removed.
      const stays = !isMeant(competition) || competition.endTime?.isBefore(now());
      if (!stays) ended.add(competition.id);
      return stays;
    });
  }

  /** When a friendship ends, the back end also ends the competitions and invitations between the two users. */
  override onReceiveFriendRemoved(removed: { id: string }) {
    super.onReceiveFriendRemoved(removed);
    const { challenges, sentChallenges } = this.contests;
    this.contests.challenges = challenges.filter(({ challengerId }) => challengerId !== removed.id);
    this.contests.sentChallenges = sentChallenges.filter(({ challengeeId }) => challengeeId !== removed.id);
    // The former friend can be either of the two players, so both ids are compared.
    this.endRunning(({ userIdOne, userIdTwo }) => [userIdOne, userIdTwo].includes(removed.id));
  }

  /**
   * Changes the stored record itself. A player who is not in the store yet stays undefined until a
   * later call finds them.
   */
  private addPlayers(challenge: PendingChallenge): PendingChallenge {
    challenge.from = this.entryOf(challenge.challengerId);
    challenge.to = this.entryOf(challenge.challengeeId);
    return challenge;
  }
  getChallenges(): PendingChallenge[] {
    for (const challenge of this.contests.challenges)
      this.addPlayers(challenge).status = challenge.id ? this.contests.status[challenge.id] : undefined;
    // Relies on the loop above, which has just set `from`. Invitations from users who are not in
    // the store yet are left out, whereas `getSentChallenges` keeps its entries even without `to`.
    return this.contests.challenges.filter(({ from }) => from);
  }
  getSentChallenges(): PendingChallenge[] {
    return this.contests.sentChallenges.map((challenge) => this.addPlayers(challenge));
  }

  getCompetitions(viewerId: string | undefined): Competition[] {
    return this.contests.competitions.map((competition) => this.addCompetitionInfo(competition, viewerId));
  }
  getCompetitionsFetched(): boolean {
    return this.contests.fetched;
  }
  /**
   * Without `otherId`, the result is empty. The competition with the most time left comes first,
   * and those without an end time come last. Comparing two of the latter gives NaN, since minus
   * infinity is subtracted from itself, and `|| 0` turns this into a tie.
   */
  getCompetitionsBetween(viewerId: string | undefined, otherId: string | undefined): Competition[] {
    return this.getCompetitions(viewerId)
      .filter(({ userIdOne, userIdTwo }) => otherId && (userIdOne === otherId || userIdTwo === otherId))
      .sort((a, b) => (b.remaining ?? Number.NEGATIVE_INFINITY) - (a.remaining ?? Number.NEGATIVE_INFINITY) || 0);
  }
  /** Returns an empty object until the details have arrived. */
  getCompetition(viewerId: string | undefined, _otherId: string | undefined, id: string | undefined): Competition {
    const details = id && !this.hasEnded(id) ? this.contests.details[id] : undefined;
    // Details without an end time are treated as if they had not arrived. For an ended
    // competition, the result is empty even if its details are still stored.
    return details?.endTime ? this.addCompetitionInfo(details, viewerId) : {};
  }
  /** Whether the competition ended early. No more details will arrive then. */
  hasEnded(id: string | undefined): boolean {
    return this.contests.ended.has(id);
  }
  /**
   * Changes and returns the object that was passed. A viewer who is not `userIdOne` gets
   * `userIdOne` as the other person, even if they don't take part. `remaining` is in seconds at
   * the time of the call and negative after the end, so it has to be computed again at each read.
   */
  addCompetitionInfo<T extends Competition | undefined>(competition: T, viewerId: string | undefined): T {
    if (!competition) return competition;
    const { userIdOne, userIdTwo, endTime } = competition;
    competition.otherPerson = this.entryOf(viewerId === userIdOne ? userIdTwo : userIdOne);
    if (endTime) competition.remaining = endTime.diff(now(), 'second');
    return competition;
  }
}
