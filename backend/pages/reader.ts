import { randomUUID } from 'node:crypto';
import type { Context } from 'hono';
import { getCookie, setCookie } from 'hono/cookie';
import type { Person } from '../account/people';
import type { Backend } from '../app';
import { asker } from '../http';

const COOKIE = 'quorvel';

/** Browsers that a person has signed in through a hand-off address. */
export class Browsers {
  private readonly sessions = new Map<string, string>();

  constructor(private readonly backend: Backend) {}

  signIn(c: Context, person: Person): void {
    const session = randomUUID();
    this.sessions.set(session, person.id);
    setCookie(c, COOKIE, session, { httpOnly: true, sameSite: 'Lax', path: '/' });
  }

  /** Who looks at a page: the app says so with its token, a browser with its session. */
  reader(c: Context): Person | undefined {
    const session = getCookie(c, COOKIE);
    return asker(this.backend, c) ?? this.backend.people.byId(this.sessions.get(session ?? '') ?? '');
  }

  /** Whose pages the path names, if the reader may see them. */
  owner(c: Context): Person | undefined {
    const reader = this.reader(c);
    const owner = this.backend.people.byName(c.req.param('username') ?? '');
    return reader && owner && this.backend.people.mayRead(reader, owner) ? owner : undefined;
  }
}
