import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { isWebAddress, loadError, NO_WEB_ADDRESS } from './loading';
import { fetchPage, followedLink, isFetched, withBridge } from './page.web';
import type { PageState, WebViewProps } from './types';

export { isHandOff } from './handOff';
export type { PageState, WebViewProps } from './types';

type Shown = { url: string; html?: string };

/** A fetched page would count as the app's own if it kept its origin. */
const FETCHED = 'allow-scripts allow-forms allow-popups allow-modals';
/** Another site keeps its own origin, which its players and logins need, but cannot lead the app's window away. */
const OTHER_SITE = `${FETCHED} allow-same-origin allow-popups-to-escape-sandbox allow-presentation`;

/** A page of the web inside a screen, as a frame. The page can reach neither the app nor its stores. */
export function WebView({ source, style, scrollEnabled = true, ...calls }: WebViewProps) {
  const { uri, html, headers } = source;
  const frame = useRef<HTMLIFrameElement>(null);
  const [shown, setShown] = useState<Shown>();
  const [followed, follow] = useState<string>();
  const address = followed ?? uri;
  const text = followed ? undefined : html;
  const latest = useRef(calls);
  latest.current = calls;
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
    if (!isWebAddress(address)) fail(loadError(NO_WEB_ADDRESS));
    else if (isFetched(url)) fetchPage(url, latestHeaders.current).then((page) => open && setShown(page), fail);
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
      else latest.current.onMessage?.(data);
    };
    window.addEventListener('message', listen);
    return () => window.removeEventListener('message', listen);
  }, []);

  const handleLoad = () => {
    const page: PageState = { url: shown?.url ?? '', loading: false };
    latest.current.onLoad?.(page);
    latest.current.onNavigationStateChange?.(page);
    latest.current.onLoadEnd?.();
  };

  return (
    <View style={[styles.view, style]}>
      {shown && (
        <iframe
          // A new page begins anew, with nothing of the one before it.
          key={shown.html ?? shown.url}
          ref={frame}
          title="Page"
          style={{ border: 0, width: '100%', height: '100%', background: 'transparent' }}
          scrolling={scrollEnabled ? 'auto' : 'no'}
          sandbox={shown.html === undefined ? OTHER_SITE : FETCHED}
          {...(shown.html === undefined ? { src: shown.url } : { srcDoc: shown.html })}
          onLoad={handleLoad}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({ view: { overflow: 'hidden' } });
