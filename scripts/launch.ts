import { type ChildProcess, spawn } from 'node:child_process';
import { createServer } from 'node:net';

const port = Number(process.env.PORT ?? 8081);
const backendPort = Number(process.env.BACKEND_PORT ?? 4000);
const backend = `http://localhost:${backendPort}/`;
const app = `http://localhost:${port}`;
const started: ChildProcess[] = [];
/** What a page logs stands in the browser's console already, and the debugger for phones is not needed here. */
const CHATTER = /^Web +(LOG|INFO) |React Native DevTools/;

function stop(code: number): never {
  for (const child of started) child.kill();
  process.exit(code);
}

function isFree(wanted: number): Promise<boolean> {
  return new Promise((resolve) => {
    const probe = createServer();
    probe.once('error', () => resolve(false));
    probe.listen(wanted, () => probe.close(() => resolve(true)));
  });
}

function run(name: string, args: string[], quiet: boolean): void {
  const child = spawn(process.execPath, args, {
    // Without a terminal behind it Expo asks no questions and reads no keys.
    stdio: ['ignore', quiet ? 'pipe' : 'inherit', 'inherit'],
    env: {
      ...process.env,
      BACKEND_PORT: String(backendPort),
      EXPO_PUBLIC_BACKEND: process.env.EXPO_PUBLIC_BACKEND ?? backend,
      EXPO_OFFLINE: '1',
      EXPO_NO_TELEMETRY: '1',
      BROWSER: 'none',
    },
  });
  child.once('exit', (code) => {
    console.error(`${name} has stopped.`);
    stop(code ?? 1);
  });
  // The first lines only repeat the address; errors of the app's code are worth reading.
  child.stdout?.on('data', (text: Buffer) => {
    for (const entry of String(text).split(/^(?=Web +[A-Z]+ )/m))
      if (/error|warn/i.test(entry) && !CHATTER.test(entry)) process.stdout.write(entry);
  });
  started.push(child);
}

async function answers(address: string): Promise<boolean> {
  try {
    return (await fetch(address)).ok;
  } catch {
    return false;
  }
}

async function until(address: string): Promise<void> {
  while (!(await answers(address))) await new Promise((resolve) => setTimeout(resolve, 200));
}

/** Asks for the bundle that the page names, so that the person who opens the page does not wait for it. */
async function buildOnce(): Promise<void> {
  const page = await (await fetch(app)).text();
  const script = /<script src="([^"]+)"/.exec(page)?.[1]?.replaceAll('&amp;', '&');
  if (script) await (await fetch(new URL(script, app))).text();
}

async function start(tell: (app: string) => string): Promise<void> {
  for (const [wanted, name] of [
    [port, 'PORT'],
    [backendPort, 'BACKEND_PORT'],
  ] as const) {
    if (await isFree(wanted)) continue;
    console.error(`Port ${wanted} is in use. Choose another one in front of the command: ${name}=${wanted + 10}`);
    process.exit(1);
  }

  console.log('Starting Quorvel. The first start takes half a minute.');
  run('The back end', ['--import', 'tsx', 'backend/server.ts'], false);
  run('The app', ['node_modules/expo/bin/cli', 'start', '--localhost', '--port', String(port)], true);
  await until(app);
  await buildOnce();
  console.log(tell(app));
}

/** Starts the local back end and the app, and says what there is to say once the app can be opened. */
export function launch(tell: (app: string) => string): void {
  process.on('SIGINT', () => stop(0));
  process.on('SIGTERM', () => stop(0));
  start(tell).catch((error) => {
    console.error(error);
    stop(1);
  });
}
