/*
 * Turns one person's stored days into web pages. The trends, profile, week and year routes go
 * through `about`, which receives the owner and the reader and decides whether the page is drawn
 * at all. Each of them then picks a range of days on the owner's calendar and hands it to
 * `summaryTiles`, which leaves out measures that the reader may not see. The shared card route
 * stands apart: it skips the access check and looks up the owner and the picture itself.
 */
import type { Context } from 'hono';
import { type Person, publicUserFields } from '../../account/person';
import { cardPicturesOf, picturePath } from '../../cards/renderedCards';
import { escapeXml } from '../../drawing/svg';
import { PostedCards } from '../../feeds/postedCards';
import { origin, type Routes, withoutAccessCheck } from '../../http';
import { addDays, daysFrom, isDay, weekdayOf } from '../../life';
import { textPage } from '../document';
import type { SignedInBrowsers } from '../reader';
import { summaryTiles } from './report';

/**
 * Reads the day as midnight UTC and also formats it in UTC. If the two differed, a server west of
 * Greenwich would print the day before.
 */
const dated = (day: string, options: Intl.DateTimeFormatOptions): string =>
  new Date(`${day}T00:00:00Z`).toLocaleDateString('en-US', { ...options, timeZone: 'UTC' });

/** The website's pages about people: profiles, reports and shared cards. */
export const addPeoplePages =
  (browsers: SignedInBrowsers): Routes =>
  (app, backend) => {
    const postedCards = new PostedCards(backend);
    const about = (draw: (c: Context, owner: Person, reader?: Person) => Response, visitorsToo = false) =>
      browsers.about('activity', (c, { owner, reader }) => {
        // A missing owner means that nothing may be drawn, whoever asks. An owner without a reader
        // is a visitor who isn't signed in, and gets the page only if the route passed
        // `visitorsToo`.
        if (owner && (reader || visitorsToo)) return draw(c, owner, reader);
        // A reader who gets here has signed in but was given no owner, so asking them to sign in
        // again would not help. Without a reader, signing in is the next step.
        const [title, lead] = reader
          ? ['Private', 'This person doesn’t share their data with you.']
          : [
              'Please sign in',
              'This browser isn’t signed in to Quorvel yet. Press “Change Password” in the app’s settings: the page that opens signs it in. Then load this page again.',
            ];
        return textPage(c, { title, lead, body: '<a class="button" href="/app/">About the app</a>' });
      });
    const links = ({ user: { username } }: Person) =>
      `<p><a class="button quiet" href="/${username}/">Profile</a><a class="button quiet" href="/${username}/week/">Last week</a></p>`;

    // Shows the reader's own trends. Has to be added before the routes with a username, which match this path as well.
    app.get(
      '/trends',
      about((c, owner, reader) => {
        const today = owner.life.today();
        // Both ends count, so -90 to -1 gives 90 full days. Today is left out because its totals
        // are still growing and would pull the averages down.
        const body =
          summaryTiles(backend, owner, daysFrom(addDays(today, -90), addDays(today, -1)), reader) + links(owner);
        return textPage(c, { title: 'Your trends', lead: 'The last 90 days', body });
      }),
    );

    app.get(
      '/:username',
      about((c, owner, reader) => {
        const { name, photo_url, username } = publicUserFields(owner, origin(c));
        const today = owner.life.today();
        // Newest first, so that the slice below keeps the three latest cards. Comparing the times
        // as text works as long as they are all written in the same format.
        const cards = postedCards
          .of(owner)
          .sort((a, b) => b.created_time.localeCompare(a.created_time))
          .map(({ render_image_id }) => render_image_id);
        const face = photo_url ? `<img class="face" src="${escapeXml(photo_url)}" alt="">` : '';
        const pictures = cards
          .slice(0, 3)
          .map(
            (image) =>
              `<img class="card" src="/storage/${picturePath(owner, image)}" alt="A card of ${escapeXml(name)}’s day">`,
          );
        return textPage(c, {
          title: name,
          body: `<p style="margin-top:18px">${face}</p><p class="lead">@${escapeXml(username)}</p>${links(owner)}<h2>The last 30 days</h2>${summaryTiles(backend, owner, daysFrom(addDays(today, -30), addDays(today, -1)), reader)}${pictures.join('')}`,
        });
        // A public profile needs no sign-in.
      }, true),
    );

    app.get(
      '/:username/week',
      about((c, owner, reader) => {
        const today = owner.life.today();
        // Goes back to the Monday of this week, then one week more. This needs `weekdayOf` to
        // count Monday as 0: on a Wednesday it gives 2, so the result is 9 days ago, and the
        // Sunday 6 days later is 3 days ago.
        const monday = addDays(today, -weekdayOf(today) - 7);
        const sunday = addDays(monday, 6);
        const lead = `${dated(monday, { month: 'long', day: 'numeric' })} to ${dated(sunday, { month: 'long', day: 'numeric' })}`;
        return textPage(c, {
          title: 'Last week',
          lead,
          body: summaryTiles(backend, owner, daysFrom(monday, sunday), reader) + links(owner),
        });
      }),
    );

    app.get(
      '/:username/reports/:year{\\d{4}}',
      about((c, owner, reader) => {
        const year = c.req.param('year') ?? '';
        // The route's pattern guarantees four digits, but not a usable year. One that `isDay`
        // refuses leaves no days, and the page then says that nothing is known.
        const days = isDay(`${year}-01-01`) ? daysFrom(`${year}-01-01`, `${year}-12-31`) : [];
        // Days are written as year, month, day with leading zeros, so comparing them as text puts
        // them in calendar order. The current year ends at the owner's today, and a future year
        // becomes empty.
        const known = days.filter((day) => day <= owner.life.today());
        const lead = `What ${owner.user.first_name}’s year came to`;
        return textPage(c, {
          title: `${year}`,
          lead,
          body: summaryTiles(backend, owner, known, reader) + links(owner),
        });
      }),
    );

    // Everybody who has the link may see the card, since it was shared.
    app.get(
      '/:username/:image/:slug/:year{\\d{4}}/:month{\\d\\d}/:day{\\d\\d}',
      withoutAccessCheck((c) => {
        const owner = backend.people.byUsername(c.req.param('username') ?? '');
        const image = c.req.param('image') ?? '';
        const day = `${c.req.param('year')}-${c.req.param('month')}-${c.req.param('day')}`;
        // The card counts as shared if its picture is stored under this owner, or if the owner's
        // cards list that image id. The owner is tested first because the other checks need one,
        // and `isDay` refuses dates such as month 13, which the route's pattern lets through.
        const isShared =
          owner &&
          isDay(day) &&
          (backend.uploads.has(picturePath(owner, image)) ||
            cardPicturesOf(backend, owner).some(({ render_image_id }) => render_image_id === image));
        if (!isShared)
          return textPage(c, { title: 'This card is gone', body: '<a class="button" href="/app/">About the app</a>' });
        const title = `${owner.user.first_name}’s ${dated(day, { weekday: 'long' })}`;
        return textPage(c, {
          title,
          lead: dated(day, { month: 'long', day: 'numeric', year: 'numeric' }),
          body: `<img class="card" src="/storage/${picturePath(owner, image)}" alt="${escapeXml(title)}"><a class="button" href="/app/">See your own</a>`,
        });
      }),
    );
  };
