export type { PageState } from '@/platform/webview';
export { AuthWebView, type AuthWebViewProps, IsDemoContext } from './AuthWebView';
export { chartAddress, DEMO_DAY, formatDayForUrl } from './chartAddress';
export { trendAddress } from './trendAddress';
