import type { Backend } from '../backend';

/**
 * Folders that the same host may serve next to the website's pages: `_expo` and `assets` belong to the web app, `content`
 * and `images` to the media files.
 */
const FOLDERS = ['_expo', 'assets', 'content', 'images'];

/** Whether one of the website's own paths begins with this word. */
export function isReservedPath({ routes }: Pick<Backend, 'routes'>, name: string): boolean {
  const firstWords = routes.map(({ path }) => /^\/([\w-]+)/.exec(path)?.[1]?.toLowerCase());
  return [...FOLDERS, ...firstWords].includes(name.toLowerCase());
}

/** URLs of the website begin with a username, so it must not equal the first word of another path. */
export const isAllowedUsername = (backend: Backend, name: string): boolean =>
  /^[\w-]{2,40}$/.test(name) && !isReservedPath(backend, name);
