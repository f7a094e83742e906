export type { PageState } from '@/platform/webview';
export { AuthWebView, type AuthWebViewProps } from './AuthWebView';
export { trendAddress } from './trendAddress';
