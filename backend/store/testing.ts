import { type ChildProcess, spawn } from 'node:child_process';
import { once } from 'node:events';
import { type IncomingMessage, request } from 'node:http';
import { buffer } from 'node:stream/consumers';
import { createBackend } from '../app';
import type { Backend } from '../testing';
import { openFile } from './file';
import { Store } from './store';

/** A back end that remembers nothing across `restart` but what SQLite holds. */
export function restartable(now: () => number, disk = openFile(':memory:')): Backend & { restart(): void } {
  const start = () => createBackend(now, new Store(disk));
  let running = start();
  return {
    request: (...sent) => running.request(...sent),
    restart() {
      running = start();
    },
  };
}

/** In tests the global `fetch` reaches nobody. */
async function overNetwork(sent: Request): Promise<Response> {
  const body = Buffer.from(await sent.arrayBuffer());
  const headers = Object.fromEntries(sent.headers);
  const answer = await new Promise<IncomingMessage>((resolve, reject) => {
    // A connection of its own: a kept one may have been closed as idle while a large body was put together.
    request(sent.url, { method: sent.method, headers, agent: false }, resolve).on('error', reject).end(body);
  });
  return new Response(new Uint8Array(await buffer(answer)), { status: answer.statusCode });
}

/** The back end as `npm start` runs it: in a process of its own, on a free port, with its data in a folder. */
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

/** Without a chance to put anything in order. */
export async function kill(child: ChildProcess): Promise<void> {
  if (child.kill('SIGKILL')) await once(child, 'exit');
}
