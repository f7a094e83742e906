import { Hono } from 'hono';
import { cors } from 'hono/cors';
import { addAcademyRoutes } from './academy/routes';
import type { People } from './account/people';
import { addAccountRoutes } from './account/routes';
import { samplePeople } from './account/samplePeople';
import { addCardRoutes } from './cards/routes';
import { addCoachRoutes } from './coach/routes';
import { addCompanyRoutes } from './companies/routes';
import { addDayRoutes } from './days/routes';
import { addFeedRoutes } from './feeds/routes';
import { addFoodRoutes } from './food/routes';
import { addGoalRoutes } from './goals/routes';
import { Refusal, type Routes, refuse } from './http';
import { addMediaRoutes } from './media/routes';
import { addMoodRoutes } from './mood/routes';
import { addMusicRoutes } from './music/routes';
import { addOtherRoutes } from './other/routes';
import { addPageRoutes } from './pages/routes';
import { addPeopleRoutes } from './people/routes';
import { addPlacesRoutes } from './places/routes';
import { addSleepRoutes } from './sleep/routes';
import { Written } from './written';

export interface Upload {
  type: string;
  bytes: ArrayBuffer;
}

/** Everything that the back end remembers while it runs. */
export interface Backend {
  /** Milliseconds since 1970; tests choose it. */
  now: () => number;
  people: People;
  written: Written;
  /** Pictures that people have sent, by their path on the media storage: "image/orig/<user>/<image>.png". */
  uploads: Map<string, Upload>;
}

/** One line a domain. */
const domains: Routes[] = [
  addAccountRoutes,
  addPeopleRoutes,
  addDayRoutes,
  addFoodRoutes,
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
  // Last: its paths begin with a username.
  addPageRoutes,
];

const isLocal = (from: string): boolean => /^https?:\/\/(localhost|127\.0\.0\.1|\[::1\])(:\d+)?$/.test(from);

/** A back end of its own, with fresh sample data. Tests call its `fetch` without a network. */
export function createBackend(now: () => number = Date.now): Hono {
  const backend: Backend = { now, people: samplePeople(now), written: new Written(), uploads: new Map() };
  // Not strict: requests may end in "/", as the app's do. Routes are written without it.
  const app = new Hono({ strict: false });
  app.use(
    cors({
      origin: (from) => (isLocal(from) ? from : null),
      allowHeaders: ['Accept', 'Content-Type', 'X-Vantor-Token-Id', 'User-Id', 'Embedded'],
      allowMethods: ['GET', 'POST', 'DELETE'],
      // Pages in the app's web view may belong to a session.
      credentials: true,
      maxAge: 600,
    }),
  );
  for (const addRoutes of domains) addRoutes(app, backend);
  app.notFound((c) => refuse(c, 'There is nothing at this address', 404));
  app.onError((error, c) => {
    if (error instanceof Refusal) return refuse(c, error.message, error.status);
    // The path only: the query of uploads carries the token.
    console.error(`${c.req.method} ${c.req.path}`, error);
    return refuse(c, 'Something went wrong', 500);
  });
  return app;
}
