import { readFile } from 'node:fs/promises';
import { chromium } from 'playwright-core';

/** Draws assets/icon.png, which the stores and the browser's tab show, from assets/icon.svg. */
const browser = await chromium.launch({ executablePath: process.env.CHROMIUM ?? '/usr/bin/chromium' });
const page = await browser.newPage({ viewport: { width: 1024, height: 1024 } });
await page.setContent(`<body style="margin:0">${await readFile('assets/icon.svg', 'utf8')}`);
await page.screenshot({ path: 'assets/icon.png' });
await browser.close();
