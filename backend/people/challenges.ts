import { randomUUID } from 'node:crypto';
import type { Person } from '../account/person';
import { sampleId, samplePerson } from '../account/samplePeople';
import type { Backend } from '../backend';
import { goneError, RefusedError, type Routes, requireSignIn, textFromBody } from '../http';
import { addDays, type Day, daysFrom, formatUtc, seededId } from '../life';
import { challengeScore } from './scoring';

interface Invitation {
  id: string;
  challenger_id: string;
  challengee_id: string;
}

interface Competition {
  id: string;
  one: Person;
  two: Person;
  first: Day;
  last: Day;
}

const DAYS = 7;

/**
 * The competitions of the sample people, which began `daysBefore` days before `referenceDay`. On `referenceDay`, Maya is in
 * the middle of the first one, and has finished the second one.
 */
const sampleCompetitions: readonly [one: string, two: string, daysBefore: number][] = [
  ['maya', 'theo', 3],
  ['amara', 'maya', 19],
  ['paloma', 'tiago', 7],
  ['celia', 'paloma', 16],
  ['paloma', 'idris', 25],
  ...[12, 26, 40, 54, 68, 82].map((ago): [string, string, number] => ['edith', 'pavel', ago]),
];
const sampleInvitations: readonly [from: string, to: string][] = [['jonas', 'maya']];

/** Returns the invitations and competitions of a back end, and functions that search them. */
function challenges({ people, store }: Backend) {
  const invitations = store.table<Invitation>('challenge invitations');
  /**
   * Competitions by the id of the accepted invitation. If both had challenged each other, `crossed` is the id of the other
   * invitation.
   */
  const started = store.table<{ one: string; two: string; first: Day; crossed?: string }>('competitions');
  const isRunning = ({ last, one }: Competition): boolean => last >= one.life.today();

  /**
   * Returns the competitions whose two people both still have an account. If their friendship has ended, only finished
   * competitions are returned.
   */
  const competitions = (): Competition[] =>
    started.entries().flatMap(([id, { first, ...sides }]) => {
      const [one, two] = [people.byId(sides.one), people.byId(sides.two)];
      if (!one || !two) return [];
      const competition = { id, one, two, first, last: addDays(first, DAYS - 1) };
      return people.areFriends(one, two) || !isRunning(competition) ? [competition] : [];
    });
  const open = (): Invitation[] =>
    invitations.values().filter((invitation) => {
      const [from, to] = [people.byId(invitation.challenger_id), people.byId(invitation.challengee_id)];
      return from && to && people.areFriends(from, to);
    });
  const running = (a: Person, b: Person): Competition[] =>
    competitions().filter((one) => [one.one, one.two].every((who) => who === a || who === b) && isRunning(one));
  /** Deletes the open invitations between two people. */
  function deleteInvitations(a: string, b: string): void {
    for (const { id, challenger_id, challengee_id } of open())
      if ([a, b].includes(challenger_id) && [a, b].includes(challengee_id)) invitations.delete(id);
  }
  return { invitations, started, competitions, open, running, deleteInvitations };
}

/**
 * Deletes the invitations and the running competition of two friends. Call it before their friendship ends, because it
 * finds them only between friends. A running competition that was not deleted would appear again, with its result, after
 * its last day.
 */
export function endChallenges(backend: Backend, a: Person, b: Person): void {
  const { started, running, deleteInvitations } = challenges(backend);
  deleteInvitations(a.id, b.id);
  for (const { id } of running(a, b)) started.delete(id);
}

export const addChallengeRoutes: Routes = (app, backend) => {
  const { people } = backend;
  const { invitations, started, competitions, open, running, deleteInvitations } = challenges(backend);

  for (const [one, two, ago] of sampleCompetitions) {
    const referenceDay = samplePerson(people, one)?.life.referenceDay;
    const id = seededId('2020-01-01', 'competition', one, two, ago);
    if (referenceDay)
      started.sample(id, { one: sampleId(one), two: sampleId(two), first: addDays(referenceDay, -ago) });
  }
  for (const [from, to] of sampleInvitations) {
    const id = seededId('2020-01-01', 'invitation', from, to);
    invitations.sample(id, { id, challenger_id: sampleId(from), challengee_id: sampleId(to) });
  }

  const points = ({ one, two, first, last }: Competition) => {
    const days = daysFrom(first, last);
    return { one: challengeScore(backend, one, days), two: challengeScore(backend, two, days) };
  };
  /** Returns when a competition starts and ends for one of its two people: at midnight in that person's time zone. */
  const times = ({ first, last }: Competition, { life }: Person) => ({
    start_time: formatUtc(life.at(first, 0)),
    // One second before midnight, because the app shows the day of this time as the last day.
    end_time: formatUtc(life.at(last, 24) - 1000),
  });

  app.get(
    '/v1/challenge/pending',
    requireSignIn(backend, 'account', ({ viewer }) => ({
      pending_challenges: open().filter(({ challengee_id }) => challengee_id === viewer.id),
      sent_challenges: open().filter(({ challenger_id }) => challenger_id === viewer.id),
    })),
  );
  app.post(
    '/v1/challenge/invite/send',
    requireSignIn(backend, 'account', ({ viewer, body }) => {
      const to = people.byId(textFromBody(body, 'challengee_id'));
      if (!to || !people.areFriends(viewer, to)) throw new RefusedError('You can challenge friends only');
      if (running(viewer, to).length) throw new RefusedError('You are in a challenge already');
      const id = randomUUID();
      if (!open().some((one) => one.challenger_id === viewer.id && one.challengee_id === to.id))
        invitations.set(id, { id, challenger_id: viewer.id, challengee_id: to.id });
      return {};
    }),
  );
  for (const answer of ['accept', 'reject'] as const)
    app.post(
      `/v1/challenge/invite/${answer}`,
      requireSignIn(backend, 'account', ({ viewer, body }) => {
        const asked = textFromBody(body, 'id');
        const invitation = open().find(({ id, challengee_id }) => id === asked && challengee_id === viewer.id);
        if (!invitation) {
          // The invitation may have been accepted already: by the viewer on another device, or because the two people had
          // invited each other, and the other person accepted first. Both invitations then count as accepted.
          const isAccepted = started
            .entries()
            .some(([id, { one, two, crossed }]) => asked === (viewer.id === one ? crossed : viewer.id === two && id));
          if (answer === 'accept' && isAccepted) return {};
          throw goneError('This invitation is no longer open');
        }
        invitations.delete(invitation.id);
        if (answer === 'reject') return {};
        // If the two people have invited each other, this one competition counts for both invitations.
        const [one, two] = [invitation.challenger_id, viewer.id];
        const crossed = open().find(
          ({ challenger_id, challengee_id }) => challenger_id === two && challengee_id === one,
        );
        deleteInvitations(one, two);
        started.set(invitation.id, { one, two, first: viewer.life.today(), crossed: crossed?.id });
        return {};
      }),
    );

  app.get(
    '/v1/data/user/:user/competitions',
    requireSignIn(backend, 'account', ({ owner }) => ({
      competitions: competitions()
        .filter(({ one, two }) => one === owner || two === owner)
        .map((competition) => {
          const { id, one, two, last } = competition;
          const scores = points(competition);
          const lead = scores.one.total - scores.two.total;
          // After a tie, the app tells both that they have won.
          const leader = lead ? (lead > 0 ? one : two) : owner;
          const isOver = [one, two].every(({ life }) => last < life.today());
          return {
            id,
            user_id_one: one.id,
            user_id_two: two.id,
            ...times(competition, owner),
            score_one: scores.one.total,
            score_two: scores.two.total,
            // There is no winner until the last day is over in both time zones, and none without points.
            winner: isOver && (scores.one.total || scores.two.total) ? leader.id : undefined,
          };
        }),
    })),
  );

  app.get(
    // Finds the competition by its id alone. The username in the path may be a former one that the app still has.
    '/:opponent/competition/:id',
    requireSignIn(backend, 'profile', ({ viewer, param }) => {
      const competition = competitions().find(({ id, one, two }) => id === param('id') && [one, two].includes(viewer));
      if (!competition || !people.areFriends(competition.one, competition.two))
        throw goneError('There is no such challenge');
      const { id, one, two } = competition;
      const scores = points(competition);
      // Side "a" is the viewer.
      const [a, b] = viewer === two ? [scores.two, scores.one] : [scores.one, scores.two];
      return {
        challenge: {
          id,
          user_id_one: one.id,
          user_id_two: two.id,
          ...times(competition, viewer),
          score_a: a.total,
          score_b: b.total,
          fields: a.fields.map((side, i) => ({ field: side.field, a: side, b: b.fields[i] })),
        },
      };
    }),
  );
};
