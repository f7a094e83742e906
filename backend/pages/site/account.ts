/*
 * Serves the pages that sign a browser in, connect other services, change the password and delete
 * the account. A link from the app leads to `/bounce`, which starts the browser's session and
 * redirects to a path of this site. The other pages with user data go through `signedIn`. Each
 * form or link that changes something carries a key from `keyFor`, which `isAgreed` accepts once.
 * The demo account gets the pages, but its changes are refused.
 */
import { randomUUID } from 'node:crypto';
import type { Context } from 'hono';
import { deleteAccount } from '../../account/deletion';
import { DEMO_READ_ONLY_MESSAGE, isDemo } from '../../account/demo';
import type { Person } from '../../account/person';
import { passwordWeakness } from '../../account/signUp';
import { escapeXml } from '../../drawing/svg';
import { query, type Routes, withoutAccessCheck } from '../../http';
import { textPage } from '../document';
import type { SignedInBrowsers } from '../reader';

/** Returns `next` if it is a path of this site: a redirect after signing in must not lead anywhere else. */
export function pathOnThisSite(next: string): string {
  // A host that exists only for the comparison. A plain path takes on this origin, and an address
  // of another site keeps its own.
  const base = 'http://here';
  try {
    const { origin, pathname, search } = new URL(next, base);
    // Parsing follows the rules of browsers, so `/\evil.example` turns out to be another host. The
    // slashes at the start are merged because `/.//evil.example` passes the check of the origin,
    // but its path is `//evil.example`, which a browser would take for a host. The part after `#`
    // is dropped.
    return next.startsWith('/') && origin === base ? pathname.replace(/^\/+/, '/') + search : '/app/';
  } catch {
    // Some texts can't be parsed at all, such as `//`, which has no host.
    return '/app/';
  }
}

/**
 * The names that users read, by the key in the URL. A service that is not listed is shown by its
 * key.
 */
const services: Record<string, string> = {
  facebook: 'Facebook',
  fitbit: 'Fitbit',
  foursquare: 'Foursquare',
  garmin: 'Garmin',
  google: 'Google Fit',
  lastfm: 'Last.fm',
  music: 'your music',
  oura: 'Oura',
  rescuetime: 'RescueTime',
  spotify: 'Spotify',
  strava: 'Strava',
  twitter: 'Twitter',
  withings: 'Withings',
};

/** Pages on which users change their account. The app opens them with a link that signs the browser in. */
export const addAccountPages =
  (browsers: SignedInBrowsers): Routes =>
  (app, backend) => {
    const { people } = backend;

    app.get(
      '/bounce',
      withoutAccessCheck((c) => {
        if (!browsers.signIn(c, query(c, 'exchange_token_id')))
          return textPage(c, {
            title: 'Please sign in',
            lead: 'This link is no longer valid. Open it from the app again.',
            body: '',
          });
        // Without `next`, the empty text leads to `/app/`.
        return c.redirect(pathOnThisSite(c.req.query('next') ?? ''));
      }),
    );

    // The paths of these pages name no user, so they are about the reader, who comes from the
    // app's token or the browser's cookie.
    const signedIn = (draw: (c: Context, reader: Person) => Response | Promise<Response>) =>
      browsers.about('account', (c, { reader }) =>
        reader
          ? draw(c, reader)
          : textPage(c, {
              title: 'Please sign in',
              lead: 'Open this page from the app, and it will sign you in.',
              body: '',
            }),
      );

    /**
     * The CSRF token in the latest form of each user. It has to be sent back with the form, so that another site can't
     * submit the form in the user's name.
     */
    const keys = new Map<string, string>();
    // There is one key per user for all forms together. Opening a second form therefore makes the
    // first one expire. The keys are kept in memory, so a restart has the same effect.
    const keyFor = ({ id }: Person): string => {
      const key = randomUUID();
      keys.set(id, key);
      return key;
    };
    // An empty or missing key is refused first. Otherwise, a missing key would equal the missing
    // entry of a user who has not opened a form. A key that matches is deleted, so sending the
    // same form twice works only once.
    const isAgreed = ({ id }: Person, key: unknown): boolean => {
      const agreed = key !== undefined && key !== '' && keys.get(id) === key;
      if (agreed) keys.delete(id);
      return agreed;
    };

    // Stands in for the page of the service itself, on which the user allows access to their data.
    app.get(
      '/connect/:service{[\\w-]+}',
      signedIn((c, reader) => {
        // The additional permission takes precedence over the path:
        // `/connect/facebook/?extrascope=music` has the key `music`.
        const key = query(c, 'extrascope') === 'music' ? 'music' : (c.req.param('service') ?? '');
        // `Object.hasOwn` keeps a path such as `/connect/constructor/` from finding a property
        // that every object inherits.
        const name = Object.hasOwn(services, key) ? (services[key] ?? key) : key;
        const fromApp = query(c, 'app') === 'quorvel';
        // The first visit has no valid key and falls through to the question below. For the demo
        // user, even a valid key leads back there.
        if (!isDemo(reader) && isAgreed(reader, query(c, 'agree'))) {
          // Music is not a separate service, but an additional permission of Facebook.
          const account =
            key === 'music' ? { service: 'facebook', scope: 'user_actions.music' } : { service: key, scope: '' };
          reader.connect({ ...account, state: 'valid' });
          return c.redirect(fromApp ? `/done/quorvel/${key}/` : `/complete/${key}/`);
        }
        // The link to agree has to repeat what this request said about the app and about music,
        // because the next request knows nothing of this one.
        const more = new URLSearchParams({ agree: keyFor(reader), ...(fromApp ? { app: 'quorvel' } : {}) });
        if (key === 'music') more.set('extrascope', 'music');
        return textPage(c, {
          title: `Connect ${name}`,
          lead: `Quorvel would like to read what ${name} knows about you, both past and future data.`,
          body: `<ul><li>It can read, but change nothing.</li><li>You can disconnect it in your account at any time.</li></ul><a class="button" href="/connect/${escapeXml(c.req.param('service') ?? '')}/?${escapeXml(more.toString())}">Allow</a><a class="button quiet" href="${fromApp ? '/done/quorvel/' : '/dashboard/'}">Not now</a>`,
        });
      }),
    );
    const unconnected = (c: Context) =>
      textPage(c, { title: 'Back to the app', lead: 'You can close this page.', body: '' });
    // Also serves `/done/quorvel/` without a service, where "Not now" leads in the app. Nothing
    // was connected then, so the text doesn't claim it.
    const closing = (c: Context) =>
      c.req.param('service')
        ? textPage(c, {
            title: 'Connected',
            lead: 'Your data will arrive within an hour. You can close this page.',
            body: '',
          })
        : unconnected(c);
    app.get('/done/quorvel/:service?', withoutAccessCheck(closing));
    app.get('/complete/:service', withoutAccessCheck(closing));
    app.get('/dashboard', withoutAccessCheck(unconnected));

    // Showing the form creates a new key. After a mistake, the user can therefore send the form
    // again, although the last attempt has used up its key.
    const passwordForm = (c: Context, reader: Person, lead: string) =>
      textPage(c, {
        title: 'Change your password',
        lead,
        body: `<form method="post" action="/settings/password/"><input type="hidden" name="key" value="${keyFor(reader)}"><label>Your current password<input type="password" name="old" autocomplete="current-password" required></label><label>The new one<input type="password" name="new" autocomplete="new-password" required></label><button>Change it</button></form>`,
      });
    app.get(
      '/settings/password',
      signedIn((c, reader) => passwordForm(c, reader, 'You use it to sign in on all your devices.')),
    );
    app.post(
      '/settings/password',
      signedIn(async (c, reader) => {
        const form = await c.req.parseBody();
        if (isDemo(reader)) return passwordForm(c, reader, DEMO_READ_ONLY_MESSAGE);
        // The key is checked before the password, so a form sent by another site learns nothing
        // about whether a password is right.
        if (!isAgreed(reader, form.key)) return passwordForm(c, reader, 'This page has expired. Please try again.');
        // A missing field becomes an empty text and is refused by the checks below like any other
        // wrong entry.
        const [old, next] = [String(form.old ?? ''), String(form.new ?? '')];
        if (!people.hasPassword(reader, old)) return passwordForm(c, reader, 'That isn’t your current password.');
        const weakness = passwordWeakness(next);
        if (weakness) return passwordForm(c, reader, weakness);
        people.setPassword(reader, next);
        // The token behind this request is spared, so the user stays signed in here and in the app
        // that opened this page. All other tokens end, and with them the browser sessions that
        // they started.
        people.signOutOthers(reader, browsers.tokenHashOf(c));
        return textPage(c, { title: 'Your password is changed', lead: 'You can close this page.', body: '' });
      }),
    );

    const deleteForm = (c: Context, reader: Person, lead: string) =>
      textPage(c, {
        title: 'Delete your account',
        lead,
        body: `<form method="post" action="/delete/"><input type="hidden" name="key" value="${keyFor(reader)}"><label>Your password<input type="password" name="password" autocomplete="current-password" required></label><button>Delete everything</button></form>`,
      });
    // Opening this address only shows the form. Nothing is deleted until it is sent with the key
    // and the password.
    app.get(
      '/delete',
      signedIn((c, reader) => deleteForm(c, reader, 'This deletes all of your data. It can’t be undone.')),
    );
    app.post(
      '/delete',
      signedIn(async (c, reader) => {
        const form = await c.req.parseBody();
        if (isDemo(reader)) return deleteForm(c, reader, DEMO_READ_ONLY_MESSAGE);
        if (!isAgreed(reader, form.key)) return deleteForm(c, reader, 'This page has expired. Please try again.');
        if (!people.hasPassword(reader, String(form.password ?? '')))
          return deleteForm(c, reader, 'That isn’t your password.');
        // Reached only after the checks for the demo, the key and the password, because it can't
        // be undone.
        deleteAccount(backend, reader);
        return textPage(c, {
          title: 'Your account is deleted',
          lead: 'Thank you for the time you spent with us.',
          body: '',
        });
      }),
    );
  };
