import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { getRequestListener } from '@hono/node-server';
import { serveStatic } from '@hono/node-server/serve-static';
import { Hono } from 'hono';
import { type Browser, type BrowserContext, chromium, type Page } from 'playwright-core';
import { createBackend } from '../backend/app';
import { findBrowser } from './browser';

/** The address that the tested build asks. The browser of each journey leads it to a back end of its own. */
export const BACKEND = 'http://backend.test/';
export const BUILD = 'dist/journeys';

type Fetch = (request: Request) => Response | Promise<Response>;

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

const files = new Hono();
files.use('*', serveStatic({ root: BUILD }));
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
  /** Further words for the address, such as `link=quorvel://day/`. */
  query?: string;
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
        `--host-resolver-rules=MAP backend.test 127.0.0.1:${backendPort}`,
        '--disable-quic',
        '--disable-background-networking',
      ],
    });
    const context = await browser.newContext({ viewport: options.size ?? { width: 390, height: 844 }, hasTouch: true });
    const page = await context.newPage();
    page.setDefaultTimeout(15_000);
    const errors: string[] = [];
    page.on('pageerror', (error) => errors.push(String(error)));
    const query = [options.ios ? 'as=ios' : '', options.query ?? ''].filter(Boolean).join('&');
    const address = `http://localhost:${appPort}/${query ? `?${query}` : ''}`;
    await page.goto(address);
    await journey({ page, context, backend, address, errors });
    if (errors.length) throw new Error(`The page reported errors:\n${errors.join('\n')}`);
  } finally {
    await browser?.close();
    await app.stop();
    await backend.stop();
  }
}

/** From the start screen to the home screen. */
export async function signIn(page: Page, email = 'sample@example.com'): Promise<void> {
  await page
    .getByRole('button', { name: /log in/i })
    .first()
    .click();
  await page
    .getByRole('button', { name: /e-?mail/i })
    .first()
    .click();
  await page
    .getByLabel(/e-?mail/i)
    .first()
    .fill(email);
  await page
    .getByLabel(/password/i)
    .first()
    .fill('sample');
  await page.keyboard.press('Enter');
}
