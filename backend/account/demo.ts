import type { Person } from './person';

/** The id of the account that the app's demo shows. It must be the same as `settings.demo.userId` in src/settings.ts. */
export const DEMO_ID = '00000000-0000-4000-8000-000000000000';

export const isDemo = ({ id }: Person): boolean => id === DEMO_ID;

/** Every build with a demo contains this account's token, so the token only allows reading. */
export const DEMO_READ_ONLY_MESSAGE = 'The demo account cannot be changed';
