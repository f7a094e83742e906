/** First words of the website's own paths. */
const reserved = new Set([
  'about',
  'academy',
  'app',
  'bounce',
  'calories',
  'changelog',
  'co',
  'complete',
  'connect',
  'content',
  'dashboard',
  'delete',
  'done',
  'elevation_webview',
  'exercise',
  'fonts',
  'food-database',
  'guides',
  'health-score',
  'heartsport_webview',
  'images',
  'information',
  'join-newsletter',
  'logo_webview',
  'map_webview',
  'media',
  'privacy',
  'schedule',
  'settings',
  'storage',
  'terms',
  'trends',
  'v1',
  'venues',
  'x',
]);

export const isReserved = (name: string): boolean => reserved.has(name.toLowerCase());

/** Usernames stand at the start of the website's paths, so they must not look like any of its own. */
export const isUsername = (name: string): boolean => /^[\w-]{2,40}$/.test(name) && !isReserved(name);
