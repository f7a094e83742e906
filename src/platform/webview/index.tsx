import { useEffect, useRef, useState } from 'react';
import { WebView as DeviceWebView } from 'react-native-webview';
import { settings } from '@/settings';
import { isWebAddress, loadError, NO_WEB_ADDRESS } from './loading';
import type { WebViewProps } from './types';

export { isHandOff } from './handOff';
export type { PageState, WebViewProps } from './types';

const drawNothing = () => <></>;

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

  if (forbidden || (uri && failedAt === uri)) return null;
  return (
    <DeviceWebView<object>
      {...rest}
      source={html === undefined ? { uri: uri ?? '', headers } : { html, baseUrl: isWebAddress(uri) ? uri : undefined }}
      startInLoadingState={false}
      renderLoading={drawNothing}
      renderError={drawNothing}
      androidLayerType="hardware"
      cacheEnabled
      onLoadStart={onLoadStart && (({ nativeEvent }) => onLoadStart(nativeEvent))}
      onLoad={onLoad && (({ nativeEvent }) => onLoad(nativeEvent))}
      // Always given: without it the library logs the address.
      onError={({ nativeEvent }) => onError?.(loadError(nativeEvent.code))}
      // What the website sends in place of a page is not for people to read. Other sites explain themselves.
      onHttpError={({ nativeEvent }) => {
        if (!nativeEvent.url.startsWith(settings.websiteBase)) return;
        setFailedAt(uri);
        fail.current(nativeEvent.statusCode);
      }}
      onMessage={onMessage && (({ nativeEvent }) => onMessage(nativeEvent.data))}
    />
  );
}
