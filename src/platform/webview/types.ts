import type { StyleProp, ViewStyle } from 'react-native';

/** The current page of a web view. */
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
  /** Called after success and after failure. */
  onLoadEnd?: () => void;
  /** Also called for an address that is neither http nor https. The error contains no address. */
  onError?: (error: unknown) => void;
  onNavigationStateChange?: (page: PageState) => void;
  /** Called with what the page passes to `ReactNativeWebView.postMessage`. */
  onMessage?: (data: unknown) => void;
}
