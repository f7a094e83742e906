import { randomUUID } from 'node:crypto';
import type { Person } from '../account/people';
import { samplePerson } from '../account/samplePeople';
import { Refusal, type Routes, signedIn, text } from '../http';
import { addDays, type Day, daysFrom, utc } from '../life';
import { score } from './scoring';

interface Invitation {
  id: string;
  from: Person;
  to: Person;
}

interface Competition {
  id: string;
  one: Person;
  two: Person;
  first: Day;
  last: Day;
}

const DAYS = 7;

export const addChallengeRoutes: Routes = (app, backend) => {
  const { people } = backend;
  let invitations: Invitation[] = [];
  const competitions: Competition[] = [];

  const compete = (one: Person, two: Person, first: Day) =>
    competitions.push({ id: randomUUID(), one, two, first, last: addDays(first, DAYS - 1) });
  const running = (a: Person, b: Person): boolean =>
    competitions.some(
      ({ one, two, last }) => [one, two].every((who) => who === a || who === b) && last >= a.life.today(),
    );

  // The sample person is in the middle of one, has won or lost another and is invited to a third.
  const sample = samplePerson(people);
  const [, first, second, third] = sample ? people.friendsOf(sample) : [];
  if (sample && first && second && third) {
    const today = sample.life.today();
    compete(sample, first, addDays(today, -3));
    compete(second, sample, addDays(today, -19));
    invitations.push({ id: randomUUID(), from: third, to: sample });
  }

  const points = ({ one, two, first, last }: Competition) => {
    const days = daysFrom(first, last);
    return { one: score(backend, one, days), two: score(backend, two, days) };
  };
  const times = ({ one, first, last }: Competition) => ({
    start_time: utc(one.life.at(first, 0)),
    end_time: utc(one.life.at(last, 24)),
  });

  app.get(
    '/v1/challenge/pending',
    signedIn(backend, ({ viewer }) => {
      const show = ({ id, from, to }: Invitation) => ({ id, challenger_id: from.id, challengee_id: to.id });
      return {
        pending_challenges: invitations.filter(({ to }) => to === viewer).map(show),
        sent_challenges: invitations.filter(({ from }) => from === viewer).map(show),
      };
    }),
  );
  app.post(
    '/v1/challenge/invite/send',
    signedIn(backend, ({ viewer, body }) => {
      const to = people.byId(text(body, 'challengee_id'));
      if (!to || !people.areFriends(viewer, to)) throw new Refusal('You can challenge friends only');
      if (running(viewer, to)) throw new Refusal('You are in a challenge already');
      if (!invitations.some((one) => one.from === viewer && one.to === to))
        invitations.push({ id: randomUUID(), from: viewer, to });
      return {};
    }),
  );
  for (const answer of ['accept', 'reject'] as const)
    app.post(
      `/v1/challenge/invite/${answer}`,
      signedIn(backend, ({ viewer, body }) => {
        const invitation = invitations.find(({ id, to }) => id === text(body, 'id') && to === viewer);
        if (!invitation) throw new Refusal('There is no such invitation');
        invitations = invitations.filter((other) => other !== invitation);
        if (answer === 'accept') compete(invitation.from, viewer, viewer.life.today());
        return {};
      }),
    );

  app.get(
    '/v1/data/user/:user/competitions',
    signedIn(backend, ({ owner }) => ({
      competitions: competitions
        .filter(({ one, two }) => one === owner || two === owner)
        .map((competition) => {
          const { id, one, two, last } = competition;
          const scores = points(competition);
          const winner = scores.one.total >= scores.two.total ? one : two;
          return {
            id,
            user_id_one: one.id,
            user_id_two: two.id,
            ...times(competition),
            score_one: scores.one.total,
            score_two: scores.two.total,
            winner: last < owner.life.today() ? winner.id : undefined,
          };
        }),
    })),
  );

  app.get(
    '/:username/competition/:id',
    signedIn(backend, ({ viewer, part }) => {
      const competition = competitions.find(({ id }) => id === part('id'));
      if (!competition) throw new Refusal('There is no such challenge');
      const { id, one, two } = competition;
      const scores = points(competition);
      // Side "a" is the one who looks.
      const [a, b] = viewer === two ? [scores.two, scores.one] : [scores.one, scores.two];
      return {
        challenge: {
          id,
          user_id_one: one.id,
          user_id_two: two.id,
          ...times(competition),
          score_a: a.total,
          score_b: b.total,
          fields: a.fields.map((side, i) => ({ field: side.field, a: side, b: b.fields[i] })),
        },
      };
    }),
  );
};
