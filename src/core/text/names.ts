import { titleCase } from './words';

type Text = string | null | undefined;

/** Cuts between characters, never in the middle of an emoji. */
const cut = (text: string, length: number) => `${text.slice(0, length).replace(/[\ud800-\udbff]$/, '')}...`;

/** Returns undefined if the name has no bracket, or begins with one. */
const beforeBracket = (text: string): string | undefined => /^(\s*[^\s(][^(]*)\(/.exec(text)?.[1];

const APP_NAMES = [
  ['Ios', 'iOS'],
  ['ITunes', 'iTunes'],
  ['Screensaverengine', 'Screen Saver'],
  [' text', ' Text'],
] as const;

/** Spells the names of apps and sites as their makers do. */
export function filteredAppName(name: unknown): string {
  if (typeof name !== 'string') return '';
  const site = name.replace('github', 'GitHub').replace('.slack.com', ' Slack').replace('.com', '');
  const titled = site.includes('.') ? site : titleCase(site);
  return APP_NAMES.reduce((text, [found, written]) => text.replace(found, written), titled);
}

/** Words that are removed from the title of a song, but only if they follow other words. */
const SONG_VERSIONS = ['Original Version', 'Soundtrack Version', 'Radio Mix', 'Radio Edit', 'Edit', 'Remix'].map(
  (version) => new RegExp(`(?<=\\S\\s+)${version}(?!\\S)`),
);

export function songNameFormat(title: Text): string {
  if (!title || title.length < 10) return title || '';
  const song = SONG_VERSIONS.reduce((text, version) => text.replace(version, ''), title).replace(' -', '');
  return beforeBracket(song) ?? (song.length > 20 ? cut(song, 19) : song);
}

export function placeNameFormat(name: Text): string {
  if (!name || name.length < 10) return name || '';
  return beforeBracket(name) ?? (name.length > 25 ? cut(name, 24) : name);
}

/** Food from other apps is named "Sync > app > food". Returns the food, or the app with `wantService`. */
export function foodName(name: Text, wantService?: boolean): string | undefined {
  if (!name) return '';
  if (!name.startsWith('Sync >')) return wantService ? '' : name;
  const [, service, food] = name.split(' > ');
  if (service === undefined || food === undefined) return undefined;
  if (wantService) return service;
  return food === '?' ? `From ${service}` : food;
}
