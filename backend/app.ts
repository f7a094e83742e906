import { Hono } from 'hono';
import { cors } from 'hono/cors';
import { addAcademyRoutes } from './academy/routes';
import { addAccountRoutes } from './account/routes';
import { createSamplePeople } from './account/samplePeople';
import type { Backend } from './backend';
import { addCardRoutes } from './cards/routes';
import { addCoachRoutes } from './coach/routes';
import { addCompanyRoutes } from './companies/routes';
import { addDayRoutes } from './days/routes';
import { addFeedRoutes } from './feeds/routes';
import { addFoodDatabaseRoutes, FOOD_DATABASE_REQUEST_HEADERS } from './food/database';
import { addFoodRoutes } from './food/routes';
import { addGoalRoutes } from './goals/routes';
import { RefusedError, type Routes, refuse } from './http';
import { addMediaRoutes } from './media/routes';
import { addMoodRoutes } from './mood/routes';
import { addMusicRoutes } from './music/routes';
import { addOtherRoutes } from './other/routes';
import { addPageRoutes } from './pages/routes';
import { addPeopleRoutes } from './people/routes';
import { addPlacesRoutes } from './places/routes';
import { addSleepRoutes } from './sleep/routes';
import { limitBodySize, runInTransaction } from './store/requests';
import { Store } from './store/store';
import { Uploads } from './store/uploads';
import { WrittenRecords } from './written';

const domains: Routes[] = [
  addAccountRoutes,
  addPeopleRoutes,
  addDayRoutes,
  addFoodRoutes,
  addFoodDatabaseRoutes,
  addSleepRoutes,
  addMoodRoutes,
  addPlacesRoutes,
  addCoachRoutes,
  addFeedRoutes,
  addCardRoutes,
  addAcademyRoutes,
  addCompanyRoutes,
  addGoalRoutes,
  addMusicRoutes,
  addOtherRoutes,
  addMediaRoutes,
  // Last, because its paths begin with a variable, the username, which would also match the first word of other paths.
  addPageRoutes,
];

/**
 * Browser tests may serve the app from app.backend.test. No real website can have this name, because the ending ".test" is
 * reserved.
 */
const isLocal = (from: string): boolean =>
  /^https?:\/\/(localhost|127\.0\.0\.1|\[::1\]|app\.backend\.test)(:\d+)?$/.test(from);

/**
 * Creates a back end with the sample data and everything that the store holds. Without a store it begins with the sample
 * data alone and keeps changes in memory. Tests call its `fetch` without a network.
 */
export function createBackend(now: () => number = Date.now, store = new Store()): Hono {
  // `strict: false` also accepts paths that end in "/", as the app sends them. Routes are written without it.
  const app = new Hono({ strict: false });
  const backend: Backend = {
    now,
    store,
    people: createSamplePeople(store, now),
    written: new WrittenRecords(store),
    uploads: new Uploads(store),
    routes: app.routes,
  };
  app.use(
    cors({
      origin: (from) => (isLocal(from) ? from : null),
      allowHeaders: [
        ...['Accept', 'Content-Type', 'X-Vantor-Token-Id', 'Idempotency-Key', 'User-Id', 'Embedded'],
        ...FOOD_DATABASE_REQUEST_HEADERS,
      ],
      allowMethods: ['GET', 'POST', 'DELETE'],
      // Pages in the app's web view may need the session cookie.
      credentials: true,
      maxAge: 600,
    }),
  );
  // Without `no-store`, a browser could show a user's data from its cache to the next user who signs in.
  app.use(async (c, next) => {
    await next();
    if (c.res.headers.get('Content-Type')?.startsWith('application/json')) c.header('Cache-Control', 'no-store');
  });
  app.use(limitBodySize, runInTransaction(backend));
  for (const addRoutes of domains) addRoutes(app, backend);
  app.notFound((c) => refuse(c, 'There is nothing at this address', 404));
  app.onError((error, c) => {
    if (error instanceof RefusedError) return refuse(c, error.message, 200, error.code);
    // Only the path is logged: the query of an upload contains the token.
    console.error(`${c.req.method} ${c.req.path}`, error);
    return refuse(c, 'Something went wrong', 500);
  });
  return app;
}
