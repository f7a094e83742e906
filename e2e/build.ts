/** The address that the tested build asks. The browser of each journey leads it to a back end of its own. */
export const BACKEND = 'http://backend.test/';
export const BUILD = 'dist/journeys';
