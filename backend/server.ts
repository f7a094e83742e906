/*
 * Runs the back end as a process of its own: it opens the store from its file, builds the app on
 * it with the real clock, and serves requests. If the store can't be opened or the server can't
 * listen, the process prints a reason and ends with exit code 1.
 */
import { serve } from '@hono/node-server';
import { createBackend } from './app';
import { dataFile, InUseError, openFile } from './store/file';
import { Store } from './store/store';

/**
 * `||` also replaces an empty variable, which `Number` would turn into port 0.
 */
const port = Number(process.env.BACKEND_PORT || 4000);
// The password of the sample accounts is no secret, so by default only this machine can connect.
const hostname = process.env.BACKEND_HOST || '127.0.0.1';

function refuseToStart(reason: string): never {
  console.error(reason);
  process.exit(1);
}

function openStore(file: string): Store {
  try {
    return new Store(openFile(file));
  } catch (error) {
    if (error instanceof InUseError)
      refuseToStart(`Another back end is using ${file}. Stop it, or choose another folder with DATA_DIR.`);
    // Joins a message of several lines into one, so that it fits into the parentheses below.
    const reason = (error instanceof Error ? error.message : String(error)).replace(/\s+/g, ' ');
    return refuseToStart(`${file} can't be read (${reason}). "npm run reset" deletes it and starts afresh.`);
  }
}

const { fetch } = createBackend(Date.now, openStore(dataFile()));
serve({ fetch, port, hostname }, (bound) => console.log(`Back end: http://localhost:${bound.port}/`)).on(
  'error',
  (error: NodeJS.ErrnoException) =>
    refuseToStart(
      error.code === 'EADDRINUSE'
        ? `Port ${port} is in use. Choose another one with BACKEND_PORT.`
        : `The back end can't listen on port ${port} of ${hostname}: ${error.message}`,
    ),
);
