/*
 * Connects the URLs of pages, charts and maps to the functions that draw them. The tables above
 * the routes pair each chart with the topic that a reader must be allowed to see, and `personal`
 * checks this before anything is drawn. It passes on the owner of the data and the reader's units,
 * or shows a message. Paths with a username are about that user. Paths without one are about the
 * reader, so those for a single workout or visit check the access to the item's owner separately.
 */
import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import type { Context } from 'hono';
import type { Units } from '../../src/core/user/records';
import { isDemo } from '../account/demo';
import type { Person } from '../account/person';
import type { Backend } from '../backend';
import { findSport } from '../days/sports';
import { type DataTopic, maySee } from '../gate';
import { query, RefusedError, type Routes, withoutAccessCheck } from '../http';
import { addDays, type Day, daysFrom, isDay } from '../life';
import { topicOfMeasure } from '../measures';
import { addArticleRoutes } from './articleRoutes';
import { bloodPage } from './charts/blood';
import { productivityPage } from './charts/computer';
import { heartDayPage } from './charts/heart';
import { trendPage } from './charts/trend';
import { mindmapPage, weekGridPage } from './charts/week';
import { latestWeightPage, weightPage } from './charts/weight';
import { pickDayForDemo } from './demoDay';
import { daysMapPage } from './map/days';
import { parsePoints, routeMapPage, validPlaces, visitMapPage } from './map/route';
import { messagePage } from './page';
import { SignedInBrowsers } from './reader';
import { addAccountPages } from './site/account';
import { addPeoplePages } from './site/people';
import { addPublicPages } from './site/publicPages';
import { elevationPage, type FoundWorkout, heartSportPage } from './sport';

/** The units are those of the reader, as on the screen around the chart. */
type Chart = (c: Context, backend: Backend, owner: Person, days: Day[], units: Units) => Response;

/** Charts and maps of one person's days: `/<username>/<name>/YYYY/MM/DD/<days>/`. */
const charts: Record<string, readonly [topic: DataTopic | ((c: Context) => DataTopic), draw: Chart]> = {
  trend_webview: [(c) => topicOfMeasure(query(c, 'type')), trendPage],
  heartday_webview: ['activity', heartDayPage],
  productivity_webview: ['computer', productivityPage],
  weight_webview: ['weight', weightPage],
  blood_webview: ['private', bloodPage],
  // Users can open only their own chart, because no other user may see the topic "account".
  stack_webview: ['account', weekGridPage],
  mindmap_webview: ['computer', mindmapPage],
  map_webview: ['places', daysMapPage],
};

/** Pages of one workout: `/<name>/<workout>/`. */
const sports: Record<
  string,
  readonly [topic: DataTopic, draw: (c: Context, backend: Backend, found: FoundWorkout, units: Units) => Response]
> = {
  map_webview: ['places', (c, _, { sport }) => routeMapPage(c, validPlaces(sport.points))],
  heartsport_webview: ['activity', heartSportPage],
  elevation_webview: ['places', elevationPage],
};

/**
 * The limit for the number of days in a URL, so that a huge number can't make a page collect days
 * without end.
 */
const MOST_DAYS = 3660;

export const addPageRoutes: Routes = (app, backend) => {
  // The pattern admits just the two file names, so the parameter can't lead to another file on the
  // disk. Browsers keep a font for 604,800 seconds, which is a week.
  app.get(
    '/fonts/:name{DINPro-(Medium|Bold)\\.woff2}',
    withoutAccessCheck((c) =>
      c.body(new Uint8Array(readFileSync(join(process.cwd(), 'public/fonts', c.req.param('name') ?? ''))), 200, {
        'Content-Type': 'font/woff2',
        'Cache-Control': 'public, max-age=604800',
        // On the web, the app shows charts in a sandboxed iframe, whose origin is "null". Without this header, a chart
        // could not load the font.
        'Access-Control-Allow-Origin': '*',
      }),
    ),
  );

  // One object for all groups of pages, so that a browser signed in by a link is known on each of
  // them.
  const browsers = new SignedInBrowsers(backend);
  addPublicPages(app, backend);
  addAccountPages(browsers)(app, backend);
  addArticleRoutes(browsers)(app, backend);

  /** Returns a page for signed-in users. If the reader may not see the data, the page says so. */
  const personal = (
    topic: DataTopic | ((c: Context) => DataTopic),
    draw: (c: Context, owner: Person, units: Units) => Response,
  ) =>
    browsers.about(topic, (c, { reader, owner }) =>
      reader && owner
        ? draw(c, owner, reader.user.display_preferences.units)
        : messagePage(c, reader ? 'This is private' : 'Please sign in'),
    );
  // Turns the last part of the path into a number from 1 to `MOST_DAYS`. A missing part, `abc` and
  // `0` give 1, `-3` gives 1, `7.9` gives 7 and `99999` gives 3660.
  const countOf = (c: Context) => Math.min(Math.max(Math.trunc(Number(c.req.param('days') ?? 1)) || 1, 1), MOST_DAYS);

  for (const [name, [topic, draw]] of Object.entries(charts)) {
    const chart = personal(topic, (c, owner, units) => {
      const first = `${c.req.param('year')}-${c.req.param('month')}-${c.req.param('day')}`;
      if (!isDay(first)) return messagePage(c, 'There is nothing here');
      // A single day before the demo user's first one is replaced by a day picked for the demo.
      // Days are written as YYYY-MM-DD, so comparing them as texts gives their order in time.
      if (isDemo(owner) && countOf(c) === 1 && first < owner.life.first)
        return draw(c, backend, owner, [pickDayForDemo(owner)], units);
      // The first day counts too, hence the - 1: seven days from 2026-10-28 end on 2026-11-03.
      return draw(c, backend, owner, daysFrom(first, addDays(first, countOf(c) - 1)), units);
    });
    // Without a number of days, `countOf` gives 1 and the chart shows a single day.
    app.get(`/:username/${name}/:year/:month/:day`, chart);
    app.get(`/:username/${name}/:year/:month/:day/:days`, chart);
  }
  // Here the part after the name is a number of days, not a date.
  app.get(
    '/:username/weight_webview/:days',
    personal('weight', (c, owner, units) => latestWeightPage(c, backend, owner, countOf(c), units)),
  );
  // Draws the points in the URL, not stored data. The username only decides whose profile the
  // reader must be allowed to see.
  app.get(
    '/:username/point-draw',
    personal('profile', (c) => routeMapPage(c, parsePoints(c.req.query('points') ?? ''))),
  );

  app.get(
    '/:username/map_webview/visit/:id',
    personal('places', (c, owner) => visitMapPage(c, backend, [owner], c.req.param('id') ?? '')),
  );
  app.get(
    '/map_webview/visit/:id',
    personal('places', (c, reader) => {
      // `personal` has only compared the reader with themselves here. The visit may belong to
      // someone else, so it is looked up among the people whose places this reader may see.
      const owners = backend.people.all().filter((owner) => maySee(backend, reader, owner, 'places'));
      return visitMapPage(c, backend, owners, c.req.param('id') ?? '');
    }),
  );
  for (const [name, [topic, draw]] of Object.entries(sports))
    app.get(
      `/${name}/:id`,
      personal(topic, (c, reader, units) => {
        // The owner passed in is the reader, so `findSport` gets the topic to check the access to
        // the workout itself.
        try {
          return draw(c, backend, findSport(backend, reader, c.req.param('id') ?? '', topic), units);
        } catch (error) {
          // A refusal becomes a readable page inside the app's screen. Other errors are passed on,
          // so that they are not mistaken for one.
          if (error instanceof RefusedError) return messagePage(c, error.message);
          throw error;
        }
      }),
    );

  // Last, because `/:username` matches every path of a single word.
  addPeoplePages(browsers)(app, backend);
};
