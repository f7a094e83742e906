import { readFileSync } from 'node:fs';
import type { Page } from 'playwright-core';

/** Encodes a file or drawing as a data URL, so that a page without a server can show it. */
export const dataUrlOf = (content: Buffer | string, type: string) =>
  `data:${type};base64,${Buffer.from(content).toString('base64')}`;

const face = (name: string, weight: number) =>
  `@font-face{font-family:DIN;font-weight:${weight};src:url(${dataUrlOf(readFileSync(`public/fonts/DINPro-${name}.woff2`), 'font/woff2')})}`;

const STYLE = `<style>
  ${face('Medium', 500)}${face('Bold', 700)}
  body{margin:0;color:#fff;font:500 19px DIN}
  main{position:relative;overflow:hidden;background:linear-gradient(160deg,#16304a,#060c15)}
  h1{margin:24px 30px 14px;font:700 30px DIN}
  small{display:block;color:#91c9e6;font-size:16px}
</style>`;

/** Takes a picture of some HTML on the app's dark background. */
export async function screenshotOf(page: Page, width: number, height: number, content: string): Promise<Buffer> {
  await page.setContent(`${STYLE}<main style="width:${width}px;height:${height}px">${content}</main>`);
  await page.evaluate(() => document.fonts.ready);
  return page.locator('main').screenshot();
}
