/*
 * Looks people up, manages friend requests and friendships, and builds the step boards, then adds
 * the routes for challenges and referrals. A friendship takes two calls: one person posts a
 * request, and the other confirms it. `seenBy` filters a person's fields by what the viewer may
 * see, and both the lookups and the board rows go through it. State about people is kept in
 * `backend.people`, which the handlers share.
 */
import { ageOf, allUserFields, type Person, publicUserFields, unitsOf } from '../account/person';
import { samplePerson } from '../account/samplePeople';
import { stepSummary } from '../days/records';
import { goneError, RefusedError, type Routes, requireSignIn, type SignedInRequest } from '../http';
import { addDays, daysFrom, formatMidnight } from '../life';
import { addChallengeRoutes, endChallenges } from './challenges';
import { addReferralRoutes } from './referrals';

/** How many days of steps the step boards show: a month for friends, and about a week for people with public profiles. */
const FRIEND_DAYS = 30;
const PUBLIC_DAYS = 8;
/** The people whom Maya, the main sample person, knows from Facebook. */
const ACQUAINTANCES = ['willa', 'vera', 'dario', 'hugo'];

export const addPeopleRoutes: Routes = (app, backend) => {
  const { people } = backend;

  /** The fields of a person's record that the viewer may see. */
  const seenBy = (
    { viewer, sees, origin }: SignedInRequest,
    person: Person,
  ): ReturnType<typeof publicUserFields> & { birthday?: string } =>
    viewer === person
      ? allUserFields(person, origin)
      : {
          ...publicUserFields(person, origin),
          ...(sees('units', person) && unitsOf(person)),
          ...(sees('age', person) && ageOf(person)),
        };

  /** A row of a step board. */
  const boardRow = (request: SignedInRequest, person: Person, days: number) => {
    const { id, username, name, gender, birthday, photo_url } = seenBy(request, person);
    const today = person.life.today();
    // Both ends count: for 30 days, the range starts 29 days before today. Today is taken in the
    // person's own time zone, not the viewer's. Days without a count are left out, so a row can be
    // shorter than `days`.
    const steps = daysFrom(addDays(today, 1 - days), today).flatMap((day) => {
      const counted = stepSummary(person, day);
      // The app takes the date from `start_time` without converting the time zone. So `start_time` has the person's own UTC
      // offset: in UTC, a midnight east of Greenwich has the date of the day before.
      return counted ? { ...counted, start_time: formatMidnight(day, person.life.at(day, 0)) } : [];
    });
    return { id, username, name, gender, birthday, photo_url, steps };
  };

  // Everybody can look people up, but that gives no access to their data.
  app.get(
    '/v1/account/id/:id',
    requireSignIn(backend, 'profile', (request) => {
      const person = people.byId(request.param('id'));
      // An unknown id gives an empty answer here, not an error as in `other`.
      return person ? { user: seenBy(request, person) } : {};
    }),
  );
  app.get(
    '/v1/account/username/:name',
    requireSignIn(backend, 'profile', (request) => {
      const person = people.byUsername(request.param('name'));
      return person ? { user: seenBy(request, person) } : {};
    }),
  );

  app.get(
    '/v1/account/friends/requests',
    requireSignIn(backend, 'account', ({ viewer, origin }) => ({
      friend_requests: people.requestsTo(viewer).map((person) => {
        const { id, name, photo_url } = publicUserFields(person, origin);
        return { id, name, photo_url };
      }),
    })),
  );
  // Friends who hide their movement from the viewer are missing from the board altogether, instead
  // of having an empty row.
  app.get(
    '/v1/account/friends/annotated/:user/new',
    requireSignIn(backend, 'activity', (request) => ({
      friends: people
        .friendsOf(request.owner)
        .filter((friend) => request.sees('movement', friend))
        .map((friend) => boardRow(request, friend, FRIEND_DAYS)),
    })),
  );
  // The public setting of a profile alone decides who is listed, so no friendship is needed.
  app.get(
    '/v1/account/steps/timezone/annotated',
    requireSignIn(backend, 'account', (request) => ({
      friends: people
        .all()
        .filter(({ user }) => user.visibility === 'public')
        .map((person) => boardRow(request, person, PUBLIC_DAYS)),
    })),
  );
  // Friends are left out, but people with an open request stay in the list, marked by `requested`.
  app.get(
    '/v1/account/friends/find/:network',
    requireSignIn(backend, 'account', ({ viewer, origin }) => ({
      friends: (viewer === samplePerson(people) ? ACQUAINTANCES : [])
        .flatMap((name) => samplePerson(people, name) ?? [])
        .filter((person) => !people.areFriends(viewer, person))
        .map((person) => ({
          id: person.id,
          user: publicUserFields(person, origin),
          accounts: ['facebook', ...person.services.keys()].map((service) => ({ service })),
          requested: people.hasRequested(viewer, person),
        })),
    })),
  );

  // Turns an unknown id into a refusal, so the handlers below can rely on having a person.
  const other = (id: string): Person => {
    const person = people.byId(id);
    if (!person) throw new RefusedError('There is no such person');
    return person;
  };
  app.get(
    '/v1/account/friends/requests/:id',
    requireSignIn(backend, 'account', ({ viewer, param }) => ({
      status: people.hasRequested(viewer, other(param('id'))),
    })),
  );
  app.post(
    '/v1/account/friends/requests/:id',
    requireSignIn(backend, 'account', ({ viewer, param }) => {
      const person = other(param('id'));
      if (person === viewer) throw new RefusedError('You are your own friend already');
      // Between friends nothing is recorded, but the answer is the same. So a repeated request
      // does no harm and leaves no open request behind.
      if (!people.areFriends(viewer, person)) people.request(viewer, person);
      return {};
    }),
  );
  app.get(
    '/v1/account/friends/confirmed/:id',
    requireSignIn(backend, 'account', ({ viewer, param }) => ({
      status: people.areFriends(viewer, other(param('id'))),
    })),
  );
  app.post(
    '/v1/account/friends/confirmed/:id',
    requireSignIn(backend, 'account', ({ viewer, param }) => {
      const person = other(param('id'));
      // The viewer may have accepted the friend request on another device already.
      if (people.areFriends(viewer, person)) return {};
      // The order of the arguments matters: the other person must have asked the viewer. Swapped,
      // users could confirm their own requests.
      if (!people.hasRequested(person, viewer)) throw goneError('This request is no longer open');
      people.befriend(viewer, person);
      return {};
    }),
  );
  app.delete(
    '/v1/account/friends/confirmed/:id',
    requireSignIn(backend, 'account', ({ viewer, param }) => {
      const person = other(param('id'));
      // Either friend can end the friendship, and the challenges between the two end with it.
      endChallenges(backend, viewer, person);
      people.unfriend(viewer, person);
      return {};
    }),
  );
  // What is shown of each friend depends on the rights of the viewer, not on those of the user
  // whose list it is. This pattern also fits `friends/requests`, which is registered before it.
  app.get(
    '/v1/account/friends/:user',
    requireSignIn(backend, 'activity', (request) => ({
      friends: people.friendsOf(request.owner).map((friend) => seenBy(request, friend)),
    })),
  );

  addChallengeRoutes(app, backend);
  addReferralRoutes(app, backend);
};
