import type { Person } from './person';

/** The account that the app's demo shows: `settings.demo` in src/settings.ts names the same. */
export const DEMO_ID = '00000000-0000-4000-8000-000000000000';

export const isDemo = ({ id }: Person): boolean => id === DEMO_ID;

/** Its token can be read in every build that has it, so whoever has it may only read. */
export const DEMO_IS_FIXED = 'The demo account cannot be changed';
