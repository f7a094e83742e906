/*
 * Serves pages that need no sign-in: an introduction, invitations from a friend or a company, a
 * calendar for booking calls, and an animated logo background. The pages go through
 * `withoutAccessCheck`, mostly by way of the small `get` helper. Only the calendar keeps state:
 * its POST route adds a time to the `booked` table, and `calendar` reads that table again whenever
 * it draws. Hono tries routes in the order they were added, and `/app` also fits a pattern such as
 * `/:username`, so on a shared app these pages have to come first.
 */
import type { Context } from 'hono';
import { publicUserFields } from '../../account/person';
import { companies } from '../../companies/company';
import { escapeXml } from '../../drawing/svg';
import { origin, type Routes, withoutAccessCheck } from '../../http';
import { addDays, dayAt } from '../../life';
import { textPage } from '../document';
import { embeddedPage, pageColorsOf } from '../page';

/**
 * Makes a heading from the path, since no record of the coach is read: "anna-lee" becomes "Anna
 * Lee".
 */
const named = (slug: string): string =>
  slug
    .split('-')
    .map((word) => word.charAt(0).toUpperCase() + word.slice(1))
    .join(' ');

const HOURS = [9, 11, 14, 16];

/** Pages that can be opened without an account. */
export const addPublicPages: Routes = (app, backend) => {
  const get = (path: string, show: (c: Context, part: (name: string) => string) => Response) =>
    app.get(
      path,
      withoutAccessCheck((c) => show(c, (name) => c.req.param(name) ?? '')),
    );
  get('/app', (c) =>
    textPage(c, {
      title: 'Quorvel',
      cover: 'media/images/backgrounds/4.jpg',
      lead: 'Your own life as data: where you went, how you slept, what you ate and how you felt, on a single timeline.',
      body: '<h2>Get started in a minute</h2><ol><li>Open the app and choose “Sign up”.</li><li>Carry your phone for a day.</li><li>Read your first report tomorrow morning.</li></ol><blockquote>No watch is needed. If you have one, the app learns faster.</blockquote>',
    }),
  );

  get('/:username/duzer-discount', (c, part) => {
    // An unknown username leaves `friend` undefined. The page is still drawn, but with the other
    // title and without the sentence about the price.
    const friend = backend.people.byUsername(part('username'))?.user.first_name;
    return textPage(c, {
      title: friend ? `A gift from ${friend}` : 'This link has expired',
      cover: 'media/images/food/oatmeal-berries.jpg',
      lead: 'Take a photo of each meal, and real nutritionists work out what is in it.',
      body: `${friend ? '<p>Sign up through this page and your first month costs half.</p>' : ''}<a class="button" href="/app/">Get the app</a>`,
    });
  });

  get('/co/:slug', (c, part) => {
    const company = companies(backend).bySlug(part('slug'));
    if (!company)
      return textPage(c, {
        title: 'There is no such company',
        body: '<a class="button" href="/app/">About the app</a>',
      });
    // The owner is named separately in the lead, so the count subtracts one and relies on
    // `members` including the owner: five members read as the owner and 4 others. The tiles show
    // at most six members.
    const { name, owner, members } = company;
    return textPage(c, {
      title: `Join ${name}`,
      lead: `${owner.user.first_name} and ${members.length - 1} others compare their steps and workouts here.`,
      body: `<div class="tiles">${members
        .slice(0, 6)
        .map((member) => {
          const { photo_url, first_name } = publicUserFields(member, origin(c));
          const face = photo_url ? `<img class="face" src="${escapeXml(photo_url)}" alt="">` : '';
          return `<div class="tile">${face}<b>${escapeXml(first_name)}</b></div>`;
        })
        .join('')}</div><a class="button" href="/app/">Get the app</a>`,
    });
  });

  /** The times of booked calls, by coach. */
  const booked = backend.store.table<string[]>('booked calls', { shared: true });
  const calendar = (c: Context, message = '') => {
    const coach = c.req.param('coach') ?? '';
    const today = dayAt(backend.now(), 0);
    const taken = booked.get(coach);
    // Any seven days in a row contain five weekdays, so eight days from tomorrow are always
    // enough, and the slice drops a sixth. On a Thursday this gives Friday, then Monday to
    // Thursday.
    const days = Array.from({ length: 8 }, (_, i) => addDays(today, i + 1))
      .filter((day) => ![0, 6].includes(new Date(`${day}T00:00:00Z`).getUTCDay()))
      .slice(0, 5);
    const slots = days.map((day) => {
      const name = new Date(`${day}T00:00:00Z`).toLocaleDateString('en-US', {
        weekday: 'long',
        month: 'long',
        day: 'numeric',
        timeZone: 'UTC',
      });
      const buttons = HOURS.map((hour) => {
        // This text is the button's value, what the form sends and what the table stores. The hour
        // has no leading zero, as in "9:00", so a change of format here must also be made in the
        // POST route's pattern, and times stored earlier would no longer match.
        const time = `${day} ${hour}:00`;
        return `<button class="quiet" name="time" value="${time}"${taken?.includes(time) ? ' disabled style="opacity:.4"' : ''}>${hour}:00</button>`;
      });
      return `<h2>${name}</h2>${buttons.join('')}`;
    });
    return textPage(c, {
      title: `A call with ${named(coach)}`,
      lead: message || 'It takes twenty minutes. Choose a time that works for you.',
      body: `<form method="post">${slots.join('')}</form>`,
    });
  };
  get('/schedule/:coach{[a-z-]+}', (c) => calendar(c));
  app.post(
    '/schedule/:coach{[a-z-]+}',
    withoutAccessCheck(async (c) => {
      const { time } = await c.req.parseBody();
      const coach = c.req.param('coach') ?? '';
      const times = booked.get(coach) ?? [];
      // A form field can be missing or be a file, so the type is tested before the pattern.
      if (typeof time !== 'string' || !/^\d{4}-\d\d-\d\d \d\d?:00$/.test(time))
        return calendar(c, 'Please choose a time.');
      if (times.includes(time)) return calendar(c, 'Someone just took that time. Please choose another one.');
      // Nothing is awaited between reading `times` and storing the longer list, so no other
      // request in this process can take the same time in between. Storing before drawing makes
      // the new time appear as taken on the page that confirms it.
      booked.set(coach, [...times, time]);
      return calendar(c, `See you on ${time}.`);
    }),
  );

  // The decoration behind the app's logo.
  get('/logo_webview', (c) => {
    const color = c.req.query('color')?.startsWith('light') ? '#c9e4f4' : pageColorsOf(c).quiet;
    // Each ring differs in dashes and speed, so the pattern seldom repeats: the first has dashes
    // of 12 with gaps of 5 and turns in 40 seconds, the last 39 with 11 in 91 seconds. Odd rings
    // turn backwards.
    const rings = [18, 27, 36, 45].map(
      (radius, i) =>
        `<circle cx="50" cy="50" r="${radius}" fill="none" stroke="${color}" stroke-width=".7" stroke-dasharray="${12 + 9 * i} ${5 + 2 * i}" style="animation:turn ${40 + 17 * i}s linear infinite ${i % 2 ? 'reverse' : ''};transform-origin:50px 50px"/>`,
    );
    // The rings carry their animation in a `style` attribute, which only `!important` can override
    // for people who prefer less motion.
    return embeddedPage(c, {
      style:
        '@keyframes turn{to{transform:rotate(360deg)}}@media(prefers-reduced-motion){circle{animation:none!important}}',
      body: `<svg viewBox="0 0 100 100" aria-hidden="true">${rings.join('')}</svg>`,
    });
  });
};
