import { readFile } from 'node:fs/promises';
import { chromium } from 'playwright-core';
import { findBrowser } from '../e2e/browser';

/** Draws assets/icon.png, which the stores and the browser's tab show. Run it with tsx after a change of assets/icon.svg. */
async function drawIcon(): Promise<void> {
  const browser = await chromium.launch({ executablePath: findBrowser() });
  const page = await browser.newPage({ viewport: { width: 1024, height: 1024 } });
  await page.setContent(`<body style="margin:0">${await readFile('assets/icon.svg', 'utf8')}`);
  await page.screenshot({ path: 'assets/icon.png' });
  await browser.close();
}

drawIcon();
