import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { type FrameCall, fetchPage, isFetched, withBridge } from './page.web';
import type { PageState, WebViewProps } from './types';

export { isHandOff } from './handOff';
export type { PageState, WebViewProps } from './types';

type Shown = { url: string; html?: string };

/** A page of the web inside a screen, as a frame. The page can reach neither the app nor its stores. */
export function WebView({ source, style, scrollEnabled = true, ...calls }: WebViewProps) {
  const { uri, html, headers } = source;
  const frame = useRef<HTMLIFrameElement>(null);
  const [address, setAddress] = useState(uri);
  const [shown, setShown] = useState<Shown>();
  const latest = useRef(calls);
  latest.current = calls;
  const latestHeaders = useRef(headers);
  latestHeaders.current = headers;

  useEffect(() => setAddress(uri), [uri]);

  useEffect(() => {
    if (html !== undefined) return setShown({ url: address ?? 'about:blank', html: withBridge(html, address) });
    if (!address) return;
    let open = true;
    latest.current.onLoadStart?.({ url: address, loading: true });
    if (!isFetched(address)) return setShown({ url: address });
    fetchPage(address, latestHeaders.current).then(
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
  }, [address, html]);

  useEffect(() => {
    const listen = ({ data, source: sender }: MessageEvent) => {
      if (!frame.current || sender !== frame.current.contentWindow) return;
      if (isCall(data)) setAddress(data.address);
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

const isCall = (data: unknown): data is FrameCall =>
  typeof data === 'object' && data !== null && 'quorvelFrame' in data && 'address' in data;

const styles = StyleSheet.create({ view: { overflow: 'hidden' } });
