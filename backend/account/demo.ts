import { asker } from '../http';
import type { Person } from './person';

/** The account that the app's demo shows: `settings.demo` in src/settings.ts names the same. */
export const DEMO_ID = '00000000-0000-4000-8000-000000000000';

export const isDemo = ({ id }: Person): boolean => id === DEMO_ID;

/** For `signedIn`, where the demo reads: with any token or none, that one person's data are read as their own. */
export const askerOrDemo: typeof asker = (backend, c) => {
  const id = c.req.param('user');
  const named = id ? backend.people.byId(id) : backend.people.byUsername(c.req.param('username') ?? '');
  return named && isDemo(named) ? named : asker(backend, c);
};

/** Its token can be read in every build that has it, so whoever has it may only read. */
export const DEMO_IS_FIXED = 'The demo account cannot be changed';
