import type { StyleProp, ViewStyle } from 'react-native';

/** Where a web view is. */
export interface PageState {
  url: string;
  title?: string;
  loading?: boolean;
  canGoBack?: boolean;
}

export interface WebViewProps {
  source: { uri?: string; html?: string; headers?: Record<string, string> };
  style?: StyleProp<ViewStyle>;
  scrollEnabled?: boolean;
  bounces?: boolean;
  automaticallyAdjustContentInsets?: boolean;
  onLoadStart?: (page: PageState) => void;
  onLoad?: (page: PageState) => void;
  /** After success and after failure. */
  onLoadEnd?: () => void;
  /** Also for an address that is neither http nor https. The error names no address. */
  onError?: (error: unknown) => void;
  onNavigationStateChange?: (page: PageState) => void;
  /** What the page gives to `ReactNativeWebView.postMessage`. */
  onMessage?: (data: unknown) => void;
}
