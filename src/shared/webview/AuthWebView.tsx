import { createContext, memo, type ReactNode, useContext, useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { UserStore } from '@/core/user/UserStore';
import { isSignInRedirect, type PageState, WebView } from '@/platform/webview';
import { DemoFlag, settings } from '@/settings';
import { useRefetchWhenStale } from '@/shared/hooks/useRefetchWhenStale';
import { Spinner } from '@/shared/ui';

export interface AuthWebViewProps {
  url?: string;
  html?: string;
  renderLoading?: () => ReactNode;
  bounces?: boolean;
  automaticallyAdjustContentInsets?: boolean;
  /** Called when a page starts to load and when it has loaded. It may be called more often, for example at redirects. */
  onNavigationStateChange?: (page: PageState) => void;
  /** Receives the page's message: a text, or the parsed value if it is JSON. */
  onMessage?: (message: unknown) => void;
  onError?: () => void;
  startInLoadingState?: boolean;
  /** The web view is on a light background. */
  light?: boolean;
  style?: StyleProp<ViewStyle>;
  /** Nothing that users enter in the app changes this page, so it never reloads by itself. */
  lasting?: boolean;
  /** The page receives touches. By default they go to the screen, which suits charts and maps. */
  touchable?: boolean;
  scrollable?: boolean;
  /** Ignored: `scrollable` decides whether the page scrolls. */
  scrollEnabled?: boolean;
  /** Shows the data of the demo account. */
  demo?: boolean;
}

/** Whether all web views inside this provider show the demo account's data. By default, only those of a demo build do. */
export const IsDemoContext = createContext(DemoFlag);

function headersFor(url: string | undefined, token: string, demo: boolean): Record<string, string> | undefined {
  if (!url?.startsWith(settings.websiteBase) || isSignInRedirect(url)) return undefined;
  return {
    'X-Vantor-Token-Id': demo ? (settings.demo.token ?? '') : token,
    'User-Id': demo ? settings.demo.userId : '',
    Embedded: 'true',
  };
}

/** Reads a message from the page. Very short texts and broken JSON are dropped. */
function readMessage(data: unknown): unknown {
  if (typeof data !== 'string' || data.length <= 5) return undefined;
  if (!data.startsWith('{')) return data;
  try {
    return JSON.parse(data);
  } catch {
    return undefined;
  }
}

/**
 * Shows a page of the website, signed in as the app's user, once it has loaded. A chart or map whose data have become stale
 * reloads in a second, hidden web view, which then replaces the first.
 */
export const AuthWebView = memo(function AuthWebView(props: AuthWebViewProps) {
  const { url, html, renderLoading, onNavigationStateChange, onMessage, style } = props;
  const demo = useContext(IsDemoContext) || Boolean(props.demo);
  const [loaded, setLoaded] = useState(false);
  // The headers are sent only when a page is opened, so a later token has no effect on it.
  const [token] = useState(() => UserStore.getAuthToken() ?? '');
  const ready = demo || token !== '';
  // Each load of the page has a number. `shown` is visible, and `newest` may still be pending.
  const [{ shown, newest }, setLoads] = useState({ shown: 0, newest: 0 });
  useRefetchWhenStale(() => {
    if (loaded && !props.touchable && !props.lasting) setLoads((loads) => ({ ...loads, newest: loads.newest + 1 }));
  });

  const handleMessage = (data: unknown) => {
    const message = readMessage(data);
    if (message !== undefined) onMessage?.(message);
  };

  return (
    <View style={styles.outer} pointerEvents={props.touchable ? 'auto' : 'none'}>
      {[...new Set([shown, newest])].map((load) => (
        <View key={load} style={[styles.page, (!loaded || load !== shown) && styles.hidden]}>
          {ready && (
            <WebView
              source={{ uri: url, html, headers: headersFor(url, token, demo) }}
              style={[style, styles.web]}
              bounces={props.bounces}
              automaticallyAdjustContentInsets={props.automaticallyAdjustContentInsets}
              scrollEnabled={props.scrollable}
              onLoadStart={onNavigationStateChange}
              onLoad={onNavigationStateChange}
              onNavigationStateChange={onNavigationStateChange}
              onLoadEnd={() => {
                setLoaded(true);
                setLoads((loads) => (load === loads.newest ? { shown: load, newest: load } : loads));
              }}
              onError={(error) => {
                console.log('Encountered an error loading page', error);
                if (load === shown) props.onError?.();
                else setLoads({ shown, newest: shown });
              }}
              onMessage={onMessage && handleMessage}
            />
          )}
        </View>
      ))}
      {(!loaded || !ready) &&
        props.startInLoadingState &&
        (renderLoading ? renderLoading() : <Loading light={props.light} />)}
    </View>
  );
});

function Loading({ light }: { light?: boolean }) {
  return (
    <View style={styles.loading}>
      <Spinner color={light ? 'rgba(0,0,0,0.33)' : 'rgba(205,225,255,0.33)'} />
    </View>
  );
}

const styles = StyleSheet.create({
  outer: { flex: 1, backgroundColor: 'transparent' },
  page: StyleSheet.absoluteFill,
  hidden: { opacity: 0 },
  web: { minHeight: 1, flex: 1, backgroundColor: 'transparent' },
  loading: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: 'transparent' },
});
