import { type ChildProcess, type StdioOptions, spawn } from 'node:child_process';
import { createServer } from 'node:net';
import { sampleToken } from '../backend/account/samplePeople';

const port = Number(process.env.PORT ?? 8081);
const backendPort = Number(process.env.BACKEND_PORT ?? 4000);
const app = `http://localhost:${port}`;
const BACKEND = ['--import', 'tsx', 'backend/server.ts'];
const EXPO = ['node_modules/expo/bin/cli', 'start', '--port', String(port)];
/** The demo's charts show the demo account of the local back end. */
const DEMO = { EXPO_PUBLIC_DEMO_TOKEN: process.env.EXPO_PUBLIC_DEMO_TOKEN ?? sampleToken('demo') };
/**
 * Makes Expo build the whole app at once. Otherwise, it builds a screen's code only when the screen is first opened, which
 * then stays empty for a while.
 */
const WHOLE_APP = { EXPO_NO_METRO_LAZY: '1' };
const started: ChildProcess[] = [];
/**
 * Expo's messages that are not worth printing. The browser's console already shows what a page logs, and the debugger for
 * phones isn't needed here.
 */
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

/**
 * What a child process does with stdin, stdout and stderr. With "errors", `run` prints only the errors and warnings of
 * stdout. Expo needs "terminal" to show its QR code, to ask questions and to read keys.
 */
const OUTPUTS = {
  all: ['ignore', 'inherit', 'inherit'],
  errors: ['ignore', 'pipe', 'inherit'],
  terminal: ['inherit', 'inherit', 'inherit'],
} satisfies Record<string, StdioOptions>;

function run(name: string, args: string[], output: keyof typeof OUTPUTS, settings: Record<string, string> = {}): void {
  const child: ChildProcess = spawn(process.execPath, args, {
    stdio: OUTPUTS[output],
    env: { ...WHOLE_APP, ...process.env, BACKEND_PORT: String(backendPort), EXPO_NO_TELEMETRY: '1', ...settings },
  });
  child.once('exit', (code) => {
    console.error(`${name} has stopped.`);
    stop(code ?? 1);
  });
  // Only shows errors and warnings of the app's code. Expo's first lines just repeat the address.
  child.stdout?.on('data', (text: Buffer) => {
    for (const entry of String(text).split(/^(?=Web +[A-Z]+ )/m))
      if (/error|warn/i.test(entry) && !CHATTER.test(entry)) process.stdout.write(entry);
  });
  started.push(child);
}

async function responds(address: string): Promise<boolean> {
  try {
    return (await fetch(address)).ok;
  } catch {
    return false;
  }
}

async function waitUntilReady(address: string): Promise<void> {
  while (!(await responds(address))) await new Promise((resolve) => setTimeout(resolve, 200));
}

/** Requests the page's bundle, so that it is already built when the page is opened. */
async function buildOnce(): Promise<void> {
  const page = await (await fetch(app)).text();
  const script = /<script src="([^"]+)"/.exec(page)?.[1]?.replaceAll('&amp;', '&');
  if (script) await (await fetch(new URL(script, app))).text();
}

async function claimPorts(): Promise<void> {
  for (const [wanted, name] of [
    [port, 'PORT'],
    [backendPort, 'BACKEND_PORT'],
  ] as const) {
    if (await isFree(wanted)) continue;
    console.error(`Port ${wanted} is in use. Choose another one in front of the command: ${name}=${wanted + 10}`);
    process.exit(1);
  }
}

function untilStopped(start: () => Promise<void>): void {
  process.on('SIGINT', () => stop(0));
  process.on('SIGTERM', () => stop(0));
  claimPorts()
    .then(start)
    .catch((error) => {
      console.error(error);
      stop(1);
    });
}

/** Starts the local back end and the app. Prints the text that `messageOf` returns once the app can be opened. */
export function launch(messageOf: (app: string) => string): void {
  untilStopped(async () => {
    console.log('Starting Quorvel. The first start takes half a minute.');
    run('The back end', BACKEND, 'all');
    run('The app', [...EXPO, '--localhost'], 'errors', {
      EXPO_PUBLIC_BACKEND: process.env.EXPO_PUBLIC_BACKEND ?? `http://localhost:${backendPort}/`,
      ...DEMO,
      EXPO_OFFLINE: '1',
      BROWSER: 'none',
    });
    await waitUntilReady(app);
    await buildOnce();
    console.log(messageOf(app));
  });
}

/**
 * Starts the back end and the app with this computer's address in the local network, so that phones can reach them. Lets
 * Expo use the terminal.
 */
export function launchForPhones(host: string, messageOf: (backend: string) => string): void {
  untilStopped(async () => {
    const backend = `http://${host}:${backendPort}/`;
    run('The back end', BACKEND, 'errors', { BACKEND_HOST: host });
    console.log(messageOf(backend));
    // For the browser, Expo runs offline. Here it must not: on iOS, Expo Go only opens projects that are signed by an Expo
    // account.
    run('The app', [...EXPO, '--lan', '--go'], 'terminal', {
      EXPO_PUBLIC_BACKEND: backend,
      ...DEMO,
      REACT_NATIVE_PACKAGER_HOSTNAME: host,
    });
  });
}
