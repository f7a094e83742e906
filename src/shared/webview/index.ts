export type { PageState } from '@/platform/webview';
export { AuthWebView, type AuthWebViewProps, DemoPages } from './AuthWebView';
export { chartAddress, DEMO_DAY, formatDayForUrl } from './chartAddress';
export { trendAddress } from './trendAddress';
