import { settings } from '@/settings';
import { isWebAddress, loadError } from './loading';
import { isSignInRedirect } from './signInRedirect';

/** A page sends this message when Escape is pressed inside its iframe, because the app gets no key events from there. */
export const ESCAPE_KEY_MESSAGE = 'quorvelEscape';

/**
 * `addBridgeScript` adds this script to a page, where it runs first. It adds the message channel that web views have on
 * phones. It also passes pressed links to the app, which can open them with the headers that sign the user in. The browser
 * would open them without these headers. The script is a string, so that no build step changes it.
 */
const bridge = `
window.ReactNativeWebView = { postMessage: (text) => parent.postMessage(String(text), '*') };
addEventListener('message', ({ data, ports }) => {
  if (data !== 'quorvelPage') return;
  ports[0].postMessage({ text: new XMLSerializer().serializeToString(document.documentElement), address: document.baseURI });
});
addEventListener('keydown', ({ key, isComposing }) => {
  if (key === 'Escape' && !isComposing) parent.postMessage('${ESCAPE_KEY_MESSAGE}', '*');
});
document.addEventListener('click', (event) => {
  const link = event.target.closest('a[href]');
  if (!link || event.defaultPrevented || link.target === '_blank') return;
  event.preventDefault();
  const address = link.getAttribute('href');
  if (address.startsWith('#')) document.getElementById(address.slice(1))?.scrollIntoView({ behavior: 'smooth' });
  else parent.postMessage({ quorvelLink: link.href }, '*');
});`;

/** Hides the scrollbars of a page in an iframe. The app's own style sheet doesn't apply there. */
const withoutBars = '<style>*{scrollbar-width:none}::-webkit-scrollbar{display:none}</style>';

/**
 * Returns the link that the user has pressed in a page, or undefined if the message is meant for the screen. Any page may
 * send such a message, and a "javascript:" address would run with the app's own rights. So only web addresses are returned.
 */
export function parseLinkMessage(data: unknown): string | undefined {
  const link = typeof data === 'object' && data !== null && 'quorvelLink' in data ? data.quorvelLink : undefined;
  return typeof link === 'string' && isWebAddress(link) ? link : undefined;
}

/** In ms. How long the app waits for the content of a page. A page without the bridge script never responds. */
const LONGEST_WAIT = 1000;

/**
 * Resolves to the current content of an iframe's page, which is needed for pictures of the screen. The app can't read the
 * page directly, so it sends the page a message.
 */
export const readFramePage = (frame: HTMLIFrameElement): Promise<{ text: string; address: string } | undefined> =>
  new Promise((resolve) => {
    const { port1, port2 } = new MessageChannel();
    port1.onmessage = ({ data }) => resolve(data);
    setTimeout(resolve, LONGEST_WAIT, undefined);
    frame.contentWindow?.postMessage('quorvelPage', '*', [port2]);
  });

const attribute = (text: string): string => text.replace(/&/g, '&amp;').replace(/"/g, '&quot;');

/** Adds the bridge script to the HTML of a page, before all other code. */
export function addBridgeScript(html: string, address: string | undefined): string {
  const base = address ? `<base href="${attribute(address)}">` : '';
  const [doctype = ''] = /^\s*<!doctype[^>]*>/i.exec(html) ?? [];
  return `${doctype || '<!doctype html>'}${base}<script>${bridge}</script>${withoutBars}${html.slice(doctype.length)}`;
}

/**
 * Whether the app fetches the page itself, instead of passing the address to the iframe. Pages of the website need the
 * headers that sign the user in, and an iframe can't send headers. Pages of other sites are left to the iframe, because
 * browsers don't let the app fetch them.
 */
export const isFetchedByApp = (address: string): boolean => address.startsWith(settings.websiteBase);

/**
 * Replaces an error of the browser. Its message may contain the page's address, and thereby the user's token, which must
 * not be logged.
 */
function throwLoadError(): never {
  throw loadError();
}

/**
 * Fetches a page. Rejects with a load error if the status is an error, or if the response is JSON: the website sends its
 * errors as JSON, some with status 200.
 */
export async function fetchPage(address: string, headers?: HeadersInit): Promise<{ url: string; html: string }> {
  const sent = isSignInRedirect(address) ? undefined : headers;
  // The headers contain the token, which identifies the user. A sign-in redirect is requested without headers, so the
  // session cookie identifies the user instead.
  const response = await fetch(address, { headers: sent, credentials: sent ? 'omit' : 'include' }).catch(
    throwLoadError,
  );
  const text = await response.text().catch(throwLoadError);
  if (!response.ok || /^\s*\{/.test(text)) throw loadError(response.status);
  const url = response.url || address;
  return { url, html: addBridgeScript(text, url) };
}
