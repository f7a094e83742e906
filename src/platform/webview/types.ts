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
  /** Called when the page has loaded, and also when it could not be loaded. */
  onLoadEnd?: () => void;
  /**
   * Called if the page could not be loaded, or if the address begins with neither "http:" nor "https:". The error does not
   * contain the address.
   */
  onError?: (error: unknown) => void;
  onNavigationStateChange?: (page: PageState) => void;
  /** Called with each message that the page sends with `ReactNativeWebView.postMessage`. */
  onMessage?: (data: unknown) => void;
}
