import type { Backend } from '../backend';

/** Folders that may lie beside the website's pages: of the web app, and of a media host that has no folder of its own. */
const FOLDERS = ['_expo', 'assets', 'content', 'images'];

/** Whether one of the website's own paths begins with this word. */
export function isReserved({ routes }: Pick<Backend, 'routes'>, name: string): boolean {
  const firstWords = routes.map(({ path }) => /^\/([\w-]+)/.exec(path)?.[1]?.toLowerCase());
  return [...FOLDERS, ...firstWords].includes(name.toLowerCase());
}

/** Usernames stand at the start of the website's paths, so they must not look like any of its own. */
export const isUsername = (backend: Backend, name: string): boolean =>
  /^[\w-]{2,40}$/.test(name) && !isReserved(backend, name);
