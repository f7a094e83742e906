import { WebView as DeviceWebView } from 'react-native-webview';
import type { WebViewProps } from './types';

export { isHandOff } from './handOff';
export type { PageState, WebViewProps } from './types';

const drawNothing = () => <></>;

/** A page of the web inside a screen. It draws no loading view and no error view of its own. */
export function WebView({ source, onLoadStart, onLoad, onError, onMessage, ...rest }: WebViewProps) {
  return (
    <DeviceWebView
      {...rest}
      source={
        source.html === undefined
          ? { uri: source.uri ?? '', headers: source.headers }
          : { html: source.html, baseUrl: source.uri }
      }
      startInLoadingState={false}
      renderLoading={drawNothing}
      renderError={drawNothing}
      androidLayerType="hardware"
      cacheEnabled
      onLoadStart={onLoadStart && (({ nativeEvent }) => onLoadStart(nativeEvent))}
      onLoad={onLoad && (({ nativeEvent }) => onLoad(nativeEvent))}
      onError={onError && (({ nativeEvent }) => onError(nativeEvent))}
      onMessage={onMessage && (({ nativeEvent }) => onMessage(nativeEvent.data))}
    />
  );
}
