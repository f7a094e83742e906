import { settings } from '@/settings';
import { isHandOff } from './handOff';
import { isWebAddress, loadError } from './loading';

/** The message that a page sends when Escape is pressed in it, because the app gets no key events from an iframe. */
export const ESCAPE = 'quorvelEscape';

/**
 * This script runs first in each page. It adds the message channel that web views have on phones, and passes links to the
 * app, because the browser would open them without the headers. It is a string, so that no build step changes it.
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

/** A page in an iframe has its own scrollbar, which the app's style sheet does not affect. */
const withoutBars = '<style>*{scrollbar-width:none}::-webkit-scrollbar{display:none}</style>';

/**
 * Returns the link that the message of a page asks to follow, if it is not a message for the screen. Any page may send one,
 * and a "javascript:" address would run with the app's own rights.
 */
export function followedLink(data: unknown): string | undefined {
  const link = typeof data === 'object' && data !== null && 'quorvelLink' in data ? data.quorvelLink : undefined;
  return typeof link === 'string' && isWebAddress(link) ? link : undefined;
}

/** In ms. A page responds once it has loaded. Pages without the bridge never do. */
const LONGEST_WAIT = 1000;

/** Resolves to the current content of an iframe's page, for pictures of the screen. The app can't read it directly. */
export const readFramePage = (frame: HTMLIFrameElement): Promise<{ text: string; address: string } | undefined> =>
  new Promise((resolve) => {
    const { port1, port2 } = new MessageChannel();
    port1.onmessage = ({ data }) => resolve(data);
    setTimeout(resolve, LONGEST_WAIT, undefined);
    frame.contentWindow?.postMessage('quorvelPage', '*', [port2]);
  });

const attribute = (text: string): string => text.replace(/&/g, '&amp;').replace(/"/g, '&quot;');

/** Returns the HTML of a page with the bridge before everything else. */
export function withBridge(html: string, address: string | undefined): string {
  const base = address ? `<base href="${attribute(address)}">` : '';
  const [doctype = ''] = /^\s*<!doctype[^>]*>/i.exec(html) ?? [];
  return `${doctype || '<!doctype html>'}${base}<script>${bridge}</script>${withoutBars}${html.slice(doctype.length)}`;
}

/**
 * Whether the app fetches the page itself: an iframe can't send the headers that the website needs. Other sites can't be
 * fetched.
 */
export const isFetched = (address: string): boolean => address.startsWith(settings.websiteBase);

/** Replaces the browser's own errors, which may contain the address. */
function throwLoadError(): never {
  throw loadError();
}

/** Rejects with a load error unless the response is a page: the website sends its errors as JSON, some with status 200. */
export async function fetchPage(address: string, headers?: HeadersInit): Promise<{ url: string; html: string }> {
  const sent = isHandOff(address) ? undefined : headers;
  // Without the token in a header, the session cookie of a hand-off identifies the user.
  const response = await fetch(address, { headers: sent, credentials: sent ? 'omit' : 'include' }).catch(
    throwLoadError,
  );
  const text = await response.text().catch(throwLoadError);
  if (!response.ok || /^\s*\{/.test(text)) throw loadError(response.status);
  const url = response.url || address;
  return { url, html: withBridge(text, url) };
}
