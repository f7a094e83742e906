import { useEffect, useRef, useState } from 'react';
import { WebView as DeviceWebView } from 'react-native-webview';
import { settings } from '@/settings';
import { appState } from '../appState';
import { isWebAddress, loadError, NO_WEB_ADDRESS } from './loading';
import type { WebViewProps } from './types';

export { isHandOff } from './handOff';
export type { PageState, WebViewProps } from './types';

const drawNothing = () => <></>;

/** Android writes some signs of a query in its own way. */
const withoutQuery = (address = '') => address.replace(/[?#].*/, '');

const MINUTE = 60_000;
/** How often a page that the phone has ended is loaded anew within a minute. It may be too much for the phone. */
const MOST_RELOADS = 3;

/** A page of the web inside a screen. It draws no loading view and no error view of its own. */
export function WebView({ source, onLoadStart, onLoad, onError, onMessage, ...rest }: WebViewProps) {
  const { uri, html, headers } = source;
  const [failedAt, setFailedAt] = useState<string>();
  const forbidden = html === undefined && Boolean(uri) && !isWebAddress(uri);
  const fail = useRef<(why: string | number) => void>(() => undefined);
  fail.current = (why) => {
    onError?.(loadError(why));
    rest.onLoadEnd?.();
  };

  useEffect(() => {
    if (uri && forbidden) fail.current(NO_WEB_ADDRESS);
    return () => setFailedAt(undefined);
  }, [forbidden, uri]);

  // A phone that is short of memory ends pages, most of all while the app is put aside, and only tells of it.
  const [ended, setEnded] = useState(false);
  const ends = useRef<number[]>([]);
  function handleEnd() {
    ends.current = [...ends.current.slice(-MOST_RELOADS), Date.now()];
    const [first = 0, ...others] = ends.current;
    if (others.length < MOST_RELOADS || Date.now() - first > MINUTE) return setEnded(true);
    setFailedAt(uri);
    fail.current('the phone has ended it');
  }
  useEffect(() => {
    if (!ended) return;
    if (appState.isActive()) return setEnded(false);
    // Out of sight it might be ended again at once.
    return appState.listen((state) => state === 'active' && setEnded(false));
  }, [ended]);

  // An ended view must go: Android cannot load anything in it again.
  if (forbidden || ended || (uri && failedAt === uri)) return null;
  return (
    <DeviceWebView<object>
      {...rest}
      source={html === undefined ? { uri: uri ?? '', headers } : { html, baseUrl: isWebAddress(uri) ? uri : undefined }}
      startInLoadingState={false}
      renderLoading={drawNothing}
      renderError={drawNothing}
      androidLayerType="hardware"
      // With each alert and keyboard an iPhone would give the clock the colour that it had when this view was made.
      autoManageStatusBarEnabled={false}
      cacheEnabled
      onLoadStart={onLoadStart && (({ nativeEvent }) => onLoadStart(nativeEvent))}
      onLoad={onLoad && (({ nativeEvent }) => onLoad(nativeEvent))}
      // Always given: without it the library logs the address.
      onError={({ nativeEvent: { url, code } }) => {
        // Android shows the whole address in place of the page. Connecting a service leads on to pages of others: they stay.
        if (withoutQuery(url) === withoutQuery(uri)) setFailedAt(uri);
        onError?.(loadError(code));
      }}
      // What the website sends in place of a page is not for people to read. Other sites explain themselves.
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
