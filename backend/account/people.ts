import { randomUUID, scryptSync } from 'node:crypto';
import type { Life } from '../life/types';

export interface User {
  id: string;
  username: string;
  name: string;
  first_name: string;
  last_name: string;
  email: string;
  verified: boolean;
  photo_url?: string;
  cover?: { source: string };
  timezone: number;
  tags: string[];
  display_preferences: { units: string; hide_weight: boolean; hide_age: boolean };
  vault_configuration: Record<string, boolean>;
  steps_service: string;
  visibility: string;
  /** A day. */
  birthday?: string;
  gender?: string;
  created_time: string;
}

export interface Attribute {
  id: string;
  slug: string;
  title: string;
  value: string;
  created_time: string;
}

export interface Person {
  readonly id: string;
  readonly user: User;
  life: Life;
  /** The newest first. */
  attributes: Attribute[];
  /** Connected services by their key. */
  services: Map<string, { service: string; scope: string; state: 'valid' | 'invalid' }>;
}

const scrambled = (password: string, { id }: Person): Buffer => scryptSync(password, id, 32, { N: 1024 });

const pair = (a: string, b: string): string => (a < b ? `${a} ${b}` : `${b} ${a}`);

/** Who has an account, who is signed in, and who knows whom. */
export class People {
  private readonly persons = new Map<string, Person>();
  private readonly passwords = new Map<string, Buffer>();
  private readonly tokens = new Map<string, string>();
  private readonly friendships = new Set<string>();
  /** Asked person to those who ask. */
  private readonly requests = new Map<string, Set<string>>();

  add(person: Person, password: string, token?: string): void {
    this.persons.set(person.id, person);
    this.passwords.set(person.id, scrambled(password, person));
    if (token) this.tokens.set(token, person.id);
  }

  remove({ id }: Person): void {
    this.persons.delete(id);
    this.passwords.delete(id);
    for (const [token, owner] of this.tokens) if (owner === id) this.tokens.delete(token);
  }

  all(): Person[] {
    return [...this.persons.values()];
  }
  byId(id: string): Person | undefined {
    return this.persons.get(id);
  }
  /** By username or e-mail address, in any case. */
  byName(name: string): Person | undefined {
    const wanted = name.trim().toLowerCase();
    return this.all().find(({ user }) => user.username.toLowerCase() === wanted || user.email.toLowerCase() === wanted);
  }
  byToken(token: string | undefined): Person | undefined {
    return token ? this.byId(this.tokens.get(token) ?? '') : undefined;
  }

  hasPassword(person: Person, password: string): boolean {
    return this.passwords.get(person.id)?.equals(scrambled(password, person)) ?? false;
  }
  /** The token with which a person is signed in, everywhere the same one. */
  tokenOf(person: Person): string {
    const [token] = [...this.tokens].find(([, id]) => id === person.id) ?? [randomUUID()];
    this.tokens.set(token, person.id);
    return token;
  }

  areFriends(a: Person, b: Person): boolean {
    return this.friendships.has(pair(a.id, b.id));
  }
  friendsOf(person: Person): Person[] {
    return this.all().filter((other) => this.areFriends(person, other));
  }
  befriend(a: Person, b: Person): void {
    this.friendships.add(pair(a.id, b.id));
    this.requests.get(a.id)?.delete(b.id);
    this.requests.get(b.id)?.delete(a.id);
  }
  part(a: Person, b: Person): void {
    this.friendships.delete(pair(a.id, b.id));
    this.requests.get(a.id)?.delete(b.id);
    this.requests.get(b.id)?.delete(a.id);
  }

  request(from: Person, to: Person): void {
    this.requests.set(to.id, (this.requests.get(to.id) ?? new Set()).add(from.id));
  }
  hasRequested(from: Person, to: Person): boolean {
    return this.requests.get(to.id)?.has(from.id) ?? false;
  }
  requestsTo(person: Person): Person[] {
    return this.all().filter((other) => this.hasRequested(other, person));
  }

  /** Coaches look after their friends. */
  isCoachOf(coach: Person, client: Person): boolean {
    return coach.user.tags.includes('coach') && this.areFriends(coach, client);
  }
  mayRead(reader: Person, owner: Person): boolean {
    return reader === owner || owner.user.visibility === 'public' || this.areFriends(reader, owner);
  }
  mayWrite(writer: Person, owner: Person): boolean {
    return writer === owner || this.isCoachOf(writer, owner);
  }
}

/** A picture's address: those of this back end are kept without the host under which somebody reaches it. */
const picture = (address: string, origin: string): string => new URL(address, origin).href;

/** The record as answers carry it. */
export function userFor({ user }: Person, origin: string) {
  return {
    ...user,
    photo_url: user.photo_url && picture(user.photo_url, origin),
    cover: user.cover && { source: picture(user.cover.source, origin) },
    age_year: user.birthday ? Math.floor((Date.now() - Date.parse(user.birthday)) / 31_556_952_000) : undefined,
  };
}
