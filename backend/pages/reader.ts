import { randomUUID } from 'node:crypto';
import type { Context } from 'hono';
import { getCookie, setCookie } from 'hono/cookie';
import type { Person } from '../account/person';
import { fingerprint } from '../account/secrets';
import type { Backend } from '../backend';
import { maySee, type Topic } from '../gate';
import { asker, type Gated, gated } from '../http';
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
