import { randomUUID } from 'node:crypto';
import { type Character, dayAt } from '../life';
import { deleteStoredResponses } from '../store/responses';
import type { Store, Table } from '../store/store';
import type { DataFileCreation } from './dataFileCreation';
import { Person, type User } from './person';
import { hashPassword, hashToken, type PasswordHash, verifyPassword } from './secrets';

export const SAMPLE_PASSWORD = 'sample';

const pairKey = (a: Person, b: Person): string => (a.id < b.id ? `${a.id} ${b.id}` : `${b.id} ${a.id}`);
const requestKey = (from: Person, to: Person): string => `${from.id} ${to.id}`;

/** Accounts, access tokens and friendships. */
export class People {
  /** Users as they signed up. `Person` has their later changes. */
  private readonly accounts: Table<User>;
  private readonly passwords: Table<PasswordHash>;
  /** User ids by the hashes of their tokens. */
  private readonly tokens: Table<string>;
  private readonly friendships: Table<true>;
  private readonly requests: Table<true>;
  /** There is one object for each person, so they can be compared by identity. */
  private readonly persons = new Map<string, Person>();
  private readonly samples = new Set<Person>();
  /** Sample people without any data. */
  private readonly newcomers = new Set<Person>();
  private readonly sampleFriendships = new Set<string>();

  constructor(
    private readonly store: Store,
    private readonly now: () => number,
    private readonly dataFileCreation: DataFileCreation,
  ) {
    this.accounts = store.table('accounts');
    this.passwords = store.table('passwords');
    this.tokens = store.table('tokens');
    this.friendships = store.table('friendships');
    this.requests = store.table('friend requests');
  }

  add(user: User, password: string): Person {
    this.accounts.set(user.id, user);
    const person = this.personOf(user);
    this.setPassword(person, password);
    return person;
  }
  /** Deletes the account with everything stored under it. */
  remove({ id }: Person): void {
    this.store.eraseOwnedBy(id);
    // Stored responses to other users, such as the coach, may contain the deleted data.
    deleteStoredResponses(this.store);
    this.accounts.delete(id);
  }

  /** `zone`: whole hours east of UTC, by default this machine's time zone. */
  addSample(user: User, token: string, who?: Character, zone?: number): Person {
    const person = this.personOf(user, who, zone, zone === undefined);
    this.samples.add(person);
    if (!who) this.newcomers.add(person);
    this.accounts.sample(user.id, user);
    this.tokens.sample(hashToken(token), user.id);
    return person;
  }
  addSampleFriendship(a: Person, b: Person): void {
    this.friendships.sample(pairKey(a, b), true);
    this.sampleFriendships.add(pairKey(a, b));
  }
  addSampleRequest(from: Person, to: Person): void {
    this.requests.sample(requestKey(from, to), true);
  }
  /**
   * Returns the friends that a person has in the sample data, even if the friendship has ended since. Other sample data are
   * based on these friendships, and must not change.
   */
  sampleFriendsOf(person: Person): Person[] {
    return [...this.samples].filter((other) => this.sampleFriendships.has(pairKey(person, other)));
  }

  private personOf(user: User, who?: Character, zone?: number, usesServerTimeZone = false): Person {
    const known = this.persons.get(user.id);
    if (known) return known;
    const referenceDay = dayAt(
      this.dataFileCreation.time,
      zone === undefined ? this.dataFileCreation.offset : zone * 60,
    );
    const person = new Person(user, this.store, this.now, referenceDay, who, usesServerTimeZone);
    this.persons.set(user.id, person);
    return person;
  }
  all(): Person[] {
    return this.accounts.values().map((user) => this.personOf(user));
  }
  byId(id: string): Person | undefined {
    const user = this.accounts.get(id);
    return user && this.personOf(user);
  }
  /** Ignores upper and lower case, since a username may be written in any way in a URL. */
  byUsername(name: string): Person | undefined {
    return this.findByName(name, ({ username }) => [username]);
  }
  /**
   * Finds a person by username or e-mail address. Only for signing in and up, and for a forgotten password: users must not
   * find others by their address.
   */
  byLogin(name: string): Person | undefined {
    return this.findByName(name, ({ username, email }) => [username, email]);
  }
  private findByName(name: string, namesOf: (user: User) => string[]): Person | undefined {
    const wanted = name.trim().toLowerCase();
    // The accounts that users have created come after the sample accounts. The search begins at the end, so that a user
    // keeps their name even if a later version adds a sample person with the same name.
    return this.all().findLast(({ user }) => namesOf(user).some((one) => one.toLowerCase() === wanted));
  }
  byToken(token: string | undefined): Person | undefined {
    return token ? this.byTokenHash(hashToken(token)) : undefined;
  }
  byTokenHash(signIn: string): Person | undefined {
    return this.byId(this.tokens.get(signIn) ?? '');
  }

  hasPassword(person: Person, password: string): boolean {
    const own = this.passwords.get(person.id);
    return own ? verifyPassword(password, own) : this.samples.has(person) && password === SAMPLE_PASSWORD;
  }
  setPassword({ id }: Person, password: string): void {
    this.passwords.set(id, hashPassword(password));
  }
  /** Returns a new token, which is valid until it is revoked. Each device has its own. */
  signIn(person: Person): string {
    const token = randomUUID();
    this.tokens.set(hashToken(token), person.id);
    // The sign-up date of a sample person without data moves on with every restart, so that they are always new. It is
    // stored when they first sign in: otherwise the account would soon be newer than the records in it.
    if (this.newcomers.has(person)) person.change({ created_time: person.user.created_time });
    return token;
  }
  signOut(signIn: string): void {
    this.tokens.delete(signIn);
  }
  /** Revokes the person's other tokens. */
  signOutOthers({ id }: Person, goesOn: string): void {
    for (const [signIn, owner] of this.tokens.entries()) if (owner === id && signIn !== goesOn) this.signOut(signIn);
  }

  areFriends(a: Person, b: Person): boolean {
    return this.friendships.has(pairKey(a, b));
  }
  friendsOf(person: Person): Person[] {
    return this.all().filter((other) => this.areFriends(person, other));
  }
  befriend(a: Person, b: Person): void {
    this.friendships.set(pairKey(a, b), true);
    this.dropRequests(a, b);
  }
  unfriend(a: Person, b: Person): void {
    this.friendships.delete(pairKey(a, b));
    this.dropRequests(a, b);
  }

  request(from: Person, to: Person): void {
    this.requests.set(requestKey(from, to), true);
  }
  hasRequested(from: Person, to: Person): boolean {
    return this.requests.has(requestKey(from, to));
  }
  requestsTo(person: Person): Person[] {
    return this.all().filter((other) => this.hasRequested(other, person));
  }
  private dropRequests(a: Person, b: Person): void {
    this.requests.delete(requestKey(a, b));
    this.requests.delete(requestKey(b, a));
  }
}
