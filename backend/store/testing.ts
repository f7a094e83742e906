import { type ChildProcess, spawn } from 'node:child_process';
import { once } from 'node:events';
import { type IncomingMessage, request } from 'node:http';
import { buffer } from 'node:stream/consumers';
import { createBackend } from '../app';
import type { Backend } from '../testing';
import { openFile } from './file';
import { Store } from './store';

/** Creates a back end that can be restarted. Only the data in SQLite survive `restart`. */
export function restartableBackend(now: () => number, disk = openFile(':memory:')): Backend & { restart(): void } {
  const start = () => createBackend(now, new Store(disk));
  let running = start();
  return {
    request: (...sent) => running.request(...sent),
    restart() {
      running = start();
    },
  };
}

/** Sends a real request: in tests the global `fetch` never responds. */
async function overNetwork(sent: Request): Promise<Response> {
  const body = Buffer.from(await sent.arrayBuffer());
  const headers = Object.fromEntries(sent.headers);
  const response = await new Promise<IncomingMessage>((resolve, reject) => {
    // Uses a new connection: one that was kept alive may have been closed as idle while a large body was prepared.
    request(sent.url, { method: sent.method, headers, agent: false }, resolve).on('error', reject).end(body);
  });
  return new Response(new Uint8Array(await buffer(response)), { status: response.statusCode });
}

/** Starts the back end as `npm start` does: in its own process, on a free port, with its data in a folder. */
export async function startServer(folder: string): Promise<Backend & { child: ChildProcess; port: number }> {
  const child = spawn(process.execPath, ['--import', 'tsx', 'backend/server.ts'], {
    env: { ...process.env, DATA_DIR: folder, BACKEND_PORT: '0', BACKEND_HOST: '' },
    stdio: ['ignore', 'pipe', 'inherit'],
  });
  const port = await new Promise<number>((resolve, reject) => {
    child.stdout.once('data', (line) => resolve(Number(/:(\d+)\//.exec(String(line))?.[1])));
    child.once('exit', () => reject(new Error('The back end did not start')));
  });
  return { child, port, request: (path, sent) => overNetwork(new Request(`http://127.0.0.1:${port}${path}`, sent)) };
}

/** Kills the process without giving it a chance to clean up. */
export async function killServer(child: ChildProcess): Promise<void> {
  if (child.kill('SIGKILL')) await once(child, 'exit');
}
