import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import type { Context } from 'hono';
import { isDemo } from '../account/demo';
import type { Person } from '../account/person';
import type { Backend } from '../backend';
import { findSport } from '../days/sports';
import { query, Refusal, type Routes } from '../http';
import { addDays, type Day, daysFrom, isDay } from '../life';
import { addArticleRoutes } from './articleRoutes';
import { bloodPage } from './charts/blood';
import { productivityPage } from './charts/computer';
import { heartDayPage } from './charts/heart';
import { trendPage } from './charts/trend';
import { mindmapPage, stackPage } from './charts/week';
import { latestWeightPage, weightPage } from './charts/weight';
import { standInDay } from './demoDay';
import { daysMap } from './map/days';
import { placesIn, pointsOf, routeMap, visitMap } from './map/route';
import { nothing } from './page';
import { Browsers } from './reader';
import { addAccountPages } from './site/account';
import { addPeoplePages } from './site/people';
import { addVisitorPages } from './site/visitors';
import { elevationPage, type Found, heartSportPage } from './sport';
import { inVault } from './vault';

/** Charts and maps of one person's days: `/<username>/<name>/YYYY/MM/DD/<days>/`. */
const charts: Record<string, (c: Context, backend: Backend, owner: Person, days: Day[]) => Response> = {
  trend_webview: trendPage,
  heartday_webview: heartDayPage,
  productivity_webview: productivityPage,
  weight_webview: weightPage,
  blood_webview: bloodPage,
  stack_webview: stackPage,
  mindmap_webview: mindmapPage,
  map_webview: daysMap,
};

/** Pages of one workout: `/<name>/<workout>/`. */
const sports: Record<string, (c: Context, found: Found) => Response> = {
  map_webview: (c, { sport }) => routeMap(c, placesIn(sport.points)),
  heartsport_webview: heartSportPage,
  elevation_webview: elevationPage,
};

const MOST_DAYS = 3660;

export const addPageRoutes: Routes = (app, backend) => {
  app.get('/fonts/:name{DINPro-(Medium|Bold)\\.woff2}', (c) =>
    c.body(new Uint8Array(readFileSync(join(process.cwd(), 'public/fonts', c.req.param('name')))), 200, {
      'Content-Type': 'font/woff2',
      'Cache-Control': 'public, max-age=604800',
      // Inside the app's frames a page has no origin of its own.
      'Access-Control-Allow-Origin': '*',
    }),
  );

  const browsers = new Browsers(backend);
  addVisitorPages(app, backend);
  addAccountPages(browsers)(app, backend);
  addArticleRoutes(browsers)(app, backend);

  /** Whose page it is; somebody who may not see it gets a page that says so. */
  const personal =
    (draw: (c: Context, owner: Person) => Response) =>
    (c: Context): Response => {
      const owner = browsers.owner(c);
      const reader = browsers.reader(c);
      const shown = [c.req.path.split('/')[2] ?? '', query(c, 'type')];
      if (owner && !shown.some((name) => inVault(owner, reader, name))) return draw(c, owner);
      return nothing(c, reader ? 'This is private' : 'Please sign in');
    };
  const countOf = (c: Context) => Math.min(Math.max(Math.trunc(Number(c.req.param('days') ?? 1)) || 1, 1), MOST_DAYS);

  const chart = personal((c, owner) => {
    const draw = charts[c.req.param('chart') ?? ''];
    const first = `${c.req.param('year')}-${c.req.param('month')}-${c.req.param('day')}`;
    if (!draw || !isDay(first)) return nothing(c, 'There is nothing here');
    if (isDemo(owner) && countOf(c) === 1 && first < owner.life.first)
      return draw(c, backend, owner, [standInDay(owner)]);
    return draw(c, backend, owner, daysFrom(first, addDays(first, countOf(c) - 1)));
  });
  const names = Object.keys(charts).join('|');
  app.get(`/:username/:chart{${names}}/:year/:month/:day`, chart);
  app.get(`/:username/:chart{${names}}/:year/:month/:day/:days`, chart);
  app.get(
    '/:username/weight_webview/:days',
    personal((c, owner) => latestWeightPage(c, backend, owner, countOf(c))),
  );
  app.get(
    '/:username/point-draw',
    personal((c) => routeMap(c, pointsOf(c.req.query('points') ?? ''))),
  );

  app.get(
    '/:username/map_webview/visit/:id',
    personal((c, owner) => visitMap(c, backend, [owner], c.req.param('id') ?? '')),
  );
  app.get('/map_webview/visit/:id', (c) => {
    const reader = browsers.reader(c);
    if (!reader) return nothing(c, 'Please sign in');
    const owners = backend.people
      .all()
      .filter((owner) => backend.people.mayRead(reader, owner) && !inVault(owner, reader, 'map_webview'));
    return visitMap(c, backend, owners, c.req.param('id'));
  });
  app.get(`/:page{${Object.keys(sports).join('|')}}/:id`, (c) => {
    const reader = browsers.reader(c);
    if (!reader) return nothing(c, 'Please sign in');
    try {
      return sports[c.req.param('page')]?.(c, findSport(backend, reader, c.req.param('id'))) ?? nothing(c, '');
    } catch (error) {
      if (error instanceof Refusal) return nothing(c, error.message);
      throw error;
    }
  });

  // Last: their paths are a username and nothing else.
  addPeoplePages(browsers)(app, backend);
};
