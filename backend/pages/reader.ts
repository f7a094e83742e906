import { randomUUID } from 'node:crypto';
import type { Context } from 'hono';
import { getCookie, setCookie } from 'hono/cookie';
import type { Person } from '../account/person';
import { hashToken } from '../account/secrets';
import type { Backend } from '../backend';
import { maySee, type Topic } from '../gate';
import { type Gated, gated, signedInPerson, tokenOf } from '../http';
import type { Table } from '../store/store';

const COOKIE = 'quorvel';

interface Session {
  user_id: string;
  /** The app's sign-in that has made the session, and with which it ends. */
  sign_in: string;
}

/** Browsers that a person has signed in through a hand-off address. */
export class Browsers {
  /** By the fingerprints of their sessions. */
  private readonly sessions: Table<Session>;

  constructor(private readonly backend: Backend) {
    this.sessions = backend.store.table('browser sessions');
  }

  /** Signs the browser in for as long as the app's token is good. Gives nobody when it is not. */
  signIn(c: Context, token: string): Person | undefined {
    const { people } = this.backend;
    const person = people.byToken(token);
    if (!person) return undefined;
    for (const [key, { sign_in }] of this.sessions.entries())
      if (!people.byTokenHash(sign_in)) this.sessions.delete(key);
    const session = randomUUID();
    this.sessions.set(hashToken(session), { user_id: person.id, sign_in: hashToken(token) });
    setCookie(c, COOKIE, session, { httpOnly: true, sameSite: 'Lax', path: '/' });
    return person;
  }

  /** The sign-in behind a page's request: the app tells it with its token, a browser with its session. */
  signInOf(c: Context): string {
    if (signedInPerson(this.backend, c)) return hashToken(tokenOf(c));
    return this.sessions.get(hashToken(getCookie(c, COOKIE) ?? ''))?.sign_in ?? '';
  }
  reader(c: Context): Person | undefined {
    return this.backend.people.byTokenHash(this.signInOf(c));
  }

  /**
   * A page about the person whom the path names, or else about who reads it. `draw` gets no owner when the reader
   * may not see the topic.
   */
  about(
    topicOf: Topic | ((c: Context) => Topic),
    draw: (c: Context, people: { owner?: Person; reader?: Person }) => Response | Promise<Response>,
  ): Gated {
    return gated((c) => {
      const reader = this.reader(c);
      const name = c.req.param('username');
      const owner = name === undefined ? reader : this.backend.people.byUsername(name);
      const topic = typeof topicOf === 'string' ? topicOf : topicOf(c);
      return draw(c, { reader, owner: owner && maySee(this.backend, reader, owner, topic) ? owner : undefined });
    });
  }
}
