import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { pressBack, pushEntryAboveIframe } from '../backButton.web';
import { isWebAddress, loadError, NOT_A_WEB_ADDRESS } from './loading';
import { addBridgeScript, ESCAPE_KEY_MESSAGE, fetchPage, isFetchedByApp, parseLinkMessage } from './page.web';
import type { PageState, WebViewProps } from './types';

export { isSignInRedirect } from './signInRedirect';
export type { PageState, WebViewProps } from './types';

type Shown = { url: string; html?: string };

/**
 * The permissions of an iframe whose page the app has fetched. `allow-same-origin` is missing, because such a page would
 * have the origin of the app, and could read its data.
 */
const FETCHED = 'allow-scripts allow-forms allow-popups allow-modals';
/**
 * The permissions of an iframe with another site. The site keeps its own origin, which its players and logins need. But it
 * can't navigate the app's window.
 */
const OTHER_SITE = `${FETCHED} allow-same-origin allow-popups-to-escape-sandbox allow-presentation`;

/** In ms. A pause between two tasks, long enough for the browser to handle a press or to paint. */
const TASK_GAP = 8;
let lastTask = Promise.resolve();

/**
 * Resolves in a task of its own, after those of all earlier calls. Sending a request and creating an iframe each block the
 * browser for a moment. If all charts of a screen did this in one task, presses and scrolling would be delayed.
 */
function nextTask(): Promise<void> {
  lastTask = lastTask.then(() => new Promise((done) => setTimeout(done, TASK_GAP)));
  return lastTask;
}

function createFrame({ url, html }: Shown): HTMLIFrameElement {
  const frame = document.createElement('iframe');
  frame.title = 'Page';
  Object.assign(frame.style, { border: 0, width: '100%', height: '100%', background: 'transparent' });
  frame.setAttribute('sandbox', html === undefined ? OTHER_SITE : FETCHED);
  if (html === undefined) frame.src = url;
  else frame.srcdoc = html;
  return frame;
}

/** A web page inside a screen, in an iframe. The page can access neither the app nor its stored data. */
export function WebView({ source, style, scrollEnabled = true, ...calls }: WebViewProps) {
  const { uri, html, headers } = source;
  const frame = useRef<HTMLIFrameElement>(null);
  const holder = useRef<HTMLDivElement>(null);
  const [shown, setShown] = useState<Shown>();
  const [followed, follow] = useState<string>();
  const address = followed ?? uri;
  const text = followed ? undefined : html;
  const latest = useRef(calls);
  latest.current = calls;
  const scrolling = useRef('auto');
  const latestHeaders = useRef(headers);
  latestHeaders.current = headers;

  // biome-ignore lint/correctness/useExhaustiveDependencies: a new `uri` or `html` replaces the link that the user has followed
  useEffect(() => follow(undefined), [uri, html]);

  useEffect(() => {
    if (!address && text === undefined) return;
    const url = address || 'about:blank';
    latest.current.onLoadStart?.({ url, loading: true });
    if (text !== undefined)
      return setShown({ url, html: addBridgeScript(text, isWebAddress(address) ? address : undefined) });
    let open = true;
    const fail = (error: unknown) => {
      if (!open) return;
      setShown(undefined);
      latest.current.onError?.(error);
      latest.current.onLoadEnd?.();
    };
    const load = async () => {
      await nextTask();
      const page = open && (await fetchPage(url, latestHeaders.current));
      if (open && page) setShown(page);
    };
    if (!isWebAddress(address)) fail(loadError(NOT_A_WEB_ADDRESS));
    else if (isFetchedByApp(url)) load().catch(fail);
    else setShown({ url });
    return () => {
      open = false;
    };
  }, [address, text]);

  useEffect(() => {
    const listen = ({ data, source: sender }: MessageEvent) => {
      if (!frame.current || sender !== frame.current.contentWindow) return;
      const link = parseLinkMessage(data);
      if (link) follow(link);
      else if (data === ESCAPE_KEY_MESSAGE) pressBack();
      else latest.current.onMessage?.(data);
    };
    window.addEventListener('message', listen);
    return () => window.removeEventListener('message', listen);
  }, []);

  useEffect(() => {
    scrolling.current = scrollEnabled ? 'auto' : 'no';
    frame.current?.setAttribute('scrolling', scrolling.current);
  }, [scrollEnabled]);

  // The iframe is created in a task of its own, and not by React. React would create it together with the rest of the
  // screen, and this long task would delay presses and scrolling.
  // biome-ignore lint/correctness/useExhaustiveDependencies: if the same page is fetched again, its iframe stays
  useEffect(() => {
    if (!shown) return;
    const element = createFrame(shown);
    let pages = 0;
    element.addEventListener('load', () => {
      pages += 1;
      if (pages > 1) pushEntryAboveIframe();
      const page: PageState = { url: shown.url, loading: false };
      latest.current.onLoad?.(page);
      latest.current.onNavigationStateChange?.(page);
      latest.current.onLoadEnd?.();
    });
    frame.current = element;
    nextTask().then(() => {
      if (frame.current !== element) return;
      element.setAttribute('scrolling', scrolling.current);
      holder.current?.append(element);
    });
    return () => {
      frame.current = null;
      element.remove();
    };
  }, [shown?.html ?? shown?.url]);

  return (
    <View style={[styles.view, style]}>
      <div ref={holder} style={{ display: 'contents' }} />
    </View>
  );
}

const styles = StyleSheet.create({ view: { overflow: 'hidden' } });
