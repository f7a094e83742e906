/*
 * Registers the routes for signing up and in, the signed-in user's account and settings, connected
 * services, programmes and feedback. Handlers inside requireSignIn receive the viewer and return a
 * plain object, while those inside withoutAccessCheck work on the request context and answer
 * through ok. Input that can't be accepted is refused by throwing a RefusedError before the viewer
 * is changed. Settings are saved with Person.change, which replaces whole top-level fields, so
 * handlers for nested settings first merge what was sent into the present value.
 */
import { randomUUID } from 'node:crypto';
import { UNITS } from '../../src/core/user/records';
import {
  asObject,
  type Body,
  bodyOf,
  numberFromBody,
  ok,
  origin,
  query,
  RefusedError,
  type Routes,
  requireSignIn,
  textFromBody,
  tokenOf,
  withoutAccessCheck,
} from '../http';
import { isDay } from '../life';
import { simulateFirstVisit } from '../places/firstVisit';
import { addAttributeRoutes } from './attributes';
import { allUserFields, type Person } from './person';
import { hashToken } from './secrets';
import { signUp } from './signUp';
import { isAllowedUsername, isReservedPath } from './usernames';

/** The boolean fields of the body. */
const booleans = (sent: Body): Record<string, boolean> =>
  Object.fromEntries(Object.entries(sent).filter((entry): entry is [string, boolean] => typeof entry[1] === 'boolean'));

export const addAccountRoutes: Routes = (app, backend) => {
  const { people } = backend;
  // The default for token runs only if the caller passes none. Signing in and signing up therefore
  // get a new token, while a caller that passes the token of its request keeps the present
  // session.
  const signIn = (person: Person, from: string, token = people.signIn(person)) => ({
    token: { id: token },
    user: allUserFields(person, from),
  });
  const post = (path: string, handle: Parameters<typeof requireSignIn>[2]) =>
    app.post(path, requireSignIn(backend, 'account', handle));

  app.get(
    '/v1/account',
    requireSignIn(backend, 'account', ({ viewer, origin }) => ({ user: allUserFields(viewer, origin) })),
  );
  app.get(
    '/v1/account/state',
    requireSignIn(backend, 'account', () => ({})),
  );
  app.get(
    '/v1/account/username/check',
    withoutAccessCheck((c) => {
      const username = query(c, 'username');
      // Without a username the e-mail address is looked up instead, so one route serves both
      // fields of a sign-up form.
      return ok(c, {
        taken: isReservedPath(backend, username) || people.byLogin(username || query(c, 'email')) !== undefined,
      });
    }),
  );

  app.post(
    '/v1/user/verify',
    withoutAccessCheck(async (c) => {
      const body = await bodyOf(c);
      const person = people.byLogin(textFromBody(body, 'email'));
      // An unknown address and a wrong password give the same message, so the response doesn't
      // tell which of the two was wrong.
      if (!person || !people.hasPassword(person, textFromBody(body, 'password')))
        throw new RefusedError('This e-mail address and password do not belong together');
      return ok(c, signIn(person, origin(c)));
    }),
  );
  app.post(
    '/v1/user/create',
    withoutAccessCheck(async (c) => ok(c, signIn(signUp(backend, await bodyOf(c)), origin(c)))),
  );
  app.post(
    '/v1/user/forgot/password',
    withoutAccessCheck(async (c) => {
      if (!people.byLogin(textFromBody(await bodyOf(c), 'email')))
        throw new RefusedError('Nobody has signed up with this address');
      return ok(c);
    }),
  );

  post('/v1/account/logout', ({ c }) => {
    // People.signOut takes the hash of the token, so the token of the request is hashed first.
    people.signOut(hashToken(tokenOf(c)));
    return {};
  });

  // A signed-in user can connect a service here. Signing in with a service is not possible.
  post('/v1/account/connection', ({ viewer, body, origin, c }) => {
    const service = textFromBody(body, 'service');
    if (!service) throw new RefusedError('Which service is it?');
    const account = { service, scope: '', state: 'valid' as const };
    // An earlier connection with the same service key is replaced, including its scope, so
    // connecting twice leaves one entry.
    viewer.connect(account);
    return { ...signIn(viewer, origin, tokenOf(c)), connected_account: account };
  });
  app.get(
    '/v1/account/connections',
    requireSignIn(backend, 'account', ({ viewer }) => Object.fromEntries(viewer.services)),
  );
  post('/v1/account/connect/:service', ({ viewer, param, body }) => {
    // HealthKit shares the key "apple" with the sample accounts' "apple:full", so both count as
    // one service.
    const key = param('service') === 'healthkit' ? 'apple' : param('service');
    // "full" means that the whole history was uploaded, which a later quick sync doesn't change.
    const held = viewer.services.get(key)?.scope;
    // With "full" held, a sync that sends another scope keeps "full"; with nothing held, the sent
    // scope is stored. The held scope may also come from the sample data, since viewer.services
    // merges both.
    viewer.connect({
      service: key,
      scope: held?.includes('full') ? held : textFromBody(body, 'scope'),
      state: 'valid',
    });
    return {};
  });

  post('/v1/account/username', ({ viewer, body }) => {
    const username = textFromBody(body, 'username').trim();
    const holder = people.byUsername(username);
    if (!isAllowedUsername(backend, username)) throw new RefusedError('A username has letters, digits, "_" and "-"');
    // The holder may be the viewer, so sending one's present username again is no error. Changes
    // are stored by id, so a new username doesn't detach them.
    if (holder && holder !== viewer) throw new RefusedError('This username is taken');
    viewer.change({ username });
    return {};
  });
  post('/v1/account/visibility', ({ viewer, body }) => {
    // Everything but "public" becomes "friends", even "private", so a misspelt value can't open a
    // profile to strangers.
    viewer.change({ visibility: textFromBody(body, 'visibility') === 'public' ? 'public' : 'friends' });
    return {};
  });
  post('/v1/account/preferences', ({ viewer, body }) => {
    const sent = asObject(body.display_preferences);
    const units = UNITS.find((known) => known === textFromBody(sent, 'units'));
    // Later spreads win: present preferences, then the sent booleans, then the units. A text that
    // is not in UNITS adds nothing, so the present units stay.
    const display_preferences = {
      ...viewer.user.display_preferences,
      ...booleans(sent),
      ...(units && { units }),
    };
    viewer.change({ display_preferences });
    return { user_preferences: { display_preferences } };
  });
  post('/v1/account/vault', ({ viewer, body }) => {
    // Sending only hide_age keeps a hide_weight that was set before; values that are not boolean
    // are dropped.
    const configuration = { ...viewer.user.vault_configuration, ...booleans(asObject(body.configuration)) };
    viewer.change({ vault_configuration: configuration });
    return { vault: { configuration } };
  });
  post('/v1/account/timezone', ({ viewer, body, origin }) => {
    const offset = numberFromBody(body, 'offset');
    // The offset is in hours. Zero is valid, hence the comparison with undefined instead of a test
    // for a falsy value.
    if (offset === undefined || Math.abs(offset) > 14) throw new RefusedError('There is no such time zone');
    // Truncates towards zero, as Person does with this machine's offset: 5.5 becomes 5 and -3.5
    // becomes -3. With another rounding the two would no longer match, and Person would not use
    // the machine's exact offset.
    viewer.change({ timezone: Math.trunc(offset) });
    return { user: allUserFields(viewer, origin) };
  });
  post('/v1/user/set/steps-service', ({ viewer, body }) => {
    viewer.change({ steps_service: textFromBody(body, 'service') });
    return {};
  });
  post('/v1/user/change/birthday', ({ viewer, body }) => {
    // "05/14/1991" becomes "1991-05-14". If the pattern doesn't match, the parts are undefined and
    // the result is "undefined-undefined-undefined", so the refusal rests on isDay. The pattern
    // itself checks digits, not whether the month exists.
    const [, month, day, year] = /^(\d\d)\/(\d\d)\/(\d{4})$/.exec(textFromBody(body, 'birthday')) ?? [];
    const birthday = `${year}-${month}-${day}`;
    if (!isDay(birthday)) throw new RefusedError('Please write the date as MM/DD/YYYY');
    viewer.change({ birthday });
    return {};
  });

  // Removes the tag before adding it, so joining twice doesn't duplicate it. With "places" and
  // "hscore" held, joining places gives "hscore", "places".
  const tag = (name: string, wanted: boolean) => (person: Person) => {
    person.change({ tags: [...person.user.tags.filter((held) => held !== name), ...(wanted ? [name] : [])] });
  };
  // The tag is saved first, so simulateFirstVisit gets a person who already has it.
  const joinPlaces = (person: Person) => {
    tag('places', true)(person);
    simulateFirstVisit(backend, person);
  };
  // The loop below turns each pair into a POST route under /v1/. Joining "algo" is answered like
  // the others but changes nothing.
  const programmes: [string, (person: Person) => void][] = [
    ['join/places', joinPlaces],
    ['join/hscore', tag('hscore', true)],
    ['leave/hscore', tag('hscore', false)],
    ['join/algo', () => undefined],
  ];
  for (const [path, change] of programmes)
    post(`/v1/${path}`, ({ viewer }) => {
      change(viewer);
      return {};
    });
  post('/v1/data/user/create/heartbeat', () => ({}));

  const feedback = backend.store.table<{ user_id: string; text: string; source: string }>('feedback');
  post('/v1/feedback', ({ viewer, body }) => {
    // Spaces alone count as empty, but an accepted text is stored as it was sent, untrimmed.
    if (!textFromBody(body, 'text').trim()) throw new RefusedError('The message is empty');
    // Feedback is stored under an id of its own, not the user's, so a second message doesn't
    // overwrite the first.
    const id = randomUUID();
    backend.store.added.add(id);
    feedback.set(id, { user_id: viewer.id, text: textFromBody(body, 'text'), source: textFromBody(body, 'source') });
    return {};
  });
  addAttributeRoutes(app, backend);
};
