import type { Context } from 'hono';
import type { Person } from '../account/people';
import type { Backend } from '../app';
import type { Routes } from '../http';
import { addDays, type Day, daysFrom, isDay } from '../life';
import { trendPage } from './charts/trend';
import { nothing } from './page';
import { Browsers } from './reader';

/** Charts of one person's days: `/<username>/<name>/YYYY/MM/DD/<days>/`. */
const charts: Record<string, (c: Context, backend: Backend, owner: Person, days: Day[]) => Response> = {
  trend_webview: trendPage,
};

export const addPageRoutes: Routes = (app, backend) => {
  const browsers = new Browsers(backend);

  function chart(c: Context): Response {
    const draw = charts[c.req.param('chart') ?? ''];
    const reader = browsers.reader(c);
    const owner = backend.people.byName(c.req.param('username') ?? '');
    if (!reader) return nothing(c, 'Please sign in');
    if (!owner || !backend.people.mayRead(reader, owner)) return nothing(c, 'This is private');
    const first = `${c.req.param('year')}-${c.req.param('month')}-${c.req.param('day')}`;
    const count = Math.min(Math.max(Number(c.req.param('days') ?? 1) || 1, 1), 3660);
    if (!draw || !isDay(first)) return nothing(c, 'There is nothing here');
    return draw(c, backend, owner, daysFrom(first, addDays(first, count - 1)));
  }

  const names = Object.keys(charts).join('|');
  app.get(`/:username/:chart{${names}}/:year/:month/:day`, chart);
  app.get(`/:username/:chart{${names}}/:year/:month/:day/:days`, chart);
};
