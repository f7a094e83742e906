import { settings } from '@/settings';
import { isHandOff } from './handOff';
import { isWebAddress, loadError } from './loading';

/** What a page tells when Escape is pressed in it: it would not reach the app. */
export const ESCAPE = 'quorvelEscape';

/**
 * Runs first in each page: the message channel that phones have, and links that the frame follows
 * itself, because a browser would open them without the headers. A text, so that no build step changes it.
 */
const bridge = `
window.ReactNativeWebView = { postMessage: (text) => parent.postMessage(String(text), '*') };
addEventListener('message', ({ data, ports }) => {
  if (data !== 'quorvelPage') return;
  ports[0].postMessage({ text: new XMLSerializer().serializeToString(document.documentElement), address: document.baseURI });
});
addEventListener('keydown', ({ key, isComposing }) => {
  if (key === 'Escape' && !isComposing) parent.postMessage('${ESCAPE}', '*');
});
document.addEventListener('click', (event) => {
  const link = event.target.closest('a[href]');
  if (!link || event.defaultPrevented || link.target === '_blank') return;
  event.preventDefault();
  const address = link.getAttribute('href');
  if (address.startsWith('#')) document.getElementById(address.slice(1))?.scrollIntoView({ behavior: 'smooth' });
  else parent.postMessage({ quorvelLink: link.href }, '*');
});`;

/** A page in a frame has a scrollbar of its own, which the app's style sheet does not reach. */
const withoutBars = '<style>*{scrollbar-width:none}::-webkit-scrollbar{display:none}</style>';

/**
 * The link that a page asks its frame to follow, beside the messages meant for the screen. Any page may
 * ask, and an address that is a script would run with the app's own rights.
 */
export function followedLink(data: unknown): string | undefined {
  const link = typeof data === 'object' && data !== null && 'quorvelLink' in data ? data.quorvelLink : undefined;
  return typeof link === 'string' && isWebAddress(link) ? link : undefined;
}

/** A page is ready to answer once it has loaded; others never do. */
const LONGEST_WAIT = 1000;

/** What a frame's page looks like now, for pictures of the screen: nobody can look into the frame. */
export const askForPage = (frame: HTMLIFrameElement): Promise<{ text: string; address: string } | undefined> =>
  new Promise((resolve) => {
    const { port1, port2 } = new MessageChannel();
    port1.onmessage = ({ data }) => resolve(data);
    setTimeout(resolve, LONGEST_WAIT, undefined);
    frame.contentWindow?.postMessage('quorvelPage', '*', [port2]);
  });

const attribute = (text: string): string => text.replace(/&/g, '&amp;').replace(/"/g, '&quot;');

/** The text of a page, with the bridge in front of everything else in it. */
export function withBridge(html: string, address: string | undefined): string {
  const base = address ? `<base href="${attribute(address)}">` : '';
  const [doctype = ''] = /^\s*<!doctype[^>]*>/i.exec(html) ?? [];
  return `${doctype || '<!doctype html>'}${base}<script>${bridge}</script>${withoutBars}${html.slice(doctype.length)}`;
}

/** A frame sends no headers of its own, so the website's pages are fetched for it. Other sites refuse to be read. */
export const isFetched = (address: string): boolean => address.startsWith(settings.websiteBase);

/** The browser's own errors may quote the address. */
function lost(): never {
  throw loadError();
}

/** Fails with a load error unless a page comes: the website sends its refusals as JSON, some with status 200. */
export async function fetchPage(address: string, headers?: HeadersInit): Promise<{ url: string; html: string }> {
  const sent = isHandOff(address) ? undefined : headers;
  // Without the token in a header it is the session of a hand-off that says who looks.
  const answer = await fetch(address, { headers: sent, credentials: sent ? 'omit' : 'include' }).catch(lost);
  const text = await answer.text().catch(lost);
  if (!answer.ok || /^\s*\{/.test(text)) throw loadError(answer.status);
  const url = answer.url || address;
  return { url, html: withBridge(text, url) };
}
