import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { basename } from 'node:path';
import { getRequestListener } from '@hono/node-server';
import { serveStatic } from '@hono/node-server/serve-static';
import { Hono, type MiddlewareHandler } from 'hono';
import { type Browser, type BrowserContext, chromium, type Locator, type Page } from 'playwright-core';
import { createBackend } from '../backend/app';
import { findBrowser } from './browser';
import { BUILD } from './build';
import { shareClock } from './clock';

type Fetch = (request: Request) => Response | Promise<Response>;

/** Long enough for a machine that walks several journeys at once. */
export const PATIENCE = 40_000;

class Server {
  private server = createServer();
  private port = 0;

  constructor(private readonly answer: Fetch) {}

  async start(): Promise<number> {
    this.server = createServer(getRequestListener(this.answer));
    await new Promise<void>((ready) => this.server.listen(this.port, '127.0.0.1', ready));
    this.port = (this.server.address() as AddressInfo).port;
    return this.port;
  }
  async stop(): Promise<void> {
    this.server.closeAllConnections();
    await new Promise((done) => this.server.close(done));
  }
}

/** As any web server does for files whose names change with what is in them. */
export const keepBuilt: MiddlewareHandler = async (c, next) => {
  await next();
  if (c.req.path.startsWith('/_expo/static/')) c.header('Cache-Control', 'public, max-age=31536000, immutable');
};

const files = new Hono();
files.use('*', keepBuilt, serveStatic({ root: BUILD }));
files.get('*', serveStatic({ path: `${BUILD}/index.html` }));

export interface Visit {
  page: Page;
  context: BrowserContext;
  /** Stops and starts while the journey runs, and keeps what was written to it. */
  backend: { start(): Promise<number>; stop(): Promise<void> };
  address: string;
  /** Every error that the page has reported so far. */
  errors: string[];
}

export interface VisitOptions {
  ios?: boolean;
  size?: { width: number; height: number };
  /** A laptop's window, with a mouse and a keyboard and no touch. */
  laptop?: boolean;
  /** Further words for the address, such as `link=quorvel://day/`. */
  query?: string;
  /** Serves the app from the back end's site, as `npm start` does: only then does a frame keep the website's session. */
  sameSite?: boolean;
}

/** Opens the built app in a browser of its own, with a fresh back end, and closes both afterwards. */
export async function visit(options: VisitOptions, journey: (visit: Visit) => Promise<void>): Promise<void> {
  const app = new Server(files.fetch);
  const backend = new Server(createBackend().fetch as Fetch);
  const [appPort, backendPort] = [await app.start(), await backend.start()];
  let browser: Browser | undefined;
  try {
    browser = await chromium.launch({
      executablePath: findBrowser(),
      args: [
        `--host-resolver-rules=MAP backend.test 127.0.0.1:${backendPort}, MAP app.backend.test 127.0.0.1`,
        '--disable-quic',
        '--disable-background-networking',
        // A camera that shows a test picture, and is allowed without a question.
        '--use-fake-device-for-media-stream',
        '--use-fake-ui-for-media-stream',
      ],
      // Headless browsers hide the scrollbars that most people at a laptop would see.
      ignoreDefaultArgs: options.laptop ? ['--hide-scrollbars'] : [],
    });
    const viewport = options.size ?? (options.laptop ? { width: 1440, height: 900 } : { width: 390, height: 844 });
    const context = await browser.newContext({ viewport, hasTouch: !options.laptop });
    await shareClock(context);
    const page = await context.newPage();
    page.setDefaultTimeout(PATIENCE);
    const errors: string[] = [];
    page.on('pageerror', (error) => errors.push(String(error)));
    const query = [options.ios ? 'as=ios' : '', options.query ?? ''].filter(Boolean).join('&');
    const address = `http://${options.sameSite ? 'app.backend.test' : 'localhost'}:${appPort}/${query ? `?${query}` : ''}`;
    await page.goto(address);
    await journey({ page, context, backend, address, errors }).catch(async (error) => {
      const picture = `dist/failed/${basename(process.argv[1] ?? 'journey', '.ts')}.png`;
      await page
        .screenshot({ path: picture })
        .then(() => console.error(`The screen at the end: ${picture}`), console.error);
      throw error;
    });
    if (errors.length) throw new Error(`The page reported errors:\n${errors.join('\n')}`);
  } finally {
    await browser?.close();
    await app.stop();
    await backend.stop();
  }
}

/** Finds the page's buttons by their whole name, or without `exact` by a part of it. */
export const buttonsOn =
  (page: Page, { exact = true } = {}) =>
  (name: string | RegExp): Locator =>
    page.getByRole('button', { name, exact });

/** As from a notification: the app starts anew, so what shows afterwards has come from the back end. */
export async function follow(page: Page, link: string): Promise<void> {
  const address = new URL(page.url());
  address.searchParams.set('link', `quorvel://${link}`);
  await page.goto(address.href);
}

/** Says what is wrong, and closes with its only button. */
export async function answerAlert(page: Page, text: RegExp | string): Promise<void> {
  const alert = page.getByRole('alertdialog').filter({ hasText: text });
  await alert.getByRole('button').click();
  await alert.waitFor({ state: 'detached' });
}

/** From the start screen to the home screen. */
export async function signIn(page: Page, email = 'sample@example.com', password = 'sample'): Promise<void> {
  await page.getByRole('button', { name: 'Log in to continue' }).click();
  await page.getByLabel('Username or email').fill(email);
  await page.getByLabel('Password', { exact: true }).fill(password);
  await page.getByRole('button', { name: 'Log In' }).click();
  // An iPhone in a browser counts as set up.
  if (!page.url().includes('as=ios')) await page.getByRole('button', { name: 'Start using the app' }).click();
  await page.getByRole('tablist').waitFor();
}

/** Long lists draw their rows as they come near: turns the wheel over `list` until the wanted one is there. */
export async function scrollTo(wanted: Locator, list: Locator): Promise<Locator> {
  await list.hover();
  for (let turn = 0; turn < 80 && !(await wanted.count()); turn++) {
    await list.page().mouse.wheel(0, 500);
    await list.page().waitForTimeout(200);
  }
  return wanted.first();
}
