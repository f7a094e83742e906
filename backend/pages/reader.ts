import { randomUUID } from 'node:crypto';
import type { Context } from 'hono';
import { getCookie, setCookie } from 'hono/cookie';
import type { Person } from '../account/person';
import { hashToken } from '../account/secrets';
import type { Backend } from '../backend';
import { type DataTopic, maySee } from '../gate';
import { type AccessCheckedHandler, markAccessChecked, signedInPerson, tokenOf } from '../http';
import type { Table } from '../store/store';

const COOKIE = 'quorvel';

interface Session {
  user_id: string;
  /** The hash of the app's token that started the session. The session ends when that token is revoked. */
  sign_in: string;
}

/** The sessions of browsers that were signed in by a link from the app. */
export class SignedInBrowsers {
  /** By the hashes of the session ids. */
  private readonly sessions: Table<Session>;

  constructor(private readonly backend: Backend) {
    this.sessions = backend.store.table('browser sessions');
  }

  /** Signs the browser in until the app's token is revoked. Returns undefined if the token is not valid. */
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

  /** The hash of the token behind a request: the app sends the token itself, and a browser its session cookie. */
  tokenHashOf(c: Context): string {
    if (signedInPerson(this.backend, c)) return hashToken(tokenOf(c));
    return this.sessions.get(hashToken(getCookie(c, COOKIE) ?? ''))?.sign_in ?? '';
  }
  reader(c: Context): Person | undefined {
    return this.backend.people.byTokenHash(this.tokenHashOf(c));
  }

  /**
   * Returns a page about the user whom the path names or, without a name, about the reader. `draw` gets no owner if the
   * reader may not see the topic.
   */
  about(
    topicOf: DataTopic | ((c: Context) => DataTopic),
    draw: (c: Context, people: { owner?: Person; reader?: Person }) => Response | Promise<Response>,
  ): AccessCheckedHandler {
    return markAccessChecked((c) => {
      const reader = this.reader(c);
      const name = c.req.param('username');
      const owner = name === undefined ? reader : this.backend.people.byUsername(name);
      const topic = typeof topicOf === 'string' ? topicOf : topicOf(c);
      return draw(c, { reader, owner: owner && maySee(this.backend, reader, owner, topic) ? owner : undefined });
    });
  }
}
