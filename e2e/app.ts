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
import { syncBrowserClock } from './clock';

type Fetch = (request: Request) => Response | Promise<Response>;

/** In milliseconds. Long enough for a machine that runs several journeys at once. */
export const TIMEOUT = 40_000;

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

/** Lets the browser cache the files whose names contain a hash of their content, as any web server does. */
export const cacheHashedFiles: MiddlewareHandler = async (c, next) => {
  await next();
  if (c.req.path.startsWith('/_expo/static/')) c.header('Cache-Control', 'public, max-age=31536000, immutable');
};

const files = new Hono();
files.use('*', cacheHashedFiles, serveStatic({ root: BUILD }));
files.get('*', serveStatic({ path: `${BUILD}/index.html` }));

export interface Visit {
  page: Page;
  context: BrowserContext;
  /** Can be stopped and started during the journey. What was written to it is kept. */
  backend: { start(): Promise<number>; stop(): Promise<void> };
  address: string;
  /** All errors that the page has reported so far. */
  errors: string[];
}

export interface VisitOptions {
  ios?: boolean;
  size?: { width: number; height: number };
  /** A desktop window with a mouse and a keyboard, without touch. */
  laptop?: boolean;
  /** More query parameters, such as `link=quorvel://day/`. */
  query?: string;
  /**
   * Serves the app from the same site as the back end, as `npm start` does. Otherwise, browsers don't keep the website's
   * session in an iframe.
   */
  sameSite?: boolean;
}

/** Opens the built app in a new browser, with a new back end, and closes both afterwards. */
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
        // The browser simulates a camera, and allows it without asking.
        '--use-fake-device-for-media-stream',
        '--use-fake-ui-for-media-stream',
      ],
      // Headless browsers hide scrollbars, but most desktop users see them.
      ignoreDefaultArgs: options.laptop ? ['--hide-scrollbars'] : [],
    });
    const viewport = options.size ?? (options.laptop ? { width: 1440, height: 900 } : { width: 390, height: 844 });
    const context = await browser.newContext({ viewport, hasTouch: !options.laptop });
    await syncBrowserClock(context);
    const page = await context.newPage();
    page.setDefaultTimeout(TIMEOUT);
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

/** Finds buttons by their accessible name, or by a part of it if `exact` is false. */
export const buttonsOn =
  (page: Page, { exact = true } = {}) =>
  (name: string | RegExp): Locator =>
    page.getByRole('button', { name, exact });

/** Opens a link as a notification does. The app starts again, so everything that it then shows comes from the back end. */
export async function openLink(page: Page, link: string): Promise<void> {
  const address = new URL(page.url());
  address.searchParams.set('link', `quorvel://${link}`);
  await page.goto(address.href);
}

/** Expects an alert with this text, and closes it with its only button. */
export async function answerAlert(page: Page, text: RegExp | string): Promise<void> {
  const alert = page.getByRole('alertdialog').filter({ hasText: text });
  await alert.getByRole('button').click();
  await alert.waitFor({ state: 'detached' });
}

/** Signs in on the logged-out screen, and waits for the home screen. */
export async function signIn(page: Page, email = 'sample@example.com', password = 'sample'): Promise<void> {
  await page.getByRole('button', { name: 'Log in to continue' }).click();
  await page.getByLabel('Username or email').fill(email);
  await page.getByLabel('Password', { exact: true }).fill(password);
  await page.getByRole('button', { name: 'Log In' }).click();
  // With `as=ios` in the URL, the app doesn't open the welcome screen.
  if (!page.url().includes('as=ios')) await page.getByRole('button', { name: 'Start using the app' }).click();
  await page.getByRole('tablist').waitFor();
}

/** Long lists only render the rows that are near. Scrolls `list` with the mouse wheel until the wanted element exists. */
export async function scrollTo(wanted: Locator, list: Locator): Promise<Locator> {
  await list.hover();
  for (let turn = 0; turn < 80 && !(await wanted.count()); turn++) {
    await list.page().mouse.wheel(0, 500);
    await list.page().waitForTimeout(200);
  }
  return wanted.first();
}
