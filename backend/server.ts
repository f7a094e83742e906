import { serve } from '@hono/node-server';
import { createBackend } from './app';

const port = Number(process.env.BACKEND_PORT || 4000);

serve({ fetch: createBackend().fetch, port }, () => console.log(`Back end: http://localhost:${port}/`));
