/** First words of the website's own paths. */
const reserved = new Set([
  'academy',
  'app',
  'bounce',
  'calories',
  'changelog',
  'co',
  'content',
  'elevation_webview',
  'guides',
  'heartsport_webview',
  'images',
  'join-newsletter',
  'map_webview',
  'media',
  'privacy',
  'storage',
  'terms',
  'v1',
  'venues',
  'x',
]);

/** Usernames stand at the start of the website's paths, so they must not look like any of its own. */
export const isUsername = (name: string): boolean => /^[\w-]{2,40}$/.test(name) && !reserved.has(name.toLowerCase());
