import type { Context } from 'hono';
import { escapeXml } from '../drawing/svg';

export interface PageColors {
  text: string;
  quiet: string;
  hairline: string;
  /** What lies behind a chart's marks, to cut them out of it. */
  ground: string;
}

const pageColors: Record<'dark' | 'light', PageColors> = {
  dark: { text: '#c9e4f4', quiet: '#7796a8', hairline: 'rgba(205,225,255,.14)', ground: '#0b1520' },
  light: { text: '#0b1a26', quiet: '#5b7788', hairline: 'rgba(20,50,80,.14)', ground: '#ffffff' },
};

/** Screens say it as `base`; some only as `light`. */
export const isLight = (c: Context): boolean =>
  c.req.query('base') ? c.req.query('base') !== 'dark' : c.req.query('light') === 'true';

export const pageColorsOf = (c: Context): PageColors => pageColors[isLight(c) ? 'light' : 'dark'];

/** The face of the app's numerals, from this back end. */
export const faces = [
  ['Medium', 500],
  ['Bold', 700],
]
  .map(
    ([name, weight]) =>
      `@font-face{font-family:DINPro;font-weight:${weight};font-display:swap;src:url(/fonts/DINPro-${name}.woff2)}`,
  )
  .join('');
export const FONT = "DINPro,'DIN Alternate','Roboto Condensed','Helvetica Neue',sans-serif";

export interface Drawn {
  style?: string;
  body: string;
  /** Runs once the page stands. */
  script?: string;
}

/**
 * A chart or map inside one of the app's screens: nothing but itself, on whatever lies behind it. Phones may show it with
 * a web view that has not been renewed since 2020, and leave out whatever style that does not know.
 */
export const frame = (c: Context, { style = '', body, script }: Drawn): Response => {
  const look = pageColorsOf(c);
  return c.html(
    `<!doctype html><html lang="en"><meta charset="utf-8"><meta name="viewport" content="width=device-width,initial-scale=1"><title>Quorvel</title><style>${faces}
html,body{margin:0;height:100%;overflow:hidden;background:transparent;color:${look.text};font:500 10px/1.2 ${FONT}}
svg{display:block;position:absolute;top:0;left:0;width:100%;height:100%}
.quiet{color:${look.quiet}}
.nothing{position:absolute;top:0;right:0;bottom:0;left:0;display:grid;place-items:center;font-size:12px;color:${look.quiet};letter-spacing:.04em}
${style}</style><body>${body}${script ? `<script>${script}</script>` : ''}`,
    200,
    { 'Cache-Control': 'no-store' },
  );
};

export const nothing = (c: Context, text: string): Response =>
  frame(c, { body: `<div class="nothing">${escapeXml(text)}</div>` });

/**
 * Hands a text to the screen around the page: on phones through the web view, whose bridge on Android takes one
 * argument and no more, in the browser to the frame's owner.
 */
export const post = (text: string): string =>
  `(window.ReactNativeWebView||{postMessage:(text)=>parent.postMessage(text,'*')}).postMessage(${JSON.stringify(text).replace(/</g, '\\u003c')})`;
