import { useEffect, useRef, useState } from 'react';
import { WebView as DeviceWebView } from 'react-native-webview';
import { settings } from '@/settings';
import { appState } from '../appState';
import { isWebAddress, loadError, NOT_A_WEB_ADDRESS } from './loading';
import type { WebViewProps } from './types';

export { isSignInRedirect } from './signInRedirect';
export type { PageState, WebViewProps } from './types';

const drawNothing = () => <></>;

/**
 * Removes the query from an address before a comparison, because Android encodes some characters of a query differently.
 */
const withoutQuery = (address = '') => address.replace(/[?#].*/, '');

const MINUTE = 60_000;
/**
 * If the system has ended the process of a page more often than this within a minute, the page is not loaded again. It may
 * need more memory than the phone has.
 */
const MAX_RELOADS = 3;

/** A web page inside a screen. It has no loading view and no error view of its own. */
export function WebView({ source, onLoadStart, onLoad, onError, onMessage, ...rest }: WebViewProps) {
  const { uri, html, headers } = source;
  const [failedAt, setFailedAt] = useState<string>();
  const forbidden = html === undefined && Boolean(uri) && !isWebAddress(uri);
  const fail = useRef<(reason: string | number) => void>(() => undefined);
  fail.current = (reason) => {
    onError?.(loadError(reason));
    rest.onLoadEnd?.();
  };

  useEffect(() => {
    if (uri && forbidden) fail.current(NOT_A_WEB_ADDRESS);
    return () => setFailedAt(undefined);
  }, [forbidden, uri]);

  // When memory is low, the system ends the processes of web pages, mostly in the background. It does not load these pages
  // again, so the app has to.
  const [hasEnded, setHasEnded] = useState(false);
  const endedAt = useRef<number[]>([]);
  function handleEnd() {
    endedAt.current = [...endedAt.current.slice(-MAX_RELOADS), Date.now()];
    const [first = 0, ...others] = endedAt.current;
    if (others.length < MAX_RELOADS || Date.now() - first > MINUTE) return setHasEnded(true);
    setFailedAt(uri);
    fail.current('the phone has ended it');
  }
  useEffect(() => {
    if (!hasEnded) return;
    if (appState.isActive()) return setHasEnded(false);
    // Creates the web view again only when the app is in the foreground. In the background, the system might end the
    // process of the new web view at once.
    return appState.listen((state) => state === 'active' && setHasEnded(false));
  }, [hasEnded]);

  // The view must be unmounted after the system has ended its process. On Android, it can't load anything again.
  if (forbidden || hasEnded || (uri && failedAt === uri)) return null;
  return (
    <DeviceWebView<object>
      {...rest}
      source={html === undefined ? { uri: uri ?? '', headers } : { html, baseUrl: isWebAddress(uri) ? uri : undefined }}
      startInLoadingState={false}
      renderLoading={drawNothing}
      renderError={drawNothing}
      androidLayerType="hardware"
      // Otherwise iOS would reset the status bar with each alert and keyboard, to the style that it had when this view was
      // created.
      autoManageStatusBarEnabled={false}
      cacheEnabled
      onLoadStart={onLoadStart && (({ nativeEvent }) => onLoadStart(nativeEvent))}
      onLoad={onLoad && (({ nativeEvent }) => onLoad(nativeEvent))}
      // Always set, because without a handler the library logs the address, which may contain the token.
      onError={({ nativeEvent: { url, code } }) => {
        // If the page itself could not be loaded, it is hidden, because Android's error page shows the whole address. When
        // the user connects a service, the page leads to other sites. Their error pages stay visible.
        if (withoutQuery(url) === withoutQuery(uri)) setFailedAt(uri);
        onError?.(loadError(code));
      }}
      // Hides the page if the website responds with an error, because that response is not meant for users. Other sites
      // have proper error pages.
      onHttpError={({ nativeEvent }) => {
        if (!nativeEvent.url.startsWith(settings.websiteBase)) return;
        setFailedAt(uri);
        fail.current(nativeEvent.statusCode);
      }}
      onMessage={onMessage && (({ nativeEvent }) => onMessage(nativeEvent.data))}
      onContentProcessDidTerminate={handleEnd}
      onRenderProcessGone={handleEnd}
    />
  );
}
