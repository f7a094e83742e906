import { readFile } from 'node:fs/promises';
import { chromium } from 'playwright-core';
import { icon } from '../backend/drawing/icon';
import { findBrowser } from '../e2e/browser';
import { APP_ICONS, appIconDrawing } from '../src/platform/appIcon/artwork';

type Drawing = [file: string, size: number, svg: string];

const square = (content: string) => `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 108 108">${content}</svg>`;

/** The logo without a background, small enough for the mask that Android applies to icons. */
const mark = (tail: string, scale: number) =>
  square(`<g transform="translate(54 54) scale(${scale}) translate(-21.6 -21.8)">
    <path d="M27.26 34.26A16 16 0 1 1 35.22 24.94" fill="none" stroke="#fff" stroke-width="4.6"/>
    <path d="M24.5 21H30.2L40 40H33.6Z" fill="${tail}"/></g>`);

/**
 * The icons of the app's quick actions on Android. Each key is the name of the matching iOS symbol, with "_" in place of
 * ".", and becomes part of the file name. Each value is the name of the drawing.
 */
const ACTIONS = { camera: 'camera', face_smiling: 'face-slightly-smiling', sun_max: 'sun', moon: 'moon' };

/** Draws the image files in assets/ that phones and app stores need. Run it with tsx after changing their sources. */
async function drawIcons(): Promise<void> {
  const drawings: Drawing[] = [
    ['icon', 1024, await readFile('assets/icon.svg', 'utf8')],
    ['mark', 1024, mark('#29befc', 1.1)],
    ['notification', 96, mark('#fff', 2.4)],
    ...Object.entries(ACTIONS).map(
      ([name, glyph]): Drawing => [`actions/action_${name}`, 432, square(icon(glyph, 36, 36, 36, '#29befc'))],
    ),
    ...APP_ICONS.filter((key) => key !== 'Original').map((key): Drawing => [`icons/${key}`, 180, appIconDrawing(key)]),
  ];
  const browser = await chromium.launch({ executablePath: findBrowser() });
  const page = await browser.newPage();
  for (const [file, size, svg] of drawings) {
    await page.setViewportSize({ width: size, height: size });
    await page.setContent(
      `<style>body { margin: 0 } body > svg { display: block; width: 100vw; height: 100vh }</style>${svg}`,
    );
    await page.screenshot({ path: `assets/${file}.png`, omitBackground: true });
  }
  await browser.close();
}

drawIcons();
