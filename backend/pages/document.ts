/*
 * Builds a complete HTML document for pages of text, with fonts, colours and layout inline in one
 * style element. `textPage` picks a palette by the `base` query parameter, and `colors` returns it
 * as custom properties that the fixed rules in `style` refer to. Title, cover and lead are escaped
 * on the way into the markup, whereas body and script are inserted exactly as given, so their
 * callers answer for the content. The response is marked `no-store`, so caches don't keep it.
 */
import type { Context } from 'hono';
import { escapeXml } from '../drawing/svg';
import { FONT, fontFaces } from './page';

/**
 * `cover` has to come without a leading slash, because `textPage` writes one in front of it:
 * "media/a.jpg" is loaded from "/media/a.jpg".
 */
export interface TextPage {
  /**
   * Plain text, used for both the document's title and the heading. It is escaped there, so text
   * that is already escaped would show its entities.
   */
  title: string;
  /** The path of a picture on this back end. */
  cover?: string;
  /**
   * Plain text that is escaped like the title. If it is missing or empty, the paragraph is left
   * out.
   */
  lead?: string;
  /** HTML: escape everything that users have written. */
  body: string;
  /**
   * JavaScript without the surrounding tags. It is placed after the main element, so the elements
   * of `body` already exist when it runs. It is not escaped, and any "</script" in it, even within
   * a string, would end the element early.
   */
  script?: string;
}

/** Text pages are light, unless the query asks for the dark color scheme. */
const colors = (isDark: boolean): string =>
  isDark
    ? '--ground:#070e18;--text:#d5e3ee;--quiet:#7f9bae;--panel:rgba(50,80,108,.35);--line:rgba(205,225,255,.14);--blue:#29befc'
    : '--ground:#fff;--text:#1c2c38;--quiet:#5f7884;--panel:#eef5f9;--line:rgba(20,50,80,.14);--blue:#0a84c9';

/**
 * Rules shared by both palettes. A new custom property has to be added to both branches of
 * `colors`, or it is undefined in one scheme. The header keeps its own dark gradient and white
 * text in either scheme. Its layers depend on position: the picture fills the header, `::after`
 * darkens it, and the `z-index` of the heading lifts the title above both. Apart from `cover` and
 * `lead`, `textPage` writes none of these classes itself, so they take effect only through the
 * markup in `body`.
 */
const style = `*{box-sizing:border-box}html{-webkit-text-size-adjust:100%}
body{margin:0;background:var(--ground);color:var(--text);font:17px/1.55 -apple-system,'Segoe UI',Roboto,'Helvetica Neue',sans-serif}
header{position:relative;display:flex;min-height:150px;align-items:flex-end;padding:88px 24px 20px;color:#fff;background:linear-gradient(160deg,#1a3a57,#0a1522);clip-path:polygon(0 0,100% 0,100% calc(100% - 22px),0 100%)}
header.cover{min-height:290px;padding-bottom:38px}
header img{position:absolute;top:0;left:0;width:100%;height:100%;object-fit:cover}
header::after{content:"";position:absolute;top:0;right:0;bottom:0;left:0;background:linear-gradient(rgba(4,12,20,.12),rgba(4,12,20,.78))}
h1{position:relative;z-index:1;width:100%;max-width:612px;margin:0 auto;font:700 33px/1.1 ${FONT};letter-spacing:.01em;text-shadow:0 1px 12px rgba(0,0,0,.35)}
main{max-width:660px;margin:0 auto;padding:8px 24px 56px}
.lead{font:500 21px/1.4 ${FONT};color:var(--quiet)}
h2{margin:34px 0 8px;font:700 21px/1.2 ${FONT}}
p{margin:0 0 14px}a{color:var(--blue);text-decoration:none;font-weight:600}
ul,ol{margin:0 0 16px;padding:0;list-style:none}li{position:relative;margin:9px 0;padding-left:30px}
ul li::before{content:"";position:absolute;left:8px;top:.6em;width:7px;height:7px;border-radius:50%;background:var(--blue)}
ol{counter-reset:step}ol li::before{counter-increment:step;content:counter(step);position:absolute;left:0;top:.12em;width:21px;height:21px;border-radius:50%;background:var(--blue);color:#fff;font:700 12px/21px ${FONT};text-align:center}
blockquote{margin:30px 0 0;padding:18px 20px;border-radius:14px;background:var(--panel);border-left:4px solid var(--blue);font-weight:500}
.button,button{display:inline-block;margin:6px 8px 6px 0;padding:12px 22px;border:0;border-radius:23px;background:var(--blue);color:#fff;font:600 16px/1.3 inherit;font-family:inherit;cursor:pointer}
.button.quiet,button.quiet{background:var(--panel);color:var(--text)}
label{display:block;margin:12px 0;color:var(--quiet);font-size:14px}input,select{display:block;width:100%;margin-top:4px;padding:11px 13px;border:1px solid var(--line);border-radius:10px;background:var(--panel);color:var(--text);font:inherit}
.fields{display:grid;grid-template-columns:1fr 1fr;gap:0 14px}.big{font:700 46px/1 ${FONT};color:var(--blue)}
.tiles{display:grid;grid-template-columns:repeat(auto-fill,minmax(140px,1fr));gap:12px;margin:20px 0}.tile{display:flex;flex-direction:column;padding:14px 16px;border-radius:14px;background:var(--panel)}.tile b{font:700 24px/1.15 ${FONT}}.tile small{margin-bottom:8px;line-height:1.4;color:var(--quiet)}.tile svg{width:100%;height:34px;margin-top:auto}
.face{width:84px;height:84px;border-radius:50%;object-fit:cover}.card{display:block;width:100%;border-radius:18px;margin:18px 0}`;

/** A page with text: guides, articles, and everything that the website shows in a browser. */
export const textPage = (c: Context, { title, cover, lead, body, script }: TextPage): Response =>
  c.html(
    `<!doctype html><html lang="en"><meta charset="utf-8"><meta name="viewport" content="width=device-width,initial-scale=1"><title>${escapeXml(title)}</title><style>${fontFaces}:root{${colors(c.req.query('base') === 'dark')}}${style}</style><body><header${cover ? ' class="cover"' : ''}>${cover ? `<img src="/${escapeXml(cover)}" alt="">` : ''}<h1>${escapeXml(title)}</h1></header><main>${lead ? `<p class="lead">${escapeXml(lead)}</p>` : ''}${body}</main>${script ? `<script>${script}</script>` : ''}`,
    200,
    { 'Cache-Control': 'no-store' },
  );
