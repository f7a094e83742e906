import { randomUUID } from 'node:crypto';
import type { Context } from 'hono';
import { getCookie, setCookie } from 'hono/cookie';
import type { Person } from '../account/person';
import { fingerprint } from '../account/secrets';
import type { Backend } from '../backend';
import { asker } from '../http';
import type { Table } from '../store/store';

const COOKIE = 'quorvel';

/** Browsers that a person has signed in through a hand-off address. */
export class Browsers {
  /** People's ids by the fingerprints of their sessions. */
  private readonly sessions: Table<string>;

  constructor(private readonly backend: Backend) {
    this.sessions = backend.store.table('browser sessions');
  }

  signIn(c: Context, person: Person): void {
    const session = randomUUID();
    this.sessions.set(fingerprint(session), person.id);
    setCookie(c, COOKIE, session, { httpOnly: true, sameSite: 'Lax', path: '/' });
  }

  /** Who looks at a page: the app says so with its token, a browser with its session. */
  reader(c: Context): Person | undefined {
    const session = getCookie(c, COOKIE);
    return asker(this.backend, c) ?? this.backend.people.byId(this.sessions.get(fingerprint(session ?? '')) ?? '');
  }

  /** Whose pages the path names, if the reader may see them. */
  owner(c: Context): Person | undefined {
    const reader = this.reader(c);
    const owner = this.backend.people.byName(c.req.param('username') ?? '');
    return reader && owner && this.backend.people.mayRead(reader, owner) ? owner : undefined;
  }
}
