import { serve } from '@hono/node-server';
import { createBackend } from './app';
import { dataFile, openFile } from './store/file';
import { Store } from './store/store';

const port = Number(process.env.BACKEND_PORT || 4000);
// The sample accounts' password is no secret, so only this machine gets in unless somebody asks for more.
const hostname = process.env.BACKEND_HOST || '127.0.0.1';

function openStore(file: string): Store {
  try {
    return new Store(openFile(file));
  } catch (error) {
    const reason = (error instanceof Error ? error.message : String(error)).replace(/\s+/g, ' ');
    console.error(`${file} can't be read (${reason}). "npm run reset" deletes it and starts afresh.`);
    process.exit(1);
  }
}

const { fetch } = createBackend(Date.now, openStore(dataFile()));
serve({ fetch, port, hostname }, (bound) => console.log(`Back end: http://localhost:${bound.port}/`));
