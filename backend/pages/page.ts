import type { Context } from 'hono';
import { escapeXml } from '../drawing/svg';

export interface PageColors {
  text: string;
  quiet: string;
  hairline: string;
  /** The colour behind a chart. Texts on a chart are outlined in it, so that they stay readable. */
  background: string;
}

const pageColors: Record<'dark' | 'light', PageColors> = {
  dark: { text: '#c9e4f4', quiet: '#7796a8', hairline: 'rgba(205,225,255,.14)', background: '#0b1520' },
  light: { text: '#0b1a26', quiet: '#5b7788', hairline: 'rgba(20,50,80,.14)', background: '#ffffff' },
};

/** Most of the app's screens send the color scheme as `base`, and some only send `light`. */
export const isLight = (c: Context): boolean =>
  c.req.query('base') ? c.req.query('base') !== 'dark' : c.req.query('light') === 'true';

export const pageColorsOf = (c: Context): PageColors => pageColors[isLight(c) ? 'light' : 'dark'];

/** The app's font for numbers, served by this back end. */
export const fontFaces = [
  ['Medium', 500],
  ['Bold', 700],
]
  .map(
    ([name, weight]) =>
      `@font-face{font-family:DINPro;font-weight:${weight};font-display:swap;src:url(/fonts/DINPro-${name}.woff2)}`,
  )
  .join('');
export const FONT = "DINPro,'DIN Alternate','Roboto Condensed','Helvetica Neue',sans-serif";

export interface PageContent {
  style?: string;
  body: string;
  /** Runs after the body. */
  script?: string;
}

/**
 * A page for a chart or map inside one of the app's screens. It is transparent and has no margins. Its CSS must work in
 * browsers from 2020, because the web view of some Android phones has not been updated since.
 */
export const embeddedPage = (c: Context, { style = '', body, script }: PageContent): Response => {
  const colors = pageColorsOf(c);
  return c.html(
    `<!doctype html><html lang="en"><meta charset="utf-8"><meta name="viewport" content="width=device-width,initial-scale=1"><title>Quorvel</title><style>${fontFaces}
html,body{margin:0;height:100%;overflow:hidden;background:transparent;color:${colors.text};font:500 10px/1.2 ${FONT}}
svg{display:block;position:absolute;top:0;left:0;width:100%;height:100%}
.quiet{color:${colors.quiet}}
.nothing{position:absolute;top:0;right:0;bottom:0;left:0;display:grid;place-items:center;font-size:12px;color:${colors.quiet};letter-spacing:.04em}
${style}</style><body>${body}${script ? `<script>${script}</script>` : ''}`,
    200,
    { 'Cache-Control': 'no-store' },
  );
};

export const messagePage = (c: Context, text: string): Response =>
  embeddedPage(c, { body: `<div class="nothing">${escapeXml(text)}</div>` });

/**
 * A script that sends a text to the app: through the web view, whose `postMessage` takes a single argument on Android, or
 * to the parent window in a browser.
 */
export const postToApp = (text: string): string =>
  `(window.ReactNativeWebView||{postMessage:(text)=>parent.postMessage(text,'*')}).postMessage(${JSON.stringify(text).replace(/</g, '\\u003c')})`;
