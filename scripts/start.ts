/*
 * Starts the back end and the app, then prints the app's addresses and the accounts to sign in
 * with.
 */
import { launch } from './launch';

launch(
  (app) => `
    Quorvel    ${app}
    iPhone     ${app}/?as=ios   (the same app as an iPhone behaves)

    Sign in    sample@example.com   more than a year of data
               new@example.com      an empty, day-old account
               ines@example.com     a coach with her clients
    Password   sample

    What you write is kept. "npm run reset" starts afresh.
    Press Ctrl+C to stop.
  `,
);
