import { randomUUID } from 'node:crypto';
import type { Backend } from '../backend';
import { type Body, numberFromBody, RefusedError, textFromBody } from '../http';
import { formatUtc, HOUR } from '../life';
import { newUser } from './newUser';
import type { Person } from './person';
import { isAllowedUsername } from './usernames';

const SHORTEST_PASSWORD = 8;
const LONGEST_ADDRESS = 254;

/** Checks the length first: the pattern would take seconds for a very long text. */
const isAddress = (email: string): boolean =>
  email.length <= LONGEST_ADDRESS && /^[^\s@]+@[^\s@]+\.[^\s@]+$/.test(email);

/** Returns what is wrong with a new password, or undefined. */
export function passwordWeakness(password: string): string | undefined {
  if (!password) return 'Choose a password';
  if (password.length < SHORTEST_PASSWORD)
    return `That password is too weak. Choose one of at least ${SHORTEST_PASSWORD} characters.`;
  return undefined;
}

const namesIn = (body: Body) => ({
  first_name: textFromBody(body, 'first_name'),
  last_name: textFromBody(body, 'last_name'),
});

/**
 * Whether an account is less than a day old. During that day, its user may send the sign-up form again with corrections:
 * they may have cancelled the first request when the account had already been created.
 */
const isNew = ({ now }: Backend, { user }: Person): boolean => now() - Date.parse(user.created_time) < 24 * HOUR;

/**
 * Whether a sign-up form comes from the user who already owns this account. The app sends the form again if the response
 * was lost. The form must contain the account's password, and the same names. During the first day the names may differ,
 * because the user may have corrected them.
 */
function isRepeated(backend: Backend, person: Person, body: Body): boolean {
  const { first_name, last_name } = namesIn(body);
  const { user } = person;
  const isNamedSo = user.first_name === first_name && user.last_name === last_name;
  const isCorrected = first_name !== '' && isNew(backend, person);
  return (isNamedSo || isCorrected) && backend.people.hasPassword(person, textFromBody(body, 'password1'));
}

/** Returns the account for a sign-up form. Throws a `RefusedError` with a text that the form can show. */
export function signUp(backend: Backend, body: Body): Person {
  const { people, now } = backend;
  const email = textFromBody(body, 'email').trim();
  const username = textFromBody(body, 'username').trim();
  const password = textFromBody(body, 'password1');
  if (!isAddress(email)) throw new RefusedError('That email address is not valid');
  const holder = people.byLogin(email);
  if (holder && isRepeated(backend, holder, body)) {
    const names = namesIn(body);
    const gender = (isNew(backend, holder) && textFromBody(body, 'gender')) || holder.user.gender;
    holder.change({ ...names, name: Object.values(names).join(' ').trim(), gender });
    return holder;
  }
  if (holder) throw new RefusedError('That email address has already been used');
  if (!isAllowedUsername(backend, username) || people.byUsername(username))
    throw new RefusedError('This username is taken');
  const weakness = passwordWeakness(password);
  if (weakness) throw new RefusedError(weakness);
  if (password !== textFromBody(body, 'password2')) throw new RefusedError("The two passwords entered don't match");

  const user = newUser({
    id: randomUUID(),
    username,
    email,
    ...namesIn(body),
    gender: textFromBody(body, 'gender') || undefined,
    created_time: formatUtc(now()),
  });
  const cover = textFromBody(body, 'cover_source');
  if (/^https?:/.test(cover)) user.cover = { source: cover };
  const zone = numberFromBody(body, 'timezone');
  if (zone !== undefined && Math.abs(zone) <= 14) user.timezone = Math.trunc(zone);
  return people.add(user, password);
}
