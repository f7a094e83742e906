/*
 * Starts the back end and app, then prints the gallery's addresses.
 */
import { launch } from './launch';

launch(
  (app) => `
    Gallery    ${app}/?gallery          every piece that screens are made of
    One part   ${app}/?gallery=Charts   add &light for the light look

    Press Ctrl+C to stop.
  `,
);
