import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { pressBack, stepOverFrame } from '../backButton.web';
import { isWebAddress, loadError, NO_WEB_ADDRESS } from './loading';
import { ESCAPE, fetchPage, followedLink, isFetched, withBridge } from './page.web';
import type { PageState, WebViewProps } from './types';

export { isHandOff } from './handOff';
export type { PageState, WebViewProps } from './types';

type Shown = { url: string; html?: string };

/** A fetched page would count as the app's own if it kept its origin. */
const FETCHED = 'allow-scripts allow-forms allow-popups allow-modals';
/** Another site keeps its own origin, which its players and logins need, but cannot lead the app's window away. */
const OTHER_SITE = `${FETCHED} allow-same-origin allow-popups-to-escape-sandbox allow-presentation`;

/** In ms: enough for the browser to answer a press or to paint. */
const TURN_GAP = 8;
let lastTurn = Promise.resolve();

/**
 * A browser stands still while it asks for a page or sets up a frame. A screen's charts all come at once, and would
 * hold back presses and scrolling for the sum of that time, so each of these steps waits for a task of its own.
 */
function nextTurn(): Promise<void> {
  lastTurn = lastTurn.then(() => new Promise((done) => setTimeout(done, TURN_GAP)));
  return lastTurn;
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

/** A page of the web inside a screen, as a frame. The page can reach neither the app nor its stores. */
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

  // biome-ignore lint/correctness/useExhaustiveDependencies: another page from the screen goes before links
  useEffect(() => follow(undefined), [uri, html]);

  useEffect(() => {
    if (!address && text === undefined) return;
    const url = address || 'about:blank';
    latest.current.onLoadStart?.({ url, loading: true });
    if (text !== undefined)
      return setShown({ url, html: withBridge(text, isWebAddress(address) ? address : undefined) });
    let open = true;
    const fail = (error: unknown) => {
      if (!open) return;
      setShown(undefined);
      latest.current.onError?.(error);
      latest.current.onLoadEnd?.();
    };
    const load = async () => {
      await nextTurn();
      const page = open && (await fetchPage(url, latestHeaders.current));
      if (open && page) setShown(page);
    };
    if (!isWebAddress(address)) fail(loadError(NO_WEB_ADDRESS));
    else if (isFetched(url)) load().catch(fail);
    else setShown({ url });
    return () => {
      open = false;
    };
  }, [address, text]);

  useEffect(() => {
    const listen = ({ data, source: sender }: MessageEvent) => {
      if (!frame.current || sender !== frame.current.contentWindow) return;
      const link = followedLink(data);
      if (link) follow(link);
      else if (data === ESCAPE) pressBack();
      else latest.current.onMessage?.(data);
    };
    window.addEventListener('message', listen);
    return () => window.removeEventListener('message', listen);
  }, []);

  useEffect(() => {
    scrolling.current = scrollEnabled ? 'auto' : 'no';
    frame.current?.setAttribute('scrolling', scrolling.current);
  }, [scrollEnabled]);

  // The frame is put in by hand: React would add it in the same task as whatever else it has to draw just then.
  // biome-ignore lint/correctness/useExhaustiveDependencies: the same page, fetched again, keeps its frame
  useEffect(() => {
    if (!shown) return;
    const element = createFrame(shown);
    let pages = 0;
    element.addEventListener('load', () => {
      pages += 1;
      if (pages > 1) stepOverFrame();
      const page: PageState = { url: shown.url, loading: false };
      latest.current.onLoad?.(page);
      latest.current.onNavigationStateChange?.(page);
      latest.current.onLoadEnd?.();
    });
    frame.current = element;
    nextTurn().then(() => {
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
