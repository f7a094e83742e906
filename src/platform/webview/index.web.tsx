import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { fetchPage, followedLink, isFetched, withBridge } from './page.web';
import type { PageState, WebViewProps } from './types';

export { isHandOff } from './handOff';
export type { PageState, WebViewProps } from './types';

type Shown = { url: string; html?: string };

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
    if (text !== undefined) return setShown({ url, html: withBridge(text, address) });
    if (!isFetched(url)) return setShown({ url });
    let open = true;
    fetchPage(url, latestHeaders.current).then(
      (page) => open && setShown(page),
      (error) => {
        if (!open) return;
        latest.current.onError?.(error);
        latest.current.onLoadEnd?.();
      },
    );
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
          // Fetched pages would count as the app's own without the sandbox.
          sandbox={shown.html === undefined ? undefined : 'allow-scripts allow-forms allow-popups allow-modals'}
          {...(shown.html === undefined ? { src: shown.url } : { srcDoc: shown.html })}
          onLoad={handleLoad}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({ view: { overflow: 'hidden' } });
